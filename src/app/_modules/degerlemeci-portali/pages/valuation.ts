import { Component } from '@angular/core';
import { OrtakDegerlemeItirazEtComponent } from '../../../screens/valuation/degerleme-itiraz/ortak-degerleme-itiraz-et.component';
import { OrtakDegerlemeRaporlariComponent } from '../../../screens/valuation/degerleme-raporlari/ortak-degerleme-raporlari.component';
import { OrtakDegerlemeTakipComponent } from '../../../screens/valuation/degerleme-takip/ortak-degerleme-takip.component';
import { OrtakDegerlemeTalepComponent } from '../../../screens/valuation/degerleme-talep/ortak-degerleme-talep.component';
import { valuationPages } from '../../../screens/valuation/valuation-pages';

@Component({
  selector: 'app-degerleme-talep-et',
  imports: [OrtakDegerlemeTalepComponent],
  template: `
    <app-ortak-degerleme-talep
      Portal="Degerlemeci"
      [tasinmazAramaVarMi]="page.tasinmazAramaVarMi"
    />
  `,
})
export class DegerlemeciDegerlemeTalepEtComponent {
  protected readonly page = valuationPages.Degerlemeci.request;
}

@Component({
  selector: 'app-degerleme-takip-et',
  imports: [OrtakDegerlemeTakipComponent],
  template: `
    <app-ortak-degerleme-takip
      Portal="Degerlemeci"
      [columns]="page.columns"
      [detailColumns]="page.detailColumns"
    />
  `,
})
export class DegerlemeciDegerlemeTakipEtComponent {
  protected readonly page = valuationPages.Degerlemeci.tracking;
}

@Component({
  selector: 'app-degerleme-raporlari',
  imports: [OrtakDegerlemeRaporlariComponent],
  template: `
    <app-ortak-degerleme-raporlari
      Portal="Degerlemeci"
      [columns]="page.columns"
      [detailColumns]="page.detailColumns"
    />
  `,
})
export class DegerlemeciDegerlemeRaporlariComponent {
  protected readonly page = valuationPages.Degerlemeci.reports;
}

@Component({
  selector: 'app-degerleme-itiraz-et',
  imports: [OrtakDegerlemeItirazEtComponent],
  template: `
    <app-ortak-degerleme-itiraz-et
      Portal="Degerlemeci"
      [columns]="page.columns"
      [raporColumns]="page.raporColumns"
    />
  `,
})
export class DegerlemeciDegerlemeItirazEtComponent {
  protected readonly page = valuationPages.Degerlemeci.objection;
}
