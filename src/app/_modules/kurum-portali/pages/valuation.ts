import { Component } from '@angular/core';
import { OrtakDegerlemeItirazEtComponent } from '../../../screens/valuation/degerleme-itiraz/ortak-degerleme-itiraz-et.component';
import { OrtakDegerlemeRaporlariComponent } from '../../../screens/valuation/degerleme-raporlari/ortak-degerleme-raporlari.component';
import { OrtakDegerlemeTakipComponent } from '../../../screens/valuation/degerleme-takip/ortak-degerleme-takip.component';
import { OrtakDegerlemeTalepComponent } from '../../../screens/valuation/degerleme-talep/ortak-degerleme-talep.component';
import { injectHatvoxMi, valuationPages } from '../../../screens/valuation/valuation-pages';

@Component({
  selector: 'app-degerleme-talep-et',
  imports: [OrtakDegerlemeTalepComponent],
  template: `<app-ortak-degerleme-talep [tasinmazAramaVarMi]="hatvoxMi" [hatvoxMi]="hatvoxMi" />`,
})
export class KurumDegerlemeTalepEtComponent {
  protected readonly hatvoxMi = injectHatvoxMi();
}

@Component({
  selector: 'app-degerleme-takip-et',
  imports: [OrtakDegerlemeTakipComponent],
  template: `
    <app-ortak-degerleme-takip
      Portal="Kurum"
      [columns]="page.columns"
      [detailColumns]="page.detailColumns"
      [hatvoxMi]="hatvoxMi"
    />
  `,
})
export class KurumDegerlemeTakipEtComponent {
  protected readonly page = valuationPages.Kurum.tracking;
  protected readonly hatvoxMi = injectHatvoxMi();
}

@Component({
  selector: 'app-degerleme-raporlari',
  imports: [OrtakDegerlemeRaporlariComponent],
  template: `
    <app-ortak-degerleme-raporlari
      [columns]="page.columns"
      [detailColumns]="page.detailColumns"
      [hatvoxMi]="hatvoxMi"
    />
  `,
})
export class KurumDegerlemeRaporlariComponent {
  protected readonly page = valuationPages.Kurum.reports;
  protected readonly hatvoxMi = injectHatvoxMi();
}

@Component({
  selector: 'app-degerleme-itiraz-et',
  imports: [OrtakDegerlemeItirazEtComponent],
  template: `
    <app-ortak-degerleme-itiraz-et
      [columns]="page.columns"
      [raporColumns]="page.raporColumns"
      [hatvoxMi]="hatvoxMi"
    />
  `,
})
export class KurumDegerlemeItirazEtComponent {
  protected readonly page = valuationPages.Kurum.objection;
  protected readonly hatvoxMi = injectHatvoxMi();
}
