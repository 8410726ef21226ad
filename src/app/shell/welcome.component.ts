import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { TranslatorService } from '../core/translation/translator.service';

/** Stands at "/" until there is a public site: shows that texts and server are there. */
@Component({
  selector: 'app-welcome',
  imports: [MatIcon, TranslatePipe],
  host: { class: 'page' },
  template: `
    <mat-icon svgIcon="ui_logo" aria-hidden="true" />
    <h1>{{ 'app_anasayfa_html_1' | translate }}</h1>
    <ul class="panel">
      @for (language of languages(); track language.Id) {
        <li>{{ 'dil_' + language.Id + '_Adi' | translate }}</li>
      }
    </ul>
  `,
  styles: `
    mat-icon {
      width: 119px;
      height: 24px;
    }
    ul {
      list-style: none;
    }
  `,
})
export class WelcomeComponent {
  protected readonly languages = toSignal(
    inject(TranslatorService)
      .GetirDil()
      .pipe(map((answer) => answer.Value?.data)),
  );
}
