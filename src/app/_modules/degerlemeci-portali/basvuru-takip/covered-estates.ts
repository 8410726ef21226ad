import { DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { Id } from '../../../core/api/records';
import { DegerlemeTasinmazi } from '../../../core/api/records-valuation';
import { injectDialogs } from '../../../core/dialogs';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import {
  CreateTasinmazSecimModel,
  TasinmazSecimModel,
} from '../../../screens/real-estate/models/tasinmaz-secim.model';
import { TasinmazDialogComponent } from '../../../shared/tasinmaz-dialog/tasinmaz-dialog.component';

const dialogSize = { width: '100%', maxWidth: '1000px', panelClass: 'mobile-fullscreen' };

/** Shows the real estates of an appraiser's application in a dialog. */
export function injectCoveredEstates() {
  const genelService = inject(GenelService);
  const messages = inject(MessageService);
  const destroyRef = inject(DestroyRef);
  const dialogs = injectDialogs();
  const text = injectText();
  // This is a read, but a double tap would open the dialog twice.
  const oneAtATime = injectOneAtATime();
  const isOpen = signal(false);

  const CreateTasinmazModel = (record: DegerlemeTasinmazi, _IslemId: Id): TasinmazSecimModel =>
    CreateTasinmazSecimModel(
      {
        ...record,
        AdaNo: record.AdaNo || record.Ada,
        IlAdi: record.Il,
        IlceAdi: record.Ilce,
        KurumAdi: record.Kurum,
        MahalleAdi: record.Mahalle,
        ParselNo: record.Parsel,
        YuzOlcum: record.Yuzolcum,
        ZeminHisseID: record.zeminHisseId,
      },
      {
        ID: record.ID || record.zeminHisseId || null,
        secimYapilamasinAciklama: text('app_ortak_yetki_ver_ts_12'),
        _IslemId,
      },
    );

  /** With an `IslemId`, the dialog's title records are those that this application paid for. */
  function GetirTasinmazBilgileri({ ID, IslemId = '' }: { ID: Id; IslemId?: Id }, failure: string) {
    oneAtATime(genelService.GetirTasinmazBilgiByTasinmazList(ID))
      .pipe(
        switchMap(({ success, data }) => {
          if (!success) {
            messages.showError(failure);
            return EMPTY;
          }
          isOpen.set(true);
          const estates = (data ?? []).map((record) => CreateTasinmazModel(record, IslemId));
          return dialogs.open(TasinmazDialogComponent, estates, dialogSize).beforeClosed();
        }),
        takeUntilDestroyed(destroyRef),
      )
      .subscribe(() => isOpen.set(false));
  }

  return { GetirTasinmazBilgileri, isOpen: isOpen.asReadonly() };
}
