import { computed, inject, signal } from '@angular/core';
import { Subject } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { Load } from '../../../shared/load';
import {
  Descriptors,
  getBasvuruForm4Data,
  Known,
  requiredDocuments,
  rowsOf,
} from '../rules/descriptors';
import { AttachedFile } from '../rules/documents';
import { askDescriptors } from './ask-descriptors';

/** Step 4: what the server asks of the applicant, and the applicant's documents. */
export class Applicant {
  private readonly genel = inject(GenelService);

  readonly load = new Load();
  /** The key of the lists that are loaded or on their way. */
  private islemYetkiTip: string | null = null;
  readonly lists = signal<Descriptors | undefined>(undefined);
  readonly loaded = new Subject<void>();
  readonly files = signal<AttachedFile[]>([]);

  /** Derived, so that the owner's values always belong to the share that is selected now. */
  readonly systemFields = computed(() => {
    const { fields, group } = getBasvuruForm4Data(rowsOf(this.lists()?.servis), this.known());
    const values = group.getRawValue();
    return fields.map((field) => ({ ...field, value: values[field.controlname] ?? '' }));
  });
  private readonly zorunluBelgeCount = computed(
    () => requiredDocuments(this.lists()?.belgeler).length,
  );
  /** Files are counted, whichever document they were picked for. */
  readonly valid = computed(
    () => !!this.lists() && this.files().length >= this.zorunluBelgeCount(),
  );

  constructor(
    private readonly key: () => string,
    private readonly known: () => Known,
  ) {}

  basvuruForm4Load(): void {
    const key = this.key();
    if (key === this.islemYetkiTip && !this.load.failed()) return;
    this.islemYetkiTip = key;
    this.lists.set(undefined);
    this.load.start(askDescriptors(this.genel, key, '1'), (lists) => {
      this.lists.set(lists);
      this.loaded.next();
    });
  }

  clear(): void {
    this.load.cancel();
    this.islemYetkiTip = null;
    this.lists.set(undefined);
    this.files.set([]);
  }
}
