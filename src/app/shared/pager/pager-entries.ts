/** An entry of the pager. One that stands for several pages is labelled "…" and leads to their middle. */
export interface PagerEntry {
  label: string;
  value: number;
}

export const lastPage = (totalCount: number, pageSize: number): number =>
  Math.max(1, Math.ceil(totalCount / pageSize));

/** At most `most` entries, five or more: the current page with its neighbours, the first and the last. */
export function pagerEntries(current: number, last: number, most: number): PagerEntry[] {
  if (last <= most) return pages(1, last);
  const inner = most - 4;
  const start = Math.min(Math.max(current - Math.floor(inner / 2), 3), last - inner - 1);
  const end = start + inner - 1;
  return [
    ...pages(1, 1),
    between(1, start),
    ...pages(start, end),
    between(end, last),
    ...pages(last, last),
  ];
}

const pages = (from: number, to: number): PagerEntry[] =>
  Array.from({ length: to - from + 1 }, (_, place) => ({
    label: String(from + place),
    value: from + place,
  }));

function between(before: number, after: number): PagerEntry {
  const value = Math.round((before + after) / 2);
  return { label: after - before === 2 ? String(value) : '…', value };
}
