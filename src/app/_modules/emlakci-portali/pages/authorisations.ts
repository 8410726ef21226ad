import { Component } from '@angular/core';
import { OrtakYetkilendirildigimTasinmazlarComponent } from '../../../screens/authorisation/yetki-listesi/ortak-yetkilendirildigim-tasinmazlar.component';

@Component({
  selector: 'app-vatandas-yetkilendirdigi-tasinmazlar',
  imports: [OrtakYetkilendirildigimTasinmazlarComponent],
  template: `<app-ortak-yetkilendirildigim-tasinmazlar [yardimKutusu]="yardimKutusu" />`,
})
export class VatandasYetkilendirdigiTasinmazlarComponent {
  protected readonly yardimKutusu = {
    portal: 'Emlakci',
    icerikKod: 'tasinmazlarVatandasTarafindanYetki',
  };
}

@Component({
  selector: 'app-bakanlik-yetkilendirdigi-tasinmazlar',
  imports: [OrtakYetkilendirildigimTasinmazlarComponent],
  template: `<app-ortak-yetkilendirildigim-tasinmazlar [yardimKutusu]="yardimKutusu" />`,
})
export class BakanlikYetkilendirdigiTasinmazlarComponent {
  protected readonly yardimKutusu = {
    portal: 'Emlakci',
    icerikKod: 'tasinmazlarTicaretBakanligiTarafindanYetki',
  };
}
