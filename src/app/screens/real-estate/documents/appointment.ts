import type { Content, ContentText, Margins, TDocumentDefinitions } from 'pdfmake/interfaces';
import { Translate } from '../../../core/translation/text';
import { listFrame } from './information-frame';
import { greyRule, PageFrame, pageFrame } from './page-frame';

/** An appointment at a land registry office, with its texts ready for printing. */
export interface RandevuBelgeVerisi {
  randevuSiraNo: string;
  mudurlukAdres: string;
  islemBirimi: string;
  randevuTarih: string;
  kayitTarih: string;
  tcNo: string;
  ad: string;
  soyad: string;
  telefonNo: string;
  email: string;
}

type Fact = [label: string, value: string];

/** The confirmation that the user takes to the appointment. */
export function appointmentDocument(
  code: string,
  data: RandevuBelgeVerisi,
  text: Translate,
): TDocumentDefinitions {
  const header = text('yonetim_print_service_ts_8');
  const frame: PageFrame = {
    ...listFrame(code, text),
    header: (pages) => header.replace('{{pageCount}}', String(pages)),
    watermark: text('yonetim_print_service_ts_9'),
  };
  return pageFrame(frame, appointment(data));
}

const appointment = (data: RandevuBelgeVerisi): Content[] => [
  note(
    [
      'Bu belgede geçen ',
      { text: 'randevu sıra numarasını', bold: true },
      ' Tapu Müdürlüğüne ibraz etmeniz gerekmektedir. ',
    ],
    [20, 40, 20, 40],
  ),
  ...part('Randevu Bilgileri', [
    ['Randevu Sıra No: ', data.randevuSiraNo],
    ['Müdürlük: ', data.mudurlukAdres],
    ['İşlem Birimi: ', data.islemBirimi],
    ['Randevu Tarihi: ', data.randevuTarih],
    ['Kayıt Tarihi: ', data.kayitTarih],
  ]),
  ...part('Kimlik Bilgileri', [
    ['Kimlik Numarası: ', data.tcNo],
    ['Ad: ', data.ad],
    ['Soyad: ', data.soyad],
  ]),
  ...part('İletişim Bilgileri', [
    ['Cep Telefonu: ', data.telefonNo],
    ['E-posta: ', data.email],
  ]),
  greyRule([0, 0, 0, 4]),
  note(
    '* Randevu saatinizden 15 dakika önce ilgili müdürlükte hazır bulunmanız gerekmektedir.',
    [20, 20, 20, 15],
  ),
  note(
    '* Belirtmiş olduğunuz kimlik bilgilerinde hatalı veya işlemle ilgili eksik evrak bulunduğu takdirde randevunuz kaydedilmiş olsa bile iptal edilir.',
    [20, 0, 20, 40],
  ),
];

const note = (text: ContentText['text'], margin: Margins): Content => ({
  text,
  fontSize: 17,
  margin,
});

const part = (title: string, facts: Fact[]): Content[] => [
  { text: title, fontSize: 20, headlineLevel: 1 },
  greyRule([0, 0, 0, 4]),
  ...facts.map(([label, value], place): Content => {
    const isLast = place === facts.length - 1;
    return {
      text: [{ text: label, bold: true }, value],
      fontSize: 16,
      margin: [0, place ? 5 : 15, 0, isLast ? 40 : 0],
    };
  }),
];
