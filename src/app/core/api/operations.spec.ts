import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable } from 'rxjs';
import { environment } from '../../../environments/environment';
import { CaptchaService } from './captcha.service';
import { DegerlemeciService } from './degerlemeci.service';
import { EmlakciService } from './emlakci.service';
import { GenelService } from './genel.service';
import { IcerikSorguModel, IcerikTur } from './icerik-sorgu.model';
import { IcerikYonetimService } from './icerik-yonetim.service';
import { KurumService } from './kurum.service';
import { ProxyService } from './proxy.service';
import { YonetimService } from './yonetim.service';

const inject = TestBed.inject.bind(TestBed);

beforeEach(() => {
  vi.spyOn(window, 'scrollTo').mockReturnValue();
});

/** What goes over the wire for a call. Field order counts, and what isn't sent isn't there. */
function sent(call: () => Observable<unknown>) {
  call().subscribe();
  const { request } = TestBed.inject(HttpTestingController).expectOne(() => true);
  const address = request.urlWithParams.replace(environment.apihost, '');
  return [request.method, address, request.serializeBody()];
}

const row = { ID: 7 };
const user = {
  kullaniciId: 1,
  unvan: 'u',
  birim: 'b',
  kurumId: 2,
  email: 'e',
  gsm: 'g',
  phone: null,
  kkId: 3,
  yetkiBaslangic: 'x',
  yetkiBitis: 'y',
};

describe('posts to the general area', () => {
  it.each<[string, (genel: GenelService) => Observable<unknown>, string]>([
    // left out: the default. Null: null
    [
      'GetAktifKullanicininSmsLog',
      (genel) => genel.GetAktifKullanicininSmsLog(),
      '{"okundu":null,"silindi":null,"sayfadakiKayitSayisi":8,"sayfaNo":1,"aramaMetni":"","sort":""}',
    ],
    [
      'GetAktifKullanicininSmsLog',
      (genel) => genel.GetAktifKullanicininSmsLog(5, 2, 'a', 'orderByTarihDesc', 0, 1),
      '{"okundu":0,"silindi":1,"sayfadakiKayitSayisi":5,"sayfaNo":2,"aramaMetni":"a","sort":"orderByTarihDesc"}',
    ],
    [
      'GetirKurum',
      (genel) => genel.GetirKurum(6),
      '{"IlID":6,"IlceID":0,"IslemID":0,"IslemTip":"Tapu"}',
    ],
    ['GetirIlceByIlID', (genel) => genel.GetirIlceByIlID(6), '{"ilID":6,"PageName":null}'],
    [
      'YetkiVerdigimTasinmazlar',
      (genel) => genel.GetirYetkiVerdigimTasinmazlar(),
      '{"sayfaNo":null,"sayfadakiKayitSayisi":null}',
    ],
    [
      'GetirTapuBilgiTasinmazIcinByTasinmazID',
      (genel) => genel.GetirTapuBilgiTasinmazIcinByTasinmazID(12),
      '{"zeminID":12,"islemID":null,"allTakyidat":false}',
    ],
    [
      'BelgeSorgula',
      (genel) => genel.BelgeSorgula(0, 3, 2, 8, 'a'),
      '{"belgeTip":0,"odemeDurum":3,"page":2,"pageSize":8,"aramaMetni":"a","VKN":0}',
    ],
    [
      'GetirIslemBelgeList',
      (genel) => genel.GetirIslemBelgeList('0101'),
      '{"IslemTip":"0101","Limit":8,"Offset":0,"Search":""}',
    ],

    // arguments that stand in another order
    [
      'LihkabSorgulaAsync',
      (genel) => genel.LihkabSorgulaAsync('a', 'b'),
      '{"MersisNo":"b","KimlikNo":"a"}',
    ],
    [
      'AktifKullanicininTasinmazlari',
      (genel) => genel.AktifKullanicininTasinmazlari('beyantesis'),
      '{"sayfadakiKayitSayisi":8,"sayfaNo":1,"aramaMetni":"","filter_type":"beyantesis"}',
    ],
    [
      'GetirTasinmazByKimlikNo',
      (genel) => genel.GetirTasinmazByKimlikNo('Hepsi', true, 'k', 16, 2, 'a'),
      '{"KimlikNo":"k","sayfadakiKayitSayisi":16,"sayfaNo":2,"aramaMetni":"a","hacizTesisMi":false,"logla":true,"tapuBolumDurum":"Hepsi"}',
    ],
    [
      'GetirBagimsizBolumDmhveAnatasinmaz',
      (genel) => genel.GetirBagimsizBolumDmhveAnatasinmaz(undefined, 1, '2', '3'),
      '{"logla":false,"mahalleID":1,"adaNo":"2","parselNo":"3","aktif":true,"pasif":false}',
    ],
    [
      'GetirBasvuruListByVergiKimlikNoAndTarih',
      (genel) =>
        genel.GetirBasvuruListByVergiKimlikNoAndTarih('1', '2', 3, 4, '5', 6, 7, 8, 9, 10, 11),
      '{"BasvuruAlindi":6,"IslemDevamEdiyor":7,"IslemTamamlandi":8,"IslemIptalEdildi":9,"BasvuruIptalEdildi":10,"page":3,"pageSize":4,"vkn":"1","tarih":"2","aramaMetni":"5","islemTipi":11}',
    ],
    [
      'DegerlemeciTalepTasinmazSorgu',
      (genel) =>
        genel.DegerlemeciTalepTasinmazSorgu({
          _sayfaNo: 1,
          _sayfadakiKayitSayisi: 100000,
          SorguTip: 1,
          mahalleID: 2,
          adaNo: '3',
          parselNo: '4',
          KimlikNo: '5',
          mersisNO: null,
          aramaMetni: '',
          temsilciTCKN: null,
          bbNo: 6,
        }),
      '{"SorguTip":1,"mahalleID":2,"adaNo":"3","parselNo":"4","KimlikNo":"5","sayfaNo":1,"sayfadakiKayitSayisi":100000,"mersisNO":null,"aramaMetni":"","temsilciTCKN":null,"bbNo":6}',
    ],

    // JSON in a text, and beside it lists and records as they are
    [
      'getSerhBeyanliHisseIds',
      (genel) => genel.getSerhBeyanliHisseIds([1, 2]),
      '{"hisseIds":"[1,2]"}',
    ],
    [
      'getBasvusuVarmiControl',
      (genel) => genel.getBasvusuVarmiControl([1, 2]),
      '{"hisseIds":[1,2]}',
    ],
    ['GetirIslemTip', (genel) => genel.GetirIslemTip(4), '{"turID":"4"}'],
    [
      'GetirKullaniciYetkiListByKullaniciId',
      (genel) => genel.GetirKullaniciYetkiListByKullaniciId('90'),
      String.raw`{"KullaniciID":"\"90\""}`,
    ],
    [
      'HacizTerkini',
      (genel) => genel.HacizTerkini(row, row, row, null),
      String.raw`{"hacizIslemiTerkin":"{\"ID\":7}","terkinIslemi":"{\"ID\":7}","tesisIslemi":"{\"ID\":7}","eImza":"null"}`,
    ],
    [
      'GetirBilgiListesi',
      (genel) => genel.GetirBilgiListesi('010111', '1', 'servis'),
      '{"islemtipi":"010111","bolum":"1","giristuru":"servis","bilgi_data":null}',
    ],
    [
      'GetirBilgiListesi',
      (genel) => genel.GetirBilgiListesi('010111', '1', 'servis', {}),
      '{"islemtipi":"010111","bolum":"1","giristuru":"servis","bilgi_data":"{}"}',
    ],
    [
      'GuncelleRandevu',
      (genel) => genel.IptalRandevu(row, 't'),
      '{"randevu_data":{"ID":7},"randevu_tarih":"t"}',
    ],
    ['GenerateFile', (genel) => genel.GenerateFile('{}', 'kod'), '{"file_data":"{}","uuid":"kod"}'],

    // no field around the argument
    [
      'DegerlemeTalepPasifEt',
      (genel) =>
        genel.DegerlemeTalebiIptal({
          BasvuruID: 1,
          DegerlemeDurumu: 'İptal',
          DegerlemeTalepNo: 2,
          DurumKod: null,
        }),
      '{"BasvuruID":1,"DegerlemeDurumu":"İptal","DegerlemeTalepNo":2,"DurumKod":null}',
    ],
  ])('%s', (operation, call, body) => {
    expect(sent(() => call(inject(GenelService)))).toEqual([
      'POST',
      `/genel/api/${operation}`,
      body,
    ]);
  });
});

it.each<[string, string, () => Observable<unknown>, string | null]>([
  ['GET', '/genel/api/userdata', () => inject(GenelService).getUserData(), null],
  [
    'GET',
    '/genel/api/GetirMimariProjeReddedilenBelgeler',
    () => inject(GenelService).MimariProjeReddedilenBelgeler(),
    null,
  ],
  [
    'GET',
    `${location.protocol}//${location.hostname}:8080/proxy/wms?prm=a+b/c=`,
    () => inject(ProxyService).WmsProxy('a+b/c='),
    null,
  ],
  [
    'POST',
    '/resumable/upload',
    () => inject(GenelService).ResumableUpload('ad', 5, [0, 255]),
    '{"name":"ad","uploadedBytes":5,"arr":[0,255]}',
  ],
  [
    'POST',
    '/eimza/eImzaGonder',
    () => inject(GenelService).eImzaEkleveIslemKoduGetir('k'),
    '{"islemKodu":"k"}',
  ],
  ['POST', '/yonetim/api/MenuGetir', () => inject(IcerikYonetimService).getMenu(), 'null'],
  [
    'POST',
    '/yonetim/api/IcerikGetir',
    () => inject(IcerikYonetimService).getContents(new IcerikSorguModel(IcerikTur.New, 0, 0, '')),
    '{"IcerikTurID":3,"Offset":0,"Limit":0,"Search":"","Aktif":true,"Pinned":false}',
  ],
  [
    'POST',
    '/kurum/api/KurumaAitLehtariOlduguTasinmazlar',
    () => inject(KurumService).KurumLehtariOlduguTasinmazlari(8, 1, 4, 'a'),
    '{"sayfadakiKayitSayisi":8,"sayfaNo":1,"lehtarTipi":4,"aramaMetni":"a"}',
  ],
  [
    'POST',
    '/yonetim/GetirKurumKullaniciByYetki',
    () => inject(YonetimService).KurumKullaniciSorgulaByYetki(1, 2),
    '{"rolID":2,"silindi":1}',
  ],
  [
    'POST',
    '/yonetim/KurumKullaniciYetkiGuncelle',
    () => inject(YonetimService).KurumKullaniciYetkiGuncelle(user, [4], []),
    '{"KullaniciID":1,"unvan":"u","birim":"b","kurumID":2,"email":"e","gsm":"g","phone":null,"ID":3,"yetkiBaslangic":"x","yetkiBitis":"y","eklenenRoller":"[4]","silinenRoller":"[]"}',
  ],
  [
    'POST',
    '/emlakci/api/YetkiTalepEt',
    () => inject(EmlakciService).YetkiTalepEt([row]),
    `{"selectedItemList":[{"ID":7}],"apihost":"${environment.apihost}"}`,
  ],
  [
    'POST',
    '/api/get_file_data',
    () => inject(CaptchaService).GetFiledata('kod', 'u', 'a'),
    '{"file_code":"kod","refresh":"u","answer":"a"}',
  ],
  [
    'POST',
    '/degerlemeci/api/GetirBasvuruListDegerlemeci',
    () => inject(DegerlemeciService).GetirBasvuruTakipDegerlemeci(),
    '{"page":1,"pageSize":8,"odemeDurum":2}',
  ],
  [
    'POST',
    '/degerlemeci/api/GetirTasinmazDegerlemeBilgiFormu',
    () => inject(DegerlemeciService).GetirTasinmazDegerlemeBilgiFormu(-1, 5),
    '{"islemKodu":5}',
  ],
  [
    'POST',
    '/degerlemeci/api/KaydetTasinmazDegerlemeForm',
    () => inject(DegerlemeciService).KaydetTasinmazDegerlemeForm([], null),
    '{"form":"[]","files":null,"TasinmazID":null}',
  ],
])('asks %s %s', (method, address, call, body) => {
  expect(sent(call)).toEqual([method, address, body]);
});

it('returns the built-in provinces, always as the same list', () => {
  const answers: unknown[] = [];
  const genel = inject(GenelService);
  genel.GetirIlTum().subscribe(({ success, data }) => {
    expect([success, new Set(data.map(({ ID }) => ID)).size]).toEqual([true, 82]);
    expect(data[15]).toEqual({ ID: '104', Ad: 'BERLİN' });
    answers.push(data);
  });
  genel.GetirIlTum().subscribe(({ data }) => answers.push(data));
  expect(answers).toHaveLength(2);
  expect(answers[0]).toBe(answers[1]);
  inject(HttpTestingController).verify();
});

it.each([
  ['5990000105', '0599 000 01 05'],
  ['5990', '0599 0'],
  [599, '0599'],
  ['', ''],
])('writes %s into a mask', (value, text) => {
  expect(inject(GenelService).format('0XXX XXX XX XX', value)).toBe(text);
});

it('puts both logos into a document, and a white dot for one that is missing', () => {
  const draw = vi.fn();
  const sizes: unknown[] = [];
  const context = { drawImage: draw, fillRect: vi.fn() };
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(context as never);
  vi.spyOn(HTMLCanvasElement.prototype, 'toDataURL').mockImplementation(function (
    this: HTMLCanvasElement,
  ) {
    sizes.push([this.width, this.height]);
    return `data:${sizes.length}`;
  });
  const logo = new Image();
  logo.id = 'morvela_logo';
  Object.defineProperties(logo, { naturalWidth: { value: 127 }, naturalHeight: { value: 35 } });
  document.body.append(logo);

  const definition = { images: { barcode_img: 'qr', veno_img: 'old' } };
  expect(inject(GenelService).GeneratePdf(definition)).toBe(definition);
  expect(definition.images).toEqual({
    barcode_img: 'qr',
    veno_img: 'data:1',
    morvela_img: 'data:2',
  });
  expect(sizes).toEqual([
    [1, 1],
    [127, 35],
  ]);
  expect(draw.mock.calls).toEqual([[logo, 0, 0]]);
  logo.remove();
  vi.restoreAllMocks();
});

it('shows pictures that came as bytes, and leaves the others to their address', () => {
  const site = inject(IcerikYonetimService);
  const [withBytes] = site.settingGorselUrl({ GorselUrl: 'a.jpg', GorselData: { data: [255, 0] } });
  expect(withBytes?.GorselUrl).toBe('data:image/jpg;base64,/wA=');
  const named = { GorselUrl: 'b.jpg' };
  expect(site.settingGorselUrl([named])[0]).toBe(named);
  expect(site.settingGorselUrl(null)).toBeNull();
  expect(site.getImageUrl(named)).toBe(
    `${environment.apihost}/yonetim/api/GetImageStream?fileName=b.jpg`,
  );
  expect(site.getImageUrl({})).toBeNull();
});
