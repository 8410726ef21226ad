import { Component } from '@angular/core';
import { PanelComponent } from '../../../screens/tracking/panel/panel.component';

@Component({
  selector: 'app-kurum-panel',
  imports: [PanelComponent],
  template: `
    <app-panel
      [yardimKutusu]="yardimKutusu"
      TumBasvurularRouterLink="kurum/basvuru-takip"
      BasvuruYapRouterLink="kurum/basvuru-yap"
      BelgeAlRouterLink="kurum/belgelerim"
      TasinmazlariListeleRouterLink="kurum/tasinmazlar-liste"
      YetkiliTasinmazListeleRouterLink="kurum/lehtar-tasinmazlar-liste"
      YetkiliTasinmazText="app_panel_ts_12"
      YetkiliListeleButtonText="app_panel_ts_13"
    />
  `,
})
export class KurumPanelComponent {
  protected readonly yardimKutusu = { portal: 'kurum', icerikKod: 'dashboard' };
}
