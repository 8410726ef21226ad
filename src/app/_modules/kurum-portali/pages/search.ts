export { KurumTasinmazlariAraComponent } from '../search/kurum-tasinmazlari-ara.component';
export { YetkiliTasinmazSorgulaComponent } from '../search/yetkili-tasinmaz-sorgula/yetkili-tasinmaz-sorgula.component';
