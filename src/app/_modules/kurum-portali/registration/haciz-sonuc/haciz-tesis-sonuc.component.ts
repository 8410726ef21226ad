import { Component, input } from '@angular/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { IslemSonucKaydi } from '../../../../core/api/records-institutions';
import { SignatureWait } from '../signing/signature-wait';
import { HacizSonucComponent } from './haciz-sonuc.component';
import { tesisTexts } from './texts';

@Component({
  selector: 'app-haciz-tesis-sonuc',
  imports: [HacizSonucComponent],
  template: `<app-haciz-sonuc [texts]="texts" [wait]="wait()" [pdftemplate]="pdftemplate()" />`,
})
export class HacizTesisSonucComponent {
  readonly wait = input.required<SignatureWait<IslemSonucKaydi>>();
  readonly pdftemplate = input.required<TDocumentDefinitions | undefined>();

  protected readonly texts = tesisTexts;
}
