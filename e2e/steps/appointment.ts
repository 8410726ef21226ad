// The steps of booking and cancelling an appointment, for every test that needs one.
import { expect, type Page } from '@playwright/test';
import { bookableDays, freeHours } from '../../server/areas/appointment/free-hours.ts';
import type { World } from '../../server/world/world.ts';
import type { Person } from '../people.ts';
import { button, choose, dialog, fill, newTab, press, row, text, tick, title } from './common.ts';

export interface Office {
  id: number;
  il: string;
  ilce: string;
}

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** The office with full and closed days. */
export const cankaya: Office = { id: 3125, il: 'ANKARA', ilce: 'Çankaya' };

/** Nobody has booked here. */
export const polatli = { il: 'ANKARA', ilce: 'Polatlı' };

/** A day as YYYY-MM-DD with every hour free, and so far ahead that no sample person is busy on it. */
export function freeDay(world: World, office: Office): string {
  const day = bookableDays()
    .slice(12)
    .find((one) => freeHours(world, office.id, 'Basvuru', one).length === 14);
  if (!day) throw new Error(`${office.ilce} has no free day`);
  return day;
}

/** From the start page of appointments to the booking's first step. */
export async function acceptTerms(page: Page): Promise<void> {
  await press(page.getByRole('main'), 'Randevu al');
  await tick(dialog(page), 'Okudum, onaylıyorum');
  await press(dialog(page), 'Devam et');
  await expect(heading(page, 'Kimlik bilgileriniz')).toBeVisible();
}

/** Leaves identity and contact as they are. */
export async function goToOfficeStep(page: Page): Promise<void> {
  await press(page, 'İleri');
  await expect(heading(page, 'İletişim bilgileriniz')).toBeVisible();
  await press(page, 'İleri');
  await press(dialog(page), 'Onayla');
  await expect(heading(page, 'Tapu müdürlüğünü seçin')).toBeVisible();
}

/** From the office's step to the calendar. */
export async function chooseOfficeAndKind(
  page: Page,
  office: Omit<Office, 'id'>,
  kind = 'Başvuru',
): Promise<void> {
  await choose(page, /^İl(?!ç)/, office.il);
  await choose(page, 'İlçe', office.ilce);
  await press(page, 'İleri');
  await tick(page, kind);
  await press(page, 'İleri');
}

/** Turns the calendar forward to the month of a day, given as YYYY-MM-DD, and returns its button. */
export async function dayInCalendar(page: Page, day: string) {
  const name = new Date(`${day}T12:00`).toLocaleDateString('tr', { dateStyle: 'long' });
  const cell = button(page, name);
  const firstDay = button(page, /^1 \S+ \d{4}$/);
  await expect(firstDay).toBeVisible();
  while (!(await cell.count())) {
    const shown = (await firstDay.getAttribute('aria-label')) ?? '';
    await press(page, 'Sonraki ay');
    await expect(firstDay).not.toHaveAttribute('aria-label', shown);
  }
  return cell;
}

/** From the booking's first step to its summary. */
export async function fillBooking(
  page: Page,
  office: Office,
  day: string,
  hour: string,
): Promise<void> {
  await goToOfficeStep(page);
  await chooseOfficeAndKind(page, office);
  await (await dayInCalendar(page, day)).click();
  await press(page, hour);
  await press(page, 'İleri');
  await expect(heading(page, 'Randevunuzu kontrol edin')).toBeVisible();
}

/** From the start page of appointments to the confirmation. */
export async function book(page: Page, office: Office, day: string, hour: string): Promise<void> {
  await acceptTerms(page);
  await fillBooking(page, office, day, hour);
  await press(page, 'Onayla');
  await expect(title(page)).toHaveText('Randevunuz alındı');
}

/** Books what the calendar offers, and returns the time as "31.12.2030 09:00". */
export async function bookAnyHour(page: Page, office: Omit<Office, 'id'>): Promise<string> {
  await acceptTerms(page);
  await goToOfficeStep(page);
  await chooseOfficeAndKind(page, office);
  const day = /^\d+ \S+ \d{4}$/;
  const openDays = page.getByRole('button', { name: day, disabled: false });
  await expect(button(page, day).first()).toBeVisible();
  // At a month's end only tomorrow may be left, which is too late after midnight.
  if ((await openDays.count()) < 2) await press(page, 'Sonraki ay');
  await openDays.nth(1).click();
  await button(page, /^\d\d:\d\d$/)
    .first()
    .click();
  await press(page, 'İleri');
  await press(page, 'Onayla');
  await expect(title(page)).toHaveText('Randevunuz alındı');
  return text(page, /\d\d\.\d{4} \d\d:\d\d/)
    .first()
    .innerText();
}

/** On the call centre's first page: returns the window in which the agent acts for a citizen. */
export async function actFor(page: Page, citizen: Person): Promise<Page> {
  await fill(page, 'T.C. Kimlik No:', citizen.tcKimlikNo);
  const window = await newTab(button(page, 'Giriş Yap'));
  await expect(title(window)).toHaveText('Ana sayfa');
  return window;
}

/** In the list of appointments. `shown` is a text of the row, such as its time. */
export async function cancelAppointment(page: Page, shown: string): Promise<void> {
  await press(row(page, shown), /^İptal/);
  await press(dialog(page), 'İptal et');
  await expect(row(page, shown)).toContainText('Randevu iptal edildi.');
}
