import { Component } from '@angular/core';
import { YardimComponent } from '../../shared/yardim/yardim.component';

@Component({
  selector: 'app-degerlemeci-panel',
  imports: [YardimComponent],
  host: { class: 'page' },
  template: `<app-yardim [portal]="yardimKutusu.portal" [icerikKod]="yardimKutusu.icerikKod" />`,
})
export class DegerlemeciPanelComponent {
  protected readonly yardimKutusu = { portal: 'degerlemeci', icerikKod: 'dashboard' };
}
