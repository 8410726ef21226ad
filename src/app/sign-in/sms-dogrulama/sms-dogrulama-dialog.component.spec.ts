import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { pressEscape } from '../../../testing/user';
import { environment } from '../../../environments/environment';
import { SmsDogrulamaDialogComponent } from './sms-dogrulama-dialog.component';

const gsm = '5321112233';
const profileData = { Adi: 'Elif', Soyadi: 'Sarıdal', gsm, phone: '', email: 'elif@example.org' };

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

function open({ isFirst = false } = {}) {
  const http = TestBed.inject(HttpTestingController);
  const data = { gsm, profileData, isFirst };
  const dialog = TestBed.inject(MatDialog).open(SmsDogrulamaDialogComponent, { data });
  const results: unknown[] = [];
  dialog.afterClosed().subscribe((result) => results.push(result));
  TestBed.tick();
  const find = (what: string) => document.querySelector<HTMLElement>(what);
  const box = (place: number) => {
    const found = find(`#code${place}`) as HTMLInputElement | null;
    if (!found) throw new Error(`No box ${place}`);
    return found;
  };
  return {
    dialog,
    results,
    box,
    secondsLeft: () => Number(find('[role=timer]')?.textContent),
    confirm: () => find('mat-dialog-actions button'),
    asked: (operation: string) =>
      http.expectOne(`${environment.apihost}/genel/api/${operation}`, operation),
    pass: async (seconds: number) => {
      await vi.advanceTimersByTimeAsync(seconds * 1000);
      TestBed.tick();
    },
    type: (code: string) => {
      Array.from(code).forEach((sign, place) => {
        box(place + 1).value = sign;
        box(place + 1).dispatchEvent(new Event('input'));
      });
      TestBed.tick();
    },
  };
}

it('stores the profile with the code that was typed', async () => {
  const { results, asked, confirm, pass, type } = open();
  const sms = asked('SmsVerification');
  expect(sms.request.body).toMatchObject({ gsm, verificationType: 1, verifictionCode: '' });
  sms.flush({ success: true });

  type('48291');
  expect(confirm()).toBeNull();
  type('48291k');
  confirm()?.click();
  confirm()?.click();
  const check = asked('UpdateProfileNoGSM');
  expect(check.request.body).toEqual({
    profileData: JSON.stringify(profileData),
    verifictionCode: '48291k',
  });
  check.flush({ success: false });
  await pass(1);
  expect(results).toEqual([{ codeVerification: false }]);
});

it('closes without a result after 100 seconds', async () => {
  const { results, asked, pass, secondsLeft } = open();
  await pass(5);
  expect(secondsLeft()).toBe(100);
  asked('SmsVerification').flush({ success: true });
  await pass(1);
  expect(secondsLeft()).toBe(99);
  await pass(98);
  expect(results).toEqual([]);
  await pass(2);
  expect(results).toEqual([undefined]);
});

it.each([
  ['is answered', () => ({ success: true }), true],
  ['gets no answer', () => null, null],
])('stays open until a save under way %s', async (_, reply, codeVerification) => {
  const { results, asked, confirm, pass, type } = open();
  asked('SmsVerification').flush({ success: true });
  type('482915');
  await pass(98);
  confirm()?.click();
  await pressEscape();
  document.querySelector<HTMLElement>('.cdk-overlay-backdrop')?.click();
  await pass(5);
  expect(results).toEqual([]);
  asked('UpdateProfileNoGSM').flush(reply());
  await pass(1);
  expect(results).toEqual([{ codeVerification }]);
});

it('says that no number was found only to a user who has none', () => {
  const nothingFound = 'bir cep telefonu numaranız tespit edilememiştir';
  open();
  expect(document.body.textContent).not.toContain(nothingFound);
  open({ isFirst: true });
  expect(document.body.textContent).toContain(nothingFound);
});

it('closes at once when no code was sent', async () => {
  const { results, asked, pass } = open();
  asked('SmsVerification').flush({ success: false, message: 'Çok sık' });
  await pass(0);
  expect(results).toEqual([{ codeVerification: false, reason: 'Çok sık' }]);
});

it('goes on when a box is filled, stays in the last, and takes a pasted code as a whole', () => {
  const { asked, box, confirm, type } = open();
  asked('SmsVerification').flush({ success: true });
  expect(document.activeElement).toBe(box(1));
  for (const key of ['Tab', 'Enter', 'Backspace', 'Unidentified']) {
    box(1).dispatchEvent(new KeyboardEvent('keyup', { key }));
    expect(document.activeElement).toBe(box(1));
  }
  type('4');
  expect(document.activeElement).toBe(box(2));
  type('482911');
  expect(document.activeElement).toBe(box(6));
  box(3).dispatchEvent(new InputEvent('beforeinput', { data: '482 915 ', cancelable: true }));
  TestBed.tick();
  expect([1, 2, 3, 4, 5, 6].map((place) => box(place).value).join('')).toBe('482915');
  expect(confirm()).not.toBeNull();
});
