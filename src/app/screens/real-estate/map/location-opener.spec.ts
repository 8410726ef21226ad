import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatDialogHarness } from '@angular/material/dialog/testing';
import { Router } from '@angular/router';
import { environment } from '../../../../environments/environment';
import type { CbsCevabi } from '../../../core/api/records-land';
import { MessageService } from '../../../core/messages/message.service';
import { RootComponent } from '../../../root.component';
import { LocationOpener } from './location-opener';

function setUp() {
  const told: string[] = [];
  const messages = TestBed.inject(MessageService);
  for (const kind of ['showError', 'showWarning', 'showInfo'] as const) {
    vi.spyOn(messages, kind).mockImplementation((text: string | null | undefined) => {
      told.push(`${kind} ${text ?? ''}`);
      return null;
    });
  }
  const page = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(RootComponent));
  return {
    told,
    opener: TestBed.inject(LocationOpener),
    asked: () =>
      TestBed.inject(HttpTestingController).match(
        `${environment.apihost}/cbs/api/GetirTasinmazCbsData`,
      ),
    questions: async () => (await page.getAllHarnesses(MatDialogHarness)).length,
  };
}

it('looks for the real estate, else for the row itself, and for nothing without a number', () => {
  const { opener, asked, told } = setUp();
  opener.open({ zeminId: 20405982, ID: 318506282 });
  opener.open({ zeminId: null, ID: 318506282 });
  opener.open({ zeminId: null });
  expect(asked().map(({ request }) => request.body as unknown)).toEqual([
    { zeminId: 20405982 },
    { zeminId: 318506282 },
  ]);
  expect(told).toEqual([
    'showError Kayıtta taşınmaz numarası bulunmadığından konum bilgisi getirilemedi',
  ]);
});

const cbs_data: CbsCevabi['cbs_data'] = [[27, 38]];
const tasinmaz_data = {} as CbsCevabi['tasinmaz_data'];

it.each<[CbsCevabi, string[], number]>([
  [{ success: false, err: true, message: 'Harita kapalı' }, ['showError Harita kapalı'], 0],
  [{ success: false, err: true }, ['showError app_tasinmaz_service_ts_11'], 0],
  [{ success: false, message: 'Harita kapalı' }, ['showInfo app_tasinmaz_service_ts_12'], 0],
  [{ success: true, tasinmaz_data, cbs_data: [] }, ['showWarning Konum bilgileri getirilemedi'], 0],
  [{ success: true }, ['showWarning Konum bilgileri getirilemedi'], 0],
  [{ success: true, cbs_data }, ['showWarning Taşınmaz bilgileri getirilmedi'], 1],
  [{ success: true, tasinmaz_data, cbs_data }, [], 1],
])('answers %o with %j', async (answer, messages, questionsAsked) => {
  const { opener, asked, told, questions } = setUp();
  opener.open({ zeminId: 7 });
  asked()[0]?.flush(answer);
  expect(told).toEqual(messages);
  expect(await questions()).toBe(questionsAsked);
});

it('asks nothing over the page to which the user has gone on', async () => {
  const { opener, asked } = setUp();
  opener.open({ zeminId: 7 });
  const [request] = asked();
  expect(request?.cancelled).toBe(false);
  await TestBed.inject(Router).navigateByUrl('/', { onSameUrlNavigation: 'reload' });
  expect(request?.cancelled).toBe(true);
});
