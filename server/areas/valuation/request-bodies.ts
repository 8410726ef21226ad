// What the request wizard sends: the request, and one row for each real estate.
import {
  flag,
  id,
  nothing,
  number,
  oneOf,
  optional,
  orNull,
  record,
  row,
  text,
} from '../../body.ts';

/**
 * Checks the request itself. A plain `text` field has to be sent even when it is empty, while
 * MalikTip and MalikID may be left out. A MalikID given here doesn't decide the owner: the saved
 * request takes the owner of its shares.
 */
export const header = record({
  TCKN: text,
  Adi: text,
  SoyAdi: text,
  BasvuranTip: oneOf('1'),
  SabitTelefon: text,
  GSM: text,
  ePosta: text,
  Adres: text,
  MalikTip: optional(oneOf('1', '2', '')),
  MalikID: optional(id),
  MalikTCKN: text,
  MalikAdi: text,
  MalikSoyAdi: text,
  MalikSabitTelefon: text,
  MalikGSM: text,
  MalikePosta: text,
  MalikAdres: text,
  HatvoxMi: flag,
  VKN: text,
  Mersis: text,
  NoterAdi: text,
  VekaletTarihi: text,
  YevmiyeNumarasi: text,
  Aciklama: text,
  DegerlemeTalepNoktasi: text,
  DegerlemeTalepTip: text,
  OlusturulanBelgeId: id,
  DegerlemeTalepSahibi: oneOf('1', '2'),
  BelgeBilgileri: orNull(
    record({
      BelgeTip: nothing,
      BelgeAdi: text,
      Belge: text,
      Boyut: number,
      DuzenlemeTarihi: nothing,
      Duzenleyen: nothing,
      Sayi: nothing,
    }),
  ),
});

/**
 * Checks the row for one share. TasinmazDetay repeats the ids of the property and the share.
 */
export const detail = record({
  ZeminID: id,
  ZeminHisseID: id,
  GrupID: id,
  GrupAdi: text,
  TarifeID: id,
  TarifeAdi: text,
  ZeminBrut: number,
  ZeminNet: number,
  Aciklama: text,
  TasinmazDetay: row({ zeminId: id, zeminHisseId: id }),
  DegerlemeAmac: text,
  DegerlemeAmacID: oneOf(1, 2),
});

/**
 * Derived from the checks, so a field changed there changes the types with it.
 */
export type Header = ReturnType<typeof header>;
export type Detail = ReturnType<typeof detail>;
