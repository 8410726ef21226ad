/** "1/4) Elif Sarıdal KN:90000010178" without the identity number. */
export function withoutIdentityNumber(summary: string | null | undefined): string {
  const text = summary ?? '';
  const marker = ['KN:', 'KN', 'kn'].find((one) => text.includes(one));
  return marker ? text.slice(0, text.indexOf(marker)) : text;
}

/** The owner in the summary of a share annotation, which reads "1/4) Elif Sarıdal : KN:90000010178". */
export const annotatedOwner = (summary: string | null | undefined): string =>
  summary?.split(')')[1]?.split(':')[0] ?? '-';
