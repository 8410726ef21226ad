import { TasinmazKaydi } from '../../../core/api/records-land';
import { roundedArea } from '../../../screens/real-estate/models/area';
import {
  CreateTasinmazSecimModel,
  TasinmazSecimModel,
} from '../../../screens/real-estate/models/tasinmaz-secim.model';
import { selectable } from '../../../screens/real-estate/models/tasinmaz.model';

/** Each share keeps the number that it was found by, because one request may go to several owners. */
export const CreateTasinmazModel = (row: TasinmazKaydi, tcKimlikNo: string): TasinmazSecimModel =>
  CreateTasinmazSecimModel(row, {
    ...selectable,
    yuzolcum: Number(row.YuzOlcum) ? roundedArea(row.YuzOlcum) : null,
    // The server may leave the field out.
    seciliMi: (row as Partial<TasinmazKaydi>).isChecked ?? false,
    yetkiliUserTcNo: tcKimlikNo,
    yetkiliEmlakciId: '',
    yetkiBaslangicTarihi: '',
    yetkiBitisTarihi: '',
  });

export const hasDocuments = ({ belgeList }: TasinmazSecimModel): boolean => belgeList.length > 0;

/** The upload dialog's list writes its row key into each document, and the server doesn't take it. */
export const asSent = (share: TasinmazSecimModel): TasinmazSecimModel => ({
  ...share,
  belgeList: share.belgeList.map(({ Ad, Boyut, Belge }) => ({ Ad, Boyut, Belge })),
});
