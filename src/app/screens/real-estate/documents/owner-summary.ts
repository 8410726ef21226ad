/** "1/4) Elif Sarıdal KN:90000010178" without the identity number. */
export function withoutIdentityNumber(summary: string | null | undefined): string {
  const text = summary ?? '';
  const marker = ['KN:', 'KN', 'kn'].find((one) => text.includes(one));
  return marker ? text.slice(0, text.indexOf(marker)) : text;
}

/** The owner in the summary of a share annotation, which reads "1/4) Elif Sarıdal : KN:90000010178". */
export const annotatedOwner = (summary: string | null | undefined): string =>
  /\)([^:]*)/.exec(summary ?? '')?.[1] ?? '-';

/** The name alone, with the blank before it: " Elif Sarıdal" of "1/4) Elif Sarıdal KN:90000010178". */
export function ownerName(summary: string | null | undefined): string {
  const text = summary ?? '';
  const rest = text.slice(text.indexOf(')') + 1);
  const end = rest.indexOf('KN:');
  return end < 0 ? rest : rest.slice(0, end).slice(0, -1);
}

/** The share with which a summary begins, as ["1", "4"]. */
export const shareOf = (
  summary: string | null | undefined,
): [part: string, of: string] | undefined => {
  const [, part, of] = /^\s*(\d+)\s*\/\s*(\d+)\s*\)/.exec(summary ?? '') ?? [];
  return part && of ? [part, of] : undefined;
};

/** Also says which share it is, unless it is the whole: " Elif Sarıdal (1/4 hisse)". */
export function nameWithShare(summary: string | null | undefined): string {
  const [part, of] = shareOf(summary) ?? [];
  return ownerName(summary) + (part === of ? '' : ` (${part}/${of} hisse)`);
}
