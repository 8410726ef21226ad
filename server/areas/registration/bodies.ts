// What the records of the four signed requests must hold.
import {
  either,
  flag,
  id,
  json,
  list,
  nothing,
  number,
  oneOf,
  optional,
  orNull,
  record,
  row,
  text,
  type Check,
} from '../../body.ts';
import { declaration } from './registry.ts';

/**
 * Kept apart from the declaration's kind, so that a seizure's body can't carry a declaration.
 * Where both are welcome, the check below joins them.
 */
const seizureKind = oneOf('Kamu_Haczi', 'Ihtiyati_Haciz', 'IYM_Kamu_Haczi', 'IYM_Ihtiyati_Haciz');
export const anyKind = either(seizureKind, oneOf(declaration));
/** A removal names the kind of its page, so a precautionary seizure is lifted under the plain kind. */
const pageKind = oneOf('Kamu_Haczi', 'IYM_Kamu_Haczi');
/**
 * For fields that are sent but carry no choice: only the number 0 passes, not the text "0".
 */
const zero = oneOf(0);

/**
 * Builds the check of the signature record, which comes as JSON text. The callers differ in two
 * things: the kinds allowed in IslemTuru and the form of the letter's id. The const type parameter
 * keeps the kinds as literal types, so IslemTuru isn't widened to string.
 */
const eImza = <const Kinds extends string[]>(letterId: Check<number | string>, ...kinds: Kinds) =>
  json(
    record({
      IslemRefID: nothing,
      GuvenlikKodu: text,
      GuvenlikKoduGecerlilikTarihi: nothing,
      Dil: text,
      MimeTuru: text,
      Amac: text,
      Aciklama: text,
      Ivedilik: text,
      DagitimTuru: text,
      Miat: nothing,
      IslemDurum: zero,
      IslemTuru: oneOf(...kinds),
      IslemEnumDegeri: anyKind,
      BelgeNo: text,
      DosyaAdi: text,
      Konu: text,
      UstVeriTarih: text,
      Portal: oneOf('Kurum'),
      ReferansID: number,
      Makam: text,
      ImzaTarih: text,
      TCYK: orNull(text),
      TalepBelgeID: letterId,
      ImzalayanKullID: text,
      TapuMudurlukAdi: text,
      TapuMudurlukKodu: text,
    }),
  );
/**
 * The inner ReturnType is the check that eImza builds, and the outer one is the value that this
 * check yields.
 */
export type SignatureRequest = ReturnType<ReturnType<typeof eImza>>;

/**
 * Shared by a seizure and its removal. HacizTip and IslemReferansNo are left to each of them,
 * because the allowed values differ.
 */
const seizureFields = {
  Silindi: flag,
  TapuMudurluguId: number,
  TapuMudurluguAdi: text,
  BorcluKimlikNo: text,
  BorcluAdi: text,
  AlacakliKurumId: number,
  AlacakliKurumAdi: text,
  TakipDosyaNo: text,
  BorcMiktari: either(text, zero),
  ID: zero,
  HacizIslemleriBorcBilgisi: list(nothing),
  TalepBelgeID: id,
};

const BasvuruBilgi = record({ Basvuran: text });

/**
 * The type is fixed by the caller, so the two letters can't be swapped: a new seizure takes only 8
 * and a removal only 9.
 */
const letter = (type: number) =>
  record({
    BelgeTipID: oneOf(type),
    Duzenleyen: text,
    Tarih: text,
    Sayi: text,
    Konu: text,
    Aciklama: text,
    Belge: nothing,
  });

/**
 * Points to the journal entry of the operation that is to be lifted. A declaration's removal adds
 * the operation's id to it.
 */
const journalFields = { YevmiyeNo: number, YevmiyeYil: number, YevmiyeKurumID: id };

/**
 * Common to both removals. Of the fields in a share's record only HisseID tells shares apart,
 * since the others must be 0. HacizTip is missing because one removal names a kind and the other
 * sends nothing.
 */
const removalFields = {
  BasvuruBilgi,
  TerkinYazisi: letter(9),
  SBIHisseList: record({
    SBIHisse: list(
      record({
        HisseID: id,
        MalikTip: zero,
        MalikID: zero,
        SerhBeyanID: zero,
        TapuBolumSerhBeyanID: zero,
      }),
    ),
  }),
};

/**
 * The same seizure comes in two records of different shape, plus the signature record. Each is
 * checked by itself, so these checks don't establish that the shares or amounts in them agree. A
 * share's id is required in the first record but may be null in the second.
 */
export const seizureBody = {
  hacizIslemiTesis: json(
    record({
      ...seizureFields,
      HacizTip: seizureKind,
      IslemReferansNo: nothing,
      MirasciVeyaUcuncuKisininAdi: optional(text),
      HacizIslemleriTasinmaz: list(record({ TasinmazID: id, ZeminHisseID: id, ID: zero })),
    }),
  ),
  tesisIslemi: json(
    record({
      BasvuruBilgi,
      HacizTip: seizureKind,
      HacizYazisi: letter(8),
      BorcVeAlacakliBilgi: record({
        Borc: text,
        Alacakli: text,
        Mirasci_Veya_UcuncuKisininAdi: orNull(text),
      }),
      HisseList: record({
        Hisse: list(
          record({ HisseID: orNull(id), Malik: record({ MalikTip: oneOf(1), MalikRef: number }) }),
        ),
      }),
    }),
  ),
  eImza: eImza(id, 'Haciz_Tesis', 'Mirasci_Tesis'),
};

/**
 * Here IslemReferansNo must be an id, where a new seizure sends nothing, because a removal refers
 * to an earlier operation. The journal year is a number in TesisIslemBilgi but text in
 * tesisIslemi.
 */
export const seizureRemovalBody = {
  hacizIslemiTerkin: json(
    record({
      ...seizureFields,
      HacizTip: pageKind,
      IslemReferansNo: id,
      HacizIslemleriTasinmaz: list(row({ HisseID: id })),
    }),
  ),
  terkinIslemi: json(
    record({ ...removalFields, HacizTip: pageKind, TesisIslemBilgi: record(journalFields) }),
  ),
  tesisIslemi: json(row({ ID: id, tesisKurumId: id, tesisYevmiyeYil: text })),
  eImza: eImza(id, 'Haciz_Terkin', 'Mirasci_Terkin'),
};

/**
 * The declaration sends its shares twice, inside the main record and again as tasinmazData, and
 * both go through this one check.
 */
const chosenShares = list(row({ zeminHisseId: id }));

/**
 * Unlike a seizure, a declaration puts its letter's fields, its creditor and its shares into one
 * flat record. The kind is fixed to 'Beyan', and the debtor's number may be null.
 */
export const declarationBody = {
  tesisIslemi: json(
    record({
      Sayi: text,
      Basvuran: text,
      BorcluTcNo: orNull(text),
      BorcluTip: nothing,
      BorcluAdiSoyadi: text,
      TapuMudurluguAdi: text,
      TapuMudurluguId: id,
      AlacakliKurumId: id,
      AlacakliKurumAdi: text,
      AlacakliKurumAltBirim: orNull(text),
      GorevliAdSoyad: text,
      GorevliUnvan: orNull(text),
      Islem: oneOf('Beyan'),
      Tarih: text,
      Konu: text,
      Aciklama: text,
      TakipDosyaNo: text,
      TasinmazTapuMudurluguTamAdi: orNull(text),
      BorcMiktari: text,
      BelgeTipID: oneOf(9),
      Belge: nothing,
      Tasinmazlar: chosenShares,
      TalepBelgeID: id,
    }),
  ),
  tasinmazData: json(chosenShares),
  eImza: eImza(id, 'Beyan_Tesis'),
};

/**
 * The letter's id must be an id in the main record but is text in the signature record, which is
 * why eImza takes that check as a parameter.
 */
export const declarationRemovalBody = {
  terkinIslemi: json(
    record({
      ...removalFields,
      HacizTip: nothing,
      TesisIslemBilgi: record({ ...journalFields, IslemID: id }),
      tesisID: id,
      TalepBelgeID: id,
    }),
  ),
  eImza: eImza(text, 'Beyan_Terkin'),
};
