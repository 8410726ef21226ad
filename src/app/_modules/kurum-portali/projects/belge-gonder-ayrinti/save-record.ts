import { MimariProjeBelgesi } from '../../../../core/api/records-institutions';
import { dateToDbString } from '../../../../core/text/dates';
import { NewDocument } from '../belge-gonder-yenikayit-duzenle/document-form';
import { documentType } from '../belge-gonder-yenikayit-duzenle/document-types';
import { AktarilanDeger, ProjectRecord } from '../project-screen';

/** The record that registers a document with its transferred file. */
export function CreateArgs(
  { form, file }: NewDocument,
  tasinmaz: ProjectRecord,
  importedValues: readonly AktarilanDeger[],
) {
  const { name, type: mime, size } = file;
  // A reference that wasn't handed in stays undefined, which JSON leaves out.
  const imported = (wanted: string) => importedValues.find(({ field }) => field === wanted)?.val;
  return {
    form: {
      DuzenleyenTipi: form.duzenleyenTip,
      BelgeTipiRef: form.belgeTip,
      BelgeTipi: documentType(form.belgeTip)?.name,
      Tarih: dateToDbString(form.tarih),
      Sayi: form.sayi,
      Aciklama: form.aciklama,
      Konu: form.konu,
    },
    orjinalDosya: { name, mime, size, type: 1 },
    aktarilanDosya: {
      name,
      path: `uploads\\${name}`,
      destination: './uploads/',
      mime,
      size,
      type: 1,
    },
    tasinmaz,
    DosyaRef: imported('DosyaRef'),
    BelgeRef: imported('BelgeRef'),
    BelgeKarsilamaRef: imported('BelgeKarsilamaRef'),
  };
}

/** Fills and locks the form, so that only a new file can be picked for this document. */
export const valuesOf = (row: MimariProjeBelgesi): AktarilanDeger[] => [
  { field: 'duzenleyenTip', val: row.DuzenleyenTipRef, readOnly: true, number: true },
  { field: 'belgeTip', val: row.BelgeTipRef, readOnly: true, number: true },
  { field: 'BelgeRef', val: row.BelgeRef },
  { field: 'tarih', val: row.Tarih ? new Date(row.Tarih) : new Date(), readOnly: true },
  { field: 'konu', val: row.Konu, readOnly: true },
  { field: 'aciklama', val: row.Aciklama, readOnly: true },
  { field: 'sayi', val: row.Sayi, readOnly: true },
];
