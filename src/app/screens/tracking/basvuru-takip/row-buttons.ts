import { computed, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, Observable, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { injectDialogs } from '../../../core/dialogs';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { Question } from '../../../core/messages/confirm-dialog.component';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { BelgeEkleDialogComponent } from '../../../shared/belge-ekle-dialog/belge-ekle-dialog.component';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { rowName } from '../../../shared/liste/row-view';
import { BasvuruDurumKodu, BasvuruModel, openStates } from '../../real-estate/models/basvuru.model';
import { injectApplicationEstates } from '../application-estates';
import { columns } from './tracked-rows';

const cancellable = [BasvuruDurumKodu.received, BasvuruDurumKodu.cancellable];
const finished = [
  BasvuruDurumKodu.applicationCancelled,
  BasvuruDurumKodu.completed,
  BasvuruDurumKodu.processCancelled,
];

/** What the user can do with an application. `reload` is called after a cancellation or a removal. */
export class RowButtons {
  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialogs = injectDialogs();
  private readonly oneAtATime = injectOneAtATime();
  private readonly text = injectText();
  private readonly estates = injectApplicationEstates();
  private readonly addsDocuments = signal(false);

  /** A dialog with a list of its own is open. */
  readonly parked = computed(() => this.estates.isOpen() || this.addsDocuments());

  readonly rowButtons: ListeSatirButonu<BasvuruModel>[] = [
    {
      column: 'tasinmazlar',
      icon: 'icon_tasinmazlar',
      title: 'app_basvuru_takip_component_ts_41',
      func: (row) => this.estates.getirTasinmazList(row, 'app_basvuru_takip_component_ts_26'),
    },
    {
      column: 'IslemYap',
      icon: 'icon_cancel',
      title: 'app_basvuru_takip_component_ts_28',
      condition: { field: 'DurumKod', values: cancellable },
      func: (row) => this.IptalEtBasvuru(row),
    },
    {
      column: 'IslemYap',
      icon: 'icon_cancel',
      title: 'app_basvuru_takip_component_ts_29',
      condition: { field: 'DurumKod', values: finished },
      func: (row) => this.KaldirBasvuru(row),
    },
    {
      column: 'belgeEkle',
      icon: 'attach_file',
      title: 'app_basvuru_takip_component_ts_25',
      condition: { field: 'DurumKod', values: openStates },
      func: (row) => this.addDocuments(row),
    },
  ];

  constructor(private readonly reload: () => void) {}

  private IptalEtBasvuru(row: BasvuruModel): void {
    this.sendIfConfirmed(this.genelService.BasvuruIptal(row.ID), {
      about: this.nameOf(row),
      title: 'app_basvuru_takip_component_ts_30',
      body: 'app_basvuru_takip_component_ts_31',
      confirm: 'app_basvuru_takip_component_ts_32',
    }).subscribe(({ success, message }) => {
      if (success) this.finish('app_basvuru_takip_component_ts_33');
      else this.messages.showRefusal(message, 'app_basvuru_takip_component_ts_34');
    });
  }

  private KaldirBasvuru(row: BasvuruModel): void {
    this.sendIfConfirmed(this.genelService.BasvuruKaldir(row.ID), {
      about: this.nameOf(row),
      title: 'app_basvuru_takip_component_ts_35',
      body: 'app_basvuru_takip_component_ts_36',
      confirm: 'app_basvuru_takip_component_ts_37',
    }).subscribe(({ success, message }) => {
      if (success) this.finish('app_basvuru_takip_component_ts_38');
      else this.messages.showRefusal(message, 'app_basvuru_takip_component_ts_39');
    });
  }

  private sendIfConfirmed<T>(request: Observable<T>, question: Question): Observable<T> {
    return this.dialogs.ask(question).pipe(
      // Leaving the screen ends the question, but not a request that is on its way.
      takeUntilDestroyed(this.destroyRef),
      filter(Boolean),
      switchMap(() => this.oneAtATime(request)),
    );
  }

  private nameOf(row: BasvuruModel): string {
    return rowName(row, columns, this.text);
  }

  private finish(message: string): void {
    this.messages.showSuccess(message);
    this.reload();
  }

  private addDocuments(selectedItem: BasvuruModel): void {
    this.addsDocuments.set(true);
    this.dialogs
      .open(
        BelgeEkleDialogComponent,
        { selectedItem, about: this.nameOf(selectedItem) },
        {
          disableClose: true,
          width: '65vw',
          maxWidth: '65vw',
          height: '65vh',
          maxHeight: '65vh',
          panelClass: 'mobile-fullscreen',
        },
      )
      .beforeClosed()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.addsDocuments.set(false));
  }
}
