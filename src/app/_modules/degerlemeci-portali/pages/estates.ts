import { Component } from '@angular/core';
import { injectProjectWindow } from '../../../screens/real-estate/mimari-proje-dialog/project-window-host';
import { AppliedEstatesComponent } from '../tasinmaz-sorgula/applied-estates.component';

@Component({
  selector: 'app-tasinmaz-sorgula',
  imports: [AppliedEstatesComponent],
  template: `
    @if (!showsProject()) {
      <app-applied-estates />
    }
  `,
})
export class TasinmazSorgulaComponent {
  protected readonly showsProject = injectProjectWindow();
}
