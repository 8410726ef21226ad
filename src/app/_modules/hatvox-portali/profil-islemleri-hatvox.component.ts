import { Component } from '@angular/core';
import { ProfilIslemleriComponent } from '../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-profil-islemleri-hatvox',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriHatvoxComponent {
  protected readonly yardimKutusu = { portal: 'Hatvox', icerikKod: 'profilIslemleri' };
}
