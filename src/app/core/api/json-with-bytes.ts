/** So many bytes are written in a few milliseconds, also on a phone. */
const sliceLength = 128 * 1024;

/**
 * Writes a request body as JSON, with each `Uint8Array` as a list of numbers. `JSON.stringify` would
 * block the screen for seconds on a photograph, so this works in slices and pauses between them.
 */
export async function jsonWithBytes(body: object): Promise<Blob> {
  const lists: Uint8Array[] = [];
  // A random mark can't occur in what the user typed.
  const mark = crypto.getRandomValues(new Uint32Array(4)).join('-');
  const around = JSON.stringify(body, (_, value: unknown) => {
    if (!(value instanceof Uint8Array)) return value;
    lists.push(value);
    return mark;
  }).split(`"${mark}"`);

  const parts: BlobPart[] = [];
  for (const [index, text] of around.entries()) {
    const bytes = lists[index];
    parts.push(text, ...(bytes ? ['[', ...(await numbersOf(bytes)), ']'] : []));
  }
  return new Blob(parts, { type: 'application/json' });
}

async function numbersOf(bytes: Uint8Array): Promise<Blob[]> {
  const slices: Blob[] = [];
  for (let from = 0; from < bytes.length; from += sliceLength) {
    if (from) await new Promise((resume) => setTimeout(resume));
    slices.push(new Blob([from ? ',' : '', bytes.subarray(from, from + sliceLength).join()]));
  }
  return slices;
}
