/*
 * Serves the pages of a pretended e-government gateway, all under one address, where the query and
 * the method decide what happens. Without a known portal it lists the portals; with a portal but
 * no `state` it sends the visitor to the application; with both it lists people to choose from.
 * The chosen person is posted back to the same address, query included, and the visitor returns to
 * the application with a token from `proofs`.
 */
import { text } from 'node:stream/consumers';
import type { Page, Pages } from '../../operation.ts';
import type { Person } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { gatewayAddress, gatewayPortals, proofs, type GatewayPortal } from './e-devlet.ts';

/**
 * Typed as a full `Record`, so a portal added to `gatewayPortals` does not compile until it has a
 * label here.
 */
const names: Record<GatewayPortal, string> = {
  Vatandas: 'Vatandaş',
  Sirket: 'Şirket',
  Kurum: 'Kurum',
  Emlakci: 'Emlakçı',
  Degerlemeci: 'Değerleme / LİHKAB',
};

/**
 * Plays the e-government gateway: one says who one is by picking a person, and is sent back to the
 * portal with a token that proves it. Opened by its own address, it asks for the portal, and sends
 * one there first: the application only takes back whom it has sent, by the state that it gets again.
 */
const gatewayPage: Page = async (request, response, { url, state }) => {
  // Yields one of the listed portals or undefined, so text from the query never gets further as a
  // portal.
  const portal = gatewayPortals.find((one) => one === url.searchParams.get('portal'));
  const home = url.searchParams.get('donus') === 'uygulama' ? 'morvela://' : `${url.origin}/#/`;
  // For `Vatandas` this ends in `vatandas-edevlet`. Without a portal the text makes no sense, but
  // the branches below use it only when there is one.
  const back = `${home}${portal?.toLowerCase()}-edevlet`;
  const visit = url.searchParams.get('state') ?? '';
  // Status 303 makes the browser follow with a GET, so the posted form is not sent again to the
  // application.
  const redirect = (location: string) => response.writeHead(303, { location }).end();

  if (request.method === 'POST' && portal) {
    const person = state.world.find('people', new URLSearchParams(await text(request)).get('kisi'));
    // An unknown person gives no token, and the visitor goes back without one, just as after
    // cancelling.
    const token = person && proofs(state).give(person, portal);
    // The `state` goes back as it came. It is free text from the query and so has to be encoded,
    // while the token is put in as it is.
    redirect(token ? `${back}?token=${token}&state=${encodeURIComponent(visit)}` : back);
  } else if (portal && !visit) {
    redirect(back);
  } else {
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' });
    response.end(portal ? people(state.world, portal, back) : portals());
  }
};

/**
 * These links carry no `state`, so following one leads to the redirect in `gatewayPage` and not to
 * the list of people.
 */
const portals = (): string =>
  page(
    'Hangi portala gireceksiniz?',
    gatewayPortals
      .map((one) => `<a class="row" href="${gatewayAddress}?portal=${one}">${names[one]}</a>`)
      .join(''),
  );

function people(world: World, portal: GatewayPortal, back: string): string {
  const users = world.table('users').filter((user) => user.portal === portal);
  // Looks only among users of the chosen portal: a person with an account elsewhere is listed here
  // as having none.
  const accountOf = ({ id }: Person) => users.find((user) => user.kisiId === id);
  const button = (person: Person) => {
    // Tells apart accounts held for an organisation by its title. A person without an account, or
    // without an organisation, is shown with the identity number.
    const organisation = world.find('organisations', accountOf(person)?.tuzelKisiId);
    const detail = organisation?.unvan ?? person.tcKimlikNo ?? '';
    return `<button class="row" name="kisi" value="${person.id}">
      ${escape(`${person.ad} ${person.soyad}`)} <small>${escape(detail)}</small>
    </button>`;
  };
  // People without an identity number are not offered at all.
  const known = world.table('people').filter((person) => person.tcKimlikNo);
  return page(
    'Kim olarak gireceksiniz?',
    `<form method="post">
      ${known.filter(accountOf).map(button).join('')}
      <details>
        <summary>${names[portal]} portalında hesabı olmayanlar</summary>
        ${known
          .filter((person) => !accountOf(person))
          .map(button)
          .join('')}
      </details>
    </form>
    <a href="${back}">Vazgeç</a>`,
  );
}

/**
 * One pass over the text, so the & of a replacement is not replaced again: < becomes &#60; and
 * stays so. The quote is included for use within attributes.
 */
const escape = (words: string): string =>
  words.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * Puts both arguments in as markup. Text from the world's records must go through `escape` first,
 * as `people` does.
 */
const page = (question: string, content: string): string => `<!doctype html>
<html lang="tr">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <title>e-Devlet kapısı (örnek)</title>
  <style>
    body { max-width: 480px; margin: auto; padding: 24px 16px; font: 16px/1.5 system-ui; color: #16202e }
    .row { display: flex; justify-content: space-between; align-items: center; gap: 12px; box-sizing: border-box;
      width: 100%; min-height: 48px; margin: 8px 0; padding: 8px 16px; border: 1px solid #6b778c; border-radius: 8px;
      background: #fff; color: inherit; font: inherit; text-align: left; text-decoration: none; cursor: pointer }
    small { color: #465266 }
    summary { padding: 12px 0; cursor: pointer }
  </style>
  <h1>e-Devlet kapısı</h1>
  <p>Geliştirme sunucusunun örnek sayfası. ${question}</p>
  ${content}
</html>`;

export const pages: Pages = { [gatewayAddress]: gatewayPage };
