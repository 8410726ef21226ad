import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { OrtakDegerlemeTalepComponent } from '../../../screens/valuation/degerleme-talep/ortak-degerleme-talep.component';

@Component({
  selector: 'app-degerleme-talep-et',
  imports: [OrtakDegerlemeTalepComponent],
  template: `<app-ortak-degerleme-talep [tasinmazAramaVarMi]="hatvoxMi" [hatvoxMi]="hatvoxMi" />`,
})
export class KurumDegerlemeTalepEtComponent {
  protected readonly hatvoxMi = inject(ActivatedRoute).snapshot.data['HatvoxMi'] === true;
}
