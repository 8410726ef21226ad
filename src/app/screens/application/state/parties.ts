import { computed, signal } from '@angular/core';
import { AttachedFile } from '../rules/documents';
import { checkDocuments, controlForm5, InfoCode, isSuccess } from '../rules/party-checks';
import { Share } from '../rules/share';
import { PartyLists } from './party-lists';
import { TarafGirisi } from './taraf-girisi';

/** Step 5: one party entry for each share, of which one is on screen. */
export class Parties {
  readonly data = signal([new TarafGirisi(null)]);
  private readonly activeIndex = signal(0);
  readonly active = computed(() => this.data()[this.activeIndex()]);
  /** Of several shares the user has picked one. Until then the first entry only loads. */
  private readonly secilenBilgilerRbIsOk = signal(false);
  readonly shown = computed(() =>
    this.secilenBilgilerRbIsOk() || this.data().length === 1 ? this.active() : undefined,
  );
  readonly infoBox = signal<InfoCode[]>([]);

  /** No entry asks for anything, so the step is withdrawn. */
  readonly basvuru5BilgiveBelgeYok = computed(() => {
    if (this.lists.taraftipleri()?.length === 0) return true;
    const idle = this.data().filter((entry) => entry.asksNothing()).length;
    // Without a choice of party all entries get the same lists, so one speaks for all.
    return this.lists.tarafTipGoster() ? idle === this.data().length : idle > 0;
  });
  readonly valid = computed(
    () => this.basvuru5BilgiveBelgeYok() || this.data().every((entry) => entry.submitted()),
  );
  readonly complete = computed(() => this.valid() && !!this.active()?.belgeValid());

  constructor(readonly lists: PartyLists) {}

  hasInput(): boolean {
    return this.data().some((entry) => entry.hasInput());
  }

  /** Discards all entries and makes new ones. */
  renew(shares: Share[]): void {
    this.lists.cancel();
    this.data.set((shares.length ? shares : [null]).map((share) => new TarafGirisi(share)));
    this.activeIndex.set(0);
    this.secilenBilgilerRbIsOk.set(false);
    this.clearBasvuru5Info();
  }

  activeForm5(share: Share): void {
    const index = this.data().findIndex(({ item }) => item === share);
    if (index < 0) return;
    this.activeIndex.set(index);
    this.secilenBilgilerRbIsOk.set(true);
    this.clearBasvuru5Info();
    this.load();
  }

  /** Requests whatever the active entry still lacks. */
  load(): void {
    const entry = this.active();
    if (!entry) return;
    this.lists.complete(entry, () => {
      if (entry.tarafBilgiYokControl() && !checkDocuments([], entry.facts()).length)
        this.save(entry);
    });
  }

  choose(entry: TarafGirisi, taraf: string, temsil = ''): void {
    entry.choose(taraf, temsil);
    this.clearBasvuru5Info();
    this.load();
  }

  /** Saves the entry if it passes the checks. Returns whether it is saved now. */
  fillform5Group(entry: TarafGirisi): boolean {
    this.infoBox.update((boxes) => controlForm5(boxes, entry.facts()));
    if (!this.infoBox().length) this.save(entry);
    return entry.submitted();
  }

  fieldsChanged(entry: TarafGirisi): void {
    if (entry.submitted()) {
      if (entry.differsFromSaved()) this.unsave(entry);
    } else if (this.infoBox().length && entry.form().valid()) {
      this.infoBox.update((boxes) => controlForm5(boxes, entry.facts()));
    }
  }

  setFiles(entry: TarafGirisi, files: AttachedFile[]): void {
    entry.files.set(files);
    this.unsave(entry);
    this.infoBox.update((boxes) => checkDocuments(boxes, entry.facts()));
    if (entry.tarafBilgiYokControl() && !this.infoBox().length) this.save(entry);
  }

  private save(entry: TarafGirisi): void {
    entry.save();
    this.infoBox.set([this.valid() ? InfoCode.allSaved : InfoCode.entrySaved]);
  }

  private clearBasvuru5Info(): void {
    this.infoBox.set([]);
  }

  private unsave(entry: TarafGirisi): void {
    entry.submitted.set(false);
    this.infoBox.update((boxes) => boxes.filter((code) => !isSuccess(code)));
  }
}
