import { ApplicationRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';

/** Lets the application react and render. Every helper that acts ends with this. */
export async function settle(): Promise<void> {
  if (vi.isFakeTimers()) return passTime(0);
  TestBed.tick();
  // Dialogs close in a timer, which Angular's stability doesn't wait for.
  await new Promise((resolve) => setTimeout(resolve));
  await TestBed.inject(ApplicationRef).whenStable();
}

/** Moves the clock of a test that has called `vi.useFakeTimers()`. */
export async function passTime(milliseconds: number): Promise<void> {
  TestBed.tick();
  await vi.advanceTimersByTimeAsync(milliseconds);
  TestBed.tick();
}

/** Repeats a check until it passes. `vi.waitFor` alone gives up after a second, too soon for a busy machine. */
export const eventually = <T>(check: () => T | Promise<T>): Promise<T> => vi.waitFor(check, 20_000);
