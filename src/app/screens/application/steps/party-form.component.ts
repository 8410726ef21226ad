import { Component, computed, inject, input, output } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { MessageService } from '../../../core/messages/message.service';
import { FactsComponent } from '../../../shared/facts.component';
import { injectValidate } from '../../../shared/forms/fields';
import { DocumentsCardComponent, DocumentWording } from '../fields/documents-card.component';
import { InputWrapperComponent } from '../fields/input-wrapper.component';
import { TelefonFormatPipe } from '../fields/telefon-format.pipe';
import { getBasvuruForm4Data, inPartyOrder, rowsOf } from '../rules/descriptors';
import { getEklenenDosyaAd } from '../rules/documents';
import { ApplicationState } from '../state/application-state';
import { TarafGirisi } from '../state/taraf-girisi';

/** The fields and documents of one party, and the button that saves them. */
@Component({
  selector: 'app-party-form',
  imports: [
    DocumentsCardComponent,
    FactsComponent,
    InputWrapperComponent,
    MatButton,
    MatIcon,
    TranslatePipe,
  ],
  templateUrl: './party-form.component.html',
  styleUrl: './step.scss',
  styles: ':host { display: contents; }',
})
export class PartyFormComponent {
  readonly entry = input.required<TarafGirisi>();
  readonly saved = output();

  private readonly messages = inject(MessageService);
  private readonly validate = injectValidate();
  private readonly phone = new TelefonFormatPipe();
  private readonly state = inject(ApplicationState);
  protected readonly parties = this.state.basvuru5;

  protected readonly form = computed(() => this.entry().form());
  protected readonly hasFields = computed(
    () => !!this.entry().lists() && !this.entry().tarafBilgiYokControl(),
  );
  protected readonly systemFacts = computed(() => {
    const list = inPartyOrder(rowsOf(this.entry().lists()?.servis));
    const { fields, group } = getBasvuruForm4Data(list, this.state.known());
    const values = group.getRawValue();
    return fields.map(({ bilgiid, bilgiadi, controlname }) => ({
      label: `bilgi_${bilgiid}_bilgiadi`,
      value: this.phone.bindData(bilgiadi, values[controlname] ?? null),
    }));
  });
  protected readonly ready = computed(() => this.form().valid() && this.entry().belgeValid());
  protected readonly wording: DocumentWording = {
    title: 'app_basvuru_yap_component_html_51',
    explanation: 'app_basvuru_yap_component_html_52',
    wrongKind: 'app_basvuru_yap_component_ts_27',
    twice: 'app_basvuru_yap_component_ts_26',
    nameOf: getEklenenDosyaAd,
  };

  constructor() {
    toObservable(this.form)
      .pipe(
        switchMap(({ group }) => group.valueChanges),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.parties.fieldsChanged(this.entry()));
  }

  protected save(): void {
    if (this.parties.fillform5Group(this.entry())) {
      this.saved.emit();
      return;
    }
    this.validate(this.form().group);
    this.messages.showWarning('app_basvuru_yap_component_ts_13');
  }
}
