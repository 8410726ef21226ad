import { Component } from '@angular/core';
import { MesajIslemleriComponent } from '../../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';
import { ProfilIslemleriComponent } from '../../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-sirket',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriSirketComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'mesajIslemleri' };
}

@Component({
  selector: 'app-profil-islemleri-sirket',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriSirketComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'profilIslemleri' };
}
