/** The browser's own download, of any address. */
export function offerDownload(address: string, name: string): void {
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  document.body.append(link);
  link.click();
  link.remove();
}

export function offerFile(file: Blob, name: string): void {
  const address = URL.createObjectURL(file);
  offerDownload(address, name);
  URL.revokeObjectURL(address);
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

export function readAsBase64(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => {
      const uri = reader.result as string;
      resolve(uri.slice(uri.indexOf(',') + 1));
    };
    reader.onerror = () => reject(reader.error ?? new Error('The file cannot be read'));
    reader.readAsDataURL(file);
  });
}
