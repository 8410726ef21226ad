import { Component } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatDialogModule } from '@angular/material/dialog';

/** What an office does for real estates outside its own area. The text is Turkish in every language. */
@Component({
  selector: 'app-yetki-disi-islemler',
  imports: [MatButton, MatDialogModule],
  host: { lang: 'tr' },
  templateUrl: './yetki-disi-islemler.component.html',
  styleUrl: './yetki-disi-islemler.component.scss',
})
export class YetkiDisiIslemlerComponent {}
