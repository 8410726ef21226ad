import { inject } from '@angular/core';
import { EMPTY, of, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { YetkiliHisseKaydi } from '../../../core/api/records-land';
import { MessageService } from '../../../core/messages/message.service';
import { onDevice } from '../../../shared/liste/on-device';
import { Paging } from '../../../shared/liste/paging';
import { CreateTasinmazModel } from '../../real-estate/models/tasinmaz.model';
import {
  CreateYetkiliTasinmazModel,
  grantorAsOwner,
} from '../../real-estate/models/yetkili-tasinmaz.model';
import { Share } from '../rules/share';
import { ShareSource } from './feeder-settings';
import { backToStart, GelenVeriIcindeAramaYap, injectOwnShares, rightsOf } from './sources';

const authorisedShare = (row: YetkiliHisseKaydi): Share =>
  CreateYetkiliTasinmazModel(row, { ...grantorAsOwner(row), ...rightsOf(row) });

/** Valuation uses the same operation, so its answer also has authorities that only allow looking. */
const mayApply = ({ BasvuruYapabilir }: Partial<YetkiliHisseKaydi>) => BasvuruYapabilir !== false;

export function injectCompanysShares() {
  const genel = inject(GenelService);
  const messages = inject(MessageService);

  const ask = (yetkiTip: string) =>
    genel.GetirAktifKullaniciYetkilendirildigiTasinmazlar(yetkiTip).pipe(
      switchMap(({ success, message, data }) => {
        if (success || data) return of(rowsIn(data).filter(mayApply).map(authorisedShare));
        messages.showRefusal(message);
        return EMPTY;
      }),
    );

  /** These shares come in one answer, and are paged and searched on the device. */
  const authorised = (paging: Paging, yetkiTip: string): ShareSource => {
    const shares = onDevice(paging, () => ask(yetkiTip), GelenVeriIcindeAramaYap);
    return (searched) => {
      if (searched) backToStart(paging);
      return shares.load();
    };
  };
  return { own: injectOwnShares(CreateTasinmazModel), authorised };
}
