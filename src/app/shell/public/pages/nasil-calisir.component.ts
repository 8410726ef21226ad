import { Component, inject } from '@angular/core';
import { MatExpansionModule } from '@angular/material/expansion';
import { TranslatePipe } from '@ngx-translate/core';
import { IcerikYonetimService } from '../../../core/api/icerik-yonetim.service';
import { loadPage } from '../contents';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';

/** Questions and answers, of which one is open at a time. */
@Component({
  selector: 'app-nasil-calisir',
  imports: [MatExpansionModule, NotLoadedComponent, TranslatePipe],
  host: { class: 'page' },
  templateUrl: './nasil-calisir.component.html',
  styleUrl: './nasil-calisir.component.scss',
})
export class NasilCalisirComponent {
  protected readonly items = loadPage(inject(IcerikYonetimService).getQuestions());
}
