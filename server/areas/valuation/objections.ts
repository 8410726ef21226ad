/*
 * Takes objections to finished valuation reports, either to the value or to writing errors. Both
 * operations pass their body to `file`, which checks everything, stores one row for each objection
 * and returns the valuation with its items, or a text that says why not. After that they part: an
 * objection to the value creates new charges and waits for payment, while one to the writing only
 * changes the status. Both end by notifying the applicant.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  MetinItirazSonucu,
  UcretItirazSonucu,
} from '../../../src/app/core/api/records-valuation.ts';
import { id, list, number, oneOf, record, row, text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { isPdf } from '../../pdf.ts';
import type { State } from '../../state.ts';
import { charge, paymentRow } from '../../world/fees.ts';
import { notify } from '../../world/notify.ts';
import { valuationPrices } from '../../world/prices.ts';
import { valuationCustomers } from '../../world/roles.ts';
import type { Valuation, ValuationItem } from '../../world/tables.ts';
import { askingOrganisation, valuationStatus } from '../../world/valuations.ts';
import { valuationFor } from './callers.ts';

/**
 * Builds the body check for one kind of objection. ItirazTipi must equal `kind`, so a body of kind
 * 2 doesn't pass where kind 1 is expected.
 */
const objection = (kind: 1 | 2) =>
  record({
    selectedRaporList: list(row({ ID: id })),
    itirazBilgileri: list(
      record({
        ItirazEdilecekDegerlemeTalepDetayID: id,
        ItirazAciklamasi: text,
        ItirazTipi: oneOf(kind),
      }),
    ),
    selectedDegerlemeTalebi: row({ DegerlemeTalepNo: id }),
    BelgeBilgileri: record({
      BelgeTip: oneOf(27),
      BelgeAdi: text,
      Belge: text,
      Boyut: number,
      DuzenlemeTarihi: text,
      Duzenleyen: text,
      Sayi: number,
    }),
    OlusturulanBelgeId: oneOf(0),
  });
/**
 * The inner ReturnType is the check that `objection` builds, the outer one the body which that
 * check yields.
 */
type Objection = ReturnType<ReturnType<typeof objection>>;

/** Records an objection for each report. Returns what was objected to, or why nothing was recorded. */
function file(
  { selectedDegerlemeTalebi, itirazBilgileri, BelgeBilgileri }: Objection,
  call: SignedInCall,
): { valuation: Valuation; items: ValuationItem[] } | string {
  const { world } = call.state;
  // The body names the request by its number, and valuationFor looks it up on behalf of the
  // caller.
  const valuation = valuationFor(call, selectedDegerlemeTalebi.DegerlemeTalepNo);
  if (!valuation) return 'Değerleme talebi bulunamadı.';
  if (valuationStatus(world, valuation) !== 'Tamamlandı')
    return 'Yalnızca tamamlanan taleplere itiraz edilebilir.';
  const ids = itirazBilgileri.map((one) => one.ItirazEdilecekDegerlemeTalepDetayID);
  // Items without a report are left out here, so an objection to one of them fails the count
  // below.
  const items = valuation.kalemler.filter((item) => item.rapor && ids.includes(item.id));
  // The counts must agree, or part of the objections would be stored without the rest. Ids [5, 5]
  // match one item, and 1 < 2 refuses the repeat. An empty list is refused because it leaves no
  // items.
  if (!items.length || items.length < ids.length) return 'İtiraz edilen rapor bulunamadı.';
  if (itirazBilgileri.some((one) => !one.ItirazAciklamasi.trim())) return 'İtirazınızı açıklayın.';
  if (!isPdf(BelgeBilgileri.Belge)) return 'İtiraz yazısı okunamadı.';

  // Nothing is written before this point, so a refusal above leaves the world as it was. `sonuc`
  // starts as null.
  for (const one of itirazBilgileri) {
    world.table('objections').push({
      id: world.newId(),
      talepId: valuation.id,
      kalemId: one.ItirazEdilecekDegerlemeTalepDetayID,
      tip: one.ItirazTipi,
      aciklama: one.ItirazAciklamasi,
      tarih: new Date(),
      sonuc: null,
    });
  }
  return { valuation, items };
}

/**
 * Notifies the organisation that asked, or the applicant in person if there is none. `more`
 * follows the full stop directly, so it has to bring its own leading space.
 */
function confirm(state: State, valuation: Valuation, more = ''): void {
  const applicant = askingOrganisation(state.world, valuation) ?? valuation.basvuranId;
  notify(
    state,
    applicant,
    `${valuation.talepNo} numaralı değerleme talebine itirazınız alındı.${more}`,
  );
}

/** /genel/api: objections to the value, which cost a new valuation, and to writing errors. */
export const operations: Operations = {
  '/genel/api/DegerlemeTalepUcreteItirazEt': signedIn(
    objection(1),
    (body, call): ApiCevabi<UcretItirazSonucu> & { ErrorMessage?: string } => {
      const filed = file(body, call);
      // A string is a reason for refusal, an object means the objections are stored.
      if (typeof filed === 'string') return refusal(filed, 'ErrorMessage');
      const { valuation, items } = filed;
      const { world } = call.state;
      // Must be set before the reply is built, which reads it back as talepDurumAciklama.
      valuation.durum = 'Ek Ödeme Bekliyor';
      // The tariffs of all items are priced in one call, and each price it returns becomes a
      // charge. The charges are tied to the valuation's id under 'degerlemeTalebi', the same pair
      // by which valuationRows finds the newest fee to pay.
      const odemeListesi = valuationPrices(
        world,
        items.map(({ tarifeId }) => tarifeId),
      )
        .map(({ tutar }) =>
          charge(world, {
            kaynak: 'degerlemeTalebi',
            kaynakId: valuation.id,
            tur: 'EkDegerleme',
            tutar,
          }),
        )
        .map(paymentRow);
      const numbers = odemeListesi.map(({ tahakkukNo }) => tahakkukNo).join(', ');
      confirm(call.state, valuation, ` E-tahsilat numarası: ${numbers}`);
      const YenidenDegerlemeTalepKayitResult = {
        odemeListesi,
        talepDurumAciklama: valuation.durum,
      };
      return {
        success: true,
        data: { degerlemeTalepResult: { YenidenDegerlemeTalepKayitResult } },
      };
    },
    ...valuationCustomers,
  ),

  '/genel/api/DegerlemeTalepMetinHatalarinaItirazEt': signedIn(
    objection(2),
    (body, call): ApiCevabi<MetinItirazSonucu> => {
      const filed = file(body, call);
      if (typeof filed === 'string') return refusal(filed);
      // No charge is made for a writing error, so the request goes straight to this status.
      filed.valuation.durum = 'İtiraz Değerlendiriliyor';
      confirm(call.state, filed.valuation);
      return {
        success: true,
        data: { duzeltmeTalepResult: { DuzeltmeTalepKayitResult: { islemDurum: true } } },
      };
    },
    ...valuationCustomers,
  ),
};
