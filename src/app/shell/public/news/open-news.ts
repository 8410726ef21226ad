import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { IcerikKaydi } from '../../../core/api/records-site';

/** Opens the page of a news record. Short notices have none. */
export function injectOpenNews(): (item: IcerikKaydi) => void {
  const router = inject(Router);
  return (item) => {
    if (item.Url) void router.navigate(['/haber', item.Url]);
  };
}
