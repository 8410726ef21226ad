import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { eventually } from '../../../testing/settle';
import { environment } from '../../../environments/environment';
import { SifreGuncelleComponent } from './sifre-guncelle.component';

const texts = 'app_sifre_guncelle_component';

function open() {
  const http = TestBed.inject(HttpTestingController);
  const dialog = TestBed.inject(MatDialog).open(SifreGuncelleComponent);
  const results: unknown[] = [];
  dialog.afterClosed().subscribe((result) => results.push(result));
  TestBed.tick();
  const page = document.querySelector('app-sifre-guncelle');
  const fields = Array.from(page?.querySelectorAll('input') ?? []);
  return {
    results,
    fields,
    type: (...passwords: string[]) => {
      fields.forEach((field, place) => {
        field.value = passwords[place] ?? '';
        field.dispatchEvent(new Event('input'));
      });
      TestBed.tick();
    },
    submit: () => {
      page?.querySelector('form')?.dispatchEvent(new Event('submit', { cancelable: true }));
      TestBed.tick();
    },
    /** Below each field, without the part that all keys share. */
    errors: () =>
      Array.from(page?.querySelectorAll('mat-form-field') ?? [], (field) =>
        Array.from(field.querySelectorAll('[role=alert]'), (error) =>
          error.textContent.replace(`${texts}_html_`, ''),
        ).join(' '),
      ),
    sent: () => http.match(`${environment.apihost}/genel/api/ChangePassword`),
  };
}

it('says what is wrong with each password, and sends none of them', () => {
  const { type, submit, errors, sent } = open();
  submit();
  expect(errors()).toEqual(['4', '4 8 15', '11']);
  type('eski', 'şifre', '');
  expect(errors()).toEqual(['5', '5 Türkçe karakter kullanılamaz. 8', '12']);
  // the same password again is refused without a word
  type('Morvela1', 'Morvela1', 'Morvela1');
  expect(errors()).toEqual(['', '', '']);
  submit();
  expect(sent()).toEqual([]);
});

it('sends a change once, and stays open for another try when it is refused', async () => {
  const { results, fields, type, submit, sent } = open();
  type('şifrem', 'yeni12', 'yeni12');
  submit();
  submit();
  const [change, ...more] = sent();
  expect(more).toEqual([]);
  expect(change?.request.body).toEqual({
    passwordData: '{"eskiSifre":"şifrem","Sifre":"yeni12"}',
  });
  change?.flush({ success: false, data: '' });
  TestBed.tick();
  expect(document.querySelector('app-confirm-dialog')?.textContent).toContain(`${texts}_ts_1`);
  expect(fields.map(({ value }) => value)).toEqual(['şifrem', 'yeni12', 'yeni12']);

  type('Morvela1', 'yeni12', 'yeni12');
  submit();
  sent()[0]?.flush({ success: true });
  await eventually(() => {
    expect(results).toEqual(['OK']);
  });
});

it('keeps the passwords when the answer is lost, and says that the new one may hold', () => {
  const { fields, type, submit, sent } = open();
  type('Morvela1', 'yeni12', 'yeni12');
  submit();
  sent()[0]?.error(new ProgressEvent('error'));
  expect(document.body.textContent).toContain('app_where_to_look_ts_19');
  expect(fields.map(({ value }) => value)).toEqual(['Morvela1', 'yeni12', 'yeni12']);
  submit();
  expect(sent()).toHaveLength(1);
});

it('stays open while the change is under way, so that nobody misses how it ends', async () => {
  const { results, type, submit, sent } = open();
  type('Morvela1', 'yeni12', 'yeni12');
  submit();
  const escape = { key: 'Escape', keyCode: 27, bubbles: true, cancelable: true };
  document.body.dispatchEvent(new KeyboardEvent('keydown', escape));
  sent()[0]?.flush({ success: true });
  await eventually(() => {
    expect(results).toEqual(['OK']);
  });
});
