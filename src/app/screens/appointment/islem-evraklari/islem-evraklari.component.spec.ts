import { openScreen, signIn } from '../../../../testing/open';
import { answer, fail, refuse } from '../../../../testing/server';
import { text } from '../../../../testing/shown';
import { choose, press } from '../../../../testing/user';
import { IslemEvraklariComponent } from './islem-evraklari.component';

const [kind, type] = [
  'app_islem_evraklari_component_html_1',
  'app_islem_evraklari_component_html_2',
];

it.each([
  ['Vatandas', '0101111112'],
  ['Sirket', '0101201213'],
])(
  'lists the documents for %s, and never those of another transaction',
  async (Portal, IslemTip) => {
    signIn({ Portal });
    await openScreen(IslemEvraklariComponent);
    await answer('GetirIslemTur', { success: true, result: [{ ID: 1 }, { ID: 2 }] });
    await choose(kind, 'islem_turu_1_turADI');
    const types = { message: 'İşlem başarılı.', result: [{ ID: 101, KOD: '0101' }] };
    expect(await answer('GetirIslemTip', types)).toEqual({ turID: '1' });
    await choose(type, 'islem_tip_101_ADI');
    const sent = await answer('GetirIslemBelgeList', { data: [{ belgeadi: 'Vekâletname' }] });
    expect(sent).toEqual({ IslemTip, Limit: 8, Offset: 0, Search: '' });

    await choose(kind, 'islem_turu_2_turADI');
    await answer('GetirIslemTip', { result: [{ ID: 201, KOD: '0201' }] });
    expect(text()).toContain('Vekâletname');
    await choose(type, 'islem_tip_201_ADI');
    await fail('GetirIslemBelgeList');
    expect(text()).not.toContain('Vekâletname');
    expect(text()).toContain('app_not_loaded_html_2');

    await press('app_not_loaded_html_2');
    await refuse('GetirIslemBelgeList');
    expect(text()).toContain('app_not_loaded_html_2');

    await press('app_not_loaded_html_2');
    await answer('GetirIslemBelgeList', { data: [] });
    expect(text()).toContain('app_islem_evraklari_component_ts_2');
  },
);
