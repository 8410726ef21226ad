import { Component, computed, inject, input } from '@angular/core';
import { filter, map, Observable, tap } from 'rxjs';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { rowsIn } from '../../../core/api/readable';
import { DegerlemeciBasvurusu } from '../../../core/api/records-valuation';
import { MessageService } from '../../../core/messages/message.service';
import { saysNo } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { BasvuruDonerSermayeHarciComponent } from '../../../screens/tracking/fees/basvuru-doner-sermaye-harci.component';
import { BasvuruTapuHarciComponent } from '../../../screens/tracking/fees/basvuru-tapu-harci.component';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { injectPages, Page, Paging } from '../../../shared/liste/paging';
import { injectCoveredEstates } from '../basvuru-takip/covered-estates';
import { DegerlemeciBasvuruModel } from '../basvuru-takip/degerlemeci-basvuru.model';
import { AppraiserFeeSettings } from './appraiser-fees.settings';

/** Loads an appraiser's applications with a fee to pay, for the shared list of that fee. */
@Component({
  selector: 'app-appraiser-fees',
  imports: [BasvuruDonerSermayeHarciComponent, BasvuruTapuHarciComponent],
  templateUrl: './appraiser-fees.component.html',
})
export class AppraiserFeesComponent {
  readonly settings = input.required<AppraiserFeeSettings>();

  private readonly service = inject(DegerlemeciService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly estates = injectCoveredEstates();

  protected readonly paging = new Paging();
  private readonly applications = injectPages(this.paging, () => this.onGetData());
  protected readonly items = computed(() =>
    this.applications()?.map((one) => this.settings().toRow(one, this.text)),
  );
  protected readonly listeIcerik = computed(() =>
    this.settings().print(this.applications() ?? [], this.text),
  );

  protected readonly rowButtons = computed((): ListeSatirButonu<DegerlemeciBasvuruModel>[] => {
    const { estatesButton, estatesFailed } = this.settings();
    return [
      {
        column: 'tasinmazlar',
        title: estatesButton,
        name: estatesButton,
        icon: 'icon_tasinmazlar',
        func: ({ ID }) => this.estates.GetirTasinmazBilgileri({ ID }, estatesFailed),
      },
    ];
  });

  protected onSearch(text: string): void {
    if (text === ' ') this.paging.restart();
  }

  private onGetData(): Observable<Page<DegerlemeciBasvurusu>> {
    const { odemeDurum, total, loadFailed } = this.settings();
    const { page, pageSize, searchText } = this.paging;
    return this.service
      .GetirBasvuruListDegerlemeci(odemeDurum, page(), pageSize(), searchText())
      .pipe(
        tap((answer) => saysNo(answer) && this.messages.showError(loadFailed)),
        filter((answer) => !saysNo(answer)),
        map((answer) => {
          const rows = rowsIn(answer.data);
          return { rows, totalCount: (answer[total] ?? 0) || rows.length };
        }),
      );
  }
}
