import { computed, Directive, inject, input, output, signal } from '@angular/core';
import { map } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { rowsIn } from '../../../core/api/readable';
import { IslemTuruKaydi } from '../../../core/api/records-applications';
import { MessageService } from '../../../core/messages/message.service';
import { ListeKolonu, ListeSatirButonu, ListeSecimKutusu } from '../../../shared/liste/descriptors';
import { Load } from '../../../shared/load';
import { Paging } from '../../../shared/liste/paging';
import { injectOutsidePage } from '../../../shared/outside-page';
import { YardimKutusu } from '../../../shared/yardim/yardim-kutusu';

/** The kind of process whose fees are listed first. */
const firstKind = 'Tapu';

/** What differs between the list of deed fees and that of revolving-fund fees. Texts are keys. */
export interface Fee {
  columns: readonly ListeKolonu[];
  button: { column: string; title: string };
  question: { title: string; body: string; confirm: string };
  paymentPage: string;
  printTitle: string;
  noRecord: string;
  kindLabel: string;
  kindsFailed: string;
}

/**
 * Shows the applications that its host has loaded, with a select of process kinds and a button that
 * leads to the payment page. Its two components share `fee-list.html` and differ only in their `Fee`.
 */
@Directive({ host: { class: 'page' } })
export abstract class FeeList<Row extends object> {
  protected abstract readonly fee: Fee;

  /** `undefined` until the rows are loaded. */
  readonly items = input.required<readonly Row[] | undefined>();
  readonly totalCount = input.required<number>();
  readonly newRowButtons = input.required<readonly ListeSatirButonu<NoInfer<Row>>[]>();
  readonly yardimKutusu = input.required<YardimKutusu>();
  readonly _listeIcerik = input<readonly unknown[][]>([]);
  readonly printAnahtarListesi = input<readonly string[]>([]);
  /** Replaces the fee's own columns. */
  readonly columns = input<readonly ListeKolonu[]>();
  /** Replaces the fee's own print title. */
  readonly printDataTableBaslik = input<string>();
  /** Replaces the select of process kinds. False shows no select. */
  readonly selectBoxes = input<readonly ListeSecimKutusu[] | false>();
  /** Without effect. */
  readonly aramaMetni = input('');
  /** Handed on to `app-liste`, for a host that loads with `injectPages`. */
  readonly paging = input(new Paging());
  readonly parked = input(false);

  readonly forwardSearchTextChange = output<string>();
  readonly forwardPageChange = output<number>();
  readonly forwardPageSizeChange = output<number>();
  /** Emits the code (`turKOD`) of the process kind that the user chose. */
  readonly BasvuruIslemTipChangeEmitter = output<string>();

  /** The user is back from the payment page, so the host loads the rows anew. */
  readonly returned = output();

  private readonly messages = inject(MessageService);
  private readonly openOutsidePage = injectOutsidePage(() => this.returned.emit());

  private readonly genelService = inject(GenelService);
  private readonly kinds = signal<IslemTuruKaydi[]>([]);
  private readonly kindsLoad = new Load();
  protected readonly kindsMissing = computed(
    () => this.kindsLoad.failed() && !!this.items() && this.selectBoxes() === undefined,
  );

  private readonly kindSelect = computed((): ListeSecimKutusu => {
    const items = this.kinds().map(({ ID, turKOD }) => ({
      key: turKOD,
      value: `islem_turu_${ID}_turADI`,
    }));
    // The rows are of this kind from the start, also when the kinds can't be loaded.
    if (!items.some(({ key }) => key === firstKind)) {
      items.unshift({ key: firstKind, value: firstKind });
    }
    return { id: 0, placeholder: this.fee.kindLabel, items, modelValue: firstKind };
  });

  constructor() {
    this.loadKinds();
  }

  protected readonly loadKinds = (): void => {
    const answered = this.genelService.GetirIslemTur().pipe(
      map(({ success, result }) => {
        if (!success) this.messages.showError(this.fee.kindsFailed);
        return success ? rowsIn(result) : undefined;
      }),
    );
    this.kindsLoad.start(answered, (kinds) => this.kinds.set(kinds));
  };

  protected readonly selects = computed(() => (this.selectBoxes() ?? [this.kindSelect()]) || []);

  protected readonly rowButtons = computed((): ListeSatirButonu<Row>[] => {
    const { button, question, paymentPage } = this.fee;
    const pay = () => {
      this.openOutsidePage(question.title, paymentPage, question);
    };
    return [
      ...this.newRowButtons(),
      { ...button, name: button.title, icon: 'icon_redirect', func: pay },
    ];
  });

  protected reportKind(code: unknown): void {
    this.BasvuruIslemTipChangeEmitter.emit(String(code));
  }
}
