/** Removes the prefix once from the start of the text. */
const trimStart = (text: string, prefix: string): string =>
  text.startsWith(prefix) ? text.slice(prefix.length) : text;

/** An address is external when it contains a host name or a file name with an extension. */
const isUrl = (text: string): boolean => /[\w-]\.[a-z]{2}/.test(text);

/** Returns the route of a public menu link. An external address gives the home page. */
export const routeOf = (address: string | null): string =>
  !address || isUrl(address) ? '/' : `/${trimStart(address, '/')}`;

/** Opens an external address in a new window that has no access to this one. */
export function openIfOutside(address: string | null): void {
  if (!address || !isUrl(address)) return;
  const link = document.createElement('a');
  link.href = address.startsWith('www.') ? `https://${address}` : address;
  if (/^https?:$/.test(link.protocol)) window.open(link.href, '_blank', 'noopener');
}
