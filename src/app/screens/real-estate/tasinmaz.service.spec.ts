import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatButtonHarness } from '@angular/material/button/testing';
import { MatDialogHarness } from '@angular/material/dialog/testing';
import { TranslateService } from '@ngx-translate/core';
import type { Content, TDocumentDefinitions } from 'pdfmake/interfaces';
import { environment } from '../../../environments/environment';
import { fakeLogos } from '../../../testing/logos';
import { AktifKullaniciModel, KurumModel, PortalAdi } from '../../core/aktif-kullanici.model';
import { CihazService } from '../../core/device/cihaz.service';
import { GlobalService } from '../../core/global.service';
import { MessageService } from '../../core/messages/message.service';
import { RootComponent } from '../../root.component';
import { RandevuBelgeVerisi } from './documents/appointment';
import { DocumentPipeline } from './documents/document-pipeline';
import { TasinmazService } from './tasinmaz.service';

const titleRecord = {
  Tip: 'AnaTasinmaz',
  Mahalle: 'Kale',
  Hissedar: [{ ID: '71', MalikOzetBilgi: '1/4) Elif Sarıdal KN:90000010178' }],
  ...{ TasinmazEklenti: [], TasinmazMuhdesat: [], TasinmazTeferruat: [], HisseRehin: [] },
  ...{ TasinmazSerhBeyanlar: [], HisseSerh: [] },
};

function setUp(portal: PortalAdi = PortalAdi.Vatandas, kurum: KurumModel | null = null) {
  fakeLogos();
  vi.spyOn(TestBed.inject(DocumentPipeline), 'prepare').mockReturnValue();
  const global = TestBed.inject(GlobalService);
  global.aktifKullanici = { Portal: portal, Kurum: kurum, Ad: 'İrem' } as AktifKullaniciModel;
  global.genelParametreler = [
    { KOD: 'OdemeGecerlilikGunSayisi', DEGER: '1', GUNCELLEME_TARIHI: '' },
  ] as typeof global.genelParametreler;
  const page = TestbedHarnessEnvironment.documentRootLoader(TestBed.createComponent(RootComponent));
  const http = TestBed.inject(HttpTestingController);
  const take = (operation: string) =>
    http.expectOne(`${environment.apihost}/genel/api/${operation}`);
  return {
    service: TestBed.inject(TasinmazService),
    shown: vi.spyOn(TestBed.inject(DocumentPipeline), 'show').mockReturnValue(),
    http,
    take,
    agree: async (before?: () => void) => {
      const text = 'app_tasinmaz_service_ts_3';
      await (await page.getHarness(MatButtonHarness.with({ text }))).click();
      before?.();
      take('GenereteIDforFile').flush({ success: true, data: '12345678' });
    },
    dialogs: () => page.getAllHarnesses(MatDialogHarness),
    /** The text of the document that was sent to the server. */
    registered: () => {
      const { file_data, uuid } = take('GenerateFile').request.body as Record<string, string>;
      expect(uuid).toBe('12345678');
      return file_data;
    },
  };
}

it('asks first, then registers and shows the title record of a real estate', async () => {
  const { service, agree, take, registered, shown, http } = setUp();
  service.onConfirmInformation(7, 0, undefined, true, true);
  http.expectNone(() => true);
  await agree();
  const asked = take('GetirTapuBilgiTasinmazIcinByTasinmazID');
  expect(asked.request.body).toEqual({ zeminID: 7, islemID: null, allTakyidat: true });
  asked.flush({ success: true, data: titleRecord });
  const text = registered();
  expect(text).toContain('"1/4) Elif Sarıdal "');
  expect(text).toContain(`{"text":"${location.origin}","bold":true}`);
  const [{ docDefinition, file_uuid }] = shown.mock.lastCall ?? [{}];
  expect([JSON.stringify(docDefinition), file_uuid]).toEqual([text, '12345678']);
});

it('says why a title record cannot be had, and makes no document', async () => {
  const { service, agree, take, dialogs, shown } = setUp();
  service.onConfirmInformation(7);
  await agree();
  const message = 'Bu taşınmazın kaydını yalnız malikleri ve yetki verdikleri kişiler görebilir.';
  take('GetirTapuBilgiTasinmazIcinByTasinmazID').flush({ success: false, message });
  expect(await (await dialogs())[0]?.getText()).toContain(message);
  expect(shown).not.toHaveBeenCalled();
});

it('makes no document of a record that came in part', async () => {
  const { service, agree, take, http, shown } = setUp();
  const failed = vi.spyOn(TestBed.inject(MessageService), 'showError');
  service.onConfirmInformation(7);
  await agree();
  const data = { ...titleRecord, HisseRehin: undefined };
  take('GetirTapuBilgiTasinmazIcinByTasinmazID').flush({ success: true, data });
  expect(failed).toHaveBeenCalledWith('app_dosya_goruntuleme_ts_3');
  expect(shown).not.toHaveBeenCalled();
  http.expectNone(() => true);
});

it.each([
  ['today', 0, true],
  ['yesterday', 25, false],
])('shows appraisers what they paid for %s', async (_, hours, valid) => {
  const { service, agree, take, registered, shown } = setUp(PortalAdi.Degerlemeci);
  const saved = vi.spyOn(TestBed.inject(CihazService), 'downloadFile').mockResolvedValue(true);
  const OdemeTarihi = new Date(Date.now() - hours * 3_600_000).toISOString();
  const OdemeBilgi = [{ DekontNo: null, TahakkukDurum: 'Odendi', OdemeTarihi }];
  const DegerlemeciOdemeBilgisi = [{ OdemeBilgi: [] }, { OdemeBilgi }];
  service.onConfirmInformation(7, null, 9, true);
  await agree();
  const data = { ...titleRecord, DegerlemeciOdemeBilgisi };
  take('GetirTapuBilgiTasinmazIcinByTasinmazID').flush({ success: true, data });
  const text = registered() ?? '';
  expect(text.includes('Elif Sarıdal')).toBe(valid);
  expect(text.includes('ÜCRET ÖDENMESİ YAPILMAMIŞ')).toBe(!valid);
  expect(text.includes('Taşınmaz Kimlik No: 7')).toBe(!valid);
  expect(shown).not.toHaveBeenCalled();
  const [file, name] = saved.mock.lastCall ?? [];
  expect([await (file as Blob).text(), name]).toEqual([text, expect.stringMatching(/\.json$/)]);
});

it('asks again how long a payment is valid, and makes no document without an answer', async () => {
  const { service, agree, take, registered } = setUp(PortalAdi.Degerlemeci);
  const global = TestBed.inject(GlobalService);
  const data = global.genelParametreler;
  global.genelParametreler = undefined;
  const answerParameters = (answer: object) => () => {
    take('GetirGenelParametrelerByPortal').flush(answer);
  };
  service.onConfirmInformation(7);
  await expect(agree(answerParameters({ success: false }))).rejects.toThrow('GenereteIDforFile');

  service.onConfirmInformation(7);
  await agree(answerParameters({ success: true, data }));
  const OdemeBilgi = [{ TahakkukDurum: 'Odendi', OdemeTarihi: new Date().toISOString() }];
  take('GetirTapuBilgiTasinmazIcinByTasinmazID').flush({
    success: true,
    data: { ...titleRecord, DegerlemeciOdemeBilgisi: [{ OdemeBilgi }] },
  });
  expect(registered()).toContain('Elif Sarıdal');
});

it('cuts identity numbers off owners, except for institutions that ask for them', () => {
  const { service } = setUp();
  const cut = (text?: string) => service.MalikOzetBilgiDuzenle(text);
  expect(cut('1/4) AKNUR Sarı KN:1')).toBe('1/4) AKNUR Sarı ');
  expect(cut('1/4) Elif kn 1')).toBe('1/4) Elif ');
  expect([cut('1/4) Elif'), cut()]).toEqual(['1/4) Elif', '']);
  service.showTcknVknOnTakyidat = true;
  expect(cut('Elif KN:1')).toBe('Elif ');
  setUp(PortalAdi.Kurum, new KurumModel(1, 'Belediye', '2'));
  expect(cut('Elif KN:1')).toBe('Elif KN:1');

  const owner = service.hisseSerhMalikOzetBilgiAyristir;
  const summaries = ['1/4) Hasan Kiremitçi (Usta) : KN:1', '1/4) Elif', 'Elif', null];
  expect(summaries.map(owner)).toEqual([' Hasan Kiremitçi (Usta) ', ' Elif', '-', '-']);
});

it('prints the rows of a list, or that there are none', async () => {
  const { service, agree, registered, dialogs } = setUp();
  service.onConfirmPrint([], 0, true);
  const [notice] = await dialogs();
  expect(await notice?.getText()).toContain('app_tasinmaz_service_ts_5');
  await notice?.close();

  service.onConfirmPrint([], 0, false, undefined, 'Liste', [], 'Kaydınız yok.');
  await agree();
  expect(registered()).toContain('Kaydınız yok.');

  service.onConfirmPrint([{ zeminId: 7, il: 'Ankara' }], 1, false);
  await agree();
  const text = registered() ?? '';
  expect(text).toContain('"TAŞINMAZ LİSTESİ"');
  expect(text.match(/"11\.1%"/g)).toHaveLength(9);
  const cells = [7, '', 'Ankara', '', '', '', '0', '', ''];
  expect(text).toContain(
    JSON.stringify(cells.map((value) => ({ text: value, alignment: 'center' }))),
  );
});

it('translates the keys of a prepared table, each where it stands first', async () => {
  const { service, agree, registered } = setUp();
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('tr', { baslik_1: '$& "Ad"', baslik_2: 'Soyad' });
  translate.use('tr');
  const body = [['baslik_1', 'baslik_1', 'baslik_2', 'x baslik_1'].map((text) => ({ text }))];
  service.onConfirmPrint([{}], 1, true, undefined, 'Kişiler', body, '', ['baslik_1']);
  await agree();
  const { content } = JSON.parse(registered() ?? '') as { content: Content[] };
  const [table] = content.filter((part) => typeof part === 'object' && 'table' in part);
  expect(table).toMatchObject({
    table: {
      widths: ['25.0%', '25.0%', '25.0%', '25.0%'],
      body: [['$& "Ad"', 'baslik_1', 'baslik_2', 'x baslik_1'].map((text) => ({ text }))],
    },
  });
});

it('prints an appointment, and on its first page how many pages there are', async () => {
  const { service, agree, registered, shown } = setUp();
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('tr', { yonetim_print_service_ts_8: 'Toplam {{pageCount}} sayfa' });
  translate.use('tr');
  const data = { randevuSiraNo: '1402', soyad: 'SARIDAL' } as RandevuBelgeVerisi;
  service.createRandevuPdf(data);
  await agree();
  expect(registered()).toContain('{"text":"Randevu Sıra No: ","bold":true},"1402"');
  const { header } = (shown.mock.lastCall?.[0].docDefinition ?? {}) as TDocumentDefinitions;
  const above = (page: number) =>
    typeof header === 'function' ? header(page, 3, {} as never) : undefined;
  expect([above(1), above(2)]).toEqual([expect.objectContaining({ text: 'Toplam 3 sayfa' }), null]);
});
