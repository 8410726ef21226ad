import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { MatError, MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { TasinmazAraBilesenService } from '../../../../core/api/tasinmaz-ara-bilesen.service';
import { refusalText } from '../../../../core/failure-text';
import { MessageService } from '../../../../core/messages/message.service';
import { injectText } from '../../../../core/translation/text';
import { required } from '../../../../shared/forms/controls';
import { KeysDirective } from '../../../../shared/forms/keys.directive';
import { validity } from '../../../../shared/wizard/validity';
import { QueryFormComponent } from '../query-form.component';
import { found, refused, sharesIn } from '../results';
import { injectTabQuery } from './tab-query';

/** Finds the shares of one real estate by its system number. */
@Component({
  selector: 'app-zemin-id-ile-sorgu',
  imports: [
    KeysDirective,
    MatError,
    MatFormField,
    MatInput,
    MatLabel,
    QueryFormComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './zemin-id-ile-sorgu.component.html',
})
export class ZeminIdIleSorguComponent {
  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  protected readonly tab = injectTabQuery();

  protected readonly zeminId = required('');
  protected readonly complete = validity(this.zeminId);
  /** What the shown list was asked for. Its further pages ask for the same. */
  private asked = '';

  constructor() {
    // The request has no paging: the same rows come back, and the list pages them.
    inject(TasinmazAraBilesenService)
      .zeminFilterObservable$.pipe(takeUntilDestroyed())
      .subscribe(() => this.tab.run(this.query(this.asked)));
  }

  protected tasinmazGetir(): void {
    const zeminId = this.zeminId.value;
    if (!zeminId.trim()) {
      this.messages.showError('app_tasinmaz_ara_component_ts_30');
      this.zeminId.markAsTouched();
    } else if (Number.isNaN(Number(zeminId))) {
      this.messages.showError('app_tasinmaz_ara_component_ts_29');
    } else {
      this.asked = zeminId;
      this.tab.run(this.query(zeminId));
    }
  }

  private query(zeminId: string) {
    return this.genelService.GetirTasinmazIDDen(zeminId, true).pipe(
      map((answer) => {
        if (answer.success) {
          const none = this.text('app_tasinmaz_ara_component_ts_35', { zeminId });
          const sought = `${this.text('app_tasinmaz_ara_component_html_29')}: ${zeminId}`;
          return found('ZeminIDileSorgu', sharesIn(answer), none, [sought]);
        }
        this.messages.showWarning(refusalText(answer.error));
        return refused('ZeminIDileSorgu');
      }),
    );
  }
}
