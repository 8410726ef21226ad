import { Component } from '@angular/core';
import { MesajIslemleriComponent } from '../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-degerlemeci',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriDegerlemeciComponent {
  protected readonly yardimKutusu = { portal: 'Degerlemeci', icerikKod: 'mesajIslemleri' };
}
