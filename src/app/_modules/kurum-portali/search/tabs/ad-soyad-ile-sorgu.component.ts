import { Component, computed, inject, signal } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { MatError, MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { MatRadioButton, MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { ParselTasinmazi } from '../../../../core/api/records-land';
import { TasinmazAraBilesenService } from '../../../../core/api/tasinmaz-ara-bilesen.service';
import { refusalText } from '../../../../core/failure-text';
import { GlobalService } from '../../../../core/global.service';
import { injectText } from '../../../../core/translation/text';
import { CreateArananTasinmazModel } from '../../../../screens/real-estate/models/aranan-tasinmaz.model';
import { required } from '../../../../shared/forms/controls';
import { KeysDirective } from '../../../../shared/forms/keys.directive';
import { validity } from '../../../../shared/wizard/validity';
import { PlaceFieldsComponent } from '../place/place-fields.component';
import { injectPlaceQuery } from '../place/place-query';
import { QueryFormComponent } from '../query-form.component';
import { found, refused, withShownArea } from '../results';
import { ownerNumber } from './owner-number';
import { injectTabQuery } from './tab-query';
import { UppercaseInputDirective } from './uppercase-input.directive';

const type = 'TasinmazBilgiIleSorgu';

const person = 'Gerçek Kişi';
const company = 'Tüzel Kişi';
const personFields = [
  {
    name: 'ad',
    label: 'app_tasinmaz_ara_component_html_12',
    placeholder: 'app_tasinmaz_ara_component_html_22',
    keys: 'letters',
  },
  {
    name: 'soyad',
    label: 'app_tasinmaz_ara_component_html_13',
    placeholder: 'app_tasinmaz_ara_component_html_23',
    keys: 'letters',
  },
] as const;
const companyFields = [
  { name: 'ad', label: ' Şirket Ünvanı :', placeholder: 'Şirket Ünvanı', keys: 'any' },
] as const;

/** Finds the share that a named owner holds in one real estate. */
@Component({
  selector: 'app-ad-soyad-ile-sorgu',
  imports: [
    KeysDirective,
    MatError,
    MatFormField,
    MatInput,
    MatLabel,
    MatRadioButton,
    MatRadioGroup,
    PlaceFieldsComponent,
    QueryFormComponent,
    ReactiveFormsModule,
    TranslatePipe,
    UppercaseInputDirective,
  ],
  templateUrl: './ad-soyad-ile-sorgu.component.html',
  styles: `
    mat-radio-group {
      display: flex;
      flex-wrap: wrap;
      grid-column: 1 / -1;
      gap: var(--app-space-2) var(--app-space-4);
    }
  `,
})
export class AdSoyadIleSorguComponent {
  private readonly genelService = inject(GenelService);
  private readonly global = inject(GlobalService);
  private readonly bus = inject(TasinmazAraBilesenService);
  private readonly text = injectText();
  protected readonly tab = injectTabQuery();

  protected readonly place = injectPlaceQuery({ picked: this.tab.edited });
  protected readonly owner = new FormGroup({
    ad: required(''),
    soyad: required(''),
  });
  protected readonly named = validity(this.owner);
  private readonly gercekKisiSelected = signal(true);
  protected readonly fields = computed(() =>
    this.gercekKisiSelected() ? personFields : companyFields,
  );

  protected AdSoyadUnvanChange(kind: unknown): void {
    this.gercekKisiSelected.set(kind !== '2');
    // A company has no surname. The blank satisfies its rule, and is never sent.
    this.owner.reset({ ad: '', soyad: this.gercekKisiSelected() ? '' : ' ' });
  }

  protected tasinmazGetir(): void {
    this.place.query({
      list: (units) => this.bus.getDataList(found(type, units, '', this.place.sought())),
      fetch: (estate) => this.tab.run(this.shareIn(estate)),
    });
  }

  private shareIn(estate: ParselTasinmazi) {
    const { ad, soyad } = this.owner.getRawValue();
    const { kind, label, name, digits } = this.gercekKisiSelected()
      ? ({ kind: 'GercekKisi', label: person, name: `${ad} ${soyad}`, digits: 11 } as const)
      : ({ kind: 'TuzelKisi', label: company, name: ad, digits: 10 } as const);
    return this.genelService.GetiHisseBilgileriZeminIDDen(estate.ID, kind, name).pipe(
      map(({ success, error, hisseKontrol, ID, MalikTamAdi, guid }) => {
        if (!success) return refused(type, refusalText(error));
        if (!hisseKontrol) {
          const sought = { malik: name, zeminId: estate.ID };
          return found(type, [], this.text('app_tasinmaz_ara_component_ts_36', sought));
        }
        const share = { ...withShownArea(estate), ZeminHisseID: ID, MalikOzetBilgi: MalikTamAdi };
        const number = ownerNumber(guid, this.global.aktifKullanici?.ID, digits);
        const sought = [`${label}: ${MalikTamAdi ?? name}`, ...this.place.sought()];
        return found(type, [CreateArananTasinmazModel(share, number)], '', sought);
      }),
    );
  }
}
