import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, switchMap } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { injectDialogs } from '../../core/dialogs';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { MessageService } from '../../core/messages/message.service';
import { TasinmazDialogComponent } from '../../shared/tasinmaz-dialog/tasinmaz-dialog.component';
import { CreateBasvuruTasinmazModel } from '../real-estate/models/basvuru-tasinmaz.model';
import { BasvuruModel } from '../real-estate/models/basvuru.model';

/** Shows the real estates of an application in a dialog. Park the screen's list while `isOpen`. */
export function injectApplicationEstates() {
  const genelService = inject(GenelService);
  const messages = inject(MessageService);
  const destroyRef = inject(DestroyRef);
  const dialogs = injectDialogs();
  // This is a read, but a double tap would open the dialog twice.
  const oneAtATime = injectOneAtATime();
  const isOpen = signal(false);

  const getirTasinmazList = (row: BasvuruModel, noIdMessage: string): void => {
    if (!row.ID) {
      messages.showInfo(noIdMessage);
      return;
    }
    oneAtATime(genelService.GetirTasinmazListByBasvuruId(row))
      .pipe(
        switchMap(({ success, data, ErrorMessage }) => {
          if (!success || !data) {
            messages.showRefusal(ErrorMessage, 'app_basvuru_takip_component_ts_43');
            return EMPTY;
          }
          isOpen.set(true);
          return dialogs
            .open(TasinmazDialogComponent, data.map(CreateBasvuruTasinmazModel), {
              width: '100%',
              maxWidth: '1000px',
              panelClass: 'mobile-fullscreen',
            })
            .beforeClosed();
        }),
        takeUntilDestroyed(destroyRef),
      )
      .subscribe(() => {
        isOpen.set(false);
      });
  };

  return { getirTasinmazList, isOpen: isOpen.asReadonly() };
}
