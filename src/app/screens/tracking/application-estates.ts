import { inject } from '@angular/core';
import { GenelService } from '../../core/api/genel.service';
import { MessageService } from '../../core/messages/message.service';
import { injectEstatesDialog } from '../../shared/tasinmaz-dialog/estates-dialog';
import { CreateBasvuruTasinmazModel } from '../real-estate/models/basvuru-tasinmaz.model';
import { BasvuruModel } from '../real-estate/models/basvuru.model';

/** Shows the real estates of an application in a dialog. Park the screen's list while `isOpen`. */
export function injectApplicationEstates() {
  const genelService = inject(GenelService);
  const messages = inject(MessageService);
  const { open, isOpen } = injectEstatesDialog();

  const getirTasinmazList = (row: BasvuruModel, noIdMessage: string): void => {
    if (!row.ID) {
      messages.showInfo(noIdMessage);
      return;
    }
    open(genelService.GetirTasinmazListByBasvuruId(row), ({ success, data, ErrorMessage }) => {
      if (success && data) return data.map(CreateBasvuruTasinmazModel);
      messages.showRefusal(ErrorMessage, 'app_basvuru_takip_component_ts_43');
      return undefined;
    });
  };

  return { getirTasinmazList, isOpen };
}
