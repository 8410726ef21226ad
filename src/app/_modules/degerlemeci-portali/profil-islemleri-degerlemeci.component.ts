import { Component } from '@angular/core';
import { ProfilIslemleriComponent } from '../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-profil-islemleri-degerlemeci',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriDegerlemeciComponent {
  protected readonly yardimKutusu = { portal: 'Degerlemeci', icerikKod: 'profilIslemleri' };
}
