import { Component } from '@angular/core';
import { MesajIslemleriComponent } from '../../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';
import { ProfilIslemleriComponent } from '../../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-emlakci',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriEmlakciComponent {
  protected readonly yardimKutusu = { portal: 'Emlakci', icerikKod: 'mesajIslemleri' };
}

@Component({
  selector: 'app-profil-islemleri-emlakci',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriEmlakciComponent {
  protected readonly yardimKutusu = { portal: 'Emlakci', icerikKod: 'profilIslemleri' };
}
