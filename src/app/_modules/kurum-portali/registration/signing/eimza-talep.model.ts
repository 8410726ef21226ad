import { Id } from '../../../../core/api/records';
import { UtilityFunctions } from '../../../../core/helpers/utility-functions';
import { Signer } from './signer';

export type EImzaIslemTuru =
  | 'Haciz_Tesis'
  | 'Mirasci_Tesis'
  | 'Haciz_Terkin'
  | 'Mirasci_Terkin'
  | 'Beyan_Tesis'
  | 'Beyan_Terkin';

/** What differs between the signature requests of the four operations. */
export interface ToSign {
  IslemTuru: EImzaIslemTuru;
  IslemEnumDegeri: string;
  /** The start of the file's name. */
  prefix: string;
  letter: { Sayi: string; Konu: string; Tarih: string };
  TCYK: string | null;
  TalepBelgeID: Id;
  office: { TapuMudurluguAdi: string | null; TapuMudurluguId: Id | null };
}

/** Asks for the electronic signature of a stored letter. */
export type EImzaTalepModel = ReturnType<typeof eImzaTalebi>;

export const eImzaTalebi = (signer: Signer, toSign: ToSign, now = new Date()) => ({
  IslemRefID: null,
  GuvenlikKodu: 'CGZ',
  GuvenlikKoduGecerlilikTarihi: null,
  Dil: 'tur',
  MimeTuru: 'application/pdf',
  Amac: 'İmzalama amacı örnektir.',
  Aciklama: 'İmzalama açıklaması örnektir.',
  Ivedilik: 'NRM',
  DagitimTuru: 'GRG',
  Miat: null,
  IslemDurum: 0,
  IslemTuru: toSign.IslemTuru,
  IslemEnumDegeri: toSign.IslemEnumDegeri,
  BelgeNo: toSign.letter.Sayi,
  DosyaAdi: fileName(toSign.prefix, signer, now),
  Konu: toSign.letter.Konu,
  // The signing service expects the letter's day as midnight UTC, written in local time.
  UstVeriTarih: withTime(new Date(`${toSign.letter.Tarih}T00:00:00Z`)),
  Portal: signer.Portal,
  ReferansID: signer.kurum.ID,
  Makam: signer.birim ?? '',
  ImzaTarih: withTime(now),
  TCYK: toSign.TCYK,
  TalepBelgeID: toSign.TalepBelgeID,
  ImzalayanKullID: String(signer.ID),
  TapuMudurlukAdi: toSign.office.TapuMudurluguAdi,
  TapuMudurlukKodu: String(toSign.office.TapuMudurluguId ?? ''),
});

const withTime = (date: Date): string => UtilityFunctions.tarihFormatlandir(date, '-', 'yyyyaagg');

function fileName(prefix: string, { ID, kurum }: Signer, now: Date): string {
  const day = [now.getDate(), now.getMonth() + 1, now.getFullYear() % 100];
  const random = 100 + Math.floor(Math.random() * 900);
  return [prefix, ...day, ID, kurum.ID, random, '.pdf'].join('');
}
