import { Component, computed, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { injectDialogs } from '../../../core/dialogs';
import { TasinmazSecimModel } from '../../../screens/real-estate/models/tasinmaz-secim.model';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { ticked } from '../../../shared/liste/ticked';
import { UploadDialogComponent } from '../../../shared/upload-dialog/upload-dialog.component';
import { EditedDirective } from '../../../shared/wizard/edited.directive';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../shared/wizard/stepper.component';
import { Steps } from '../../../shared/wizard/steps';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { chosenColumns, foundColumns } from './columns';
import { hasDocuments } from './found-share';
import { Outcome } from './outcome';
import { RequestResultComponent } from './request-result.component';
import { SearchStepComponent } from './search-step.component';
import { injectSendRequest, whatIsMissing } from './send-request';

const getStepCode = (step: number) => `yetkiTalepEt${step}`;
const help = (icerikKod: string): YardimKutusu => ({ portal: 'Emlakci', icerikKod });

/** An estate agent gathers shares from one or more searches, adds documents and asks their owners. */
@Component({
  selector: 'app-yetki-talep-et',
  imports: [
    EditedDirective,
    ListeComponent,
    RequestResultComponent,
    SearchStepComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    YardimComponent,
  ],
  templateUrl: './yetki-talep-et.component.html',
  styles: `
    .request {
      --app-ready-button: #335cad;
    }

    /* This style must reach the button inside app-step-actions. */
    .request ::ng-deep .btn-next-passive {
      --mat-button-filled-container-color: #a0a0a0;

      opacity: 1;
    }
  `,
  host: { class: 'page' },
})
export class YetkiTalepEtComponent {
  private readonly dialogs = injectDialogs();
  private readonly sendRequest = injectSendRequest();
  protected readonly unsaved = injectUnsaved();
  private readonly foundList = viewChild.required<ListeComponent<TasinmazSecimModel>>('foundList');

  protected readonly steps = new Steps([
    { name: 'search', label: 'app_yetki_talep_et_html_1' },
    { name: 'choice', label: 'app_yetki_talep_et_html_33' },
    { name: 'documents', label: 'app_yetki_talep_et_html_34' },
  ]);
  protected readonly yardimKutusu = toSignal(
    this.steps.moved.pipe(map(() => help(getStepCode(this.steps.position())))),
    { initialValue: help('yetkiTalepEt') },
  );

  protected readonly dataSource = signal<TasinmazSecimModel[]>([]);
  protected readonly selectedItemList = signal<TasinmazSecimModel[]>([]);
  protected readonly isEditingDocuments = signal(false);
  /** Only the request button's look: a press checks the shares itself. */
  private readonly buttonNgClass = signal<'btn-next-active' | 'btn-next-passive'>(
    'btn-next-passive',
  );
  protected readonly looksReady = computed(() => this.buttonNgClass() === 'btn-next-active');
  protected readonly requested = signal<Outcome['requested']>('none');
  protected readonly ShowSelectedList = computed(() => this.requested() !== 'none');

  protected readonly _columns = foundColumns;
  protected readonly columns = chosenColumns;
  protected readonly rowButtons: ListeSatirButonu<TasinmazSecimModel>[] = [
    {
      title: 'app_yetki_talep_et_ts_13',
      name: 'BelgeYukle',
      column: 'BelgeYukle',
      icon: 'icon_tasinmazlar',
      picture: 'attach_file',
      func: (share) => this.UploadBelge(share),
    },
  ];

  protected showFound(shares: TasinmazSecimModel[]): void {
    const alreadyTicked = shares.filter(({ seciliMi }) => seciliMi);
    this.dataSource.set(ticked(shares, [...this.selectedItemList(), ...alreadyTicked], 'ID'));
    this.foundList().page = 1;
    if (shares.length) this.steps.goTo('choice');
  }

  protected getcheckedItemList(shares: TasinmazSecimModel[]): void {
    this.selectedItemList.set(shares);
  }

  protected onItemDelete(share: TasinmazSecimModel): void {
    // Unticking there drops the share from that list's own selection too, and reports the rest.
    this.foundList().selection.onItemChange(share, false);
    this.yetkiVerButtonClassControl();
  }

  protected yetkiTalepEt(): void {
    this.sendRequest(this.selectedItemList()).subscribe(({ requested }) => {
      this.requested.set(requested);
      if (this.ShowSelectedList()) this.unsaved(false);
    });
  }

  protected UploadBelge(item: TasinmazSecimModel): void {
    this.isEditingDocuments.set(true);
    this.dialogs
      .open(
        UploadDialogComponent,
        { item },
        { width: '65vw', maxWidth: '65vw', maxHeight: '75vh', panelClass: 'mobile-fullscreen' },
      )
      .afterClosed()
      .subscribe(() => {
        this.isEditingDocuments.set(false);
        this.yetkiVerButtonClassControl();
        this.rowBorderPaintControl();
      });
  }

  private yetkiVerButtonClassControl(): void {
    const missing = whatIsMissing(this.selectedItemList());
    this.buttonNgClass.set(missing ? 'btn-next-passive' : 'btn-next-active');
  }

  private rowBorderPaintControl(): void {
    for (const share of this.selectedItemList()) share.SelectRowBorderPaint = hasDocuments(share);
    // Both lists show these records, and look at them again only in a new array.
    this.selectedItemList.update((shares) => [...shares]);
    this.dataSource.update((shares) => [...shares]);
  }
}
