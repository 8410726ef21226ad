import { field, ListRow, textOf } from './cells';

/** Identifiers of the rows that were refused, by reason; `diger` holds descriptions instead. */
export interface Refusals {
  secim: unknown[];
  malik: unknown[];
  mudurluk: unknown[];
  serhBeyanli: unknown[];
  hisseIdNo: unknown[];
  basvurusuVar: unknown[];
  diger: unknown[];
}

export interface SelectionRules {
  checkFarkliMudurluk: boolean;
  checkFarkliMalik: boolean;
  /** Shares are checked on the server too, so each row must be one. */
  checkSerhBeyanli: boolean;
}

export interface Judgement<Row> {
  accepted: Row[];
  /** Rows that lose the selection they had. */
  dropped: Row[];
  /** Shares among the accepted that the server has to check as well. */
  shares: unknown[];
  refusals: Refusals;
}

/**
 * Which of the rows may join those kept already, as far as the list can tell without the server.
 * Throws when it can't judge them.
 */
export function secimKuralKontrol<Row extends object>(
  rows: readonly Row[],
  kept: readonly Row[],
  rules: SelectionRules,
): Judgement<Row> {
  if (rules.checkFarkliMudurluk || rules.checkFarkliMalik || rules.checkSerhBeyanli) {
    return judgeShares(rows, kept, rules);
  }
  const [first = {}] = rows;
  const idField = findField(first, 'zeminhisseid') ?? findField(first, 'hisseid');
  if (idField && !rows.every((row) => field(row, idField))) throw new Error(`No ${idField}`);

  const closed = rows.filter((row) => (row as ListRow).secimYapilamasin);
  const refusals = noRefusals();
  if (idField) refusals.secim = closed.map((row) => field(row, idField));
  else refusals.diger = closed.map(description);
  const accepted = rows.filter((row) => !(row as ListRow).secimYapilamasin);
  return { accepted, dropped: [], shares: [], refusals };
}

function judgeShares<Row extends object>(
  rows: readonly Row[],
  kept: readonly Row[],
  rules: SelectionRules,
): Judgement<Row> {
  const accepted: Row[] = [];
  const dropped: Row[] = [];
  const refusals = noRefusals();
  // Each row is also compared with the rows accepted before it.
  const company = [...kept];
  for (const row of rows) {
    const { zeminHisseId, secimYapilamasin, kurum, malikId } = row as ListRow;
    const differs = (name: keyof ListRow) =>
      company.some((other) => field(other, name) !== field(row, name));

    if (!zeminHisseId) {
      dropped.push(row);
      refusals.hisseIdNo.push(zeminHisseId);
    } else if (secimYapilamasin) {
      refusals.secim.push(zeminHisseId);
    } else if (rules.checkFarkliMudurluk && differs(kurum ? 'kurum' : 'Kurum')) {
      refusals.mudurluk.push(zeminHisseId);
    } else if (rules.checkFarkliMalik && malikId && differs('malikId')) {
      refusals.malik.push(zeminHisseId);
    } else {
      accepted.push(row);
      company.push(row);
    }
  }
  const shares = [...new Set(accepted.map((row) => (row as ListRow).zeminHisseId))];
  return { accepted, dropped, shares, refusals };
}

const noRefusals = (): Refusals => ({
  secim: [],
  malik: [],
  mudurluk: [],
  serhBeyanli: [],
  hisseIdNo: [],
  basvurusuVar: [],
  diger: [],
});

/** The last field of this name, however it is written. */
const findField = (row: object, name: string): string | undefined =>
  Object.keys(row)
    .filter((key) => key.toLowerCase() === name)
    .at(-1);

/** A row without an identifier is named by the start and the end of its JSON text. */
function description(row: object): string {
  const whole = JSON.stringify(row);
  if (whole.length <= 42) return whole;
  const text = JSON.stringify(row, (key, value: unknown) =>
    ['ID', '_IslemId', 'guid'].includes(key) ? undefined : value,
  );
  return `${text.slice(2, 22)} ... ${text.slice(-22, -2)}`;
}

// The refusals in the order in which they are reported, each for one share and for several.
const sentences: [keyof Refusals, string, string][] = [
  ['secim', ' olan taşınmaz seçime kapatılmıştır. ', ' olan taşınmazlar seçime kapatılmıştır. '],
  [
    'malik',
    ' olan taşınmaz farklı malikte olduğu için seçilemez. ',
    ' olan taşınmazlar farklı malikte oldukları için seçilemez. ',
  ],
  [
    'mudurluk',
    ' olan taşınmaz farklı müdürlükte olduğu için seçilemez. ',
    ' olan taşınmazlar farklı müdürlükte oldukları için seçilemez. ',
  ],
  [
    'serhBeyanli',
    ' olan taşınmazda şerh/beyan olduğu için seçilemez. ',
    ' olan taşınmazlarda şerh/beyan olduğu için seçilemez. ',
  ],
  [
    'hisseIdNo',
    ' olan taşınmazda zemin hisse Id bilgisi olmadığı için seçilememiştir. ',
    ' olan taşınmazlarda zemin hisse Id bilgileri olmadığı için seçilememiştir. ',
  ],
  [
    'basvurusuVar',
    ' olan taşınmazın aktif başvurusu olduğu için seçilememiştir. ',
    ' olan taşınmazların aktif başvuruları olduğu için seçilememiştir. ',
  ],
];

/** The message about the refusals, or the empty text when there are none. */
export function secimKuralKontrolMesaj(refusals: Refusals): string {
  const told = sentences
    .filter(([reason]) => refusals[reason].length > 0)
    .map(([reason, one, several]) => {
      const ids = refusals[reason].map(textOf);
      return `Zemin hisse Id: ${ids.join(', ')}${ids.length === 1 ? one : several}`;
    });
  const { diger } = refusals;
  if (diger.length > 0) {
    const end = diger.length === 1 ? ' olan kayıt' : ' olan kayıtlar';
    told.push(`${diger.map(textOf).join(' | ')}${end} seçime kapatılmıştır.`);
  }
  return told.join('');
}
