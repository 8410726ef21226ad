import { DestroyRef, DOCUMENT, inject } from '@angular/core';
import { Router } from '@angular/router';

/** How long a new page's name is waited for: it often comes with the help text. */
const patience = 1000;
/** The main area of a page that is still loading has no name yet, and gets the focus together with it. */
const namedPage = '[aria-labelledby]:is(main, [role=main])';
/** What the focus can rest on without pressing anything. */
const restingPlace = `ul, table, fieldset, form, section, app-liste, [role=dialog], ${namedPage}`;

/**
 * Moves the focus to the main area of a new page, which takes its name from the page's heading. Who
 * has pressed or touched something meanwhile is left alone.
 */
export function injectStartReading(): (main: HTMLElement) => void {
  const document = inject(DOCUMENT);
  let stop: (() => void) | undefined;
  inject(DestroyRef).onDestroy(() => stop?.());

  return (main) => {
    stop?.();
    main.removeAttribute('aria-labelledby');
    // A closing menu would give the focus back to its button.
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();

    const listening = new AbortController();
    const leaveAlone = () => {
      clearTimeout(timer);
      listening.abort();
    };
    const start = () => {
      leaveAlone();
      const { activeElement } = document;
      // The page may have opened a dialog meanwhile, which keeps the focus.
      if (main.contains(activeElement) || activeElement?.closest('[role=dialog]')) return;
      main.focus({ preventScroll: true });
    };
    const name = () => {
      const heading = main.querySelector('h1');
      if (!heading?.textContent.trim()) return;
      heading.id ||= 'page-name';
      main.setAttribute('aria-labelledby', heading.id);
      changes.disconnect();
      if (listening.signal.aborted) return;
      // Whatever comes with the heading, such as tabs, is told first and would drown the name.
      clearTimeout(timer);
      timer = setTimeout(start, 100);
    };
    let timer = setTimeout(start, patience);
    const changes = new MutationObserver(name);
    changes.observe(main, { childList: true, subtree: true, characterData: true });
    stop = () => {
      leaveAlone();
      changes.disconnect();
    };
    const once = { capture: true, signal: listening.signal };
    document.addEventListener('pointerdown', leaveAlone, once);
    // Tab goes on from the top of the page, as the user expects.
    document.addEventListener('keydown', start, once);
    name();
  };
}

/**
 * When the element with the focus goes, as the button of a record that was removed, the browser would
 * begin at the top of the page again. The focus goes to what is left around that element instead.
 */
export function keepFocusNear(): void {
  const document = inject(DOCUMENT);
  const router = inject(Router);
  const listening = new AbortController();
  let page: EventTarget[] = [];
  let trail: EventTarget[] = [];
  let timer: ReturnType<typeof setTimeout>;

  const remember = (event: Event) => {
    const path = event.composedPath();
    const isInDialog = path.some((one) => one instanceof Element && one.role === 'dialog');
    if (!isInDialog) page = path;
    // After a dialog, the focus goes back to where it was opened.
    trail = isInDialog ? [...path, ...page] : path;
  };
  const isLost = () =>
    // The next page takes the focus itself.
    !router.currentNavigation() &&
    document.activeElement === document.body &&
    trail[0] instanceof Element &&
    !trail[0].isConnected;
  const changes = new MutationObserver(() => {
    if (!isLost()) return;
    clearTimeout(timer);
    // Whoever knows a better place has set the focus by then.
    timer = setTimeout(() => {
      // A dialog that a page or a menu opened leaves nothing else behind.
      if (isLost()) rest([...trail, ...document.querySelectorAll(namedPage)]);
    }, 150);
  });

  changes.observe(document.body, { childList: true, subtree: true });
  document.addEventListener('focusin', remember, { signal: listening.signal });
  document.addEventListener('click', remember, { capture: true, signal: listening.signal });
  inject(DestroyRef).onDestroy(() => {
    clearTimeout(timer);
    changes.disconnect();
    listening.abort();
  });
}

function rest(trail: EventTarget[]): void {
  const place = trail.find(
    (one) => one instanceof HTMLElement && one.isConnected && one.matches(restingPlace),
  ) as HTMLElement | undefined;
  if (!place) return;
  if (!place.hasAttribute('tabindex')) place.tabIndex = -1;
  if (place.matches('form, section, app-liste') && !place.role) {
    // Without a name, a screen reader would read out everything in it.
    place.role = 'group';
    place.ariaLabel = place.ownerDocument.querySelector('h1')?.textContent.trim() ?? null;
  }
  place.focus({ preventScroll: true });
}
