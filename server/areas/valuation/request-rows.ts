/*
 * Turns a valuation into the flat rows that the API returns: one set with the request and its
 * properties, one with the appraiser. Both have a row for each item. Contact details come from the
 * request if it holds them, and otherwise from the stored party.
 */
import type {
  DegerlemeciBilgisi,
  DegerlemeTalepKaydi,
} from '../../../src/app/core/api/records-valuation.ts';
import { feesOf } from '../../world/fees.ts';
import { nameOf, numberOf, partyRecord, phoneOf } from '../../world/parties.ts';
import type { Valuation } from '../../world/tables.ts';
import { askingOrganisation, valuationStatus } from '../../world/valuations.ts';
import type { World } from '../../world/world.ts';

/** One row for each property. Each repeats the request's own fields. */
export function valuationRows(world: World, valuation: Valuation): DegerlemeTalepKaydi[] {
  // Worked out once, since these fields are the same in every row.
  const request = requestFields(world, valuation);
  return valuation.kalemler.map((item) => {
    const tariff = world.row('tariffs', item.tarifeId);
    return {
      ...request,
      DegerlemeTalepDetayID: item.id,
      ZeminID: world.row('shares', item.hisseId).tasinmazId,
      ZeminHisseID: item.hisseId,
      GrupAdi: tariff.grupAdi,
      TarifeAdi: tariff.ad,
      ZeminBrut: item.brut,
      ZeminNet: item.net,
      Aciklama: item.aciklama,
    };
  });
}

/**
 * Collects the fields that don't depend on an item. The applicant has to be a person, while the
 * owner may be a person or an organisation, so the owner is looked up in more than one way.
 */
function requestFields(world: World, valuation: Valuation) {
  const { basvuru, basvuranId, malikId } = valuation;
  const organisation = world.find('organisations', askingOrganisation(world, valuation));
  const proxy = world.find('proxies', valuation.vekaletId);
  const applicant = world.row('people', basvuranId);
  const owner = partyRecord(world, malikId);
  // A hit means that the owner is a company. It then supplies VKN and Mersis and sets MalikTip to
  // '2'. For a person both numbers are null and the type is '1'.
  const company = world.find('organisations', malikId);
  // Details entered with the request win over the stored ones, applicant and owner each on their
  // own. A request with only `basvuran` still gets the owner's details from storage.
  const ofApplicant = basvuru?.basvuran ?? storedContact(world, basvuranId);
  const ofOwner = basvuru?.malik ?? storedContact(world, malikId);
  return {
    DegerlemeTalepBasvuruId: valuation.basvuruId,
    DegerlemeTalepNo: valuation.talepNo,
    DegerlemeciKullaniciID: valuation.uzmanKullaniciId,
    Durum: valuationStatus(world, valuation),
    Kurum: organisation?.unvan ?? null,
    KurumId: organisation?.id ?? null,
    TCKN: applicant.tcKimlikNo ?? '',
    Adi: applicant.ad,
    SoyAdi: applicant.soyad,
    SabitTelefon: ofApplicant.sabitTel,
    GSM: ofApplicant.cep,
    ePosta: ofApplicant.eposta,
    Adres: ofApplicant.adres,
    HatvoxMi: valuation.hatvox,
    VKN: company?.vergiNo ?? null,
    Mersis: company?.mersisNo ?? null,
    NoterAdi: proxy?.noterAdi ?? null,
    VekaletTarihi: proxy?.tarih.toISOString() ?? null,
    YevmiyeNumarasi: proxy?.yevmiyeNo ?? null,
    DegerlemeTalepNoktasi: world.row('users', valuation.kullaniciId).portal,
    DegerlemeTalepTip: basvuru?.talepTipi ?? '',
    MalikID: malikId,
    MalikTCKN: numberOf(world, malikId),
    MalikAdi: owner.Ad ?? '',
    MalikSoyAdi: owner.Soyad ?? null,
    MalikSabitTelefon: ofOwner.sabitTel,
    MalikGSM: ofOwner.cep,
    MalikePosta: ofOwner.eposta,
    MalikAdres: ofOwner.adres,
    MalikTip: company ? '2' : '1',
    // Earlier fees are paid or have lapsed, so the newest is the one to pay.
    eTahsilatNo: feesOf(world, 'degerlemeTalebi', valuation.id).at(-1)?.eTahsilatNo ?? null,
    DegerlemeTalepTarihi: valuation.tarih.toISOString(),
    OlusturulanBelgeId: basvuru?.belgeId ?? null,
  };
}

/**
 * Looks among people first, then among organisations, so the id has to belong to one of them. An
 * organisation has no sabitTel here and gets null, while phoneOf is asked for either kind.
 */
function storedContact(world: World, party: number) {
  const person = world.find('people', party);
  const { eposta, adres } = person ?? world.row('organisations', party);
  return { sabitTel: person?.sabitTel ?? null, cep: phoneOf(world, party), eposta, adres };
}

/** Empty until the request has an appraiser. */
export function appraiserRows(world: World, valuation: Valuation): DegerlemeciBilgisi[] {
  // The valuation holds the expert's user id. Names and numbers hang on the person behind that
  // user, hence the step to kisiId.
  const expert = world.find('users', valuation.uzmanKullaniciId)?.kisiId;
  const firm = world.find('organisations', valuation.firmaId);
  if (!expert || !firm) return [];
  // The appraiser's details repeat in each row. HisseId equals ZeminHisseID in valuationRows, so
  // the two sets can be matched.
  return valuation.kalemler.map(({ hisseId }) => ({
    HisseId: hisseId,
    TasinmazId: world.row('shares', hisseId).tasinmazId,
    DegerlemeciTCKN: numberOf(world, expert) ?? '',
    DegerlemeciAdi: nameOf(world, expert),
    DegerlemeciTelefon: phoneOf(world, expert),
    DegerlemeFirmaAdi: firm.unvan,
    DegerlemeFirmaTelefon: firm.telefon,
    DegerlemeFirmaAdresi: firm.adres,
    DegerlemeFirmaVKN: firm.vergiNo,
    DegerlemeFirmaMersisNo: firm.mersisNo,
  }));
}
