import { Component, computed, effect, inject, linkedSignal, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { MatFormField, MatLabel } from '@angular/material/form-field';
import { MatIcon } from '@angular/material/icon';
import { MatOption, MatSelect } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { EMPTY, Observable, switchMap, takeUntil, tap } from 'rxjs';
import { GenelService } from '../../core/api/genel.service';
import { readJson } from '../../core/api/json-text';
import { Id } from '../../core/api/records';
import { BasvuruBelgeleri } from '../../core/api/records-applications';
import { DialogScreen } from '../../core/dialogs';
import { GlobalService } from '../../core/global.service';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { leavePage } from '../../core/messages/leave-page';
import { injectMayDiscard } from '../../core/messages/may-discard';
import { MessageService } from '../../core/messages/message.service';
import { saysWhy, unlessRefused } from '../../core/messages/unless-refused';
import { injectText } from '../../core/translation/text';
import { EklenenDosyaModel } from '../../core/upload/eklenen-dosya.model';
import {
  acceptedTypes,
  injectPickedFile,
  isDocumentName,
  isEqualFiles,
} from '../../core/upload/picked-files';
import { UploadQueue } from '../../core/upload/upload-queue';
import { ParcaliYuklemeSonucu, UploadService } from '../../core/upload/upload.service';
import { ListeComponent } from '../liste/liste.component';
import { Load } from '../load';
import { NotLoadedComponent } from '../not-loaded.component';
import { SelectSearchComponent } from '../select-search/select-search.component';
import { injectUnsaved } from '../wizard/unsaved';
import { YardimComponent } from '../yardim/yardim.component';
import {
  attachedColumns,
  attachedRow,
  BekleyenBelge,
  BelgeTuru,
  documentOf,
  documentTypes,
  pendingColumns,
} from './document-rows';

interface EklenecekBasvuru {
  selectedItem: { BasvuruId: Id };
  /** Names the application, as a question does. */
  about?: string;
}

/** Adds documents to an application that is still being worked on. */
@Component({
  selector: 'app-belge-ekle-dialog',
  imports: [
    ListeComponent,
    MatButton,
    MatDialogActions,
    MatDialogContent,
    MatDialogTitle,
    MatFormField,
    MatIcon,
    MatLabel,
    MatOption,
    MatSelect,
    NotLoadedComponent,
    SelectSearchComponent,
    TranslatePipe,
    YardimComponent,
  ],
  templateUrl: './belge-ekle-dialog.component.html',
  styleUrl: './belge-ekle-dialog.component.scss',
})
export class BelgeEkleDialogComponent implements DialogScreen<EklenecekBasvuru, ''> {
  readonly data = inject<EklenecekBasvuru>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  private readonly genelService = inject(GenelService);
  private readonly uploadService = inject(UploadService);
  private readonly globalService = inject(GlobalService);
  private readonly oneAtATime = injectOneAtATime();
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly pickedFile = injectPickedFile();

  protected readonly portal = this.globalService.aktifKullanici?.Portal;
  protected readonly accept = acceptedTypes(this.globalService.UploaderSettings);
  private readonly fileUploader = new UploadQueue(this.globalService.UploaderSettings);

  protected readonly load = new Load();
  protected readonly attached = signal<object[]>([]);
  protected readonly types = signal<BelgeTuru[]>([]);
  protected readonly shownTypes = linkedSignal(() => this.types());
  protected readonly chosenId = signal<Id | undefined>(undefined);
  protected readonly chosen = computed(() => this.types().find(({ id }) => id === this.chosenId()));
  protected readonly pending = signal<BekleyenBelge[]>([]);

  protected readonly attachedColumns = attachedColumns;
  protected readonly pendingColumns = pendingColumns;

  private readonly mayDiscard = injectMayDiscard(() => this.pending().length > 0);

  constructor() {
    const unsaved = injectUnsaved();
    effect(() => unsaved(this.pending().length > 0));
    this.getirBelge();
  }

  /** The list looks as if its files were with the application already, so closing it asks first. */
  protected close(): void {
    const title = 'app_belge_ekle_dialog_html_6';
    this.mayDiscard({ ...leavePage, title, body: 'app_belge_ekle_dialog_ts_13' }).subscribe(() => {
      this.dialogRef.close('');
    });
  }

  protected getFilesChange(picker: HTMLInputElement, type: BelgeTuru): void {
    const file = this.pickedFile(picker);
    if (!file) return;
    if (!isDocumentName(file.name)) {
      this.messages.showWarning('app_belge_ekle_dialog_ts_10');
    } else if (this.pending().some(({ dosya }) => isEqualFiles(dosya.file, file))) {
      this.messages.showWarning('app_belge_ekle_dialog_ts_9');
    } else {
      const dosya = new EklenenDosyaModel(file, this.fileUploader);
      this.pending.update((rows) => [...rows, { ...type, dosyaAdi: file.name, dosya }]);
    }
  }

  protected onItemDelete({ dosya }: BekleyenBelge): void {
    this.pending.update((rows) => rows.filter((row) => row.dosya !== dosya));
  }

  protected belgeEkle(): void {
    const rows = this.pending();
    const files = rows.map(({ dosya }) => dosya);
    if (!files.length) {
      this.messages.showWarning('app_belge_ekle_dialog_ts_12');
      return;
    }
    this.oneAtATime(
      this.uploadService.Upload(files).pipe(
        // An ended session closes the dialog and shows its own message.
        takeUntil(this.dialogRef.beforeClosed()),
        switchMap(({ success, data, message }) => {
          if (success && data?.length) return this.record(data, rows);
          this.messages.showRefusal(message, 'app_belge_ekle_dialog_ts_11', true);
          return EMPTY;
        }),
      ),
    ).subscribe();
  }

  protected readonly getirBelge = (): void => {
    const answer = this.genelService
      .GetirBelgeListesiForBelgeEkle(null, this.data.selectedItem.BasvuruId)
      .pipe(unlessRefused(this.messages, saysWhy));
    this.load.start(answer, ({ success, data }) => {
      if (!success) return;
      if (data) this.show(data);
      else this.messages.showError('app_belge_ekle_dialog_ts_6');
    });
  };

  private show({ eklenmisBelgeler, eklenebilirBelgeler }: BasvuruBelgeleri): void {
    this.attached.set((readJson(eklenmisBelgeler) ?? []).map(attachedRow));
    this.types.set(documentTypes(readJson(eklenebilirBelgeler) ?? [], this.text));
  }

  /** Files stay in the list until the server has taken them, so that a refused save can be repeated. */
  private record(results: ParcaliYuklemeSonucu[], rows: BekleyenBelge[]): Observable<unknown> {
    const arrived = results.filter(({ success }) => success);
    const tellFailures = () => {
      for (const { success, message } of results) {
        // Use dialogs, because each snack bar would replace the one before it.
        if (!success) this.messages.showRefusal(message, someFailed, true);
      }
    };
    if (!arrived.length) {
      tellFailures();
      return EMPTY;
    }
    const { BasvuruId } = this.data.selectedItem;
    return this.genelService
      .KaydetWebBasvuruBelge(arrived.map((result) => documentOf(result, rows, BasvuruId)))
      .pipe(
        tap(({ success, message }) => {
          if (success) {
            this.messages.showSuccess('app_belge_ekle_dialog_ts_8');
            const isStored = ({ dosya }: BekleyenBelge) =>
              arrived.some(({ file }) => file === dosya);
            this.pending.update((rest) => rest.filter((row) => !isStored(row)));
            this.getirBelge();
          } else {
            this.messages.showRefusal(message, 'app_belge_ekle_dialog_ts_7');
          }
          tellFailures();
        }),
      );
  }
}

const someFailed = 'Bazı dosyalar yüklenirken hata alınmıştır.';
