import { RehinKaydi } from '../../../core/api/records-title';
import { RehinSatiri } from '../../../shared/hisserehin-list-dialog/hisserehin-list-dialog.component';
import { amountText } from '../documents/document-texts';
import { ownerName } from '../documents/owner-summary';

export const mortgageRow = (mortgage: RehinKaydi): RehinSatiri => ({
  RehinID: mortgage.ID,
  Alacakli: (mortgage.RehinAlacaklilar?.RehinAlacakli ?? [])
    .map(({ Malik }) => ownerName(Malik.MalikOzetBilgi))
    .join(','),
  Borc: amountText(mortgage.Miktar),
  Faiz: mortgage.Faiz,
  BaslamaSekilAd: mortgage.TesisIslem?.BaslamaSekilAd ?? '',
  YevmiyeTarihi: mortgage.TesisIslem?.Yevmiye?.Tarih ?? '',
  MiktarBirim: mortgage.MiktarBirim,
});
