/*
 * Turns a confirmed draft and its uploaded files into the request that files an application.
 * `hazirlaBasvuruKaydet` puts together a header, the shares grouped by real estate, the document
 * records and the SMS contacts. It only reads its arguments, and the time comes in as `now`, so
 * equal input gives an equal request.
 */
import { BasvuruBelge } from '../../../core/api/records-applications';
import { Draft, FilledField, SavedParty, Uploaded } from './draft';
import { Share } from './share';

/** The back office files every application from the web under this one user. */
const webUser = 34094;

/**
 * Keyed by the office's `KurumTip`. A type that isn't listed, such as '1', is sent as
 * 'Bolge_Mudurlugu'.
 */
const officeTypes: Record<string, string> = { '99': 'Lihkab', '4': 'Kadastro_Mudurlugu' };

/**
 * Derived from the builder's result, so a change to the returned object changes this type too.
 */
export type BasvuruVerisi = ReturnType<typeof hazirlaBasvuruKaydet>;

/** Builds the request that files an application. */
export function hazirlaBasvuruKaydet(draft: Draft, uploads: Uploaded[], now: Date) {
  // Only choice 1 files shares by estate. `SeciliTasinmazBilgi` below still carries the whole
  // selection.
  const shares = draft.islem.tasinmazsecimsekli === 1 ? draft.selectedItemList : [];
  return {
    Basvuru: header(draft, shares[0]),
    TasinmazHisseList: { TasinmazHisse: byEstate(shares) },
    BasvuruBelgeList: { BasvuruBelge: uploads.map((upload) => documentOf(upload, now)) },
    TarafSMSBilgi: getTarafSMSBilgi(draft.parties),
    SeciliTasinmazBilgi: draft.selectedItemList,
  };
}

function header(draft: Draft, firstShare: Share | undefined) {
  const { user, tur, islem, kurumBilgileri: office } = draft;
  const [BasvuranAd, BasvuranSoyad] = applicantName(draft);
  // Without a first share this is NaN, which is falsy, so the flag below becomes 0. A share of
  // office 12 in an application to office 13 gives 1.
  const sharesOffice = Number(firstShare?.kurumId);
  return {
    KurumRef: office.ID,
    BasvuranAd,
    BasvuranSoyad,
    BasvuranTCKimlikno: user.TcKimlikNo,
    IslemTanim: draft.islemTuruAd,
    Zemin: '',
    KullaniciRef: webUser,
    Aciklama: draft.islemAciklamasi,
    Durumu: '1',
    KayitKullaniciRef: webUser,
    BasvuranAdres: '',
    VersiyonSahibi: 'WEB BASVURU',
    AkidYetkiliKullaniciRef: webUser,
    BasvuranTelefon: `0${user.Telefon ?? ''}`,
    YetkiTalebiIleYapilanIslemMi: sharesOffice && sharesOffice !== Number(office.ID) ? 1 : 0,
    BasvuranTelefon2: '',
    BasvuranEmlakciMi: draft.portal_tip === 'emlakci' ? 1 : 0,
    IlkKayitKullaniciRef: webUser,
    KurumAdi: office.Adi,
    IslemTanimID: tur.turKOD === 'Tapu' ? 1 : islem.UYGULAMA_ISLEM_ID,
    IslemTip: tur.turKOD,
    IslemTipKodu: `${islem.KOD}${draft.yetki_tip}${draft.partyCode}`,
    KurumTip: officeTypes[office.KurumTip] ?? 'Bolge_Mudurlugu',
    IlceRef: office.IlceRef,
  };
}

/**
 * For an institution or a company, its name takes the place of the first name and the person's
 * whole name that of the surname, as in 'Belediye / ' and 'Elif Sarıdal'.
 */
function applicantName({ portal_tip, user }: Draft): [string, string] {
  const { Ad, Soyad, Kurum, SirketBilgileri } = user;
  if (portal_tip === 'kurum') return [`${Kurum?.KurumAdi ?? ''} / `, `${Ad} ${Soyad}`];
  if (portal_tip === 'sirket') return [`${SirketBilgileri?.sirketAd ?? ''} / `, `${Ad} ${Soyad}`];
  return [Ad, Soyad];
}

/**
 * A Set keeps the order of first appearance, so the estates follow the selection even when shares
 * of one estate don't stand together.
 */
const byEstate = (shares: Share[]) =>
  [...new Set(shares.map(({ zeminId }) => zeminId))].map((TasinmazID) => ({
    TasinmazID,
    HisseIDList: {
      HisseID: shares.filter(({ zeminId }) => zeminId === TasinmazID).map((s) => s.zeminHisseId),
    },
  }));

/**
 * Name and size come from the server's answer to the upload. The content stays empty here.
 */
const documentOf = ({ file, Response }: Uploaded, now: Date): BasvuruBelge => ({
  BelgeTip: file.BelgeTip ?? 0,
  BelgeAdi: Response.filename,
  Belge: '',
  Boyut: Response.size,
  DuzenlemeTarihi: now.toISOString(),
  Duzenleyen: 'morvela',
  Sayi: 1,
});

/** The people to tell by SMS: each group of fields that has an identity number and a phone. */
export function getTarafSMSBilgi(parties: SavedParty[]) {
  const contacts = parties.flatMap(({ formData }) => contactsIn(formData));
  return contacts.length ? contacts : null;
}

/**
 * Fields with group 0 or no group are ignored. People aren't compared across parties, so one who
 * stands in two parties is listed twice.
 */
function contactsIn(fields: FilledField[]) {
  const groups = new Set(fields.map(({ grupid }) => grupid).filter((id) => Number(id) > 0));
  return [...groups].flatMap((group) => {
    const valueOf = (type: string) =>
      fields.find(({ grupid, aciklama }) => grupid === group && aciklama === type)?.value;
    // The phone is reduced to its digits, so '(532) 1' becomes '5321'.
    const [tcno, telefon] = [valueOf('tcno'), valueOf('telefon')];
    return tcno && telefon ? [{ tcno, telefon: String(telefon).replace(/\D/g, '') }] : [];
  });
}
