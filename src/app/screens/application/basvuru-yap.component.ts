import { Component, inject, input, OnInit, output, viewChild } from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { skip } from 'rxjs';
import { IslemKaydi } from '../../core/api/records-applications';
import { ListeKolonu, ListeSatirButonu } from '../../shared/liste/descriptors';
import { ListeComponent } from '../../shared/liste/liste.component';
import { Paging } from '../../shared/liste/paging';
import { ticked } from '../../shared/liste/ticked';
import { StepActionsComponent } from '../../shared/wizard/step-actions.component';
import { StepDirective } from '../../shared/wizard/step.directive';
import { StepperComponent } from '../../shared/wizard/stepper.component';
import { YardimKutusu } from '../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../shared/yardim/yardim.component';
import { defaultColumns } from './rules/columns';
import { BasvuranKisiTipModel, PortalTip, Share } from './rules/share';
import { ApplicationState } from './state/application-state';
import { Host, IslemTip } from './state/host';
import { AgreementStepComponent } from './steps/agreement-step.component';
import { ApplicantStepComponent } from './steps/applicant-step.component';
import { BasisChoiceComponent } from './steps/basis-choice.component';
import { DescriptionStepComponent } from './steps/description-step.component';
import { OfficeStepComponent } from './steps/office-step.component';
import { PartiesStepComponent } from './steps/parties-step.component';
import { ResultStepComponent } from './steps/result-step.component';
import { TransactionStepComponent } from './steps/transaction-step.component';

/** The application wizard. Its page loads the shares that it offers; all else is its own. */
@Component({
  selector: 'app-basvuru-yap',
  imports: [
    AgreementStepComponent,
    ApplicantStepComponent,
    BasisChoiceComponent,
    DescriptionStepComponent,
    ListeComponent,
    OfficeStepComponent,
    PartiesStepComponent,
    ResultStepComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    TransactionStepComponent,
    YardimComponent,
  ],
  providers: [{ provide: ApplicationState, useFactory: () => inject(BasvuruYapComponent).state }],
  host: { class: 'page' },
  templateUrl: './basvuru-yap.component.html',
})
export class BasvuruYapComponent implements Host, OnInit {
  readonly portal_tip = input.required<PortalTip>();
  readonly yardimKutusu = input.required<YardimKutusu>();
  /** Shared with the page that loads `items`. */
  readonly paging = input(new Paging());
  readonly items = input<readonly Share[]>();
  readonly totalCount = input(0);
  readonly columns = input<readonly ListeKolonu[]>();
  readonly rowButtons = input<readonly ListeSatirButonu<Share>[]>();
  readonly noRecordMessage = input<string>();
  readonly restrictedTo = input<readonly string[]>([]);
  readonly showPrintIcon = input(true);
  readonly checkFarkliMudurluk = input(true);
  readonly checkFarkliMalik = input(true);
  readonly checkSerhBeyanli = input(true);
  readonly vatandasTasinmazYetkilendirmeTuruDS = input<BasvuranKisiTipModel[]>();
  readonly sirketTasinmazYetkilendirmeTuruDS = input<BasvuranKisiTipModel[]>();

  readonly SearchEmitter = output<string>();
  readonly PageEmitter = output<number>();
  readonly PageSizeEmitter = output<number>();
  readonly getCheckedListEmitter = output<Share[]>();
  /** Another transaction was chosen: nothing is selected, and the own shares are wanted again. */
  readonly clearAllSelectedItemsEmitter = output<true>();
  readonly islemTuruChange = output<IslemKaydi>();
  readonly islemTipVatandasEmitter = output<IslemTip>();
  readonly islemTipSirketEmitter = output<IslemTip>();
  readonly yetkiTipVatandasEmitter = output<string>();
  readonly yetkiTipSirketEmitter = output<string>();
  readonly yetkiTipEmlakciEmitter = output<1 | 2>();

  readonly state: ApplicationState = new ApplicationState(this);
  /** The position of the step shown, from 1 and among the steps present. */
  readonly stepChange = outputFromObservable(toObservable(this.state.steps.position).pipe(skip(1)));

  private readonly list = viewChild<ListeComponent<Share>>(ListeComponent);
  protected readonly defaultColumns = defaultColumns;

  ngOnInit(): void {
    this.state.basvuru2.emptied.subscribe(() => this.emptyList());
    this.state.basvuru1.getirIslemBasvuruTuruListesi();
  }

  protected takeSelection(shares: Share[]): void {
    // The page may have been loaded again while the server was checking the selected shares.
    ticked([...(this.state.basvuru2.items() ?? [])], shares);
    this.list()?.view.showTicks();
    this.state.getcheckedItemList(shares);
  }

  private emptyList(): void {
    const list = this.list();
    if (!list) return;
    list.persistentSelectedItemList = [];
    if (!this.state.basvuru2.hasBases()) return;
    list.search.searchFormGroup.reset();
  }
}
