/*
 * Shows the letter of a waiting operation and takes the decision to sign or reject it. The code in
 * the address selects the operation for both methods: a GET shows the letter and marks the
 * operation as opened, a POST settles it through `decide` and redirects back to the same address.
 * The page then shows the outcome, because a settled operation is no longer waiting. Without a
 * matching code there is only the form that asks for one.
 */
import type { Page, Pages } from '../../operation.ts';
import { html, readForm, redirect, sendStandIn, type Html } from '../../stand-in.ts';
import type { Registration } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { letterIdOf } from './letters.ts';
import { isWaiting, journal, obstacleOf, status } from './registry.ts';

/** Stands in for the desktop signing client. It knows no user: whoever has the code may sign. */
const signingPage: Page = async (request, response, { url, state: { world } }) => {
  // Spaces are dropped, so a code typed in groups such as "12 34" is looked up as "1234".
  const code = (url.searchParams.get('kod') ?? '').replace(/\s/g, '');
  const operation = world.table('registrations').find(({ islemKodu }) => islemKodu === code);

  if (request.method === 'POST') {
    const decision = (await readForm(request)).get('karar');
    // Only `imzala` signs; any other value, or none, rejects. The test for waiting makes a
    // repeated POST harmless: a settled operation is neither journalled again nor turned into a
    // failure.
    if (operation && isWaiting(operation)) decide(world, operation, decision === 'imzala');
    redirect(response, url.pathname + url.search);
    return;
  }
  // A settled operation keeps its status when its page is viewed again.
  if (operation && isWaiting(operation)) operation.imzaDurumu = status.opened;
  sendStandIn(
    response,
    'Elektronik imza',
    html`<p>Burada gerçek bir imza atılmaz.</p>
      ${operation ? operationPanel(world, operation, url.pathname) : codeForm(code)}`,
  );
};

/** The register may have changed since the request: another removal may have been signed first. */
function decide(world: World, operation: Registration, signs: boolean): void {
  // A signature that comes after the register has changed ends as failed, just like a rejection,
  // and journals nothing.
  if (signs && !obstacleOf(world, operation)) journal(world, operation);
  else operation.imzaDurumu = status.failed;
}

const codeForm = (unknownCode: string): Html =>
  html`<form class="panel">
    <label>
      İşlem kodu
      <input name="kod" value="${unknownCode}" inputmode="numeric" autocomplete="off" required />
    </label>
    ${unknownCode && html`<p class="notice refused" role="alert">Bu kodla bir işlem bulunamadı.</p>`}
    <button class="primary">Yazıyı getir</button>
  </form>`;

/**
 * The form has no action, so it posts to the current address and keeps the code. The link at the
 * end uses the path alone and therefore leads back to the empty code form.
 */
const operationPanel = (world: World, operation: Registration, address: string): Html =>
  html`${!isWaiting(operation) && outcome(operation)}
    <article class="panel" aria-label="Talep yazısı">
      ${textOf(world.row('registered-documents', letterIdOf(world, operation)).belge)}
    </article>
    ${
      isWaiting(operation) &&
      html`<form method="post">
        <button class="primary" name="karar" value="imzala">İmzala</button>
        <button name="karar" value="reddet">Reddet</button>
      </form>`
    }
    <p><a href="${address}">Başka bir kod gir</a></p>`;

/**
 * Only `journal` sets the entry, so its presence means success. The other causes share one status,
 * which is why the text names all of them.
 */
const outcome = ({ yevmiye }: Registration): Html =>
  yevmiye
    ? html`<p class="notice success" role="status">
        Yazı imzalandı. Yevmiye no: ${yevmiye.yevmiyeNo}. Uygulamaya dönebilirsiniz.
      </p>`
    : html`<p class="notice refused" role="status">
        Bu işlem artık imzalanamaz: reddedildi, bekleme süresi doldu veya tapu kaydı değişti.
      </p>`;

/** The words of a stored document definition, with a line for each row of its tables. */
function textOf(node: unknown): Html {
  // Goes down through lists, `content` and `columns` until it reaches a table or plain words.
  if (Array.isArray(node)) return html`${node.map(textOf)}`;
  const { content, columns, table } = (node ?? {}) as {
    content?: unknown;
    columns?: unknown;
    table?: { body: unknown[][] };
  };
  if (content ?? columns) return textOf(content ?? columns);
  const lines = table ? table.body.map(rowText) : [wordsOf(node)];
  return html`${lines.filter(Boolean).map((line) => html`<p>${line}</p>`)}`;
}

/**
 * Joins the cells and closes up a colon that has a cell of its own: ["Ad", ":", "Ali"] becomes "Ad
 * | : | Ali" and then "Ad: Ali". Only the first such colon in a row is changed.
 */
const rowText = (cells: unknown[]): string =>
  cells
    .map(wordsOf)
    .filter(Boolean)
    .join(' | ')
    .replace(/ *\| :( \|)?/, ':');

/**
 * Words count only if they are a string, or a string under `text`; anything else gives an empty
 * line, which the callers filter out.
 */
function wordsOf(node: unknown): string {
  const words = typeof node === 'string' ? node : (node as { text?: unknown } | null)?.text;
  return typeof words === 'string' ? words : '';
}

/** The address of the JAR starts with this one, so both download links lead here. */
export const pages: Pages = { '/download/morvela-eimza': signingPage };
