import { ApiCevabi } from './records';
import { IdariBirimKaydi } from './records-land';

/** The land registry's own numbers, which are not those of the number plates. */
const provinces = `23 ADANA, 24 ADIYAMAN, 25 AFYONKARAHİSAR, 26 AĞRI, 90 AKSARAY, 27 AMASYA,
28 ANKARA, 29 ANTALYA, 97 ARDAHAN, 30 ARTVİN, 31 AYDIN, 32 BALIKESİR, 96 BARTIN, 94 BATMAN,
91 BAYBURT, 104 BERLİN, 33 BİLECİK, 34 BİNGÖL, 35 BİTLİS, 36 BOLU, 37 BURDUR, 38 BURSA,
39 ÇANAKKALE, 40 ÇANKIRI, 41 ÇORUM, 42 DENİZLİ, 43 DİYARBAKIR, 103 DÜZCE, 44 EDİRNE, 45 ELAZIĞ,
46 ERZİNCAN, 47 ERZURUM, 48 ESKİŞEHİR, 49 GAZİANTEP, 50 GİRESUN, 51 GÜMÜŞHANE, 52 HAKKARİ,
53 HATAY, 98 IĞDIR, 54 ISPARTA, 56 İSTANBUL, 57 İZMİR, 68 KAHRAMANMARAŞ, 100 KARABÜK, 92 KARAMAN,
58 KARS, 59 KASTAMONU, 60 KAYSERİ, 93 KIRIKKALE, 61 KIRKLARELİ, 62 KIRŞEHİR, 101 KİLİS,
63 KOCAELİ, 64 KONYA, 65 KÜTAHYA, 66 MALATYA, 67 MANİSA, 69 MARDİN, 55 MERSİN, 70 MUĞLA, 71 MUŞ,
72 NEVŞEHİR, 73 NİĞDE, 74 ORDU, 102 OSMANİYE, 75 RİZE, 76 SAKARYA, 77 SAMSUN, 78 SİİRT, 79 SİNOP,
80 SİVAS, 85 ŞANLIURFA, 95 ŞIRNAK, 81 TEKİRDAĞ, 82 TOKAT, 83 TRABZON, 84 TUNCELİ, 86 UŞAK, 87 VAN,
99 YALOVA, 88 YOZGAT, 89 ZONGULDAK`;

const answer: Required<Pick<ApiCevabi<IdariBirimKaydi[]>, 'success' | 'data'>> = {
  success: true,
  data: provinces.split(/,\s/).map((province) => {
    const [ID = '', Ad = ''] = province.split(' ');
    return { ID, Ad };
  }),
};

/** Every call returns the same object, so sort a copy of its list. */
export const IlTablosu = { getAllProvince: () => answer };
