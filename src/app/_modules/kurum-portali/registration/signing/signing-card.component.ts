import { afterNextRender, Component, computed, ElementRef, inject, input } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { Fact, FactsComponent } from '../../../../shared/facts.component';
import { DownloadLinksDirective } from './download-links.directive';
import { LetterPreviewComponent } from './letter-preview.component';
import { doneStatus, failedStatus, Journalled, SignatureWait } from './signature-wait';

/**
 * Shows how an operation stands: waiting for its signature, journalled or failed. The projected
 * paragraphs are the instructions, and projected `.actions` stand below the result.
 */
@Component({
  selector: 'app-signing-card',
  imports: [DownloadLinksDirective, FactsComponent, LetterPreviewComponent, MatIcon, TranslatePipe],
  templateUrl: './signing-card.component.html',
  styleUrl: './signing-card.component.scss',
  host: { class: 'panel result' },
})
export class SigningCardComponent {
  readonly wait = input.required<SignatureWait<Journalled>>();
  readonly letter = input.required<TDocumentDefinitions | undefined>();
  readonly facts = input.required<readonly Fact[]>();
  /** The operation's code with its label, as a finished text. */
  readonly code = input.required<string>();
  /** The others are keys or texts. */
  readonly heading = input.required<string>();
  /** For status 0 and status 1, while there is something to sign. */
  readonly waiting = input.required<readonly [string, string]>();
  readonly failure = input.required<string>();

  protected readonly waitingText = computed(() => {
    const { islemKodu, islemStatus, isOver } = this.wait();
    if (!islemKodu() || isOver()) return undefined;
    return this.waiting().find((_, status) => status === islemStatus());
  });
  protected readonly isDone = computed(() => this.wait().islemStatus() === doneStatus);
  protected readonly problem = computed(() =>
    this.wait().islemStatus() === failedStatus ? this.failure() : this.wait().problem(),
  );

  constructor() {
    // On a phone the code would be out of sight below the page's other parts, and it lasts five minutes.
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    afterNextRender({
      read: () => {
        if (nativeElement.getBoundingClientRect().bottom > innerHeight) {
          nativeElement.scrollIntoView();
        }
      },
    });
  }
}
