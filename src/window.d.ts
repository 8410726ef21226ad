/** What a page hands to the next one just before it opens. Whoever reads it clears it. */
interface Window {
  /** The message that the messages page opens when it starts. */
  queryParams?: { item: string; active: 1 } | null;
  /** Application tracking starts with the applications of every status. */
  checboxes?: 'checkAll' | null;
}
