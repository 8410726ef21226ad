import { Component, signal, viewChild } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { TranslatePipe } from '@ngx-translate/core';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { YardimComponent } from '../../../shared/yardim/yardim.component';
import { TasinmazAraComponent } from './tasinmaz-ara.component';

@Component({
  selector: 'app-kurum-tasinmazlari-ara',
  imports: [MatButton, TasinmazAraComponent, TranslatePipe, YardimComponent],
  templateUrl: './kurum-tasinmazlari-ara.component.html',
  host: { class: 'page' },
})
export class KurumTasinmazlariAraComponent {
  private readonly listViewTasinmazAra = viewChild.required(TasinmazAraComponent);

  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'tasinmazAra' };
  protected readonly step = signal(0);

  constructor() {
    // The forms raise the unsaved-changes flag. This lowers it when the page goes.
    injectUnsaved({ onlyLooksUp: true });
  }

  protected nextStep(): void {
    if (this.listViewTasinmazAra().totalCount() !== 0) this.step.set(1);
  }

  protected previousStep(): void {
    this.listViewTasinmazAra().geriGit();
    this.step.set(0);
  }
}
