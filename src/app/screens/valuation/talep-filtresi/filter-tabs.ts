import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FiltreData } from '../../../core/api/records-valuation';
import { control, required, requiredUnmarked } from '../../../shared/forms/controls';

const ofLength = (length: number) =>
  required('', Validators.minLength(length), Validators.maxLength(length));

interface FilterField {
  label: string;
  control?: FormControl<string>;
  date?: FormControl<Date | null>;
  length?: number;
  anyKeys?: boolean;
}

export interface FilterTab {
  type: 1 | 2 | 3;
  label: string;
  button: string;
  fields: FilterField[];
}

/** The filter's three forms, empty, and the tabs that show them. */
export function filterForms() {
  const byTcKimlikNoFormGroup = new FormGroup({ tcNo: ofLength(11) });
  const byVergiKimlikNoFormGroup = new FormGroup({
    vkNo: ofLength(10),
    tcNo: ofLength(11),
    MersisNo: required(''),
  });
  const byVekilFormGroup = new FormGroup({
    vekilNumarasi: control('', requiredUnmarked),
    noterAdi: required(''),
    vekaletinTarihi: new FormControl<Date | null>(null, requiredUnmarked),
    yevmiyeNumarasi: required(''),
  });
  const person = byTcKimlikNoFormGroup.controls;
  const company = byVergiKimlikNoFormGroup.controls;
  const proxy = byVekilFormGroup.controls;

  const tabs: FilterTab[] = [
    {
      type: 1,
      label: 'app_ortak_degerleme_talep_liste_filtresi_html_3',
      button: 'app_ortak_degerleme_talep_liste_filtresi_html_1',
      fields: [
        {
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_2',
          control: person.tcNo,
          length: 11,
        },
      ],
    },
    {
      type: 2,
      label: 'app_ortak_degerleme_talep_liste_filtresi_html_4',
      button: 'app_ortak_degerleme_talep_liste_filtresi_html_2',
      fields: [
        {
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_11',
          control: company.tcNo,
          length: 11,
        },
        {
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_12',
          control: company.vkNo,
          length: 10,
        },
        {
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_13',
          control: company.MersisNo,
        },
      ],
    },
    {
      type: 3,
      label: 'Vekil Kişi İşlemi',
      button: 'app_ortak_degerleme_talep_liste_filtresi_html_5',
      fields: [
        {
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_21',
          control: proxy.vekilNumarasi,
        },
        {
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_23',
          control: proxy.noterAdi,
          anyKeys: true,
        },
        {
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_24',
          date: proxy.vekaletinTarihi,
        },
        {
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_25',
          control: proxy.yevmiyeNumarasi,
        },
      ],
    },
  ];
  return { byTcKimlikNoFormGroup, byVergiKimlikNoFormGroup, byVekilFormGroup, tabs };
}

/** Whose requests a search was for: the labels of the fields that say so, and what was typed there. */
export function askedFor({ type, data }: FiltreData): [label: string, value: string][] {
  if (type === 1) return [['app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_2', data.tcNo]];
  if (type === 2)
    return [['app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_12', data.vkNo]];
  return [
    ['app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_21', data.vekilNumarasi],
    ['app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_23', data.noterAdi],
    [
      'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_24',
      data.vekaletinTarihi?.toLocaleDateString('tr-TR') ?? '',
    ],
    ['app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_25', data.yevmiyeNumarasi],
  ];
}
