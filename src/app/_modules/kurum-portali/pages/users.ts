export { YetkiDuzenleKaldirComponent } from '../users/yetki-duzenle-kaldir/yetki-duzenle-kaldir.component';
export { KurumYetkiVerComponent } from '../users/yetki-ver/kurum-yetki-ver.component';
