import {
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  linkedSignal,
  OnInit,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatButton } from '@angular/material/button';
import { MatDialog } from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty, filter, switchMap } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { Id } from '../../../../core/api/records';
import { MimariProjeBelgesi } from '../../../../core/api/records-institutions';
import { IndicatorService } from '../../../../core/indicator/indicator.service';
import { injectOneAtATime } from '../../../../core/indicator/one-at-a-time';
import { ConfirmDialogComponent } from '../../../../core/messages/confirm-dialog.component';
import { injectMayDiscard } from '../../../../core/messages/may-discard';
import { MessageService } from '../../../../core/messages/message.service';
import { injectText } from '../../../../core/translation/text';
import { FactsComponent } from '../../../../shared/facts.component';
import { rowName } from '../../../../shared/liste/row-view';
import { Load } from '../../../../shared/load';
import { NotLoadedComponent } from '../../../../shared/not-loaded.component';
import { injectShowStart } from '../../../../shared/show-start';
import { EditedDirective } from '../../../../shared/wizard/edited.directive';
import { injectUnsaved } from '../../../../shared/wizard/unsaved';
import { BelgeGonderYenikayitDuzenleComponent } from '../belge-gonder-yenikayit-duzenle/belge-gonder-yenikayit-duzenle.component';
import { NewDocument } from '../belge-gonder-yenikayit-duzenle/document-form';
import { AktarilanDeger, ProjectRecord, ProjectScreen } from '../project-screen';
import { documentColumns, DocumentListComponent } from './document-list.component';
import { isSaved, recordCard } from './record-card';
import { ResumableSender } from './resumable-sender';
import { CreateArgs, valuesOf } from './save-record';

const onRecordAlready =
  'Belge Kaydı Sistemde Mevcut olduğundan ekleme işleminiz gerçekleştirilmemiştir.';

/** One record: its documents, or the form that sends a document or a new file for one. */
@Component({
  selector: 'app-belge-gonder-ayrinti',
  imports: [
    BelgeGonderYenikayitDuzenleComponent,
    DocumentListComponent,
    EditedDirective,
    FactsComponent,
    MatButton,
    NotLoadedComponent,
    TranslatePipe,
  ],
  host: { class: 'result', tabindex: '-1' },
  templateUrl: './belge-gonder-ayrinti.component.html',
  styles: `
    :host {
      scroll-margin-top: var(--app-space-4);
    }
    app-facts.panel {
      background: var(--mat-sys-primary-container);
    }
  `,
})
export class BelgeGonderAyrintiComponent implements OnInit {
  readonly currentScreen = input.required<ProjectScreen>();
  readonly selectedItem = input.required<ProjectRecord>();
  readonly importedValues = input<readonly AktarilanDeger[]>([]);
  readonly BackButtonTrigger = output<ProjectScreen>();

  private readonly genelService = inject(GenelService);
  private readonly indicator = inject(IndicatorService);
  private readonly messages = inject(MessageService);
  private readonly dialog = inject(MatDialog);
  private readonly destroyRef = inject(DestroyRef);
  private readonly text = injectText();
  private readonly oneAtATime = injectOneAtATime();
  private readonly showStart = injectShowStart();
  protected readonly sender = new ResumableSender();
  protected readonly unsaved = injectUnsaved();
  private readonly mayDiscard = injectMayDiscard();

  protected readonly face = linkedSignal(this.currentScreen);
  protected readonly record = linkedSignal(this.selectedItem);
  protected readonly imported = linkedSignal(this.importedValues);
  protected readonly card = computed(() => recordCard(this.record()));
  protected readonly items = signal<MimariProjeBelgesi[] | undefined>(undefined);
  protected readonly documents = new Load();
  private lastSaved?: NewDocument;

  constructor() {
    // A document may have been removed without an answer, as in lists that page their rows.
    this.messages.doubtRead.pipe(takeUntilDestroyed()).subscribe(() => {
      if (this.face() === 'ayrinti') this.onGetData();
    });
  }

  ngOnInit(): void {
    if (this.face() === 'ayrinti') this.onGetData();
    this.showStart();
  }

  protected readonly onGetData = (
    refused = (error?: string): unknown => this.messages.showRefusal(error),
  ): void => {
    const record = this.record();
    this.items.set(isSaved(record) ? undefined : []);
    if (!isSaved(record)) return;
    this.documents.start(this.genelService.MimariProjeSonucAyrinti(record.ID), (answer) => {
      this.documents.failed.set(!answer.success);
      if (answer.success) this.showDocuments(answer.data ?? []);
      else refused(answer.error);
    });
  };

  /** A record that was just made for a location is waiting, and is described by its first document. */
  private showDocuments(rows: MimariProjeBelgesi[]): void {
    const [record, [first]] = [this.record(), rows];
    if (first && (record.Durumu ?? null) === null && !record.Aciklama) {
      const DurumAciklama = this.text('app_belge_gonder_ayrinti_ts_17');
      this.record.set({ ...record, Durumu: 0, DurumAciklama, Aciklama: first.Aciklama });
    }
    this.items.set(rows);
  }

  /** The transfer and its save go on when the user leaves, so nothing is lost until they fail. */
  protected onSave(document: NewDocument): void {
    this.lastSaved = document;
    this.unsaved(false);
    this.sender
      .send(document.file, this.SaveData(document))
      .pipe(defaultIfEmpty(undefined))
      .subscribe((answer) => {
        if (answer?.success) {
          this.showSaved(answer.data?.BelgeKarsilamaId);
          return;
        }
        this.unsaved(true);
        if (answer?.error === 'TekrarMsg') this.messages.showError(onRecordAlready);
        else if (answer)
          this.messages.showRefusal(answer.message, 'app_belge_gonder_ayrinti_ts_19');
      });
  }

  /** The sender runs one save at a time. oneAtATime would drop it during any double tap. */
  private SaveData(document: NewDocument) {
    return this.genelService
      .kaydetMimariProje(CreateArgs(document, this.record(), this.imported()))
      .pipe(this.indicator.whileWaiting());
  }

  private showSaved(ID: Id | undefined): void {
    this.messages.showSuccess('app_belge_gonder_ayrinti_ts_18');
    if (this.destroyRef.destroyed) return;
    this.record.update((record) => (ID ? { ...record, ID } : record));
    this.turnTo('ayrinti');
    this.onGetData();
  }

  protected continueStopSendData(): void {
    if (this.sender.running()) {
      this.sender.stop();
      this.unsaved(true);
    } else if (this.lastSaved) this.onSave(this.lastSaved);
  }

  protected DosyaGonder(row: MimariProjeBelgesi): void {
    this.sender.forget();
    this.imported.set(valuesOf(row));
    this.turnTo('yeniKayit');
  }

  protected KayitSil(row: MimariProjeBelgesi): void {
    const question = ConfirmDialogComponent.open(this.dialog, {
      title: 'app_belge_gonder_ayrinti_ts_23',
      about: rowName(row, documentColumns, this.text),
      body: 'app_belge_gonder_ayrinti_ts_24',
      confirm: 'app_belge_gonder_ayrinti_ts_25',
    });
    question.disableClose = true;
    question
      .afterClosed()
      .pipe(
        filter(Boolean),
        switchMap(() =>
          this.oneAtATime(this.genelService.KaldirMimariProjeDosyaBaglanti(row.BelgeRef)),
        ),
        filter(() => !this.destroyRef.destroyed),
      )
      .subscribe(({ success, message }) => {
        if (!success) {
          this.messages.showRefusal(message, 'app_belge_gonder_ayrinti_ts_27');
          return;
        }
        this.messages.showSuccess('app_belge_gonder_ayrinti_ts_26');
        this.onGetData(() => this.BackToSorguForm());
      });
  }

  protected BackToSorguForm(): void {
    this.mayDiscard().subscribe(() => this.BackButtonTrigger.emit('sorguForm'));
  }

  private turnTo(face: ProjectScreen): void {
    this.face.set(face);
    this.showStart();
  }
}
