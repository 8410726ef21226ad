import { PartyValues } from './parties-form';

export interface PartyField {
  name: Exclude<keyof PartyValues, 'belgeOnayFormu'>;
  /** An identity field is read-only. */
  kind: 'identity' | 'phone' | 'email' | 'address';
  label: string;
  /** The message for a required field that is empty. */
  empty?: string;
}

export const applicantFields: PartyField[] = [
  {
    name: 'basvuranTcKimlik',
    kind: 'identity',
    label: 'app_ortak_degerleme_talep_component_html_10',
    empty: 'app_ortak_degerleme_talep_component_html_53',
  },
  {
    name: 'basvuranAdi',
    kind: 'identity',
    label: 'app_ortak_degerleme_talep_component_html_11',
    empty: 'app_ortak_degerleme_talep_component_html_54',
  },
  {
    name: 'basvuranSoyadi',
    kind: 'identity',
    label: 'app_ortak_degerleme_talep_component_html_12',
    empty: 'app_ortak_degerleme_talep_component_html_55',
  },
  {
    name: 'basvuranSabitTelefon',
    kind: 'phone',
    label: 'app_ortak_degerleme_talep_component_html_13',
    empty: 'app_ortak_degerleme_talep_component_html_56',
  },
  {
    name: 'basvuranGsm',
    kind: 'phone',
    label: 'app_ortak_degerleme_talep_component_html_14',
    empty: 'app_ortak_degerleme_talep_component_html_57',
  },
  {
    name: 'basvuranEposta',
    kind: 'email',
    label: 'app_ortak_degerleme_talep_component_html_15',
    empty: 'app_ortak_degerleme_talep_component_html_58',
  },
  {
    name: 'basvuranAdres',
    kind: 'address',
    label: 'app_ortak_degerleme_talep_component_html_16',
    empty: 'app_ortak_degerleme_talep_component_html_59',
  },
];

const ownerContact: PartyField[] = [
  {
    name: 'malikSabitTelefon',
    kind: 'phone',
    label: 'app_ortak_degerleme_talep_component_html_23',
    empty: 'app_ortak_degerleme_talep_component_html_63',
  },
  {
    name: 'malikGsm',
    kind: 'phone',
    label: 'app_ortak_degerleme_talep_component_html_24',
    empty: 'app_ortak_degerleme_talep_component_html_64',
  },
  {
    name: 'malikEposta',
    kind: 'email',
    label: 'app_ortak_degerleme_talep_component_html_25',
    empty: 'app_ortak_degerleme_talep_component_html_65',
  },
  {
    name: 'malikAdres',
    kind: 'address',
    label: 'app_ortak_degerleme_talep_component_html_26',
    empty: 'app_ortak_degerleme_talep_component_html_66',
  },
];

export const personFields: PartyField[] = [
  {
    name: 'malikTcKimlik',
    kind: 'identity',
    label: 'app_ortak_degerleme_talep_component_html_18',
    empty: 'app_ortak_degerleme_talep_component_html_60',
  },
  {
    name: 'malikAdi',
    kind: 'identity',
    label: 'app_ortak_degerleme_talep_component_html_19',
    empty: 'app_ortak_degerleme_talep_component_html_61',
  },
  {
    name: 'malikSoyadi',
    kind: 'identity',
    label: 'app_ortak_degerleme_talep_component_html_20',
    empty: 'app_ortak_degerleme_talep_component_html_62',
  },
  ...ownerContact,
];

export const entityFields: PartyField[] = [
  {
    name: 'malikVkn',
    kind: 'identity',
    label: 'app_ortak_degerleme_talep_component_html_21',
    empty: 'app_ortak_degerleme_talep_component_html_69',
  },
  {
    name: 'malikSirketAdi',
    kind: 'identity',
    label: 'app_ortak_degerleme_talep_component_html_22',
  },
  ...ownerContact,
];
