import { Component, computed, inject, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MAT_DIALOG_DATA, MatDialogModule, MatDialogRef } from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { delay, finalize, map, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { Id } from '../../../core/api/records';
import { YetkiAyrintisi } from '../../../core/api/records-authorities';
import { DialogScreen } from '../../../core/dialogs';
import { refusalText } from '../../../core/failure-text';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { FactsComponent } from '../../../shared/facts.component';
import { Load } from '../../../shared/load';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { rowName } from '../../../shared/liste/row-view';
import { TasinmazHisseModel } from '../../real-estate/models/tasinmaz-hisse.model';
import { cancelAgreement, injectSaveAfterAgreement } from '../after-agreement';
import { partyName } from '../party-name';
import { agent, columns, grantee, grantor } from './headings';
import { OneShareComponent } from './one-share.component';

/** "yetkiverdigim" looks the grantee up. "yetkilendirildigim" shows the grantor that the row holds. */
export type PopupForm = 'yetkiverdigim' | 'yetkilendirildigim';

export interface YetkiBilgiVerisi {
  row_data: TasinmazHisseModel & { zeminHisseId?: Id | null; YetkiyiVeren?: YetkiAyrintisi };
  formType: PopupForm;
  /** Looks up who granted the authority, for a list of those that the user has received. */
  showsGrantor?: boolean;
  /** The list that opened the popup. It starts over after a cancellation. */
  self: { restart(): void };
}

/** Shows the authority on a share, and cancels it. */
@Component({
  selector: 'app-ortak-yetki-bilgi-popup',
  imports: [
    FactsComponent,
    MatButton,
    MatDialogModule,
    NotLoadedComponent,
    OneShareComponent,
    TranslatePipe,
  ],
  templateUrl: './ortak-yetki-bilgi-popup.component.html',
})
export class OrtakYetkiBilgiPopupComponent implements DialogScreen<YetkiBilgiVerisi, ''> {
  readonly data = inject<YetkiBilgiVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly saveAfterAgreement = injectSaveAfterAgreement();

  private readonly isHolder = this.data.formType === 'yetkilendirildigim';
  protected readonly AktifYetkiBilgisiSonuc = signal(
    this.isHolder ? this.data.row_data.YetkiyiVeren : undefined,
  );
  protected readonly load = new Load();
  protected readonly columns = columns;
  protected readonly hideLoading = signal(this.isHolder);
  protected readonly cancelling = signal(false);

  private readonly headings = computed(() => {
    if (this.isHolder || this.data.showsGrantor) return grantor;
    return this.AktifYetkiBilgisiSonuc()?.emlakciMi ? agent : grantee;
  });
  protected readonly facts = computed(() => {
    const shown = this.AktifYetkiBilgisiSonuc();
    const headings = this.headings();
    return [
      { label: headings.BaslikAd, value: shown?.Ad, wide: headings.isAgent },
      { label: headings.BaslikSoyad, value: shown?.Soyad, wide: headings.isAgent },
      { label: headings.BaslikTC, value: shown?.TcKimlikNo },
      { label: headings.BaslikTelefon, value: shown?.gsm },
      { label: 'app_ortak_yetki_bilgi_popup_ts_11', value: shown?.yetkiBaslangicTarihi },
      { label: 'app_ortak_yetki_bilgi_popup_ts_12', value: shown?.yetkiBitisTarihi },
      { label: 'app_ortak_yetki_bilgi_popup_ts_13', value: shown?.takyidat_gorebilir },
      { label: 'app_ortak_yetki_bilgi_popup_ts_14', value: shown?.basvuru_yapabilir },
    ];
  });

  constructor() {
    if (this.data.formType === 'yetkiverdigim') this.loadAuthority();
  }

  protected readonly loadAuthority = (): void => {
    const { zeminHisseId, hisseID } = this.data.row_data;
    // The server knows this question about a grantee by the text, and about a grantor by the boolean.
    const authority = this.genelService
      .GetirAktifYetkiBilgi(zeminHisseId || hisseID, this.data.showsGrantor ? true : 'false')
      .pipe(
        map(({ success, result, err }) => {
          if (!success) this.messages.showWarning(err && refusalText(err));
          // Without a name the card would be blank, and its authority could still be ended.
          return success && partyName(result ?? undefined) ? result : undefined;
        }),
        // Also after a failed request: on a phone the buttons are the only way out.
        finalize(() => this.hideLoading.set(true)),
      );
    this.load.start(authority, (result) => this.AktifYetkiBilgisiSonuc.set(result));
  };

  /** Closes the popup first. The question, the agreement and the request follow without it. */
  protected iptalYetki(): void {
    this.cancelling.set(true);
    const { row_data, self } = this.data;
    const party = partyName(this.AktifYetkiBilgisiSonuc(), this.headings().isAgent);
    const cancel = () =>
      this.saveAfterAgreement({
        question: {
          title: 'app_ortak_yetki_bilgi_popup_ts_26',
          about: [party, rowName(row_data, columns, this.text)].filter(Boolean).join('\n'),
          body: 'app_ortak_yetki_bilgi_popup_ts_27',
          confirm: 'app_ortak_yetki_bilgi_popup_ts_28',
        },
        agreement: cancelAgreement,
        request: this.genelService.IptalYetki(row_data.hisseID, this.isHolder ? '1' : '0'),
        saved: 'app_ortak_yetki_bilgi_popup_ts_29',
        notSaved: 'app_ortak_yetki_bilgi_popup_ts_30',
      });
    this.dialogRef
      .afterClosed()
      // A screen reader is silent about a question that opens in the moment when another dialog closes.
      .pipe(delay(100), switchMap(cancel))
      .subscribe(() => self.restart());
    this.dialogRef.close('');
  }
}
