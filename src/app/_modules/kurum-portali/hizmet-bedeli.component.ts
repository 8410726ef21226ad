import { Component } from '@angular/core';

/** Keeps an address that no menu names. Institutions find these fees at "doner-sermaye-harci-odeme". */
@Component({
  selector: 'app-hizmet-bedeli',
  host: { class: 'page' },
  template: `<h1>hizmet-bedeli works!</h1>`,
})
export class HizmetBedeliComponent {}
