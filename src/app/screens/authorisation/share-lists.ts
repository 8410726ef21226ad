// What this subject's lists of shares have in common: search, printout and the empty text.
import { computed, inject, Signal, untracked } from '@angular/core';
import { fullNameOf } from '../../core/aktif-kullanici.model';
import { Id } from '../../core/api/records';
import { TasinmazHisseKaydi } from '../../core/api/records-land';
import { GlobalService } from '../../core/global.service';
import { nameOfCompany, readCompany } from '../../core/session/company';
import { injectText } from '../../core/translation/text';
import { Paging } from '../../shared/liste/paging';
import { shareSearch } from '../../shared/liste/share-search';
import { TasinmazHisseModel } from '../real-estate/models/tasinmaz-hisse.model';

export const GelenVeriIcindeAramaYap = shareSearch<TasinmazHisseModel>({
  numbers: ['ID', 'Yuzolcum', 'Ada', 'Parsel', 'hisseID', 'bbNo'],
  words: ['Nitelik', 'Il', 'Ilce', 'Mahalle'],
  block: ['Ada', 'Parsel'],
});

/** Empty for a real estate that is no unit, and null for a unit without a number. */
export const unitNumber = ({ BagimsizBolum }: TasinmazHisseKaydi): string | null =>
  BagimsizBolum ? BagimsizBolum.No || null : '';

/** A printed row. Only the block prints a 0; a printout with nine headings has no share number. */
export const printedCells = (row: TasinmazHisseModel): Id[] => [
  row.ID,
  row.Nitelik,
  row.Il,
  row.Ilce,
  row.Mahalle,
  row.Yuzolcum || '',
  row.Ada || '0',
  row.Parsel || '',
  row.bbNo || '',
  row.hisseID || '',
];

/** The search that the rows belong to. The list's own text changes before their answer arrives. */
export const answeredSearch = (paging: Paging, rows: Signal<unknown>): Signal<string> =>
  computed(() => {
    rows();
    const text = untracked(paging.searchText);
    return text.trim() ? text : '';
  });

export interface NoRecordKeys {
  searched: string;
  none: string;
}

/** Builds the text of an empty list. It names whose list it is, because it may be printed. */
export function injectNoRecordMessage() {
  const global = inject(GlobalService);
  const text = injectText();

  const owner = () => {
    const user = global.aktifKullanici;
    return user?.Portal.toLowerCase() === 'sirket'
      ? { kimlikNo: readCompany()?.vergino ?? '', ad: nameOfCompany(user) }
      : { kimlikNo: user?.TcKimlikNo ?? '', ad: fullNameOf(user) };
  };

  return ({ searched, none }: NoRecordKeys, filterMessage: string): string =>
    text(filterMessage ? searched : none, { ...owner(), filterMessage });
}
