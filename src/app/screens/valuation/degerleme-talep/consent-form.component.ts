import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  Injector,
  input,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { defer } from 'rxjs';
import { BasvuruBelge } from '../../../core/api/records-applications';
import { readAsBase64 } from '../../../core/export/files';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { MessageService } from '../../../core/messages/message.service';
import { acceptedTypes, isDocumentName } from '../../../core/upload/picked-files';
import { injectControlState } from '../../../shared/forms/control-state';
import { FilePickerComponent } from '../../../shared/forms/file-picker.component';
import { DocumentPipeline } from '../../real-estate/documents/document-pipeline';
import { degerlemeTalepBeyanFormuOlustur } from './consent-document';
import { Estate } from './estate-lists';

const largestFile = 1_000_000;

/** Gives an appraiser the consent form, and takes the copy that the owner has signed. */
@Component({
  selector: 'app-consent-form',
  imports: [FilePickerComponent, MatButton, MatIcon],
  templateUrl: './consent-form.component.html',
  styleUrl: './form-panels.scss',
  styles: `
    ol {
      padding-inline-start: var(--app-space-6);
    }
    .belge-adi {
      margin: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class ConsentFormComponent {
  readonly control = input.required<FormControl<BasvuruBelge | null>>();
  readonly selectedItemList = input.required<readonly Estate[]>();

  private readonly documents = inject(DocumentPipeline);
  private readonly messages = inject(MessageService);
  private readonly indicator = inject(IndicatorService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);
  private readonly upload = viewChild.required<ElementRef<HTMLElement>>('upload');
  private readonly state = injectControlState(this.control);

  protected readonly accept = acceptedTypes({});
  protected readonly getFileName = computed(() => this.state().value?.BelgeAdi);

  /** Brings the upload button into view, or the remove button that has replaced it. */
  focusButton(): void {
    const button = this.upload().nativeElement.querySelector('button');
    button?.scrollIntoView({ block: 'center' });
    button?.focus();
  }

  protected showPdfFile(): void {
    // The form is never registered, so it has no real code.
    const docDefinition = degerlemeTalepBeyanFormuOlustur(this.selectedItemList());
    this.documents.show({ docDefinition, file_uuid: 'asd' });
  }

  protected loadFile(file: File): void {
    if (file.size > largestFile) {
      this.messages.showWarning('Dosya boyutu fazla olduğundan belge eklenemiyor!');
      return;
    }
    if (!isDocumentName(file.name)) {
      this.messages.showWarning('gif, png, jpg, jpeg ve pdf formatları desteklenmektedir.');
      return;
    }
    defer(() => readAsBase64(file))
      .pipe(this.indicator.whileWaiting(), takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (content) => this.hold(signedForm(file, content)),
        // Without the list of fields, an error's JSON is just "{}".
        error: (error: unknown) =>
          this.messages.showWarning(`Hata alındı:${JSON.stringify(error, ['name', 'message'])}`),
      });
  }

  protected removeFile(): void {
    this.hold(null);
  }

  private hold(form: BasvuruBelge | null): void {
    this.control().setValue(form);
    // The pressed button is replaced, and would take the focus with it.
    afterNextRender(() => this.focusButton(), { injector: this.injector });
  }
}

const signedForm = ({ name, size }: File, content: string): BasvuruBelge => ({
  BelgeTip: null,
  BelgeAdi: name,
  Belge: content,
  Boyut: size,
  DuzenlemeTarihi: null,
  Duzenleyen: null,
  Sayi: null,
});
