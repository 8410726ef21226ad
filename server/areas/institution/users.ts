/*
 * Serves four operations on the users of an institution and their roles, reading and changing the
 * world's tables directly. One answers for the signed-in account itself; the other three go
 * through forAdministrators and work with the kurumId of the call, which limits them to one
 * institution. A membership row links a user to an institution, and the two writing operations
 * change the row they find in place. Their checks all come before the first change, so a refused
 * call leaves the row as it was.
 */
import type { ApiCevabi, Id, SonucCevabi } from '../../../src/app/core/api/records.ts';
import type {
  KullaniciRolu,
  KurumKullaniciKaydi,
} from '../../../src/app/core/api/records-institutions.ts';
import { flag, id, json, list, moment, oneOf, orNull, text } from '../../body.ts';
import { ownAccount, refusal, type Operations } from '../../operation.ts';
import { isOver } from '../../world/calendar.ts';
import { contactsOf } from '../../world/parties.ts';
import { rolesOf } from '../../world/roles.ts';
import type { Membership } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { forAdministrators, holdsAll, isTooLong, roleTable } from './rules.ts';

/**
 * One answer for an unknown membership, one of another institution and one whose user doesn't
 * match, so the caller can't tell these cases apart.
 */
const notOurs = refusal('Bu kullanıcı kurumunuzda kayıtlı değil.');
/**
 * 0 and 1 are compared with silindi as a number; this value switches that filter off.
 */
const allStates = 2;

/** An institution's users: their roles, the list, the switch and the edit. */
export const operations: Operations = {
  '/genel/api/GetirKullaniciYetkiListByKullaniciId': ownAccount(
    { KullaniciID: json(id) },
    ({ KullaniciID }, { state: { world }, session: { user } }): ApiCevabi<KullaniciRolu[]> => {
      if (KullaniciID !== user.id) return refusal('Yalnızca kendi yetkilerinizi görebilirsiniz.');
      const held = rolesOf(world, user);
      // Names and order come from the role table, so a held role that the table doesn't list is
      // left out.
      const roles = roleTable().roller.filter(({ ID }) => held.includes(ID));
      return { success: true, data: roles.map(({ ID, Aciklama }) => ({ rolID: ID, Aciklama })) };
    },
  ),

  '/kurum/api/GetirKurumRol': forAdministrators(
    {},
    (_, { state: { world }, kurumId }): SonucCevabi<{ ID: Id }[]> => {
      // A kind of institution that the table doesn't have gives an empty list instead of an error.
      const kind = roleTable().kurumTurleri[world.row('organisations', kurumId).kurumTuru ?? ''];
      return { success: true, result: (kind?.roller ?? []).map((ID) => ({ ID })) };
    },
  ),

  '/yonetim/GetirKurumKullanici': forAdministrators(
    { Silindi: oneOf(0, 1, allStates), Yetki: id },
    ({ Silindi, Yetki }, { state: { world }, kurumId }): SonucCevabi<KurumKullaniciKaydi[]> => ({
      success: true,
      result: world
        .table('memberships')
        .filter((row) => row.kurumId === kurumId && (!Yetki || row.roller.includes(Yetki)))
        .filter(({ silindi }) => Silindi === allStates || Number(silindi) === Silindi)
        .map((row) => userRow(world, row))
        .reverse(),
    }),
  ),

  '/yonetim/KurumKullaniciAktifDegis': forAdministrators(
    { KullaniciID: id, KurumKullaniciID: id, Aktif: flag },
    ({ KullaniciID, KurumKullaniciID, Aktif }, { state, session, kurumId }): ApiCevabi => {
      const member = state.world.find('memberships', KurumKullaniciID);
      // This covers an unknown id as well: undefined differs from kurumId, so member exists after
      // this line.
      if (member?.kurumId !== kurumId || member.kullaniciId !== KullaniciID) return notOurs;
      if (KullaniciID === session.user.id) return refusal('Kendi durumunuzu değiştiremezsiniz.');
      // The stored flag is the opposite of Aktif. The row stays in the table, so the list can
      // still show it under Silindi 1.
      member.silindi = !Aktif;
      return { success: true };
    },
  ),

  // The start and the contact data are locked in the dialog, so they aren't taken from the body.
  '/yonetim/KurumKullaniciYetkiGuncelle': forAdministrators(
    {
      KullaniciID: id,
      unvan: text,
      birim: text,
      kurumID: id,
      email: orNull(text),
      gsm: orNull(text),
      phone: orNull(text),
      ID: id,
      yetkiBaslangic: moment,
      yetkiBitis: moment,
      eklenenRoller: json(list(id)),
      silinenRoller: json(list(id)),
    },
    (body, call): ApiCevabi => {
      const { unvan, birim, yetkiBitis: bitis, eklenenRoller, silinenRoller } = body;
      const member = call.state.world.find('memberships', body.ID);
      if (member?.kurumId !== call.kurumId || body.kurumID !== call.kurumId) return notOurs;
      if (member.kullaniciId !== body.KullaniciID) return notOurs;
      // Adding and removing follow the same rule. Two empty lists pass, so an edit of the title
      // alone needs no further role.
      if (!holdsAll(call, [...eklenenRoller, ...silinenRoller])) {
        return refusal('Yalnızca sahip olduğunuz yetkileri değiştirebilirsiniz.');
      }
      // The two years count from now, not from the start of the membership, so a later edit can
      // extend it again.
      if (isOver(bitis) || isTooLong(new Date(), bitis)) {
        return refusal('Bitiş tarihi bugünden önce veya iki yıldan sonra olamaz.');
      }
      // Removal comes before addition, so a role in both lists ends up held. The Set drops
      // repeats: with [3, 5] held, 5 removed and 3 and 7 added, the result is [3, 7].
      const kept = member.roller.filter((role) => !silinenRoller.includes(role));
      const roller = [...new Set([...kept, ...eklenenRoller])];
      Object.assign(member, { unvan, birim, bitis, roller });
      return { success: true };
    },
  ),
};

/**
 * Joins a membership with its user, the person behind the user and the contact data. rolID carries
 * the first role alone, or 0 when there is none, while roller carries them all: [9, 4] gives rolID
 * 9 and two entries.
 */
function userRow(world: World, member: Membership): KurumKullaniciKaydi {
  const user = world.row('users', member.kullaniciId);
  const person = world.row('people', user.kisiId);
  const { cep: gsm, sabitTel: phone, eposta: email } = contactsOf(world, user);
  return {
    kID: member.kullaniciId,
    kkID: member.id,
    tcKimlikNo: person.tcKimlikNo ?? '',
    Adi: person.ad,
    Soyadi: person.soyad,
    birim: member.birim,
    unvan: member.unvan,
    yetkiBaslangic: member.baslangic.toISOString(),
    yetkiBitis: member.bitis.toISOString(),
    Silindi: Number(member.silindi),
    rolID: member.roller[0] ?? 0,
    roller: member.roller.map((rolID) => ({ rolID })),
    gsm,
    phone,
    email,
  };
}
