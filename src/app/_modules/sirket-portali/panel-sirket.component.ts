import { Component } from '@angular/core';
import { YardimComponent } from '../../shared/yardim/yardim.component';

@Component({
  selector: 'app-panel-sirket',
  imports: [YardimComponent],
  host: { class: 'page' },
  template: `<app-yardim [portal]="yardimKutusu.portal" [icerikKod]="yardimKutusu.icerikKod" />`,
})
export class PanelSirketComponent {
  protected readonly yardimKutusu = { portal: 'sirket', icerikKod: 'dashboard' };
}
