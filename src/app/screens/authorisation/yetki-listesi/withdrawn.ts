import { rowsIn } from '../../../core/api/readable';
import { YetkiListesi } from '../../../core/api/records-authorities';
import { TasinmazHisseKaydi } from '../../../core/api/records-land';

const sentence = (share: TasinmazHisseKaydi) => {
  const { Il, Ilce, Mahalle, Mevkii, Ada, Parsel, BagimsizBolum, Nitelik } = share;
  return [
    Il,
    Ilce,
    Mahalle && `${Mahalle} Mahallesi`,
    Mevkii && `${Mevkii} Mevkii`,
    Ada && `${Ada} Ada`,
    Parsel && `${Parsel} Parselde`,
    BagimsizBolum?.No && `${BagimsizBolum.No} Bağımsız Bölüm Numaralı`,
    Nitelik && `Niteliği ${Nitelik} olan`,
    'taşınmazın maliği değiştiği için yetki kaldırılmıştır.',
  ]
    .filter(Boolean)
    .join(' ');
};

/** Drops the shares whose authority ended with a change of owner, and names them in one notice. */
export function withoutWithdrawn<Row extends TasinmazHisseKaydi>({
  data,
  silinenYetkiler,
}: YetkiListesi<Row>): { rows: Row[]; notice: string } {
  let rows = rowsIn(data);
  const sentences: string[] = [];
  for (const { hisse_id } of silinenYetkiler ?? []) {
    const isWithdrawn = ({ hisseID }: Row) => Number(hisseID) === Number(hisse_id);
    const found = rows.find(isWithdrawn);
    if (found) sentences.push(sentence(found));
    rows = rows.filter((row) => !isWithdrawn(row));
  }
  return { rows, notice: sentences.join(' ve ') };
}
