/*
 * Answers an institution's questions about the architectural projects it has received: which were
 * rejected, which match a search, and which documents one of them holds. Each operation starts
 * from ownProjects or ownProject, so projects of other institutions stay out of reach. The row
 * functions then join a project with its place, its documents and the names from the parameter
 * lists to make the shape the client expects.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  MimariProjeBelgesi,
  MimariProjeKaydi,
  ReddedilenBelgeler,
  ReddedilenBelgeListesi,
} from '../../../src/app/core/api/records-institutions.ts';
import { id, json, moment, oneOf, orNull, record } from '../../body.ts';
import { byGet, refusal, type Operations } from '../../operation.ts';
import { isBetween } from '../../world/calendar.ts';
import { placeOf } from '../../world/land.ts';
import { nameOf } from '../../world/parties.ts';
import type { Project, ProjectDocument } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { documentsOf, forSenders, ownProject, ownProjects, projectLists, states } from './rules.ts';

/**
 * Zero is a real state, that of waiting projects, so "any" needs a number outside the states.
 */
const anyState = -1;

/**
 * Null in a field means that it does not narrow the search. DurumKod can say the same in two ways,
 * as null or as anyState.
 */
const query = record({
  IlceRef: orNull(id),
  MahalleRef: orNull(id),
  AdaNo: orNull(id),
  ParselNo: orNull(id),
  DurumKod: orNull(oneOf(anyState, 0, 1, 2, 3)),
  BaslangicTarihi: orNull(moment),
  BitisTarihi: orNull(moment),
});

/** /genel/api: the records under which an institution's project documents are received. */
export const operations: Operations = {
  '/genel/api/GetirMimariProjeReddedilenBelgeler': byGet(
    forSenders({}, (_, call): ApiCevabi<ReddedilenBelgeler> => {
      // The institution's rejected projects come first and the user's own are picked from them, so
      // the second list is always a part of the first.
      const rejected = ownProjects(call).filter(({ durum }) => durum === states.rejected);
      const own = rejected.filter(({ kullaniciId }) => kullaniciId === call.session.user.id);
      return {
        success: true,
        data: {
          ReddedilenKurumBelgeList: rejectedList(call.state.world, rejected),
          ReddedilenKullaniciBelgeList: rejectedList(call.state.world, own),
        },
      };
    }),
  ),

  '/genel/api/MimariProjeSorguSonuc': forSenders(
    { args: json(query) },
    ({ args }, call): ApiCevabi<MimariProjeKaydi[]> => ({
      success: true,
      data: ownProjects(call)
        .filter((project) => isAskedFor(call.state.world, project, args))
        .sort((a, b) => b.kayit.getTime() - a.kayit.getTime())
        .map((project) => recordRow(call.state.world, project)),
    }),
  ),

  '/genel/api/MimariProjeSonucAyrinti': forSenders(
    { BelgeKarsilamaRef: id },
    ({ BelgeKarsilamaRef }, call): ApiCevabi<MimariProjeBelgesi[]> => {
      const { world } = call.state;
      // A project of another institution gives the same answer as one that does not exist.
      const project = ownProject(call, BelgeKarsilamaRef);
      if (!project) return refusal('Kayıt bulunamadı.', 'error');
      // Every document row names the project's institution as issuer; the kind of issuer is what
      // differs from one document to the next.
      const issuer = nameOf(world, project.kurumId);
      const data = documentsOf(world, project).map((document) => documentRow(document, issuer));
      return { success: true, data };
    },
  ),
};

const placeOfProject = (world: World, { tasinmazId }: Project) =>
  placeOf(world, world.row('estates', tasinmazId));

/**
 * All conditions must hold together. For example, IlceRef 5 with everything else null keeps each
 * project in district 5, whatever its state or date.
 */
function isAskedFor(world: World, project: Project, asked: ReturnType<typeof query>): boolean {
  const { parcel, mahalle, ilce } = placeOfProject(world, project);
  // A parcel without a number counts as 0, so searching for 0 finds it. The default covers only
  // undefined, which is why the block number, ada, is turned into 0 before it is passed.
  const fits = (wanted: number | null, value = 0) => wanted === null || wanted === value;

  return (
    fits(asked.IlceRef, ilce.id) &&
    fits(asked.MahalleRef, mahalle.id) &&
    fits(asked.AdaNo, parcel.ada ?? 0) &&
    fits(asked.ParselNo, parcel.parsel) &&
    (asked.DurumKod === anyState || fits(asked.DurumKod, project.durum)) &&
    isBetween(project.kayit, asked.BaslangicTarihi, asked.BitisTarihi)
  );
}

/**
 * Shared by the rejected lists and the search rows, so both write missing numbers as the text "0",
 * in line with how the search compares them.
 */
function placeFields(world: World, project: Project) {
  const { parcel, mahalle, il } = placeOfProject(world, project);
  return {
    IlAdi: il.ad,
    MahalleAdi: mahalle.ad,
    AdaNo: String(parcel.ada ?? 0),
    ParselNo: String(parcel.parsel ?? 0),
  };
}

/**
 * The two totals count different things. Two projects rejected once and three times give
 * ToplamKayit 2 and ToplamReddedilen 4. An empty list gives 0 for both.
 */
function rejectedList(world: World, projects: Project[]): ReddedilenBelgeListesi {
  return {
    ReddedilenBelge: projects.map((project) => ({
      ...placeFields(world, project),
      KurumAdi: placeOfProject(world, project).kurum.ad,
      RedSayisi: project.redSayisi,
    })),
    ToplamKayit: projects.length,
    ToplamReddedilen: projects.reduce((sum, { redSayisi }) => sum + redSayisi, 0),
  };
}

function recordRow(world: World, project: Project): MimariProjeKaydi {
  // BelgeKayitSayisi counts all documents, BelgeDosyaSayisi only those with a file, even one still
  // being transferred. Three documents of which one has no file give 3 and 2.
  const documents = documentsOf(world, project);
  // The state's text comes from the parameter list. A code missing there leaves the text empty and
  // does not fail the whole answer.
  const state = projectLists().projeDurumlari.find(({ Durumu }) => Durumu === project.durum);
  return {
    ID: project.id,
    Durumu: project.durum,
    DurumAciklama: state?.DurumAciklama ?? '',
    ...placeFields(world, project),
    IlceAdi: placeOfProject(world, project).ilce.ad,
    Aciklama: project.aciklama,
    BelgeKayitSayisi: documents.length,
    BelgeDosyaSayisi: documents.filter(({ dosya }) => dosya).length,
    KayitTarihi: project.kayit.toISOString(),
  };
}

/**
 * A document may exist before its file does. Its DosyaId and both sizes are then null, while the
 * other fields are still filled. Equal sizes mean that the transfer is complete.
 */
function documentRow(document: ProjectDocument, Duzenleyen: string): MimariProjeBelgesi {
  const { projeBelgeTurleri, projeDuzenleyenTurleri } = projectLists();
  const { belgeTipi, duzenleyenTipi, dosya } = document;
  // Kind and issuer kind are stored as codes, and an unknown code yields an empty name beside the
  // code itself.
  const kind = projeBelgeTurleri.find((one) => one.BelgeTipRef === belgeTipi);
  const issuer = projeDuzenleyenTurleri.find((one) => one.DuzenleyenTipRef === duzenleyenTipi);
  return {
    DuzenleyenTipAdi: issuer?.DuzenleyenTipAdi ?? '',
    Duzenleyen,
    DuzenleyenTipRef: duzenleyenTipi,
    BelgeTipAdi: kind?.BelgeTipAdi ?? '',
    BelgeTipRef: belgeTipi,
    BelgeRef: document.id,
    DosyaId: dosya?.id ?? null,
    Tarih: document.tarih.toISOString(),
    Sayi: document.sayi,
    Konu: document.konu,
    Aciklama: document.aciklama,
    AktarilanDosyaBoyutu: dosya?.aktarilan ?? null,
    Boyutu: dosya?.boyut ?? null,
  };
}
