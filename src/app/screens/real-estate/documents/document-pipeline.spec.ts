import { TestBed } from '@angular/core/testing';
import { lastValueFrom, toArray } from 'rxjs';
import { fakeLogos } from '../../../../testing/logos';
import { messages } from '../../../../testing/messages';
import { answer, fail, unanswered } from '../../../../testing/server';
import { DocumentPipeline } from './document-pipeline';

/** A number stands for a request that fails with that status. */
type Reply = object | number;

const code = { success: true, data: '12345678' };
const done = { success: true, message: 'Tamam' };
const refused = { success: false, message: 'Olmadı' };

const registering = ['GenerateFile', 'GetFileIDByUUID'];
const storing = ['GenereteIDforFile', ...registering];

/** Answers the operations in turn, expects no further request, and returns the bodies sent. */
async function play(operations: string[], replies: Reply[]): Promise<unknown[]> {
  const bodies = [];
  for (const [place, reply] of replies.entries()) {
    const operation = operations[place] ?? '';
    bodies.push(
      await (typeof reply === 'number' ? fail(operation, reply) : answer(operation, reply)),
    );
  }
  expect(unanswered()).toEqual([]);
  return bodies;
}

const pipeline = () => TestBed.inject(DocumentPipeline);

beforeEach(fakeLogos);

it.each([
  ['an empty answer', {}],
  ['a "no"', refused],
])(
  'stores a letter with its logos under a new code, and gives its id after %s',
  async (_, registered) => {
    const stored = lastValueFrom(pipeline().store((kod) => ({ content: [kod] })));
    const [, file, lookUp] = await play(storing, [code, registered, { success: true, data: 7 }]);
    const images = { veno_img: 'data:logo', morvela_img: 'data:logo' };
    const definition = { content: ['12345678'], images };
    expect(file).toEqual({ file_data: JSON.stringify(definition), uuid: '12345678' });
    expect(lookUp).toEqual({ uuid: '12345678' });
    expect(await stored).toEqual({ id: 7, definition });
  },
);

it.each<[string, Reply[], string]>([
  ['the code is refused', [refused], 'Olmadı'],
  ['the letter is refused', [code, refused, { success: false, message: 'Yok' }], 'Olmadı'],
  ['`error` says why it is refused', [code, { success: false, error: 'Olmadı' }, done], 'Olmadı'],
  ['nothing says why it is refused', [code, { success: false }, done], 'app_api_interceptor'],
  ['the letter was not stored', [code, {}, refused], 'Olmadı'],
  ['storing fails', [code, 500], 'app_api_interceptor'],
  ['the id is refused', [code, done, refused], 'Olmadı'],
  ['the id is missing', [code, done, done], 'app_api_interceptor'],
])('tells once and gives no id when %s', async (_, replies, told) => {
  const letter = pipeline().store(() => ({ content: [] }));
  const stored = lastValueFrom(letter.pipe(toArray()));
  await play(storing, replies);
  expect(await stored).toEqual([]);
  expect(messages()).toEqual([expect.stringContaining(`error: ${told}`)]);
});

const warning = ['warning: app_dosya_goruntuleme_ts_4'];

it.each<[string, Reply[], string[]]>([
  ['is refused', [refused, refused], warning],
  ['is refused and the look-up finds nothing', [refused, { success: true }], warning],
  ['is refused and the look-up fails', [refused, 500], warning],
  ['is answered with a "no" but done', [refused, { success: true, data: 7 }], []],
  ['fails', [500], warning],
  ['leaves no document under the code', [{}, refused], warning],
  ['succeeds', [done, { success: true, data: 7 }], []],
  ['succeeds and only the look-up fails', [done, 500], []],
])('warns of a code that cannot be checked: registration %s', async (_, replies, told) => {
  const shown = vi.spyOn(pipeline(), 'show').mockReturnValue();
  pipeline().issue({ content: [] }, '12345678');
  expect(shown).toHaveBeenCalledOnce();
  await play(registering, replies);
  expect(messages()).toEqual(told);
});

it('takes an empty answer to the registration of a paid document for no failure', async () => {
  pipeline().register({ content: [] }, '12345678', { BelgeIslemleriRef: 1, qrContent: null });
  await play(['GenerateUcretliFile', 'GetFileIDByUUID'], [null as unknown as Reply, done]);
  expect(messages()).toEqual([]);
});

it('wraps a PDF as an attachment, counting every started group of four characters', () => {
  const Belge = 'A'.repeat(17);
  expect(pipeline().attachment(Belge)).toEqual({
    ...{ BelgeTip: 27, BelgeAdi: '', Belge, Boyut: 15, Duzenleyen: 'morvela', Sayi: 1 },
    DuzenlemeTarihi: expect.any(Date) as unknown,
  });
});
