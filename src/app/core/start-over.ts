import { inject } from '@angular/core';
import { Router } from '@angular/router';

/** Navigates to the page's own address, which builds the page anew. */
export function injectStartOver(): () => void {
  const router = inject(Router);
  return () => void router.navigateByUrl(router.url);
}
