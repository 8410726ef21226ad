import { TestBed } from '@angular/core/testing';
import { closeProjectWindows, listenAsProjectWindow, markProjectWindows } from './project-windows';

it("closes a project window when its opener's session ends, though the opener was reloaded", () => {
  const end = vi.fn();
  const close = vi.spyOn(window, 'close').mockReturnValue();
  TestBed.runInInjectionContext(() => listenAsProjectWindow(end));
  markProjectWindows();
  const stored = vi.spyOn(Storage.prototype, 'setItem');
  closeProjectWindows();
  const [key, mark] = stored.mock.calls[0] ?? [];
  // The browser tells only the other windows, and the opener itself must stay.
  const tell = (newValue?: string) =>
    window.dispatchEvent(new StorageEvent('storage', { key, newValue }));
  tell(mark);
  window.opener = window;
  tell('of another session');
  tell();
  expect(end).not.toHaveBeenCalled();
  tell(mark);
  expect(end).toHaveBeenCalledOnce();
  expect(close).toHaveBeenCalledOnce();
  window.opener = null;
  sessionStorage.clear();
});
