import { Component } from '@angular/core';
import { MesajIslemleriComponent } from '../../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';
import { ProfilIslemleriComponent } from '../../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-vatandas',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriVatandasComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'mesajIslemleri' };
}

@Component({
  selector: 'app-profil-islemleri-vatandas',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriVatandasComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'profilIslemleri' };
}
