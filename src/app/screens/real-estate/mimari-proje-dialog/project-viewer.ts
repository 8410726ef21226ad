import { MatDialogConfig } from '@angular/material/dialog';
import { Id } from '../../../core/api/records';
import { injectDialogs } from '../../../core/dialogs';
import { injectCodeFetcher } from '../../../core/fetch-code';

export interface MimariProjeDialogVerisi {
  /** Whoever opened the viewer. */
  parentComp?: unknown;
  DosyaId: Id | null | undefined;
  ZeminId?: Id | null | undefined;
  /** The transaction by which an appraiser may see the drawing. */
  IslemId?: Id | null | undefined;
  adaNo?: Id | null;
  parselNo?: Id | null;
  kurum?: string | null;
  mahalle?: string | null;
  /** An appraiser asks under another appraiser's authority. */
  withAuthority?: boolean | undefined;
}

interface ViewerOptions extends Pick<MatDialogConfig, 'panelClass'> {
  /** Runs when the viewer has closed, in whatever way. */
  closed?: (() => void) | undefined;
}

/** Opens the viewer of architectural projects over the whole screen. Its code is fetched on first use. */
export function injectProjectViewer() {
  const dialogs = injectDialogs();
  const fetchCode = injectCodeFetcher();
  return (
    data: MimariProjeDialogVerisi,
    { closed, panelClass = 'mimari-proje' }: ViewerOptions = {},
  ): void => {
    const size = { width: '100vw', maxWidth: '100vw', height: '100vh', maxHeight: '100vh' };
    fetchCode(
      () => import('./mimari-proje-dialog.component'),
      ({ MimariProjeDialogComponent }) =>
        dialogs
          .open(MimariProjeDialogComponent, data, { ...size, panelClass })
          .afterClosed()
          .subscribe(() => closed?.()),
    );
  };
}

/** The project that a list has left in this window. */
export function handedOverProject(): MimariProjeDialogVerisi {
  const { DosyaId, ZeminId, IslemId, AdaNo, ParselNo, KurumAdi, MahalleAdi } = window as Partial<
    Record<keyof HandedOver, string | null>
  >;
  return {
    DosyaId,
    ZeminId,
    IslemId,
    adaNo: AdaNo ?? '',
    parselNo: ParselNo ?? '',
    kurum: KurumAdi ?? '',
    mahalle: MahalleAdi ?? '',
    withAuthority: window.withAuthority ?? undefined,
  };
}
