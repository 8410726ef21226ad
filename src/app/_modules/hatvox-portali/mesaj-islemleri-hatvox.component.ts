import { Component } from '@angular/core';
import { MesajIslemleriComponent } from '../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-hatvox',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriHatvoxComponent {
  protected readonly yardimKutusu = { portal: 'Hatvox', icerikKod: 'mesajIslemleri' };
}
