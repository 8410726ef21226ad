import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty, map, Subject, switchMap } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { Id } from '../../../../core/api/records';
import { refusalText } from '../../../../core/failure-text';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { MessageService } from '../../../../core/messages/message.service';
import { injectText } from '../../../../core/translation/text';
import { injectProjectWindow } from '../../../../screens/real-estate/mimari-proje-dialog/project-window-host';
import { TasinmazModel } from '../../../../screens/real-estate/models/tasinmaz.model';
import { Paging, remember } from '../../../../shared/liste/paging';
import { ticked } from '../../../../shared/liste/ticked';
import { injectShowStart } from '../../../../shared/show-start';
import { injectUnsaved } from '../../../../shared/wizard/unsaved';
import { YardimComponent } from '../../../../shared/yardim/yardim.component';
import { searchAndPagingList } from '../local-search';
import { PlaceFieldsComponent } from '../place/place-fields.component';
import { injectPlaceQuery } from '../place/place-query';
import { QueryFormComponent } from '../query-form.component';
import { ResultListComponent } from '../result-list.component';
import { sharesIn } from '../results';

/** With this name the server offers only the places that the institution may query. */
const pageName = 'TasinmazSorgulayabilirMi';

/** Finds a real estate by its place, within the institution's own area. */
@Component({
  selector: 'app-yetkili-tasinmaz-sorgula',
  imports: [
    PlaceFieldsComponent,
    QueryFormComponent,
    ResultListComponent,
    TranslatePipe,
    YardimComponent,
  ],
  templateUrl: './yetkili-tasinmaz-sorgula.component.html',
  styleUrl: './yetkili-tasinmaz-sorgula.component.scss',
  host: { class: 'page', tabindex: '-1' },
})
export class YetkiliTasinmazSorgulaComponent {
  private readonly genelService = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly unsaved = injectUnsaved({ onlyLooksUp: true });
  private readonly showStart = injectShowStart();

  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'yetkiliTasinmazSorgula' };
  protected readonly place = injectPlaceQuery({
    picked: () => this.unsaved(true),
    sources: {
      il: () => this.genelService.GetirIlTumLUMO(pageName),
      mudurluk: ({ ID }) => this.genelService.GetirIlceByIlID(ID, pageName),
      mahalle: ({ ID }) => this.genelService.GetirMahalleByKurumID(ID, pageName),
    },
    refusals: { mudurluk: 'Servisten kurum bilgileri gelmemiştir.' },
  });

  protected readonly listeGoster = signal(false);
  protected readonly paging = signal(new Paging());
  protected readonly items = signal<TasinmazModel[]>([]);
  protected readonly noRecordMessage = signal('');
  protected readonly restrictedTo = signal<readonly string[]>([]);
  /** It outlasts the list, so the same shares show ticked in a later query. */
  private selectedItemList: TasinmazModel[] = [];
  private readonly asked = new Subject<Id>();
  /** Sets the pager and the search box back when the rows don't arrive. */
  private putBack = remember(this.paging());

  constructor() {
    injectProjectWindow();
    this.asked
      .pipe(
        switchMap((zeminId) =>
          this.genelService.GetirTasinmazIDDen(zeminId).pipe(
            this.indicator.whileWaiting(),
            defaultIfEmpty(null),
            map((answer) => ({ zeminId, answer })),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe(({ zeminId, answer }) => {
        if (answer?.success) {
          this.show(sharesIn(answer), this.text('app_tasinmaz_ara_component_ts_35', { zeminId }));
          return;
        }
        this.putBack();
        if (answer) this.messages.showWarning(refusalText(answer.error));
      });
  }

  protected tasinmazGetir(): void {
    this.place.query({ list: (units) => this.show(units), fetch: ({ ID }) => this.asked.next(ID) });
  }

  protected onChangeSelectedItem(selection: TasinmazModel[]): void {
    this.selectedItemList = selection;
  }

  protected geriGit(): void {
    this.paging.set(new Paging());
    this.listeGoster.set(false);
    this.showStart();
  }

  /** `none` says what was looked for in vain. */
  private show(rows: TasinmazModel[], none = ''): void {
    this.noRecordMessage.set(rows.length ? '' : none);
    this.restrictedTo.set(rows.length ? this.place.sought() : []);
    const found = searchAndPagingList(rows, this.paging().searchText());
    this.items.set(ticked(found, this.selectedItemList));
    this.paging().totalCount.set(found.length);
    this.putBack = remember(this.paging());
    if (!this.listeGoster()) this.showStart();
    this.listeGoster.set(true);
  }
}
