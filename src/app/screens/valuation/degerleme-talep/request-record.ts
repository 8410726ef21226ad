import { Id } from '../../../core/api/records';
import { estatesByPlace, valuationLetter, ValuationLetter } from '../valuation-letter';
import { ConfirmedEstate } from './details';
import { TalepSahibiTip } from './estate-choice';
import { MalikTuru } from './parties';
import { PartyValues } from './parties-form';

export enum DegerlemeAmac {
  Satis = 1,
  Diger = 2,
}

/** Everything that a request says, taken at the moment of the press. */
export interface RequestDraft {
  parties: PartyValues;
  malikTip: MalikTuru | '';
  malikId: Id | undefined;
  entries: readonly ConfirmedEstate[];
  hatvoxMi: boolean;
  portal: string;
  baslik: string;
  tdubTalepSahibi: TalepSahibiTip;
}

export const degerlemeTalep = ({ parties, ...draft }: RequestDraft, letterId: Id) => ({
  TCKN: parties.basvuranTcKimlik,
  Adi: parties.basvuranAdi,
  SoyAdi: parties.basvuranSoyadi,
  BasvuranTip: '1',
  SabitTelefon: parties.basvuranSabitTelefon,
  GSM: parties.basvuranGsm,
  ePosta: parties.basvuranEposta,
  Adres: parties.basvuranAdres,
  MalikTip: draft.malikTip,
  MalikID: draft.malikId,
  MalikTCKN: parties.malikTcKimlik || parties.malikVkn,
  MalikAdi: parties.malikAdi || parties.malikSirketAdi,
  MalikSoyAdi: parties.malikSoyadi,
  MalikSabitTelefon: parties.malikSabitTelefon,
  MalikGSM: parties.malikGsm,
  MalikePosta: parties.malikEposta,
  MalikAdres: parties.malikAdres,
  HatvoxMi: draft.hatvoxMi,
  VKN: '',
  Mersis: '',
  NoterAdi: '',
  VekaletTarihi: new Date().toISOString(),
  YevmiyeNumarasi: '',
  Aciklama: '',
  DegerlemeTalepNoktasi: draft.portal,
  DegerlemeTalepTip: draft.baslik,
  OlusturulanBelgeId: letterId,
  DegerlemeTalepSahibi: String(draft.tdubTalepSahibi),
  BelgeBilgileri: parties.belgeOnayFormu,
});

/** The lookup works both ways: a name gives its number, and a number its name. */
const purposeIds = new Map<string, Id>(Object.entries(DegerlemeAmac));

export const degerlemeTalepDetay = ({ Tasinmaz, Bilgi }: ConfirmedEstate) => ({
  ZeminID: Tasinmaz.zeminId,
  ZeminHisseID: Tasinmaz.zeminHisseId,
  GrupID: Bilgi.tasinmazGrupId,
  GrupAdi: Bilgi.tasinmazGrupAdi,
  TarifeID: Bilgi.tasinmazTarifeId,
  TarifeAdi: Bilgi.tasinmazTarifeAdi,
  ZeminBrut: Bilgi.tasinmazBrutYuzOlcumu,
  ZeminNet: Bilgi.tasinmazNetYuzOlcumu,
  Aciklama: Bilgi.tasinmazAciklama,
  TasinmazDetay: Tasinmaz,
  DegerlemeAmac: Bilgi.talebinAmaciAdi,
  DegerlemeAmacID: purposeIds.get(String(Bilgi.talebinAmaciKod)),
});

export const DegerlemeTalepBelgesiIcerigiOlustur = (
  { parties, entries }: RequestDraft,
  signer: ValuationLetter['signer'],
) =>
  valuationLetter({
    islemAdi: 'Değerleme Talebi',
    applicant: {
      number: parties.basvuranTcKimlik,
      name: `${parties.basvuranAdi} ${parties.basvuranSoyadi}`,
      gsm: parties.basvuranGsm,
      email: parties.basvuranEposta,
    },
    owner: {
      isLegalPerson: !!parties.malikVkn,
      number: parties.malikTcKimlik || parties.malikVkn,
      name: parties.malikSirketAdi || `${parties.malikAdi} ${parties.malikSoyadi}`,
      gsm: parties.malikGsm,
      email: parties.malikEposta,
    },
    signer,
    estates: estatesByPlace(entries.map(({ Tasinmaz }) => Tasinmaz)),
  });
