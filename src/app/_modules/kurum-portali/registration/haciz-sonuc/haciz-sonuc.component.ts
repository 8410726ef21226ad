import { Component, computed, inject, input, OnInit } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { Id } from '../../../../core/api/records';
import { IslemSonucKaydi } from '../../../../core/api/records-institutions';
import { GlobalService } from '../../../../core/global.service';
import { MessageService } from '../../../../core/messages/message.service';
import { injectStartOver } from '../../../../core/start-over';
import { injectText } from '../../../../core/translation/text';
import { Archived, injectOperationDocuments } from '../operation-documents';
import { HacizIslemiModel, SunucuBelgeTipi } from '../records';
import { SignatureWait } from '../signing/signature-wait';
import { SigningCardComponent } from '../signing/signing-card.component';
import { ArchiveTexts, SonucTexts } from './texts';

/** The last step of both seizure wizards. It waits for the signature from the moment it is shown. */
@Component({
  selector: 'app-haciz-sonuc',
  imports: [MatButton, SigningCardComponent, TranslatePipe],
  templateUrl: './haciz-sonuc.component.html',
  styleUrl: '../signing/instructions.scss',
})
export class HacizSonucComponent implements OnInit {
  readonly texts = input.required<SonucTexts>();
  readonly islemKodu = input.required<Id | undefined>();
  readonly pdftemplate = input.required<TDocumentDefinitions | undefined>();
  /** The current record until the journal's own arrives. */
  readonly hacizIslemi = input<HacizIslemiModel>();

  private readonly global = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly documents = injectOperationDocuments();

  protected readonly wait = new SignatureWait<IslemSonucKaydi>({
    islemKodu: () => this.islemKodu(),
    poll: (genel, islemKodu) => genel.eImzaIslemDurumu(islemKodu),
    texts: () => ({
      ...this.texts(),
      done: (number) => `${number} ${this.text(this.texts().done)}`,
    }),
    afterTimeout: injectStartOver(),
  });

  protected readonly facts = computed(() =>
    Object.entries(this.texts().labels).map(([field, label]) => ({
      label,
      value: this.wait.result()?.[field as keyof IslemSonucKaydi],
    })),
  );

  ngOnInit(): void {
    this.global.changed = false;
    this.wait.start();
  }

  protected onShowCevapPdf(): void {
    this.showArchived(SunucuBelgeTipi.cevapYazisi, this.texts().cevap);
  }

  protected onShowSonucPdf(): void {
    this.showArchived(SunucuBelgeTipi.sonucBelgesi, this.texts().sonuc);
  }

  private showArchived(type: number, { noRecord, noApplication, refused }: ArchiveTexts): void {
    const record = this.wait.result() ?? (this.hacizIslemi() as Archived | undefined);
    if (record) this.documents.archived(record, type, noApplication, refused);
    else this.messages.showWarning(noRecord);
  }
}
