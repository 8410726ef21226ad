import { Component } from '@angular/core';
import { injectProjectWindow } from '../../../screens/real-estate/mimari-proje-dialog/project-window-host';
import { AuthorityListComponent } from '../authorities/authority-list.component';
import { given, received } from '../authorities/authority-list.settings';

export { DegerlemeciYetkiVerComponent } from '../yetki-ver/degerlemeci-yetki-ver.component';

@Component({
  selector: 'app-yetkilendirildigim-tasinmazlar',
  imports: [AuthorityListComponent],
  template: `
    @if (!showsProject()) {
      <app-appraiser-authority-list [settings]="settings" />
    }
  `,
})
export class DegerlemeciYetkilendirildigimTasinmazlarComponent {
  protected readonly settings = received;
  protected readonly showsProject = injectProjectWindow();
}

@Component({
  selector: 'app-yetkiverdigim-tasinmazlar',
  imports: [AuthorityListComponent],
  template: `<app-appraiser-authority-list [settings]="settings" />`,
})
export class YetkiverdigimTasinmazlarComponent {
  protected readonly settings = given;
}
