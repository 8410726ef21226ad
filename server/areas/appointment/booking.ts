/*
 * Books, lists and cancels appointments and sends the SMS about them. The free hours come from
 * free-hours.ts and are worked out from the world on each request, so both the offer and the
 * booking follow the same rules. A booking passes three checks in a fixed order before its row is
 * added to the appointments table. Cancelling only changes the state of that row. Listing,
 * cancelling and the SMS work on the rows of the session's person, found by ownAppointments.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  RandevuListesi,
  RandevuSaatleri,
  RandevuSayisi,
  RandevuSonucu,
  TatilGunleri,
} from '../../../src/app/core/api/records-appointments.ts';
import { id, oneOf, optional, record, row, text, WrongBody, type Check } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { digitsOf } from '../../world/calendar.ts';
import { notify } from '../../world/notify.ts';
import { nextNumber } from '../../world/numbers.ts';
import { numberOf, partyWithNumber } from '../../world/parties.ts';
import type { Appointment } from '../../world/tables.ts';
import { appointmentsOn, cancelled, freeHours, holidaysOf } from './free-hours.ts';

const portals = ['Vatandas', 'Sirket'] as const;

/**
 * Builds a check that first requires text and then a pattern. The patterns need ^ and $, because
 * test would otherwise accept a match anywhere in the value.
 */
const shaped =
  (shape: RegExp): Check<string> =>
  (value, where) => {
    const given = text(value, where);
    if (!shape.test(given)) throw new WrongBody(`${where}: ${shape.source} expected`);
    return given;
  };

/**
 * Used for asking and for booking, so an hour can be booked for the same kinds for which it is
 * offered.
 */
const kind = oneOf('Basvuru', 'BelgeTalebi');
const mobile = shaped(/^\d{11}$/);
/** The office's own time, although it ends in Z. */
const officeTime = shaped(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.000Z$/);

/**
 * Many fields allow a single value, so a body with anything else there is turned down before book
 * runs. KN is plain text here because isOwnNumber compares it later. TellaliyeKN is either 0 or a
 * number of 11 digits.
 */
const booking = record({
  _x003C_ID_x003E_k__BackingField: oneOf('44072977'),
  id: oneOf('0'),
  Aciklama: text,
  Ad: text,
  AkitTip: oneOf('Diger'),
  Cep: mobile,
  DogumYil: oneOf(''),
  Durum: oneOf('RandevuAlindi'),
  Email: text,
  IptalErtelemeTip: oneOf('Diger'),
  KN: text,
  Kaynak: oneOf('OnlineRandevu'),
  KurumId: id,
  No: optional(id),
  RandevuTarihi: officeTime,
  Soyad: text,
  Tarih: text,
  TellaliyeKN: shaped(/^(0|\d{11})$/),
  Tip: kind,
  UstRandevuId: oneOf('0'),
  YonlendirilmisBankoId: oneOf('0'),
  randevuTarihv2: text,
});

/** Appointments belong to the person, also when they were booked in a company's portal. */
const ownAppointments = ({ state, session }: SignedInCall): Appointment[] =>
  state.world.table('appointments').filter(({ kisiId }) => kisiId === session.user.kisiId);

/**
 * Compares with the person's number even in the Sirket portal, where the user acts for a company.
 */
const isOwnNumber = ({ state, session }: SignedInCall, number: string): boolean =>
  numberOf(state.world, session.user.kisiId) === number;

/** The reason is a key of the dictionary, so that it shows in the user's language. */
const notBooked = (kod: 'saatDolu' | 'ayniGun'): ApiCevabi<RandevuSonucu> => ({
  success: true,
  data: { KaydetRandevuResult: { No: 0, Aciklama: `randevu_red_${kod}_metin` } },
});

function book(asked: ReturnType<typeof booking>, call: SignedInCall): ApiCevabi<RandevuSonucu> {
  const { world } = call.state;
  const { kisiId } = call.session.user;
  // Cuts by position without parsing: T09:30:10.000Z gives 09:30. The seconds fall away here, and
  // the Z doesn't shift the hour.
  const [day, hour] = [asked.RandevuTarihi.slice(0, 10), asked.RandevuTarihi.slice(11, 16)];
  if (!isOwnNumber(call, asked.KN)) return refusal('Yalnızca kendi adınıza randevu alabilirsiniz.');
  // This comes first, so that somebody who repeats a booking whose answer was lost learns that it stands.
  if (appointmentsOn(world, day).some((one) => one.kisiId === kisiId)) return notBooked('ayniGun');
  // An hour that isn't on the list for any other reason, such as a closed day or an odd time like
  // 09:37, gets the same answer as a taken one.
  if (!freeHours(world, asked.KurumId, asked.Tip, day).includes(hour)) return notBooked('saatDolu');

  const appointments = world.table('appointments');
  // Nothing is awaited between the checks and the push, so no other request can take the hour or
  // the number in between.
  const no = nextNumber(appointments, 'no');
  // tarih is built without a Z and is read as the server's local time; digitsOf later gives the
  // same digits back. A TellaliyeKN that matches no party is stored as null.
  appointments.push({
    no,
    kisiId,
    adinaId: partyWithNumber(world, asked.TellaliyeKN) ?? null,
    mudurlukId: asked.KurumId,
    tip: asked.Tip,
    tarih: new Date(`${day}T${hour}`),
    durum: asked.Durum,
    kayit: new Date(),
  });
  return { success: true, data: { KaydetRandevuResult: { No: no, Aciklama: '' } } };
}

/** /genel/api: booking, listing and cancelling appointments. */
export const operations: Operations = {
  '/genel/api/GetirRandevuListeSayisi': signedIn(
    {},
    (_, { state }): RandevuSayisi => ({
      success: true,
      kS: [{ kS: state.world.table('appointments').length }],
    }),
    ...portals,
  ),

  '/genel/api/GetTatilGunleri': signedIn(
    { randevu_data: record({ kurumId: id }) },
    ({ randevu_data }, { state }): ApiCevabi<TatilGunleri> => {
      const rows = holidaysOf(state.world, randevu_data.kurumId).map(({ day, tip }) => ({
        Tarih: `${day}T00:00:00`,
        Tip: tip,
      }));
      return { success: true, data: { GetTatilGunleriResult: { TatilGunleri: rows } } };
    },
    ...portals,
  ),

  '/genel/api/GetirKurumRandevuSaatDilimleri': signedIn(
    { randevu_data: record({ corporationId: id, tip: kind, date: shaped(/^\d{4}-\d\d-\d\d$/) }) },
    ({ randevu_data: { corporationId, tip, date } }, { state }): ApiCevabi<RandevuSaatleri> => {
      const hours = freeHours(state.world, corporationId, tip, date);
      // A day without free hours is sent as null, not as an empty list.
      const result = hours.length ? { string: hours } : null;
      return { success: true, data: { GetirKurumRandevuSaatDilimleriResult: result } };
    },
    ...portals,
  ),

  '/genel/api/KaydetRandevu': signedIn(
    { randevu_data: booking },
    ({ randevu_data }, call) => book(randevu_data, call),
    ...portals,
  ),

  '/genel/api/SmsGonder': signedIn(
    { sms_data: record({ cep: mobile, mesaj: text, kurumId: id }) },
    ({ sms_data: { cep, mesaj, kurumId } }, call): ApiCevabi => {
      // The page writes the text, so the server sends it only about an appointment of the user's own.
      const isAboutOwn = ownAppointments(call).some(
        ({ no, mudurlukId }) => mudurlukId === kurumId && mesaj.includes(` ${no} `),
      );
      // The spaces around the number keep 140 from matching a text about 1402. The office must
      // match as well, so the number alone isn't enough.
      if (!isAboutOwn) return refusal('Randevu bulunamadı.');
      notify(call.state, call.session.user, mesaj, cep);
      return { success: true };
    },
    ...portals,
  ),

  '/genel/api/GetirRandevuTCKNDen': signedIn(
    { randevu_data: text },
    ({ randevu_data }, call): ApiCevabi<RandevuListesi> => {
      if (!isOwnNumber(call, randevu_data))
        return refusal('Yalnızca kendi randevularınızı görebilirsiniz.');
      const { ad, soyad } = call.state.world.row('people', call.session.user.kisiId);
      // ownAppointments filters into a new array, so sorting it doesn't reorder the table itself.
      // The oldest booking comes first.
      const Randevu = ownAppointments(call)
        .sort((a, b) => a.kayit.getTime() - b.kayit.getTime())
        .map((one) => ({
          No: String(one.no),
          Ad: ad,
          Soyad: soyad,
          RandevuTarihi: digitsOf(one.tarih),
          Tip: one.tip,
          Durum: one.durum,
          LokasyonId: one.mudurlukId,
        }));
      return { success: true, data: { GetirRandevuTCKNDenResult: { Randevu } } };
    },
    ...portals,
  ),

  '/genel/api/GuncelleRandevu': signedIn(
    { randevu_data: row({ No: id }), randevu_tarih: officeTime },
    ({ randevu_data, randevu_tarih }, call): ApiCevabi => {
      // The stored time has no fraction or Z, so it is compared as the beginning of the given one:
      // T09:30:00 matches T09:30:00.000Z. No arrives as text in some requests, and the id check
      // has to make it a number for this strict comparison.
      const appointment = ownAppointments(call).find(
        ({ no, tarih }) => no === randevu_data.No && randevu_tarih.startsWith(digitsOf(tarih)),
      );
      if (!appointment) return refusal('Randevu bulunamadı.');
      // A repeated cancellation is refused, so success means that this request did it.
      if (appointment.durum === cancelled) return refusal('Bu randevu zaten iptal edilmiş.');
      // Writes to the row in the table itself, as the filter passes on the same objects. The row
      // stays, so its number remains in use and the list still shows it with its new state.
      appointment.durum = cancelled;
      return { success: true };
    },
    ...portals,
  ),
};
