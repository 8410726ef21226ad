import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PlaceName } from '../../../shared/places/places';

type TextControl = FormControl<string | null>;

/** One way to name the owner. Its texts are keys. */
export interface SearchTab {
  sorguTip: 1 | 2 | 3;
  label: string;
  fields: { control: TextControl; label: string; length?: number; freeText?: boolean }[];
  /** Unless these are valid, the user gets `refusal` and nothing is sent. */
  checked: TextControl[];
  refusal: string;
  places: Record<PlaceName, string>;
  button: string;
}

const required = (): TextControl => new FormControl('', [Validators.required]);
const exactly = (length: number): TextControl =>
  new FormControl('', [
    Validators.required,
    Validators.minLength(length),
    Validators.maxLength(length),
  ]);

export const identityForms = () => ({
  byTcKimlikNoFormGroup: new FormGroup({ tcNo: exactly(11) }),
  byVergiKimlikNoFormGroup: new FormGroup({
    vkNo: exactly(10),
    tcNo: exactly(11),
    MersisNo: required(),
  }),
  byVekilFormGroup: new FormGroup({
    arayanTCKN: exactly(11),
    malikTCKN: exactly(11),
    noterAdi: required(),
    vekaletinTarihi: required(),
    yevmiyeNumarasi: required(),
  }),
});

export function searchTabs(forms: ReturnType<typeof identityForms>): SearchTab[] {
  const person = forms.byTcKimlikNoFormGroup.controls;
  const company = forms.byVergiKimlikNoFormGroup.controls;
  const proxy = forms.byVekilFormGroup.controls;
  return [
    {
      sorguTip: 1,
      label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_1',
      fields: [
        {
          control: person.tcNo,
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_2',
          length: 11,
        },
      ],
      checked: [person.tcNo],
      refusal: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_ts_1',
      places: {
        il: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_3',
        mudurluk: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_4',
        mahalle: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_5',
        ada: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_6',
        parsel: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_7',
      },
      button: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_9',
    },
    {
      sorguTip: 2,
      label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_10',
      fields: [
        {
          control: company.tcNo,
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_11',
          length: 11,
        },
        {
          control: company.vkNo,
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_12',
          length: 10,
        },
        {
          control: company.MersisNo,
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_13',
        },
      ],
      checked: [company.tcNo, company.vkNo, company.MersisNo],
      refusal: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_ts_2',
      places: {
        il: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_14',
        mudurluk: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_15',
        mahalle: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_16',
        ada: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_17',
        parsel: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_18',
      },
      button: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_19',
    },
    {
      sorguTip: 3,
      label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_20',
      fields: [
        {
          control: proxy.arayanTCKN,
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_21',
          length: 11,
        },
        {
          control: proxy.malikTCKN,
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_22',
          length: 11,
        },
        {
          control: proxy.noterAdi,
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_23',
          freeText: true,
        },
        {
          control: proxy.vekaletinTarihi,
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_24',
          freeText: true,
        },
        {
          control: proxy.yevmiyeNumarasi,
          label: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_25',
        },
      ],
      checked: [proxy.arayanTCKN, proxy.malikTCKN],
      refusal: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_ts_1',
      places: {
        il: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_26',
        mudurluk: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_27',
        mahalle: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_28',
        ada: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_29',
        parsel: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_30',
      },
      button: 'app_ortak_degerlemeci_talep_tasinmaz_ara_component_html_31',
    },
  ];
}
