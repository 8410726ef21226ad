import { Component } from '@angular/core';
import { YardimComponent } from '../../shared/yardim/yardim.component';

@Component({
  selector: 'app-emlakci-panel',
  imports: [YardimComponent],
  host: { class: 'page' },
  template: `<app-yardim [portal]="yardimKutusu.portal" [icerikKod]="yardimKutusu.icerikKod" />`,
})
export class EmlakciPanelComponent {
  protected readonly yardimKutusu = { portal: 'emlakci', icerikKod: 'dashboard' };
}
