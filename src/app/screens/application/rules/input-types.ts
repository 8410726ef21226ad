import { ValidatorFn } from '@angular/forms';
import { readDay } from '../../../core/text/dates';
import { wholePhone } from '../../../shared/forms/mask';

/** How a field of one type is entered. Its texts are keys. */
export interface InputType {
  types: string[];
  /** Stands where the field brings no label. */
  label: string;
  box: 'text' | 'tel' | 'number' | 'phone';
  keys?: 'letters' | 'digits';
  /** The exact number of characters. */
  length?: number;
  /** The wheel, the arrow keys and the spin buttons change the number. */
  steps?: boolean;
  /** Judges what the user typed, but no value from the server. */
  typed?: ValidatorFn;
  errors?: Record<string, string>;
}

const isDay: ValidatorFn = ({ value }) => (readDay(String(value)) ? null : { day: true });

const inputTypes: InputType[] = [
  {
    types: ['adsoyad', 'loginadsoyad', 'malikadsoyad'],
    label: 'app_ad_soyad_input_html_1',
    box: 'text',
    keys: 'letters',
    errors: { required: 'app_ad_soyad_input_html_2' },
  },
  { types: ['sayi'], label: 'Belirlenmemiş Alan', box: 'number' },
  {
    types: ['telefon', 'logintelefon', 'maliktelefon'],
    label: 'Telefon',
    box: 'phone',
    typed: wholePhone,
    errors: { pattern: 'app_phone_field_1' },
  },
  {
    types: ['tarih'],
    label: 'app_tarih_input_html_1',
    box: 'text',
    typed: isDay,
    errors: { day: 'app_date_field_2' },
  },
  {
    types: ['tcno', 'logintcno', 'maliktcno'],
    label: 'app_tcno_input_html_1',
    box: 'tel',
    keys: 'digits',
    length: 11,
    errors: {
      minlength: 'app_tcno_input_html_2',
      maxlength: 'app_tcno_input_html_3',
      valid: 'app_tcno_input_html_4',
    },
  },
  {
    types: ['vergino', 'malikvergino'],
    label: 'app_vergino_input_html_1',
    box: 'text',
    keys: 'digits',
    length: 10,
    errors: { minlength: 'app_vergino_input_html_2', maxlength: 'app_vergino_input_html_3' },
  },
  { types: ['daskpolice'], label: 'app_dask_police_input_html_1', box: 'text' },
  {
    types: ['vergideftersirano'],
    label: 'app_vergi_defter_sira_no_input_html_1',
    box: 'number',
    steps: true,
  },
  { types: ['text', 'maliktaniticibilgi'], label: 'app_text_input_html_1', box: 'text' },
];

export const inputOf = (type: string | null): InputType | undefined =>
  inputTypes.find(({ types }) => type !== null && types.includes(type));
