import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { TasinmazAraBilesenService } from '../../../../core/api/tasinmaz-ara-bilesen.service';
import { refusalText } from '../../../../core/failure-text';
import { injectText } from '../../../../core/translation/text';
import { PlaceFieldsComponent } from '../place/place-fields.component';
import { injectPlaceQuery } from '../place/place-query';
import { QueryFormComponent } from '../query-form.component';
import { found, refused, sharesIn } from '../results';
import { injectTabQuery } from './tab-query';

const type = 'TasinmazBilgiIleSorgu';

/** Finds the shares of one real estate by its place, or all units of a parcel. */
@Component({
  selector: 'app-tasinmaz-bilgileri-ile-sorgu',
  imports: [PlaceFieldsComponent, QueryFormComponent],
  template: `
    <app-query-form [complete]="place.complete()" (query)="tasinmazGetir()">
      <app-place-fields [place]="place" />
    </app-query-form>
  `,
})
export class TasinmazBilgileriIleSorguComponent {
  private readonly genelService = inject(GenelService);
  private readonly bus = inject(TasinmazAraBilesenService);
  private readonly text = injectText();
  private readonly tab = injectTabQuery();

  protected readonly place = injectPlaceQuery({ picked: this.tab.edited });

  protected tasinmazGetir(): void {
    this.place.query({
      list: (units) => this.bus.getDataList(found(type, units, '', this.place.sought())),
      fetch: ({ ID }) =>
        this.tab.run(
          this.genelService
            .GetirTasinmazIDDen(ID)
            .pipe(
              map((answer) =>
                answer.success
                  ? found(
                      type,
                      sharesIn(answer),
                      this.text('app_tasinmaz_ara_component_ts_35', { zeminId: ID }),
                      this.place.sought(),
                    )
                  : refused(type, refusalText(answer.error)),
              ),
            ),
        ),
    });
  }
}
