/*
 * Builds the definition of the application's PDF as plain data, without rendering it.
 * `applicantRows` makes rows that fit the `applicant` parameter of `pdfOlustur`, which adds the
 * uploads, the date and the party cards from `tarafCardOlustur`. The blocks stand in a fixed
 * order, and `slots` swaps those without data for empty records, so the later ones keep their
 * index.
 */
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { Draft, Uploaded } from './draft';
import { halves, Row, rule } from './pdf-blocks';
import { tarafCardOlustur } from './pdf-parties';

const styles = {
  header: { bold: true, fontSize: 15 },
  bilgibaslikStyle: { bold: true, fontSize: 7, margin: [0, 0, 0, 4] },
  bilgiStyle: { fontSize: 12, margin: [0, 0, 0, 8] },
  TarafBilgibaslikStyle: { bold: true, fontSize: 7, margin: [0, 0, 0, 2] },
  TarafBilgiStyle: { fontSize: 10, margin: [0, 0, 0, 6] },
  tableTarafStyle: { margin: [0, 0, 0, 10] },
  tableBelgeStyle: { margin: [0, 0, 0, 0] },
};

/** The rows of the applicant's section. Of the user's own fields only the explanation is asked for. */
export function applicantRows({ applicant, user, islemAciklamasi }: Draft): Row[] {
  // The explanation is recognised by its exact Turkish label. A user's field with any other label
  // prints with an empty value.
  const rows = [
    ...applicant.servis,
    ...applicant.kullanici.map(({ bilgiadi }) => ({
      bilgiadi,
      value: bilgiadi === 'İŞLEM AÇIKLAMASI' ? islemAciklamasi : '',
    })),
  ];
  // The user's own data stands in only when both lists are empty. One field in either list is
  // enough to leave it out.
  if (rows.length) return rows;
  return [
    { bilgiadi: 'BAŞVURAN KİŞİ ADI VE SOYADI', value: `${user.Ad} ${user.Soyad}` },
    { bilgiadi: 'BAŞVURAN KİŞİ T.C. KİMLİK NUMARASI', value: user.TcKimlikNo },
    { bilgiadi: 'BAŞVURAN KİŞİ CEP TELEFONU NUMARASI', value: user.Telefon ?? '' },
  ];
}

/** The definition of the application's PDF. Its content always has the same 21 slots. */
export function pdfOlustur(draft: Draft, applicant: Row[], uploads: Uploaded[], now: Date) {
  // With choice 2 and some party cards, slots 11, 12 and 15 are filled while 13 and 14 stay empty.
  // With choice 3, a text and no cards, 11 to 14 are filled and 15 is empty.
  const explanations = { 1: draft.islemAciklamasi, 2: '', 3: draft.tasinmazsizAciklama };
  const explanation = explanations[draft.islem.tasinmazsecimsekli];
  const parties = tarafCardOlustur(draft);
  return {
    footer: (page: number, pages: number) => ({
      text: `${page} / ${pages}`,
      alignment: 'right',
      margin: [0, 0, 38, 0],
    }),
    content: [
      {
        text: `Tarih: ${UtilityFunctions.formatDateJustDate(now)}`,
        alignment: 'right',
        margin: [0, -16, 0, 0],
      },
      { text: draft.islemTuruAd, style: 'header' },
      rule([0, 0, 0, 20]),
      { text: draft.kurumBilgileri.Adi, style: 'header' },
      rule(),
      ...slots(applicant.length, ...heading('Başvuru Bilgileri', 20), halves(applicant)),
      {},
      {},
      ...slots(explanation || parties.length, ...heading('Taşınmaz - Taraf bilgileri', 8)),
      ...slots(
        explanation,
        { text: 'TAŞINMAZ AÇIKLAMASI', style: 'bilgibaslikStyle' },
        { text: explanation, style: 'bilgiStyle' },
      ),
      ...slots(parties.length, {
        table: { body: parties.map((one) => [one]) },
        layout: 'noBorders',
      }),
      ...slots(uploads.length, ...heading('Eklenen Belgeler', 8), {
        style: 'tableBelgeStyle',
        table: { widths: ['*'], body: belgeListesiOlustur(uploads) },
      }),
      ...heading(draft.agreement.title, 20),
      { text: draft.agreement.text },
    ],
    styles,
    defaultStyle: { fontSize: 12 },
  };
}

/** A block that is left out leaves an empty record in its slot. */
const slots = (present: string | number, ...blocks: object[]): object[] =>
  blocks.map((block) => (present ? block : {}));

/**
 * Yields two blocks, so a heading takes two slots and must be spread into the content.
 */
const heading = (text: string, above: number) => [
  { text, style: 'header', margin: [0, above, 0, 0] },
  rule([0, 0, 0, 10]),
];

/**
 * Each upload becomes one row that holds a small table of its own. The name printed is that of the
 * document the file was picked for, not the file's own name.
 */
const belgeListesiOlustur = (uploads: Uploaded[]) =>
  uploads.map(({ file }) => [
    {
      style: 'tableBelgeStyle',
      table: {
        widths: ['*'],
        body: [
          [{ text: 'Belge Adı', style: 'bilgibaslikStyle', margin: [0, 0, 0, 4] }],
          [{ text: file.belge.belgeadi || '', style: 'bilgiStyle' }],
        ],
      },
      layout: 'noBorders',
    },
  ]);
