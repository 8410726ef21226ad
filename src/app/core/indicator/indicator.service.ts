import {
  ApplicationRef,
  ComponentRef,
  createComponent,
  DestroyRef,
  DOCUMENT,
  inject,
  Injectable,
} from '@angular/core';
import { defer, finalize, MonoTypeOperatorFunction } from 'rxjs';
import { IndicatorComponent } from './indicator.component';

/**
 * Shows the full-screen loading indicator. `show` and `hide` don't count their calls, so screens
 * use `whileWaiting`, which always hides the indicator again.
 */
@Injectable({ providedIn: 'root' })
export class IndicatorService {
  readonly selector = 'app-indicator';
  isRemoved = true;

  private readonly application = inject(ApplicationRef);
  private readonly document = inject(DOCUMENT);
  private shown?: { element: HTMLElement; component: ComponentRef<IndicatorComponent> };
  private readonly waiting = new Set<{ holdsKeys: boolean }>();

  constructor() {
    const page = this.document.defaultView;
    const hold = (event: KeyboardEvent) => this.holdKey(event);
    page?.addEventListener('keydown', hold, true);
    inject(DestroyRef).onDestroy(() => page?.removeEventListener('keydown', hold, true));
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
    this.isRemoved = false;
  };

  readonly hide = (): void => {
    if (this.isRemoved) return;
    this.discard();
    this.isRemoved = true;
  };

  /**
   * Removes the first loading indicator in the document, even one that this service didn't show.
   */
  readonly hideAll = (): void => {
    const first = this.document.querySelector('.loading-indicator');
    if (!first) return;
    if (this.shown?.element.contains(first)) this.discard();
    else first.remove();
    this.isRemoved = true;
  };

  /** Hides the indicator unless a request is still running under `whileWaiting`. */
  readonly release = (): void => {
    if (this.waiting.size === 0) this.hide();
  };

  /**
   * Shows the indicator until the request completes, fails or is cancelled. When several requests
   * overlap, it stays until the last one ends. It always stops taps, and with `holdsKeys` keys too.
   */
  whileWaiting<T>({ holdsKeys = false } = {}): MonoTypeOperatorFunction<T> {
    return (call) =>
      defer(() => {
        const one = { holdsKeys };
        this.waiting.add(one);
        this.show();
        return call.pipe(
          finalize(() => {
            this.waiting.delete(one);
            this.release();
          }),
        );
      });
  }

  private holdKey(event: KeyboardEvent): void {
    if (!isForPage(event) || ![...this.waiting].some(({ holdsKeys }) => holdsKeys)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }

  private discard(): void {
    // Forget the requests that are still running, or they would keep the next indicator open.
    this.waiting.clear();
    this.shown?.component.destroy();
    this.shown?.element.remove();
    this.shown = undefined;
  }
}

/** Escape is also the phone's back button. It stays free, like the browser's own shortcuts. */
const isForPage = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent): boolean =>
  !ctrlKey && !metaKey && !altKey && !/^(Escape|F\d+)$/.test(key);
