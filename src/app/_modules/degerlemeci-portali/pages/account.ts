import { Component } from '@angular/core';
import { LogGoruntuleComponent } from '../../../screens/tracking/log-goruntule/log-goruntule.component';
import { MesajIslemleriComponent } from '../../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';
import { ProfilIslemleriComponent } from '../../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-degerlemeci',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriDegerlemeciComponent {
  protected readonly yardimKutusu = { portal: 'Degerlemeci', icerikKod: 'mesajIslemleri' };
}

@Component({
  selector: 'app-profil-islemleri-degerlemeci',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriDegerlemeciComponent {
  protected readonly yardimKutusu = { portal: 'Degerlemeci', icerikKod: 'profilIslemleri' };
}

@Component({
  selector: 'app-degerlemeci-log-goruntule',
  imports: [LogGoruntuleComponent],
  template: `<app-log-goruntule [yardimKutusu]="yardimKutusu" />`,
})
export class DegerlemeciLogGoruntuleComponent {
  protected readonly yardimKutusu = { portal: 'Degerlemeci', icerikKod: 'logGoruntule' };
}
