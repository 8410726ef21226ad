// What each portal's valuation pages hand to the shared screens.
import { inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { ListeKolonu } from '../../shared/liste/descriptors';

const naming = ['Malik', 'Tasinmazlar', 'DegerlemeTalepTarihi', 'ZeminID', 'TarifeAdi'];

const column = (key: string, value: string): ListeKolonu => ({
  key,
  value,
  showOnCardView: true,
  names: naming.includes(key),
});

const status = column('Durumu', 'app_ortak_degerleme_takip_component_ts_3');
const owner = column('Malik', 'app_ortak_degerleme_takip_component_ts_37');
const date = column('DegerlemeTalepTarihi', 'app_ortak_degerleme_takip_component_ts_39');
const properties = column('Tasinmazlar', 'app_ortak_degerleme_takip_component_ts_50');
const estates = column('DegerlemeTalepDetay', 'app_ortak_degerleme_takip_component_ts_6');
const cancel = column('IslemYap', 'app_ortak_degerleme_takip_component_ts_7');
const fee = column('doner_sermaye_harci', 'app_basvuru_doner_sermaye_harci_component_ts_17');

type TrackingHeadings = Record<
  | 'owner'
  | 'date'
  | 'estate'
  | 'group'
  | 'tariff'
  | 'gross'
  | 'net'
  | 'remark'
  | 'share'
  | 'appraiser',
  string
>;

const tracking = (headings: TrackingHeadings, ...buttons: ListeKolonu[]) => ({
  columns: [
    status,
    column('Malik', headings.owner),
    properties,
    column('DegerlemeTalepTarihi', headings.date),
    estates,
    ...buttons,
    column('doner_sermaye_harci', 'TDUB Ödeme Linki'),
  ],
  detailColumns: [
    column('ZeminID', headings.estate),
    { ...column('GrupAdi', headings.group), maxLength: 15 },
    column('TarifeAdi', headings.tariff),
    column('ZeminBrut', headings.gross),
    column('ZeminNet', headings.net),
    column('Aciklama', headings.remark),
    column('ZeminHisseID', headings.share),
    column('DegerlemeciBilgisi', headings.appraiser),
  ],
});

const measures = [
  column('ZeminID', 'app_ortak_degerleme_takip_component_ts_8'),
  column('GrupAdi', 'app_ortak_degerleme_takip_component_ts_9'),
  column('TarifeAdi', 'app_ortak_degerleme_takip_component_ts_10'),
  column('ZeminBrut', 'app_ortak_degerleme_takip_component_ts_11'),
  column('ZeminNet', 'app_ortak_degerleme_takip_component_ts_12'),
];
const report = column('RaporGoster', 'Rapor');

const reports = {
  columns: [
    status,
    column('DegerlemeTalepNo', 'Degerleme Talep Numarası'),
    column('Malik', 'Malik'),
    properties,
    column('DegerlemeTalepTarihi', 'Değerleme Talep Tarihi'),
    estates,
  ],
  detailColumns: [...measures, report],
};

const number = column('DegerlemeTalepNo', 'Degerleme Talep No');
const objection = {
  columns: [
    status,
    number,
    column('Malik', 'Malik'),
    properties,
    column('DegerlemeTalepTarihi', 'Değerleme Talep Tarihi'),
  ],
  raporColumns: [...measures, report],
};

/** For a screen that is given no columns. */
export const defaultColumns = {
  tracking: [
    status,
    column('Malik', 'app_ortak_degerleme_takip_component_ts_40'),
    properties,
    column('DegerlemeTalepTarihi', 'app_ortak_degerleme_takip_component_ts_41'),
    estates,
    fee,
  ],
  reportDetails: [
    ...measures,
    column('ZeminHisseID', 'app_ortak_degerleme_takip_component_ts_13'),
    report,
  ],
};

export const valuationPages = {
  Vatandas: {
    request: { tasinmazAramaVarMi: false },
    tracking: tracking({
      owner: 'app_degerleme_takip_et_vatandas_ts_1',
      date: 'app_degerleme_takip_et_vatandas_ts_2',
      estate: 'app_degerleme_takip_et_vatandas_ts_3',
      group: 'app_degerleme_takip_et_vatandas_ts_4',
      tariff: 'app_degerleme_takip_et_vatandas_ts_5',
      gross: 'app_degerleme_takip_et_vatandas_ts_6',
      net: 'app_degerleme_takip_et_vatandas_ts_7',
      remark: 'app_degerleme_takip_et_vatandas_ts_8',
      share: 'app_degerleme_takip_et_vatandas_ts_9',
      appraiser: 'app_degerleme_takip_et_vatandas_ts_10',
    }),
    reports,
    objection,
  },
  // Its request page has the search on the call-centre route only.
  Kurum: {
    tracking: tracking({
      owner: 'app_degerleme_takip_et_kurum_ts_1',
      date: 'app_degerleme_takip_et_kurum_ts_2',
      estate: 'app_degerleme_takip_et_kurum_ts_3',
      group: 'app_degerleme_takip_et_kurum_ts_4',
      tariff: 'app_degerleme_takip_et_kurum_ts_5',
      gross: 'app_degerleme_takip_et_kurum_ts_6',
      net: 'app_degerleme_takip_et_kurum_ts_7',
      remark: 'app_degerleme_takip_et_kurum_ts_8',
      share: 'app_degerleme_takip_et_kurum_ts_9',
      appraiser: 'app_degerleme_takip_et_kurum_ts_10',
    }),
    reports,
    objection,
  },
  Sirket: {
    request: { tasinmazAramaVarMi: false },
    tracking: tracking({
      owner: 'app_degerleme_takip_et_sirket_ts_1',
      date: 'app_degerleme_takip_et_sirket_ts_2',
      estate: 'app_degerleme_takip_et_sirket_ts_3',
      group: 'app_degerleme_takip_et_sirket_ts_4',
      tariff: 'app_degerleme_takip_et_sirket_ts_5',
      gross: 'app_degerleme_takip_et_sirket_ts_6',
      net: 'app_degerleme_takip_et_sirket_ts_7',
      remark: 'app_degerleme_takip_et_sirket_ts_8',
      share: 'app_degerleme_takip_et_sirket_ts_9',
      appraiser: 'app_degerleme_takip_et_sirket_ts_10',
    }),
    reports,
    objection,
  },
  Degerlemeci: {
    request: { tasinmazAramaVarMi: true },
    tracking: tracking(
      {
        owner: 'app_degerleme_takip_et_degerlemeci_ts_1',
        date: 'app_degerleme_takip_et_degerlemeci_ts_2',
        estate: 'app_degerleme_takip_et_degerlemeci_ts_3',
        group: 'app_degerleme_takip_et_degerlemeci_ts_4',
        tariff: 'app_degerleme_takip_et_degerlemeci_ts_5',
        gross: 'app_degerleme_takip_et_degerlemeci_ts_6',
        net: 'app_degerleme_takip_et_degerlemeci_ts_7',
        remark: 'app_degerleme_takip_et_degerlemeci_ts_8',
        share: 'app_degerleme_takip_et_degerlemeci_ts_9',
        appraiser: 'app_degerleme_takip_et_degerlemeci_ts_10',
      },
      cancel,
    ),
    reports: { ...reports, columns: [...reports.columns, fee] },
    objection: { ...objection, columns: [status, number, owner, properties, date, fee] },
  },
};

/** Whether an institution's page was opened by its call-centre route. */
export const injectHatvoxMi = (): boolean =>
  inject(ActivatedRoute).snapshot.data['HatvoxMi'] === true;
