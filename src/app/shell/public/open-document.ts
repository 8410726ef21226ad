import { inject, Injector, runInInjectionContext } from '@angular/core';
import { injectCodeFetcher } from '../../core/fetch-code';

// The root component calls this, so a plain import of either would put forms into the first download.
const load = () =>
  Promise.all([
    import('../../core/dialogs'),
    import('../../screens/real-estate/documents/captcha-dialog/captcha-dialog.component'),
  ]);

/** Opens a registered document by the code printed on it. It needs no session. */
export function injectOpenDocument(): (code: string) => void {
  const injector = inject(Injector);
  const fetchCode = injectCodeFetcher();
  return (code) => {
    fetchCode(load, ([{ injectDialogs }, { CaptchaDialogComponent }]) => {
      const dialogs = runInInjectionContext(injector, injectDialogs);
      dialogs.open(CaptchaDialogComponent, { file_uuid: code }, { width: '400px' });
    });
  };
}
