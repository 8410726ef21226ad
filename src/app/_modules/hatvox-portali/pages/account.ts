import { Component } from '@angular/core';
import { MesajIslemleriComponent } from '../../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';
import { ProfilIslemleriComponent } from '../../../screens/tracking/profil-islemleri/profil-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-hatvox',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriHatvoxComponent {
  protected readonly yardimKutusu = { portal: 'Hatvox', icerikKod: 'mesajIslemleri' };
}

@Component({
  selector: 'app-profil-islemleri-hatvox',
  imports: [ProfilIslemleriComponent],
  template: `<app-profil-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class ProfilIslemleriHatvoxComponent {
  protected readonly yardimKutusu = { portal: 'Hatvox', icerikKod: 'profilIslemleri' };
}
