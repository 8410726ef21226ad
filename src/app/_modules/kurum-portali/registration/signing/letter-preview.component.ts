import { Component, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { DomSanitizer } from '@angular/platform-browser';
import { TranslatePipe } from '@ngx-translate/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { filter, map, switchMap } from 'rxjs';
import { CihazService } from '../../../../core/device/cihaz.service';
import { DocumentPipeline } from '../../../../screens/real-estate/documents/document-pipeline';
import { injectOperationDocuments } from '../operation-documents';

/** The letter to sign. A phone's web view shows no PDF in a frame, so there a button opens it. */
@Component({
  selector: 'app-letter-preview',
  imports: [MatButton, MatIcon, TranslatePipe],
  template: `
    @if (isPhone) {
      <button type="button" matButton="tonal" (click)="documents.draft(letter())">
        <mat-icon svgIcon="icon_document" />{{ 'app_imzali_islem_2' | translate }}
      </button>
    } @else {
      <div class="frame">
        @if (base64str(); as address) {
          <iframe [src]="address" [title]="'app_imzali_islem_3' | translate"></iframe>
        }
      </div>
    }
  `,
  styles: `
    :host,
    .frame {
      display: grid;
    }
    .frame {
      height: 400px;
    }
    iframe {
      width: 100%;
      height: 100%;
      border: 0;
    }
  `,
})
export class LetterPreviewComponent {
  readonly letter = input.required<TDocumentDefinitions>();

  private readonly pipeline = inject(DocumentPipeline);
  private readonly sanitizer = inject(DomSanitizer);
  protected readonly documents = injectOperationDocuments();
  protected readonly isPhone = inject(CihazService).isMobile();

  protected readonly base64str = toSignal(
    toObservable(this.letter).pipe(
      filter(() => !this.isPhone),
      switchMap((letter) => this.pipeline.base64(letter)),
      map((pdf) =>
        this.sanitizer.bypassSecurityTrustResourceUrl(`data:application/pdf;base64,${pdf}`),
      ),
    ),
  );
}
