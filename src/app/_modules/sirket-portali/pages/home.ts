import { Component } from '@angular/core';
import { PanelComponent } from '../../../screens/tracking/panel/panel.component';

@Component({
  selector: 'app-panel-sirket',
  imports: [PanelComponent],
  template: `
    <app-panel
      [yardimKutusu]="yardimKutusu"
      TumBasvurularRouterLink="sirket/basvuru-takip"
      BasvuruYapRouterLink="sirket/basvuru-yap"
      BelgeAlRouterLink="sirket"
      TasinmazlariListeleRouterLink="sirket/tasinmazlar-liste"
      YetkiliTasinmazListeleRouterLink="sirket/yetkilendirildigim-tasinmazlar"
    />
  `,
})
export class PanelSirketComponent {
  protected readonly yardimKutusu = { portal: 'sirket', icerikKod: 'dashboard' };
}
