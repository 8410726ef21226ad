import { Component } from '@angular/core';
import { YardimComponent } from '../../shared/yardim/yardim.component';

@Component({
  selector: 'app-kurum-panel',
  imports: [YardimComponent],
  host: { class: 'page' },
  template: `<app-yardim [portal]="yardimKutusu.portal" [icerikKod]="yardimKutusu.icerikKod" />`,
})
export class KurumPanelComponent {
  protected readonly yardimKutusu = { portal: 'kurum', icerikKod: 'dashboard' };
}
