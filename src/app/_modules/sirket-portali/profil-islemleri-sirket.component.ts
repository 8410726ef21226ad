import { Component } from '@angular/core';
import { ProfilIslemleriComponent } from '../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-profil-islemleri-sirket',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriSirketComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'profilIslemleri' };
}
