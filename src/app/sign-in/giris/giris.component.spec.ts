import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AuthenticationService } from '../../core/session/authentication.service';
import { GirisComponent } from './giris.component';

async function openCorporate() {
  TestBed.inject(AuthenticationService).SetGirisTip('Kurum');
  const fixture = TestBed.createComponent(GirisComponent);
  const page = fixture.nativeElement as HTMLElement;
  document.body.append(page);
  const http = TestBed.inject(HttpTestingController);
  const find = <T extends Element = HTMLInputElement>(what: string) => page.querySelector<T>(what);
  const type = async (what: string, text: string, event = 'input') => {
    const field = find(what);
    if (!field) throw new Error(`No ${what}`);
    field.value = text;
    field.dispatchEvent(new Event(event, { bubbles: true }));
    await fixture.whenStable();
  };
  const press = async (text: string) => {
    const buttons = Array.from(page.querySelectorAll('button'));
    buttons.find((button) => button.textContent.trim() === text)?.click();
    await fixture.whenStable();
  };
  const sent = () => http.match(() => true);
  const query = async () => {
    await press('app_giris_html_12');
    sent()[0]?.flush({ success: true });
    await fixture.whenStable();
  };
  await fixture.whenStable();
  return { page, find, type, press, sent, query };
}

const number = 'input[inputmode=numeric]';
const password = 'input[type=password]';

it('sends nothing without a role or a proper number, and says what is missing', async () => {
  const { page, type, press, sent } = await openCorporate();
  await press('app_giris_html_12');
  expect(page.textContent).toContain('app_giris_html_5');
  expect(document.body.textContent).toContain('app_giris_ts_1');

  await press('Şirket');
  await type(number, '90000010179');
  await press('app_giris_html_14');
  expect(page.textContent).toContain('app_giris_html_6');
  expect(sent()).toEqual([]);
});

it('asks for a password only as long as role and number are those that were found', async () => {
  const { page, find, type, press, sent, query } = await openCorporate();
  await press('Şirket');
  await type(number, '90000010932');
  await query();
  expect(page.textContent).not.toContain('app_giris_html_12');
  expect(page.textContent).not.toContain('app_giris_html_9');

  // as password managers do: the same number once more, and no event but the last
  await type(number, '90000010932', 'change');
  await type(password, 'Morvela1', 'change');
  await press('app_giris_html_10');
  const [signIn] = sent();
  expect(signIn?.request.body).toEqual({
    tcKimlikNo: '90000010932',
    sifre: 'Morvela1',
    portal: 'Sirket',
  });
  signIn?.flush({ success: false });
  expect(find(password)?.value).toBe('Morvela1');

  await type(number, '90000011090');
  expect(find(password)).toBeNull();
  await query();
  expect(find(password)?.value).toBe('');
  await press('Emlakçı');
  expect(find(password)).toBeNull();
});

it('takes the password during the check already, and asks for none if the number is refused', async () => {
  const { find, type, press, sent } = await openCorporate();
  await press('Şirket');
  for (const success of [false, true]) {
    await type(number, '90000010932');
    await press('app_giris_html_12');
    await type(password, 'Morvela1');
    sent()[0]?.flush({ success });
    await press('');
    expect(find(password)?.value).toBe(success ? 'Morvela1' : undefined);
    // Whoever has to correct the number can go on typing.
    expect(document.activeElement).toBe(find(success ? password : number));
  }
});
