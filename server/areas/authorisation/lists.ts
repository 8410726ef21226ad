/*
 * Lists the shares on which the user's party has given or received authorities, for the overview
 * pages, for making an application and for the estate agents' portal. Rows start from the
 * authorities table and are joined to their shares on the way out. The two overview lists share
 * one function, which also announces authorities that ended with a sale; it remembers whom it has
 * told, so reading a list changes what the next reading returns.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  EmlakciYetkiKaydi,
  YetkiAlinanHisse,
  YetkiListesi,
} from '../../../src/app/core/api/records-authorities.ts';
import type {
  TasinmazHisseKaydi,
  YetkiliHisseKaydi,
} from '../../../src/app/core/api/records-land.ts';
import { search } from '../../../src/app/core/text/search.ts';
import { id, number, orNull, text } from '../../body.ts';
import { signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { authorisedRow, shareRow, titleShareRow } from '../../world/land.ts';
import { nameOf, numberOf, phoneOf } from '../../world/parties.ts';
import { authoritiesOf, inForce, partyOf } from '../../world/rights.ts';
import { matches, pageOf } from '../../world/search.ts';
import type { Authority } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';

/**
 * Both values may be null, and the keys also define the Paging type, so a key added here is
 * required there too.
 */
const paging = { sayfaNo: orNull(number), sayfadakiKayitSayisi: orNull(number) };
type Paging = Record<keyof typeof paging, number | null>;

/** Lapsed authorities that somebody has already been told of: the user's party and the authority. */
const told = () => new Set<string>();

/** A page of authorities, and once those that ended because the share was sold. */
function listed<Row extends TasinmazHisseKaydi>(
  { state, session }: SignedInCall,
  { sayfaNo, sayfadakiKayitSayisi }: Paging,
  isMine: (authority: Authority, party: number) => boolean,
  rowOf: (authority: Authority) => Row,
): YetkiListesi<Row> {
  const party = partyOf(session.user);
  const mine = state.world.table('authorities').filter((one) => isMine(one, party));
  // The set has to outlive the call, because it is what keeps a lapsed authority from being
  // announced on every reading.
  const known = state.memory(told);
  // The key joins party and authority, so giver and holder are each told once: for authority 40,
  // '5 40' and '12 40' are separate entries. The space keeps party 1 with authority 23 apart from
  // party 12 with authority 3.
  const lapsed = mine.filter(
    (one) => one.kaldirmaNedeni === 'MalikDegisti' && !known.has(`${party} ${one.id}`),
  );
  // The filter above has already built its array, so marking the rows now doesn't empty this
  // answer, only later ones.
  for (const { id } of lapsed) known.add(`${party} ${id}`);
  const current = mine.filter(inForce);
  // Lapsed rows come on top of the page and are left out of the total. With 2 lapsed rows and a
  // page of 8 the answer holds 10 rows, while the count covers only authorities in force. The
  // lapsed shares are also named separately, so that the reader can tell them apart.
  return {
    success: true,
    data: [...lapsed, ...pageOf(current, sayfaNo, sayfadakiKayitSayisi)].map(rowOf),
    noPagingTotalCount: current.length,
    silinenYetkiler: lapsed.map(({ hisseId }) => ({ hisse_id: hisseId })),
  };
}

const shareOf = (world: World, { hisseId }: Authority) => world.row('shares', hisseId);

/** What the user may do as a proxy (12) or as a buyer (13). */
const received = ({ state: { world }, session: { user } }: SignedInCall, kind: number) =>
  authoritiesOf(world, partyOf(user)).filter(({ tip }) => tip === String(kind));

/** /genel/api, /emlakci/api: the shares on which authorities were given and received. */
export const operations: Operations = {
  '/genel/api/YetkiVerdigimTasinmazlar': signedIn(
    paging,
    (body, call): YetkiListesi => {
      const { world } = call.state;
      return listed(
        call,
        body,
        ({ verenId }, party) => verenId === party,
        (authority) => titleShareRow(world, shareOf(world, authority)),
      );
    },
    'Vatandas',
    'Sirket',
  ),

  '/genel/api/YetkiAldigimTasinmazlar': signedIn(
    paging,
    (body, call): YetkiListesi<YetkiAlinanHisse> => {
      const { world } = call.state;
      // The authority's own fields are written after the share's, so they win if names coincide.
      // YetkiID is the authority's id, which the cancelling call accepts as well as the share's.
      return listed(
        call,
        body,
        ({ alanId }, party) => alanId === party,
        (authority) => ({
          ...titleShareRow(world, shareOf(world, authority)),
          TakyidatGorebilir: authority.takyidatGorebilir,
          BasvuruYapabilir: authority.basvuruYapabilir,
          YetkiID: authority.id,
        }),
      );
    },
    'Vatandas',
    'Sirket',
    'Emlakci',
  ),

  '/genel/api/GetirAktifKullaniciYetkilendirildigiTasinmazlar': signedIn(
    { yetki_tip: id },
    ({ yetki_tip }, call): ApiCevabi<YetkiliHisseKaydi[]> => ({
      success: true,
      data: received(call, yetki_tip).map((one) => authorisedRow(call.state.world, one)),
    }),
  ),

  '/genel/api/GetYetkilendirilenTasinmazForBasvuruYap': signedIn(
    { yetki_tip: id, page: number, pageSize: number, aramaMetni: text },
    (
      { yetki_tip, page, pageSize, aramaMetni },
      call,
    ): ApiCevabi<{ resHisseIDden: YetkiliHisseKaydi[] }> => {
      const { world } = call.state;
      // The kind comes as a number but is stored as text, so 12 is compared as '12'. An authority
      // that doesn't allow applications is dropped before the search and never enters the count.
      const usable = received(call, yetki_tip).filter((one) => one.basvuruYapabilir);
      // The callback must hand on the letters that search gives it, since they are what matches
      // compares by. The search covers all usable rows, and paging comes after it, so a match on a
      // later page is still found and counted.
      const found = search((letters) =>
        usable.filter((one) => matches(shareRow(world, shareOf(world, one)), aramaMetni, letters)),
      );
      return {
        success: true,
        totalCount: found.length,
        data: {
          resHisseIDden: pageOf(found, page, pageSize).map((one) => authorisedRow(world, one)),
        },
      };
    },
  ),

  '/emlakci/api/GetirEmlakciYetkilendirildigiTasinmaz': signedIn(
    paging,
    (
      { sayfaNo, sayfadakiKayitSayisi },
      { state: { world }, session: { user } },
    ): YetkiListesi<EmlakciYetkiKaydi> => {
      // Unlike the general list of received authorities, this one leaves out those without the
      // right to apply, and its total leaves them out as well.
      const all = authoritiesOf(world, partyOf(user)).filter((one) => one.basvuruYapabilir);
      return {
        success: true,
        noPagingTotalCount: all.length,
        data: pageOf(all, sayfaNo, sayfadakiKayitSayisi).map((one) => agentRow(world, one)),
      };
    },
    'Emlakci',
  ),
};

/**
 * Builds the nested record that the agents' portal expects from three sources: the title row, the
 * share itself and the authorised row, from which only the owner and the user data are taken.
 */
function agentRow(world: World, authority: Authority): EmlakciYetkiKaydi {
  const share = shareOf(world, authority);
  const row = titleShareRow(world, share);
  const { Malik, UserData } = authorisedRow(world, authority);
  // The giver may be an organisation, which isn't found among the people. Its whole name then goes
  // into Ad, Soyad stays empty and MalikTip becomes 'TuzelKisi'.
  const giver = world.find('people', authority.verenId);
  // The Id under YetkiyiVeren identifies the authority, not the giver, although it stands next to
  // the giver's name.
  return {
    ...row,
    Hisse: {
      ID: share.id,
      TasinmazID: share.tasinmazId,
      Tip: row.Tip,
      Pay: share.pay,
      Payda: share.payda,
      MalikOzetBilgi: row.MalikOzetBilgi,
      // The wizard prints an owner's name only when both of its parts are present.
      Malik: { ...Malik, Soyad: Malik.Soyad === '' ? ' ' : Malik.Soyad },
      UserData,
    },
    YetkiyiVeren: {
      Id: authority.id,
      Ad: giver?.ad ?? nameOf(world, authority.verenId),
      Soyad: giver?.soyad ?? '',
      MalikTip: giver ? 'GercekKisi' : 'TuzelKisi',
      TCKimlikNo: numberOf(world, authority.verenId) ?? '',
      GSMNo: phoneOf(world, authority.verenId),
      emlakci: false,
      takyidat: authority.takyidatGorebilir,
      yetki_baslangic_tarihi: authority.baslangic.toISOString(),
      yetki_bitis_tarihi: authority.bitis.toISOString(),
    },
  };
}
