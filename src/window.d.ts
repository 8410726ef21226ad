/** What a page hands to the next one just before it opens. Whoever reads it clears it, and so does `forgetUser`. */
interface HandedOver {
  /** The message that the messages page opens when it starts. */
  queryParams?: { item: string; active: 1 } | null;
  /** Application tracking starts with the applications of every status. */
  checboxes?: 'checkAll' | null;
  /** The kind of document that the list of the user's documents starts with. */
  belgeTipi?: 1 | 2 | 3 | null;
  // The architectural project that a window of its own shows.
  DosyaId?: unknown;
  ZeminId?: unknown;
  AdaNo?: unknown;
  ParselNo?: unknown;
  KurumAdi?: unknown;
  MahalleAdi?: unknown;
  // Appraisers add by which right they see it.
  IslemId?: unknown;
  withAuthority?: boolean | null;
}

// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- merges into the DOM's Window
interface Window extends HandedOver {}
