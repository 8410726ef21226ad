import { Component, computed, inject, input, OnInit } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { IslemSonucKaydi } from '../../../../core/api/records-institutions';
import { GlobalService } from '../../../../core/global.service';
import { MessageService } from '../../../../core/messages/message.service';
import { Archived, injectOperationDocuments } from '../operation-documents';
import { HacizIslemiModel, SunucuBelgeTipi } from '../records';
import { SignatureWait } from '../signing/signature-wait';
import { SigningCardComponent } from '../signing/signing-card.component';
import { ArchiveTexts, SonucTexts } from './texts';

/** The last step of both seizure wizards: how the operation stands. */
@Component({
  selector: 'app-haciz-sonuc',
  imports: [MatButton, SigningCardComponent, TranslatePipe],
  templateUrl: './haciz-sonuc.component.html',
  styleUrl: '../signing/instructions.scss',
})
export class HacizSonucComponent implements OnInit {
  readonly texts = input.required<SonucTexts>();
  readonly wait = input.required<SignatureWait<IslemSonucKaydi>>();
  readonly pdftemplate = input.required<TDocumentDefinitions | undefined>();
  /** The current record until the journal's own arrives. */
  readonly hacizIslemi = input<HacizIslemiModel>();

  private readonly global = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly documents = injectOperationDocuments();

  protected readonly facts = computed(() =>
    Object.entries(this.texts().labels).map(([field, label]) => ({
      label,
      value: this.wait().result()?.[field as keyof IslemSonucKaydi],
    })),
  );

  ngOnInit(): void {
    this.global.changed = false;
  }

  protected onShowCevapPdf(): void {
    this.showArchived(SunucuBelgeTipi.cevapYazisi, this.texts().cevap);
  }

  protected onShowSonucPdf(): void {
    this.showArchived(SunucuBelgeTipi.sonucBelgesi, this.texts().sonuc);
  }

  private showArchived(type: number, { noRecord, noApplication, refused }: ArchiveTexts): void {
    const record = this.wait().result() ?? (this.hacizIslemi() as Archived | undefined);
    if (record) this.documents.archived(record, type, noApplication, refused);
    else this.messages.showWarning(noRecord);
  }
}
