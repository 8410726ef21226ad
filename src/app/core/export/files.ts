/** The browser's own download. */
export function offerDownload(address: string, name: string): void {
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  document.body.append(link);
  link.click();
  link.remove();
}

/** Base64 only when that is the second item of the header; all other data are taken as they stand. */
export function dataURItoBlob(uri: string): Blob {
  const comma = uri.indexOf(',');
  const [type = '', encoding] = uri.slice(uri.indexOf(':') + 1, comma).split(';');
  const data = uri.slice(comma + 1);
  const bytes = Uint8Array.from(encoding === 'base64' ? atob(data) : data, (letter) =>
    letter.charCodeAt(0),
  );
  return new Blob([bytes], { type });
}
