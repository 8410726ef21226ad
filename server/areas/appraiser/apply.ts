/*
 * Takes an appraiser's application for a set of shares and charges for it. The handler checks the
 * rows and the letter first, then stores the application, and only then charges the fees, because
 * each fee points back to the application's id. Everything that can be refused is refused before
 * the first write, so a refusal leaves neither an application nor a fee behind.
 */
import type { DegerlemeciBasvuruSonucu } from '../../../src/app/core/api/records-valuation.ts';
import { id, json, list, number, oneOf, orNull, record, text } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { isPdf } from '../../pdf.ts';
import { charge } from '../../world/fees.ts';
import { estateOf, placeOf } from '../../world/land.ts';
import { nextNumber } from '../../world/numbers.ts';
import { appraiserPrices } from '../../world/prices.ts';
import type { AppraiserApplication } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

const shareRow = record({
  ZeminId: id,
  ZeminHisseId: id,
  kurumID: id,
  kurumAdi: text,
  il: text,
  ilce: text,
  mahalle: text,
  ada: id,
  parsel: id,
  nitelik: text,
  bbNo: orNull(text),
});
type ShareRow = ReturnType<typeof shareRow>;

const letter = record({
  BelgeTip: oneOf(27),
  BelgeAdi: oneOf(''),
  Belge: text,
  Boyut: number,
  DuzenlemeTarihi: text,
  Duzenleyen: oneOf('morvela'),
  Sayi: oneOf(1),
});

/** Says why these shares can't be applied for together, if there is a reason. */
function faultOf(world: World, rows: ShareRow[], officeId: number): string | undefined {
  // The order matters: the office check looks up the estate of each share, so the first check must
  // already have shown that the shares exist. An unknown share yields undefined here, which
  // differs from the row's ZeminId and so counts as a fault.
  const shareIds = rows.map(({ ZeminHisseId }) => ZeminHisseId);
  if (rows.some((row) => world.find('shares', row.ZeminHisseId)?.tasinmazId !== row.ZeminId)) {
    return 'Hisse bulunamadı.';
  }
  if (new Set(shareIds).size < shareIds.length) return 'Aynı hisse birden çok kez eklenmiş.';
  if (shareIds.some((one) => placeOf(world, estateOf(world, one)).kurum.id !== officeId)) {
    return 'Taşınmazlar aynı tapu müdürlüğüne bağlı olmalıdır.';
  }
  return undefined;
}

function fileApplication(
  world: World,
  kullaniciId: number,
  mudurlukId: number,
  hisseler: number[],
) {
  const applications = world.table('appraiser-applications');

  // The withdrawal in tracking compares id, basvuruId and islemNo together, so all three have to
  // be set here. A null iptal means that the application hasn't been withdrawn.
  const application: AppraiserApplication = {
    id: world.newId(),
    kullaniciId,
    mudurlukId,
    basvuruId: world.newId(),
    siraNo: nextNumber(applications, 'siraNo'),
    islemNo: nextNumber(applications, 'islemNo'),
    tarih: new Date(),
    hisseler,
    iptal: null,
  };
  applications.push(application);
  return application;
}

/** /degerlemeci/api: an appraiser applies for title information, and is charged for each share. */
export const operations: Operations = {
  '/degerlemeci/api/KaydetBasvuru': signedIn(
    {
      basvuruData: json(list(shareRow)),
      belgeList: list(record({ BasvuruBelge: letter })),
      islemBaslamaSekliAdi: oneOf('SPK Lis. Firmalara ve Uzm. Bilgi ve Belge Verilmesi'),
      islemTanimAdi: oneOf('Tapu Kaydı (Hisse)'),
      islemTanim: oneOf('Degerlemeci Başvurusu'),
    },
    ({ basvuruData, belgeList }, { state: { world }, session }): DegerlemeciBasvuruSonucu => {
      // The first row sets the office for the whole application. It's only the sender's word until
      // faultOf has compared it with the real office of every share. An empty list has no first
      // row and is refused.
      const officeId = basvuruData[0]?.kurumID;
      if (officeId === undefined) return refusal('Başvuruda taşınmaz yok.', 'result');
      const fault = faultOf(world, basvuruData, officeId);
      if (fault) return refusal(fault, 'result');
      // One PDF among the letters is enough.
      if (!belgeList.some(({ BasvuruBelge }) => isPdf(BasvuruBelge.Belge))) {
        return refusal('Başvuru belgesi eksik.', 'result');
      }

      const shareIds = basvuruData.map(({ ZeminHisseId }) => ZeminHisseId);
      const application = fileApplication(world, session.user.id, officeId, shareIds);
      // The number of fees comes from the price list, not from the number of shares: two shares of
      // one plot can give a single fee. The receipt number in the answer is that of the first fee.
      const fees = appraiserPrices(shareIds).map((price) =>
        charge(world, { kaynak: 'degerlemeciBasvurusu', kaynakId: application.id, ...price }),
      );
      return {
        success: true,
        result: { OlusanTahakkukBilgileri: fees.map(({ tutar }) => ({ Ucret: tutar })) },
        MakbuzNo: fees[0]?.eTahsilatNo ?? '',
        BasvuruSiraNo: application.siraNo,
      };
    },
    'Degerlemeci',
  ),
};
