import { inject } from '@angular/core';
import { map, Observable } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { Id } from '../../../core/api/records';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';

export interface RolSecenegi {
  id: Id;
  name: string;
}

/** The text key of a role's name. */
export const roleKey = (id: Id): string => `rol_${id}_Aciklama`;

/**
 * The request for the signed-in user's roles, which are the only ones they may grant or edit. A
 * refusal shows the given text and emits undefined.
 */
export function injectOwnRoles(refusal: string): Observable<RolSecenegi[] | undefined> {
  const messages = inject(MessageService);
  return inject(GenelService)
    .GetirKullaniciYetkiListByKullaniciId(inject(GlobalService).aktifKullanici?.ID ?? 0)
    .pipe(
      map(({ success, data }) => {
        if (success)
          return rowsIn(data).map(({ rolID, Aciklama }) => ({ id: rolID, name: Aciklama }));
        messages.showError(refusal);
        return undefined;
      }),
    );
}
