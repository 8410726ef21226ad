import { openScreen, signIn } from '../../../../../testing/open';
import { answer } from '../../../../../testing/server';
import { settle } from '../../../../../testing/settle';
import { field, text } from '../../../../../testing/shown';
import { choose, press, type } from '../../../../../testing/user';
import { YetkiliTasinmazSorgulaComponent } from './yetkili-tasinmaz-sorgula.component';

const key = (number: number) => `app_tasinmaz_ara_component_html_${number}`;
const none = 'app_tasinmaz_ara_component_ts_35';

it('says that a real estate has no shares only in its own result', async () => {
  signIn();
  await openScreen(YetkiliTasinmazSorgulaComponent);
  await answer('GetirIlTumLUMO', { success: true, data: [{ ID: 1, Ad: 'Ankara' }] });
  await choose(key(7), 'Ankara');
  await answer('GetirIlceByIlID', { success: true, data: [{ ID: 2, Ad: 'Çankaya' }] });
  await choose(key(8), 'Çankaya');
  await answer('GetirMahalleByKurumID', { success: true, data: [{ ID: 3, Ad: 'Ballıbahçe' }] });
  await choose(key(9), 'Ballıbahçe');
  await answer('GetirAdaNumaralari', { success: true, data: ['101'] });
  await choose(key(10), '101');
  await answer('GetirParselNumaralari', { success: true, data: ['7', '8'] });
  const parts = 'GetirBagimsizBolumDmhveAnatasinmaz';

  await choose(key(11), '7');
  await answer(parts, { success: true, data: { anatasinmaz: [{ ID: 30 }] } });
  await press(key(14));
  await answer('GetirTasinmazIDDen', { success: true, data: {} });
  expect(text()).toContain(none);

  await press('app_ortak_giderlere_katilim_payi_terkini_html_17');
  await choose(key(11), '8');
  const unit = { ID: 41, BagimsizBolum: { No: '2' } };
  await answer(parts, { success: true, data: { bb: [unit], anatasinmaz: [{ ID: 31 }] } });
  await press(key(14));
  await type('app_liste_ts_1', 'yok');
  field('app_liste_ts_1').form?.dispatchEvent(new Event('submit'));
  await settle();
  expect(text()).toContain('app_liste_ts_21');
  expect(text()).not.toContain(none);
});
