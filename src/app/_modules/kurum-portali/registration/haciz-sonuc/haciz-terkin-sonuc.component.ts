import { Component, input } from '@angular/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { IslemSonucKaydi } from '../../../../core/api/records-institutions';
import { HacizIslemiModel } from '../records';
import { SignatureWait } from '../signing/signature-wait';
import { HacizSonucComponent } from './haciz-sonuc.component';
import { terkinTexts } from './texts';

@Component({
  selector: 'app-haciz-terkin-sonuc',
  imports: [HacizSonucComponent],
  template: `<app-haciz-sonuc
    [texts]="texts"
    [wait]="wait()"
    [pdftemplate]="pdftemplate()"
    [hacizIslemi]="hacizIslemi()"
  />`,
})
export class HacizTerkinSonucComponent {
  readonly hacizIslemi = input<HacizIslemiModel>();
  readonly wait = input.required<SignatureWait<IslemSonucKaydi>>();
  readonly pdftemplate = input.required<TDocumentDefinitions | undefined>();

  protected readonly texts = terkinTexts;
}
