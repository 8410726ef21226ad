import { GlobalService } from '../global.service';

/** The type makes the compiler ask for every field that is added to `HandedOver`. */
const nothingHandedOver: Record<keyof HandedOver, null> = {
  queryParams: null,
  checboxes: null,
  belgeTipi: null,
  DosyaId: null,
  ZeminId: null,
  AdaNo: null,
  ParselNo: null,
  KurumAdi: null,
  MahalleAdi: null,
  IslemId: null,
  withAuthority: null,
};

/** Removes everything that this window knows of its user, at sign-out and again at sign-in. */
export function forgetUser(global: GlobalService): void {
  sessionStorage.clear();
  global.aktifKullanici = null;
  global.genelParametreler = undefined;
  global.randevuData = undefined;
  global.changed = false;
  Object.assign(window, nothingHandedOver);
}
