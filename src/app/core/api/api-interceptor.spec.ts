import { HttpClient, HttpContext, HttpEventType } from '@angular/common/http';
import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { environment } from '../../../environments/environment';
import { failureText } from '../failure-text';
import { IndicatorService } from '../indicator/indicator.service';
import { MessageService } from '../messages/message.service';
import { AuthenticationService } from '../session/authentication.service';
import { GenelService } from './genel.service';
import { MAY_BE_SAVED, QUIET } from './request-marks';
import { whereToLook } from './where-to-look';

const address = `${environment.apihost}/genel/api/Sor`;
const header = (request: TestRequest) => request.request.headers.get('x-access-token');

function setUp() {
  const http = TestBed.inject(HttpTestingController);
  const session = TestBed.inject(AuthenticationService);
  const told: string[] = [];
  vi.spyOn(TestBed.inject(MessageService), 'showError').mockImplementation((text) => {
    told.push(text);
    return null;
  });
  vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  const ask = (url = address, context = new HttpContext()) => {
    const seen: unknown[] = [];
    TestBed.inject(HttpClient)
      .post(url, {}, { context })
      .subscribe({
        next: (answer) => seen.push(answer),
        error: (error: unknown) => seen.push(`error: ${failureText(error)}`),
        complete: () => seen.push('end'),
      });
    return seen;
  };
  const sent = (url = address) => http.match(url);
  const refresh = () => http.expectOne(`${environment.apihost}/auth/access-token`);
  const refuse = (request?: TestRequest, status = 401) =>
    request?.flush({}, { status, statusText: 'Refused' });
  return { http, session, told, ask, sent, refresh, refuse };
}

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('sends the token to the API host on any port, but not to other hosts or with a refresh', () => {
  const { session, ask, sent } = setUp();
  ask();
  expect(sent().map(header)).toEqual([null]);
  session.setToken({ token: 'gizli', refreshToken: 'r' });
  const otherPort = `${location.protocol}//${location.hostname}:8080/proxy`;
  for (const [url, token] of [
    [address, 'gizli'],
    [otherPort, 'gizli'],
    ['https://example.org/', null],
  ] as const) {
    ask(url);
    expect(sent(url).map(header)).toEqual([token]);
  }
  session.login('90000010178', 'Morvela1', 'Vatandas').subscribe();
  expect(sent(`${environment.apihost}/auth/authenticate`).map(header)).toEqual([null]);
});

it('refreshes an expired session once for all waiting requests, and repeats each request once', () => {
  const { session, told, ask, sent, refresh, refuse } = setUp();
  session.setToken({ token: 'eski', refreshToken: 'r' });
  const answers = [ask(), ask(), ask()];
  const [first, second, slow] = sent();
  refuse(first);
  refuse(second);
  refresh().flush({ token: 'yeni', refreshToken: 'r2' });
  refuse(slow);
  const repeated = sent();
  expect(repeated.map(header)).toEqual(['yeni', 'yeni', 'yeni']);
  repeated[0]?.flush({ success: true });
  repeated[1]?.flush({ success: true });
  refuse(repeated[2]);
  expect(answers).toEqual([[{ success: true }, 'end'], [{ success: true }, 'end'], ['end']]);
  expect(told).toEqual(['app_api_interceptor_ts_4']);
});

it.each([
  ['is refused', { status: 401, statusText: 'Refused' }],
  ['brings no tokens', { status: 200, statusText: 'OK' }],
])('ends the session with one message when the refresh %s', (_, outcome) => {
  const { session, told, ask, sent, refresh, refuse } = setUp();
  session.setToken({ token: 'eski', refreshToken: 'r' });
  const answers = [ask(), ask(), ask()];
  const [first, second, slow] = sent();
  refuse(first);
  refuse(second);
  refresh().flush({ success: false }, outcome);
  refuse(slow);
  expect(answers).toEqual([[], [], []]);
  expect(told).toEqual(['app_api_interceptor_ts_6']);
  expect(session.getSession()).toBeNull();
});

it.each<[string, (refresh: TestRequest) => void, string]>([
  ['no line', (refresh) => refresh.error(new ProgressEvent('error')), 'app_api_interceptor_ts_2'],
  ['a time-out', () => vi.advanceTimersByTime(60_000), 'app_api_interceptor_ts_3'],
  [
    'a failing server',
    (refresh) => refresh.flush({}, { status: 503, statusText: 'Failed' }),
    'app_api_interceptor_ts_5',
  ],
])('keeps the session when the refresh meets %s, and tries again', (_, fail, text) => {
  vi.useFakeTimers();
  const { session, told, ask, sent, refresh, refuse } = setUp();
  session.setToken({ token: 'eski', refreshToken: 'r' });
  const answers = [ask(), ask(address, new HttpContext().set(QUIET, true))];
  sent().forEach((request) => refuse(request));
  fail(refresh());
  expect([answers, told, session.getToken()]).toEqual([
    [['end'], [`error: ${text}`]],
    [text],
    'eski',
  ]);

  const next = ask();
  refuse(sent()[0]);
  refresh().flush({ token: 'yeni', refreshToken: 'r2' });
  sent()[0]?.flush({ success: true });
  expect([next, session.getToken()]).toEqual([[{ success: true }, 'end'], 'yeni']);
});

it('neither revives a session that was ended meanwhile nor sends its requests as someone else', () => {
  const { session, told, ask, sent, refresh, refuse } = setUp();
  session.setToken({ token: 'eski', refreshToken: 'r' });
  const answer = ask();
  refuse(sent()[0]);
  session.logout();
  session.setToken({ token: 'baska', refreshToken: 'b' });
  refresh().flush({ token: 'yeni', refreshToken: 'r2' });
  expect(sent()).toEqual([]);
  expect([answer, told, session.getToken()]).toEqual([[], [], 'baska']);
});

it.each([false, true])(
  'says nothing after the session has ended, to a quiet caller (%s)',
  (quiet) => {
    const { session, told, ask, sent } = setUp();
    const context = () => new HttpContext().set(QUIET, quiet);
    session.setToken({ token: 'once', refreshToken: 'o' });
    const answers = [ask(address, context()), ask(address, context()), ask(address, context())];
    const [late, failed, expired] = sent();
    session.setToken({ token: 'simdi', refreshToken: 's' });
    expect(late?.cancelled).toBe(false);
    late?.flush({ ad: 'Elif' });
    failed?.flush({}, { status: 500, statusText: 'Failed' });
    expired?.flush({}, { status: 401, statusText: 'Refused' });
    expect([answers, told, sent()]).toEqual([[[], [], []], [], []]);
  },
);

it('hides the loading indicator and reports a failure once, unless the request is quiet', () => {
  const { told, ask, sent, refuse } = setUp();
  const indicator = TestBed.inject(IndicatorService);
  indicator.show();
  const quiet = ask(address, new HttpContext().set(QUIET, true));
  refuse(sent()[0], 500);
  expect([quiet, told, indicator.isRemoved]).toEqual([
    ['error: app_api_interceptor_ts_5'],
    [],
    false,
  ]);

  const loud = ask();
  sent()[0]?.error(new ProgressEvent('error'));
  expect([loud, told, indicator.isRemoved]).toEqual([['end'], ['app_api_interceptor_ts_2'], true]);

  const nothing = ask();
  sent()[0]?.flush(null);
  expect([nothing, told[1]]).toEqual([['end'], 'app_api_interceptor_ts_5']);
});

it('gives up when nothing has moved for a minute, also on a large save', () => {
  vi.useFakeTimers();
  const { http, told } = setUp();
  const indicator = TestBed.inject(IndicatorService);
  const request = TestBed.inject(GenelService).DegerlemeTalepKaydet([], {});
  request.pipe(indicator.whileWaiting({ saves: true })).subscribe();
  const sent = http.expectOne((one) => one.url.endsWith('DegerlemeTalepEkle'));
  for (const type of [HttpEventType.UploadProgress, HttpEventType.DownloadProgress] as const) {
    vi.advanceTimersByTime(59_000);
    sent.event({ type, loaded: 1 });
  }
  vi.advanceTimersByTime(59_000);
  expect([sent.request.reportUploadProgress, told]).toEqual([true, []]);
  vi.advanceTimersByTime(1_000);
  expect([told, indicator.isRemoved]).toEqual([[whereToLook.valuationRequests], true]);
});

describe('a request that saves something', () => {
  const look = 'bak';
  const offline = 'app_api_interceptor_ts_1';
  const lost = (request?: TestRequest) => request?.error(new ProgressEvent('error'));
  const status = (code: number) => (request?: TestRequest) =>
    request?.flush({}, { status: code, statusText: 'Failed' });

  it.each<[string, (request?: TestRequest) => void, string]>([
    ['the line breaks', lost, look],
    [
      'the phone goes offline meanwhile',
      (request) => {
        online(false);
        lost(request);
      },
      look,
    ],
    ['a gateway gives up', status(504), look],
    ['the answer is empty', (request) => request?.flush(null), look],
    ['the answer has no field', (request) => request?.flush({}), look],
    ['no answer comes in time', () => vi.advanceTimersByTime(60_000), look],
    ['the server refuses', status(403), 'app_api_interceptor_ts_4'],
  ])('sends the user to the record only if it may exist: %s', (_, end, text) => {
    vi.useFakeTimers();
    const { told, ask, sent } = setUp();
    const saving = () => new HttpContext().set(MAY_BE_SAVED, look);
    const loud = ask(address, saving());
    const quiet = ask(address, saving().set(QUIET, true));
    sent().forEach(end);
    expect([loud, told, quiet]).toEqual([['end'], [text], [`error: ${text}`]]);
  });

  it('takes an empty list for an answer, which says that nothing was saved', () => {
    const { told, ask, sent } = setUp();
    const received = ask(address, new HttpContext().set(MAY_BE_SAVED, look));
    sent()[0]?.flush([]);
    expect([received, told]).toEqual([[[], 'end'], []]);
  });

  it('has not left a phone that was offline, nor been taken by a server that asks for a renewal', () => {
    const { session, told, ask, sent, refresh, refuse } = setUp();
    session.setToken({ token: 'eski', refreshToken: 'r' });
    const saving = new HttpContext().set(MAY_BE_SAVED, look);
    online(false);
    ask(address, saving);
    lost(sent()[0]);
    online(true);
    ask(address, saving);
    refuse(sent()[0]);
    lost(refresh());
    ask(address, saving);
    refuse(sent()[0]);
    refresh().flush({ token: 'yeni', refreshToken: 'r2' });
    lost(sent()[0]);
    expect(told).toEqual([offline, 'app_api_interceptor_ts_2', look]);
  });
});

const online = (is: boolean) => vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(is);
