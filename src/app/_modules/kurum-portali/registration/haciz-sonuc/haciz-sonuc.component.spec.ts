import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { messages } from '../../../../../testing/messages';
import { openScreen } from '../../../../../testing/open';
import { answer, fail, refuse, takeRequest, unanswered } from '../../../../../testing/server';
import { passTime } from '../../../../../testing/settle';
import { text } from '../../../../../testing/shown';
import { press } from '../../../../../testing/user';
import { AuthenticationService } from '../../../../core/session/authentication.service';
import { portalServices } from '../../../portal.services';
import { HacizTerkinSonucComponent } from './haciz-terkin-sonuc.component';
import { injectSeizureOperation } from './seizure-operation';
import { terkinTexts } from './texts';

const [poll, update] = ['eImzaIslemDurumu', 'eImzaIslemDurumuGuncelle'];
const timedOut = 'error: app_haciz_terkin_sonuc_component_ts_1';
const success = 'success: 77 app_haciz_terkin_sonuc_component_ts_2';
const status = (islemDurum: number, data?: object) => ({ success: true, islemDurum, data });
const done = status(3, {
  BasvuruID: 5,
  IslemID: 6,
  YevmiyeNumarasi: 77,
  YevmiyeTarihi: '2024-03-05T12:00:00',
  BasvuruTarihi: null,
});
const tick = () => passTime(5000);

/** A removal that was just accepted under the code 42. */
@Component({
  imports: [HacizTerkinSonucComponent],
  template: `<app-haciz-terkin-sonuc [wait]="wait" [pdftemplate]="undefined" />`,
})
class RemovalComponent {
  protected readonly wait = injectSeizureOperation(terkinTexts).wait;

  constructor() {
    this.wait.start('42');
  }
}

async function open() {
  const fixture = await openScreen(RemovalComponent);
  await answer('AktifKurumVeKullaniciBilgileriniGetir');
  const router = TestBed.inject(Router);
  const navigate = router.navigateByUrl.bind(router);
  const rebuilds = vi.spyOn(router, 'navigateByUrl');
  return { fixture, rebuilds, leave: () => navigate('/?elsewhere') };
}

beforeEach(() => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: portalServices });
});
afterEach(() => vi.useRealTimers());

it('polls 59 times, then gives up, and tells that once', async () => {
  vi.spyOn(console, 'warn').mockReturnValueOnce();
  const { rebuilds } = await open();
  expect(unanswered()).toEqual([]);
  await tick();
  expect(await refuse(poll)).toEqual({ islemKodu: '42' });
  await tick();
  await fail(poll);
  for (let count = 3; count <= 59; count++) {
    await tick();
    expect(await answer(poll, status(0))).toEqual({ islemKodu: '42' });
  }
  expect(messages()).toEqual([]);

  await tick();
  const slow = takeRequest(update);
  await tick();
  await answer(update);
  slow.flush({});
  await tick();
  expect(unanswered()).toEqual([]);
  expect(messages()).toEqual([timedOut]);
  expect(rebuilds).toHaveBeenCalledOnce();
});

it('shows the result only with its record, and offers its documents', async () => {
  const { leave } = await open();
  for (const [reply, shown] of [
    [status(1), 'html_11'],
    [status(3), 'html_11'],
    [done, '05-03-2024'],
  ] as const) {
    await tick();
    await answer(poll, reply);
    expect(text()).toContain(shown);
  }
  await leave();
  await tick();
  expect(unanswered()).toEqual([]);

  await press('app_haciz_terkin_sonuc_component_html_20');
  expect(await answer('GetirArsivBelge', { success: false, error: 'Yok.' })).toEqual({
    BasvuruID: 5,
    islemID: 6,
    BelgeTipID: 37,
  });
  expect(messages()).toEqual([success, 'error: app_haciz_terkin_sonuc_component_ts_9']);
});

it('stops at a failure, which a late answer does not undo', async () => {
  await open();
  await tick();
  const late = takeRequest(poll);
  await tick();
  await answer(poll, status(2));
  late.flush(status(0));
  await tick();
  expect(text()).toContain('app_haciz_terkin_sonuc_component_html_21');
  expect(messages()).toEqual(['error: app_haciz_terkin_sonuc_component_ts_3']);
  expect(unanswered()).toEqual([]);
});

it.each(['before', 'after'])(
  "lets a result win that comes %s the update's answer",
  async (when) => {
    const { leave, rebuilds } = await open();
    await tick();
    await leave();
    await tick();
    if (when === 'after') await answer(update);
    await answer(poll, done);
    if (when === 'before') await answer(update);
    expect(messages()).toEqual([success]);
    expect(rebuilds).not.toHaveBeenCalled();
  },
);

it('gives up after its page was left, and leaves the next page alone', async () => {
  const { fixture, leave, rebuilds } = await open();
  await leave();
  fixture.destroy();
  await tick();
  expect(await answer(update)).toEqual({ islemKodu: '42' });
  expect(messages()).toEqual([timedOut]);
  expect(rebuilds).not.toHaveBeenCalled();
});

it('takes an empty answer to its update as the end of the wait', async () => {
  const { leave } = await open();
  await leave();
  await tick();
  takeRequest(update).flush(null);
  await tick();
  expect([messages(), unanswered()]).toEqual([[timedOut], []]);
});

it.each([4, '1', '3'])(
  'shows no pane for the unknown status %j, and polls on',
  async (islemDurum) => {
    await open();
    await tick();
    await answer(poll, { ...done, islemDurum });
    expect(text()).toBe('app_haciz_terkin_sonuc_component_html_1');
    await tick();
    expect(unanswered()).toEqual([poll]);
  },
);

it('tells the server that the wait is over as its session ends, and nothing later', async () => {
  const session = TestBed.inject(AuthenticationService);
  session.setToken({ token: 'eski', refreshToken: 'e' });
  await open();
  await tick();
  session.logout();
  const { request } = takeRequest(update);
  expect([request.body, request.headers.get('x-access-token')]).toEqual([
    { islemKodu: '42' },
    'eski',
  ]);
  await passTime(400_000);
  expect(unanswered()).toEqual([]);
  expect(messages()).toEqual([]);
});

it('says nothing at the end of the session once the operation is journalled', async () => {
  await open();
  await tick();
  await answer(poll, done);
  TestBed.inject(AuthenticationService).logout();
  expect(unanswered()).toEqual([]);
});
