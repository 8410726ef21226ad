import { Component } from '@angular/core';

@Component({
  selector: 'app-hatvox-panel',
  host: { class: 'page' },
  template: `<h1>Portal Giriş Ekranları</h1>`,
})
export class HatvoxPanelComponent {}
