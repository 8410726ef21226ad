import { computed, signal } from '@angular/core';
import { TasinmazAraGelenBilgi } from '../tasinmaz-ara/found-estate';
import { Estate } from './estate-lists';

export enum TalepSahibiTip {
  Bizzat = 1,
  Vekil = 2,
}

export const ownEstates = 999;
/** Has no rows of its own: it offers the two kinds of authority. */
export const authorisedEstates = 998;
export type Source = typeof ownEstates | typeof authorisedEstates | '12' | '13';

/** Where the real estates come from, and which of them are ticked. */
export class EstateChoice {
  /** The key of the source's title. */
  readonly baslik = signal('app_ortak_degerleme_talep_component_ts_11');
  readonly yetkiTip = signal<Source>(ownEstates);
  readonly TasinmazAraGelenBilgileri = signal<readonly TasinmazAraGelenBilgi[]>([]);
  readonly selectedItemList = signal<readonly Estate[]>([]);

  readonly valid = computed(() => this.selectedItemList().length > 0);
  readonly selectedYetkiAldigimTasinmazlar = computed(() => this.yetkiTip() !== ownEstates);
  readonly tdubTalepSahibi = computed(() =>
    this.selectedYetkiAldigimTasinmazlar() ? TalepSahibiTip.Vekil : TalepSahibiTip.Bizzat,
  );
  /** The search that names applicant and owner: that of the first ticked real estate, else the first. */
  readonly getTasinmazAraKullaniciBilgisi = computed(() => {
    const [ticked] = this.selectedItemList();
    return (ticked && this.searchOf(ticked)) ?? this.TasinmazAraGelenBilgileri()[0];
  });

  /** The list's row of a found real estate carries the owner's number, which must not be sent. */
  modelOf(row: Estate): Estate {
    if (!this.searchOf(row)) return row;
    const model: Estate & { malikId?: unknown } = { ...row };
    delete model.malikId;
    return model;
  }

  private searchOf({ zeminId }: Estate): TasinmazAraGelenBilgi | undefined {
    return this.TasinmazAraGelenBilgileri().find(({ Tasinmaz }) => Tasinmaz.zeminId === zeminId);
  }
}
