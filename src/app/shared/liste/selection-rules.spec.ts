import { secimKuralKontrol, secimKuralKontrolMesaj, SelectionRules } from './selection-rules';

type Row = Record<string, unknown>;

const office: Partial<SelectionRules> = { checkFarkliMudurluk: true };
const owner: Partial<SelectionRules> = { checkFarkliMalik: true };

it.each<[string, Row[], Row[], Partial<SelectionRules>, unknown[], string]>([
  [
    'another office than that of the rows kept',
    [{ zeminHisseId: 1, kurum: 'A' }],
    [{ zeminHisseId: 9, kurum: 'B' }],
    office,
    [],
    'Zemin hisse Id: 1 olan taşınmaz farklı müdürlükte olduğu için seçilemez. ',
  ],
  [
    'another office than that of the rows before',
    [
      { zeminHisseId: 1, Kurum: 'A' },
      { zeminHisseId: 2, Kurum: 'B' },
      { zeminHisseId: 3, Kurum: 'A' },
      { zeminHisseId: 4, Kurum: 'C' },
    ],
    [],
    office,
    [1, 3],
    'Zemin hisse Id: 2, 4 olan taşınmazlar farklı müdürlükte oldukları için seçilemez. ',
  ],
  [
    'another owner; a row without one goes with all',
    [{ zeminHisseId: 1, malikId: 7 }, { zeminHisseId: 2 }],
    [{ zeminHisseId: 9, malikId: 8 }],
    owner,
    [2],
    'Zemin hisse Id: 1 olan taşınmaz farklı malikte olduğu için seçilemez. ',
  ],
  [
    'several reasons, told in their own order',
    [
      { zeminHisseId: 1, kurum: 'A' },
      { zeminHisseId: 2, kurum: 'B' },
      { zeminHisseId: 3, secimYapilamasin: true },
      { zeminHisseId: null },
    ],
    [],
    office,
    [1],
    'Zemin hisse Id: 3 olan taşınmaz seçime kapatılmıştır. ' +
      'Zemin hisse Id: 2 olan taşınmaz farklı müdürlükte olduğu için seçilemez. ' +
      'Zemin hisse Id:  olan taşınmazda zemin hisse Id bilgisi olmadığı için seçilememiştir. ',
  ],
  [
    'closed rows, found by whatever their identifier is called',
    [{ ZeminHisseID: 1, secimYapilamasin: true }, { ZeminHisseID: 2 }],
    [],
    {},
    [2],
    'Zemin hisse Id: 1 olan taşınmaz seçime kapatılmıştır. ',
  ],
  [
    'closed rows without an identifier, by their beginning and end',
    [
      { ad: 'Kısa', secimYapilamasin: true },
      { ID: 5, baslik: 'Bir başvurunun uzun adı', secimYapilamasin: true },
    ],
    [],
    {},
    [],
    '{"ad":"Kısa","secimYapilamasin":true} | baslik":"Bir başvuru ... ecimYapilamasin":tru olan kayıtlar seçime kapatılmıştır.',
  ],
])('refuses %s', (_, rows, kept, rules, accepted, message) => {
  const all = { checkFarkliMudurluk: false, checkFarkliMalik: false, checkSerhBeyanli: false };
  const judgement = secimKuralKontrol(rows, kept, { ...all, ...rules });
  const id = (row: Row) => row['zeminHisseId'] ?? row['ZeminHisseID'];
  expect(judgement.accepted.map(id)).toEqual(accepted);
  expect(secimKuralKontrolMesaj(judgement.refusals)).toBe(message);
});
