import { Component, computed, inject, model } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DegerlemeFormBelgesi } from '../../../core/api/records-valuation';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { EklenenDosyaModel } from '../../../core/upload/eklenen-dosya.model';
import { acceptedTypes, isDocumentName, isEqualFiles } from '../../../core/upload/picked-files';
import { UploadQueue } from '../../../core/upload/upload-queue';
import { FilePickerComponent } from '../../../shared/forms/file-picker.component';

export const convertToUint8Array = async (file: File): Promise<DegerlemeFormBelgesi> => ({
  Belge: new Uint8Array(await file.arrayBuffer()),
  BelgeAdi: file.name,
  Boyut: file.size,
});

/** The documents that go with a new valuation form. */
@Component({
  selector: 'app-form-documents',
  imports: [FilePickerComponent, MatIcon, TranslatePipe],
  host: { class: 'panel' },
  template: `
    <h3><mat-icon svgIcon="search" />{{ 'app_tasinmaz_bilgi_formu_html_18' | translate }}</h3>
    <p>{{ 'app_tasinmaz_bilgi_formu_html_19' | translate }}</p>
    <app-file-picker
      label="app_tasinmaz_bilgi_formu_html_20"
      [accept]="accept"
      [names]="names()"
      (picked)="fileChange($event)"
      (removed)="removeFile($event)"
    />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--app-space-2);
    }
    h3 {
      display: flex;
      align-items: center;
      gap: var(--app-space-2);
    }
  `,
})
export class FormDocumentsComponent {
  readonly files = model.required<File[]>();

  private readonly messages = inject(MessageService);
  private readonly uploaderSettings = inject(GlobalService).UploaderSettings;
  /** Nothing is uploaded through it: the documents travel inside the form's own request. */
  private readonly bilgiFormuDosyalari = new UploadQueue(this.uploaderSettings);

  protected readonly accept = acceptedTypes(this.uploaderSettings);
  protected readonly names = computed(() =>
    this.files().map((file) => new EklenenDosyaModel(file, this.bilgiFormuDosyalari).FileName),
  );

  protected fileChange(file: File): void {
    if (!isDocumentName(file.name)) this.messages.showWarning('app_tasinmaz_bilgi_formu_ts_11');
    else if (this.files().some((added) => isEqualFiles(added, file))) {
      this.messages.showWarning('app_tasinmaz_bilgi_formu_ts_10');
    } else this.files.update((files) => [...files, file]);
  }

  protected removeFile(index: number): void {
    this.files.update((files) => files.filter((_, at) => at !== index));
  }
}
