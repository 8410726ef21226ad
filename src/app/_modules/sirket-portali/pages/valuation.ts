import { Component } from '@angular/core';
import { OrtakDegerlemeItirazEtComponent } from '../../../screens/valuation/degerleme-itiraz/ortak-degerleme-itiraz-et.component';
import { OrtakDegerlemeRaporlariComponent } from '../../../screens/valuation/degerleme-raporlari/ortak-degerleme-raporlari.component';
import { OrtakDegerlemeTakipComponent } from '../../../screens/valuation/degerleme-takip/ortak-degerleme-takip.component';
import { OrtakDegerlemeTalepComponent } from '../../../screens/valuation/degerleme-talep/ortak-degerleme-talep.component';
import { valuationPages } from '../../../screens/valuation/valuation-pages';

@Component({
  selector: 'app-degerleme-talep-et',
  imports: [OrtakDegerlemeTalepComponent],
  template: `<app-ortak-degerleme-talep [tasinmazAramaVarMi]="page.tasinmazAramaVarMi" />`,
})
export class SirketDegerlemeTalepEtComponent {
  protected readonly page = valuationPages.Sirket.request;
}

@Component({
  selector: 'app-degerleme-takip-et',
  imports: [OrtakDegerlemeTakipComponent],
  template: `
    <app-ortak-degerleme-takip
      Portal="Sirket"
      [columns]="page.columns"
      [detailColumns]="page.detailColumns"
    />
  `,
})
export class SirketDegerlemeTakipEtComponent {
  protected readonly page = valuationPages.Sirket.tracking;
}

@Component({
  selector: 'app-degerleme-raporlari',
  imports: [OrtakDegerlemeRaporlariComponent],
  template: `
    <app-ortak-degerleme-raporlari [columns]="page.columns" [detailColumns]="page.detailColumns" />
  `,
})
export class SirketDegerlemeRaporlariComponent {
  protected readonly page = valuationPages.Sirket.reports;
}

@Component({
  selector: 'app-degerleme-itiraz-et',
  imports: [OrtakDegerlemeItirazEtComponent],
  template: `
    <app-ortak-degerleme-itiraz-et [columns]="page.columns" [raporColumns]="page.raporColumns" />
  `,
})
export class SirketDegerlemeItirazEtComponent {
  protected readonly page = valuationPages.Sirket.objection;
}
