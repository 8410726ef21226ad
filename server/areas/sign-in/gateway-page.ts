import type { Page, Pages } from '../../operation.ts';
import { html, readForm, redirect, sendStandIn, type Html } from '../../stand-in.ts';
import type { Person } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { gatewayAddress, gatewayPortals, proofs, type GatewayPortal } from './gateway.ts';

const names: Record<GatewayPortal, string> = {
  Vatandas: 'Vatandaş',
  Sirket: 'Şirket',
  Kurum: 'Kurum',
  Emlakci: 'Emlakçı',
  Degerlemeci: 'Değerleme / LİHKAB',
};

/**
 * Stands in for the e-government gateway: the visitor picks a person and returns to the portal with
 * a token for that person. A visit without `state` is first sent to the application, because the
 * application accepts a token only together with a `state` that it made itself.
 */
const gatewayPage: Page = async (request, response, { url, state }) => {
  const portal = gatewayPortals.find((one) => one === url.searchParams.get('portal'));
  const home = url.searchParams.get('donus') === 'uygulama' ? 'morvela://' : `${state.address}/#/`;
  const back = `${home}${portal?.toLowerCase()}-edevlet`;
  const visit = url.searchParams.get('state') ?? '';

  if (request.method === 'POST' && portal) {
    const person = state.world.find('people', (await readForm(request)).get('kisi'));
    const token = person && proofs(state).give(person, portal);
    redirect(response, token ? `${back}?token=${token}&state=${encodeURIComponent(visit)}` : back);
  } else if (portal && !visit) {
    redirect(response, back);
  } else {
    sendStandIn(
      response,
      'e-Devlet kapısı',
      portal ? people(state.world, portal, back) : portals(),
    );
  }
};

/**
 * Choosing a portal begins a new visit. The application would take it for the return from an
 * earlier one that was left unfinished, such as with the back button, so that one is forgotten.
 */
const portals = (): Html =>
  html`<p>Hangi portala gireceksiniz?</p>
    <div onclick="localStorage.removeItem('EDevlet')">
      ${gatewayPortals.map((one) => html`<a class="row" href="${gatewayAddress}?portal=${one}">${names[one]}</a>`)}
    </div>`;

function people(world: World, portal: GatewayPortal, back: string): Html {
  const users = world.table('users').filter((user) => user.portal === portal);
  const accountOf = ({ id }: Person) => users.find((user) => user.kisiId === id);
  const button = (person: Person) => {
    const organisation = world.find('organisations', accountOf(person)?.tuzelKisiId);
    const detail = organisation?.unvan ?? person.tcKimlikNo ?? '';
    return html`<button class="row" name="kisi" value="${person.id}">
      ${person.ad} ${person.soyad} <small>${detail}</small>
    </button>`;
  };
  const known = world.table('people').filter((person) => person.tcKimlikNo);
  return html`<p>Kim olarak gireceksiniz?</p>
    <form method="post">
      ${known.filter(accountOf).map(button)}
      <details>
        <summary>${names[portal]} portalında hesabı olmayanlar</summary>
        ${known.filter((person) => !accountOf(person)).map(button)}
      </details>
    </form>
    <p><a href="${back}">Vazgeç</a></p>`;
}

export const pages: Pages = { [gatewayAddress]: gatewayPage };
