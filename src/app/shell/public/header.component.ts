import { Component, ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatButton, MatIconButton } from '@angular/material/button';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatIcon } from '@angular/material/icon';
import { MatInput } from '@angular/material/input';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { IcerikYonetimService } from '../../core/api/icerik-yonetim.service';
import { inBackground } from '../../core/api/in-background';
import { SiteMenusu } from '../../core/api/records-site';
import { AuthenticationService } from '../../core/session/authentication.service';
import { DefaultImageDirective } from '../../shared/default-image.directive';
import { LanguageMenuComponent } from '../language-menu.component';
import { openIfOutside, routeOf } from './menu-address';
import { injectOpenDocument } from './open-document';

/** The ways in: signing in, the pages of the site, a document by its code, the language. */
@Component({
  selector: 'app-header',
  imports: [
    DefaultImageDirective,
    LanguageMenuComponent,
    MatButton,
    MatFormFieldModule,
    MatIcon,
    MatIconButton,
    MatInput,
    ReactiveFormsModule,
    RouterLink,
    TranslatePipe,
  ],
  host: { role: 'banner', '(document:keydown.escape)': 'onEscape($event)' },
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
})
export class HeaderComponent {
  private readonly session = inject(AuthenticationService);
  private readonly router = inject(Router);
  private readonly openDocument = injectOpenDocument();
  private readonly toggle = viewChild.required<MatIconButton>('toggle');
  private readonly codeField = viewChild.required<ElementRef<HTMLInputElement>>('code');

  readonly menuItems = input<SiteMenusu[]>();
  /** The home page has room for the whole sign-in card; on others the reader comes first. */
  readonly isHome = input(false);

  /** Whether the pages of the site are unfolded, which on narrow screens lie over the page. */
  readonly opened = signal(false);
  protected readonly routeOf = routeOf;

  protected readonly belgeNoFormControl = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, Validators.pattern(/\S/)],
  });
  protected readonly belgeFormGroup = new FormGroup({
    belgeNoFormControl: this.belgeNoFormControl,
  });

  protected readonly language = toSignal(
    inject(IcerikYonetimService)
      .quiet.getLangMenuIsActive()
      .pipe(
        inBackground(),
        map(({ data }) => data),
      ),
  );

  /** The phone's back button, too. The keyboard stays where it can go on. */
  protected onEscape(event: Event): void {
    if (event.defaultPrevented || !this.opened()) return;
    event.preventDefault();
    this.opened.set(false);
    this.toggle().focus();
  }

  protected onLogin(kind: 'Bireysel' | 'Kurum'): void {
    this.session.SetGirisTip(kind);
    void this.router.navigate(['/giris']);
  }

  protected onQuery(): void {
    if (this.belgeFormGroup.valid) this.openDocument(this.belgeNoFormControl.value.trim());
    else this.codeField().nativeElement.focus();
  }

  protected onItemClick(item: SiteMenusu): void {
    openIfOutside(item.Url);
  }
}
