import { Component } from '@angular/core';
import { OrtakIslemYapilmazBeyanKaldirComponent } from '../../../screens/authorisation/islem-yapilmaz-beyan/ortak-islem-yapilmaz-beyan-kaldir.component';
import { OrtakIslemYapilmazBeyanListeComponent } from '../../../screens/authorisation/islem-yapilmaz-beyan/ortak-islem-yapilmaz-beyan-liste.component';
import { OrtakYetkiKaldirComponent } from '../../../screens/authorisation/yetki-listesi/ortak-yetki-kaldir.component';
import { OrtakYetkilendirildigimTasinmazlarComponent } from '../../../screens/authorisation/yetki-listesi/ortak-yetkilendirildigim-tasinmazlar.component';
import { OrtakYetkiVerComponent } from '../../../screens/authorisation/yetki-ver/ortak-yetki-ver.component';

@Component({
  selector: 'app-islem-yapilmaz-beyan-liste',
  imports: [OrtakIslemYapilmazBeyanListeComponent],
  template: `<app-ortak-islem-yapilmaz-beyan-liste [yardimKutusu]="yardimKutusu" />`,
})
export class SirketIslemYapilmazBeyanListeComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'islemYapilamazBeyanTesisi' };
}

@Component({
  selector: 'app-islem-yapilmaz-beyan-kaldir',
  imports: [OrtakIslemYapilmazBeyanKaldirComponent],
  template: `<app-ortak-islem-yapilmaz-beyan-kaldir [yardimKutusu]="yardimKutusu" />`,
})
export class SirketIslemYapilmazBeyanKaldirComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'islemYapilamazBeyanTerkini' };
}

@Component({
  selector: 'app-yetki-ver',
  imports: [OrtakYetkiVerComponent],
  template: `<app-ortak-yetki-ver [yardimKutusu]="yardimKutusu" />`,
})
export class SirketYetkiVerComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'tasinmazYetkiVer' };
}

@Component({
  selector: 'app-yetki-kaldir',
  imports: [OrtakYetkiKaldirComponent],
  template: `<app-ortak-yetki-kaldir [yardimKutusu]="yardimKutusu" />`,
})
export class SirketYetkiKaldirComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'tasinmazYetkiKaldir' };
}

@Component({
  selector: 'app-yetkilendirdigim-tasinmazlar',
  imports: [OrtakYetkilendirildigimTasinmazlarComponent],
  template: `<app-ortak-yetkilendirildigim-tasinmazlar [yardimKutusu]="yardimKutusu" />`,
})
export class YetkilendirdigimTasinmazlarComponent {
  protected readonly yardimKutusu = { portal: 'Sirket', icerikKod: 'yetkilendirilenTasinmazlar' };
}
