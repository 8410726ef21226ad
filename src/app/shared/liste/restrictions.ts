import { computed } from '@angular/core';
import { injectText } from '../../core/translation/text';
import { ListeSecenegi } from './descriptors';
import type { ListeComponent } from './liste.component';

interface Restriction {
  /** The label of the filter. */
  name?: string;
  value: string;
}

const written = ({ name, value }: Restriction): string => (name ? `${name}: ${value}` : value);

/**
 * What the rows of a list leave out, in the words of the screen: filters, the search, other pages.
 * An empty list says it, or it would claim too much, and so does a printed one.
 */
export class Restrictions<Row extends object> {
  private readonly text = injectText();

  private readonly filters = computed((): Restriction[] => {
    const { list } = this;
    // The list writes choices into plain descriptors, so look at them again when rows arrive.
    const boxes = list.dataSource ? (list.headerCheckBoxes ?? []) : [];
    const ticked = boxes.filter(({ modelValue }) => modelValue);
    // Several boxes each let some rows in. With all of them ticked, nothing is left out.
    const ticksRestrict = boxes.length === 1 || ticked.length < boxes.length;
    return [
      ...list.restrictedTo().map((value) => ({ value: this.text(value) })),
      ...(list.selectBoxes() ?? []).flatMap(({ placeholder, items, modelValue }) =>
        this.chosen(placeholder, items, modelValue),
      ),
      ...(ticksRestrict ? ticked.map(({ text = '' }) => ({ value: this.text(text) })) : []),
    ];
  });
  private readonly type = computed(() =>
    this.chosen('app_liste_html_2', this.list.lehtarTypes() ?? [], this.list.selectedType()),
  );
  private readonly search = computed((): Restriction[] => {
    const text = this.list.search.inForce();
    return text ? [{ name: this.text('app_liste_ts_21'), value: `“${text}”` }] : [];
  });

  /**
   * What an empty list was looked through for. A screen's own sentence names the type, and may name
   * the search or a filter in quotation marks.
   */
  readonly ofNone = computed(() => {
    const { noRecordMessage, noRecordText } = this.list;
    const quoted = this.text(noRecordText()).split(/\s*["“”]\s*/);
    return [...(noRecordMessage() ? [] : this.type()), ...this.filters(), ...this.search()]
      .filter(({ value }) => !quoted.includes(value.replace(/[“”]/g, '')))
      .map(written)
      .join(' · ');
  });

  constructor(private readonly list: ListeComponent<Row>) {}

  /** For a printed list of so many rows. Some screens print every row, whatever is searched. */
  ofPrinted(count: number): string {
    const { list } = this;
    const all = count > (list.dataSource?.length ?? 0);
    return [
      ...[...this.type(), ...this.filters()].map(written),
      ...(all ? [] : this.search().map(written)),
      ...(count < list.count()
        ? [this.text('app_liste_html_10', list.pageInfoParams(all ? 0 : undefined, count))]
        : []),
    ].join(' · ');
  }

  private chosen(
    name: string | undefined,
    options: readonly ListeSecenegi[],
    key: unknown,
  ): Restriction[] {
    const option = options.find((one) => one.key === key);
    if (!option?.value || option.all) return [];
    return [{ name: name && this.text(name), value: this.text(option.value) }];
  }
}
