import { Id } from '../../../../core/api/records';
import { Fact } from '../../../../shared/facts.component';
import { ProjectRecord } from '../project-screen';

const firstOf = (...values: (Id | null | undefined)[]): Id => values.find(Boolean) ?? '-';

export const locationInfoObject = (record: ProjectRecord) => ({
  il: firstOf(record.IlAdi),
  ilce: firstOf(record.IlceAdi),
  mahalle: firstOf(record.MahalleAdi),
  ada: firstOf(record.Ada, record.AdaNo),
  parsel: firstOf(record.Parsel, record.ParselNo),
});

export const isSaved = (record: ProjectRecord): record is ProjectRecord & { ID: Id } =>
  Number(record.ID) > 0;

export function recordCard(record: ProjectRecord): Fact[] {
  const { il, ilce, mahalle, ada, parsel } = locationInfoObject(record);
  const location = [
    { label: 'app_belge_gonder_ayrinti_html_1', value: `${il} / ${ilce}` },
    { label: 'app_belge_gonder_ayrinti_html_2', value: mahalle },
    { label: 'app_belge_gonder_ayrinti_html_3', value: `${ada} / ${parsel}` },
  ];
  if (!isSaved(record)) return location;
  return [
    ...location,
    { label: 'app_belge_gonder_ayrinti_html_4', value: record.DurumAciklama },
    { label: 'app_belge_gonder_ayrinti_html_5', value: record.Aciklama, wide: true },
  ];
}
