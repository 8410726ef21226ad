/** A row of "my documents". */
export class BelgeTalebiModel {
  readonly odenmeDurumu: string;

  constructor(
    readonly tip: string,
    readonly basvuruTarihi: string,
    readonly basvuruId: number,
    readonly basvuruSiraNo: number,
    readonly islemId: number,
    readonly tipId: number,
    readonly zeminId: number,
    readonly zeminHisseId: number,
    readonly DonerSermayeOdenmeTarihi: string | null,
    readonly TapuHarciOdenmeTarihi: string | null,
    readonly _odenmeDurumu: number,
    readonly ETahsilatNo: string,
    readonly KurumAdi: string,
    readonly BelgeIslemID: number,
    readonly RehinID: number | null,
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
