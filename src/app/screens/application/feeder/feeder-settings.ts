import { MatDialogConfig } from '@angular/material/dialog';
import { Observable } from 'rxjs';
import { PortalAdi } from '../../../core/aktif-kullanici.model';
import { ListeKolonu } from '../../../shared/liste/descriptors';
import { Page, Paging } from '../../../shared/liste/paging';
import { PortalTip, Share } from '../rules/share';

/**
 * Loads the rows that the paging describes, or completes without a value when it can't.
 * `searched` says that a search asks for them, and not the pager.
 */
export type ShareSource = (searched: boolean) => Observable<Page<Share>>;

/** What differs between the portals' application pages. All texts are keys. */
export interface FeederSettings {
  portal: PortalAdi;
  portal_tip: PortalTip;
  /** The portal's word in the request for applicant kinds. */
  kindsPortal?: string;
  /** Without own shares the list is empty until the user picks a source. */
  own?: (paging: Paging) => ShareSource;
  /** `yetkiTip` is the applicant kind's code, or the estate agent's source. */
  authorised?: (paging: Paging, yetkiTip: string) => ShareSource;
  columns?: ListeKolonu[];
  /** The row button that opens the details of a share's authority. */
  details?: {
    column: string;
    title: string;
    dialog: Pick<MatDialogConfig, 'disableClose' | 'height'>;
  };
  /** Return undefined to keep the default text of app-liste. */
  noRecordText?: (searchText: string) => [key: string, values: object] | undefined;
}
