import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MatIconButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { MatMenuModule } from '@angular/material/menu';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { map, Observable } from 'rxjs';
import { IcerikYonetimService } from '../core/api/icerik-yonetim.service';
import { inBackground } from '../core/api/in-background';
import { DilKaydi } from '../core/api/records';
import { failureText } from '../core/failure-text';
import { IndicatorService } from '../core/indicator/indicator.service';
import { MessageService } from '../core/messages/message.service';
import { TranslatorService } from '../core/translation/translator.service';
import { DefaultImageDirective } from '../shared/default-image.directive';

@Component({
  selector: 'app-language-menu',
  imports: [DefaultImageDirective, MatIcon, MatIconButton, MatMenuModule, TranslatePipe],
  template: `
    <button
      matIconButton
      [matMenuTriggerFor]="menu"
      [attr.aria-label]="'app_arayuz_panel_html_1' | translate"
    >
      <mat-icon svgIcon="icon_language" />
    </button>
    <mat-menu
      #menu
      xPosition="before"
      [overlapTrigger]="false"
      [aria-label]="'app_arayuz_panel_html_1' | translate"
    >
      <p>{{ 'app_arayuz_panel_html_1' | translate }}</p>
      @for (language of dilItems(); track language.Id) {
        <button mat-menu-item (click)="onChangeLanguage(language.KulturKodu)">
          <img [src]="language.GorselUrl" alt="" width="24" height="24" />
          {{ 'dil_' + language.Id + '_Adi' | translate }}
        </button>
      }
    </mat-menu>
  `,
  styles: `
    p {
      padding: var(--app-space-2) var(--app-space-3);
      font: var(--mat-sys-title-medium);
    }
    img {
      margin-right: var(--app-space-3);
      vertical-align: middle;
    }
  `,
})
export class LanguageMenuComponent {
  private readonly translate = inject(TranslateService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);

  protected readonly dilItems = toSignal(this.languages(), { initialValue: [] });

  /** Everything that depends on the language listens for the change itself. */
  protected onChangeLanguage(code: string): void {
    this.translate
      .use(code)
      .pipe(this.indicator.whileWaiting())
      .subscribe({ error: (error: unknown) => this.messages.showError(failureText(error)) });
  }

  private languages(): Observable<DilKaydi[]> {
    const icerikYonetimService = inject(IcerikYonetimService);
    return inject(TranslatorService)
      .quiet.GetirDil()
      .pipe(
        inBackground(),
        map(({ Error, Value }) => (Error ? [] : (Value?.data ?? []))),
        map((languages) => icerikYonetimService.settingGorselUrl(languages)),
      );
  }
}
