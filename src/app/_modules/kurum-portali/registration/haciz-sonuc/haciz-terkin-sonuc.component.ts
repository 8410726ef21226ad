import { Component, input } from '@angular/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { Id } from '../../../../core/api/records';
import { HacizIslemiModel } from '../records';
import { HacizSonucComponent } from './haciz-sonuc.component';
import { terkinTexts } from './texts';

@Component({
  selector: 'app-haciz-terkin-sonuc',
  imports: [HacizSonucComponent],
  template: `<app-haciz-sonuc
    [texts]="texts"
    [islemKodu]="islemKodu()"
    [pdftemplate]="pdftemplate()"
    [hacizIslemi]="hacizIslemi()"
  />`,
})
export class HacizTerkinSonucComponent {
  readonly hacizIslemi = input<HacizIslemiModel>();
  /** Is empty until the removal's request has been accepted. */
  readonly islemKodu = input<Id | undefined>(12345678);
  readonly pdftemplate = input.required<TDocumentDefinitions | undefined>();

  protected readonly texts = terkinTexts;
}
