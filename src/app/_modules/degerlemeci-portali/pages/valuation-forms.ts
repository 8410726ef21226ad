import { Component, input } from '@angular/core';
import { DateAdapter } from '@angular/material/core';
import { OrtakTasinmazDegerlemeTakipComponent } from '../../../screens/valuation/girilen-formlar/ortak-tasinmaz-degerleme-takip.component';
import { OrtakDegerlemeVeriGirisiComponent } from '../../../screens/valuation/veri-girisi/ortak-degerleme-veri-girisi.component';
import { TarihAdapter } from '../../../shared/forms/tarih-adapter';

@Component({
  selector: 'app-tasinmaz-bilgi-formu',
  imports: [OrtakDegerlemeVeriGirisiComponent],
  providers: [{ provide: DateAdapter, useClass: TarihAdapter }],
  template: `<app-ortak-degerleme-veri-girisi
    [kurumDegerlemeVeriGirisMi]="kurumDegerlemeVeriGirisMi()"
    [yardimKutusu]="yardimKutusu"
  />`,
})
export class TasinmazBilgiFormuComponent {
  readonly kurumDegerlemeVeriGirisMi = input(false);

  protected readonly yardimKutusu = { portal: 'Degerlemeci', icerikKod: 'degerlemeveriGirisi' };
}

@Component({
  selector: 'app-tasinmaz-degerleme-takip',
  imports: [OrtakTasinmazDegerlemeTakipComponent],
  providers: [{ provide: DateAdapter, useClass: TarihAdapter }],
  template: `<app-ortak-tasinmaz-degerleme-takip
    [kurumDegerlemeVeriGirisMi]="false"
    [yardimKutusu]="yardimKutusu"
  />`,
})
export class TasinmazDegerlemeTakipComponent {
  protected readonly yardimKutusu = {
    portal: 'Degerlemeci',
    icerikKod: 'degerlemeciDegerlemeTakip',
  };
}
