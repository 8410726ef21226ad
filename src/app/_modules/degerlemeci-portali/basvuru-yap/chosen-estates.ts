import { computed, DestroyRef, inject, Injectable, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { Id } from '../../../core/api/records';
import { injectDialogs } from '../../../core/dialogs';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { rowName } from '../../../shared/liste/row-view';
import {
  CreateDegerlemeciTasinmazModel,
  DegerlemeciTasinmazModel,
  FoundEstate,
} from './degerlemeci-tasinmaz.model';

const noShares = 'Taşınmaz numarasına ait taşınmaz bilgileri veya hisse bilgileri mevcut değildir.';

/** The real estates of one application: each once, each with shares, and all of one office. */
@Injectable()
export class ChosenEstates {
  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly text = injectText();
  private readonly dialogs = injectDialogs();
  // These are reads, but a double tap would add the real estate twice.
  private readonly oneAtATime = injectOneAtATime();

  private readonly chosen = signal<DegerlemeciTasinmazModel[]>([]);
  readonly selectedItemList = this.chosen.asReadonly();
  readonly totalCount = computed(() => this.chosen().length);
  readonly hasAny = computed(() => this.totalCount() > 0);

  addByAddress(record: FoundEstate, officeId: Id): void {
    const tasinmazID = Number(record.ID);
    // After a refused list the form can show one office with the neighbourhoods of another.
    const fits = this.checkOffice(officeId) && this.checkOffice(record.KurumID);
    if (!fits || !this.checkNew(tasinmazID)) return;
    this.oneAtATime(this.genelService.GetirHisseTasinmazIDDen(tasinmazID), { saves: false })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(({ success, data, message }) => {
        const shares = success ? rowsIn(data) : [];
        if (!success) this.messages.showRefusal(message);
        // A building's parcel has no shares, so the application would silently leave it out.
        else if (!shares.length) this.messages.showError(noShares);
        else this.add(CreateDegerlemeciTasinmazModel(tasinmazID, record, shares, officeId));
      });
  }

  addByNumber(tasinmazID: number): void {
    if (!this.checkNew(tasinmazID)) return;
    this.oneAtATime(this.genelService.GetirTasinmazAndHisseInfoTasinmazIDDen(tasinmazID, true), {
      saves: false,
    })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(({ success, data, message }) => {
        if (!success) {
          this.messages.showRefusal(message);
          return;
        }
        const record = data?.find((part) => part.type === 'tasinmaz')?.data;
        const shares = data?.find((part) => part.type === 'hisse')?.data;
        if (!record || !shares?.length) this.messages.showError(noShares);
        else if (this.checkOffice(record.KurumID)) {
          this.add(CreateDegerlemeciTasinmazModel(tasinmazID, record, shares, null));
        }
      });
  }

  onItemDelete(row: DegerlemeciTasinmazModel, columns: readonly ListeKolonu[]): void {
    this.dialogs
      .ask({
        title: 'app_basvuru_yap_degerlemeci_ts_19',
        about: rowName(row, columns, this.text),
        body: 'app_basvuru_yap_degerlemeci_ts_20',
        confirm: 'app_basvuru_yap_degerlemeci_ts_21',
        disableClose: true,
      })
      .pipe(filter(Boolean), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.chosen.update((all) => all.filter((one) => one.ID !== row.ID)));
  }

  private add(estate: DegerlemeciTasinmazModel): void {
    this.chosen.update((all) => [...all, estate]);
  }

  /** Tells the user when it returns false. */
  private checkNew(tasinmazID: number): boolean {
    const isNew = this.chosen().every(({ ID }) => ID !== tasinmazID);
    if (!isNew) this.messages.showInfo('app_basvuru_yap_degerlemeci_ts_11');
    return isNew;
  }

  /** Tells the user when it returns false. */
  private checkOffice(officeId: Id): boolean {
    const fits = this.chosen().every(({ kurumId }) => String(kurumId) === String(officeId));
    if (!fits) this.farkliMudurlukMessage();
    return fits;
  }

  private farkliMudurlukMessage(): void {
    this.dialogs.ask({
      title: 'app_basvuru_yap_degerlemeci_ts_12',
      body: 'app_basvuru_yap_degerlemeci_ts_13',
      confirm: 'app_basvuru_yap_degerlemeci_ts_14',
      disableClose: true,
    });
  }
}
