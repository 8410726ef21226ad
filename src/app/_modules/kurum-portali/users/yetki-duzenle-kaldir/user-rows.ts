import { KurumModel } from '../../../../core/aktif-kullanici.model';
import { Id } from '../../../../core/api/records';
import { KurumKullaniciKaydi } from '../../../../core/api/records-institutions';
import { isReadable } from '../../../../core/text/dates';
import { search } from '../../../../core/text/search';
import { textOf } from '../../../../shared/liste/cells';
import { RolSecenegi } from '../own-roles';
import { EditedUser } from '../yetki-edit-dialog/yetki-edit-dialog.component';

export interface UserRow extends KurumKullaniciKaydi {
  /** The person's roles that the viewer holds too. */
  yetki: Id[];
  /** The list writes the new state of the tick here. */
  seciliMi?: boolean;
}

/** The server may send a row for each role. This makes one for each person, from their first row. */
export function mergeRolesOnUser(
  rows: readonly KurumKullaniciKaydi[],
  yetkiListe: readonly RolSecenegi[],
): UserRow[] {
  const isHeld = (role: Id) => yetkiListe.some(({ id }) => String(id) === String(role));
  const people = new Map<string, UserRow>();
  for (const row of rows) {
    const person = people.get(row.tcKimlikNo);
    if (person) {
      if (isHeld(row.rolID)) person.yetki.push(row.rolID);
    } else {
      const roles = new Set(row.roller?.map(({ rolID }) => rolID));
      people.set(row.tcKimlikNo, { ...row, yetki: [...roles].filter(isHeld) });
    }
  }
  return [...people.values()];
}

export function findUsers(rows: readonly UserRow[], aramaMetni: string): UserRow[] {
  const start = aramaMetni.trim();
  return search((letters) =>
    rows.filter(({ Adi, Soyadi, tcKimlikNo, birim, unvan }) =>
      [Adi, Soyadi, tcKimlikNo, birim, unvan].some((text) =>
        letters(textOf(text)).startsWith(letters(start)),
      ),
    ),
  );
}

function dateOf(text: string): Date | null {
  const date = new Date(text);
  return text && isReadable(date) ? date : null;
}

export const editedUser = (
  row: UserRow,
  kurum: KurumModel,
  yetkiVerYetkiListe: readonly RolSecenegi[],
): EditedUser => ({
  editKurumAd: kurum.KurumAdi,
  editKurumId: kurum.ID,
  editKullaniciId: row.kID,
  editKurumKullaniciId: row.kkID,
  editYetki: row.yetki,
  editBirim: row.birim,
  editUnvan: row.unvan,
  editTc: row.tcKimlikNo,
  editGsm: row.gsm,
  editSabitTel: row.phone,
  editEmail: row.email,
  editAdSoyad: [row.Adi, row.Soyadi].join(' '),
  editYetkiBaslangic: dateOf(row.yetkiBaslangic),
  editYetkiBitis: dateOf(row.yetkiBitis),
  yetkiVerYetkiListe,
});
