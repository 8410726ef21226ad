/*
 * Lets an institution's administrators look up a person and give them roles for a period. Both
 * calls first pass through the same check of person and institution, so a person who can't be
 * found can't be granted anything either. A grant then checks its roles and dates, compares them
 * with the roles already held, and only after that creates the account if needed, writes the
 * membership and sends a message.
 */
import type { ApiCevabi, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type { KurumKisisi } from '../../../src/app/core/api/records-institutions.ts';
import { id, json, list, moment, oneOf, orNull, record, text } from '../../body.ts';
import { refusal, type InstitutionCall, type Operations } from '../../operation.ts';
import { passwords } from '../../passwords.ts';
import { chosenDay, dayOf, dayText, isOver } from '../../world/calendar.ts';
import { notify } from '../../world/notify.ts';
import { contactsOf, nameOf } from '../../world/parties.ts';
import type { Membership, Person, User } from '../../world/tables.ts';
import { isSameName } from '../../world/text.ts';
import type { World } from '../../world/world.ts';
import { forAdministrators, holdsAll, isTooLong } from './rules.ts';

const query = record({ ad: text, soyad: text, tcKimlikNo: text, kurumID: id });
const grant = record({
  ad: text,
  soyad: text,
  kullaniciAdi: text,
  email: text,
  sabitTel: orNull(text),
  gsm: text,
  tc: text,
  unvan: text,
  birim: text,
  kurumID: id,
  yetkiBaslangic: moment,
  yetkiBitis: moment,
  tipi: oneOf(0),
  roller: list(id),
});
type Grant = ReturnType<typeof grant>;

/** /kurum/api: finds a person, and grants roles to them. */
export const operations: Operations = {
  '/kurum/api/KurumKullaniciYetkiSorgula': forAdministrators(
    { Kullanici: json(query) },
    ({ Kullanici }, call): ApiCevabi<KurumKisisi> => {
      // The result is either the person or the text of a refusal, which is why its type is tested
      // before use.
      const person = candidate(call, Kullanici);
      if (typeof person === 'string') return refusal(person, 'error');
      const { world } = call.state;
      // An existing user is shown with the contacts kept for the institution's account. Only
      // somebody without such an account is shown with their own.
      const member = world.userOf(Kullanici.tcKimlikNo, 'Kurum');
      const contacts = member ? contactsOf(world, member) : person;
      const { cep: gsm, eposta: email, sabitTel: phone } = contacts;
      return { success: true, data: { Ad: person.ad, Soyad: person.soyad, gsm, email, phone } };
    },
  ),

  '/kurum/api/KurumKullaniciYetkiVer': forAdministrators(
    { Kullanici: json(grant) },
    ({ Kullanici }, call): SonucCevabi<string> => {
      const { state, kurumId } = call;
      // The grant calls the number tc and the query calls it tcKimlikNo, so it is renamed to go
      // through the same check.
      const person = candidate(call, { ...Kullanici, tcKimlikNo: Kullanici.tc });
      if (typeof person === 'string') return refusal(person, 'error');
      // The comparison with held roles runs only when the grant has no fault of its own. Both come
      // before the first write, so a refusal leaves no empty account behind.
      const fault = faultOf(call, Kullanici) ?? clashOf(state.world, Kullanici);
      if (fault) return refusal(fault, 'result');

      // An account found here belongs to this institution, because the check above turned away
      // users of any other.
      const user = state.world.userOf(Kullanici.tc, 'Kurum') ?? newUser(call, person);
      enrol(state.world, user, Kullanici);
      // This must follow the enrolment, which stores the mobile number typed in the grant. Sent
      // earlier, the message couldn't reach a new user at that number.
      notify(state, user, `${nameOf(state.world, kurumId)} size Morvela'da yetki verdi.`);
      return { success: true };
    },
  ),
};

/** The person whom the institution may give roles to, or the reason why not. */
function candidate(
  { state: { world }, kurumId }: InstitutionCall,
  { ad, soyad, tcKimlikNo, kurumID }: ReturnType<typeof query>,
): Person | string {
  // Later steps store the institution id from the body, so it has to equal the session's before
  // anything else is done.
  if (kurumID !== kurumId) return 'Yalnızca kendi kurumunuz adına yetki verebilirsiniz.';
  const person = world.personOf(tcKimlikNo);
  // An unknown number and a name that doesn't fit it get the same answer.
  if (!person || !isSameName(person.ad, ad) || !isSameName(person.soyad, soyad)) {
    return 'Bu kimlik numarası, ad ve soyadla eşleşen kimse bulunamadı.';
  }
  const account = world.userOf(tcKimlikNo, 'Kurum');
  return account && account.tuzelKisiId !== kurumId
    ? 'Bu kişi başka bir kurumun kullanıcısı.'
    : person;
}

function faultOf(call: InstitutionCall, { roller, yetkiBaslangic, yetkiBitis }: Grant) {
  if (!roller.length) return 'En az bir yetki seçin.';
  if (!holdsAll(call, roller)) return 'Yalnızca sahip olduğunuz yetkileri verebilirsiniz.';
  // A start today passes, since the day isn't over yet.
  if (isOver(yetkiBaslangic)) return 'Yetki bugünden önce başlayamaz.';
  // Equal moments pass, which allows a grant for a single day.
  if (yetkiBitis < yetkiBaslangic) return 'Bitiş tarihi başlangıç tarihinden önce olamaz.';
  return isTooLong(yetkiBaslangic, yetkiBitis) ? 'Yetki en çok iki yıl sürebilir.' : undefined;
}

/** The membership whose roles still last, or are yet to begin. */
const heldMembership = (world: World, user: User | undefined): Membership | undefined =>
  world
    .table('memberships')
    .filter(({ silindi, bitis, roller }) => !silindi && !isOver(bitis) && roller.length)
    .find(({ kullaniciId }) => kullaniciId === user?.id);

/** A user has one period for all roles. A grant may extend it, but must not take a day off it. */
function clashOf(world: World, { tc, yetkiBaslangic, yetkiBitis }: Grant): string | undefined {
  // Without an account the user is undefined, no membership matches, and there is nothing to clash
  // with.
  const held = heldMembership(world, world.userOf(tc, 'Kurum'));
  if (!held) return undefined;
  // Days are compared as text, which works because the year comes first, then month and day.
  const [begin, today] = [chosenDay(held.baslangic), dayOf(new Date())];
  // Once the held roles have begun, a new period may start today at the latest. If they begin in
  // five days, it may start on any day up to that one.
  const latestStart = begin > today ? begin : today;
  const earliestEnd = chosenDay(held.bitis);
  // If the held roles end in 165 days, a grant from today for 164 days is refused and one for 165
  // passes.
  if (chosenDay(yetkiBaslangic) <= latestStart && chosenDay(yetkiBitis) >= earliestEnd) {
    return undefined;
  }
  const [start, end] = [latestStart, earliestEnd].map((day) => dayText(new Date(day), '.'));
  return `Bu kişinin süren yetkileri var. Kısalmamaları için yeni yetki en geç ${start} tarihinde başlamalı ve en erken ${end} tarihinde bitmelidir.`;
}

/**
 * The account of an institution's new user. Its password is the person's own: with the prepared one,
 * whoever made the account could sign in to it, and have the person's mobile number changed there.
 */
function newUser({ state, kurumId }: InstitutionCall, person: Person): User {
  const users = state.world.table('users');
  // Any account of the same person will do. It is sought before the new one is added; afterwards,
  // somebody without another account would match the new row itself.
  const own = users.find(({ kisiId }) => kisiId === person.id);
  const user: User = {
    id: state.world.newId(),
    portal: 'Kurum',
    kisiId: person.id,
    tuzelKisiId: kurumId,
    portalPuani: null,
  };
  users.push(user);
  if (own) passwords(state).copy(own.id, user.id);
  return user;
}

/** A user has one membership. A second grant gives it the new period, and adds to the roles still held. */
function enrol(world: World, user: User, given: Grant): void {
  const { birim, unvan, yetkiBaslangic: baslangic, yetkiBitis: bitis, kurumID: kurumId } = given;
  const memberships = world.table('memberships');
  // Read before the row is overwritten, because the assignment below replaces the very dates and
  // mark that decide whether the old roles still count. Roles that lapsed or were switched off are
  // not revived. Held roles 1 and 6 with a given 3 become 1, 6, 3.
  const held = heldMembership(world, user)?.roller ?? [];
  const terms = {
    ...{ birim, unvan, baslangic, bitis, silindi: false },
    roller: [...new Set([...held, ...given.roller])],
    iletisim: { cep: given.gsm, sabitTel: given.sabitTel, eposta: given.email },
  };
  // This search includes lapsed and switched-off memberships, so the old row is reused with its
  // id, and silindi is set back to false.
  const earlier = memberships.find(({ kullaniciId }) => kullaniciId === user.id);
  if (earlier) Object.assign(earlier, terms);
  else memberships.push({ id: world.newId(), kullaniciId: user.id, kurumId, ...terms });
}
