import { inject, Injector } from '@angular/core';
import { CanActivateFn } from '@angular/router';
import { lastValueFrom } from 'rxjs';
import { pageKit } from '../kit/with-page-kit';

/** `AktifKullaniciGuard` for the root pages. Its code comes with them: who only reads the public site doesn't need it. */
export const signedIn: CanActivateFn = async () => {
  const injector = inject(Injector);
  const [{ AktifKullaniciGuard }, kit] = await Promise.all([
    import('./aktif-kullanici.guard'),
    pageKit(),
  ]);
  // A session that can't be renewed is told before any page is there, and its message has an icon.
  injector.get(kit);
  return lastValueFrom(injector.get(AktifKullaniciGuard).canActivate());
};
