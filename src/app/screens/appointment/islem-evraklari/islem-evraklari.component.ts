import { Component, computed, inject, signal } from '@angular/core';
import { ErrorStateMatcher } from '@angular/material/core';
import { filter, map } from 'rxjs';
import { PortalAdi } from '../../../core/aktif-kullanici.model';
import { GenelService } from '../../../core/api/genel.service';
import { IslemTipiKaydi, IslemTuruKaydi } from '../../../core/api/records-applications';
import { MessageService } from '../../../core/messages/message.service';
import { saysNo, saysOnlyWhy, unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { ListeComponent } from '../../../shared/liste/liste.component';
import { Paging } from '../../../shared/liste/paging';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { injectLevel, injectLoader, Level } from '../../../shared/places/level';
import { PlaceFieldComponent } from '../../../shared/places/place-field.component';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { AppointmentFrameComponent } from '../appointment-frame.component';
import { injectAppointmentPages } from '../appointment-pages';

interface Evrak {
  belgeadi: string;
}

/** Lists the documents that a transaction needs, to bring to the appointment. */
@Component({
  selector: 'app-islem-evraklari',
  imports: [AppointmentFrameComponent, ListeComponent, NotLoadedComponent, PlaceFieldComponent],
  // The selects carry the star, but nothing is sent from here, so an empty one is no error.
  providers: [{ provide: ErrorStateMatcher, useValue: { isErrorState: () => false } }],
  templateUrl: './islem-evraklari.component.html',
})
export class IslemEvraklariComponent {
  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly unsaved = injectUnsaved({ onlyLooksUp: true });
  protected readonly pages = injectAppointmentPages();

  protected readonly yardimKutusu = {
    portal: this.pages.portal,
    icerikKod: 'eRandevuIslemEvraklari',
  };
  protected readonly paging = new Paging();
  protected readonly items = signal<Evrak[] | undefined>(undefined);
  protected readonly columns: ListeKolonu[] = [
    { key: 'belgeadi', value: 'app_islem_evraklari_component_html_4', showOnCardView: true },
  ];

  protected readonly IslemTuruListe: Level<IslemTuruKaydi> = injectLevel(
    undefined,
    () => this.getirIslemTuruListesi(),
    {
      text: ({ ID }) => this.text(`islem_turu_${ID}_turADI`),
      required: true,
      picked: () => this.onIslemTuruChangeComboBox(),
    },
  );
  protected readonly islemTipiList: Level<IslemTipiKaydi> = injectLevel(
    this.IslemTuruListe,
    () => this.getirIslemTipiListesi(),
    {
      text: ({ ID }) => this.text(`islem_tip_${ID}_ADI`),
      match: 'includes',
      required: true,
      picked: () => this.documents.load(),
    },
  );
  // The documents are no level of the cascade, because they stay when another kind is chosen.
  protected readonly documents = injectLoader<Evrak[]>({
    above: undefined,
    canLoad: computed(() => !!this.islemTipiList.chosen()),
    ask: () => this.getirIslemEvrakListe(),
    fill: (rows) => {
      this.paging.page.set(1);
      this.items.set(rows);
    },
  });
  protected readonly askAgain = () => this.documents.load();

  constructor() {
    this.islemTipiList.control.disable();
    this.IslemTuruListe.load();
  }

  private onIslemTuruChangeComboBox(): void {
    this.unsaved(true);
    this.islemTipiList.control.enable();
    this.documents.cancel();
  }

  private getirIslemTuruListesi() {
    return this.genelService.GetirIslemTur().pipe(
      filter(({ success }) => {
        if (!success) this.messages.showError('app_islem_evraklari_component_ts_1');
        return success;
      }),
      map(({ success, result }) => ({ success, data: result })),
    );
  }

  private getirIslemTipiListesi() {
    return this.genelService.GetirIslemTip(this.IslemTuruListe.control.value).pipe(
      unlessRefused(this.messages, saysOnlyWhy),
      map(({ result }) => ({ success: !!result, data: result })),
    );
  }

  private getirIslemEvrakListe() {
    // The digits after the transaction's code say in what capacity the user comes.
    const capacity = this.pages.user.Portal === PortalAdi.Sirket ? '201213' : '111112';
    return this.genelService
      .GetirIslemBelgeList(`${this.islemTipiList.chosen()?.KOD}${capacity}`)
      .pipe(
        // Without a value the screen offers to try again. An empty list would say "bring nothing".
        filter((answer) => !saysNo(answer)),
        map(({ data }) => ({ success: true, data: data ?? [] })),
      );
  }
}
