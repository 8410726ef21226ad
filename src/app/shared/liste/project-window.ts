import { markProjectWindows } from '../../core/session/project-windows';

/** What the viewer of architectural projects reads from its window. */
export interface MimariProjeSecimi {
  DosyaId: unknown;
  ZeminId: unknown;
  AdaNo: unknown;
  ParselNo: unknown;
  KurumAdi: unknown;
  MahalleAdi: unknown;
  /** Only appraisers have these two. Both are always set, or the last project's values would stay. */
  IslemId: unknown;
  withAuthority: boolean | undefined;
}

const key = (number: unknown) => `MimariProjeGoruntule=${String(number)}`;

/**
 * Opens a window of its own for a project, at the given address of the application. It inherits the
 * session storage of this one, and so both the session and what it is to show: close it when the
 * session ends. Null when the browser allows no window.
 */
export function openProjectWindow(address: string, project: MimariProjeSecimi): Window | null {
  markProjectWindows();
  const number = Math.ceil(Math.random() * 100);
  sessionStorage.setItem(key(number), JSON.stringify(project));
  // A window that was itself opened for a project has a number in its address already.
  const page = address.replace(/;MimariProjeGoruntule=\d*/, '');
  const opened = window.open(`${page};${key(number)}`, '_blank');
  // The new window has its own copy, so don't keep this one.
  sessionStorage.removeItem(key(number));
  opened?.focus();
  return opened;
}

/** In the new window, whose address has the number as its matrix parameter `MimariProjeGoruntule`. */
export function receiveProject(number: unknown): void {
  Object.assign(window, JSON.parse(sessionStorage.getItem(key(number)) ?? '{}'));
}
