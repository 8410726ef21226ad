import { ParamMap } from '@angular/router';
import { MimariProjeSorgusu } from '../../../../core/api/records-institutions';
import { MimariProjeDialogVerisi } from '../../../../screens/real-estate/mimari-proje-dialog/project-viewer';
import { ChosenLocation } from '../ada-parsel-ile-sorgu/parcel-location';
import { ProjectQuery } from '../belge-gonder-sorgula/belge-gonder-sorgula.component';
import { NewLocation } from '../project-screen';

export const queryRecord = ({
  form1: adaParselSorguForm,
  form2: extrasSorguForm,
}: ProjectQuery): MimariProjeSorgusu => ({
  IlceRef: adaParselSorguForm.ilce?.id ?? null,
  MahalleRef: adaParselSorguForm.mahalle?.id ?? null,
  AdaNo: adaParselSorguForm.ada,
  ParselNo: adaParselSorguForm.parsel,
  DurumKod: extrasSorguForm.durumu,
  BaslangicTarihi: extrasSorguForm.baslangicTarihi,
  BitisTarihi: extrasSorguForm.bitisTarihi,
});

export const newLocation = ({ il, ilce, mahalle, ada, parsel }: ChosenLocation): NewLocation => ({
  IlId: il?.id ?? null,
  IlAdi: il?.ad ?? '-',
  IlceId: ilce?.id ?? null,
  IlceAdi: ilce?.ad ?? '-',
  MahalleId: mahalle?.id ?? null,
  MahalleAdi: mahalle?.ad ?? '-',
  Ada: ada ?? '0',
  Parsel: parsel,
});

/** The project file that a link names. */
export const getRouteParams = (params: ParamMap): MimariProjeDialogVerisi => ({
  DosyaId: params.get('DosyaId'),
  adaNo: params.get('AdaNo'),
  parselNo: params.get('ParselNo'),
  kurum: params.get('KurumAdi'),
  mahalle: params.get('MahalleAdi'),
});

/** A link counts only with all five parameters. */
export const checkRouteParams = (params: MimariProjeDialogVerisi): boolean =>
  Object.values(params).every(Boolean);
