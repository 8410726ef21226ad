import { Component } from '@angular/core';
import { ProfilIslemleriComponent } from '../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-profil-islemleri-emlakci',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriEmlakciComponent {
  protected readonly yardimKutusu = { portal: 'Emlakci', icerikKod: 'profilIslemleri' };
}
