import { Directive, ElementRef, inject, output } from '@angular/core';

/**
 * Emits on whatever the user enters inside the element: typing, a choice, a tick, a date or a file.
 * Of a list only the selection counts, and not its search box or its pager; of files only those that
 * the screen has kept. Both tell so by a `change` event of their own.
 */
@Directive({ selector: '[appEdited]' })
export class EditedDirective {
  readonly appEdited = output();

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const emit = ({ target }: Event) => {
      const own = (target as Element).closest('app-liste, app-file-picker');
      if (!own || own === target) this.appEdited.emit();
    };
    // On the way down, because Material stops the events of its check boxes on their way up.
    for (const type of ['input', 'change']) nativeElement.addEventListener(type, emit, true);
  }
}
