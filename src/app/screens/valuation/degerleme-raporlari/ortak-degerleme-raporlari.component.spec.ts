import { TestBed } from '@angular/core/testing';
import { messages } from '../../../../testing/messages';
import { openScreen, signIn } from '../../../../testing/open';
import { answer } from '../../../../testing/server';
import { row } from '../../../../testing/shown';
import { press } from '../../../../testing/user';
import { serverRow } from '../../../../testing/valuation-rows';
import { DocumentPipeline } from '../../real-estate/documents/document-pipeline';
import { valuationPages } from '../valuation-pages';
import { OrtakDegerlemeRaporlariComponent } from './ortak-degerleme-raporlari.component';

it('hands a valuation report to the viewer, or says why there is none', async () => {
  const show = vi.spyOn(TestBed.inject(DocumentPipeline), 'show').mockReturnValue();
  const pressReport = (estate: string) =>
    press('app_ortak_degerleme_takip_component_ts_41', { within: row(estate) });
  signIn();
  await openScreen(OrtakDegerlemeRaporlariComponent, valuationPages.Vatandas.reports);
  const data = [serverRow('A', 1), serverRow('A', 2, { ZeminHisseID: 0 })];
  expect(await answer('GetirDegerlemeTalepbyDurum', { success: true, data })).toEqual({
    BasvuranTckn: '90000010178',
    Durum: 'Tamamlandı',
    FiltreData: null,
  });
  await press('app_ortak_degerleme_takip_component_ts_40');

  await pressReport('102');
  for (const reply of [
    { success: false, ErrorMessage: 'Hazır değil.' },
    { success: true },
    { success: true, data: { data: [] } },
    { success: true, data: { data: null } },
    { success: true, data: { data: [37, 255] } },
  ]) {
    await pressReport('101');
    expect(await answer('GetirTasinmazDegerlemeTalepRapor', reply)).toEqual({
      DegerlemeTalepId: 'A',
      tasinmazId: 101,
      hisseId: 201,
    });
  }
  expect(messages()).toEqual([
    'error: app_ortak_degerleme_raporlari_ts_2',
    'error: Hazır değil.',
    'error: app_ortak_degerleme_raporlari_ts_3',
    'error: app_ortak_degerleme_raporlari_ts_4',
    'error: app_ortak_degerleme_raporlari_ts_4',
  ]);
  expect(show.mock.calls).toEqual([[{ docDefinition: 'Jf8=', file_uuid: 132, base64Mu: true }]]);
});
