// The frame of the pages that stand in for outside services, such as the gateway and the payment
// page. They are plain HTML forms in Turkish.
import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';

export interface Html {
  readonly markup: string;
}

type Value = Html | string | number | false | null | undefined | Value[];

/** Builds markup. Values are escaped unless `html` made them; false, null and undefined show nothing. */
export const html = (parts: TemplateStringsArray, ...values: Value[]): Html => ({
  markup: String.raw({ raw: parts }, ...values.map(markupOf)),
});

function markupOf(value: Value): string {
  if (value === false || value === null || value === undefined) return '';
  if (Array.isArray(value)) return value.map(markupOf).join('');
  if (typeof value === 'object') return value.markup;
  return String(value).replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}

/** Labels with their values. A row without a value is left out. */
export const facts = (rows: [label: string, value: string | number | null | undefined][]): Html =>
  html`<dl>
    ${rows
      .filter(([, value]) => value !== null && value !== undefined)
      .map(
        ([label, value]) =>
          html`<div>
            <dt>${label}</dt>
            <dd>${value}</dd>
          </div>`,
      )}
  </dl>`;

export function sendStandIn(response: ServerResponse, title: string, content: Html): void {
  const page = html`<!doctype html>
    <html lang="tr">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>${title} (örnek)</title>
      <link rel="icon" href="data:," />
      ${styles}
      <header>Geliştirme sunucusunun örnek sayfası</header>
      <main>
        <h1>${title}</h1>
        ${content}
      </main>
    </html>`;
  response.writeHead(200, {
    'content-type': 'text/html; charset=utf-8',
    'cache-control': 'no-store',
  });
  response.end(page.markup);
}

/** The fields of a posted form. */
export const readForm = async (request: IncomingMessage): Promise<URLSearchParams> =>
  new URLSearchParams(await text(request));

/** Answer a posted form with this, so that a reload doesn't post it again. */
export function redirect(response: ServerResponse, location: string): void {
  response.writeHead(303, { location }).end();
}

// prettier-ignore
const styles = html`<style>
  * { box-sizing: border-box }
  body { margin: 0; background: #f4f6fa; color: #16202e; font: 1rem/1.5 system-ui, sans-serif; overflow-wrap: anywhere }
  header { padding: 8px 16px; background: #16202e; color: #fff; font-size: 0.875rem; text-align: center }
  main { max-width: 480px; margin: auto; padding: 24px 16px }
  h1 { margin: 0; font-size: 1.5rem; line-height: 1.25 }
  h2 { margin: 0; font-size: 1.125rem; line-height: 1.3 }
  p, dl { margin: 12px 0 }
  a { color: #003894 }
  small, dt { color: #465266 }
  summary { padding: 12px 0; cursor: pointer }
  dl div { display: flex; flex-wrap: wrap; justify-content: space-between; column-gap: 16px; padding: 4px 0 }
  dd { margin: 0; font-weight: 600 }
  input, button, .row { width: 100%; min-height: 48px; margin: 8px 0 0; padding: 8px 16px; border: 1px solid #6b778c;
    border-radius: 8px; background: #fff; color: inherit; font: inherit }
  button { color: #003894; font-weight: 600; cursor: pointer }
  button.primary { border-color: #003894; background: #003894; color: #fff }
  .row { display: flex; flex-wrap: wrap; justify-content: space-between; align-items: center; gap: 0 12px;
    color: inherit; font-weight: 400; text-align: left; text-decoration: none }
  .panel { margin: 16px 0; padding: 16px; border: 1px solid #d6dde8; border-radius: 12px; background: #fff }
  .panel > :last-child { margin-bottom: 0 }
  .notice { padding: 8px 16px; border-radius: 8px; background: #e9edf4 }
  .notice.success { background: #dff3e6; color: #0d4d28 }
  .notice.refused { background: #fde8e6; color: #7a1610 }
</style>`;
