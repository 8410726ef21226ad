import { Id } from '../../../core/api/records';
import { LumoBasvurusu, MorvelaBasvurusu } from '../../../core/api/records-applications';
import '../../../core/text/compact-date';
import { Translate } from '../../../core/translation/text';
import { onCards } from '../../../shared/liste/columns';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { printBody } from '../../real-estate/documents/tables';
import {
  actionTitle,
  BasvuruDurumKodu,
  BasvuruModel,
  officeName,
  withDefaults,
} from '../../real-estate/models/basvuru.model';

export const columns: ListeKolonu[] = [
  { key: 'EOdemeSeriNo', value: 'app_basvuru_takip_component_ts_17' },
  { key: 'BasvuruTarihi', value: 'app_basvuru_takip_component_ts_18', isDate: true, names: true },
  { key: 'SiraNo', value: 'app_basvuru_takip_component_ts_19', names: true },
  { key: 'Durumu', value: 'app_basvuru_takip_component_ts_20' },
  { key: 'IslemTanim', value: 'app_basvuru_takip_component_ts_21', names: true },
  { key: 'KurumAdi', value: 'app_basvuru_takip_component_ts_22', names: true },
  { key: 'tasinmazlar', value: 'app_basvuru_takip_component_ts_23' },
  { key: 'IslemYap', value: 'app_basvuru_takip_component_ts_24' },
  { key: 'belgeEkle', value: 'app_basvuru_takip_component_ts_25' },
].map(onCards);

const statusKeys: Record<string, string> = {
  [BasvuruDurumKodu.received]: 'node_apptools_getBasvuruDurumStr_2',
  [BasvuruDurumKodu.inProgress]: 'node_apptools_getBasvuruDurumStr_2',
  [BasvuruDurumKodu.completed]: 'node_apptools_getBasvuruDurumStr_3',
  [BasvuruDurumKodu.processCancelled]: 'node_apptools_getBasvuruDurumStr_4',
  [BasvuruDurumKodu.applicationCancelled]: 'node_apptools_getBasvuruDurumStr_5',
};

export const getBasvuruDurumStr = (code: Id | null | undefined): string =>
  statusKeys[String(code)] ?? '';

export const fromMorvela = (row: MorvelaBasvurusu): BasvuruModel =>
  withDefaults({
    ID: row.id,
    Lumo: row.Lumo,
    EOdemeSeriNo: row.EOdemeSeriNo,
    BasvuruTarihi: row.basvuru_tarih,
    BasvuruId: row.basvuru_id,
    Durumu: getBasvuruDurumStr(row.basvuru_durum),
    IslemTanim: row.islem,
    KurumAdi: officeName(row.islem_mudurluk),
    IslemTipKodu: row.islem_tip_kodu,
    IslemTipi: row.islem_tip,
    DurumKod: Number(row.basvuru_durum),
    IslemYapTitle: actionTitle(row.basvuru_durum),
    isExpanded: false,
    SiraNo: row.SiraNo,
  });

/** The LUMO channel is only ever asked for applications in progress. */
export const fromLumo = (row: LumoBasvurusu): BasvuruModel =>
  withDefaults({
    ID: row.ID,
    Lumo: true,
    EOdemeSeriNo: row.EOdemeSeriNo,
    BasvuruTarihi: row.BasvuruTarih,
    BasvuruId: row.ID,
    Durumu: 'İşlem Devam Ediyor',
    IslemTanim: row.IslemTanim,
    KurumAdi: officeName(row.KurumAdi),
    IslemTipKodu: row.IslemTipKodu,
    IslemTipi: row.IslemTip,
    DurumKod: Number(row._DurumKod),
    IslemYapTitle: actionTitle(row._DurumKod),
    isExpanded: false,
    SiraNo: row.SiraNo,
  });

export const printBasvuruTakipTasinmazListeIcerikDoldur = (
  rows: readonly BasvuruModel[],
  text: Translate,
) =>
  printBody(
    ['E-Ödeme Seri No', 'Başvuru Tarihi', 'Sıra No', 'Durumu', 'İşlem Tanımı', 'Kurum Adı'],
    rows,
    (row) => [
      row.EOdemeSeriNo,
      row.BasvuruTarihi && new Date(row.BasvuruTarihi).toCompactISOString(),
      row.SiraNo,
      text(row.Durumu),
      row.IslemTanim,
      row.KurumAdi,
    ],
  );
