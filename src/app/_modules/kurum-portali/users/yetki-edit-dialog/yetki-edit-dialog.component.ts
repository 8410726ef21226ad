import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { finalize } from 'rxjs';
import { Id } from '../../../../core/api/records';
import {
  KurumKullaniciGuncellemeKaydi,
  YonetimService,
} from '../../../../core/api/yonetim.service';
import { DialogScreen } from '../../../../core/dialogs';
import { injectOneAtATime } from '../../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../../core/messages/message.service';
import { dateToDbString } from '../../../../core/text/dates';
import { locked, required } from '../../../../shared/forms/controls';
import { DateFieldComponent } from '../../../../shared/forms/date-field.component';
import { injectValidate } from '../../../../shared/forms/fields';
import { EditedDirective } from '../../../../shared/wizard/edited.directive';
import { injectUnsaved } from '../../../../shared/wizard/unsaved';
import { RolSecenegi } from '../own-roles';
import { dateErrors, endBounds } from '../role-period';
import { RoleSelectComponent } from '../role-select.component';

export interface EditedUser {
  editKurumAd: string;
  editKurumId: Id;
  editKullaniciId: Id;
  editKurumKullaniciId: Id;
  editBirim: string;
  editUnvan: string | null;
  editTc: string;
  editAdSoyad: string;
  editGsm: string | null;
  editSabitTel: string | null;
  editEmail: string | null;
  editYetkiBaslangic: Date | null;
  editYetkiBitis: Date | null;
  /** The user's roles among those offered. Others are neither shown nor removed. */
  editYetki: readonly Id[];
  yetkiVerYetkiListe: readonly RolSecenegi[];
}

type Result = { data: true } | '';

/** Edits a user's unit, title, end date and roles. It closes with `data` once they are saved. */
@Component({
  selector: 'app-yetki-edit-dialog',
  imports: [
    DateFieldComponent,
    EditedDirective,
    MatButton,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
    MatInputModule,
    ReactiveFormsModule,
    RoleSelectComponent,
    TranslatePipe,
  ],
  templateUrl: './yetki-edit-dialog.component.html',
})
export class YetkiEditDialogComponent implements DialogScreen<EditedUser, Result> {
  readonly data = inject<EditedUser>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, Result>>(MatDialogRef);

  private readonly yonetimService = inject(YonetimService);
  private readonly messages = inject(MessageService);
  private readonly oneAtATime = injectOneAtATime();
  private readonly validate = injectValidate();
  protected readonly unsaved = injectUnsaved();

  private readonly editRolIds = this.getirYetkiler();
  protected readonly selected = required(this.editRolIds);
  protected readonly dateErrors = dateErrors('app_edit_dialog_component_html_13');
  protected readonly bounds = endBounds(new Date());
  protected readonly yetkiEditFormGroup = new FormGroup({
    editKurumAd: locked(this.data.editKurumAd),
    editBirim: required(this.data.editBirim),
    editUnvan: required(this.data.editUnvan ?? ''),
    editTc: locked(this.data.editTc),
    editGsm: locked(this.data.editGsm),
    editSabitTel: locked(this.data.editSabitTel),
    editEmail: locked(this.data.editEmail),
    editAdSoyad: locked(this.data.editAdSoyad),
    editYetkiBaslangic: locked(this.data.editYetkiBaslangic),
    editYetkiBitis: required(this.data.editYetkiBitis),
  });

  protected DuzenleKaydet(): void {
    if (!this.validate(this.yetkiEditFormGroup, this.selected)) {
      this.messages.showWarning('app_edit_dialog_component_ts_3');
      return;
    }
    const newEditRolIds = this.selected.value;
    const added = newEditRolIds.filter((id) => !this.editRolIds.includes(id));
    const removed = this.editRolIds.filter((id) => !newEditRolIds.includes(id));
    // Closing during the save would leave the list with the old values.
    this.dialogRef.disableClose = true;
    this.oneAtATime(this.yonetimService.KurumKullaniciYetkiGuncelle(this.record(), added, removed))
      .pipe(finalize(() => (this.dialogRef.disableClose = false)))
      .subscribe(({ success, message }) => {
        if (!success) {
          this.messages.showRefusal(message, 'app_edit_dialog_component_ts_2');
          return;
        }
        this.messages.showSuccess('app_edit_dialog_component_ts_1');
        this.dialogRef.close({ data: true });
      });
  }

  /** The user's roles, each once and as the options name it. */
  private getirYetkiler(): Id[] {
    const offered = this.data.yetkiVerYetkiListe.map(({ id }) => id);
    const held = new Set(this.data.editYetki.map(Number));
    return [...held].flatMap((role) => offered.find((id) => Number(id) === role) ?? []);
  }

  private record(): KurumKullaniciGuncellemeKaydi {
    const { data } = this;
    const { editUnvan, editBirim, editYetkiBitis } = this.yetkiEditFormGroup.getRawValue();
    return {
      kullaniciId: data.editKullaniciId,
      unvan: editUnvan,
      birim: editBirim,
      kurumId: data.editKurumId,
      email: data.editEmail,
      gsm: data.editGsm,
      phone: data.editSabitTel,
      kkId: data.editKurumKullaniciId,
      yetkiBaslangic: dateToDbString(data.editYetkiBaslangic),
      yetkiBitis: dateToDbString(editYetkiBitis),
    };
  }
}
