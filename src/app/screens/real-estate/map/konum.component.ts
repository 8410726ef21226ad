import {
  afterNextRender,
  Component,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatButton } from '@angular/material/button';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type View from 'ol/View';
import type { CbsTasinmazKaydi } from '../../../core/api/records-land';
import { DialogScreen } from '../../../core/dialogs';
import { IndicatorService } from '../../../core/indicator/indicator.service';
import { injectText } from '../../../core/translation/text';
import { DocumentPipeline } from '../documents/document-pipeline';
import { Fact, locationFacts, Outline } from './location';
import { locationDocument } from './location-document';
import { MapCreditComponent } from './map-credit.component';
import { mapPicture, parcelMap, parcelView } from './parcel-map';
import { ZoomButtonsComponent } from './zoom-buttons.component';

export interface KonumDialogVerisi {
  title: string;
  tasinmaz_data?: CbsTasinmazKaydi;
  cbs_data?: Outline;
}

const closest = 18;

/** Where a real estate lies: a map to move about in, and to print. */
@Component({
  selector: 'app-konum',
  imports: [
    MapCreditComponent,
    MatButton,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
    MatIcon,
    TranslatePipe,
    ZoomButtonsComponent,
  ],
  templateUrl: './konum.component.html',
  styleUrl: './konum.component.scss',
})
export class KonumComponent implements DialogScreen<KonumDialogVerisi, ''> {
  readonly data = inject<KonumDialogVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  readonly tasinmaz_data = this.data.tasinmaz_data;
  readonly tasinmaz_cords = this.data.cbs_data ?? [];
  /** What the buttons last set; fingers zoom without changing it. */
  readonly zoom = signal(closest);

  private readonly documents = inject(DocumentPipeline);
  private readonly indicator = inject(IndicatorService);
  private readonly text = injectText();
  private readonly destroyRef = inject(DestroyRef);
  private readonly area = viewChild<ElementRef<HTMLElement>>('area');
  private view?: View;

  protected readonly facts = this.tasinmaz_data ? shownFacts(this.tasinmaz_data) : [];

  constructor() {
    effect(() => {
      const zoom = this.zoom();
      this.view?.setZoom(zoom);
    });
    afterNextRender(() => {
      const area = this.area()?.nativeElement;
      if (!area) return;
      this.view = parcelView(this.tasinmaz_cords, area, closest);
      this.zoom.set(this.view.getZoom() ?? closest);
      const map = parcelMap(area, this.tasinmaz_cords, this.view);
      this.destroyRef.onDestroy(() => map.dispose());
    });
  }

  increaseZoom(): void {
    this.zoom.update((zoom) => Math.min(zoom + 1, closest));
  }

  decreaseZoom(): void {
    this.zoom.update((zoom) => Math.max(zoom - 1, 1));
  }

  downloadAsFile(): void {
    this.documents
      .newCode()
      .pipe(this.indicator.whileWaiting(), takeUntilDestroyed(this.destroyRef))
      .subscribe((code) => {
        const area = this.area()?.nativeElement;
        if (!area) return;
        const definition = locationDocument({
          code,
          map: mapPicture(area),
          record: this.tasinmaz_data,
          translate: this.text,
        });
        this.documents.issue(definition, code);
      });
  }
}

/** The facts that tell a parcel or unit from its neighbours, also for users who can't see the map. */
const identifying = [
  'app_konum_ts_7',
  'app_konum_ts_9',
  'app_konum_ts_14',
  'app_konum_ts_15',
  'app_konum_ts_16',
  'app_konum_ts_17',
];

const shownFacts = (record: CbsTasinmazKaydi): Fact[] =>
  locationFacts(record)
    .flat()
    .filter(([label, value]) => value && identifying.includes(label));
