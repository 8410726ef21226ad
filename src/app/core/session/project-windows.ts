import { DestroyRef, inject } from '@angular/core';

/** The mark that a window and the project windows opened from it have in common. */
const key = 'ProjePenceresi';

/** Marks this window's storage, of which the project window that opens next gets a copy. */
export function markProjectWindows(): void {
  if (!sessionStorage.getItem(key)) sessionStorage.setItem(key, crypto.randomUUID());
}

/**
 * Call it when the session ends, before its storage is cleared. The windows hear of it through the
 * common storage, because a reload of this page loses its hold on them.
 */
export function closeProjectWindows(): void {
  const mark = sessionStorage.getItem(key);
  if (!mark) return;
  localStorage.setItem(key, mark);
  localStorage.removeItem(key);
}

/** In a project window: ends its session and closes it when its opener's session ends. */
export function listenAsProjectWindow(end: () => void): void {
  const hear = ({ key: changed, newValue }: StorageEvent) => {
    if (!window.opener || changed !== key || !newValue) return;
    if (newValue !== sessionStorage.getItem(key)) return;
    end();
    window.close();
  };
  window.addEventListener('storage', hear);
  inject(DestroyRef).onDestroy(() => window.removeEventListener('storage', hear));
}
