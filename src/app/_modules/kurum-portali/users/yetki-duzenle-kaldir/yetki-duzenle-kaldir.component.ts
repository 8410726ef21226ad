import { Component, inject, signal } from '@angular/core';
import { defaultIfEmpty, EMPTY, forkJoin, map, Observable, of, switchMap, tap } from 'rxjs';
import { KurumService } from '../../../../core/api/kurum.service';
import { rowsIn } from '../../../../core/api/readable';
import { ApiCevabi, Id } from '../../../../core/api/records';
import { YonetimService } from '../../../../core/api/yonetim.service';
import { injectDialogs } from '../../../../core/dialogs';
import { GlobalService } from '../../../../core/global.service';
import { injectOneAtATime } from '../../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../../core/messages/message.service';
import { saysNo, unlessRefused } from '../../../../core/messages/unless-refused';
import { injectText } from '../../../../core/translation/text';
import { ListeSecimKutusu } from '../../../../shared/liste/descriptors';
import { ListeComponent } from '../../../../shared/liste/liste.component';
import { onDevice } from '../../../../shared/liste/on-device';
import { injectPages, Paging } from '../../../../shared/liste/paging';
import { rowName } from '../../../../shared/liste/row-view';
import { YardimComponent } from '../../../../shared/yardim/yardim.component';
import { injectOwnRoles, RolSecenegi } from '../own-roles';
import { YetkiEditDialogComponent } from '../yetki-edit-dialog/yetki-edit-dialog.component';
import {
  columns,
  getirSelectBoxes,
  printAnahtarListesi,
  printKurumYetkiKullanicilariIcerikDoldur,
  stateBox,
} from './list-settings';
import { editedUser, findUsers, mergeRolesOnUser, UserRow } from './user-rows';

/** Lists the institution's users, switches them between active and passive, and edits them. */
@Component({
  selector: 'app-yetki-duzenle-kaldir',
  imports: [ListeComponent, YardimComponent],
  host: { class: 'page' },
  templateUrl: './yetki-duzenle-kaldir.component.html',
})
export class YetkiDuzenleKaldirComponent {
  private readonly kurumService = inject(KurumService);
  private readonly yonetimService = inject(YonetimService);
  private readonly global = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly dialogs = injectDialogs();
  private readonly oneAtATime = injectOneAtATime();
  private readonly ownRoles = injectOwnRoles('app_yetki_duzenle_kaldir_component_html_11');

  protected readonly yardimKutusu = { portal: 'Kurum', icerikKod: 'yetkiDuzenleKaldir' };
  protected readonly columns = columns;
  protected readonly printAnahtarListesi = printAnahtarListesi;
  protected readonly selectBoxes = signal<ListeSecimKutusu[]>([]);
  protected readonly listeIcerik = signal<unknown[][]>([]);
  protected readonly paging = new Paging();
  private readonly users = onDevice(this.paging, () => this.onGetData(), findUsers);
  protected readonly items = injectPages(this.paging, () => this.users.load());

  private selectedType: Id = 0;
  private selectedYetki: Id = 0;
  private yetkiListe?: RolSecenegi[];

  protected onSelectBoxChange({ item, value }: { item: ListeSecimKutusu; value: unknown }): void {
    if (item.id === stateBox) this.selectedType = value as Id;
    else this.selectedYetki = value as Id;
    this.paging.page.set(1);
    this.reload();
  }

  protected onItemEdit(row: UserRow): void {
    const kurum = this.global.aktifKullanici?.Kurum;
    if (!kurum) return;
    this.dialogs
      .open(YetkiEditDialogComponent, editedUser(row, kurum, this.yetkiListe ?? []), {
        width: '720px',
        panelClass: 'mobile-fullscreen',
      })
      .afterClosed()
      .subscribe((result) => {
        if (result) this.reload();
      });
  }

  protected onItemActive(row: UserRow): void {
    const { kID, kkID, seciliMi } = row;
    const request = this.yonetimService.KurumKullaniciAktifDegis(kID, kkID, seciliMi);
    this.dialogs
      .ask({
        title: 'app_yetki_duzenle_kaldir_component_html_12',
        about: rowName(row, columns, this.text),
        body: 'app_yetki_duzenle_kaldir_component_html_13',
        confirm: 'app_yetki_duzenle_kaldir_component_html_14',
      })
      .pipe(
        tap((confirmed) => {
          if (!confirmed) this.reload();
        }),
        switchMap((confirmed) => (confirmed ? this.oneAtATime(request) : EMPTY)),
        defaultIfEmpty(null),
      )
      .subscribe((answer) => {
        if (answer) this.report(answer);
        if (answer?.success) this.reload();
        // A new array makes the list show the stored state again.
        else this.items.update((rows) => rows && [...rows]);
      });
  }

  private report({ success, message }: ApiCevabi): void {
    if (success) {
      this.messages.showSuccess(message || 'app_yetki_duzenle_kaldir_component_html_15');
    } else {
      this.messages.showRefusal(message, 'app_yetki_duzenle_kaldir_component_html_16');
    }
  }

  /** Should it fail, the old rows may show rights that have changed, or belong to another filter. */
  private reload(): void {
    this.paging.renew();
  }

  private onGetData(): Observable<UserRow[]> {
    const users = this.getirKurumRol().pipe(
      switchMap(() =>
        this.yonetimService.KurumKullaniciSorgula(this.selectedType, this.selectedYetki),
      ),
      unlessRefused(this.messages, saysNo),
      map(({ result }) => rowsIn(result)),
    );
    return forkJoin([this.getirKurumKullanicisiRolleri(), users]).pipe(
      map(([roles, rows]) => {
        this.listeIcerik.set(printKurumYetkiKullanicilariIcerikDoldur(rows));
        return mergeRolesOnUser(rows, roles);
      }),
    );
  }

  private getirKurumKullanicisiRolleri(): Observable<RolSecenegi[]> {
    if (this.yetkiListe) return of(this.yetkiListe);
    // After a refusal the users are listed without their roles, and the next load asks again.
    return this.ownRoles.pipe(
      tap((roles) => (this.yetkiListe = roles)),
      map((roles) => roles ?? []),
    );
  }

  private getirKurumRol(): Observable<unknown> {
    if (this.selectBoxes().length) return of(null);
    return this.kurumService.GetirKurumRol().pipe(
      tap((answer) => {
        // The users load all the same: only the filter by role has nothing to offer.
        const roles = Array.isArray(answer.result) ? answer.result : undefined;
        if (!roles && saysNo(answer)) this.messages.showRefusal(answer.error || answer.message);
        this.selectBoxes.set(getirSelectBoxes(roles ?? []));
      }),
    );
  }
}
