import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MAT_DIALOG_DATA, MatDialogModule, MatDialogRef } from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { map, Observable } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { Id, SonucCevabi } from '../../../core/api/records';
import { YetkiAyrintisi } from '../../../core/api/records-authorities';
import { DialogScreen } from '../../../core/dialogs';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { FactsComponent } from '../../../shared/facts.component';
import { Load } from '../../../shared/load';
import { NotLoadedComponent } from '../../../shared/not-loaded.component';
import { authorisedAgent, grantee, grantor, requestingAgent, terms } from './headings';

export interface YetkiAyrintisiVerisi {
  /** The row of the list. The last four fields are read in the appraisers' portal only. */
  item: {
    hisseID?: Id | null;
    zeminHisseId?: Id | null;
    YetkiVerilenDegerlemeciKullaniciId?: Id | null;
    YetkiVerenDegerlemeciKullaniciId?: Id | null;
    YetkiBaslangicTarihi?: string;
    YetkiBitisTarihi?: string;
  };
  /** "YetkiVeren" shows who granted the authority; the others show who received it. */
  tip: 'YetkiVeren' | 'YetkiAlan' | ' ';
  /** Shows the estate agent who asks for an authority instead. */
  yetkiOnayData?: { EmlakciID?: Id | null; EmlakciTcKimlikNo?: string | null };
  CardTitle?: string;
}

export const titleOf = ({ CardTitle }: YetkiAyrintisiVerisi): string =>
  CardTitle || 'app_ortak_yetki_veren_alan_dialog_html_3';

/** The other party of an authority, with its dates and rights. Open it with `injectAuthorityDetails`. */
@Component({
  selector: 'app-ortak-yetki-veren-alan-dialog',
  imports: [FactsComponent, MatButton, MatDialogModule, NotLoadedComponent, TranslatePipe],
  templateUrl: './ortak-yetki-veren-alan-dialog.component.html',
})
export class OrtakYetkiVerenAlanDialogComponent
  implements DialogScreen<YetkiAyrintisiVerisi, ''>, OnInit
{
  readonly data = inject<YetkiAyrintisiVerisi>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  private readonly genelService = inject(GenelService);
  private readonly globalService = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();

  private readonly showsGrantor = this.data.tip === 'YetkiVeren';
  private readonly headings = signal(this.showsGrantor ? grantor : grantee);
  private readonly AktifYetkiBilgisiSonuc = signal<Partial<YetkiAyrintisi>>({});

  protected readonly CardTitle = titleOf(this.data);
  protected readonly load = new Load();

  protected readonly facts = computed(() => {
    const { BaslikAd, BaslikSoyad, BaslikTC, BaslikTelefon, isAgent } = this.headings();
    const shown = this.AktifYetkiBilgisiSonuc();
    const right = (key?: string) => key && this.text(key);
    return [
      { label: BaslikAd, value: shown.Ad, wide: isAgent },
      { label: BaslikSoyad, value: shown.Soyad, wide: isAgent },
      { label: BaslikTC, value: shown.TcKimlikNo, wide: isAgent },
      { label: BaslikTelefon, value: shown.gsm, wide: isAgent },
      { label: terms.BaslikYetkiBaslangic, value: shown.yetkiBaslangicTarihi },
      { label: terms.BaslikYetkiBitis, value: shown.yetkiBitisTarihi },
      { label: terms.BaslikTakdiyat, value: right(shown.takyidat_gorebilir) },
      { label: terms.BaslikBasvuru, value: right(shown.basvuru_yapabilir) },
    ];
  });

  ngOnInit(): void {
    this.aktifYetkiBilgisiniGetir();
  }

  private close(): void {
    this.dialogRef.close();
  }

  protected readonly aktifYetkiBilgisiniGetir = (): void => {
    const { EmlakciID, EmlakciTcKimlikNo } = this.data.yetkiOnayData ?? {};
    const portal = this.globalService.aktifKullanici?.Portal;
    if (portal?.toLowerCase() === 'degerlemeci') this.lookUpAppraiser();
    else if (EmlakciID && EmlakciTcKimlikNo) this.lookUpAgent(EmlakciID, EmlakciTcKimlikNo);
    else this.lookUpShare();
  };

  private lookUpAppraiser(): void {
    const { item } = this.data;
    const userId = this.showsGrantor
      ? item.YetkiVerilenDegerlemeciKullaniciId
      : item.YetkiVerenDegerlemeciKullaniciId;
    if (!userId) return;
    this.ask(this.genelService.GetirAktifYetkiBilgiDegerlemeci(userId), (result) => {
      this.AktifYetkiBilgisiSonuc.set({
        ...result,
        yetkiBaslangicTarihi: item.YetkiBaslangicTarihi,
        yetkiBitisTarihi: item.YetkiBitisTarihi,
      });
    });
  }

  private lookUpAgent(firmId: Id, tcKimlikNo: string): void {
    this.ask(this.genelService.GetirAktifYetkiBilgiForYetkiOnay(firmId, tcKimlikNo), (result) => {
      this.headings.set(requestingAgent);
      this.AktifYetkiBilgisiSonuc.set(withRightsAsKeys(result));
    });
  }

  private lookUpShare(): void {
    const shareId = this.data.item.hisseID || this.data.item.zeminHisseId;
    if (!shareId) {
      this.close();
      this.messages.showWarning('app_ortak_yetki_veren_alan_dialog_ts_17');
      return;
    }
    this.ask(this.genelService.GetirAktifYetkiBilgi(shareId, this.showsGrantor), (result) => {
      if (result.emlakciMi && !this.showsGrantor) this.headings.set(authorisedAgent);
      this.AktifYetkiBilgisiSonuc.set(withRightsAsKeys(result));
    });
  }

  private ask(
    request: Observable<SonucCevabi<YetkiAyrintisi>>,
    show: (result: YetkiAyrintisi) => void,
  ): void {
    const found = map(({ success, result }: SonucCevabi<YetkiAyrintisi>) =>
      success && result ? result : undefined,
    );
    this.load.start(request.pipe(found), show);
  }
}

const yesOrNo = (right?: string) =>
  right === 'Evet'
    ? 'app_ortak_yetki_veren_alan_dialog_ts_18'
    : 'app_ortak_yetki_veren_alan_dialog_ts_19';

const withRightsAsKeys = (result: YetkiAyrintisi): YetkiAyrintisi => ({
  ...result,
  takyidat_gorebilir: yesOrNo(result.takyidat_gorebilir),
  basvuru_yapabilir: yesOrNo(result.basvuru_yapabilir),
});
