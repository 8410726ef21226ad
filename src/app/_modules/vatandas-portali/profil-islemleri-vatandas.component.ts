import { Component } from '@angular/core';
import { ProfilIslemleriComponent } from '../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-profil-islemleri-vatandas',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriVatandasComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'profilIslemleri' };
}
