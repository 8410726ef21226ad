import { Component } from '@angular/core';
import { LogGoruntuleComponent } from '../../../screens/tracking/log-goruntule/log-goruntule.component';
import { MesajIslemleriComponent } from '../../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';
import { ProfilIslemleriComponent } from '../../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-kurum',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriKurumComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'mesajIslemleri' };
}

@Component({
  selector: 'app-profil-islemleri-kurum',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriKurumComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'profilIslemleri' };
}

@Component({
  selector: 'app-kurum-log-goruntule',
  imports: [LogGoruntuleComponent],
  template: `<app-log-goruntule [yardimKutusu]="yardimKutusu" />`,
})
export class KurumLogGoruntuleComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'logGoruntule' };
}
