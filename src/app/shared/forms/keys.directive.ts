import { computed, Directive, ElementRef, inject, input } from '@angular/core';
import { DefaultValueAccessor } from '@angular/forms';

const onlyNumberKey = /[0-9]/;
/** Registered names such as Anne-Zoé, O'Neill and Hakkâri have more than Turkish letters. */
const onlyCharacterKey = /[\p{L}\p{M} .'’-]/u;
const allowed = { digits: onlyNumberKey, letters: onlyCharacterKey, any: /./su };

/**
 * Lets only digits, or only what a person's name holds, be typed. A company's may hold `any` character. Pasted text passes: validators judge it.
 * A pasted number loses only the blanks between its digits. It listens to `beforeinput`, because phone keyboards send no usable key codes.
 */
@Directive({
  selector: 'input[appKeys], textarea[appKeys]',
  host: {
    '[attr.inputmode]': 'keyboard()',
    '(beforeinput)': 'refuseOthers($event)',
    '(compositionend)': 'removeOthers($event)',
  },
})
export class KeysDirective {
  readonly appKeys = input.required<keyof typeof allowed>();
  /** Further characters that may be typed. */
  readonly appKeysAlso = input('');
  readonly inputmode = input<string>();

  protected readonly keyboard = computed(
    () => this.inputmode() ?? (this.appKeys() === 'digits' ? 'numeric' : null),
  );
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  constructor() {
    const accessor = inject(DefaultValueAccessor, { self: true, optional: true });
    const register = accessor?.registerOnChange.bind(accessor);
    if (!accessor || !register) return;
    // Phone keyboards add a blank to a word and bend an apostrophe. The server would find nobody so.
    accessor.registerOnChange = (notify: (text: string) => object) =>
      register((text: string) =>
        notify(this.appKeys() === 'digits' ? text : text.trim().replace(/[‘’]/g, "'")),
      );
  }

  protected refuseOthers(event: Event): void {
    const { inputType, data } = event as InputEvent;
    const [key, ...more] = data ?? '';
    // Several characters at once are a paste from the keyboard's own clipboard.
    if (more.length && this.appKeys() === 'digits') this.insertWhole(event as InputEvent);
    if (inputType !== 'insertText' || !key || more.length) return;
    if (!this.takes(key) || (key === ' ' && !this.field.value)) event.preventDefault();
  }

  /** Android keyboards compose whole words, which can't be cancelled, only corrected afterwards. */
  protected removeOthers(event: Event): void {
    const { data } = event as CompositionEvent;
    const kept = Array.from(data).filter(this.takes).join('');
    const end = this.field.selectionEnd;
    if (kept === data || end === null || !this.field.value.endsWith(data, end)) return;
    this.field.setRangeText(kept, end - data.length, end, 'end');
    this.field.dispatchEvent(new Event('input', { bubbles: true }));
  }

  /**
   * The browser would cut the text to the field's `maxlength`: "123 456 7890" to "123 456 78", and a
   * number that is too long to somebody else's. Whole, it fits or fails the field's validator.
   */
  private insertWhole(event: InputEvent): void {
    const { data, inputType } = event;
    const { selectionStart: start, selectionEnd: end } = this.field;
    if (!data || !event.cancelable || start === null || end === null) return;
    event.preventDefault();
    const text = Array.from(data).filter((key) => this.takes(key) || !/\s/.test(key));
    this.field.setRangeText(text.join(''), start, end, 'end');
    this.field.dispatchEvent(new InputEvent('input', { data, inputType, bubbles: true }));
  }

  private readonly takes = (key: string): boolean =>
    allowed[this.appKeys()].test(key) || this.appKeysAlso().includes(key);
}
