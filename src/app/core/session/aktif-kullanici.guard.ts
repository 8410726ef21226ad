import { inject, Injectable } from '@angular/core';
import { Router, UrlTree } from '@angular/router';
import { defaultIfEmpty, map, Observable, tap } from 'rxjs';
import { AktifKullaniciModel } from '../aktif-kullanici.model';
import { GenelService } from '../api/genel.service';
import { GlobalService } from '../global.service';

/** Lets in who is signed in, and remembers who that is. */
@Injectable({ providedIn: 'root' })
export class AktifKullaniciGuard {
  private readonly router = inject(Router);
  private readonly genelService = inject(GenelService);
  private readonly globalService = inject(GlobalService);

  canActivate(): Observable<boolean | UrlTree> {
    const home = this.router.parseUrl('/');
    return this.genelService.GetirAktifKullaniciDetay().pipe(
      map(({ success, data }) => {
        if (!success || !data) return home;
        this.globalService.aktifKullanici = AktifKullaniciModel.from(data);
        return true;
      }),
      tap(() => loadParameters(this.genelService, this.globalService)),
      // The request failed. The user has seen a message and stays on the current page.
      defaultIfEmpty(this.router.navigated ? false : home),
    );
  }
}

/** The page doesn't wait for the parameters of the user's portal. When they fail to come, the next navigation asks again. */
export function loadParameters(genelService: GenelService, globalService: GlobalService): void {
  genelService.quiet.GetirGenelParametrelerByPortal().subscribe({
    next: ({ data }) => {
      // A refusal brings none, and those that are known stay valid.
      if (data) globalService.genelParametreler = data;
    },
    error: (error: unknown) => console.warn('General parameters', error),
  });
}
