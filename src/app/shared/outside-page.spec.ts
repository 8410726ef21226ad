import { TestBed } from '@angular/core/testing';
import { settle } from '../../testing/settle';
import { press } from '../../testing/user';
import { CihazService } from '../core/device/cihaz.service';
import { injectOutsidePage } from './outside-page';

it.each([
  ['app_basvuru_doner_sermaye_harci_component_ts_22', [['https://pay.example/']]],
  ['app_confirm_dialog_html_1', []],
])(
  'opens the page, and tells of the return, only when the user agrees: %s',
  async (pressed, opened) => {
    const returned = vi.fn();
    const open = vi.spyOn(TestBed.inject(CihazService), 'openLinkInBrowser').mockReturnValue();
    TestBed.runInInjectionContext(() => injectOutsidePage(returned))('Pay', 'https://pay.example/');
    await settle();
    await press(pressed);
    expect(open.mock.calls).toEqual(opened);
    document.dispatchEvent(new Event('visibilitychange'));
    expect(returned).toHaveBeenCalledTimes(opened.length);
  },
);
