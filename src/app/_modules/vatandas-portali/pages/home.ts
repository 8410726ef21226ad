import { Component } from '@angular/core';
import { PanelComponent } from '../../../screens/tracking/panel/panel.component';

@Component({
  selector: 'app-vatandas-panel',
  imports: [PanelComponent],
  template: `
    <app-panel
      [yardimKutusu]="yardimKutusu"
      TumBasvurularRouterLink="vatandas/basvuru-takip"
      BasvuruYapRouterLink="vatandas/basvuru-yap"
      BelgeAlRouterLink="vatandas"
      TasinmazlariListeleRouterLink="vatandas/tasinmazlar-liste"
      YetkiliTasinmazListeleRouterLink="vatandas/yetkilendirildigim-tasinmazlar"
    />
  `,
})
export class VatandasPanelComponent {
  protected readonly yardimKutusu = { portal: 'vatandas', icerikKod: 'dashboard' };
}
