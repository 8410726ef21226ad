import { Component } from '@angular/core';
import { OrtakTasinmazDegerlemeTakipComponent } from '../../../screens/valuation/girilen-formlar/ortak-tasinmaz-degerleme-takip.component';
import { OrtakDegerlemeVeriGirisiComponent } from '../../../screens/valuation/veri-girisi/ortak-degerleme-veri-girisi.component';

@Component({
  selector: 'app-kurum-degerleme-veri-girisi',
  imports: [OrtakDegerlemeVeriGirisiComponent],
  template: `<app-ortak-degerleme-veri-girisi
    [kurumDegerlemeVeriGirisMi]="true"
    [yardimKutusu]="yardimKutusu"
  />`,
})
export class KurumDegerlemeVeriGirisiComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'kurumDegerlemeVeriGirisi' };
}

@Component({
  selector: 'app-kurum-degerleme-takip',
  imports: [OrtakTasinmazDegerlemeTakipComponent],
  template: `<app-ortak-tasinmaz-degerleme-takip
    [kurumDegerlemeVeriGirisMi]="true"
    [yardimKutusu]="yardimKutusu"
  />`,
})
export class KurumDegerlemeTakipComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'kurumDegerlemeTakip' };
}
