import { computed, Signal } from '@angular/core';
import { settings } from '../../../../environments/settings';
import { ListeSatirButonu } from '../../../shared/liste/descriptors';
import { injectOutsidePage } from '../../../shared/outside-page';

const title = 'app_basvuru_doner_sermaye_harci_component_ts_20';

/** The row button that leads appraisers to the e-government's fee page. Other portals get none. `returned` runs when they come back. */
export function injectFeeQueryButton(
  Portal: Signal<string>,
  returned?: () => void,
): Signal<ListeSatirButonu[]> {
  const openOutside = injectOutsidePage(returned);
  const onClickRedirect = () => openOutside(title, settings.feePaymentPage);
  const button: ListeSatirButonu = {
    column: 'doner_sermaye_harci',
    title,
    name: title,
    icon: 'icon_redirect',
    func: onClickRedirect,
  };
  return computed(() => (Portal() === 'Degerlemeci' ? [button] : []));
}
