import { inject } from '@angular/core';
import { EMPTY, map, Observable, of, switchMap, tap } from 'rxjs';
import { EmlakciService } from '../../../core/api/emlakci.service';
import { rowsIn } from '../../../core/api/readable';
import { EmlakciYetkiKaydi } from '../../../core/api/records-authorities';
import { MessageService } from '../../../core/messages/message.service';
import { Page, Paging } from '../../../shared/liste/paging';
import { roundedArea } from '../../real-estate/models/area';
import { YetkiliTasinmazModel } from '../../real-estate/models/yetkili-tasinmaz.model';
import { Share } from '../rules/share';
import { ShareSource } from './feeder-settings';
import { backToStart, fromCitizens, GelenVeriIcindeAramaYap, wholePage } from './sources';

export function injectAgentsShares() {
  const emlakci = inject(EmlakciService);
  const messages = inject(MessageService);

  const onGetDataForVatandasTarafindanYetkilendirildigim = (
    page: number | null,
    pageSize: number,
  ): Observable<Page<Share>> =>
    emlakci.GetirEmlakciYetkilendirildigiTasinmaz(page, pageSize).pipe(
      switchMap(({ success, message, data, noPagingTotalCount }) => {
        if (data)
          return of({ rows: rowsIn(data).map(agentsShare), totalCount: noPagingTotalCount ?? 0 });
        if (success) return of(wholePage([]));
        messages.showRefusal(message);
        return EMPTY;
      }),
    );

  /** The server pages these shares. A search requests them all and filters them on the device. */
  return (paging: Paging, yetkiTip: string): ShareSource => {
    let found: Page<Share> | undefined;
    return (searched) => {
      const text = paging.searchText();
      if (yetkiTip !== fromCitizens) return of(wholePage([]));
      if (!text.trim())
        return onGetDataForVatandasTarafindanYetkilendirildigim(paging.page(), paging.pageSize());
      if (found && !searched) return of(found);
      return onGetDataForVatandasTarafindanYetkilendirildigim(null, paging.pageSize()).pipe(
        map(({ rows }) => wholePage(GelenVeriIcindeAramaYap(rows, text))),
        tap((page) => {
          found = page;
          backToStart(paging);
        }),
      );
    };
  };
}

const encumbrancesRefused = ({ takyidat }: { takyidat?: boolean }) => takyidat === false;

function agentsShare(row: EmlakciYetkiKaydi): Share & Omit<YetkiliTasinmazModel, 'ada'> {
  const { Hisse: share, YetkiyiVeren: grantor } = row;
  return {
    ada: row.Ada ?? null,
    bbArsaPay: share.Pay,
    bbArsaPayda: share.Payda,
    bbBlok: null,
    bbGiris: null,
    bbKat: null,
    bbNo: row.BagimsizBolum?.No || null,
    il: row.Il,
    ilId: null,
    ilce: row.Ilce,
    ilceId: null,
    kurum: row.Kurum,
    kurumId: row.KurumID,
    mahalle: row.Mahalle,
    mahalleId: row.MahalleID,
    nitelik: row.Nitelik,
    parsel: row.Parsel ?? null,
    ustZeminId: null,
    zeminHisseId: share.ID,
    zeminId: share.TasinmazID,
    zeminTipAciklama: share.Tip,
    yuzolcum: roundedArea(row.Yuzolcum),
    zeminCilt: null,
    zeminSayfa: null,
    zeminTapuBolumDurum: null,
    zeminTapuBolumDurumAciklama: null,
    malikOzetBilgi: share.MalikOzetBilgi,
    seciliMi: false,
    malikId: share.Malik.ID,
    malikAdi: share.Malik.Ad,
    malikBabaAdi: share.Malik.BabaAd,
    malikSoyad: share.Malik.Soyad,
    malikTcNo: share.Malik.TCKimlikNo,
    malikPhone: share.UserData?.phone ?? '',
    TakyidatGorebilir: encumbrancesRefused(grantor) ? 0 : null,
    BasvuruYapabilir: null,
    YetkiyiVeren: {
      Ad: grantor.Ad,
      Soyad: grantor.Soyad,
      TCKimlikNo: grantor.TCKimlikNo,
      GSMNo: grantor.GSMNo,
      Id: grantor.Id,
      MalikTip: grantor.MalikTip,
      emlakci: grantor.emlakci,
      takyidat: grantor.takyidat,
      yetki_baslangic_tarihi: grantor.yetki_baslangic_tarihi,
      yetki_bitis_tarihi: grantor.yetki_bitis_tarihi,
    },
    hisseID: row.hisseID,
    farkliMalikControl: true,
    ID: share.ID || null,
  };
}
