import { computed, inject, InjectionToken, signal } from '@angular/core';
import {
  catchError,
  defer,
  EMPTY,
  expand,
  filter,
  finalize,
  Observable,
  of,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { ParcaliYuklemeCevabi } from '../../../../core/api/records-applications';
import { failureText, refusalText } from '../../../../core/failure-text';
import { MessageService } from '../../../../core/messages/message.service';
import { AuthenticationService } from '../../../../core/session/authentication.service';
import { injectText } from '../../../../core/translation/text';
import { firstChunk, heldBytes, sendChunk, watchForStall } from '../../../../core/upload/chunks';
import { NAMES_IN_TRANSFER } from '../../../../core/upload/names-in-transfer';
import { isEqualFiles } from '../../../../core/upload/picked-files';

/** The file that was last sent under each name. The server may still hold bytes of it. */
const SENT_FILES = new InjectionToken('sent files', { factory: () => new Map<string, File>() });

/** Where the next chunk starts, or that the server holds the whole file. */
type Position = number | 'whole';

/** Sends a file one chunk at a time. After a stop or a failure, `send` goes on from the server's figure. */
export class ResumableSender {
  private readonly genelService = inject(GenelService);
  private readonly messages = inject(MessageService);
  private readonly text = injectText();
  private readonly session = inject(AuthenticationService);
  private readonly namesInTransfer = inject(NAMES_IN_TRANSFER);
  private readonly sentFiles = inject(SENT_FILES);

  private readonly state = signal<'idle' | 'sending' | 'stopping' | 'stopped'>('idle');
  private readonly percent = signal<number | undefined>(undefined);
  private dynamicLimit = firstChunk;
  private isStuck = watchForStall();

  /** It is 100 only once the server holds the whole file. */
  readonly progress = this.percent.asReadonly();
  readonly running = computed(() => ['sending', 'stopping'].includes(this.state()));
  readonly unfinished = computed(() => this.state() !== 'idle');
  readonly stopUpload = computed(() => ['stopping', 'stopped'].includes(this.state()));
  readonly stopUploadText = computed(() => (this.stopUpload() ? 'Devam Et' : 'Durdur'));
  readonly disableContinueStopButton = computed(() => this.state() === 'stopping');

  /** Sends what the server lacks, then subscribes to `save`. A stop or a failure completes without it. */
  send<T>(file: File, save: Observable<T>): Observable<T> {
    return defer(() => {
      if (this.running()) return EMPTY;
      // The server keeps a transfer under its file's name. Two at once would mix their bytes.
      if (this.namesInTransfer().includes(file.name)) {
        this.messages.showWarning('app_resumable_sender_1');
        return EMPTY;
      }
      this.namesInTransfer.update((names) => [...names, file.name]);
      if (this.state() === 'idle') this.percent.set(0);
      this.state.set('sending');
      this.isStuck = watchForStall();
      return this.dropOtherFile(file).pipe(
        switchMap(() => this.askStatus(file)),
        expand((at) => (at === 'whole' ? EMPTY : this.recursiveSendData(file, at))),
        filter((at) => at === 'whole'),
        takeUntil(this.session.ended),
        switchMap(() => save),
        finalize(() => {
          this.namesInTransfer.update((names) => names.filter((name) => name !== file.name));
          this.state.set(this.percent() === 100 ? 'idle' : 'stopped');
        }),
      );
    });
  }

  /** The chunk that is under way completes first. */
  stop(): void {
    if (this.running()) this.state.set('stopping');
  }

  /** Drops a stopped or finished transfer. The server keeps its bytes. */
  forget(): void {
    if (this.running()) return;
    this.state.set('idle');
    this.percent.set(undefined);
  }

  /** The server knows a file by name and size, and would complete another one's bytes with this one's. */
  private dropOtherFile(file: File): Observable<unknown> {
    const earlier = this.sentFiles.get(file.name);
    const isOther = earlier && !isEqualFiles(earlier, file);
    return (isOther ? this.genelService.ResumableRemove(file.name) : of(null)).pipe(
      tap(() => this.sentFiles.set(file.name, file)),
    );
  }

  private askStatus(file: File): Observable<Position> {
    return this.genelService.ResumableStatus(file.size, file.name).pipe(
      switchMap((answer) => {
        if (!answer.success) return this.giveUp(file, answer.message);
        if (!answer.uploadSucc) return this.reach(heldBytes(answer) ?? 0, file);
        this.messages.showInfo(answer.message);
        return this.reach('whole', file);
      }),
    );
  }

  private recursiveSendData(file: File, offset: number): Observable<Position> {
    if (this.stopUpload()) return EMPTY;
    const post = (bytes: number[]) => this.genelService.ResumableUpload(file.name, offset, bytes);
    return sendChunk(file, offset, this.dynamicLimit, post).pipe(
      catchError((error: unknown) =>
        this.giveUp(
          file,
          error instanceof DOMException ? 'app_resumable_sender_2' : failureText(error),
        ),
      ),
      switchMap(({ nextSize, ...answer }) => {
        this.dynamicLimit = nextSize > 1 ? nextSize : firstChunk;
        if (nextSize <= 1)
          return this.giveUp(file, 'Bağlantı koptu belge göndermeyi tekrar deneyiniz');
        if (nextSize < firstChunk) this.messages.showInfo('Bağlantı hızı çok düşük');
        return this.read(answer, file, offset);
      }),
    );
  }

  private read(answer: ParcaliYuklemeCevabi, file: File, offset: number) {
    if (!answer.success) return this.giveUp(file, answer.message);
    const held = heldBytes(answer);
    // Without a figure nobody knows whether the file is whole, so it must not be registered.
    if (held === undefined) return this.giveUp(file);
    if (this.isStuck(offset, held)) return this.giveUp(file);
    if (held < file.size) return this.reach(held, file);
    this.messages.showSuccess('Başarılı bir şekilde belge yüklenmiştir');
    return this.reach('whole', file);
  }

  private reach(at: Position, { size }: File): Observable<Position> {
    this.percent.set(at === 'whole' ? 100 : Math.min(Math.round((100 * at) / (size || 1)), 99));
    return of(at);
  }

  private giveUp({ name }: File, reason?: string): Observable<never> {
    this.messages.showError(`${name}: ${this.text(refusalText(reason))}`);
    return EMPTY;
  }
}
