import { BreakpointObserver, Breakpoints } from '@angular/cdk/layout';
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { MatButtonToggleModule } from '@angular/material/button-toggle';
import { MatDialog } from '@angular/material/dialog';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatInput } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { IslemKaydi, IslemTuruKaydi } from '../../../core/api/records-applications';
import { ConfirmDialogComponent } from '../../../core/messages/confirm-dialog.component';
import { injectText } from '../../../core/translation/text';
import { SearchSelectComponent } from '../../../shared/forms/search-select.component';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { text_to_Class } from '../rules/button-class';
import { ApplicationState } from '../state/application-state';

@Component({
  selector: 'app-transaction-step',
  imports: [
    MatButtonToggleModule,
    MatFormFieldModule,
    MatInput,
    NotLoadedComponent,
    ReactiveFormsModule,
    SearchSelectComponent,
    StepActionsComponent,
    TranslatePipe,
  ],
  templateUrl: './transaction-step.component.html',
  styleUrl: './step.scss',
})
export class TransactionStepComponent {
  private readonly dialog = inject(MatDialog);
  private readonly text = injectText();
  protected readonly state = inject(ApplicationState);
  protected readonly choice = this.state.basvuru1;
  protected readonly controls = this.choice.basvuru1FormGroup.controls;

  protected readonly isHandset = toSignal(
    inject(BreakpointObserver)
      .observe(Breakpoints.Handset)
      .pipe(map(({ matches }) => matches)),
    { requireSync: true },
  );
  protected readonly showIslemTurDiger = signal(false);
  protected readonly text_to_Class = text_to_Class;
  protected readonly nameOf = ({ ID }: IslemKaydi) => this.text(`islem_tip_${ID}_ADI`);
  protected readonly failed = computed(
    () => this.choice.kinds.failed() || this.choice.transactions.failed(),
  );

  protected readonly askAgain = (): void => {
    const kind = this.choice.seciliBasvuruIslem();
    if (kind) this.choice.getirIslemListesi(kind);
    else this.choice.getirIslemBasvuruTuruListesi();
  };

  protected onBasvuruIslemTuruChangeButtonGroup(kind: IslemTuruKaydi): void {
    this.choice.getirIslemListesi(kind);
  }

  /** The Other button belongs to the group too, and brings no transaction. */
  protected onIslemTuruChangeButtonGroup(islem: IslemKaydi | undefined): void {
    if (islem) this.onIslemTuruChangeComboBox(islem);
    else this.onClickIslemTurDiger();
  }

  protected onIslemTuruChangeComboBox(islem: IslemKaydi | null): void {
    if (!islem) return;
    if (islem.KOD === this.choice.islemTuru()?.KOD) this.choice.showChosen();
    else if (this.state.passedTransaction) this.askFirst(islem);
    else this.state.chooseTransaction(islem);
  }

  private onClickIslemTurDiger(): void {
    this.showIslemTurDiger.set(true);
  }

  /** Nothing changes until the user agrees, so declining has only the buttons to put back. */
  private askFirst(islem: IslemKaydi): void {
    const question = ConfirmDialogComponent.open(this.dialog, {
      title: 'app_basvuru_yap_component_ts_16',
      body: 'app_basvuru_yap_component_ts_17',
      confirm: 'app_basvuru_yap_component_ts_18',
    });
    question.disableClose = true;
    question.beforeClosed().subscribe((agreed) => {
      if (agreed) this.state.chooseTransaction(islem);
      else this.choice.showChosen();
    });
  }
}
