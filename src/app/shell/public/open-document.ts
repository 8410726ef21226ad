import { injectDialogs } from '../../core/dialogs';
import { injectCodeFetcher } from '../../core/fetch-code';

/** Opens a registered document by the code printed on it. For everyone who has such a code. */
export function injectOpenDocument(): (code: string) => void {
  const dialogs = injectDialogs();
  const fetchCode = injectCodeFetcher();
  return (code) => {
    fetchCode(
      () =>
        import('../../screens/real-estate/documents/captcha-dialog/captcha-dialog.component').then(
          (m) => m.CaptchaDialogComponent,
        ),
      (screen) => dialogs.open(screen, { file_uuid: code }, { width: '400px' }),
    );
  };
}
