/*
 * Answers the request for the side menu of the portal in which the user is signed in. It picks the
 * pages that the user's roles allow, adds the groups they hang under, and fills each entry up with
 * the shared fields and a running number. The file is read once for each request, and both steps
 * work on that one result, because withGroups compares entries by identity.
 */
import type { KullaniciMenusu, MenuCevabi } from '../../../src/app/core/api/records-site.ts';
import { ownAccount, type Operations } from '../../operation.ts';
import { rolesOf } from '../../world/roles.ts';
import type { Portal } from '../../world/tables.ts';
import { read } from '../../world/world.ts';

type Entry = Pick<
  KullaniciMenusu,
  'ID' | 'menuNodeKey' | 'Baslik' | 'Url' | 'ResimUrl' | 'YetkiID'
>;
type Common = Omit<KullaniciMenusu, keyof Entry | 'Guid' | 'Portal' | 'Sira'>;

// The English texts come with the dictionary.
const menus = () =>
  read<{ ortak: Common; menuler: Record<Portal, Entry[]> }>('contents/menus.json', (key, value) =>
    key === 'en' ? undefined : value,
  );

/** /genel/api: the side menu. */
export const operations: Operations = {
  '/genel/api/GetirKullaniciMenu': ownAccount({}, (_, call): MenuCevabi => {
    const { ortak, menuler } = menus();
    const { portal } = call.session.user;
    const roles = rolesOf(call.state.world, call.session.user);
    // An entry without Url is a group and isn't picked here; it can only come back through
    // withGroups. A YetkiID of null opens a page to every user of the portal.
    const pages = menuler[portal].filter(
      ({ Url, YetkiID }) => Url && (YetkiID === null || roles.includes(Number(YetkiID))),
    );
    // The order of the spreads matters: an entry's own fields win over the shared ones, and the
    // three computed fields win over both. ID 42 gives a Guid that ends in 000000000042. Sira
    // counts after the filtering, so it runs from 1 without gaps.
    return {
      result: withGroups(pages, menuler[portal]).map((entry, index) => ({
        ...ortak,
        ...entry,
        Guid: `00000000-0000-4000-8000-${String(entry.ID).padStart(12, '0')}`,
        Portal: portal,
        Sira: index + 1,
      })),
    };
  }),
};

/** Pages, and the groups above them: a group without pages falls out. */
function withGroups(pages: Entry[], all: Entry[]): Entry[] {
  const kept = new Set(pages);
  // A Set that grows during for...of also visits what was added, so groups of groups are found in
  // the same loop. As a Set takes each entry once, the loop ends even if groups point at each
  // other.
  for (const entry of kept) {
    const group = all.find(({ ID }) => ID === Number(entry.menuNodeKey));
    if (group) kept.add(group);
  }
  // Filtering the full list, instead of returning the Set, keeps the order of the file; in the Set
  // the groups stand behind their pages.
  return all.filter((entry) => kept.has(entry));
}
