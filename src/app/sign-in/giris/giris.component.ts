import { Breakpoints, BreakpointObserver } from '@angular/cdk/layout';
import { Location, NgTemplateOutlet } from '@angular/common';
import {
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatButtonToggle, MatButtonToggleGroup } from '@angular/material/button-toggle';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatInput } from '@angular/material/input';
import { ErrorStateMatcher } from '@angular/material/core';
import { ActivatedRoute, Router, RouterLink } from '@angular/router';
import { MaskitoDirective } from '@maskito/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { PortalAdi } from '../../core/aktif-kullanici.model';
import { injectDialogs } from '../../core/dialogs';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { formFieldDefaults } from '../../core/kit/form-field-defaults';
import { MessageService } from '../../core/messages/message.service';
import { shortestPassword } from '../../core/password-rule';
import { AuthenticationService } from '../../core/session/authentication.service';
import { DefaultImageDirective } from '../../shared/default-image.directive';
import { control, required } from '../../shared/forms/controls';
import { ErrorsOnceTouched, injectValidate, NextField } from '../../shared/forms/fields';
import { mask } from '../../shared/forms/mask';
import { MernisFormValidator } from '../../shared/forms/mernis-form-validator';
import { EdevletpopupComponent } from '../edevlet/edevletpopup.component';
import { injectEnterPortal } from '../enter-portal';
import { SignInFrameComponent } from '../frame/sign-in-frame.component';

/** Citizens and corporate users sign in here, with a password or by way of the e-government gateway. */
@Component({
  selector: 'app-giris',
  imports: [
    DefaultImageDirective,
    MaskitoDirective,
    MatButton,
    MatButtonToggle,
    MatButtonToggleGroup,
    MatFormFieldModule,
    MatInput,
    NextField,
    NgTemplateOutlet,
    ReactiveFormsModule,
    RouterLink,
    SignInFrameComponent,
    TranslatePipe,
  ],
  providers: [formFieldDefaults, { provide: ErrorStateMatcher, useClass: ErrorsOnceTouched }],
  templateUrl: './giris.component.html',
  styleUrl: './giris.component.scss',
})
export class GirisComponent {
  private readonly session = inject(AuthenticationService);
  private readonly messages = inject(MessageService);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly dialogs = injectDialogs();
  private readonly destroyed = inject(DestroyRef);
  private readonly enterPortal = injectEnterPortal();
  private readonly oneAtATime = injectOneAtATime();
  private readonly validate = injectValidate();
  private readonly numberField = viewChild<ElementRef<HTMLInputElement>>('number');

  protected readonly girisFormGroup = new FormGroup({
    girisTipFormControl: control(this.session.GirisTip.value || 'Bireysel'),
    tcKimlikFormControl: required('', MernisFormValidator, Validators.maxLength(11)),
    parolaFormControl: required('', Validators.minLength(shortestPassword)),
  });
  protected readonly tcKimlik = this.girisFormGroup.controls.tcKimlikFormControl;
  protected readonly parola = this.girisFormGroup.controls.parolaFormControl;
  protected readonly girisTip = this.girisFormGroup.controls.girisTipFormControl.value;
  protected readonly bireysel = this.girisTip === 'Bireysel';

  /** The citizen's sign-in method is part of the address, so that going back returns to the choice. */
  protected readonly ClickedEntryForVatandas = toSignal(
    inject(ActivatedRoute).queryParamMap.pipe(map((query) => query.get('yol') ?? '')),
    { requireSync: true },
  );

  protected readonly kurumsalGirisSecenekler = toSignal(this.session.kurumsalGirisSecenekler);
  private readonly rol = linkedSignal<string | undefined>(
    () => this.kurumsalGirisSecenekler()?.find((secenek) => secenek.checked)?.path,
  );
  private readonly portal = computed(() => (this.bireysel ? PortalAdi.Vatandas : this.rol()));

  /**
   * The account that the server found. Changing the number or the role hides the password step
   * again.
   */
  private readonly bulunan = signal<{ tcKimlikNo: string; portal: string } | undefined>(undefined);
  private readonly tcKimlikNo = toSignal(this.tcKimlik.valueChanges, { initialValue: '' });
  protected readonly sorguKullaniciVarMi = computed(
    () =>
      this.bulunan()?.tcKimlikNo === this.tcKimlikNo() && this.bulunan()?.portal === this.portal(),
  );

  protected readonly isHandset = toSignal(
    inject(BreakpointObserver)
      .observe(Breakpoints.Handset)
      .pipe(map(({ matches }) => matches)),
  );
  protected readonly kimlikMask = mask('00000000000');
  private readonly yil = new Date().getFullYear();

  protected onClickEntryForVatandas(yol: 'morvela' | 'edevlet'): void {
    void this.router.navigate([], { queryParams: { yol } });
  }

  protected rolDegis(path: string): void {
    this.rol.set(path);
  }

  protected sorgula(): void {
    const portal = this.checkedPortal(this.tcKimlik);
    if (!portal) return;
    const tcKimlikNo = this.tcKimlik.value;
    // The password can be typed during the check already. Only a refusal takes its field away again.
    this.parola.reset();
    this.bulunan.set({ tcKimlikNo, portal });
    this.oneAtATime(this.session.userexist(tcKimlikNo, '', portal), { saves: false }).subscribe(
      ({ success, message }) => {
        if (success) return;
        this.bulunan.set(undefined);
        this.numberField()?.nativeElement.focus();
        this.messages.showRefusal(message, 'app_giris_ts_2');
      },
    );
  }

  protected onAttempLogin(): void {
    const portal = this.checkedPortal(this.tcKimlik, this.parola);
    if (!portal) return;
    const login = this.session.login(this.tcKimlik.value, this.parola.value, portal);
    this.oneAtATime(login, { saves: false }).subscribe((answer) => {
      if (!this.enterPortal(answer, portal)) {
        this.messages.showRefusal(answer.message, 'app_giris_ts_3');
      }
    });
  }

  /** Handles the step's main button, and Enter in one of its fields. */
  protected onSubmit(): void {
    if (this.bireysel) {
      if (this.ClickedEntryForVatandas() === 'edevlet') this.onClick_SifresizeDevletGirisi();
      else this.onAttempLogin();
    } else if (this.sorguKullaniciVarMi()) this.onAttempLogin();
    else this.sorgula();
  }

  protected onClick_SifresizeDevletGirisi(): void {
    const portal = this.checkedPortal(this.tcKimlik);
    if (!portal) return;
    this.oneAtATime(this.session.getLoginToken(this.tcKimlik.value, portal), { saves: false })
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe(({ success, data, message }) => {
        if (success && data)
          this.dialogs.open(EdevletpopupComponent, data, { width: '360px', ariaLabel: 'e-Devlet' });
        else this.messages.showRefusal(message, 'app_giris_ts_4');
      });
  }

  protected onClickParola(event: Event): void {
    this.onChangeParola(event);
  }

  /** Some password managers fill a field without the input event that Angular's forms listen for. */
  protected onChangeParola({ target }: Event): void {
    target?.dispatchEvent(new Event('input'));
  }

  protected onNavigateBack(): void {
    this.location.back();
  }

  protected getYilParams() {
    return { yil: this.yil };
  }

  /** Returns the portal to enter, if one is chosen and these fields are valid. */
  private checkedPortal(...fields: FormControl[]): string | undefined {
    const complete = this.validate(...fields);
    const portal = this.portal();
    if (!portal) this.messages.showWarning('app_giris_ts_1');
    return complete ? portal : undefined;
  }
}
