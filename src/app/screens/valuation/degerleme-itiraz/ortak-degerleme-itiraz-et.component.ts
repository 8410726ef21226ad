import { Component, computed, inject, input, signal } from '@angular/core';
import { defer } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { HelperService } from '../../../core/helpers/helper.service';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { AgreementComponent } from '../../../shared/agreement/agreement.component';
import { injectText } from '../../../core/translation/text';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { rowNames } from '../../../shared/liste/row-view';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { EditedDirective } from '../../../shared/wizard/edited.directive';
import { SendsNextComponent } from '../../../shared/wizard/sends-next.component';
import { StepActionsComponent } from '../../../shared/wizard/step-actions.component';
import { StepDirective } from '../../../shared/wizard/step.directive';
import { StepperComponent } from '../../../shared/wizard/stepper.component';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { injectFeeQueryButton } from '../requests/fee-query-button';
import { objectableRequests } from '../requests/request-rows';
import {
  DegerlemeTaleplerininIcindeAramaYap,
  printDegerlemeTalepListeIcerikDoldur,
} from '../requests/request-tables';
import { injectRequests } from '../requests/requests';
import { RequestsFrameComponent } from '../requests/requests-frame.component';
import { ObjectionDraft } from './objection-draft';
import { ReasonStepComponent } from './reason-step.component';
import { ReportsStepComponent } from './reports-step.component';
import { ResultStepComponent } from './result-step.component';
import { injectSendObjection, ObjectionResult } from './send-objection';

/** The wizard in which a user objects to reports of a completed valuation request. */
@Component({
  selector: 'app-ortak-degerleme-itiraz-et',
  imports: [
    AgreementComponent,
    EditedDirective,
    ListeComponent,
    NotLoadedComponent,
    ReasonStepComponent,
    ReportsStepComponent,
    RequestsFrameComponent,
    ResultStepComponent,
    SendsNextComponent,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
  ],
  templateUrl: './ortak-degerleme-itiraz-et.component.html',
})
export class OrtakDegerlemeItirazEtComponent {
  readonly columns = input<readonly ListeKolonu[]>([]);
  readonly raporColumns = input<readonly ListeKolonu[]>([]);
  readonly Portal = input('Kurum');
  readonly hatvoxMi = input(false);

  private readonly genel = inject(GenelService);
  private readonly helper = inject(HelperService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly oneAtATime = injectOneAtATime();
  protected readonly unsaved = injectUnsaved();

  protected readonly icerikKod = computed(() =>
    this.hatvoxMi() ? 'hatvox_degerleme_itiraz' : 'degerleme_itiraz',
  );
  protected readonly requests = injectRequests({
    Portal: this.Portal,
    hatvoxMi: this.hatvoxMi,
    ask: (tckn, filter) => this.genel.GetirDegerlemeTalepBasvuruDetayliBilgi(tckn, filter),
    group: objectableRequests,
  });
  protected readonly items = computed(() => {
    const all = this.requests.AllItems();
    return all && DegerlemeTaleplerininIcindeAramaYap(all, this.requests.paging.searchText());
  });
  protected readonly listeIcerik = computed(() =>
    printDegerlemeTalepListeIcerikDoldur(this.items()),
  );
  protected readonly rowButtons = injectFeeQueryButton(this.Portal);

  protected readonly draft = new ObjectionDraft();
  private readonly send = injectSendObjection(this.draft.saving);
  protected readonly sozlesmeBasligi = computed(() =>
    this.helper.toTitleCase(this.draft.SozlesmeAdimi.record()?.baslik ?? ''),
  );
  /** Each report costs a fee of its own, so the last step says how many there are. */
  protected readonly reportsName = computed(() =>
    rowNames(
      this.draft.selectedRaporList(),
      this.raporColumns(),
      this.text,
      'app_ortak_degerleme_itiraz_et_ts_8',
    ),
  );
  /** Null when the objection was accepted without a result. */
  protected readonly SonAdim = signal<ObjectionResult | null | undefined>(undefined);

  protected startOver(): void {
    this.draft.startOver();
    this.draft.steps.restart();
    this.SonAdim.set(undefined);
    this.unsaved(false);
  }

  protected itiraziTamamlaClick(): void {
    const { steps, SozlesmeAdimi } = this.draft;
    const objection = this.draft.objection();
    if (!objection || !SozlesmeAdimi.accepted()) {
      this.messages.showInfo('app_ortak_degerleme_itiraz_et_ts_4');
      return;
    }
    const completion = defer(() => {
      steps.goTo('result');
      return this.send(objection, this.hatvoxMi());
    });
    this.oneAtATime(completion).subscribe((result) => this.KayitSonucunuGoster(result));
  }

  private KayitSonucunuGoster(result: ObjectionResult | null): void {
    // The server has the objection, even if its answer lacks a result. A second one would cost again.
    this.draft.steps.goTo('result');
    this.draft.steps.lock();
    this.unsaved(false);
    this.SonAdim.set(result);
    if (!result) this.messages.showInfo('app_ortak_degerleme_itiraz_et_ts_5');
  }
}
