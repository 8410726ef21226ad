import {
  Component,
  computed,
  effect,
  inject,
  input,
  OnInit,
  output,
  signal,
  untracked,
} from '@angular/core';
import { AbstractControl, ReactiveFormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { GlobalService } from '../../../../core/global.service';
import { MessageService } from '../../../../core/messages/message.service';
import { DateFieldComponent } from '../../../../shared/forms/date-field.component';
import { FilePickerComponent } from '../../../../shared/forms/file-picker.component';
import { SearchSelectComponent } from '../../../../shared/forms/search-select.component';
import { validity } from '../../../../shared/wizard/validity';
import { ResumableSender } from '../belge-gonder-ayrinti/resumable-sender';
import { AktarilanDeger } from '../project-screen';
import { setFormGroup, NewDocument, setImportedValues } from './document-form';
import {
  getAllowedMimeTypes,
  issuerTypes,
  mimeTypeFits,
  nameFits,
  ProjeBelgeTipi,
} from './document-types';
import { TransferProgressComponent } from './transfer-progress.component';

/** Describes one project document and picks its file. The host sends both. */
@Component({
  selector: 'app-belge-gonder-yenikayit-duzenle',
  imports: [
    DateFieldComponent,
    FilePickerComponent,
    MatButton,
    MatInputModule,
    ReactiveFormsModule,
    SearchSelectComponent,
    TransferProgressComponent,
    TranslatePipe,
  ],
  host: { class: 'panel result' },
  templateUrl: './belge-gonder-yenikayit-duzenle.component.html',
})
export class BelgeGonderYenikayitDuzenleComponent implements OnInit {
  /** Read once, when the form starts. */
  readonly importedValues = input<readonly AktarilanDeger[]>([]);
  readonly transfer = input.required<ResumableSender>();
  readonly saveForm = output<NewDocument>();
  readonly continueStopSendDataEmitter = output<true>();

  private readonly messages = inject(MessageService);

  protected readonly issuerTypes = issuerTypes;
  protected readonly documentTypes = ProjeBelgeTipi;
  protected readonly accept = getAllowedMimeTypes().join();
  protected readonly yeniKayitFormGroup = setFormGroup(
    inject(GlobalService).aktifKullanici?.Kurum?.KurumAdi ?? '',
  );
  private readonly file = signal<File | undefined>(undefined);
  private readonly isValid = validity(this.yeniKayitFormGroup);
  private editable: AbstractControl[] = [];

  protected readonly fileNames = computed(() => [this.file()?.name ?? []].flat());
  protected readonly canSave = computed(() => this.isValid() && !this.transfer().unfinished());

  constructor() {
    // The save at the end of a transfer must register what the form shows.
    effect(() => {
      const locked = this.transfer().unfinished();
      untracked(() => this.editable.forEach((one) => (locked ? one.disable() : one.enable())));
    });
  }

  ngOnInit(): void {
    setImportedValues(this.yeniKayitFormGroup, this.importedValues());
    this.editable = Object.values(this.yeniKayitFormGroup.controls).filter((one) => one.enabled);
  }

  protected onAddFile(file: File): void {
    this.ClearFiles();
    if (nameFits(file, this.yeniKayitFormGroup.controls.belgeTip.value)) this.setFile(file);
    else this.messages.showWarning('app_belge_gonder_yenikayit_duzenle_ts_1');
  }

  /** A stopped transfer is dropped with its file. */
  protected ClearFiles(): void {
    this.transfer().forget();
    this.setFile(undefined);
  }

  protected Save(): void {
    const file = this.file();
    const form = this.yeniKayitFormGroup.getRawValue();
    if (!file || this.yeniKayitFormGroup.invalid) {
      this.messages.showWarning('app_belge_gonder_yenikayit_duzenle_ts_2');
    } else if (!mimeTypeFits(file, form.belgeTip)) {
      this.messages.showWarning('app_belge_gonder_yenikayit_duzenle_ts_1');
    } else {
      this.saveForm.emit({ form, file });
    }
  }

  private setFile(file: File | undefined): void {
    this.file.set(file);
    this.yeniKayitFormGroup.controls.dosya.setValue(file?.name ?? '');
  }
}
