import {
  ApplicationRef,
  ComponentRef,
  createComponent,
  DestroyRef,
  DOCUMENT,
  inject,
  Injectable,
  signal,
} from '@angular/core';
import { defer, finalize, MonoTypeOperatorFunction } from 'rxjs';
import { IndicatorComponent } from './indicator.component';
import { cancel, chooses, isForPage, presses, staysFree } from './keys';

/**
 * Shows the full-screen loading indicator. `show` and `hide` don't count their calls, so screens
 * use `whileWaiting`, which always hides the indicator again. What it covers can't be pressed, neither
 * by tap nor by key nor by a screen reader. The user may still type, move the focus and go back,
 * except during a save.
 */
@Injectable({ providedIn: 'root' })
export class IndicatorService {
  readonly selector = 'app-indicator';

  private readonly removed = signal(true);

  private readonly application = inject(ApplicationRef);
  private readonly document = inject(DOCUMENT);
  private shown?: { element: HTMLElement; component: ComponentRef<IndicatorComponent> };
  private readonly waiting = new Set<{ saves: boolean }>();

  constructor() {
    const page = this.document.defaultView;
    const holdKey = (event: KeyboardEvent) => this.holds(event) && cancel(event);
    const holdClick = (event: MouseEvent) =>
      this.coversPage(event) && isWithoutPointer(event) && cancel(event);
    page?.addEventListener('keydown', holdKey, true);
    page?.addEventListener('click', holdClick, true);
    inject(DestroyRef).onDestroy(() => {
      page?.removeEventListener('keydown', holdKey, true);
      page?.removeEventListener('click', holdClick, true);
    });
  }

  /** Read it like a signal. */
  get isRemoved(): boolean {
    return this.removed();
  }

  readonly show = (): void => {
    if (!this.isRemoved) return;
    const element = this.document.createElement(this.selector);
    const component = createComponent(IndicatorComponent, {
      environmentInjector: this.application.injector,
      hostElement: element,
    });
    this.application.attachView(component.hostView);
    this.document.body.append(element);
    this.shown = { element, component };
    this.removed.set(false);
  };

  readonly hide = (): void => {
    if (this.isRemoved) return;
    this.discard();
    this.removed.set(true);
  };

  /**
   * Removes the first loading indicator in the document, even one that this service didn't show.
   */
  readonly hideAll = (): void => {
    const first = this.document.querySelector('.loading-indicator');
    if (!first) return;
    if (this.shown?.element.contains(first)) this.discard();
    else first.remove();
    this.removed.set(true);
  };

  /** Hides the indicator unless a request is still running under `whileWaiting`. */
  readonly release = (): void => {
    if (this.waiting.size === 0) this.hide();
  };

  /**
   * Shows the indicator until the request completes, fails or is cancelled. When several requests
   * overlap, it stays until the last one ends. With `saves` it says so, and nothing can be typed,
   * closed or left meanwhile.
   */
  whileWaiting<T>({ saves = false } = {}): MonoTypeOperatorFunction<T> {
    return (call) =>
      defer(() => {
        const one = { saves };
        this.waiting.add(one);
        this.show();
        this.tellSaving();
        return call.pipe(
          finalize(() => {
            this.waiting.delete(one);
            this.release();
            this.tellSaving();
          }),
        );
      });
  }

  get isSaving(): boolean {
    return [...this.waiting].some(({ saves }) => saves);
  }

  private tellSaving(): void {
    this.shown?.component.setInput('saving', this.isSaving);
  }

  private holds(event: KeyboardEvent): boolean {
    if (this.isSaving) return isForPage(event);
    // A key that stays down would go on to press what the first press has brought.
    if (event.repeat && presses(event)) return true;
    return this.coversPage(event) && (presses(event) || chooses(event));
  }

  /** Also while the router shows an indicator of its own. */
  private coversPage(event: Event): boolean {
    if (!this.isSaving && staysFree(event)) return false;
    return !!this.document.querySelector('.loading-indicator');
  }

  private discard(): void {
    // Forget the requests that are still running, or they would keep the next indicator open.
    this.waiting.clear();
    this.shown?.component.destroy();
    this.shown?.element.remove();
    this.shown = undefined;
  }
}

/** Keys and screen readers click so. Code does too, to save a file, but isn't trusted. */
const isWithoutPointer = ({ isTrusted, detail }: MouseEvent): boolean => isTrusted && detail === 0;
