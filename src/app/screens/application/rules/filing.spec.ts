/*
 * Tests the two results of a confirmed draft: the request that files it and the PDF that prints
 * it. Both start from `sale`, a complete draft with three shares on two estates, and each case
 * overrides only the fields it is about. The PDF is checked as data, by the position of its blocks
 * and the texts in them.
 */
import { AktifKullaniciModel, KurumModel } from '../../../core/aktif-kullanici.model';
import { applicantRows, pdfOlustur } from './application-pdf';
import { getTarafSMSBilgi, hazirlaBasvuruKaydet } from './basvuru-verisi';
import { Draft, FilledField } from './draft';
import { Share } from './share';

/**
 * Months count from zero, so this is 5 March.
 */
const now = new Date(2024, 2, 5, 12);
/**
 * Holds only the fields that the tested code reads, hence the cast. Its office 12 is the one that
 * `sale` applies to.
 */
const share = (zeminId: number, zeminHisseId: number) =>
  ({ zeminId, zeminHisseId, kurumId: 12, yuzolcum: 1234.5, malikOzetBilgi: '1/1) Elif' }) as Share;
const filled = (aciklama: string, value: string, grupid = 1): FilledField => ({
  bilgiadi: aciklama,
  aciklama,
  grupid,
  value,
});
const party = (formData: FilledField[], item: Share | null = null, TarafSecimi = '13') => ({
  item,
  TarafSecimi,
  formData,
});

/**
 * Neither applicant fields nor parties are set, so the tests that need them add their own.
 */
const sale: Draft = {
  user: new AktifKullaniciModel(
    7,
    'Elif',
    'Sarıdal',
    '90000010178',
    'Vatandas',
    new KurumModel(1, 'Belediye', ''),
    '5320001122',
  ),
  portal_tip: 'vatandas',
  tur: { ID: 1, turKOD: 'Tapu', turADI: 'Tapu' },
  islem: { ID: 101, KOD: '0101', ADI: 'Satış', tasinmazsecimsekli: 1, UYGULAMA_ISLEM_ID: 7001 },
  islemTuruAd: 'Tapu/Satış',
  islemAciklamasi: '',
  yetki_tip: 11,
  selectedItemList: [share(1, 10), share(2, 20), share(1, 11)],
  tasinmazsizAciklama: '',
  kurumBilgileri: {
    ID: '12',
    Adi: 'Konak',
    Telefon: null,
    Adres: null,
    ilAdi: 'İZMİR',
    KurumTip: '1',
    IlceRef: 0,
  },
  applicant: { servis: [], kullanici: [] },
  parties: [],
  partyCode: '1311',
  files: [],
  agreement: { title: 'Sözleşme', text: 'Kabul ederim.' },
};
/**
 * The literal type is needed because a plain number wouldn't fit the union of choices.
 */
const described = { ...sale.islem, tasinmazsecimsekli: 3 as const };

describe('the request of an application', () => {
  it('groups the shares by real estate, in the order of selection', () => {
    expect(hazirlaBasvuruKaydet(sale, [], now).TasinmazHisseList.TasinmazHisse).toEqual([
      { TasinmazID: 1, HisseIDList: { HisseID: [10, 11] } },
      { TasinmazID: 2, HisseIDList: { HisseID: [20] } },
    ]);
  });

  // Replaces single fields of the office and keeps the rest. Office 13 differs from the shares' 12
  // and sets the flag, but not together with `described`, where the shares don't count. The last
  // case joins '0101', 11 and an empty party code to '010111'.
  const office = (differs: object) => ({ kurumBilgileri: { ...sale.kurumBilgileri, ...differs } });
  it.each<[Partial<Draft>, object]>([
    [{}, { YetkiTalebiIleYapilanIslemMi: 0, IslemTanimID: 1, KurumTip: 'Bolge_Mudurlugu' }],
    [office({ ID: 13, KurumTip: '99' }), { YetkiTalebiIleYapilanIslemMi: 1, KurumTip: 'Lihkab' }],
    [office({ KurumTip: '4' }), { KurumTip: 'Kadastro_Mudurlugu' }],
    [{ ...office({ ID: 13 }), islem: described }, { YetkiTalebiIleYapilanIslemMi: 0 }],
    [{ tur: { ...sale.tur, turKOD: 'Kadastro' } }, { IslemTanimID: 7001, IslemTip: 'Kadastro' }],
    [{ portal_tip: 'kurum' }, { BasvuranAd: 'Belediye / ', BasvuranSoyad: 'Elif Sarıdal' }],
    [{ portal_tip: 'emlakci' }, { BasvuranAd: 'Elif', BasvuranEmlakciMi: 1 }],
    [{ partyCode: '' }, { IslemTipKodu: '010111' }],
  ])('has the right header in case %#', (differs, header) => {
    expect(hazirlaBasvuruKaydet({ ...sale, ...differs }, [], now).Basvuru).toMatchObject(header);
  });

  // Group 2 lacks a phone, and group 0 is no real group although it has both values. Only the
  // buyer's group is left, once for each party that holds it.
  it('names as contacts only the groups with both an identity number and a phone', () => {
    const buyer = [filled('tcno', '1'), filled('telefon', '(532) 1')];
    const others = [filled('tcno', '2', 2), filled('tcno', '3', 0), filled('telefon', '3', 0)];
    const contact = { tcno: '1', telefon: '5321' };
    expect(getTarafSMSBilgi([party([...others, ...buyer]), party(buyer)])).toEqual([
      contact,
      contact,
    ]);
    expect(getTarafSMSBilgi([party(others)])).toBeNull();
  });
});

describe('the PDF of an application', () => {
  const contentOf = (differs: Partial<Draft>) =>
    pdfOlustur({ ...sale, ...differs }, [], [], now).content;
  // Collects the `text` values in order from the JSON, each up to its first quote or comma.
  // Backslashes stay escaped, so one in the PDF shows up as two here.
  const texts = (block: unknown) =>
    [...JSON.stringify(block).matchAll(/"text":"?([^",]*)/g)].map(([, text]) => text);

  // Slots are counted from one. The first five are the date, the titles and the rules, and the
  // last three are the agreement's heading and text.
  it('keeps an empty slot for each block that has nothing to print', () => {
    const content = contentOf({ islem: described, parties: [party([])] });
    const filledSlots = content.flatMap((block, at) => (Object.keys(block).length ? [at + 1] : []));
    expect(filledSlots).toEqual([1, 2, 3, 4, 5, 19, 20, 21]);
    expect(texts(content[0])).toEqual(['Tarih: 05-03-2024']);
  });

  // The ratio comes from the front of the owner's summary, '1/2)' giving 1 and 2, and stays empty
  // without such a front. Type '20' prints no owner, while '11' prints the whole summary.
  it.each([
    ['11', '1/1) Elif', '1 \\\\ 1', '1/1) Elif'],
    ['20', '1/2) Osman', '1 \\\\ 2', ''],
    ['20', 'Osman', '', ''],
  ])('prints a share with the party type %s of %s', (type, malikOzetBilgi, ratio, owner) => {
    // These land share numbers are there to show that they don't end up in the ratio.
    const land = { bbArsaPay: 250, bbArsaPayda: 2060 };
    const flat = { ...share(1, 10), ...land, malikOzetBilgi };
    // Index 14 is slot 15, the table of party cards. Its last six texts are three pairs of label
    // and value.
    const table = contentOf({ parties: [party([], flat, type)] })[14];
    expect(texts(table).slice(-6)).toEqual([
      'YÜZOLÇÜM',
      '1234.50',
      'HİSSE ORANI',
      ratio,
      'MALİK BİLGİSİ',
      owner,
    ]);
  });

  // `sale` has no applicant fields, so `applicantRows` falls back to three rows of the user's
  // data. Index 7 is the slot after the section's heading and rule.
  it('names the user when the server describes no applicant, two rows left and one right', () => {
    const block = pdfOlustur(sale, applicantRows(sale), [], now).content[7] as {
      columns: unknown[];
    };
    expect(block.columns.map(texts)).toEqual([
      [
        'BAŞVURAN KİŞİ ADI VE SOYADI',
        'Elif Sarıdal',
        'BAŞVURAN KİŞİ T.C. KİMLİK NUMARASI',
        '90000010178',
      ],
      ['BAŞVURAN KİŞİ CEP TELEFONU NUMARASI', '5320001122'],
    ]);
  });
});
