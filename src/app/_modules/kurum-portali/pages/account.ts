import { Component } from '@angular/core';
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
