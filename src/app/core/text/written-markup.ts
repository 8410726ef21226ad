import { inertElement } from './markup';

/** What an editor needs for text, tables and pictures. Other elements leave only their text. */
const elements = new Set(
  `a address article aside audio b big blockquote br caption center cite code col colgroup dd del
  details div dl dt em figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i img ins li main
  mark nav ol p pre s section small source span strike strong sub summary sup table tbody td tfoot
  th thead tr u ul var video`.split(/\s+/),
);

/** No `id` and no `name`: the application finds parts of its own page by these. */
const attributes = new Set(
  `align alt bgcolor border cellpadding cellspacing class color colspan controls dir face headers
  height href lang open poster rel role rowspan scope size span src start style target title type
  valign value vspace width`.split(/\s+/),
);

/** The application's own class, for a figure in a text. Others could cover the page like a dialog. */
const figure = 'number';

/** Elements whose content isn't meant to be read as text. */
const unreadable =
  'embed, iframe, math, noembed, noframes, noscript, object, script, select, style, svg, template, textarea, title, xmp';

const linked = ['http:', 'https:', 'mailto:', 'tel:'];

/**
 * Markup from outside as it was written, but without what acts: forms, frames, redirects, style
 * sheets, and links that open another application. The content security policy stops scripts.
 */
export function writtenMarkup(markup: string): string {
  const root = inertElement(markup);
  for (const element of root.querySelectorAll(unreadable)) element.remove();
  for (const element of root.querySelectorAll('*')) {
    if (elements.has(element.localName)) keepHarmless(element);
    else element.replaceWith(...element.childNodes);
  }
  return root.innerHTML;
}

function keepHarmless(element: Element): void {
  for (const { name } of [...element.attributes]) {
    if (!attributes.has(name)) element.removeAttribute(name);
  }
  if (element.className !== figure) element.removeAttribute('class');
  const address = element.getAttribute('href');
  if (address !== null && !linked.includes(protocolOf(address))) element.removeAttribute('href');
  // A window with a name could otherwise send this page elsewhere.
  if (element.hasAttribute('target')) element.setAttribute('rel', 'noopener');
}

const protocolOf = (address: string): string =>
  URL.canParse(address, location.href) ? new URL(address, location.href).protocol : '';
