import { Component } from '@angular/core';
import { OrtakDegerlemeTalepComponent } from '../../../screens/valuation/degerleme-talep/ortak-degerleme-talep.component';

@Component({
  selector: 'app-degerleme-talep-et',
  imports: [OrtakDegerlemeTalepComponent],
  template: `<app-ortak-degerleme-talep Portal="Degerlemeci" [tasinmazAramaVarMi]="true" />`,
})
export class DegerlemeciDegerlemeTalepEtComponent {}
