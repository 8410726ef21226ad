import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { GenelService } from '../../../../core/api/genel.service';
import { wrapperIn } from '../../../../core/api/readable';
import { ReddedilenBelgeler } from '../../../../core/api/records-institutions';
import { MessageService } from '../../../../core/messages/message.service';
import { saysWhy, unlessRefused } from '../../../../core/messages/unless-refused';
import { ListeKolonu } from '../../../../shared/liste/descriptors';
import { ListeComponent } from '../../../../shared/liste/liste.component';
import { Paging } from '../../../../shared/liste/paging';
import { Load } from '../../../../shared/load';
import { NotLoadedComponent } from '../../../../shared/not-loaded.component';

/** A 0 would say that nothing was rejected, so it shows only for an answer. */
const getReddedilenKayitlarParam = (count: number | undefined, isKnown: boolean) => ({
  reddedilenKayitlar: isKnown ? (count ?? 0) : '–',
});

/** Two cards that count the institution's and the user's rejected documents, and open their lists. */
@Component({
  selector: 'app-rejected-records',
  imports: [ListeComponent, NotLoadedComponent, TranslatePipe],
  templateUrl: './rejected-records.component.html',
  styleUrl: './rejected-records.component.scss',
})
export class RejectedRecordsComponent {
  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly reddedilenKayitlarDS = signal<ReddedilenBelgeler | null | undefined>(undefined);
  protected readonly load = new Load();

  protected readonly cards = computed(() => {
    const lists = this.reddedilenKayitlarDS();
    return [
      { text: 'app_belge_gonder_html_1', list: lists?.ReddedilenKurumBelgeList },
      { text: 'app_belge_gonder_html_2', list: lists?.ReddedilenKullaniciBelgeList },
    ].map(({ text, list }) => ({
      text,
      count: getReddedilenKayitlarParam(list?.ToplamReddedilen, lists !== undefined),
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

  constructor() {
    this.onGetReddedilenKayitlar();
  }

  protected onReddedilenChance(card: number): void {
    this.kayitTip.update((open) => (open === card ? undefined : card));
    this.paging.page.set(1);
  }

  protected readonly onGetReddedilenKayitlar = (): void => {
    const answer = this.genelService
      .MimariProjeReddedilenBelgeler()
      .pipe(unlessRefused(this.messages, saysWhy));
    this.load.start(answer, ({ success, data }) =>
      this.reddedilenKayitlarDS.set((success ? wrapperIn(data) : null) ?? null),
    );
  };
}
