/**
 * The bytes of a file as a list of numbers. `Array.from` takes ten times as long as
 * this loop, and the screen is frozen meanwhile.
 */
export function byteList(buffer: ArrayBuffer): number[] {
  const bytes = new Uint8Array(buffer);
  const list = new Array<number>(bytes.length);
  for (let at = 0; at < bytes.length; at++) list[at] = bytes[at] ?? 0;
  return list;
}
