import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { MessageService } from '../../../core/messages/message.service';
import { DocumentPipeline } from './document-pipeline';

it.each([
  [{ success: false, message: 'Kod üretilemedi' }, 'Kod üretilemedi'],
  [{ success: false }, 'app_api_interceptor_ts_5'],
  [{ success: true, data: null }, 'app_api_interceptor_ts_5'],
])('tells the user when the server gives no document code: %j', async (answer, told) => {
  const showError = vi.spyOn(TestBed.inject(MessageService), 'showError').mockReturnValue(null);
  const code = firstValueFrom(TestBed.inject(DocumentPipeline).newCode(), { defaultValue: 'none' });
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.endsWith('/GenereteIDforFile'))
    .flush(answer);
  expect(await code).toBe('none');
  expect(showError).toHaveBeenCalledExactlyOnceWith(told);
});
