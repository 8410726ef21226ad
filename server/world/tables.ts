/** The tables of data/land, as their README describes them. References end in `Id`; people and organisations never share a number. */
export interface Tables {
  annexes: Annex[];
  annotations: Annotation[];
  applications: Application[];
  appointments: Appointment[];
  'appraiser-applications': AppraiserApplication[];
  'appraiser-authorities': AppraiserAuthority[];
  authorities: Authority[];
  'authority-requests': AuthorityRequest[];
  districts: District[];
  'document-requests': DocumentRequest[];
  estates: Estate[];
  fees: Fee[];
  holidays: Holiday[];
  memberships: Membership[];
  messages: Message[];
  mortgages: Mortgage[];
  neighbourhoods: Neighbourhood[];
  objections: Objection[];
  'office-hours': OfficeHours[];
  offices: Office[];
  organisations: Organisation[];
  outlines: Outline[];
  people: Person[];
  'project-documents': ProjectDocument[];
  projects: Project[];
  provinces: Province[];
  proxies: Proxy[];
  'registered-documents': RegisteredDocument[];
  registrations: Registration[];
  shares: Share[];
  'taken-hours': TakenHours[];
  tariffs: Tariff[];
  usage: Usage[];
  users: User[];
  'valuation-forms': ValuationForm[];
  valuations: Valuation[];
}

export type Portal = 'Vatandas' | 'Sirket' | 'Kurum' | 'Emlakci' | 'Degerlemeci' | 'Hatvox';

/** An entry of the registry's journal. */
export interface Yevmiye {
  islem?: string;
  tarih: Date;
  yevmiyeNo: number;
}

export interface Annex {
  id: number;
  tur: 'Eklenti' | 'Muhdesat' | 'Teferruat';
  tasinmazId: number;
  tip: string;
  tanim: string;
  adet: number | null;
  deger: number | null;
  birim: string | null;
  tesis: Yevmiye;
  terkin: Yevmiye | null;
  durum: string;
}

export interface Annotation {
  id: number;
  tur: 'Serh' | 'Beyan' | 'Irtifak';
  tasinmazId: number;
  hisseId: number | null;
  aciklama: string;
  lehtarId: number | null;
  islemYapilamaz: boolean;
  kurumIslemId: number | null;
  ustId: number | null;
  rehinId: number | null;
  tesis: Yevmiye | null;
  terkin: Yevmiye | null;
  durum: string;
}

export interface Application {
  id: number;
  siraNo: number;
  kanal: string;
  islemId: number;
  islemNo: number;
  basvuranId: number;
  kullaniciId: number | null;
  mudurlukId: number;
  tarih: Date;
  durum: number;
  hisseler: number[];
  belgeler: { belgeId: number; dosya: string; tarih: Date; boyut: number }[];
  /** The users who took the finished application off their own list. */
  kaldiranlar?: number[];
}

export interface Appointment {
  no: number;
  kisiId: number;
  adinaId: number | null;
  mudurlukId: number;
  tip: string;
  tarih: Date;
  durum: string;
  kayit: Date;
}

export interface AppraiserApplication {
  id: number;
  kullaniciId: number;
  mudurlukId: number;
  basvuruId: number;
  siraNo: number;
  islemNo: number;
  tarih: Date;
  hisseler: number[];
  iptal: Date | null;
}

export interface AppraiserAuthority {
  id: number;
  basvuruId: number;
  hisseId: number;
  verenKullaniciId: number;
  alanKullaniciId: number;
  baslangic: Date;
  bitis: Date;
  kaldirma: Date | null;
}

export interface Authority {
  id: number;
  /** 12 a proxy, 13 the buyer, 14 an estate agent, 20 a company's representative */
  tip: string;
  hisseId: number;
  verenId: number;
  alanId: number;
  takyidatGorebilir: boolean;
  basvuruYapabilir: boolean;
  baslangic: Date;
  bitis: Date;
  /** The day that the owner chose. On a phone west of Turkey, `bitis` falls on the day after it. */
  sonGun?: Date;
  kaldirma: Date | null;
  kaldirmaNedeni: string | null;
}

export interface AuthorityRequest {
  id: number;
  guid: string;
  emlakciId: number;
  kullaniciId: number;
  hisseId: number;
  tarih: Date;
  onay: Date | null;
  red: Date | null;
  belgeler: { ad: string; boyut: number }[];
}

export interface District {
  id: number;
  ilId: number;
  ad: string;
}

export interface DocumentRequest {
  id: number;
  kullaniciId: number;
  tip: number;
  tasinmazId: number;
  hisseId: number;
  rehinId: number | null;
  tarih: Date;
  basvuruId: number;
  siraNo: number;
  islemNo: number;
  iptal: Date | null;
}

export interface Estate {
  id: number;
  tip: 'AnaTasinmaz' | 'BagimsizBolum' | 'DaimiMustakilHak';
  ustId: number | null;
  mahalleId?: number;
  ada?: number | null;
  parsel?: number;
  nitelik: string;
  yuzolcum?: number | null;
  mevkii?: string | null;
  pafta?: string | null;
  cilt: number | null;
  sayfa: number | null;
  durum: string;
  oncekiIds?: number[];
  bagimsizBolum?: {
    zeminTip: string;
    blok: string | null;
    giris: string | null;
    kat: string;
    no: string;
    arsaPay: number;
    arsaPayda: number;
    brut: number;
    net: number;
  };
  daimiMustakilHak?: { id: number; baslangic: Date; bitis: Date; sureAciklama: string };
}

/** What a fee is for: an application, a document request, a valuation or an appraiser's application. */
export type FeeSource = 'basvuru' | 'belgeTalebi' | 'degerlemeTalebi' | 'degerlemeciBasvurusu';

export type FeeKind = 'TapuHarci' | 'DonerSermaye' | 'Degerleme' | 'EkDegerleme';

export interface Fee {
  id: number;
  kaynak: FeeSource;
  kaynakId: number;
  tur: FeeKind;
  tutar: number;
  eTahsilatNo: string;
  tarih: Date;
  sonOdeme: Date;
  odeme: Date | null;
  dekontNo: string | null;
}

export interface Holiday {
  herYil: string | null;
  tarih: Date | null;
  mudurlukId: number | null;
  ad: string;
  tip: string;
}

export interface Membership {
  id: number;
  kullaniciId: number;
  kurumId: number;
  birim: string;
  unvan: string | null;
  baslangic: Date;
  bitis: Date;
  silindi: boolean;
  roller: number[];
  /** What the institution typed for a member. The person's own contacts come first: see `contactsOf`. */
  iletisim?: Contacts;
}

export interface Message {
  id: number;
  kullaniciId: number;
  tarih: Date;
  metin: string;
  okundu: boolean;
  silindi: boolean;
  hata: string | null;
}

export interface Mortgage {
  id: number;
  tip: string;
  hisseId: number;
  alacaklilar: number[];
  borc: number;
  birim: string;
  faiz: string | null;
  derece: number;
  sira: number;
  vade: string | null;
  musterek: boolean;
  muteselsil: boolean;
  serbestDerece: boolean;
  aciklama: string | null;
  tesis: Yevmiye;
  terkin: Yevmiye | null;
  durum: string;
}

export interface Neighbourhood {
  id: number;
  ilceId: number;
  mudurlukId: number;
  ad: string;
  tip: string;
}

export interface Objection {
  id: number;
  talepId: number;
  kalemId: number;
  tip: number;
  aciklama: string;
  tarih: Date;
  sonuc: string | null;
}

export interface OfficeHours {
  tip: string;
  saatler: string[];
}

export interface Office {
  id: number;
  ilId: number;
  ilceId: number;
  /** 1 land registry, 2 archive, 3 maps, 4 cadastre, 99 licensed surveyors */
  kurumTip: string;
  ad: string;
  unvan: string;
  adres: string;
  telefon: string | null;
}

export interface Organisation {
  id: number;
  tur: string;
  unvan: string;
  vergiNo: string;
  mersisNo: string | null;
  ilceId: number;
  adres: string;
  telefon: string;
  eposta: string | null;
  temsilciler: number[];
  kurumTuru?: string | null;
  yetkiliIller?: number[] | null;
}

export interface Outline {
  tasinmazId: number;
  /** A closed ring, longitude before latitude. */
  sinir: [number, number][];
}

export interface Contacts {
  cep: string | null;
  sabitTel: string | null;
  eposta: string | null;
}

export interface Person extends Contacts {
  id: number;
  tcKimlikNo: string | null;
  ad: string;
  soyad: string;
  babaAd: string | null;
  adres: string;
  /** The surname in the population registry, where it differs. */
  nufusSoyad?: string;
}

export interface ProjectDocument {
  id: number;
  projeId: number;
  belgeTipi: number;
  duzenleyenTipi: number;
  tarih: Date;
  sayi: string;
  konu: string;
  aciklama: string | null;
  /** `aktarilan` below `boyut` is an upload that broke off. */
  dosya: { id: number; ad: string; boyut: number; aktarilan: number } | null;
}

export interface Project {
  id: number;
  tasinmazId: number;
  kurumId: number;
  kullaniciId: number;
  durum: number;
  aciklama: string;
  kayit: Date;
  redSayisi: number;
}

export interface Province {
  id: number;
  ad: string;
}

export interface Proxy {
  id: number;
  vekilId: number;
  muvekkilId: number;
  noterAdi: string;
  tarih: Date;
  yevmiyeNo: number;
}

export interface RegisteredDocument {
  id: number;
  kod: string;
  belge: unknown;
  /** The person or organisation for whom it was made. */
  kayitEdenId: number;
  /** Of a document that was paid for. */
  belgeTalebiId?: number;
  qrURL?: string | null;
}

export interface Registration {
  id: number;
  islem: 'Tesis' | 'Terkin';
  tip: string;
  kurumId: number;
  kullaniciId: number;
  borcluTip: string;
  borcluId: number;
  mirasciAdi: string | null;
  dosyaNo: string;
  borc: number;
  mudurlukId: number;
  hisseler: number[];
  basvuruId: number | null;
  siraNo: number | null;
  islemNo: number | null;
  basvuruTarihi: Date;
  yevmiye: Yevmiye | null;
  tesisId: number | null;
  /** 0 waits for its signature, 1 is open in the signing client, 2 failed, 3 journalled */
  imzaDurumu: 0 | 1 | 2 | 3;
  /** Opens the letter in the signing client. */
  islemKodu?: string;
  /** The stored letter. Those of the sample registrations are written on first use. */
  talepBelgeId?: number;
}

export interface Share {
  id: number;
  tasinmazId: number;
  /** "1" a person, "2" an organisation */
  malikTip: string;
  malikId: number;
  pay: number;
  payda: number;
  elbirligiNo: number | null;
  edinme: Yevmiye;
  terkin: Yevmiye | null;
  durum: string;
}

export interface TakenHours {
  mudurlukId: number;
  gun: Date;
  saatler: string[];
}

export interface Tariff {
  id: number;
  grupId: number;
  grupAdi: string;
  ad: string;
  ucret: number;
}

export interface Usage {
  kullaniciId: number;
  tarih: Date;
  ucretli: boolean;
  anaTasinmaz: number;
  bagimsizBolum: number;
  daimiHak: number;
  basarili: number;
  tasinmazYok: number;
  basarisiz: number;
}

/** One person in one portal, acting for an organisation or privately. */
export interface User {
  id: number;
  portal: Portal;
  kisiId: number;
  tuzelKisiId: number | null;
  portalPuani: 0 | 1 | 2 | null;
}

export interface ValuationForm {
  id: number;
  formId: number;
  kullaniciId: number;
  tasinmazId: number;
  tarih: Date;
  yanitlar: Record<string, unknown>;
  /** A sample without `icerik` is the file of its name in `data/land/form-documents`. */
  belgeler: { id: number; ad: string; kullaniciId: number; icerik?: Buffer }[];
}

export interface Valuation {
  id: number;
  talepNo: number;
  basvuruId: number;
  basvuranId: number;
  kullaniciId: number;
  malikId: number;
  tarih: Date;
  durum: string;
  hatvox: boolean;
  amac: string;
  vekaletId: number | null;
  firmaId: number | null;
  uzmanKullaniciId: number | null;
  kalemler: ValuationItem[];
  /** What the request wizard sent besides. The sample requests have none of it. */
  basvuru?: {
    /** The request letter, among the registered documents. */
    belgeId: number;
    talepTipi: string;
    basvuran: ValuationContact;
    malik: ValuationContact;
    onayFormu: { ad: string; boyut: number } | null;
  };
}

export interface ValuationContact {
  sabitTel: string;
  cep: string;
  eposta: string;
  adres: string;
}

export interface ValuationItem {
  id: number;
  hisseId: number;
  tarifeId: number;
  brut: number;
  net: number;
  aciklama: string;
  rapor: { tarih: Date; deger: number } | null;
}
