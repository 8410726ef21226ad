import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { ListeKolonu } from '../../../../shared/liste/descriptors';
import { ListeComponent } from '../../../../shared/liste/liste.component';
import { Paging } from '../../../../shared/liste/paging';

const getReddedilenKayitlarParam = (count: number | undefined) => ({
  reddedilenKayitlar: count ?? 0,
});

/** Two cards that count the institution's and the user's rejected documents, and open their lists. */
@Component({
  selector: 'app-rejected-records',
  imports: [ListeComponent, TranslatePipe],
  templateUrl: './rejected-records.component.html',
  styleUrl: './rejected-records.component.scss',
})
export class RejectedRecordsComponent {
  private readonly genelService = inject(GenelService);
  private readonly reddedilenKayitlarDS = toSignal(this.onGetReddedilenKayitlar());

  protected readonly cards = computed(() => {
    const lists = this.reddedilenKayitlarDS();
    return [
      { text: 'app_belge_gonder_html_1', list: lists?.ReddedilenKurumBelgeList },
      { text: 'app_belge_gonder_html_2', list: lists?.ReddedilenKullaniciBelgeList },
    ].map(({ text, list }) => ({
      text,
      count: getReddedilenKayitlarParam(list?.ToplamReddedilen),
      items: list?.ReddedilenBelge ?? [],
      totalCount: list?.ToplamKayit ?? 0,
    }));
  });
  /** The index of the card whose list is open. */
  protected readonly kayitTip = signal<number | undefined>(undefined);
  protected readonly openCard = computed(() =>
    this.cards().find((_, at) => at === this.kayitTip()),
  );
  protected readonly paging = new Paging();

  protected readonly columns: ListeKolonu[] = [
    { key: 'IlAdi', value: 'app_belge_gonder_ts_1' },
    { key: 'KurumAdi', value: 'app_belge_gonder_ts_2' },
    { key: 'MahalleAdi', value: 'app_belge_gonder_ts_3' },
    { key: 'AdaNo', value: 'app_belge_gonder_ts_4' },
    { key: 'ParselNo', value: 'app_belge_gonder_ts_5' },
    { key: 'RedSayisi', value: 'app_belge_gonder_ts_6' },
  ];

  protected onReddedilenChance(card: number): void {
    this.kayitTip.update((open) => (open === card ? undefined : card));
    this.paging.page.set(1);
  }

  private onGetReddedilenKayitlar() {
    return this.genelService
      .MimariProjeReddedilenBelgeler()
      .pipe(map(({ success, data }) => (success ? data : undefined)));
  }
}
