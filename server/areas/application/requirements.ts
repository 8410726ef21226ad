/*
 * Answers the wizard's questions about a transaction: which ones a portal offers, who may apply,
 * and which parties, fields and documents belong to it. Most operations decode the type code with
 * readTypeCode, pick a part of the result and join it with the tables of transactions(). The
 * answers go through listed, which keeps "nothing is defined here" apart from an empty list.
 * Nothing is stored. The session matters just for prepared, which fills a field with the name or
 * number of the user's party.
 */
import type { ApiCevabi, JsonText } from '../../../src/app/core/api/records.ts';
import type {
  BasvuranTipiKaydi,
  BelgeKaydi,
  BilgiKaydi,
  IslemKaydi,
  TarafTipiKaydi,
  TemsilTipiKaydi,
} from '../../../src/app/core/api/records-applications.ts';
import { id, nothing, oneOf, text } from '../../body.ts';
import { signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { nameOf, numberOf } from '../../world/parties.ts';
import { partyOf } from '../../world/rights.ts';
import { transactions, type AskedField } from '../../world/transactions.ts';
import { readTypeCode } from './type-code.ts';

/**
 * The rows arrive as JSON text in data, not as an array.
 */
type List<Row> = ApiCevabi<JsonText<Row[]>>;

/**
 * Undefined rows give a success without data, while an empty array gives the text "[]". Callers
 * rely on this by passing on the undefined of a failed lookup.
 */
const listed = <Row>(rows: Row[] | undefined): List<Row> =>
  rows ? { success: true, data: JSON.stringify(rows) } : { success: true };

/**
 * Shared by the two operations that ask about one half of an application: bolum 1 is the
 * applicant's, 2 the party's.
 */
const section = { islemtipi: text, bolum: oneOf('1', '2') };

/**
 * Gives undefined when the code names no known transaction or, for bolum 2, no matching party and
 * representation. For example, 0101111311 with bolum 2 looks up party 13 and representation 11,
 * whereas a code of six digits has no party half.
 */
function askedIn({ islemtipi, bolum }: { islemtipi: string; bolum: '1' | '2' }) {
  const { ofApplicant, ofParty } = readTypeCode(islemtipi);
  return bolum === '1' ? ofApplicant : ofParty;
}

/** /genel/api: what can be applied for, and what an application must bring. */
export const operations: Operations = {
  '/genel/api/GetirIslemListesi': signedIn(
    { portal: text, BasvuruIslemTipiID: id },
    ({ portal, BasvuruIslemTipiID }): List<IslemKaydi> =>
      listed(
        transactions()
          .islemler.filter(({ turID }) => turID === BasvuruIslemTipiID)
          .filter(({ portallar }) => portallar.includes(portal.toLowerCase()))
          .map(({ ID, KOD, ADI, tasinmazsecimsekli, UYGULAMA_ISLEM_ID }) => ({
            ID,
            KOD,
            ADI,
            tasinmazsecimsekli,
            UYGULAMA_ISLEM_ID,
          })),
      ),
  ),

  '/genel/api/GetirBasvuranTipPortalAdindan': signedIn(
    { islemtipi: text, portal: text },
    ({ islemtipi, portal }): List<BasvuranTipiKaydi> => {
      // The portals are lower-case keys in the data, so "Vatandas" has to become "vatandas" first.
      // An unknown transaction or portal ends in an answer without data.
      const codes = readTypeCode(islemtipi).transaction?.basvuranTipleri[portal.toLowerCase()];
      return listed(
        codes &&
          transactions()
            .basvuranKisiTipleri.filter(({ YETKI_TIP }) => codes.includes(YETKI_TIP))
            .map(({ YETKI_TIP, ADI }) => ({
              BASVURAN_KISI_TIP: YETKI_TIP,
              BASVURAN_ADI: ADI.toLocaleUpperCase('tr'),
            })),
      );
    },
  ),

  '/genel/api/GetirBasvuranKisiListesiByIslemTip': signedIn(
    { islemtipi: text },
    ({ islemtipi }): ApiCevabi<string[] | null> => {
      // Here islemtipi is the kod of a kind in turler, not a type code, so readTypeCode isn't
      // used. An unknown kod turns success to false, unlike the lookups that go through listed.
      const kind = transactions().turler.find(({ kod }) => kod === islemtipi);
      return { success: kind !== undefined, data: kind?.basvuranKisiler };
    },
  ),

  '/genel/api/GetirTarafTip': signedIn({ islemtipi: text }, ({ islemtipi }): List<TarafTipiKaydi> =>
    listed(
      readTypeCode(islemtipi).parties?.map(({ TARAF_KOD, TARAF_ID }) => ({ TARAF_KOD, TARAF_ID })),
    ),
  ),

  '/genel/api/GetirTemsilTip': signedIn(
    { islemtipi: text },
    ({ islemtipi }): List<TemsilTipiKaydi> =>
      listed(
        readTypeCode(islemtipi).representations?.map(({ TEMSIL_KOD, TEMSIL_ID }) => ({
          TEMSIL_KOD,
          TEMSIL_ID,
        })),
      ),
  ),

  '/genel/api/GetirBilgiListesi': signedIn(
    { ...section, giristuru: oneOf('servis', 'kullanici'), bilgi_data: nothing },
    (body, call): List<BilgiKaydi> => {
      const { bilgiGruplari, bilgiler } = transactions();
      // The section names groups, and each group holds several fields, hence the flattening. A
      // group name without an entry adds no fields.
      const fields = askedIn(body)?.[body.giristuru]?.flatMap((name) => bilgiGruplari[name] ?? []);
      return listed(
        fields?.map((field) => {
          const { bilgiadi, aciklama, giristuru, yardim } = one(bilgiler, 'bilgiid', field.bilgiid);
          // The order of the spreads matters: the values from bilgiler win over those of the same
          // name in the field, and prepared comes last so that its serviceInfo replaces the
          // field's own.
          return { ...field, bilgiadi, aciklama, giristuru, yardim, ...prepared(field, call) };
        }),
      );
    },
  ),

  '/genel/api/GetirBelgeListesi': signedIn(
    { ...section, giristuru: oneOf('kullanici') },
    (body): List<BelgeKaydi> => {
      const { zorunluBelge, digerBelge } = askedIn(body) ?? {};
      // With neither list there is no data at all. With just one of them, the other counts as
      // empty.
      if (!zorunluBelge && !digerBelge) return listed(undefined);
      const { belgeler } = transactions();
      const rows = (zorunlumu: number, ids: number[] = []) =>
        ids.map((belgeid) => {
          const { belgeadi, ordesabelgeid } = one(belgeler, 'belgeid', belgeid);
          return { belgeid, belgeadi, zorunlumu, ordesabelgeid };
        });
      // Required documents come first. With zorunluBelge [1] and digerBelge [30], the rows are 1
      // with zorunlumu 1, then 30 with zorunlumu 0.
      return listed([...rows(1, zorunluBelge), ...rows(0, digerBelge)]);
    },
  ),
};

/**
 * Throws where a row is lacking, because the ids come from the transaction data and not from the
 * request: a gap is an error in that data, and dropping the row would hide a requirement.
 */
function one<Row>(rows: Row[], field: keyof Row & string, value: number): Row {
  const found = rows.find((row) => row[field] === value);
  if (!found) throw new Error(`transactions.json has no ${field} ${value}`);
  return found;
}

/** Fills in a value that comes from the session's company. */
function prepared({ serviceInfo }: AskedField, { state: { world }, session }: SignedInCall) {
  // An empty object adds nothing to the spread, so a field without kaynak keeps its serviceInfo as
  // it is.
  if (!serviceInfo?.data.kaynak) return {};
  // Takes kaynak out of the answer and puts the value in its place.
  const { kaynak, ...data } = serviceInfo.data;
  // Any kaynak other than sirketUnvan gets the party's number.
  const valueOf = kaynak === 'sirketUnvan' ? nameOf : numberOf;
  return { serviceInfo: { data: { ...data, value: valueOf(world, partyOf(session.user)) } } };
}
