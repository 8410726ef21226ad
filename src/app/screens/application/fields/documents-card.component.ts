import { Component, computed, inject, input, output } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { BelgeKaydi } from '../../../core/api/records-applications';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { acceptedTypes } from '../../../core/upload/picked-files';
import { FilePickerComponent } from '../../../shared/forms/file-picker.component';
import { AttachedFile, belongsTo, faultOfFile } from '../rules/documents';
import { ApplicationState } from '../state/application-state';

/** The keys of a card's texts, and how it names a file. */
export interface DocumentWording {
  title: string;
  explanation: string;
  wrongKind: string;
  twice: string;
  nameOf: (file: AttachedFile) => string;
}

/** The documents that the applicant or a party is asked for, each with its files. */
@Component({
  selector: 'app-documents-card',
  imports: [FilePickerComponent, MatIcon, TranslatePipe],
  host: { class: 'panel' },
  templateUrl: './documents-card.component.html',
  styleUrl: './documents-card.component.scss',
})
export class DocumentsCardComponent {
  readonly wording = input.required<DocumentWording>();
  readonly documents = input.required<BelgeKaydi[]>();
  readonly files = input.required<AttachedFile[]>();
  readonly filesChange = output<AttachedFile[]>();

  private readonly messages = inject(MessageService);
  private readonly settings = inject(GlobalService).UploaderSettings;
  private readonly queue = inject(ApplicationState).run.BasvuruDosyalari;

  protected readonly getAllowedMimeTypes = acceptedTypes(this.settings);
  protected readonly getTarafBelgeKullanici = computed(() =>
    this.documents().map((belge) => {
      const files = this.files().filter((file) => belongsTo(file, belge));
      const label = `belge_${belge.belgeid}_belgeadi`;
      return { belge, label, files, names: files.map(this.wording().nameOf) };
    }),
  );

  protected attach(file: File, belge: BelgeKaydi): void {
    const { wrongKind, twice } = this.wording();
    const warnings = { kind: wrongKind, twice, size: 'app_basvuru_yap_component_ts_38' };
    const fault = faultOfFile(file, this.files(), this.settings.maxFileSize);
    if (fault) this.messages.showWarning(warnings[fault]);
    else this.filesChange.emit([...this.files(), new AttachedFile(file, this.queue, belge)]);
  }

  protected detach(removed: AttachedFile | undefined): void {
    this.filesChange.emit(this.files().filter((file) => file !== removed));
  }
}
