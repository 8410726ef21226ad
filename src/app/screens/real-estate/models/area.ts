/** Two decimals, a half upwards; 0 where there is none. */
export const roundedArea = (area: number | string | null | undefined): number =>
  Math.round(Number(area) * 100) / 100 || 0;
