import { inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { filter, Observable, takeUntil } from 'rxjs';

/**
 * Returns an operator for what a root service asks or reads for a page. It ends when the user leaves
 * that page. Otherwise its question or document would open over another one.
 */
export function injectUntilLeft() {
  const left = inject(Router).events.pipe(filter((event) => event instanceof NavigationStart));
  return <T>(request: Observable<T>): Observable<T> => request.pipe(takeUntil(left));
}
