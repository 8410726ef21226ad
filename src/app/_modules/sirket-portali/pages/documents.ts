import { Component } from '@angular/core';
import { OrtakBelgelerimComponent } from '../../../screens/real-estate/belgelerim/ortak-belgelerim.component';
import { OrtakIpotekBelgesiComponent } from '../../../screens/real-estate/document-requests/ortak-ipotek-belgesi.component';
import { OrtakTapuKayitComponent } from '../../../screens/real-estate/document-requests/ortak-tapu-kayit.component';
import { OrtakTapuSenediComponent } from '../../../screens/real-estate/document-requests/ortak-tapu-senedi.component';

@Component({
  selector: 'app-sirket-tapu-senedi',
  imports: [OrtakTapuSenediComponent],
  template: `<app-ortak-tapu-senedi [yardimKutusu]="yardimKutusu" />`,
})
export class SirketTapuSenediComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'belgeTapuSenedi' };
}

@Component({
  selector: 'app-sirket-tapu-kayit',
  imports: [OrtakTapuKayitComponent],
  template: `<app-ortak-tapu-kayit [yardimKutusu]="yardimKutusu" />`,
})
export class SirketTapuKayitComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'belgeTapuKayitOrnegi' };
}

@Component({
  selector: 'app-sirket-ipotek-belgesi',
  imports: [OrtakIpotekBelgesiComponent],
  template: `<app-ortak-ipotek-belgesi [yardimKutusu]="yardimKutusu" />`,
})
export class SirketIpotekBelgesiComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'belgeIpotekBelgesi' };
}

@Component({
  selector: 'app-sirket-belgelerim',
  imports: [OrtakBelgelerimComponent],
  template: `<app-ortak-belgelerim [yardimKutusu]="yardimKutusu" />`,
})
export class SirketBelgelerimComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'belgeBelgelerim' };
}
