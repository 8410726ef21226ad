import { inject, Injector } from '@angular/core';
import { CanActivateFn } from '@angular/router';
import { lastValueFrom } from 'rxjs';

/** `AktifKullaniciGuard` for the root pages. Its code comes with them: who only reads the public site doesn't need it. */
export const signedIn: CanActivateFn = async () => {
  const injector = inject(Injector);
  const { AktifKullaniciGuard } = await import('./aktif-kullanici.guard');
  return lastValueFrom(injector.get(AktifKullaniciGuard).canActivate());
};
