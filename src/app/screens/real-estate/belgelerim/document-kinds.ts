/** The kinds of paid documents, as requests, rows and the filter name them. */
export const belgeTipEnums = { tapu_senedi: 1, tapu_kayit: 2, ipotek: 3 } as const;

export type BelgeTipi = (typeof belgeTipEnums)[keyof typeof belgeTipEnums];

/** The kind that a request screen has left in the window, if there is one. 0 means all kinds. */
export function handedOverKind(value: unknown = window.belgeTipi): number | undefined {
  const kind = Number(value);
  return value && kind >= 0 && kind <= belgeTipEnums.ipotek ? Math.ceil(kind) : undefined;
}
