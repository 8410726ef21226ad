/** The text of some markup. It is parsed in an inert document, where nothing loads or runs. */
export const plainText = (markup: string): string => inertElement(markup).textContent;

export function inertElement(markup: string): HTMLElement {
  const element = document.implementation.createHTMLDocument().createElement('div');
  element.innerHTML = markup;
  return element;
}

/** The address of a drawing that came as text, for an image element: there it can run nothing. */
export function svgAddress(svg: string): string {
  const named = /\sxmlns=/.test(svg)
    ? svg
    : svg.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"');
  return `data:image/svg+xml,${encodeURIComponent(named)}`;
}
