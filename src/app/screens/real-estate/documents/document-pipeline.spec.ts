import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { lastValueFrom, toArray } from 'rxjs';
import { environment } from '../../../../environments/environment';
import { MessageService } from '../../../core/messages/message.service';
import { DocumentPipeline } from './document-pipeline';

/** A number stands for a request that fails with that status. */
type Answer = object | number;

const code = { success: true, data: '12345678' };
const done = { success: true };
const refused = { success: false, message: 'Olmadı' };

function setUp() {
  vi.spyOn(HTMLCanvasElement.prototype, 'toDataURL').mockReturnValue('data:logo');
  const messages = TestBed.inject(MessageService);
  const http = TestBed.inject(HttpTestingController);
  return {
    pipeline: TestBed.inject(DocumentPipeline),
    errors: vi.spyOn(messages, 'showError').mockReturnValue(null),
    warnings: vi.spyOn(messages, 'showWarning').mockReturnValue(null),
    /** Answers the operations in turn, expects no further request, and gives the bodies sent. */
    answer: (operations: string[], answers: Answer[]) => {
      const bodies = answers.map((answer, place) => {
        const sent = http.expectOne(`${environment.apihost}/genel/api/${operations[place] ?? ''}`);
        if (typeof answer === 'number') sent.flush('', { status: answer, statusText: 'Failed' });
        else sent.flush(answer);
        return sent.request.body as unknown;
      });
      http.verify();
      return bodies;
    },
  };
}

const registering = ['GenerateFile', 'GetFileIDByUUID'];
const storing = ['GenereteIDforFile', ...registering];

it('stores a letter with its logos under a new code, and gives its id', async () => {
  const { pipeline, answer } = setUp();
  const stored = lastValueFrom(pipeline.store((kod) => ({ content: [kod] })));
  const [, file, lookUp] = answer(storing, [code, {}, { success: true, data: 7 }]);
  const images = { veno_img: 'data:logo', morvela_img: 'data:logo' };
  const definition = { content: ['12345678'], images };
  expect(file).toEqual({ file_data: JSON.stringify(definition), uuid: '12345678' });
  expect(lookUp).toEqual({ uuid: '12345678' });
  expect(await stored).toEqual({ id: 7, definition });
});

it.each<[string, Answer[], unknown]>([
  ['the code is refused', [refused], 'Olmadı'],
  ['the letter is refused', [code, refused], 'Olmadı'],
  ['storing fails', [code, 500], expect.any(String)],
  ['the id is refused', [code, done, refused], 'Olmadı'],
  ['the id is missing', [code, done, done], expect.any(String)],
])('tells once and gives no id when %s', async (_, answers, told) => {
  const { pipeline, answer, errors } = setUp();
  const stored = lastValueFrom(pipeline.store(() => ({ content: [] })).pipe(toArray()));
  answer(storing, answers);
  expect(await stored).toEqual([]);
  expect(errors.mock.calls.map(([text]) => text)).toEqual([told]);
});

it.each<[string, Answer[], number]>([
  ['is refused', [refused], 1],
  ['fails', [500], 1],
  ['leaves no document under the code', [{}, refused], 1],
  ['succeeds', [done, { success: true, data: 7 }], 0],
  ['succeeds and only the look-up fails', [done, 500], 0],
])('warns of a code that cannot be checked: registration %s', (_, answers, times) => {
  const { pipeline, answer, errors, warnings } = setUp();
  const shown = vi.spyOn(pipeline, 'show').mockReturnValue();
  pipeline.issue({ content: [] }, '12345678');
  expect(shown).toHaveBeenCalledOnce();
  answer(registering, answers);
  expect(warnings).toHaveBeenCalledTimes(times);
  expect(errors).not.toHaveBeenCalled();
});

it('wraps a PDF as an attachment, counting every started group of four characters', () => {
  const Belge = 'A'.repeat(17);
  expect(setUp().pipeline.attachment(Belge)).toEqual({
    ...{ BelgeTip: 27, BelgeAdi: '', Belge, Boyut: 15, Duzenleyen: 'morvela', Sayi: 1 },
    DuzenlemeTarihi: expect.any(Date) as unknown,
  });
});
