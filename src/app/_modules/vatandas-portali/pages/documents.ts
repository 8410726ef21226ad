import { Component } from '@angular/core';
import { OrtakBelgelerimComponent } from '../../../screens/real-estate/belgelerim/ortak-belgelerim.component';
import { OrtakIpotekBelgesiComponent } from '../../../screens/real-estate/document-requests/ortak-ipotek-belgesi.component';
import { OrtakTapuKayitComponent } from '../../../screens/real-estate/document-requests/ortak-tapu-kayit.component';
import { OrtakTapuSenediComponent } from '../../../screens/real-estate/document-requests/ortak-tapu-senedi.component';

@Component({
  selector: 'app-vatandas-tapu-senedi',
  imports: [OrtakTapuSenediComponent],
  template: `<app-ortak-tapu-senedi [yardimKutusu]="yardimKutusu" />`,
})
export class VatandasTapuSenediComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'belgeTapuSenedi' };
}

@Component({
  selector: 'app-vatandas-tapu-kayit',
  imports: [OrtakTapuKayitComponent],
  template: `<app-ortak-tapu-kayit [yardimKutusu]="yardimKutusu" />`,
})
export class VatandasTapuKayitComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'belgeTapuKayitOrnegi' };
}

@Component({
  selector: 'app-vatandas-ipotek-belgesi',
  imports: [OrtakIpotekBelgesiComponent],
  template: `<app-ortak-ipotek-belgesi [yardimKutusu]="yardimKutusu" />`,
})
export class VatandasIpotekBelgesiComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'belgeIpotekBelgesi' };
}

@Component({
  selector: 'app-vatandas-belgelerim',
  imports: [OrtakBelgelerimComponent],
  template: `<app-ortak-belgelerim [yardimKutusu]="yardimKutusu" />`,
})
export class VatandasBelgelerimComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'belgeBelgelerim' };
}
