/** "1/4) Elif Sarıdal KN:90000010178" without the identity number. */
export function withoutIdentityNumber(summary: string | null | undefined): string {
  const text = summary ?? '';
  const marker = ['KN:', 'KN', 'kn'].find((one) => text.includes(one));
  return marker ? text.slice(0, text.indexOf(marker)) : text;
}

/** The owner in the summary of a share annotation, which reads "1/4) Elif Sarıdal : KN:90000010178". */
export const annotatedOwner = (summary: string | null | undefined): string =>
  summary?.split(')')[1]?.split(':')[0] ?? '-';

/** The name alone, with the blank before it: " Elif Sarıdal" of "1/4) Elif Sarıdal KN:90000010178". */
export function ownerName(summary: string | null | undefined): string {
  const text = summary ?? '';
  const rest = text.slice(text.indexOf(')') + 1);
  const end = rest.indexOf('KN:');
  return end < 0 ? rest : rest.slice(0, end).slice(0, -1);
}
