import { Component } from '@angular/core';
import { OrtakIslemYapilmazBeyanKaldirComponent } from '../../../screens/authorisation/islem-yapilmaz-beyan/ortak-islem-yapilmaz-beyan-kaldir.component';
import { OrtakIslemYapilmazBeyanListeComponent } from '../../../screens/authorisation/islem-yapilmaz-beyan/ortak-islem-yapilmaz-beyan-liste.component';
import { OrtakYetkiKaldirComponent } from '../../../screens/authorisation/yetki-listesi/ortak-yetki-kaldir.component';
import { OrtakYetkilendirildigimTasinmazlarComponent } from '../../../screens/authorisation/yetki-listesi/ortak-yetkilendirildigim-tasinmazlar.component';
import { OrtakYetkiVerComponent } from '../../../screens/authorisation/yetki-ver/ortak-yetki-ver.component';

export { YetkiTalepOnayComponent } from '../../../screens/authorisation/yetki-talep-onay/yetki-talep-onay.component';

@Component({
  selector: 'app-islem-yapilmaz-beyan-liste',
  imports: [OrtakIslemYapilmazBeyanListeComponent],
  template: `<app-ortak-islem-yapilmaz-beyan-liste [yardimKutusu]="yardimKutusu" />`,
})
export class IslemYapilmazBeyanListeComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'islemYapilamazBeyanTesisi' };
}

@Component({
  selector: 'app-islem-yapilmaz-beyan-kaldir',
  imports: [OrtakIslemYapilmazBeyanKaldirComponent],
  template: `<app-ortak-islem-yapilmaz-beyan-kaldir [yardimKutusu]="yardimKutusu" />`,
})
export class IslemYapilmazBeyanKaldirComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'islemYapilamazBeyanTerkini' };
}

@Component({
  selector: 'app-yetki-ver',
  imports: [OrtakYetkiVerComponent],
  template: `<app-ortak-yetki-ver [yardimKutusu]="yardimKutusu" />`,
})
export class YetkiVerComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'tasinmazYetkiVer' };
}

@Component({
  selector: 'app-yetki-kaldir',
  imports: [OrtakYetkiKaldirComponent],
  template: `<app-ortak-yetki-kaldir [yardimKutusu]="yardimKutusu" />`,
})
export class YetkiKaldirComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'tasinmazYetkiKaldir' };
}

@Component({
  selector: 'app-yetkilendirildigim-tasinmazlar',
  imports: [OrtakYetkilendirildigimTasinmazlarComponent],
  template: `<app-ortak-yetkilendirildigim-tasinmazlar [yardimKutusu]="yardimKutusu" />`,
})
export class YetkilendirildigimTasinmazlarComponent {
  protected readonly yardimKutusu = { portal: 'Vatandas', icerikKod: 'yetkilendirilenTasinmazlar' };
}
