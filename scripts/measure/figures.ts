/**
 * Describes one measured figure, decides whether it misses its limit, and lays figures out as a
 * text table with verdicts.
 */
export interface Figure {
  what: string;
  value: number;
  unit: 'kB' | 'ms' | '%';
  /** A figure without a limit only helps to read the one above it. */
  limit?: number;
}

/**
 * The negation makes NaN a miss. A value equal to its limit passes.
 */
export const misses = ({ value, limit = Infinity }: Figure): boolean => !(value <= limit);

export function table(figures: Figure[]): string {
  const width = Math.max(...figures.map(({ what }) => what.length));
  const line = (what: string, value: string, limit = '', verdict = '') =>
    `${what.padEnd(width)}  ${value.padStart(9)}  ${limit.padStart(8)}  ${verdict}`.trimEnd();

  const lines = figures.map((figure) => {
    const { what, value, unit, limit } = figure;
    // Only the shown value is rounded: 100.4 ms against a limit of 100 reads "100 ms" and still
    // MISSED.
    const shown = `${value.toFixed(unit === 'ms' ? 0 : 1)} ${unit}`;
    if (limit === undefined) return line(what, shown);
    return line(what, shown, `${limit} ${unit}`, misses(figure) ? 'MISSED' : 'ok');
  });
  return [line('what', 'figure', 'limit', 'verdict'), ...lines].join('\n');
}
