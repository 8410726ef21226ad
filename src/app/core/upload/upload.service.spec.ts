import { HttpEventType } from '@angular/common/http';
import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { eventually } from '../../../testing/settle';
import { environment } from '../../../environments/environment';
import { MessageService } from '../messages/message.service';
import { EklenenDosyaModel } from './eklenen-dosya.model';
import { UploadQueue } from './upload-queue';
import { UploadService, YuklemeListesiCevabi } from './upload.service';

interface Chunk {
  name: string;
  uploadedBytes: number;
  arr: number[];
}

const bytesOf = (size: number) => Uint8Array.from({ length: size }, (_, index) => index * 7);

/** Starts to send the files, by a clock that stands still. */
function setUp(...files: File[]) {
  const http = TestBed.inject(HttpTestingController);
  const told = vi.spyOn(TestBed.inject(MessageService), 'showError');
  vi.spyOn(Date, 'now').mockReturnValue(1614942420000);
  const clock = { now: 0 };
  vi.spyOn(performance, 'now').mockImplementation(() => clock.now);

  const queue = TestBed.runInInjectionContext(() => new UploadQueue({ url: '/upload' }));
  const items = files.map((file) => new EklenenDosyaModel(file, queue));
  const answers: YuklemeListesiCevabi[] = [];
  let ended = false;
  TestBed.inject(UploadService)
    .Upload(items)
    .subscribe({ next: (answer) => answers.push(answer), complete: () => (ended = true) });

  const requests = (operation: string) =>
    http.match(`${environment.apihost}/resumable/${operation}`);
  const waiting: TestRequest[] = [];
  const chunk = () =>
    eventually(() => {
      waiting.push(...requests('upload'));
      const request = waiting.shift();
      if (!request) throw new Error('No chunk was sent');
      return request;
    });
  return { items, answers, requests, chunk, clock, told, ended: () => ended };
}

const body = (request: TestRequest) => request.request.body as Chunk;
const held = (uploadedBytes: number | string | null) => ({ success: true, uploadedBytes });

afterEach(() => {
  TestBed.inject(HttpTestingController).verify();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('resumes a file at the server’s offset, in chunks of three seconds', async () => {
  const bytes = bytesOf(40_000);
  const { items, answers, chunk, clock, ended } = setUp(new File([bytes], 'belge.pdf'));
  const name = '1614942420000_belge.pdf';

  const first = await chunk();
  expect(body(first)).toEqual({ name, uploadedBytes: 0, arr: Array.from(bytes.slice(0, 1000)) });
  clock.now += 100;
  first.flush(held('600'));
  const second = await chunk();
  expect(body(second)).toEqual({
    name,
    uploadedBytes: 600,
    arr: Array.from(bytes.slice(600, 30_600)),
  });
  second.flush(held(30_600));
  const rest = await chunk();
  expect(body(rest).arr).toEqual(Array.from(bytes.slice(30_600)));
  expect(ended()).toBe(false);
  rest.flush(held(40_000));

  const message = 'belge.pdf adındaki dosya başarılı bir şekilde yüklendi.';
  const result = { success: true, error: false, message, file: items[0], fileName: name };
  expect(answers).toEqual([{ success: true, data: [result] }]);
  expect(ended()).toBe(true);
});

it.each([
  [
    'the line is too slow',
    29_703,
    held(1000),
    'Bağlantı hızınız çok yavaş olduğundan işlem devam edemiyor.',
  ],
  ['the server refuses', 100, { success: false, message: 'Disk dolu' }, 'Disk dolu'],
  ['the server leaves out how much it holds', 100, { success: true }, ''],
  ['the server holds null', 100, held(null), ''],
])(
  'removes what has arrived when %s, and sends the other files',
  async (_, elapsed, answer, error) => {
    const files = [new File([bytesOf(1000)], 'a.pdf'), new File([], 'a.pdf')];
    const { answers, chunk, requests, clock } = setUp(...files);
    const [first, second] = [await chunk(), await chunk()];
    const names = [first, second].map((request) => body(request).name);
    expect(names).toEqual(['1614942420000_a.pdf', '1614942420001_a.pdf']);

    clock.now += elapsed;
    first.flush(answer);
    const [removal] = requests('remove');
    expect(removal?.request.body).toEqual({ fileName: names[0] });
    clock.now = 100;
    expect(body(second).arr).toEqual([]);
    second.flush(held(0));
    expect(answers).toEqual([]);
    removal?.flush(null, { status: 500, statusText: 'Failed' });
    expect(answers[0]?.data?.map((result) => [result.success, result.error])).toEqual([
      [false, error],
      [true, false],
    ]);
  },
);

it.each([
  ['keeps nothing', [0, 0, 0, 0, 0]],
  ['loses what it had again and again', [900, 0, 900, 0, 900, 0, 900, 0, 900, 0]],
  ['gets stuck after it had recovered', [0, 0, 0, 0, 900, 900, 900, 900, 900, 900]],
])('gives up on a server that %s', async (_, figures) => {
  const { answers, chunk, requests } = setUp(new File([bytesOf(2000)], 'a.pdf'));
  for (const figure of figures) (await chunk()).flush(held(figure));
  requests('remove')[0]?.flush({ success: true });
  expect(answers[0]?.data).toMatchObject([{ success: false }]);
});

it('gives one answer when a transfer breaks off, and leaves nothing of the call on the server', async () => {
  const files = ['a.pdf', 'b.pdf', 'c.pdf'].map((name) => new File([bytesOf(2000)], name));
  const { answers, chunk, requests, told, ended } = setUp(...files);
  const [whole, halfway, broken] = [await chunk(), await chunk(), await chunk()];
  whole.flush(held(2000));
  halfway.flush(held(1000));
  const next = await chunk();
  broken.error(new ProgressEvent('error'));

  expect(next.cancelled).toBe(true);
  const removed = requests('remove').map((request) => request.request.body as object);
  expect(removed).toHaveLength(3);
  for (const file of files) {
    expect(removed).toContainEqual({ fileName: `1614942420000_${file.name}` });
  }
  expect(answers).toMatchObject([
    {
      success: false,
      data: null,
      message: 'Dosya yükleme sırasında hata alınmıştır. Dosya adı : c.pdf',
    },
  ]);
  expect([ended(), told.mock.calls]).toEqual([true, []]);
});

it('answers for a file that can no longer be read, and for no files', async () => {
  const gone = new File(['x'], 'a.pdf');
  vi.spyOn(gone, 'slice').mockReturnValue({
    arrayBuffer: () => Promise.reject(new Error('Dosya yok')),
  } as unknown as Blob);
  const { answers, requests } = setUp(gone);
  await eventually(() => expect(answers).toMatchObject([{ success: false, error: '"Dosya yok"' }]));
  requests('remove');
  expect(setUp().answers).toEqual([{ success: true, data: [] }]);
});

it('keeps waiting for a chunk while it makes progress', async () => {
  vi.useFakeTimers();
  const { answers, chunk, requests } = setUp(new File(['x'], 'a.pdf'));
  const request = await chunk();
  vi.advanceTimersByTime(55_000);
  request.event({ type: HttpEventType.UploadProgress, loaded: 1 });
  vi.advanceTimersByTime(55_000);
  expect(answers).toEqual([]);
  vi.advanceTimersByTime(5_000);
  expect(answers).toMatchObject([{ success: false }]);
  requests('remove');
});
