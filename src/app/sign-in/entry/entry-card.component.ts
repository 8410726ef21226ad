import { Location } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatIcon } from '@angular/material/icon';
import { MatInput } from '@angular/material/input';
import { ActivatedRoute, Router, RouterLink } from '@angular/router';
import { MaskitoDirective } from '@maskito/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { map, Observable } from 'rxjs';
import { fullNameOf, PortalAdi } from '../../core/aktif-kullanici.model';
import { ApiCevabi } from '../../core/api/records';
import { GlobalService } from '../../core/global.service';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { formFieldDefaults } from '../../core/kit/form-field-defaults';
import { MessageService } from '../../core/messages/message.service';
import { escaped } from '../../core/text/escaped';
import { DefaultImageDirective } from '../../shared/default-image.directive';
import { control } from '../../shared/forms/controls';
import { NextField } from '../../shared/forms/fields';
import { mask } from '../../shared/forms/mask';
import { RaiseButtonBlueComponent, RaiseButtonOrangeComponent } from './raise-buttons';

const mersisPattern = '0000 0000 0000 0000';

interface Choice {
  image: string;
  text: string;
  /** Checks the user without a registry number. When it is missing, the page asks for the number. */
  check?: () => Observable<ApiCevabi>;
}

/** What differs between the entry pages; the texts are keys. */
export interface Entry {
  portal: PortalAdi;
  title: string;
  /** May hold markup, and the user's name as `adSoyad`. */
  subtitle: string;
  label: string;
  button: string;
  home: string;
  /** Gets the number as the field shows it, with blanks. */
  check: (mersisNo: string) => Observable<ApiCevabi>;
  /** The kinds of registration to choose from, when the page starts with that question. */
  choice?: { title: string; text: string; options: Choice[]; back: string };
}

/** The page between sign-in and portal, where users name the registered firm that they act for. */
@Component({
  selector: 'app-entry-card',
  imports: [
    DefaultImageDirective,
    MaskitoDirective,
    MatButton,
    MatFormFieldModule,
    MatIcon,
    MatInput,
    NextField,
    RaiseButtonBlueComponent,
    RaiseButtonOrangeComponent,
    ReactiveFormsModule,
    RouterLink,
    TranslatePipe,
  ],
  providers: [formFieldDefaults],
  templateUrl: './entry-card.component.html',
  styleUrl: './entry-card.component.scss',
  host: { class: 'page' },
})
export class EntryCardComponent {
  readonly entry = input.required<Entry>();
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly messages = inject(MessageService);
  private readonly global = inject(GlobalService);
  private readonly oneAtATime = injectOneAtATime();

  protected readonly form = new FormGroup({
    mersisNo: control(''),
  });
  protected readonly mersisMask = mask(mersisPattern);
  protected readonly mersisPattern = mersisPattern;

  protected readonly adSoyad = computed(() => fullNameOf(this.global.aktifKullanici));
  protected readonly nameInSubtitle = computed(() => ({ adSoyad: escaped(this.adSoyad()) }));

  /** The step is part of the address, so that the phone's back button returns to the choice. */
  private readonly numberAsked = toSignal(
    inject(ActivatedRoute).queryParamMap.pipe(map((query) => query.get('yol') === 'mersis')),
    { requireSync: true },
  );
  /** The choice to show. It is undefined while the page asks for the number. */
  protected readonly choice = computed(() =>
    this.numberAsked() ? undefined : this.entry().choice,
  );

  protected choose({ check }: Choice): void {
    if (check) this.enter(check());
    else void this.router.navigate([], { queryParams: { yol: 'mersis' } });
  }

  protected backToChoice(): void {
    this.location.back();
  }

  protected checkNumber(): void {
    const { mersisNo } = this.form.getRawValue();
    // Check only a complete number: an empty one would mean that the user has none.
    if (mersisNo.length === mersisPattern.length) this.enter(this.entry().check(mersisNo));
    else this.messages.showWarning('app_mersis_sorgula_ts_1');
  }

  private enter(check: Observable<ApiCevabi>): void {
    this.oneAtATime(check, { saves: false }).subscribe(({ success, message }) => {
      if (success) {
        const portal = `/${this.entry().portal.toLowerCase()}`;
        void this.router.navigateByUrl(portal, { replaceUrl: true });
        return;
      }
      this.messages.showRefusal(message, 'app_mersis_sorgula_ts_2');
    });
  }
}
