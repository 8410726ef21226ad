/*
 * Times taps and downloads on walks through the application, each made by a given person from a
 * given address. A walk gets an open visit and a callback: its untimed steps bring the page into
 * the state to be measured, and its timed steps report milliseconds under a label. The reports of
 * all runs go into one list, which is then grouped by label and reduced to medians. A label must
 * therefore stay the same from run to run and differ from that of any other step.
 */
import type { Browser } from '@playwright/test';
import { saveParty, selectShare } from '../../e2e/steps/application.ts';
import { answerCriteria } from '../../e2e/steps/valuation.ts';
import { elif, irem, nurten, osman, type Person } from '../../e2e/people.ts';
import {
  button,
  choose,
  choosePlace,
  download,
  pickFromMenu,
  press,
  row,
  rows,
  tick,
} from '../../e2e/steps/common.ts';
import type { Figure } from './figures.ts';
import { timeDownload, timeTap } from './stopwatch.ts';
import { visit, type Visit } from './visit.ts';

type Note = (what: string, limit: number | undefined, time: number) => void;
type Walk = (phone: Visit, note: Note) => Promise<void>;

/**
 * In milliseconds. A tap counts from the lifting of the finger, rows count from the server's
 * answer, and a file counts from just before the lift until the browser reports the download.
 */
const limits = { tap: 100, rows: 150, file: 1200 };
const runs = 3;

/** Osman's shares that one office keeps, so that they fit into one application. */
const twelveShares = [118, 124, 135, 145, 156, 173, 192, 214, 233, 255, 274, 285].map(
  (end) => `318500${end}`,
);

/** The heaviest wizard at its heaviest: a sale of twelve shares, chosen from a page of 64. */
const application: Walk = async (phone, note) => {
  const { page } = phone;
  // The time ends when the heading's text differs from what it was before the tap, so neighbouring
  // steps need different headings. With equal ones the stopwatch would give up after 20 seconds.
  const changeStep = async (what: string, name: string) => {
    const time = await timeTap(phone, button(page, name), { changes: 'app-stepper h2' });
    note(`step change, sale of 12 shares: ${what}`, limits.tap, time);
  };

  await tick(page, 'Satış');
  await changeStep('to the shares', 'İleri');
  await page.getByRole('combobox', { name: /Sayfa başına/ }).click();
  const pageSize = page.getByRole('option', { name: '64' });
  // Nothing is named that has to change, so this time ends with the next frame after the click and
  // doesn't wait for the 64 rows. That is why the walk settles before it goes on.
  note('choice in a select: the page size', limits.tap, await timeTap(phone, pageSize));

  await phone.settle();
  // Selects eleven shares untimed and leaves out the first of the list, so that the timed tick
  // below is the twelfth.
  for (const share of twelveShares.slice(1)) await selectShare(page, share);
  const twelfth = row(page, twelveShares[0] ?? '').getByRole('checkbox');
  note('tick: the 12th share among 64 rows', limits.tap, await timeTap(phone, twelfth));

  await changeStep('to the office', 'İleri');
  await changeStep('back to 64 rows', 'Geri');
  await press(page, '3. Müdürlük');
  await changeStep('to the applicant', 'İleri');
  await changeStep('to the parties', 'İleri');
  const open = page.getByRole('radiogroup', { name: 'Seçilen taşınmazlar' }).getByRole('radio');
  // A locator is looked up anew at each use, so first() means whichever radio button leads the
  // group in that turn. Each of the twelve turns saves one party.
  for (let left = twelveShares.length; left > 0; left--) {
    await open.first().click();
    await tick(page, 'Alıcı (kişi)');
    await tick(page, 'Kendisi');
    await saveParty(page);
  }
  await changeStep('to the agreement', 'İleri');
  await changeStep('back to the parties', 'Geri');
};

/** The longest form, behind a select of all provinces. */
const valuationForm: Walk = async (phone, note) => {
  const { page } = phone;
  const goOn = () => timeTap(phone, button(page, 'İleri'), { changes: 'app-stepper h2' });

  await page.getByRole('combobox', { name: /^İl/ }).click();
  const province = page.getByRole('option', { name: 'BURSA' });
  note('choice in a select: a province', limits.tap, await timeTap(phone, province));
  await page.getByRole('listbox').waitFor({ state: 'detached' });
  await choosePlace(page, ['ANKARA', 'Çankaya', 'Selvili Tepe', '1245', '1', /No: 5$/]);
  note('step change, valuation form: to the criteria', limits.tap, await goOn());
  await answerCriteria(page);
  note('step change, valuation form: to the details', limits.tap, await goOn());
};

/** The list refuses the rows of other offices, so this tick also opens the session's first dialog. */
const selectAll: Walk = async (phone, note) => {
  await choose(phone.page, /Sayfa başına/, '64');
  const all = phone.page.getByRole('checkbox', { name: 'Tümünü seç' });
  // Before the tap there is no dialog and its text is undefined, so its appearance counts as the
  // change.
  const time = await timeTap(phone, all, { changes: 'mat-dialog-container' });
  note('tick: all of 64 rows, with its warning dialog', limits.tap, time);
};

const longList: Walk = async (phone, note) => {
  const { page } = phone;
  // Starting at the answer keeps the server's own time out of the figure. The selector finds the
  // first row only, so the time ends when that row shows a different text.
  const turnPage = (changes: string) =>
    timeTap(phone, button(page, /Sonraki/), { changes, answerOf: 'AktifKullanicininTasinmazlari' });

  await choose(page, /Sayfa başına/, '64');
  note('64 rows, answer to first rows: list', limits.rows, await turnPage('app-phone-list li'));
  await press(page, /Kart/);
  note(
    '64 rows, answer to first rows: cards',
    limits.rows,
    await turnPage('app-list-cards article'),
  );
};

const informationDocument: Walk = async (phone, note) => {
  const { page } = phone;
  const ask = () => pickFromMenu(rows(page).first(), /İşlemler/, 'Taşınmaz bilgileri');
  // The first document loads the builder.
  await ask();
  await download(page, 'Oluştur');
  await ask();
  const time = await timeDownload(phone, button(page, 'Oluştur'));
  note('press to file: information document', limits.file, time);
};

const titleDeed: Walk = async (phone, note) => {
  const paid = row(phone.page, '20405260').filter({ hasText: 'Tapu senedi' });
  // This download isn't timed, so the figure below is that of a repeated one.
  await download(paid, /Belgeyi görüntüle/);
  const time = await timeDownload(phone, button(paid, /Belgeyi görüntüle/));
  note('press to file: title deed', limits.file, time);
};

const walks: [Person, string, Walk][] = [
  [osman, 'vatandas/basvuru-yap', application],
  [irem, 'degerlemeci/tasinmaz-bilgi-formu', valuationForm],
  [osman, 'vatandas/tapu-senedi', selectAll],
  [osman, 'vatandas/tasinmazlar-liste', longList],
  [elif, 'vatandas/tasinmazlar-liste', informationDocument],
  [nurten, 'vatandas/belgelerim', titleDeed],
];

/** Each run starts in a new tab, so that no figure profits from code that an earlier run warmed. */
export async function timeFigures(browser: Browser): Promise<Figure[]> {
  const taken: Figure[] = [];
  const note: Note = (what, limit, value) => taken.push({ what, value, unit: 'ms', limit });
  for (let run = 0; run < runs; run++) {
    for (const [who, address, walk] of walks) {
      // Walks run one after the other, so that they don't compete for the processor and inflate
      // each other's times.
      await visit(browser, who, address, (phone) => walk(phone, note));
    }
  }
  // The groups keep the order in which their labels first came up, so the figures are listed in
  // the order of the walks.
  return [...Map.groupBy(taken, ({ what }) => what).values()].flatMap(median);
}

/**
 * Sorts a copy, then cuts out the middle one as an array of one: 130, 90 and 95 ms give 95. This
 * needs a figure from every run, because a label noted only once would have nothing at index 1 and
 * would drop out of the result.
 */
const median = (figures: Figure[]) =>
  figures.toSorted((one, other) => one.value - other.value).splice(runs >> 1, 1);
