import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { eventually } from '../../../testing/settle';
import { DegerlemeciService } from '../api/degerlemeci.service';
import { EklenenDosyaModel } from '../upload/eklenen-dosya.model';
import { UploadQueue } from '../upload/upload-queue';
import { UploadService } from '../upload/upload.service';
import { SessionEnd } from './session-end';

it.each<[string, (file: File) => Observable<unknown>]>([
  [
    'form with a photo',
    () => {
      const photo = { BelgeAdi: 'a.jpg', Boyut: '1', Belge: new Uint8Array(1) };
      return TestBed.inject(DegerlemeciService).KaydetTasinmazDegerlemeForm([], [photo]);
    },
  ],
  [
    'document',
    (file) => {
      const queue = TestBed.runInInjectionContext(() => new UploadQueue({ url: '/upload' }));
      return TestBed.inject(UploadService).Upload([new EklenenDosyaModel(file, queue)]);
    },
  ],
])('sends no %s of an ended session in the name of the next user', async (_, send) => {
  const requests: unknown[] = [];
  const file = new File(['a'], 'a.pdf');
  send(file).subscribe();
  TestBed.inject(SessionEnd).announce();
  send(file).subscribe();
  await eventually(() => {
    requests.push(...TestBed.inject(HttpTestingController).match(() => true));
    expect(requests).toHaveLength(1);
  });
});
