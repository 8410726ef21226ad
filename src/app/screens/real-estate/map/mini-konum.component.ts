import {
  afterRenderEffect,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  OnInit,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { forkJoin } from 'rxjs';
import { environment } from '../../../../environments/environment';
import { CbsService } from '../../../core/api/cbs.service';
import { inBackground } from '../../../core/api/in-background';
import { DefaultImageDirective } from '../../../shared/default-image.directive';
import { estateId, LocatedRow, Outline } from './location';
import { LocationOpener } from './location-opener';
import { MapCreditComponent } from './map-credit.component';

/** Where a card's real estate lies, as a still picture that opens the large map. */
@Component({
  selector: 'app-mini-konum',
  imports: [DefaultImageDirective, MapCreditComponent, MatIcon, TranslatePipe],
  templateUrl: './mini-konum.component.html',
  styleUrl: './mini-konum.component.scss',
})
export class MiniKonumComponent implements OnInit {
  readonly tasinmaz = input<LocatedRow>();

  readonly tasinmazKoordinat = signal<Outline | null>(null);
  readonly mapIcon = `${environment.isMobile ? '.' : ''}/assets/img/icon/noMap.jpg`;

  private readonly service = inject(CbsService);
  private readonly opener = inject(LocationOpener);
  private readonly destroyRef = inject(DestroyRef);
  private readonly area = viewChild<ElementRef<HTMLElement>>('area');
  private library?: typeof import('./parcel-map');

  constructor() {
    afterRenderEffect((onCleanup) => {
      const [area, outline] = [this.area()?.nativeElement, this.tasinmazKoordinat()];
      if (!area || !outline || !this.library) return;
      const { parcelMap, parcelView } = this.library;
      const map = parcelMap(area, outline, parcelView(outline, area, 16), []);
      onCleanup(() => map.dispose());
    });
  }

  ngOnInit(): void {
    const id = estateId(this.tasinmaz() ?? {});
    if (!id) return;
    forkJoin([this.service.quiet.GetirTasinmazCbsData(id), import('./parcel-map')])
      .pipe(inBackground(), takeUntilDestroyed(this.destroyRef))
      .subscribe(([{ success, cbs_data }, library]) => {
        this.library = library;
        this.tasinmazKoordinat.set(success && cbs_data?.length ? cbs_data : null);
      });
  }

  onClick(): void {
    const row = this.tasinmaz();
    if (row) this.opener.open(row);
  }
}
