import { Component } from '@angular/core';
import { MesajIslemleriComponent } from '../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-sirket',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriSirketComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'mesajIslemleri' };
}
