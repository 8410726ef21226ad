import { Component } from '@angular/core';
import { YardimComponent } from '../../shared/yardim/yardim.component';

@Component({
  selector: 'app-vatandas-panel',
  imports: [YardimComponent],
  host: { class: 'page' },
  template: `<app-yardim [portal]="yardimKutusu.portal" [icerikKod]="yardimKutusu.icerikKod" />`,
})
export class VatandasPanelComponent {
  protected readonly yardimKutusu = { portal: 'vatandas', icerikKod: 'dashboard' };
}
