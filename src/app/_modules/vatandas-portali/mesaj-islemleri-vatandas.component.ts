import { Component } from '@angular/core';
import { MesajIslemleriComponent } from '../../screens/tracking/mesaj-islemleri/mesaj-islemleri.component';

@Component({
  selector: 'app-mesaj-islemleri-vatandas',
  imports: [MesajIslemleriComponent],
  template: `<app-mesaj-islemleri [yardimKutusu]="yardimKutusu" />`,
})
export class MesajIslemleriVatandasComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'mesajIslemleri' };
}
