import { inject } from '@angular/core';
import { map } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { estatesIn } from '../../../core/api/readable';
import { YetkiliHisseKaydi, YetkiVerilecekTasinmazKaydi } from '../../../core/api/records-land';
import { MessageService } from '../../../core/messages/message.service';
import { unlessRefused } from '../../../core/messages/unless-refused';
import { Page, Paging } from '../../../shared/liste/paging';
import { shareSearch } from '../../../shared/liste/share-search';
import { roundedArea } from '../../real-estate/models/area';
import { Share } from '../rules/share';
import { ShareSource } from './feeder-settings';

/** An estate agent's sources. For the trade ministry's the server has no list. */
export const fromCitizens = '1';
export const throughMinistry = '2';

export const wholePage = (rows: Share[]): Page<Share> => ({ rows, totalCount: rows.length });

/** The search in loaded rows. */
export const GelenVeriIcindeAramaYap = shareSearch<Share>({
  numbers: ['ID', 'zeminId', 'yuzolcum', 'ada', 'parsel', 'zeminHisseId', 'bbNo'],
  words: ['nitelik', 'il', 'ilce', 'mahalle'],
  block: ['ada', 'parsel'],
});

/** A search on the device shows its matches from the first page, eight at a time. */
export function backToStart({ page, pageSize }: Paging): void {
  page.set(1);
  pageSize.set(8);
}

/** The shares of a citizen or a company, which the server pages and searches. */
export function injectOwnShares(modelOf: (row: YetkiVerilecekTasinmazKaydi) => Share) {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  return ({ pageSize, page, searchText }: Paging): ShareSource =>
    () =>
      genel.AktifKullanicininTasinmazlari('basvuru', pageSize(), page(), searchText()).pipe(
        unlessRefused(messages),
        map(({ data }) => {
          const rows = estatesIn(data).map((row) => ({
            ...modelOf(row),
            yuzolcum: roundedArea(row.YuzOlcum) || null,
          }));
          return { rows, totalCount: data?.KayitSayisi ?? 0 };
        }),
      );
}

/** Only an explicit no hides the encumbrances. */
export const rightsOf = ({ TakyidatGorebilir }: Partial<YetkiliHisseKaydi>) =>
  ({ TakyidatGorebilir: TakyidatGorebilir === false ? 0 : 1, BasvuruYapabilir: 1 }) as const;
