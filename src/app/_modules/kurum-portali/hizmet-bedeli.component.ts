import { Component } from '@angular/core';

/** Keeps an address that no menu names. Institutions find these fees at "doner-sermaye-harci-odeme". */
@Component({
  selector: 'app-hizmet-bedeli',
  host: { class: 'page' },
  template: `<p>hizmet-bedeli works!</p>`,
})
export class HizmetBedeliComponent {}
