import { inject } from '@angular/core';
import { EMPTY, of, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { YetkiliHisseKaydi } from '../../../core/api/records-land';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { Paging } from '../../../shared/liste/paging';
import { CreateTasinmazSecimModel } from '../../real-estate/models/tasinmaz-secim.model';
import {
  CreateYetkiliTasinmazModel,
  grantorAsOwner,
  YetkiliTasinmazModel,
} from '../../real-estate/models/yetkili-tasinmaz.model';
import { ShareSource } from './feeder-settings';
import { injectOwnShares, rightsOf } from './sources';

const failed = 'Yetkilendirildiğiniz taşınmalar getirilirken bir hata alındı.';

export function injectCitizensShares() {
  const genel = inject(GenelService);
  const messages = inject(MessageService);
  const text = injectText();

  const own = injectOwnShares((row) =>
    CreateTasinmazSecimModel(row, { secimYapilamasinAciklama: text('app_basvuru_yap_ts_11') }),
  );

  /** The server pages and searches these shares: on the device a search would see only one page. */
  const authorised =
    ({ page, pageSize, searchText }: Paging, yetkiTip: string): ShareSource =>
    () =>
      genel
        .GetYetkilendirilenTasinmazForBasvuruYap(yetkiTip, page(), pageSize(), searchText())
        .pipe(
          switchMap(({ success, message, data, totalCount = 0 }) => {
            const rows = data?.resHisseIDden;
            if (!success || !rows) messages.showRefusal(message, failed);
            if (!success) return EMPTY;
            return of({
              rows: rows?.map(authorisedShare) ?? [],
              totalCount: rows?.length ? totalCount : 0,
            });
          }),
        );
  return { own, authorised };
}

function authorisedShare(row: YetkiliHisseKaydi): YetkiliTasinmazModel {
  const estate = row.TasinmazData;
  const model = CreateYetkiliTasinmazModel(row, {
    ...grantorAsOwner(row),
    bbArsaPay: null,
    bbArsaPayda: null,
    bbBlok: null,
    bbGiris: null,
    bbKat: null,
    bbNo: null,
    zeminCilt: estate.CiltNo,
    zeminSayfa: estate.SayfaNo,
    zeminTapuBolumDurum: estate.TapuBolumDurum,
    malikOzetBilgi: (row as Partial<YetkiliHisseKaydi>).Malik?.MalikOzetBilgi,
  });
  const gaps = Object.entries(model).filter(([, value]) => !value);
  return {
    ...model,
    ...Object.fromEntries(gaps.map(([field]) => [field, null])),
    ada: model.ada,
    yuzolcum: model.yuzolcum,
    seciliMi: false,
    ...rightsOf(row),
    farkliMalikControl: true,
  };
}
