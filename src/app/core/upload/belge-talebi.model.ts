import { Id } from '../api/records';

/** A row of "my documents". */
export class BelgeTalebiModel {
  readonly odenmeDurumu: string;

  constructor(
    readonly tip: string,
    readonly basvuruTarihi: string,
    readonly basvuruId: Id,
    readonly basvuruSiraNo: Id,
    readonly islemId: Id,
    readonly tipId: number,
    readonly zeminId: Id,
    readonly zeminHisseId: Id | null,
    readonly DonerSermayeOdenmeTarihi: string | null,
    readonly TapuHarciOdenmeTarihi: string | null,
    readonly _odenmeDurumu: number,
    readonly ETahsilatNo: Id | null,
    readonly KurumAdi: string,
    readonly BelgeIslemID: Id,
    readonly RehinID: Id | null,
    readonly KalanGunSayisi: number | string = '-',
  ) {
    this.odenmeDurumu = OdenmeDurumu(_odenmeDurumu, tipId);
  }
}

function OdenmeDurumu(durum: number, tipId: number): string {
  switch (durum) {
    case 2:
      return 'Ödendi';
    case 3:
      return tipId === 2 ? 'Tapu Harcı Ödemesi Bekleniyor' : '2 Adet Ödeme Bekleniyor';
    case 4:
      return '2 Adet Ödeme Bekleniyor';
    case 5:
      return 'Döner Sermaye Ödenmedi';
    case 6:
      return 'Tapu Harcı Ödenmedi';
    case 7:
      return '-';
    default:
      return 'Süresi Doldu';
  }
}
