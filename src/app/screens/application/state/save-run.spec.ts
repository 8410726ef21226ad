import { HttpEventType } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { messages, watchMessages } from '../../../../testing/messages';
import { signIn } from '../../../../testing/open';
import { passTime } from '../../../../testing/settle';
import { answer, fail, takeRequest, unanswered } from '../../../../testing/server';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { AttachedFile } from '../rules/documents';
import { Draft } from '../rules/draft';
import { SaveRun } from './save-run';

const upload = 'file/';
const kinds = 'GetirBasvuranKisiListesiByIslemTip';
const stored = JSON.stringify({ filename: '1_a.pdf', size: 3 });

function start(fileCount = 0) {
  watchMessages();
  const run = TestBed.runInInjectionContext(() => new SaveRun());
  const belge = { belgeid: 1, belgeadi: 'Kimlik', zorunlumu: 1, ordesabelgeid: 10 };
  const draft = {
    user: signIn(),
    tur: {},
    islem: { KOD: '0108', tasinmazsecimsekli: 2 },
    kurumBilgileri: {},
    parties: [],
    agreement: {},
    files: Array.from(
      { length: fileCount },
      () => new AttachedFile(new File(['pdf'], 'a.pdf'), run.BasvuruDosyalari, belge),
    ),
  } as unknown as Draft;
  run.start(draft);
  return { run, again: () => run.start(draft) };
}

describe('the save of an application', () => {
  afterEach(() => vi.useRealTimers());

  it.each([
    [201, stored],
    [200, '<html>'],
  ])('files nothing after an upload answered %i %s, and can be repeated', async (status, body) => {
    const { again } = start(2);
    takeRequest(upload).flush(stored);
    takeRequest(upload).flush(body, { status, statusText: 'OK' });
    expect(messages()).toEqual(['error: app_basvuru_yap_component_ts_37']);
    expect(unanswered()).toEqual([]);

    again();
    takeRequest(upload).flush(stored.replace('1_a', '2_a'));
    expect(unanswered()).toEqual([kinds]);
    await answer(kinds);
    const { basvuru_data } = await answer<{ basvuru_data: string }>('KaydetBasvuru');
    expect(basvuru_data.match(/\d_a\.pdf/g)).toEqual(['1_a.pdf', '2_a.pdf']);
  });

  it('uploads a stored file again only after the application itself was sent', async () => {
    const { again } = start(1);
    takeRequest(upload).flush(stored);
    await fail(kinds);
    again();
    await answer(kinds);
    await answer('KaydetBasvuru', { success: false });
    again();
    takeRequest(upload).flush(stored);
    expect(unanswered()).toEqual([kinds]);
  });

  it('frees the screen after three minutes, and still saves when the upload ends', async () => {
    vi.useFakeTimers();
    start(1);
    const slow = takeRequest(upload);
    for (const loaded of [1, 2, 3, 4]) {
      slow.event({ type: HttpEventType.UploadProgress, loaded, total: 9 });
      await passTime(45_000);
    }
    expect(messages()).toEqual(['error: app_basvuru_yap_component_ts_32']);
    expect(TestBed.inject(IndicatorService).isRemoved).toBe(true);
    slow.flush(stored);
    expect(unanswered()).toEqual([kinds]);
  });

  it('ends with its watchdog when it is stopped during the uploads', async () => {
    vi.useFakeTimers();
    start(1).run.stop();
    await passTime(180_000);
    expect([messages(), unanswered()]).toEqual([[], []]);
  });

  it('hears the answer to a sent application, and never sends it twice', async () => {
    const { run, again } = start();
    await answer(kinds);
    run.stop();
    again();
    await answer('KaydetBasvuru', { success: true, data: { Sonuc: { SonucKod: '01' } } });
    again();
    expect([run.basvuruSucceed(), unanswered()]).toEqual([true, []]);
  });

  it.each([
    [undefined, 'app_save_result_3'],
    [{ BasvuruSonuc: {} }, 'app_save_result_3'],
    [{ BasvuruSonuc: { BasvuruSiraNo: 7 } }, 'app_basvuru_yap_component_ts_41'],
  ])('takes an acceptance with no more than %j for what it is', async (data, told) => {
    const { run, again } = start();
    await answer(kinds);
    await answer('KaydetBasvuru', { success: true, data });
    again();
    expect([run.basvuruSucceed(), run.told(), unanswered()]).toEqual([true, told, []]);
  });

  it.each([
    [{ success: false, message: 'Olmaz.' }, 'Olmaz.'],
    [
      { success: true, error: 'X', data: { Sonuc: { SonucKod: '02' } } },
      'app_basvuru_yap_component_ts_28X',
    ],
    [
      { success: true, data: { Sonuc: { SonucKod: '02', SonucAciklama: 'Kapalı.' } } },
      'app_basvuru_yap_component_ts_28Kapalı.',
    ],
    [undefined, 'app_where_to_look_ts_1'],
  ])('does not take %j for a success', async (reply, told) => {
    const { run } = start();
    await answer(kinds);
    await (reply ? answer('KaydetBasvuru', reply) : fail('KaydetBasvuru'));
    expect(messages()).toEqual([`error: ${told}`]);
    expect([run.basvuruSucceed(), run.isCompleted()]).toEqual([false, !!reply]);
  });
});
