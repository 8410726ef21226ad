import { Component } from '@angular/core';
import { OrtakBelgelerimComponent } from '../../../screens/real-estate/belgelerim/ortak-belgelerim.component';
import { OrtakIpotekBelgesiComponent } from '../../../screens/real-estate/document-requests/ortak-ipotek-belgesi.component';
import { OrtakTapuKayitComponent } from '../../../screens/real-estate/document-requests/ortak-tapu-kayit.component';
import { OrtakTapuSenediComponent } from '../../../screens/real-estate/document-requests/ortak-tapu-senedi.component';

@Component({
  selector: 'app-tapu-senedi',
  imports: [OrtakTapuSenediComponent],
  template: `<app-ortak-tapu-senedi [yardimKutusu]="yardimKutusu" />`,
})
export class TapuSenediComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'belgeTapuSenedi' };
}

@Component({
  selector: 'app-tapu-kayit',
  imports: [OrtakTapuKayitComponent],
  template: `<app-ortak-tapu-kayit [yardimKutusu]="yardimKutusu" />`,
})
export class TapuKayitComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'belgeTapuKayitOrnegi' };
}

@Component({
  selector: 'app-ipotek-belgesi',
  imports: [OrtakIpotekBelgesiComponent],
  template: `<app-ortak-ipotek-belgesi [yardimKutusu]="yardimKutusu" />`,
})
export class IpotekBelgesiComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'belgeIpotekBelgesi' };
}

@Component({
  selector: 'app-belgelerim',
  imports: [OrtakBelgelerimComponent],
  template: `<app-ortak-belgelerim [yardimKutusu]="yardimKutusu" />`,
})
export class BelgelerimComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'belgeBelgelerim' };
}
