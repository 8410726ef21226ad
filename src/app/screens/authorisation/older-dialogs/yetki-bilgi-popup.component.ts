import { Component, computed, inject, signal, WritableSignal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatButton } from '@angular/material/button';
import { MAT_DIALOG_DATA, MatDialogModule, MatDialogRef } from '@angular/material/dialog';
import { finalize, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { Id } from '../../../core/api/records';
import { HisseYetkisi } from '../../../core/api/records-authorities';
import { DialogScreen } from '../../../core/dialogs';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { MessageService } from '../../../core/messages/message.service';
import { FactsComponent } from '../../../shared/facts.component';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { cancelAgreement, injectSaveAfterAgreement } from '../after-agreement';
import { OneShareComponent } from '../yetki-bilgi-popup/one-share.component';
import { PopupForm } from '../yetki-bilgi-popup/ortak-yetki-bilgi-popup.component';
import { authorityFacts } from './authority-facts';

export interface EskiYetkiBilgiVerisi {
  row_data: { zeminHisseId: Id; YetkiyiVeren?: HisseYetkisi };
  formType: PopupForm;
  columns: readonly ListeKolonu[];
  /** The opener. A cancellation takes the share out of its rows, without a reload. */
  self: { items: WritableSignal<{ zeminHisseId: Id }[] | undefined> };
}

/** The older popup that shows and cancels an authority. No screen opens it at present. */
@Component({
  selector: 'app-yetki-bilgi-popup',
  imports: [FactsComponent, MatButton, MatDialogModule, OneShareComponent],
  templateUrl: './yetki-bilgi-popup.component.html',
})
export class YetkiBilgiPopupComponent implements DialogScreen<EskiYetkiBilgiVerisi, ''> {
  readonly data = inject<EskiYetkiBilgiVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  private readonly genelService = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly saveAfterAgreement = injectSaveAfterAgreement();

  private readonly isHolder = this.data.formType === 'yetkilendirildigim';
  private readonly yetki_data = signal(this.isHolder ? this.data.row_data.YetkiyiVeren : undefined);
  private readonly cancelling = signal(false);
  protected readonly hideLoading = signal(this.isHolder);
  /** The request names the authority by its `Id`, so without a record nothing can be cancelled. */
  protected readonly cancellable = computed(() => !this.cancelling() && this.yetki_data());
  protected readonly facts = computed(() => {
    const record = this.yetki_data();
    return record ? authorityFacts(record, this.isHolder) : [];
  });

  constructor() {
    if (this.data.formType !== 'yetkiverdigim') return;
    this.genelService
      .GetirHisseYetkiliBilgi(this.data.row_data.zeminHisseId)
      .pipe(
        this.indicator.whileWaiting(),
        takeUntilDestroyed(),
        finalize(() => this.hideLoading.set(true)),
      )
      .subscribe(({ success, data }) => {
        if (success) this.yetki_data.set(data);
        else this.messages.showWarning('app_yetki_bilgi_popup_ts_6');
      });
  }

  protected iptalYetki({ Id }: HisseYetkisi): void {
    this.cancelling.set(true);
    const { row_data, self } = this.data;
    const cancel = () =>
      this.saveAfterAgreement({
        question: {
          title: 'app_yetki_bilgi_popup_ts_1',
          body: 'app_yetki_bilgi_popup_ts_2',
          confirm: 'app_yetki_bilgi_popup_ts_3',
        },
        agreement: cancelAgreement,
        small: true,
        request: this.genelService.IptalYetki(Id, this.isHolder ? 1 : 0),
        saved: 'app_yetki_bilgi_popup_ts_4',
        notSaved: 'app_yetki_bilgi_popup_ts_5',
      });
    this.dialogRef
      .afterClosed()
      .pipe(switchMap(cancel))
      .subscribe(() => {
        self.items.update((rows) =>
          rows?.filter((row) => row.zeminHisseId !== row_data.zeminHisseId),
        );
      });
    this.dialogRef.close('');
  }
}
