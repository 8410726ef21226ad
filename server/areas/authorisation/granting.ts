/*
 * Answers the calls that grant authorities on shares and end them, and the two lookups that offer
 * the kinds and the estate agents to choose from. A grant passes from the parsed record through
 * checks on the giver, the grantee and the kind to one Grant per share, and nothing is written
 * until every share has been checked. Ending an authority marks its row instead of removing it,
 * then tells the other party.
 */
import type { ApiCevabi, JsonText } from '../../../src/app/core/api/records.ts';
import type {
  EmlakciKaydi,
  YetkiTuruKaydi,
} from '../../../src/app/core/api/records-authorities.ts';
import {
  either,
  flag,
  id,
  json,
  list,
  moment,
  nothing,
  number,
  oneOf,
  optional,
  orNull,
  record,
  text,
} from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { chosenDay, endOf } from '../../world/calendar.ts';
import { notify } from '../../world/notify.ts';
import { nameOf, numberOf } from '../../world/parties.ts';
import { inForce, partyOf } from '../../world/rights.ts';
import { byName } from '../../world/text.ts';
import { transactions } from '../../world/transactions.ts';
import type { World } from '../../world/world.ts';
import { grantAuthority, obstacleTo, placeText, type Grant } from './grant.ts';

/**
 * For this kind the grantee is a firm found by its id, and the phone number that was sent is not
 * passed on.
 */
const agentKind = '14';

const numeral = either(text, number);
/**
 * Describes the record after its JSON has been parsed, and gives granteeOf its parameter type. The
 * start must be a valid moment even though the handler sets its own start.
 */
const grantRecord = record({
  yetki_veren_tcno: text,
  yetkili_user_tcno: text,
  yetkili_emlakci_id: orNull(id),
  yetki_baslangic_tarihi: moment,
  yetki_bitis_tarihi: moment,
  yetki_turu: text,
  basvuru_yapabilir: flag,
  takyidat_gorebilir: flag,
  malikID: list(nothing),
  malikTip: list(nothing),
  yetkili_user_telefon: orNull(text),
  hisse_id: list(id),
  tasinmaz_data: optional(
    record({ il: text, ilce: text, ada: numeral, parsel: numeral, mahalle: text, bbNo: text }),
  ),
});

/**
 * The same list is offered to citizens and used to check a grant, so a kind that is missing here
 * can be neither chosen nor granted.
 */
const kinds = (): YetkiTuruKaydi[] =>
  transactions().basvuranKisiTipleri.map(({ ID, YETKI_TIP, ADI }) => ({
    ID,
    YETKI_TIP,
    YETKI_ADI: ADI,
  }));

/**
 * The filter makes a new array, which lets a caller sort the result without reordering the table.
 */
const agents = (world: World) =>
  world.table('organisations').filter(({ tur }) => tur === 'emlakci');

/** When the grantee is an estate agent, the record's identity number is the owner's, so it is ignored. */
function granteeOf(world: World, sent: ReturnType<typeof grantRecord>): number | undefined {
  // With kind 14 and firm id 620014 the firm is looked up among the agents only. An organisation
  // of another type, or a null id, gives undefined, and the grant is refused.
  const grantee =
    sent.yetki_turu === agentKind
      ? agents(world).find((firm) => firm.id === sent.yetkili_emlakci_id)
      : world.personOf(sent.yetkili_user_tcno);
  return grantee?.id;
}

/** /genel/api: granting an authority, and ending it. */
export const operations: Operations = {
  '/genel/api/GetirYetkiVerilebilenlerPortalAdindan': signedIn(
    { portal: text },
    ({ portal }): ApiCevabi<JsonText<YetkiTuruKaydi[]>> => ({
      success: true,
      data: JSON.stringify(portal === 'Vatandas' ? kinds() : []),
    }),
  ),

  '/genel/api/GetirEmlakci': signedIn(
    {},
    (_, { state }): ApiCevabi<JsonText<EmlakciKaydi[]>> => {
      const firms = agents(state.world)
        .sort(byName(({ unvan }) => unvan))
        .map((firm): EmlakciKaydi => ({
          ID: firm.id,
          Adres: firm.adres,
          MersisNo: firm.mersisNo ?? '',
          Unvan: firm.unvan,
        }));
      return { success: true, data: JSON.stringify(firms) };
    },
    'Vatandas',
    'Sirket',
  ),

  '/genel/api/KaydetHisseYetki': signedIn(
    { yetki_data: json(grantRecord) },
    ({ yetki_data: sent }, { state, session: { user } }): ApiCevabi => {
      const { world } = state;
      // The number in the record must be that of the signed-in person, while the giver stored
      // below is the session's party. What the body says never decides who the giver is.
      if (sent.yetki_veren_tcno !== numberOf(world, user.kisiId)) {
        return refusal('Başkası adına yetki veremezsiniz.');
      }
      const alanId = granteeOf(world, sent);
      if (!alanId || !kinds().some(({ YETKI_TIP }) => YETKI_TIP === sent.yetki_turu)) {
        return refusal('Yetki verilecek kişi bulunamadı.');
      }
      // A share that was sent twice must become one grant. All obstacles are looked for before the
      // first write, so neither copy could see the other and both would be stored.
      const grants = [...new Set(sent.hisse_id)].map((hisseId): Grant => ({
        tip: sent.yetki_turu,
        hisseId,
        verenId: partyOf(user),
        alanId,
        takyidatGorebilir: sent.takyidat_gorebilir,
        basvuruYapabilir: sent.basvuru_yapabilir,
        // A phone whose clock is ahead would otherwise grant an authority that isn't in force yet.
        baslangic: new Date(),
        bitis: endOf(sent.yetki_bitis_tarihi),
        sonGun: new Date(chosenDay(sent.yetki_bitis_tarihi)),
      }));
      // With no shares there is no obstacle either, and the call would report success without
      // granting anything.
      if (!grants.length) return refusal('En az bir taşınmaz seçin.');

      // One answer covers all shares, so either all are granted or none is.
      const obstacle = grants.map((grant) => obstacleTo(world, grant)).find(Boolean);
      if (obstacle) return refusal(obstacle);
      const gsm = sent.yetki_turu === agentKind ? null : sent.yetkili_user_telefon;
      // A null or empty phone number is passed as undefined, as if none had been given.
      for (const grant of grants) grantAuthority(state, grant, gsm || undefined);
      return { success: true };
    },
    'Vatandas',
    'Sirket',
  ),

  '/genel/api/IptalYetki': signedIn(
    { hisse_id: id, yetki_iptal_tip: oneOf(0, 1, '0', '1') },
    ({ hisse_id, yetki_iptal_tip }, { state, session: { user } }): ApiCevabi => {
      const { world } = state;
      const party = partyOf(user);
      // The holder's list sends type 0 too, and the older popup names the authority, not its share.
      const ownerMayEnd = Number(yetki_iptal_tip) === 0;
      // The id may be a share's or an authority's, and only authorities in force count, so
      // cancelling twice is refused the second time. The holder matches with either type. The
      // giver matches only with type 0: '1' becomes 1, ownerMayEnd is false, and the giver finds
      // nothing.
      const authority = world
        .table('authorities')
        .filter((one) => (one.hisseId === hisse_id || one.id === hisse_id) && inForce(one))
        .find(({ verenId, alanId }) => alanId === party || (ownerMayEnd && verenId === party));
      if (!authority) return refusal('İptal edilecek yetki bulunamadı.', 'error');

      // The row stays in the table with its time and reason. The lists announce only rows whose
      // reason is a change of owner, so a cancelled one simply drops out.
      authority.kaldirma = new Date();
      authority.kaldirmaNedeni = 'Iptal';
      // Either side may have cancelled, so the message goes to whichever party is not the caller.
      const other = authority.verenId === party ? authority.alanId : authority.verenId;
      const place = placeText(world, authority.hisseId);
      notify(state, other, `${nameOf(world, party)}, ${place} için verilen yetkiyi iptal etti.`);
      return { success: true };
    },
    'Vatandas',
    'Sirket',
    'Emlakci',
  ),
};
