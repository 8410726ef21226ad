import { OturumCifti } from '../api/records';

/** Where the session is kept: the window's own storage, so every window has its own. */
const key = 'SESSIONID';

export function readSession(): OturumCifti | null {
  const text = sessionStorage.getItem(key);
  return text === null ? null : (JSON.parse(text) as OturumCifti);
}

export function writeSession({ refreshToken, token }: OturumCifti, storage = sessionStorage): void {
  storage.setItem(key, JSON.stringify({ refreshToken, token }));
}
