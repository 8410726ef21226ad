import { Component } from '@angular/core';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { HacizTerkinComponent } from '../registration/haciz-terkin/haciz-terkin.component';
import { HacizTesisComponent } from '../registration/haciz-tesis/haciz-tesis.component';
import { IslemListesiComponent } from '../registration/islem-listesi/islem-listesi.component';
import { declarations, seizures } from '../registration/islem-listesi/islem-listesi.settings';

export { OrtakGiderlereKatilimPayiTerkiniComponent } from '../registration/beyan-terkin/ortak-giderlere-katilim-payi-terkini.component';
export { OrtakGiderlereKatilimPayiTesisiComponent } from '../registration/beyan-tesis/ortak-giderlere-katilim-payi-tesisi.component';

@Component({
  selector: 'app-kamu-haciz-tesis',
  imports: [HacizTesisComponent, YardimComponent],
  host: { class: 'page' },
  template: `
    <app-yardim [portal]="yardimKutusu.portal" [icerikKod]="yardimKutusu.icerikKod" />
    <app-haciz-tesis hacizTipi="Haciz_Tesis" />
  `,
})
export class KamuHacizTesisComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'kamuHacizTesisi' };
}

@Component({
  selector: 'app-miras-haciz-tesis',
  imports: [HacizTesisComponent, YardimComponent],
  host: { class: 'page' },
  template: `
    <app-yardim [portal]="yardimKutusu.portal" [icerikKod]="yardimKutusu.icerikKod" />
    <app-haciz-tesis hacizTipi="Mirasci_Tesis" [mirasciHaczi]="true" />
  `,
})
export class MirasHacizTesisComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'mirasciHacizTesisi' };
}

@Component({
  selector: 'app-kamu-haciz-terkin',
  imports: [HacizTerkinComponent, YardimComponent],
  host: { class: 'page' },
  template: `
    <app-yardim [portal]="yardimKutusu.portal" [icerikKod]="yardimKutusu.icerikKod" />
    <app-haciz-terkin hacizTipi="Kamu_Haczi" [_HacizMi]="true" />
  `,
})
export class KamuHacizTerkinComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'kamuHacizTerkini' };
}

@Component({
  selector: 'app-miras-haciz-terkin',
  imports: [HacizTerkinComponent, YardimComponent],
  host: { class: 'page' },
  template: `
    <app-yardim [portal]="yardimKutusu.portal" [icerikKod]="yardimKutusu.icerikKod" />
    <app-haciz-terkin hacizTipi="IYM_Kamu_Haczi" [_HacizMi]="true" [_mirasciHaczi]="true" />
  `,
})
export class MirasHacizTerkinComponent {
  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'mirasciHacizTerkini' };
}

@Component({
  selector: 'app-takip',
  imports: [IslemListesiComponent],
  template: `<app-islem-listesi [settings]="settings" />`,
})
export class TakipComponent {
  protected readonly settings = seizures;
}

@Component({
  selector: 'app-beyan-yapilan-islemler',
  imports: [IslemListesiComponent],
  template: `<app-islem-listesi [settings]="settings" />`,
})
export class BeyanYapilanIslemlerComponent {
  protected readonly settings = declarations;
}
