import { DestroyRef, inject, Signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, EMPTY, filter, map, Observable, of, switchMap } from 'rxjs';
import { DegerlemeciService } from '../../../core/api/degerlemeci.service';
import { rowsIn } from '../../../core/api/readable';
import { DegerlemeciYetkiAyrintisi, DegerlemeciYetkisi } from '../../../core/api/records-valuation';
import { injectDialogs } from '../../../core/dialogs';
import { MayBeSaved } from '../../../core/failure-text';
import { injectOneAtATime } from '../../../core/indicator/one-at-a-time';
import { MessageService } from '../../../core/messages/message.service';
import { injectText } from '../../../core/translation/text';
import { Page, Paging } from '../../../shared/liste/paging';
import { rowName } from '../../../shared/liste/row-view';
import { AuthorityListSettings, given } from './authority-list.settings';
import { asSent, AuthorityRow } from './authority-row';
import {
  fullName,
  YetkiDetayGoruntuleDialogComponent,
} from './yetki-detay-goruntule-dialog.component';

/** What a list of authorities asks of the server, and what it tells the user of each outcome. */
export class AuthorityRequests {
  // These lists have their own text for a load that gets no answer.
  private readonly service = inject(DegerlemeciService).quiet;
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialogs = injectDialogs();
  private readonly oneAtATime = injectOneAtATime();

  constructor(
    private readonly settings: Signal<AuthorityListSettings>,
    private readonly paging: Paging,
  ) {}

  /** Completes without a value where the list is to stay as it is. */
  onGetData(): Observable<Page<DegerlemeciYetkisi>> {
    const { operation, refused, noAnswer } = this.settings();
    const { page, pageSize, searchText } = this.paging;
    return this.orTell(noAnswer, this.service[operation](page(), pageSize(), searchText())).pipe(
      switchMap(({ success, data, totalCount, message, error }) => {
        if (!success) {
          this.tellRefusal(refused, error);
          return EMPTY;
        }
        if (data) return of({ rows: rowsIn(data), totalCount: totalCount ?? 0 });
        this.messages.showWarning(message);
        // The list of given authorities takes the total of every successful answer.
        const takesTotal = this.settings() === given;
        const total = takesTotal ? (totalCount ?? 0) : 0;
        if (message) return of({ rows: [], totalCount: total });
        if (takesTotal) this.paging.totalCount.set(total);
        return EMPTY;
      }),
    );
  }

  onYetkiGoruntule(row: AuthorityRow): void {
    this.details(row).subscribe((yetkiDetay) => this.onYetkiGoruntuleDialog(yetkiDetay));
  }

  /** Both lists report a failure here in the same words, and nothing is emitted then. */
  private details(row: AuthorityRow): Observable<DegerlemeciYetkiAyrintisi | undefined> {
    return this.oneAtATime(
      this.orTell(given.noAnswer, this.service.GetirYetkiDetayBilgisi(asSent(row))),
      { saves: false },
    ).pipe(
      takeUntilDestroyed(this.destroyRef),
      filter(({ success, error }) => {
        if (!success) this.tellRefusal(given.refused, error);
        return success;
      }),
      map(({ data }) => data),
    );
  }

  /** Two colleagues may have authority over one flat, and only the details name them. */
  onYetkiKaldir(row: AuthorityRow): void {
    const { question, columns, removed, refused, noAnswer } = this.settings();
    const request = this.orTell(noAnswer, this.service.YetkiKaldirDegerlemeBasvuru(asSent(row)));
    this.details(row)
      .pipe(
        switchMap((details) => {
          const party = this.settings() === given ? details?.YetkiVerilen : details?.YetkiVeren;
          const about = [fullName(party?.Kullanici), rowName(row, columns, this.text)];
          return this.dialogs.ask({ ...question, about: about.filter(Boolean).join('\n') });
        }),
        filter(Boolean),
        takeUntilDestroyed(this.destroyRef),
        switchMap(() => this.oneAtATime(request)),
      )
      .subscribe(({ success, message }) => {
        if (success) {
          this.messages.showSuccess(removed);
          this.paging.load();
        } else if (message) this.messages.showWarning(message);
        else this.messages.showError(refused);
      });
  }

  private onYetkiGoruntuleDialog(yetkiDetay: DegerlemeciYetkiAyrintisi | undefined): void {
    const config = { panelClass: 'mobile-fullscreen' };
    this.dialogs.open(YetkiDetayGoruntuleDialogComponent, { yetkiDetay }, config);
  }

  private orTell<Answer>(noAnswer: string, request: Observable<Answer>): Observable<Answer> {
    return request.pipe(
      catchError((error: unknown) => {
        if (error instanceof MayBeSaved) this.messages.showFailure(error);
        else this.messages.showError(noAnswer);
        return EMPTY;
      }),
    );
  }

  private tellRefusal(text: string, error: string | undefined): void {
    if (error) console.warn('The server refused a request about authorities', error);
    this.messages.showError(text);
  }
}
