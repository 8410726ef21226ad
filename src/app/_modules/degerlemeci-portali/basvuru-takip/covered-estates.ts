import { inject } from '@angular/core';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { Id } from '../../../core/api/records';
import { DegerlemeTasinmazi } from '../../../core/api/records-valuation';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import {
  CreateTasinmazSecimModel,
  TasinmazSecimModel,
} from '../../../screens/real-estate/models/tasinmaz-secim.model';
import { injectEstatesDialog } from '../../../shared/tasinmaz-dialog/estates-dialog';

/** Shows the real estates of an appraiser's application in a dialog. */
export function injectCoveredEstates() {
  const genelService = inject(GenelService);
  const messages = inject(MessageService);
  const text = injectText();
  const { open, isOpen } = injectEstatesDialog();

  const CreateTasinmazModel = (record: DegerlemeTasinmazi, _IslemId: Id): TasinmazSecimModel =>
    CreateTasinmazSecimModel(
      {
        ...record,
        AdaNo: record.AdaNo || record.Ada,
        IlAdi: record.Il,
        IlceAdi: record.Ilce,
        KurumAdi: record.Kurum,
        MahalleAdi: record.Mahalle,
        ParselNo: record.Parsel,
        YuzOlcum: record.Yuzolcum,
        ZeminHisseID: record.zeminHisseId,
      },
      {
        ID: record.ID || record.zeminHisseId || null,
        secimYapilamasinAciklama: text('app_ortak_yetki_ver_ts_12'),
        _IslemId,
      },
    );

  /** With an `IslemId`, the dialog's title records are those that this application paid for. */
  function GetirTasinmazBilgileri({ ID, IslemId = '' }: { ID: Id; IslemId?: Id }, failure: string) {
    open(genelService.GetirTasinmazBilgiByTasinmazList(ID), ({ success, data }) => {
      if (success) return rowsIn(data).map((record) => CreateTasinmazModel(record, IslemId));
      messages.showError(failure);
      return undefined;
    });
  }

  return { GetirTasinmazBilgileri, isOpen };
}
