import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { EMPTY, of, switchMap } from 'rxjs';
import { KurumService } from '../../../core/api/kurum.service';
import { estatesIn } from '../../../core/api/readable';
import { MessageService } from '../../../core/messages/message.service';
import { Paging } from '../../../shared/liste/paging';
import { CreateTasinmazModel } from '../../real-estate/models/tasinmaz.model';
import { ShareSource } from './feeder-settings';

export function injectInstitutionsShares() {
  const kurum = inject(KurumService);
  const messages = inject(MessageService);
  const router = inject(Router);

  return ({ pageSize, page, searchText }: Paging): ShareSource =>
    () =>
      kurum.KurumTasinmazlari(pageSize(), page(), searchText() || ' ').pipe(
        switchMap(({ success, error, message, data }) => {
          // The user stays, with what was entered in the other steps, and can load the list again.
          const reason = error || (!success && message);
          if (reason) {
            messages.showRefusal(reason);
            return EMPTY;
          }
          if (!success || !data) {
            messages.showError(
              success ? 'app_basvuru_yap_kurum_ts_1' : 'app_basvuru_yap_kurum_ts_2',
            );
            void router.navigateByUrl('/kurum');
            return EMPTY;
          }
          const rows = estatesIn(data).map(CreateTasinmazModel);
          return of({ rows, totalCount: data.KayitSayisi || 0 });
        }),
      );
}
