import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** CHROME_BIN, or the first of these found on PATH; the headless shell is twice as fast. */
export function chromium(): string | undefined {
  const folders = (process.env['PATH'] ?? '').split(delimiter);
  return (
    process.env['CHROME_BIN'] ??
    ['chromium-headless-shell', 'chromium', 'google-chrome']
      .flatMap((name) => folders.map((folder) => join(folder, name)))
      .find((file) => existsSync(file))
  );
}
