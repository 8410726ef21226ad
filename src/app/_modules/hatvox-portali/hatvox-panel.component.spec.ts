import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AktifKullaniciModel } from '../../core/aktif-kullanici.model';
import { GlobalService } from '../../core/global.service';
import { HatvoxPanelComponent } from './hatvox-panel.component';

const session = { token: 't', refreshToken: 'r' };

async function enter(tcKimlikNo: string, answer?: object) {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const panel = TestBed.createComponent(HatvoxPanelComponent);
  await panel.whenStable();
  const element = panel.nativeElement as HTMLElement;
  const input = element.querySelector('input');
  if (!input) throw new Error('No field');
  input.value = tcKimlikNo;
  input.dispatchEvent(new Event('input'));
  element.querySelector<HTMLButtonElement>('form button')?.click();
  const sent = TestBed.inject(HttpTestingController).match((one) =>
    one.url.endsWith('/auth/changeToken'),
  );
  if (answer) sent.forEach((request) => request.flush(answer));
  await panel.whenStable();
  return {
    opened: open.mock.calls.length,
    sent: sent.map(({ request }) => request.body as unknown),
    message: document.querySelector('mat-snack-bar-container')?.textContent.trim(),
  };
}

it('asks for nobody without a whole number', async () => {
  expect(await enter('9000001017')).toEqual({
    opened: 0,
    sent: [],
    message: 'Lütfen geçerli bir T.C. kimlik numarası giriniz.',
  });
});

it("refuses the agent's own number, also when the server sent it as a number", async () => {
  const agent = { TcKimlikNo: 90000010178 } as unknown as AktifKullaniciModel;
  TestBed.inject(GlobalService).aktifKullanici = agent;
  expect(await enter('90000010178')).toEqual({
    opened: 0,
    sent: [],
    message: 'Kendi T.C. kimlik numaranızı giremezsiniz.',
  });
});

it.each([
  [{ success: false, message: 'Hesap yok.' }, 0, 'Hesap yok.'],
  [{ success: false }, 0, 'Giriş işleminde beklenmeyen bir hata alınmıştır.'],
  // the browser allows no window
  [{ success: true, ...session }, 1, 'app_hatvox_panel_ts_1'],
])('says why no window opens: %j', async (answer, opened, message) => {
  const sent = [{ vekaletKullaniciTcKimlikNo: '90000010178', vekaletKullaniciPortal: 'Vatandas' }];
  expect(await enter('90000010178', answer)).toEqual({ opened, sent, message });
});
