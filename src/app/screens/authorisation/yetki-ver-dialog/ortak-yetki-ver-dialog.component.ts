import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogContent,
  MatDialogRef,
  MatDialogState,
} from '@angular/material/dialog';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import {
  concatMap,
  defaultIfEmpty,
  filter,
  from,
  last,
  map,
  Observable,
  switchMap,
  takeWhile,
  tap,
} from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { inBackground } from '../../../core/api/in-background';
import { YetkiTuruKaydi } from '../../../core/api/records-authorities';
import { DialogScreen } from '../../../core/dialogs';
import { GlobalService } from '../../../core/global.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { AgreementComponent } from '../../../shared/agreement/agreement.component';
import { rowName } from '../../../shared/liste/row-view';
import { EditedDirective } from '../../../shared/wizard/edited.directive';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../shared/wizard/stepper.component';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { TasinmazSecimModel } from '../../real-estate/models/tasinmaz-secim.model';
import { grantForms } from './grant-forms';
import { lastEndDate, shareGrant } from './grant-record';
import { injectGrantSteps } from './grant-steps';
import { GranteeStepComponent, personRules } from './grantee-step.component';
import { KindChoiceComponent } from './kind-choice.component';
import { RightsStepComponent } from './rights-step.component';
import { SelectedSharesComponent } from './selected-shares.component';
import { columns, rightsTexts, stepHelp, stepLabels } from './texts';

export interface YetkiVerVerisi {
  selectedItemList: readonly TasinmazSecimModel[];
  yardimKutusu: YardimKutusu;
  parentComp: { clearAndReload(): void };
}

/** The shares that the server refused, by its reason. */
type Refused = Map<string, TasinmazSecimModel[]>;

/** Grants a person or an estate agent authority over the given shares, with one request for each. */
@Component({
  selector: 'app-ortak-yetki-ver-dialog',
  imports: [
    AgreementComponent,
    EditedDirective,
    GranteeStepComponent,
    KindChoiceComponent,
    MatButton,
    MatDialogContent,
    MatIcon,
    RightsStepComponent,
    SelectedSharesComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    TranslatePipe,
    YardimComponent,
  ],
  templateUrl: './ortak-yetki-ver-dialog.component.html',
  styleUrl: './ortak-yetki-ver-dialog.component.scss',
})
export class OrtakYetkiVerDialogComponent implements DialogScreen<YetkiVerVerisi, 'OK' | ''> {
  readonly data = inject<YetkiVerVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, 'OK' | ''>>(MatDialogRef);

  private readonly genelService = inject(GenelService);
  private readonly globalService = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly oneAtATime = injectOneAtATime();
  private readonly text = injectText();
  private readonly progressNotice = viewChild<ElementRef<HTMLElement>>('progressNotice');

  protected readonly typed = injectUnsaved();
  protected readonly grant = injectGrantSteps(grantForms(personRules), stepLabels, {
    byKeys: true,
  });
  protected readonly columns = columns;
  protected readonly rightsTexts = rightsTexts;
  protected readonly minYetkiBitisTarihi = new Date();
  protected readonly maxYetkiBitisTarihi = lastEndDate(this.minYetkiBitisTarihi);
  protected readonly kindName = ({ ID }: YetkiTuruKaydi) =>
    this.text(`basvuran_kisi_tip_${ID}_ADI`);
  protected readonly icerikKod = toSignal(this.setInfoToolTip(), {
    initialValue: this.data.yardimKutusu.icerikKod,
  });
  protected readonly yetkiSozlesmeBaslik = this.grant.terms.titleKey;
  protected readonly yetkiSozlesme = this.grant.terms.textKey;
  protected readonly check_agreement_alert = signal(false);

  /** The shares that aren't saved yet, in the order in which they are sent. */
  private readonly tempSelected = signal([...this.data.selectedItemList].reverse());
  protected readonly unsaved = computed(() => [...this.tempSelected()].reverse());
  /** A run has ended, and has left some shares. */
  private readonly leftSome = signal(false);
  /** A request got no answer. Its share may or may not have been saved. */
  private brokeOff = false;
  protected readonly partlySaved = computed(() => {
    const total = this.data.selectedItemList.length;
    const saved = total - this.tempSelected().length;
    return this.leftSome() && saved > 0 && { saved, total };
  });

  constructor() {
    // The user has scrolled down to the agreement's tick, which would hide the notice.
    afterRenderEffect(() => {
      if (this.partlySaved()) this.progressNotice()?.nativeElement.scrollIntoView();
    });
  }

  protected kaydetYetki(): void {
    this.check_agreement_alert.set(true);
    if (!this.grant.terms.accepted() || !this.tempSelected().length) return;
    // Read the forms once: a phone's keyboard can still reach them during the requests.
    const user = this.globalService.aktifKullanici;
    const grants = this.tempSelected().map((share) => ({
      share,
      record: shareGrant(user, this.grant.forms, share),
    }));
    const refused: Refused = new Map();
    const run = from(grants).pipe(
      concatMap(({ share, record }) => this.save(share, record, refused)),
      takeWhile((answered) => answered, true),
      last(),
    );
    this.oneAtATime(run).subscribe((answered) => {
      if (this.tempSelected().length) this.keepRest(answered, refused);
      else this.finish();
    });
  }

  protected close(): void {
    this.dialogRef.close('');
    if (this.hasChanged()) this.data.parentComp.clearAndReload();
  }

  /** Emits whether the server answered, be it with a refusal. */
  private save(share: TasinmazSecimModel, record: object, refused: Refused): Observable<boolean> {
    return this.genelService
      .KaydetHisseYetki({ ...record, yetki_baslangic_tarihi: new Date() })
      .pipe(
        tap(({ success, message }) => {
          if (success) {
            this.tempSelected.update((rest) => rest.filter((one) => one !== share));
            return;
          }
          const reason = message || 'app_ortak_yetki_ver_dialog_ts_14';
          refused.set(reason, [...(refused.get(reason) ?? []), share]);
        }),
        map(() => true),
        defaultIfEmpty(false),
      );
  }

  /** The dialog stays open for another try, with the shares that aren't saved yet. */
  private keepRest(answered: boolean, refused: Refused): void {
    this.leftSome.set(true);
    this.brokeOff ||= !answered;
    // A keyboard can close the dialog during the run. The list must then drop the saved shares now.
    if (this.dialogRef.getState() !== MatDialogState.OPEN && this.hasChanged()) {
      this.data.parentComp.clearAndReload();
    }
    const [[reason] = [''], ...others] = refused;
    // One reason for all needs no names.
    if (!others.length && !this.partlySaved()) this.messages.showError(reason);
    else this.messages.showError([...refused].map(this.toLine).join('\n'));
  }

  private readonly toLine = ([reason, shares]: [string, TasinmazSecimModel[]]): string =>
    `${shares.map((share) => rowName(share, columns, this.text)).join('; ')}: ${this.text(reason)}`;

  private hasChanged(): boolean {
    return this.brokeOff || this.tempSelected().length < this.data.selectedItemList.length;
  }

  private finish(): void {
    this.dialogRef.close('OK');
    this.data.parentComp.clearAndReload();
    this.messages.showSuccess('app_ortak_yetki_ver_dialog_ts_15');
  }

  /** Emits the help code of each step that opens. The opener's own help box keeps its code. */
  private setInfoToolTip(): Observable<string> {
    return this.grant.steps.moved.pipe(
      map(({ to }) => stepHelp[to]),
      filter(Boolean),
      switchMap((code) =>
        this.genelService.quiet
          .GetirMenuYardim(this.data.yardimKutusu.portal, code)
          .pipe(inBackground()),
      ),
      map(({ success, data }) => (success && data?.yardim_aciklama) || ''),
    );
  }
}
