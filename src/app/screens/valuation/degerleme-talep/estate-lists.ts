import { inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { catchError, defer, EMPTY, filter, map, Observable, tap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { KurumService } from '../../../core/api/kurum.service';
import { estatesIn, rowsIn } from '../../../core/api/readable';
import { TasinmazListesiCevabi } from '../../../core/api/records-land';
import { GlobalService } from '../../../core/global.service';
import { MessageService } from '../../../core/messages/message.service';
import { saysWhy, unlessRefused } from '../../../core/messages/unless-refused';
import { injectText } from '../../../core/translation/text';
import { estateColumns } from '../../../shared/liste/columns';
import { onDevice } from '../../../shared/liste/on-device';
import { Page, Paging } from '../../../shared/liste/paging';
import { shareSearch } from '../../../shared/liste/share-search';
import { TasinmazSecimModel } from '../../real-estate/models/tasinmaz-secim.model';
import {
  CreateYetkiliTasinmazModel,
  YetkiliTasinmazModel,
} from '../../real-estate/models/yetkili-tasinmaz.model';
import { CreateTasinmazModel } from '../tasinmaz-ara/found-estate';

export type Estate = TasinmazSecimModel | YetkiliTasinmazModel;

export const columns = estateColumns({
  zeminId: 'app_ortak_degerleme_talep_component_ts_1',
  nitelik: 'app_ortak_degerleme_talep_component_ts_2',
  il: 'app_ortak_degerleme_talep_component_ts_3',
  ilce: 'app_ortak_degerleme_talep_component_ts_4',
  mahalle: 'app_ortak_degerleme_talep_component_ts_5',
  yuzolcum: 'app_ortak_degerleme_talep_component_ts_6',
  ada: 'app_ortak_degerleme_talep_component_ts_7',
  parsel: 'app_ortak_degerleme_talep_component_ts_8',
  bbNo: 'app_ortak_degerleme_talep_component_ts_9',
  zeminHisseId: 'app_ortak_degerleme_talep_component_ts_10',
});

const GelenVeriIcindeAramaYap = shareSearch<Estate>({
  numbers: ['ID', 'zeminId', 'yuzolcum', 'ada', 'parsel', 'zeminHisseId', 'bbNo'],
  words: ['nitelik', 'il', 'ilce', 'mahalle'],
  block: ['ada', 'parsel'],
});

const pageOf = ({ data }: TasinmazListesiCevabi): Page<Estate> => ({
  rows: estatesIn(data).map(CreateTasinmazModel),
  totalCount: data?.KayitSayisi ?? 0,
});

/** The lists from which a user picks: the own real estates, and those held by an authority. */
export function injectEstateLists(paging: Paging) {
  const genel = inject(GenelService);
  const kurum = inject(KurumService);
  const messages = inject(MessageService);
  const router = inject(Router);
  const text = injectText();
  const user = inject(GlobalService).aktifKullanici;
  const noRecordMessage = signal<string | undefined>(undefined);

  const guarded = <T>(ask: () => Observable<T>, failure: string): Observable<T> =>
    defer(ask).pipe(
      catchError((error: unknown) => {
        console.warn('The real estates could not be listed', error);
        messages.showError(failure);
        return EMPTY;
      }),
    );

  function getNoRecordMessage(): string {
    const values = { kurumAdi: user?.Kurum?.KurumAdi, kurumId: user?.Kurum?.ID };
    const filterMessage = paging.searchText();
    return filterMessage.trim()
      ? text('app_ortak_degerleme_talep_component_ts_19', { ...values, filterMessage })
      : text('app_ortak_degerleme_talep_component_ts_20', values);
  }

  function leaveOnRefusal({ success, data }: TasinmazListesiCevabi): void {
    if (success && data) return;
    messages.showError(success ? 'app_kurum_tasinmazlari_ts_11' : 'app_kurum_tasinmazlari_ts_12');
    void router.navigateByUrl('/kurum');
  }

  function getDataAktifKullaniciTasinmazlar(): Observable<TasinmazListesiCevabi> {
    const query = [paging.pageSize(), paging.page(), paging.searchText()] as const;
    if (user?.Portal !== 'Kurum') {
      return genel.AktifKullanicininTasinmazlari('', ...query).pipe(unlessRefused(messages));
    }
    noRecordMessage.set(getNoRecordMessage());
    return kurum.KurumTasinmazlari(...query).pipe(
      unlessRefused(messages, saysWhy),
      tap(leaveOnRefusal),
      filter(({ success, data }) => success && !!data),
    );
  }

  const getDataAktifKullaniciYetkilendirildigiTasinmazlar = (
    kind: '12' | '13',
  ): Observable<Estate[]> =>
    genel.GetirAktifKullaniciYetkilendirildigiTasinmazlar(kind).pipe(
      unlessRefused(messages),
      map(({ data }) =>
        rowsIn(data).map((row) => CreateYetkiliTasinmazModel(row, { farkliMalikControl: true })),
      ),
    );

  const authorisedAs = (kind: '12' | '13') =>
    onDevice(
      paging,
      () =>
        guarded(
          () => getDataAktifKullaniciYetkilendirildigiTasinmazlar(kind),
          'Taşınmazlar listelenirken bir hata oluştu.',
        ),
      GelenVeriIcindeAramaYap,
    );

  return {
    noRecordMessage: noRecordMessage.asReadonly(),
    own: () =>
      guarded(
        () => getDataAktifKullaniciTasinmazlar().pipe(map(pageOf)),
        'Taşınmazlar yüklenirken bir hata ile karşılaşıldı',
      ),
    authorised: { '12': authorisedAs('12'), '13': authorisedAs('13') },
  };
}
