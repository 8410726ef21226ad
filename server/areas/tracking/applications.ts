/*
 * Lists the applications that a user follows, shows their real estate, and lets the user cancel or
 * remove them. Everything starts from trackedBy, which decides what belongs to the user; the
 * handlers only narrow that down by channel, progress, kind or open fees. describe gathers the
 * common fields, and the lists rename or extend them for their pages. Cancelling and removing
 * change the application object in the world itself, so the next list shows the result.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  BasvuruTasinmazi,
  KullaniciBasvurusu,
  LumoBasvurulari,
  MorvelaBasvurusu,
} from '../../../src/app/core/api/records-applications.ts';
import { flag, id, number, oneOf, record, row, text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { feesOf, isPayable } from '../../world/fees.ts';
import { estateOf, placeOf } from '../../world/land.ts';
import { applicants } from '../../world/roles.ts';
import { pageOf } from '../../world/search.ts';
import type { Application } from '../../world/tables.ts';
import { applicationStates, progressOf, trackedBy } from '../../world/tracking.ts';
import { transactions } from '../../world/transactions.ts';
import type { World } from '../../world/world.ts';

/**
 * One text for an unknown number and for somebody else's application, so the answer doesn't reveal
 * that the latter exists.
 */
const notFound = 'Başvuru bulunamadı.';

/** The tracking page has no search box, so the text is always empty. */
const paging = { page: number, pageSize: number, aramaMetni: oneOf('') };

const tracked = ({ state, session }: SignedInCall) => trackedBy(state.world, session.user);

/**
 * The check of rights for all operations that take a number: it searches the user's own
 * applications only. Looking the number up in the table directly would open the applications of
 * others.
 */
const findTracked = (call: SignedInCall, wanted: number) =>
  tracked(call).find((one) => one.id === wanted);

/** The fields that the lists have in common. Any fee's number finds all fees on the payment page. */
function describe(world: World, application: Application) {
  // An application knows only its transaction, and the transaction names its kind. A gap in this
  // chain is an error in the data, not in the request, so it throws instead of refusing.
  const { islemler, turler } = transactions();
  const transaction = islemler.find(({ ID }) => ID === application.islemId);
  const kind = turler.find(({ ID }) => ID === transaction?.turID);
  if (!transaction || !kind) throw new Error(`No transaction ${application.islemId}`);
  // An application without fees has null as EOdemeSeriNo.
  return {
    ID: application.id,
    EOdemeSeriNo: feesOf(world, 'basvuru', application.id)[0]?.eTahsilatNo ?? null,
    IslemTanim: transaction.ADI,
    KurumAdi: world.row('offices', application.mudurlukId).unvan,
    IslemTipKodu: kind.kod,
    IslemTip: kind.turKOD,
    _DurumKod: application.durum,
    SiraNo: application.siraNo,
  };
}

/**
 * The same facts as in describe, under the names that this list expects. Lumo is fixed to false
 * because the caller has already dropped the LUMO applications.
 */
function morvelaRow(world: World, application: Application): MorvelaBasvurusu {
  const described = describe(world, application);
  return {
    id: application.id,
    Lumo: false,
    EOdemeSeriNo: described.EOdemeSeriNo,
    basvuru_tarih: application.tarih.toISOString(),
    basvuru_id: application.id,
    basvuru_durum: application.durum,
    islem: described.IslemTanim,
    islem_mudurluk: described.KurumAdi,
    islem_tip_kodu: described.IslemTipKodu,
    islem_tip: described.IslemTip,
    SiraNo: application.siraNo,
  };
}

/**
 * Goes from the share to its estate and from there to parcel and place. ID is the estate's and
 * hisseID the share's, so two shares in one estate give two rows with the same ID. Missing values
 * become null, as undefined would vanish from the JSON.
 */
function estateRow(world: World, shareId: number): BasvuruTasinmazi {
  const estate = estateOf(world, shareId);
  const { parcel, mahalle, ilce, il } = placeOf(world, estate);
  return {
    ID: estate.id,
    Il: il.ad,
    Ilce: ilce.ad,
    Mahalle: mahalle.ad,
    Ada: parcel.ada ?? null,
    Parsel: parcel.parsel ?? null,
    Nitelik: estate.nitelik,
    Yuzolcum: estate.yuzolcum ?? null,
    hisseID: shareId,
    BagimsizBolum: estate.bagimsizBolum ? { No: estate.bagimsizBolum.no } : null,
  };
}

/** /genel/api: following, cancelling and removing applications, and those with a fee to pay. */
export const operations: Operations = {
  '/genel/api/GetirAktifKullaniciMorvelaBasvuru': signedIn(
    {
      params: record({
        IslemDevamEdiyor: flag,
        IslemTamamlandi: flag,
        IslemIptalEdildi: flag,
        ...paging,
        islemTipi: text,
      }),
    },
    ({ params }, call): ApiCevabi<MorvelaBasvurusu[]> => {
      // The keys must be the results of progressOf, since the filter below uses them as an index.
      // With all three flags off the list is empty.
      const wanted = {
        inProgress: params.IslemDevamEdiyor,
        completed: params.IslemTamamlandi,
        cancelled: params.IslemIptalEdildi,
      };
      // Channel and progress are filtered first, on the application itself. The kind can only be
      // compared after the mapping, because it comes from the transaction.
      const rows = tracked(call)
        .filter((one) => one.kanal !== 'LUMO' && wanted[progressOf(one)])
        .map((one) => morvelaRow(call.state.world, one))
        .filter(({ islem_tip }) => islem_tip === params.islemTipi);
      // Paging comes last, so that totalCount covers all rows that match: with 12 matches and a
      // page size of 5 the page gets 5 rows and the number 12.
      const data = pageOf(rows, params.page, params.pageSize);
      return { success: true, data, totalCount: rows.length };
    },
    ...applicants,
  ),

  '/genel/api/GetirBasvuruListeByKimlikNo': signedIn(
    {
      basvuruDurumu: record({ DevamEdiyor: oneOf(1), Tamamlandi: oneOf(0), IptalEdilen: oneOf(0) }),
      sayfalamaBilgileri: record(paging),
    },
    ({ sayfalamaBilgileri: { page, pageSize } }, call): LumoBasvurulari => {
      // The counterpart of the list above: what that one leaves out by its channel appears here,
      // so no application is in both.
      const found = tracked(call).filter(({ kanal }) => kanal === 'LUMO');
      // Only the rows of the page are described, while the total below counts all that were found.
      const data = pageOf(found, page, pageSize).map((one) => ({
        ...describe(call.state.world, one),
        BasvuruTarih: one.tarih.toISOString(),
      }));
      return { success: true, data, ToplamKayitSayisi: found.length };
    },
    ...applicants,
  ),

  // Only the fee pages ask this, and they can't tell paid from unpaid themselves.
  '/genel/api/GetirAktifKullanicininBasvurulari': signedIn(
    {},
    (_, call): ApiCevabi<KullaniciBasvurusu[]> => {
      const { world } = call.state;
      // One payable fee is enough to list an application, and both channels are included; Lumo
      // tells them apart. Once nothing is payable, the application drops out by itself.
      const data = tracked(call)
        .filter((one) => feesOf(world, 'basvuru', one.id).some((fee) => isPayable(world, fee)))
        .map((one) => ({
          ...describe(world, one),
          Lumo: one.kanal === 'LUMO',
          BasvuruTarihi: one.tarih.toISOString(),
          _DurumAciklama:
            progressOf(one) === 'completed' ? 'İşlem tamamlandı' : 'İşlem devam ediyor',
        }));
      return { success: true, data, totalCount: data.length };
    },
    ...applicants,
  ),

  '/genel/api/GetirTasinmazListByBasvuruId': signedIn(
    { Basvuru: row({ ID: id, BasvuruId: id, Lumo: flag, IslemTipKodu: text, isExpanded: flag }) },
    ({ Basvuru }, call): ApiCevabi<BasvuruTasinmazi[]> & { ErrorMessage?: string } => {
      const application = findTracked(call, Basvuru.ID);
      // The second argument names the field that carries the text, as the pages read it from
      // different ones: ErrorMessage here, error_desc when cancelling.
      if (!application) return refusal(notFound, 'ErrorMessage');
      // One row for each share in the application, in the order in which they are stored.
      const data = application.hisseler.map((share) => estateRow(call.state.world, share));
      return { success: true, data };
    },
    ...applicants,
  ),

  '/genel/api/BasvuruIptal': signedIn(
    { basvuru_id: id },
    ({ basvuru_id }, call): { success: boolean; error_desc?: string } => {
      const application = findTracked(call, basvuru_id);
      if (!application) return refusal(notFound, 'error_desc');
      // An application can be withdrawn only while it is received or waits for documents. After a
      // successful withdrawal the state is neither, so a second request is refused.
      if (
        ![applicationStates.received, applicationStates.documentsMissing].includes(
          application.durum,
        )
      ) {
        return refusal('Bu başvuru artık iptal edilemez.', 'error_desc');
      }
      // The application stays in the table and in the user's list; from now on it counts as
      // cancelled.
      application.durum = applicationStates.withdrawn;
      return { success: true };
    },
    ...applicants,
  ),

  '/genel/api/BasvuruKaldir': signedIn(
    { basvuru_id: id },
    ({ basvuru_id }, call): ApiCevabi => {
      const application = findTracked(call, basvuru_id);
      if (!application) return refusal(notFound);
      // Completed and cancelled applications can be removed, one in progress can't; it has to be
      // cancelled first, if its state still allows that.
      if (progressOf(application) === 'inProgress') return refusal('Başvurunun işlemi sürüyor.');
      // Removing only notes the user's id on the application, so it stays in the lists of the
      // others who follow it. The list is created with the first removal.
      (application.kaldiranlar ??= []).push(call.session.user.id);
      return { success: true };
    },
    ...applicants,
  ),
};
