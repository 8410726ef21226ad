/*
 * Describes the two JSON bodies that KaydetBasvuru takes: the application itself and the
 * definition of its PDF. Fields with a fixed content are pinned with oneOf, so a different value
 * fails at the body check and doesn't reach the handler. Whether the values fit together, such as
 * shares, office and type code, is decided later in save.ts.
 */
import { anything, id, list, number, oneOf, orNull, record, row, text } from '../../body.ts';

/**
 * Four Ref fields share this check. They don't say who applies: save.ts takes that from the
 * session.
 */
const systemUser = oneOf(34094);

/** The body of a new application. */
export const basvuruVerisi = record({
  Basvuru: record({
    KurumRef: id,
    BasvuranAd: text,
    BasvuranSoyad: text,
    BasvuranTCKimlikno: text,
    IslemTanim: text,
    Zemin: oneOf(''),
    KullaniciRef: systemUser,
    Aciklama: text,
    Durumu: oneOf('1'),
    KayitKullaniciRef: systemUser,
    BasvuranAdres: oneOf(''),
    VersiyonSahibi: oneOf('WEB BASVURU'),
    AkidYetkiliKullaniciRef: systemUser,
    BasvuranTelefon: text,
    YetkiTalebiIleYapilanIslemMi: oneOf(0, 1),
    BasvuranTelefon2: oneOf(''),
    BasvuranEmlakciMi: oneOf(0, 1),
    IlkKayitKullaniciRef: systemUser,
    KurumAdi: text,
    IslemTanimID: id,
    IslemTip: text,
    IslemTipKodu: text,
    KurumTip: oneOf('Lihkab', 'Kadastro_Mudurlugu', 'Bolge_Mudurlugu'),
    IlceRef: id,
  }),
  TasinmazHisseList: record({
    TasinmazHisse: list(record({ TasinmazID: id, HisseIDList: record({ HisseID: list(id) }) })),
  }),
  BasvuruBelgeList: record({
    BasvuruBelge: list(
      record({
        BelgeTip: number,
        BelgeAdi: text,
        Belge: oneOf(''),
        Boyut: number,
        DuzenlemeTarihi: text,
        Duzenleyen: oneOf('morvela'),
        Sayi: oneOf(1),
      }),
    ),
  }),
  TarafSMSBilgi: orNull(list(record({ tcno: text, telefon: text }))),
  SeciliTasinmazBilgi: list(row({ zeminHisseId: id })),
});

/**
 * Derived from the check, so a field that is added or removed above changes the type in save.ts as
 * well.
 */
export type BasvuruVerisi = ReturnType<typeof basvuruVerisi>;

/** The definition of the application's PDF. */
export const pdfTemplate = record({
  content: list(anything),
  styles: anything,
  defaultStyle: anything,
});
