import { TestBed } from '@angular/core/testing';
import { eventually } from '../../../testing/settle';
import { SessionEnd } from '../session/session-end';
import { CihazService } from './cihaz.service';

type Answer = (options: Record<string, unknown>) => unknown;

const pdf = 'data:application/pdf;base64,JVBERg==';

/** The phone's side of the bridge. The plugins remember the first one they meet, so all tests share it. */
const phone = {
  asked: [] as unknown[][],
  answers: {} as Record<string, Answer>,
  listeners: {} as Record<string, () => void>,
};
const method = (name: string) => ({ name, rtype: 'promise' });
const bridge = {
  isNativePlatform: () => true,
  getPlatform: () => 'android',
  PluginHeaders: [
    { name: 'App', methods: [{ name: 'addListener' }] },
    { name: 'Browser', methods: [method('open')] },
    { name: 'FileOpener', methods: [method('open')] },
    {
      name: 'Filesystem',
      methods: ['writeFile', 'checkPermissions', 'requestPermissions'].map(method),
    },
  ],
  nativePromise: (plugin: string, name: string, options: Record<string, unknown>) => {
    phone.asked.push([`${plugin}.${name}`, options]);
    return Promise.resolve(options).then(phone.answers[`${plugin}.${name}`]);
  },
  nativeCallback: (_: string, __: string, { eventName }: { eventName: string }, tell: () => void) =>
    (phone.listeners[eventName] = tell),
};

function onPhone(answers: Record<string, Answer> = {}) {
  Object.assign(window, { Capacitor: bridge, androidBridge: {} });
  Object.assign(phone, { asked: [], answers, listeners: {} });
  return TestBed.inject(CihazService);
}

function inBrowser() {
  Object.assign(window, { Capacitor: undefined, androidBridge: undefined });
  return TestBed.inject(CihazService);
}

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));

it('saves a document on the phone and opens it', async () => {
  const cihaz = onPhone({
    'Filesystem.writeFile': ({ path }) => ({ uri: `file:///${path as string}` }),
  });
  expect(await cihaz.getPlatform()).toBe('Android');
  expect(await cihaz.downloadFile(pdf, 'Ada 1/2.pdf')).toBe(true);
  expect(phone.asked).toEqual([
    [
      'Filesystem.writeFile',
      { path: 'Ada 1-2.pdf', data: 'JVBERg==', directory: cihaz.getStorageLocation() },
    ],
    ['FileOpener.open', { filePath: 'file:///Ada 1-2.pdf', contentType: 'application/pdf' }],
  ]);
});

it.each(['signed out', 'refused'])(
  'opens no file after its session has ended (%s)',
  async (how) => {
    const settled = vi.fn();
    const cihaz = onPhone({
      'Filesystem.writeFile': () => {
        TestBed.inject(SessionEnd).announce();
        return how === 'refused' ? Promise.reject(new Error('No')) : { uri: 'file:///a.pdf' };
      },
    });
    cihaz.downloadFile(pdf, 'a.pdf').then(settled, settled);
    await eventually(() => expect(phone.asked).toHaveLength(1));
    // The next file of the same kind is through all its steps.
    phone.answers = {};
    await cihaz.downloadFile(pdf, 'b.pdf');
    expect(phone.asked.map(([method]) => method)).toEqual([
      'Filesystem.writeFile',
      'Filesystem.writeFile',
      'FileOpener.open',
    ]);
    expect(settled).not.toHaveBeenCalled();
  },
);

it('opens a file by its type alone', async () => {
  const cihaz = onPhone({ 'Filesystem.writeFile': () => ({ uri: 'file:///a.csv' }) });
  await cihaz.downloadFile(new Blob(['a'], { type: 'text/csv;charset=UTF-8' }), 'a.csv');
  expect(phone.asked[1]?.[1]).toMatchObject({ contentType: 'text/csv' });
});

it.each(['Filesystem.writeFile', 'FileOpener.open'])('fails when the phone refuses %s', (what) => {
  const refuse = () => Promise.reject(new Error('No'));
  return expect(onPhone({ [what]: refuse }).downloadFile(pdf, 'a.pdf')).rejects.toBe(false);
});

it.each([
  ['granted', true],
  ['denied', false],
])('tells whether a permission is %s', async (publicStorage, has) => {
  const answer = () => ({ publicStorage });
  const cihaz = onPhone({
    'Filesystem.checkPermissions': answer,
    'Filesystem.requestPermissions': answer,
  });
  expect(await cihaz.checkPermission('publicStorage')).toEqual({ hasPermission: has });
  const asked = cihaz.requestPermission('publicStorage');
  await (has ? expect(asked).resolves.toBe(true) : expect(asked).rejects.toBe(false));
});

it('says when the application is back in the foreground', async () => {
  const cihaz = onPhone();
  expect(cihaz.resume.value).toBeNull();
  await eventually(() => expect(phone.listeners).toHaveProperty('resume'));
  phone.listeners['resume']?.();
  expect(cihaz.resume.value).toBe(true);
});

it('opens web pages in the browser, and refuses other addresses', async () => {
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  const url = 'https://example.org';
  onPhone({ 'Browser.open': () => Promise.reject(new Error('No')) }).openLinkInBrowser(url);
  await eventually(() => expect(opened).toHaveBeenCalledWith(url, '_blank', 'noopener'));
  expect(phone.asked).toEqual([['Browser.open', { url, toolbarColor: '#f7f7f9' }]]);

  const cihaz = inBrowser();
  cihaz.openLinkInBrowser(url);
  expect(opened).toHaveBeenCalledTimes(2);
  expect(() => cihaz.openLinkInBrowser('javascript:alert()')).toThrow();
});

it('downloads by the browser where there is no phone', async () => {
  const cihaz = inBrowser();
  const files: Blob[] = [];
  const names: string[] = [];
  URL.createObjectURL = (file: Blob) => `blob:${files.push(file)}`;
  URL.revokeObjectURL = () => undefined;
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (
    this: HTMLAnchorElement,
  ) {
    names.push(`${this.download} ${this.href}`);
  });
  expect(await cihaz.getPlatform()).toBe('desktop');
  expect(cihaz.getStorageLocation()).toBe('');
  expect(await cihaz.downloadFile(pdf, 'a.pdf')).toBe(true);
  expect(names).toEqual(['a.pdf blob:1']);
  expect(await files[0]?.text()).toBe('%PDF');
});
