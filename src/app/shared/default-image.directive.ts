import { Directive, input, linkedSignal } from '@angular/core';
import { environment } from '../../environments/environment';

/** A picture without an address, or with one that fails, shows a placeholder instead. */
@Directive({
  selector: 'img[src]',
  host: { '[src]': 'shown()', '(error)': 'onError()' },
})
export class DefaultImageDirective {
  readonly src = input<string | null>();
  readonly defaultImg = `${environment.isMobile ? '.' : ''}/assets/img/no-image.jpg`;

  protected readonly shown = linkedSignal(() => this.checkPath(this.src()));

  checkPath(address: string | null | undefined): string {
    if (!address) return this.defaultImg;
    return address;
  }

  onError(): void {
    this.shown.set(this.defaultImg);
  }
}
