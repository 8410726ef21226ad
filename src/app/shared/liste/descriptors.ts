/** What screens hand to `app-liste`. Texts may be keys of the dictionary. */

export interface ListeKolonu {
  /** The field of the row that is shown. */
  key?: string;
  /** The heading. */
  value?: string;
  showOnCardView?: boolean;
  /** Longer texts are cut here and end in "...". */
  maxLength?: number;
  /** Shown as a date with its time. */
  isDate?: boolean;
  /** Stands on cards only as the button of `dynamicButton`, as every column of row buttons does. */
  isButton?: boolean;
  /** A field of the row: where it is set, a card shows a button in place of the value. */
  dynamicButton?: string;
  /** Says in place of a value whether the row's `field` is set. */
  status?: { field: string; set: ListeDurumu; unset: ListeDurumu };
  /**
   * Helps to tell the row from its neighbours, in questions and for screen readers. A surname
   * follows the first name without a comma.
   */
  names?: boolean | 'surname';
  /** Without effect. */
  genislik?: number;
}

/** A word with its icon. `kind` is one of the classes that go with `status` in `_patterns.scss`. */
export interface ListeDurumu {
  text: string;
  icon: string;
  kind: 'success' | 'waiting' | 'refused' | 'info';
}

/** A button in the cells of a column that holds nothing else. */
export interface ListeSatirButonu<Row extends object = object> {
  /** The button's name, for its tooltip and for screen readers. */
  title?: string;
  /** The field of the row that holds the name, when there is no `title`. */
  dynamicTitle?: string;
  /** The `key` of the column. */
  column: string;
  icon: string;
  /** Drawn in place of the general `icon_tasinmazlar`, a building, where that would mislead. */
  picture?: string;
  /** Shows the button only on rows whose `field` holds one of the `values`. */
  condition?: { field: string; values: readonly unknown[] | string };
  /** Called as this descriptor's own operation, so `this.scope` is at hand. */
  func(row: Row): unknown;
  scope?: unknown;
  name?: string;
}

export interface ListeSecenegi {
  /** The option's value. */
  key: unknown;
  /** The option's label. */
  value?: string | null;
  /** Leaves out no rows, so an empty or printed list needn't name it. */
  all?: boolean;
}

/** A select in the header. */
export interface ListeSecimKutusu {
  /** By this the screen tells its selects apart. */
  id?: string | number;
  placeholder?: string;
  items: readonly ListeSecenegi[];
  /** The `key` of the chosen option; the list writes it. */
  modelValue?: unknown;
}

/** A check box in the header. */
export interface ListeBaslikOnayKutusu {
  /** By this the screen tells its check boxes apart. */
  id?: string | number;
  text?: string;
  /** Ticked or not; the list writes it. */
  modelValue?: boolean;
}
