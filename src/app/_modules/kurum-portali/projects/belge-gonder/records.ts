import { ParamMap } from '@angular/router';
import { MimariProjeSorgusu } from '../../../../core/api/records-institutions';
import { MimariProjeDialogVerisi } from '../../../../screens/real-estate/mimari-proje-dialog/project-viewer';
import { ChosenLocation } from '../ada-parsel-ile-sorgu/parcel-location';
import { ProjectQuery } from '../belge-gonder-sorgula/belge-gonder-sorgula.component';
import { NewLocation } from '../project-screen';

export const queryRecord = ({ form1, form2 }: ProjectQuery): MimariProjeSorgusu => ({
  IlceRef: form1.ilce?.id ?? null,
  MahalleRef: form1.mahalle?.id ?? null,
  AdaNo: form1.ada,
  ParselNo: form1.parsel,
  DurumKod: form2.durumu,
  BaslangicTarihi: form2.baslangicTarihi,
  BitisTarihi: form2.bitisTarihi,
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

/** The project file that a link names. It counts only with all five parameters. */
export function linkedProject(params: ParamMap): MimariProjeDialogVerisi | undefined {
  const project = {
    DosyaId: params.get('DosyaId'),
    adaNo: params.get('AdaNo'),
    parselNo: params.get('ParselNo'),
    kurum: params.get('KurumAdi'),
    mahalle: params.get('MahalleAdi'),
  };
  return Object.values(project).every(Boolean) ? project : undefined;
}
