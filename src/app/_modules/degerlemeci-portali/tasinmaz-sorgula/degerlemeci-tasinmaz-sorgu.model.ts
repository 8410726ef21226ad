import { Id } from '../../../core/api/records';
import { DegerlemeciTasinmazi } from '../../../core/api/records-valuation';
import { Translate } from '../../../core/translation/text';
import { printBody } from '../../../screens/real-estate/documents/tables';
import { ListeTarihPipe } from '../../../shared/liste/liste-tarih.pipe';

/** A real estate of one of the appraiser's applications. */
export interface DegerlemeciTasinmazSorguModel {
  basvuruSiraNo: Id;
  basvuruTarihi: string;
  eTahsilatDurumu: string;
  /** Once run out it is the text "0", because lists leave the number 0 blank. */
  kalanGunSayisi: Id;
  zeminId: Id;
  nitelik: string;
  il: string;
  ilce: string;
  mahalle: string;
  ada: Id;
  parsel: Id | null;
  bbNo: string | null;
  _IslemId: Id;
}

function paymentState({ OdemeTarihi, KalanGunSayisi }: DegerlemeciTasinmazi): string {
  if (!OdemeTarihi) return 'Ödeme Bekliyor';
  return KalanGunSayisi < 0 ? 'Süresi Dolmuş' : 'Ödendi';
}

export const CreateDegerlemeciTasinmazSorguModel = (
  row: DegerlemeciTasinmazi,
): DegerlemeciTasinmazSorguModel => ({
  basvuruSiraNo: row.BasvuruSiraNo,
  basvuruTarihi: row.BasvuruTarihi,
  eTahsilatDurumu: paymentState(row),
  kalanGunSayisi: row.KalanGunSayisi < 0 ? '0' : row.KalanGunSayisi,
  zeminId: row.ZeminId,
  nitelik: row.Nitelik,
  il: row.Il,
  ilce: row.Ilce,
  mahalle: row.Mahalle,
  ada: row.Ada || '0',
  parsel: row.Parsel,
  bbNo: row.bbNo,
  _IslemId: row.IslemId,
});

const printed: [field: keyof DegerlemeciTasinmazSorguModel, heading: string][] = [
  ['basvuruSiraNo', 'app_tasinmaz_sorgula_ts_29'],
  ['basvuruTarihi', 'app_tasinmaz_sorgula_ts_30'],
  ['eTahsilatDurumu', 'app_tasinmaz_sorgula_ts_31'],
  ['kalanGunSayisi', 'app_tasinmaz_sorgula_ts_32'],
  ['zeminId', 'app_tasinmaz_sorgula_ts_33'],
  ['nitelik', 'app_tasinmaz_sorgula_ts_35'],
  ['il', 'app_tasinmaz_sorgula_ts_34'],
  ['ilce', 'app_tasinmaz_sorgula_ts_36'],
  ['mahalle', 'app_tasinmaz_sorgula_ts_37'],
  ['ada', 'app_tasinmaz_sorgula_ts_38'],
  ['parsel', 'app_tasinmaz_sorgula_ts_39'],
  ['bbNo', 'bbNo'],
];

export const printTasinmazListeIcerikDoldur = (
  rows: readonly DegerlemeciTasinmazSorguModel[],
  text: Translate,
) =>
  printBody(
    printed.map(([, heading]) => text(heading)),
    rows,
    (row) => {
      const shown = { ...row, basvuruTarihi: new ListeTarihPipe().transform(row.basvuruTarihi) };
      return printed.map(([field]) => shown[field] || '');
    },
  );
