import { TestBed } from '@angular/core/testing';
import { messages } from '../../../testing/messages';
import { answer } from '../../../testing/server';
import { eventually } from '../../../testing/settle';
import { press } from '../../../testing/user';
import { environment } from '../../../environments/environment';
import { AuthenticationService } from '../../core/session/authentication.service';
import { ESTATE_TOOLS } from './estate-tools';
import { ProjectDocuments, ProjectSettings } from './project-documents';

const row = { zeminId: 7, ada: '71', parsel: '1', mahalle: 'Kale', _IslemId: 9 };
const oneProject = {
  success: true,
  data: [{ DosyaId: 3, Durumu: 2 }],
  zemin: { KurumAdi: 'Çankaya' },
};
const openMimariProjeDialog = vi.fn();

class Viewer {
  openMimariProjeDialog = openMimariProjeDialog;
}

beforeEach(() => {
  openMimariProjeDialog.mockClear();
  const tools = { documents: () => Promise.resolve(Viewer) };
  TestBed.configureTestingModule({
    providers: [Viewer, { provide: ESTATE_TOOLS, useValue: tools }],
  });
});

function ask(settings?: ProjectSettings): ProjectDocuments {
  const projects = TestBed.runInInjectionContext(() => new ProjectDocuments(settings));
  projects.onItemMimariProje(row);
  return projects;
}

it("lists even a single project for an appraiser, and keeps the appraiser's values from the next viewer", async () => {
  const projects = ask({ alwaysList: true, IslemId: true, withAuthority: true });
  expect(await answer('GetirMimariProjeDegerleme', oneProject)).toEqual({
    element: '{"ZeminId":7}',
  });
  await eventually(() => expect(projects.listIsOpen()).toBe(true));
  await eventually(() => press('app_liste_ts_14'));
  await press('Okudum ve Onaylıyorum');
  expect(openMimariProjeDialog).toHaveBeenCalledOnce();
  expect(handedOver()).toEqual([3, 7, 'Çankaya', 9, true]);

  const usual = ask();
  await answer('GetirMimariProjeDegerleme', oneProject);
  await press('Okudum ve Onaylıyorum');
  expect(usual.listIsOpen()).toBe(false);
  expect(handedOver()).toEqual([3, 7, 'Çankaya', undefined, undefined]);
});

it('closes the window of a project at sign-out', async () => {
  vi.spyOn(environment, 'isMobile', 'get').mockReturnValue(false);
  const opened = { focus: vi.fn(), close: vi.fn() };
  vi.spyOn(window, 'open').mockReturnValue(opened as unknown as Window);
  ask();
  await answer('GetirMimariProjeDegerleme', oneProject);
  await press('Okudum ve Onaylıyorum');
  expect(opened.close).not.toHaveBeenCalled();
  TestBed.inject(AuthenticationService).logout();
  expect(opened.close).toHaveBeenCalledOnce();
});

it.each([
  [{ success: false, error: 'Yetkiniz yok' }, 'Yetkiniz yok'],
  [{ success: false, error: { code: 5 } }, 'app_tasinmaz_sorgula_ts_26'],
  [{ success: true, data: null }, 'app_liste_ts_7'],
  [null, 'app_tasinmaz_sorgula_ts_26'],
])('says why no project shows: %j', async (reply, told) => {
  ask({ failure: 'app_tasinmaz_sorgula_ts_26' });
  await answer('GetirMimariProjeDegerleme', reply);
  expect(messages()).toEqual([`error: ${told}`]);
});

const handedOver = () =>
  ['DosyaId', 'ZeminId', 'KurumAdi', 'IslemId', 'withAuthority'].map(
    (name) => Reflect.get(window, name) as unknown,
  );
