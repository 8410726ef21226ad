import { computed, linkedSignal, Signal, signal } from '@angular/core';
import { Observable, Subject } from 'rxjs';

/** Its functions read signals. What they return for the user to read may be a key or a text. */
export interface Step<N extends string> {
  name: N;
  label: string | (() => string);
  /** A second line below the label, such as what was chosen there. */
  detail?(): string | undefined;
  /** What a long press shows below the label, where that is not the detail. */
  tooltip?(): string | undefined;
  present?(): boolean;
  complete?(): boolean;
  /** False keeps the header from opening the step: a result must not show before the save. */
  tappable?(): boolean;
}

/** Where a wizard stands. Its screen, its step components and `app-stepper` share one of these. */
export class Steps<N extends string> {
  readonly present = computed(() => this.all.filter((step) => step.present?.() ?? true));

  // The step is held by name, so that adding one in front doesn't change what is shown.
  private readonly shown = linkedSignal<Step<N>[], N>({
    source: this.present,
    computation: (present, previous) => {
      const from = this.all.findIndex(({ name }) => name === previous?.value);
      const step = present.find((one) => this.all.indexOf(one) >= from) ?? present.at(-1);
      if (!step) throw new Error('A wizard needs at least one step that is present.');
      return step.name;
    },
  });
  private readonly left = signal<ReadonlySet<N>>(new Set());
  private readonly isLocked = signal(false);
  private readonly moves = new Subject<{ from: N; to: N }>();

  /** When the current step is removed, the next one takes its place. */
  readonly current: Signal<N> = this.shown.asReadonly();
  /** Counts from 1, among the steps present. */
  readonly position = computed(() => this.indexOf(this.current()) + 1);
  readonly locked = this.isLocked.asReadonly();
  /** Emits right after each move. A step that takes a removed one's place is not a move. */
  readonly moved: Observable<{ from: N; to: N }> = this.moves.asObservable();

  constructor(readonly all: readonly Step<N>[]) {}

  /** Returns whether it moved. */
  next(): boolean {
    const step = this.present()[this.position()];
    return !!step && this.goTo(step.name);
  }

  previous(): void {
    const step = this.present()[this.position() - 2];
    if (step) this.goTo(step.name);
  }

  /** Returns whether that step is now shown. */
  goTo(name: N): boolean {
    if (!this.canOpen(name)) return false;
    const from = this.current();
    if (name !== from) this.move(name, new Set(this.left()).add(from));
    return true;
  }

  /** Shows the first step, with none visited and the lock lifted. Forms keep their values. */
  restart(): void {
    const [first] = this.present();
    this.isLocked.set(false);
    if (first) this.move(first.name, new Set());
  }

  /** Closes the way back, so that what was saved can't be changed or sent again. */
  lock(): void {
    this.isLocked.set(true);
  }

  /** A step ahead opens when all before it were visited and are complete. */
  canOpen(name: N): boolean {
    const index = this.indexOf(name);
    const here = this.position() - 1;
    if (index < 0) return false;
    if (index <= here) return index === here || !this.locked();
    return this.present()
      .slice(0, index)
      .every((step) => this.isDone(step));
  }

  /** Visited and complete. Without a rule, a visit completes every step but the last. */
  isDone(step: Step<N>): boolean {
    const visited = step.name === this.current() || this.left().has(step.name);
    return visited && (step.complete?.() ?? step !== this.present().at(-1));
  }

  private indexOf(name: N): number {
    return this.present().findIndex((step) => step.name === name);
  }

  private move(to: N, left: ReadonlySet<N>): void {
    const from = this.current();
    this.left.set(left);
    this.shown.set(to);
    if (to !== from) this.moves.next({ from, to });
  }
}
