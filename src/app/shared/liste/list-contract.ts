import { Directive, input, output } from '@angular/core';
import { MatCheckboxChange } from '@angular/material/checkbox';
import { MatSelectChange } from '@angular/material/select';
import {
  ListeBaslikOnayKutusu,
  ListeKolonu,
  ListeSatirButonu,
  ListeSecenegi,
  ListeSecimKutusu,
} from './descriptors';
import { Paging } from './paging';

/**
 * What a screen can set on `app-liste`, and what it hears from it. The inputs that screens also
 * assign, such as `dataSource`, are in `ListeComponent`.
 */
@Directive()
export abstract class ListContract<Row extends object> {
  /** Shared with the screen that loads the pages; a list that is given none has its own. */
  readonly paging = input(new Paging());

  readonly columns = input<readonly ListeKolonu[]>();
  readonly rowButtons = input<readonly ListeSatirButonu<NoInfer<Row>>[]>();
  readonly noRecordMessage = input<string>();
  /** Filters that stand outside the list, such as an open tab. It names them as it does its own. */
  readonly restrictedTo = input<readonly string[]>([]);
  /** Takes the rows from sight while a dialog of the screen shows a list of its own. */
  readonly parked = input(false);

  readonly showHeader = input(true);
  readonly showHeaderBox = input(true);
  readonly showSearchBox = input(true);
  readonly searchPlaceholder = input<string | undefined>('app_liste_ts_1');
  readonly showPrintIcon = input(true);
  readonly showGridIcon = input(true);
  readonly showSelectAllIcon = input(true);
  readonly showLehtarTipi = input(false);
  readonly lehtarTypes = input<readonly ListeSecenegi[]>();
  readonly selectBoxes = input<readonly ListeSecimKutusu[]>();

  readonly showCheckboxes = input(false);
  readonly showRadioButton = input(false);
  /** Selects a row at once when it is all that a screen's first page or a new search holds. */
  readonly sAll = input(false);
  readonly checkFarkliMudurluk = input(false);
  readonly checkFarkliMalik = input(false);
  readonly checkBasvurusuVarMi = input(false);
  readonly checkSerhBeyanli = input(false);

  readonly showInfoIcon = input(true);
  readonly showInfoIconAll = input(false);
  readonly showTcknVknOnTakyidat = input(false);
  /** Set where the rows don't tell whether the user may see a real estate's encumbrances. */
  readonly rightUnknown = input(false);
  readonly showDownloadIcon = input(false);
  readonly showDownloadIconToolTip = input('app_liste_ts_16');
  readonly showLocationIcon = input(true);
  readonly showMiniLocation = input(true);
  readonly showMimariProjeIcon = input(false);
  readonly showPassiveTasinmazIcon = input(false);
  readonly showEditIcon = input(false);
  readonly showDeleteIcon = input(false);
  /** Says what a press of the delete button ends, where that isn't the row itself. */
  readonly deleteText = input('app_liste_html_6');
  readonly showActives = input(false);
  readonly activeColumn = input<string>();
  readonly showDeletedOpaque = input(false);

  readonly showFooter = input(true);
  readonly showFooterGosterilecekKayitSayisi = input(true);

  readonly printDataTableBaslik = input('app_liste_ts_2');
  readonly printAnahtarListesi = input<readonly string[]>([]);
  readonly _listeIcerik = input<readonly unknown[][]>([]);

  /** Without effect. */
  readonly detailColumns = input<readonly ListeKolonu[]>();
  /** Without effect. */
  readonly isServerSearch = input(false);

  /** The text as typed; one blank when a search is cleared. */
  readonly searchTextChange = output<string>();
  readonly pageChange = output<number>();
  readonly pageSizeChange = output<number>();
  /** All rows that are selected, on whichever page. */
  readonly getCheckedPersistentItemList = output<Row[]>();
  readonly PrintIcerikEmitter = output<boolean>();
  readonly Edit = output<Row>();
  readonly Delete = output<Row>();
  readonly activeChange = output<Row>();
  readonly LehtarTipiSelectChangeEmitter = output<MatSelectChange>();
  readonly selectBoxSelectChangeEmitter = output<{ item: ListeSecimKutusu; value: unknown }>();
  readonly headerCheckBoxChangeEmitter = output<{
    item: ListeBaslikOnayKutusu;
    value: boolean;
    event: MatCheckboxChange;
  }>();
  // eslint-disable-next-line @angular-eslint/no-output-on-prefix -- its name is known to all screens
  readonly onClickCardButtonEmitter = output<{ item: Row; colKey: string }>();
}
