import { Component, input } from '@angular/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { Id } from '../../../../core/api/records';
import { HacizSonucComponent } from './haciz-sonuc.component';
import { tesisTexts } from './texts';

@Component({
  selector: 'app-haciz-tesis-sonuc',
  imports: [HacizSonucComponent],
  template: `<app-haciz-sonuc
    [texts]="texts"
    [islemKodu]="islemKodu()"
    [pdftemplate]="pdftemplate()"
  />`,
})
export class HacizTesisSonucComponent {
  readonly islemKodu = input<Id | undefined>(12345678);
  readonly pdftemplate = input.required<TDocumentDefinitions | undefined>();

  protected readonly texts = tesisTexts;
}
