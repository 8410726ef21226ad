/** The text without one leading occurrence of the prefix. */
const trimStart = (text: string, prefix: string): string =>
  text.startsWith(prefix) ? text.slice(prefix.length) : text;

/** A host name, or a file with its ending, anywhere in the text: then it leads out of the site. */
const isUrl = (text: string): boolean => /[\w-]\.[a-z]{2}/.test(text);

/** Where a link of the public menu leads within the site: for an outside address, home. */
export const routeOf = (address: string | null): string =>
  !address || isUrl(address) ? '/' : `/${trimStart(address, '/')}`;

/** Opens an outside address in a window of its own, which gets no hold of this one. */
export function openIfOutside(address: string | null): void {
  if (!address || !isUrl(address)) return;
  const link = document.createElement('a');
  link.href = address.startsWith('www.') ? `https://${address}` : address;
  if (/^https?:$/.test(link.protocol)) window.open(link.href, '_blank', 'noopener');
}
