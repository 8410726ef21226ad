import { Component } from '@angular/core';
import { PanelComponent } from '../../../screens/tracking/panel/panel.component';

@Component({
  selector: 'app-degerlemeci-panel',
  imports: [PanelComponent],
  template: `
    <app-panel
      [yardimKutusu]="yardimKutusu"
      TumBasvurularRouterLink="degerlemeci/basvuru-takip"
      BasvuruYapRouterLink="degerlemeci/basvuru-yap"
      TasinmazlariListeleRouterLink="degerlemeci/tasinmaz-sorgula"
      YetkiliTasinmazListeleRouterLink="degerlemeci/yetkilendirildigim-tasinmazlar"
      YetkiliTasinmazText="app_panel_ts_7"
      YetkiliListeleButtonText="app_panel_ts_9"
    />
  `,
})
export class DegerlemeciPanelComponent {
  protected readonly yardimKutusu = { portal: 'degerlemeci', icerikKod: 'dashboard' };
}
