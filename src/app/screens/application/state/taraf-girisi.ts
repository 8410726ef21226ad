import { computed, signal } from '@angular/core';
import { BelgeKaydi, TemsilTipiKaydi } from '../../../core/api/records-applications';
import { validity } from '../../../shared/wizard/validity';
import { Descriptors, getBasvuruForm5Data, requiredDocuments, rowsOf } from '../rules/descriptors';
import { AttachedFile, belgeIsOk, belongsTo } from '../rules/documents';
import { FilledField, SavedParty } from '../rules/draft';
import { EntryFacts } from '../rules/party-checks';
import { Share } from '../rules/share';

/** The code of both party and representation where a transaction offers no choice. */
export const noChoice = '00';

/** The party of one share, or of an application without shares. */
export class TarafGirisi {
  readonly TarafSecimi = signal('');
  readonly TarafTemsiliSecimi = signal('');
  readonly temsiltipleri = signal<TemsilTipiKaydi[] | undefined>(undefined);
  /** Undefined until both choices are made and their lists have arrived. */
  readonly lists = signal<Descriptors | undefined>(undefined);
  /** Those of the previous choice stay until the next ones arrive, and their files with them. */
  readonly documents = signal<BelgeKaydi[]>([]);
  readonly files = signal<AttachedFile[]>([]);
  readonly submitted = signal(false);

  readonly form = computed(() => {
    const form = getBasvuruForm5Data(rowsOf(this.lists()?.kullanici));
    return { ...form, valid: validity(form.group) };
  });
  private formData: FilledField[] = [];

  private readonly required = computed(() => requiredDocuments(this.documents()));
  readonly belgeValid = computed(() =>
    this.required().every((belge) => belgeIsOk(belge, this.files())),
  );
  /** The party has no fields: its documents alone decide whether it is saved. */
  readonly tarafBilgiYokControl = computed(
    () => this.lists()?.servis === 'NONE' && this.lists()?.kullanici === 'NONE',
  );
  readonly asksNothing = computed(() => this.tarafBilgiYokControl() && !this.required().length);

  constructor(readonly item: Share | null) {}

  choose(taraf: string, temsil: string): void {
    if (taraf !== this.TarafSecimi()) this.temsiltipleri.set(undefined);
    this.TarafSecimi.set(taraf);
    this.TarafTemsiliSecimi.set(temsil);
    this.lists.set(undefined);
    this.submitted.set(false);
  }

  take(lists: Descriptors): void {
    const documents = rowsOf(lists.belgeler);
    this.lists.set(lists);
    this.documents.set(documents);
    // A file without a row on the screen would be filed unseen.
    this.files.update((files) =>
      files.filter((file) => documents.some((belge) => belongsTo(file, belge))),
    );
  }

  facts(): EntryFacts {
    const { invalid, touched } = this.form().group;
    return {
      requiredDocuments: this.required().length,
      files: this.files().length,
      fields: { invalid, touched },
    };
  }

  save(): void {
    this.formData = this.filledFields();
    this.submitted.set(true);
  }

  /** Something that the user chose, typed or attached would be lost with this entry. */
  hasInput(): boolean {
    const isChosen = !!this.TarafSecimi() && this.TarafSecimi() !== noChoice;
    return isChosen || this.files().length > 0 || this.form().group.dirty;
  }

  /** A control also emits when it is only drawn again, so the values are compared. */
  differsFromSaved(): boolean {
    return JSON.stringify(this.filledFields()) !== JSON.stringify(this.formData);
  }

  saved(): SavedParty {
    return { item: this.item, TarafSecimi: this.TarafSecimi(), formData: this.formData };
  }

  private filledFields(): FilledField[] {
    const { fields, group } = this.form();
    const values = group.getRawValue();
    return fields
      .map((field) => ({ ...field, value: values[field.controlname] ?? null }))
      .filter(({ value }) => value !== null);
  }
}
