import { computed, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { map } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { IslemKaydi, IslemTuruKaydi } from '../../../core/api/records-applications';
import { MessageService } from '../../../core/messages/message.service';
import { requiredUnmarked } from '../../../shared/forms/controls';
import { Load } from '../../../shared/load';
import { validity } from '../../../shared/wizard/validity';
import { readList, rowsOf } from '../rules/descriptors';
import { PortalTip } from '../rules/share';

/** The transactions of one kind. */
interface Offer {
  tur: IslemTuruKaydi;
  islemList: IslemKaydi[];
}

/** Step 1. The user may look through other kinds, but goes on only from that of his transaction. */
export class TransactionChoice {
  private readonly genel = inject(GenelService);
  private readonly messages = inject(MessageService);

  readonly kinds = new Load();
  readonly transactions = new Load();
  readonly basvuru1FormGroup = new FormGroup({
    basvuruIslemTuruComboBox: new FormControl<IslemTuruKaydi | null>(null),
    islemTuruButtonGroup: new FormControl<IslemKaydi | null>(null),
    islemTuruComboBox: new FormControl<IslemKaydi | null>(null, requiredUnmarked),
    islemAciklamasi: new FormControl('', {
      nonNullable: true,
      validators: Validators.maxLength(250),
    }),
  });
  private readonly controls = this.basvuru1FormGroup.controls;
  private readonly explanationFits = validity(this.controls.islemAciklamasi);

  readonly basvuruIslemTuru = signal<IslemTuruKaydi[]>([]);
  /** The kind whose button is pressed. */
  readonly seciliBasvuruIslem = signal<IslemTuruKaydi | null>(null);
  private readonly offer = signal<Offer | undefined>(undefined);
  readonly islemList = computed(() => this.offer()?.islemList ?? []);
  readonly islemButtonList = computed(() => this.islemList().slice(0, 4));

  readonly chosen = signal<(Offer & { islem: IslemKaydi }) | undefined>(undefined);
  readonly islemTuru = computed(() => this.chosen()?.islem);
  readonly tasinmazSecimSekli = computed(() => this.islemTuru()?.tasinmazsecimsekli);
  readonly picksShares = computed(() => this.tasinmazSecimSekli() === 1);
  /** The chosen transaction, unless the screen shows those of another kind. */
  private readonly shown = computed(() => {
    const chosen = this.chosen();
    return chosen?.tur === this.seciliBasvuruIslem() ? chosen : undefined;
  });
  readonly islemTuruAd = computed(() => {
    const [shown, kind] = [this.shown(), this.seciliBasvuruIslem()];
    if (!kind) return '';
    return shown ? `${kind.turADI}/${shown.islem.ADI}` : kind.turADI;
  });
  readonly islemTuruAdForToolTip = computed(() => {
    const title = this.islemTuruAd();
    return title.length > 15 ? `${title.slice(0, 15)}...` : title;
  });
  readonly valid = computed(() => !!this.shown() && this.explanationFits());

  constructor(private readonly portal_tip: () => PortalTip) {}

  getirIslemBasvuruTuruListesi(): void {
    const request = this.genel.GetirIslemTur().pipe(
      map(({ success, result }) => {
        if (!success) this.messages.showError('app_basvuru_yap_component_ts_19');
        return success && Array.isArray(result) ? result : undefined;
      }),
    );
    this.kinds.start(request, (kinds) => {
      this.basvuruIslemTuru.set(kinds);
      const landRegistry = kinds.find(({ turKOD }) => turKOD === 'Tapu');
      if (landRegistry) this.getirIslemListesi(landRegistry);
    });
  }

  getirIslemListesi(tur: IslemTuruKaydi): void {
    this.pressKind(tur);
    const request = this.genel
      .GetirIslemListesi(this.portal_tip(), tur.ID)
      .pipe(map(({ data }) => (data ? readList({ success: true, data }) : undefined)));
    this.transactions.start(request, (list) => this.show({ tur, islemList: rowsOf(list) }));
  }

  /** Takes a transaction of those that are listed. */
  choose(islem: IslemKaydi): void {
    const offer = this.offer();
    if (offer) this.chosen.set({ ...offer, islem });
    this.showChosen();
  }

  /** Puts the chosen transaction and its kind back on the screen. */
  showChosen(): void {
    const chosen = this.chosen();
    if (!chosen) return;
    this.transactions.cancel();
    this.pressKind(chosen.tur);
    this.show(chosen);
  }

  private pressKind(tur: IslemTuruKaydi): void {
    this.seciliBasvuruIslem.set(tur);
    this.controls.basvuruIslemTuruComboBox.setValue(tur);
  }

  private show(offer: Offer): void {
    this.offer.set(offer);
    const among = (list: IslemKaydi[]) => list.find(({ KOD }) => KOD === this.islemTuru()?.KOD);
    this.controls.islemTuruComboBox.reset(among(offer.islemList) ?? null);
    this.controls.islemTuruButtonGroup.setValue(among(this.islemButtonList()) ?? null);
  }
}
