/*
 * Lets users change their own contacts, surname and password. A new mobile number takes two
 * requests: SmsVerification sends a code to it, and UpdateProfileNoGSM accepts the profile only
 * with that code, while UpdateProfile serves when the number stays the same. Both saving paths
 * share save(), which leaves the mobile number to its caller. The codes live in the server's state
 * between the two requests.
 */
import { randomInt } from 'node:crypto';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { ProfilKaydi } from '../../../src/app/core/api/records-site.ts';
import { json, oneOf, orNull, record, text } from '../../body.ts';
import { ownAccount, refusal, type Operations, type SignedInCall } from '../../operation.ts';
import { isGoodPassword, passwords } from '../../passwords.ts';
import type { State } from '../../state.ts';
import { contactsOf } from '../../world/parties.ts';

/** A code is valid a little longer than the application's countdown runs. */
const codeMinutes = 2;

/** The newest code of each user, which proves one number, once. */
class Codes {
  /**
   * Keyed by user, so sending again replaces the earlier code, even one for another number.
   */
  private readonly sent = new Map<number, { gsm: string; code: string; until: number }>();

  send(userId: number, gsm: string): string {
    // randomInt gives 0 to 999999, and the padding keeps six digits: 42 becomes "000042".
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    this.sent.set(userId, { gsm, code, until: Date.now() + codeMinutes * 60_000 });
    return code;
  }

  /**
   * The code is deleted before it is compared, so a wrong guess costs it as well and nobody can
   * try several against one message. With no code sent, sent?.gsm is undefined, equals no number
   * and gives false.
   */
  take(userId: number, gsm: string, code: string): boolean {
    const sent = this.sent.get(userId);
    this.sent.delete(userId);
    return sent?.gsm === gsm && sent.code === code && Date.now() < sent.until;
  }
}

const createCodes = () => new Codes();
/**
 * send and take must reach the same Codes object, or no code would ever match, so both go through
 * here with one shared createCodes.
 */
const codes = (state: State): Codes => state.memory(createCodes);

const profile = json(
  record({
    Adi: text,
    Soyadi: text,
    gsm: text,
    phone: orNull(text),
    email: orNull(text),
  }),
);

const personOf = ({ state, session }: SignedInCall) =>
  state.world.row('people', session.user.kisiId);

const shownTo = ({ state, session }: SignedInCall) => contactsOf(state.world, session.user);

/**
 * Saves all but the mobile number. The names are the registry's, whatever was sent, and contacts
 * that an institution typed stay with the institution until the user types others.
 */
function save({ phone, email }: ProfilKaydi, call: SignedInCall): ApiCevabi<string> {
  // An empty or null address passes, because that is how a user removes it.
  if (email && !email.includes('@')) return refusal('E-posta adresi geçerli değil.', 'data');
  const [person, shown] = [personOf(call), shownTo(call)];
  // The comparison is with the contact shown, not the user's own field. A number typed by an
  // institution that comes back unchanged is thus not copied to the person. An emptied field is
  // stored as null.
  if (phone !== shown.sabitTel) person.sabitTel = phone || null;
  if (email !== shown.eposta) person.eposta = email || null;
  return { success: true };
}

/** /genel/api: what users change of their own account. */
export const operations: Operations = {
  '/genel/api/UpdateProfile': ownAccount(
    { profileData: profile },
    ({ profileData }, call): ApiCevabi<string> =>
      profileData.gsm === shownTo(call).cep
        ? save(profileData, call)
        : refusal('Yeni cep telefonu numaranızı SMS ile gelen kodla doğrulayın.', 'data'),
  ),

  '/genel/api/SmsVerification': ownAccount(
    { gsm: text, verificationType: oneOf(1), verifictionCode: oneOf(''), tarih: text },
    ({ gsm }, { state, session }): { success: boolean; gondermeTarihi?: string } => {
      // Ten digits without a leading zero: 5321112233 passes, 05321112233 doesn't.
      if (!/^[1-9]\d{9}$/.test(gsm)) return { success: false };
      state.sms(gsm, `Morvela doğrulama kodunuz: ${codes(state).send(session.user.id, gsm)}`);
      return { success: true, gondermeTarihi: new Date().toISOString() };
    },
  ),

  '/genel/api/UpdateProfileNoGSM': ownAccount(
    { profileData: profile, verifictionCode: text },
    ({ profileData, verifictionCode }, call): ApiCevabi => {
      const { state, session } = call;
      // The code is checked against the number about to be saved, so it can't serve for another.
      // It is used up even if save() then refuses the e-mail address, and the user needs a new
      // one.
      if (!codes(state).take(session.user.id, profileData.gsm, verifictionCode)) {
        return refusal('Doğrulama kodu hatalı veya süresi doldu.');
      }
      const saved = save(profileData, call);
      // The number is written only after the rest was accepted, so a refusal leaves the whole
      // profile unchanged.
      if (saved.success) personOf(call).cep = profileData.gsm;
      return saved;
    },
  ),

  '/genel/api/updateProfileFromNVI': ownAccount(
    {},
    (_, call): ApiCevabi<{ Ad: string; Soyad: string }> => {
      const person = personOf(call);
      // Without a registry surname, or with an equal one, nothing is written and the reply carries
      // a message instead of data.
      if (!person.nufusSoyad || person.nufusSoyad === person.soyad) {
        return { success: true, message: 'Adınız ve soyadınız nüfus kaydınızla aynı.' };
      }
      person.soyad = person.nufusSoyad;
      return { success: true, data: { Ad: person.ad, Soyad: person.soyad } };
    },
  ),

  '/genel/api/ChangePassword': ownAccount(
    { passwordData: json(record({ eskiSifre: text, Sifre: text })) },
    ({ passwordData: { eskiSifre, Sifre } }, { state, session }): ApiCevabi<string> => {
      const { id } = session.user;
      if (!passwords(state).fits(id, eskiSifre)) return refusal('Mevcut şifreniz hatalı.', 'data');
      if (!isGoodPassword(Sifre)) {
        return refusal('Şifre en az 6 karakter olmalı, harf ve rakam içermelidir.', 'data');
      }
      passwords(state).change(id, Sifre);
      return { success: true };
    },
  ),
};
