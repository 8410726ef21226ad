import { Id } from '../../core/api/records';
import { EklenebilirBelge, EklenenBelge, EklenmisBelge } from '../../core/api/records-applications';
import { UtilityFunctions } from '../../core/helpers/utility-functions';
import { Translate } from '../../core/translation/text';
import { EklenenDosyaModel } from '../../core/upload/eklenen-dosya.model';
import { ParcaliYuklemeSonucu } from '../../core/upload/upload.service';
import { ListeKolonu } from '../liste/descriptors';

/** A kind of document that may join the application. */
export interface BelgeTuru {
  id: Id;
  belgeadi: string;
  yardim: string | null;
  ordesabelgeid: Id;
}

/** A picked file, with the kind chosen for it. */
export interface BekleyenBelge extends BelgeTuru {
  dosyaAdi: string;
  dosya: EklenenDosyaModel;
}

export const attachedColumns: ListeKolonu[] = [
  { key: 'belgeAdi', value: 'app_belge_ekle_dialog_ts_4', showOnCardView: true },
  { key: 'tarih', value: 'app_belge_ekle_dialog_ts_5', showOnCardView: true },
];
export const pendingColumns: ListeKolonu[] = [
  { key: 'dosyaAdi', value: 'app_belge_ekle_dialog_ts_1', showOnCardView: true },
  { key: 'belgeadi', value: 'app_belge_ekle_dialog_ts_2', showOnCardView: true },
  { key: 'yardim', value: 'app_belge_ekle_dialog_ts_3', showOnCardView: true },
];

export const attachedRow = ({ Adi, BelgeAdi, Tarih, Boyut }: EklenmisBelge) => ({
  belgeAdi: Adi,
  dosyaAdi: BelgeAdi,
  tarih: UtilityFunctions.formatDateJustDate(Tarih),
  boyut: Boyut,
});

/** The names are translated first, so that the order and the search follow what the user reads. */
export const documentTypes = (types: EklenebilirBelge[], text: Translate): BelgeTuru[] =>
  types
    .map(({ belgeid, id, belgeadi, yardim, ordesabelgeid }) => {
      const known = belgeid ?? id ?? '';
      const key = `belge_${known}_belgeadi`;
      const name = text(key);
      return { id: known, belgeadi: name === key ? belgeadi : name, yardim, ordesabelgeid };
    })
    .sort(UtilityFunctions.compareValues(['belgeadi']));

/** The record that attaches an uploaded file to the application. */
export const documentOf = (
  { file, fileName }: ParcaliYuklemeSonucu,
  rows: BekleyenBelge[],
  BasvuruID: Id,
): EklenenBelge => ({
  BasvuruID,
  Boyut: file.file.size,
  BelgeAdi: fileName,
  BelgeTip: rows.find(({ dosya }) => dosya === file)?.ordesabelgeid ?? null,
  Duzenleyen: 'morvela',
  DuzenlemeTarihi: new Date(),
  Sayi: 1,
});
