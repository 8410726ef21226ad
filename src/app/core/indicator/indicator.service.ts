import {
  ApplicationRef,
  ComponentRef,
  createComponent,
  DOCUMENT,
  inject,
  Injectable,
} from '@angular/core';
import { defer, finalize, MonoTypeOperatorFunction } from 'rxjs';
import { IndicatorComponent } from './indicator.component';

/**
 * Covers the screen while the user waits. `show` and `hide` are a switch and don't count;
 * screens use `whileWaiting`, which can't forget to uncover it.
 */
@Injectable({ providedIn: 'root' })
export class IndicatorService {
  readonly selector = 'app-indicator';
  isRemoved = true;

  private readonly application = inject(ApplicationRef);
  private readonly document = inject(DOCUMENT);
  private shown?: { element: HTMLElement; component: ComponentRef<IndicatorComponent> };
  private readonly waiting = new Set<object>();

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

  /** Takes away the first indicator of the page, whoever showed it. */
  readonly hideAll = (): void => {
    const first = this.document.querySelector('.loading-indicator');
    if (!first) return;
    if (this.shown?.element.contains(first)) this.discard();
    else first.remove();
    this.isRemoved = true;
  };

  /** After a failed request: uncovers the screen, unless another call still needs the cover. */
  readonly release = (): void => {
    if (this.waiting.size === 0) this.hide();
  };

  /** Covers the screen from the call's start to its end, however it ends; of several calls, to the end of the last. */
  whileWaiting<T>(): MonoTypeOperatorFunction<T> {
    return (call) =>
      defer(() => {
        const one = {};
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

  private discard(): void {
    // a call that goes on without its cover may not hold the next one
    this.waiting.clear();
    this.shown?.component.destroy();
    this.shown?.element.remove();
    this.shown = undefined;
  }
}
