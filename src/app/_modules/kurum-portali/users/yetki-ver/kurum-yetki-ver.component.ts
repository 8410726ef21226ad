import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ErrorStateMatcher } from '@angular/material/core';
import { Router } from '@angular/router';
import { finalize, takeUntil } from 'rxjs';
import { KurumService } from '../../../../core/api/kurum.service';
import { KurumKisisi } from '../../../../core/api/records-institutions';
import { GlobalService } from '../../../../core/global.service';
import { HelperService } from '../../../../core/helpers/helper.service';
import { injectOneAtATime } from '../../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../../core/messages/message.service';
import { Fact, FactsComponent } from '../../../../shared/facts.component';
import { ErrorsOnceTouched, injectValidate } from '../../../../shared/forms/fields';
import { Load } from '../../../../shared/load';
import { NotLoadedComponent } from '../../../../shared/not-loaded.component';
import { StepActionsComponent } from '../../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../../shared/wizard/stepper.component';
import { Steps } from '../../../../shared/wizard/steps';
import { injectUnsaved } from '../../../../shared/wizard/unsaved';
import { validity } from '../../../../shared/wizard/validity';
import { YardimComponent } from '../../../../shared/yardim/yardim.component';
import { injectOwnRoles, RolSecenegi } from '../own-roles';
import { confirmation } from './confirmation';
import { grantRecord, personForm, rolesForm, startFor } from './grant-forms';
import { PersonStepComponent } from './person-step.component';
import { RolesStepComponent } from './roles-step.component';

/** Gives a person some of the user's own roles, for a limited period. */
@Component({
  selector: 'app-yetki-ver',
  imports: [
    FactsComponent,
    NotLoadedComponent,
    PersonStepComponent,
    RolesStepComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    YardimComponent,
  ],
  // The second step starts over for each person, and must then show no errors.
  providers: [{ provide: ErrorStateMatcher, useClass: ErrorsOnceTouched }],
  host: { class: 'page' },
  templateUrl: './kurum-yetki-ver.component.html',
})
export class KurumYetkiVerComponent {
  private readonly kurumService = inject(KurumService);
  private readonly helper = inject(HelperService);
  private readonly messages = inject(MessageService);
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);
  private readonly oneAtATime = injectOneAtATime();
  private readonly validate = injectValidate();
  protected readonly unsaved = injectUnsaved();

  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'yetkiVer' };
  protected readonly sorgulaFormGroup = personForm(inject(GlobalService).aktifKullanici?.Kurum);
  protected readonly yetkiVerFormGroup = rolesForm();
  private readonly ownRoles = injectOwnRoles('app_yetki_ver_component_ts_1');
  protected readonly yetkiVerYetkiListe = signal<RolSecenegi[]>([]);
  protected readonly rolesLoad = new Load();
  protected readonly kullaniciOnay = signal<Fact[]>([]);

  /** The person for whom the second step was filled in. */
  private found = '';
  private readonly kullanici = signal('');
  private readonly yetki = signal('');
  private readonly isFormSubmitted = signal(false);
  private readonly isFormSubmitFailed = signal(false);
  /** A grant is under way, or has succeeded. */
  private readonly isGranting = computed(
    () => this.isFormSubmitted() && !this.isFormSubmitFailed(),
  );

  protected readonly createButton = computed(() =>
    this.isGranting() ? 'app_yetki_ver_component_html_32' : 'app_yetki_ver_component_html_31',
  );
  protected readonly steps = new Steps([
    {
      name: 'kisi',
      label: 'app_yetki_ver_component_html_1',
      detail: this.kullanici,
      complete: validity(this.sorgulaFormGroup),
    },
    {
      name: 'yetki',
      label: 'app_yetki_ver_component_html_12',
      detail: this.yetki,
      complete: validity(this.yetkiVerFormGroup),
    },
    { name: 'onay', label: 'app_yetki_ver_component_html_30' },
  ]);

  constructor() {
    this.loadRoles();
  }

  protected readonly loadRoles = (): void => {
    this.rolesLoad.start(this.ownRoles, (roles) => this.yetkiVerYetkiListe.set(roles));
  };

  protected onSorgula(): void {
    if (!this.validate(this.sorgulaFormGroup)) {
      this.messages.showWarning('app_yetki_ver_component_ts_2');
      return;
    }
    const { ad, soyad, mernis, kurumId } = this.sorgulaFormGroup.getRawValue();
    const query = { ad, soyad, tcKimlikNo: mernis, kurumID: kurumId };
    this.oneAtATime(this.kurumService.KurumKullaniciYetkiSorgula(query), { saves: false })
      // Whoever types on asks for somebody else. The grant must name who was found.
      .pipe(takeUntil(this.sorgulaFormGroup.valueChanges), takeUntilDestroyed(this.destroyRef))
      .subscribe(({ success, data, message }) => {
        if (!success || !data) {
          this.messages.showRefusal(success ? undefined : message);
          return;
        }
        this.takePerson(data);
      });
  }

  private takePerson(person: KurumKisisi): void {
    const found = JSON.stringify([this.sorgulaFormGroup.value, person]);
    // Whoever only went back to look keeps the roles that were entered for the same person.
    if (found !== this.found) {
      this.kullanici.set(this.helper.toTitleCase(`${person.Ad} ${person.Soyad}`));
      this.yetki.set('');
      startFor(this.yetkiVerFormGroup, person, this.kullanici());
    }
    this.found = found;
    this.steps.goTo('yetki');
  }

  protected onOnayla(): void {
    if (!this.validate(this.yetkiVerFormGroup)) {
      this.messages.showWarning('app_yetki_ver_component_ts_3');
      return;
    }
    const chosen = this.yetkiVerFormGroup.controls.yetki.value;
    const roles = this.yetkiVerYetkiListe().filter(({ id }) => chosen.includes(id));
    const names = roles.map(({ name }) => name).join(', ');
    this.yetki.set(`${names.slice(0, 30)}...`);
    this.kullaniciOnay.set(confirmation(this.sorgulaFormGroup, this.yetkiVerFormGroup, names));
    this.steps.goTo('onay');
  }

  protected onOlustur(): void {
    if (this.isGranting()) return;
    this.isFormSubmitted.set(true);
    this.isFormSubmitFailed.set(false);
    const grant = grantRecord(this.sorgulaFormGroup, this.yetkiVerFormGroup);
    this.oneAtATime(this.kurumService.KurumKullaniciYetkiVer(grant))
      .pipe(finalize(() => this.isFormSubmitFailed.set(!this.steps.locked())))
      .subscribe(({ success, error, message, result }) => {
        if (success && !error) this.finish();
        else if (result) this.messages.showWarning(result);
        else this.messages.showRefusal(success ? error : message, 'app_yetki_ver_component_ts_5');
      });
  }

  private finish(): void {
    this.steps.lock();
    this.messages.showSuccess('app_yetki_ver_component_ts_4');
    this.unsaved(false);
    if (!this.destroyRef.destroyed) void this.router.navigateByUrl('/kurum/yetki-duzenle-kaldir');
  }
}
