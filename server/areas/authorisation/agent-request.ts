/*
 * Lets an estate agent ask several owners for authority in one call. Each selected share is
 * checked and filed by itself, so one refusal doesn't undo the others, and the results keep the
 * order of the selection. While filing, a map gathers one code per owner, and only afterwards does
 * each owner in it get a single message with a link.
 */
import { randomUUID } from 'node:crypto';
import type { TalepSonucu } from '../../../src/app/core/api/records-authorities.ts';
import { id, list, record, row, text } from '../../body.ts';
import { refusal, signedIn, type Operations } from '../../operation.ts';
import { ownedBy } from '../../world/land.ts';
import { notify } from '../../world/notify.ts';
import { nameOf } from '../../world/parties.ts';
import { partyOf, termsOnApproval } from '../../world/rights.ts';
import type { Share, User } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { obstacleTo, placeText } from './grant.ts';
import { isOpen } from './owner-answer.ts';

const askedShare = row({
  zeminHisseId: id,
  yetkiliUserTcNo: text,
  belgeList: list(record({ Ad: text, Boyut: text, Belge: text })),
});
type AskedShare = ReturnType<typeof askedShare>;

/**
 * In bytes after decoding, and a file of exactly this size still passes.
 */
const largestFile = 1_000_000;

/** Only citizens can answer a request, so a company's tax number has no shares here. */
function sharesOfPerson(world: World, tcKimlikNo: string): Share[] {
  const person = world.personOf(tcKimlikNo);
  return person ? ownedBy(world, person.id) : [];
}

function isReadable({ Boyut, Belge }: AskedShare['belgeList'][number]): boolean {
  // For "data:application/pdf;base64,JVBERg==" the match is the 28 characters up to and including
  // the comma, and the rest counts as 4 bytes.
  const start = /^data:[^,]*;base64,/.exec(Belge)?.[0];
  if (!start) return false;
  const size = Buffer.byteLength(Belge.slice(start.length), 'base64');
  // `Boyut` arrives as text. One that isn't a number becomes NaN and equals no size, while `size >
  // 0` stops an empty file whose stated size is 0.
  return size > 0 && size === Number(Boyut) && size <= largestFile;
}

/** Says why this agent can't ask for the share, or nothing when the request can be filed. */
function obstacleToAsking(world: World, agent: User, share: Share, { belgeList }: AskedShare) {
  if (!agent.tuzelKisiId) return 'Önce işletme kaydınızı doğrulayın.';
  // `every` is true for an empty list, so the next check alone would let a request without
  // documents through.
  if (!belgeList.length) return 'En az bir belge ekleyin.';
  if (!belgeList.every(isReadable)) return 'Belgelerden biri okunamadı.';
  // Compares the agent's party, not the user, so a request from another party doesn't block this
  // one, nor does one already answered.
  const isWaiting = world
    .table('authority-requests')
    .some((one) => one.hisseId === share.id && one.emlakciId === partyOf(agent) && isOpen(one));
  if (isWaiting) return 'Önceki talebiniz malikin yanıtını bekliyor.';
  // Applies the rules of granting to the terms an approval would give, so a share with an
  // authority in force is refused before its owner is troubled.
  const parties = { hisseId: share.id, verenId: share.malikId, alanId: partyOf(agent) };
  return obstacleTo(world, { tip: '14', ...parties, ...termsOnApproval() });
}

/** Files one share's request. `codes` collects one code for each owner, for that owner's link. */
function file(
  world: World,
  agent: User,
  asked: AskedShare,
  codes: Map<number, string>,
): TalepSonucu {
  const { zeminHisseId: hisseId, yetkiliUserTcNo, belgeList } = asked;
  const share = sharesOfPerson(world, yetkiliUserTcNo).find((one) => one.id === hisseId);
  if (!share) return refusal(`Hisse no ${hisseId}: Bu malike ait değil.`);
  const obstacle = obstacleToAsking(world, agent, share, asked);
  if (obstacle) {
    const message = `${placeText(world, hisseId)} (hisse no ${hisseId}): ${obstacle}`;
    return refusal(message);
  }

  // Reusing the code puts all of an owner's shares from this call behind one link.
  const guid = codes.get(share.malikId) ?? randomUUID();
  codes.set(share.malikId, guid);
  // The row is stored before the next share is checked, so a share selected twice is refused the
  // second time. Only the name and size of each document are kept, not its content.
  world.table('authority-requests').push({
    id: world.newId(),
    guid,
    emlakciId: partyOf(agent),
    kullaniciId: agent.id,
    hisseId,
    tarih: new Date(),
    onay: null,
    red: null,
    belgeler: belgeList.map(({ Ad, Boyut }) => ({ ad: Ad, boyut: Number(Boyut) })),
  });
  return { success: true };
}

/** An estate agent asks citizens for authority over their shares. */
export const operations: Operations = {
  '/emlakci/api/YetkiTalepEt': signedIn(
    { selectedItemList: list(askedShare), apihost: text },
    ({ selectedItemList }, { state, session: { user } }): TalepSonucu[] => {
      const codes = new Map<number, string>();
      const results = selectedItemList.map((asked) => file(state.world, user, asked, codes));
      const firm = nameOf(state.world, partyOf(user));
      // Only owners with at least one filed request are in the map: three filed shares of two
      // owners send two messages, and a wholly refused selection sends none.
      for (const [owner, guid] of codes) {
        // Never use `apihost`: the agent could send owners to any site in the registry's name.
        const link = `${state.address}/#/vatandas/yetki-talep-onay/${guid}`;
        notify(state, owner, `${firm}, taşınmazınız için yetki istiyor. Yanıtlamak için: ${link}`);
      }
      return results;
    },
    'Emlakci',
  ),
};
