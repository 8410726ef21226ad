import { messages } from '../../../../testing/messages';
import { openScreen } from '../../../../testing/open';
import { answer, fail, refuse } from '../../../../testing/server';
import { dialogText, hasButton, text } from '../../../../testing/shown';
import { press } from '../../../../testing/user';
import { AuthorityListComponent } from './authority-list.component';
import { AuthorityListSettings, given, received } from './authority-list.settings';

const authority = {
  ...{ ID: 7, IslemId: 88, ZeminId: 500 },
  ...{ YetkiBaslangicTarihi: '2026-03-05T12:00:00', YetkiBitisTarihi: '2026-04-01T12:00:00' },
};

async function open(settings: AuthorityListSettings) {
  await openScreen(AuthorityListComponent, { settings });
  await answer(settings.operation, { success: true, data: [authority], totalCount: 1 });
}

/** The list doesn't name the colleague, so the details are asked before the question. */
async function askToRemove({ question }: AuthorityListSettings, colleague: string) {
  await press(question.title);
  const party = (Adi: string) => ({ Kullanici: { Adi, Soyadi: 'Ak' } });
  const data = { YetkiVeren: party('Ali'), YetkiVerilen: party('Veli') };
  await answer('GetirYetkiDetayBilgisi', { success: true, data });
  expect(dialogText()).toContain(`${colleague} Ak`);
  await press(question.confirm);
}

it.each([
  ['received', received, { _IslemId: 88 }],
  ['given', given, {}],
])(
  'sends a %s row back as it is shown, and shows incomplete details',
  async (_, settings, more) => {
    await open(settings);
    await press(settings.details);
    const { yetki } = await answer<{ yetki: string }>('GetirYetkiDetayBilgisi', {
      success: true,
      data: {
        Basvuru: { BasvuruTarihi: '2026-12-19T01:30:00' },
        YetkiVeren: {},
        YetkiVerilen: { Kullanici: { Adi: 'Ali' } },
      },
    });
    expect(JSON.parse(yetki)).toEqual({
      ...{ ...authority, ...more, guid: expect.any(String) as string },
      ...{ YetkiBaslangicTarihi: '05-03-2026', YetkiBitisTarihi: '01-04-2026' },
    });
    expect(dialogText()).toContain('19.12.2026 01:30');
    expect(dialogText()).not.toMatch(/undefined|NaN/);
  },
);

it('keeps the given authorities, with the new total, after an answer without rows', async () => {
  await open(given);
  await press(given.question.title);
  await refuse('GetirYetkiDetayBilgisi');
  expect([messages(), dialogText()]).toEqual([[`error: ${given.refused}`], undefined]);
  await askToRemove(given, 'Veli');
  await answer('YetkiKaldirDegerlemeBasvuru');
  await answer(given.operation, { success: true, totalCount: 20 });
  expect(text()).toContain('500');
  expect(hasButton('3')).toBe(true);
});

it('keeps an authority that was not given up, and tells each outcome once', async () => {
  const remove = 'YetkiKaldirDegerlemeBasvuru';
  await open(received);
  for (const end of [
    () => refuse(remove, 'Olmaz.'),
    () => refuse(remove),
    () => fail(remove),
    () => answer(remove),
  ]) {
    expect(text()).toContain('500');
    await askToRemove(received, 'Ali');
    await end();
  }
  await answer(received.operation, { success: true, message: 'Kayıt yok.' });
  expect(text()).not.toContain('500');
  expect(messages()).toEqual([
    'warning: Olmaz.',
    'error: app_yetkilendirildigim_tasinmazlar_ts_13',
    'error: app_where_to_look_ts_7',
    'success: app_yetkilendirildigim_tasinmazlar_ts_15',
    'warning: Kayıt yok.',
  ]);
});
