import { Component } from '@angular/core';
import { PanelComponent } from '../../../screens/tracking/panel/panel.component';

@Component({
  selector: 'app-emlakci-panel',
  imports: [PanelComponent],
  template: `
    <app-panel
      [yardimKutusu]="yardimKutusu"
      TumBasvurularRouterLink="emlakci/basvuru-takip"
      BasvuruYapRouterLink="emlakci/basvuru-yap"
      BelgeAlRouterLink="emlakci"
      YetkiliTasinmazListeleRouterLink="emlakci/vatandas-yetkilendirdigi-tasinmazlar"
    />
  `,
})
export class EmlakciPanelComponent {
  protected readonly yardimKutusu = { portal: 'emlakci', icerikKod: 'dashboard' };
}
