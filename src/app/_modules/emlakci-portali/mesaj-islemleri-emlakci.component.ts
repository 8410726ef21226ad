import { Component } from '@angular/core';
import { MesajIslemleriComponent } from '../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-emlakci',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriEmlakciComponent {
  protected readonly yardimKutusu = { portal: 'Emlakci', icerikKod: 'mesajIslemleri' };
}
