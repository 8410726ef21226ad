import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  input,
  viewChild,
} from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { MatTooltip } from '@angular/material/tooltip';
import { TranslatePipe } from '@ngx-translate/core';
import { Steps } from './steps';

/** A wizard's frame: the row of steps, the current step's heading, and the `appStep` bodies. */
@Component({
  selector: 'app-stepper',
  imports: [MatIcon, MatTooltip, TranslatePipe],
  templateUrl: './stepper.component.html',
  styleUrl: './stepper.component.scss',
})
export class StepperComponent<N extends string> {
  readonly steps = input.required<Steps<N>>();
  /** A header that is only "shown" takes no taps. With "none", only screen readers get the heading. */
  readonly header = input<'tappable' | 'shown' | 'none'>('tappable');

  private readonly heading = viewChild.required<ElementRef<HTMLElement>>('heading');

  protected readonly marks = computed(() => {
    const steps = this.steps();
    return steps.present().map((step, index) => {
      const current = step.name === steps.current();
      const detail = step.detail?.()?.trim() ?? '';
      const tappable = this.header() === 'tappable' && (step.tappable?.() ?? true);
      return {
        name: step.name,
        position: index + 1,
        label: typeof step.label === 'string' ? step.label : step.label(),
        detail,
        tooltip: step.tooltip?.() ?? detail,
        current,
        done: !current && steps.isDone(step),
        opens: tappable && steps.canOpen(step.name),
      };
    });
  });
  protected readonly currentMark = computed(() => this.marks().find(({ current }) => current));
  protected readonly progress = computed(() => ({
    position: this.steps().position(),
    count: this.marks().length,
  }));

  constructor() {
    let rendered: N | undefined;
    afterRenderEffect(() => {
      const current = this.steps().current();
      if (rendered !== undefined && rendered !== current) this.startAtTop();
      rendered = current;
    });
  }

  /** The pressed button is hidden with its step, which loses the focus and keeps the scroll position. */
  private startAtTop(): void {
    const heading = this.heading().nativeElement;
    // The layout or the dialog scrolls, not the window. The page behind a dialog stays as it is.
    const dialog = heading.closest('mat-dialog-container');
    for (let box = heading.parentElement; box && box !== dialog; box = box.parentElement) {
      box.scrollTop = 0;
    }
    // A dialog that is open over the page keeps the focus.
    if (heading.closest('[aria-hidden="true"]')) return;
    // A tap leaves an unseen caret. In a hidden step, the browser searches for its place in every frame.
    getSelection()?.removeAllRanges();
    heading.focus();
  }
}
