import { HttpEventType } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { environment } from '../../../environments/environment';
import { GlobalService } from '../global.service';
import { EklenenDosyaModel } from './eklenen-dosya.model';
import { UploadQueue } from './upload-queue';
import { YuklemeSonucuModel } from './yukleme-sonucu.model';

function setUp() {
  const http = TestBed.inject(HttpTestingController);
  const queue = TestBed.runInInjectionContext(
    () => new UploadQueue(TestBed.inject(GlobalService).UploaderSettings),
  );
  const seen: unknown[] = [];
  queue.onCompleteItem = (item, response, status) => {
    seen.push([item.file.name, status, new YuklemeSonucuModel(item, response).Response.filename]);
  };
  for (const name of ['a.pdf', 'b.pdf', 'c.pdf']) {
    queue.items.push(new EklenenDosyaModel(new File(['xyz'], name), queue).fileItem);
  }
  const sent = () => http.match(environment.FileUpload_URL);
  return { queue, seen, sent };
}

it('sends one form after the other, and reports the result of each', () => {
  const { queue, seen, sent } = setUp();
  queue.uploadAll();
  const [first, ...others] = sent();
  expect(others).toEqual([]);
  expect((first?.request.body as FormData).get('file')).toMatchObject({ name: 'a.pdf', size: 3 });
  first?.event({ type: HttpEventType.UploadProgress, loaded: 1, total: 3 });
  expect(queue.items[0]?.progress()).toBe(33);
  first?.flush('{"filename":"1_a.pdf"}');
  sent()[0]?.flush('<html>', { status: 413, statusText: 'Too large' });
  sent()[0]?.error(new ProgressEvent('error'));
  expect(seen).toEqual([
    ['a.pdf', 200, '1_a.pdf'],
    ['b.pdf', 413, undefined],
    ['c.pdf', 0, undefined],
  ]);
});

it('reports nothing for a cancelled upload', () => {
  const { queue, seen, sent } = setUp();
  queue.uploadAll();
  queue.cancelAll();
  expect([sent()[0]?.cancelled, sent(), seen]).toEqual([true, [], []]);
});
