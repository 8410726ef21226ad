import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { environment } from '../../../environments/environment';
import { YardimDataService } from './yardim-data.service';
import { YardimComponent } from './yardim.component';

const record = (ID: number, texts: object = { baslik: 'Var', aciklama: 'Var', icerik: 'Var' }) => ({
  success: true,
  data: { ID, ...texts },
});

function setUp() {
  const http = TestBed.inject(HttpTestingController);
  const entries: unknown[] = [];
  TestBed.inject(YardimDataService).item$.subscribe((value) => {
    entries.splice(
      0,
      Infinity,
      ...(value?.menuYardim ?? []).map((entry) => [entry.icerikKod, entry.data.ID]),
    );
  });
  return {
    entries,
    /** What has been asked since the last look. */
    asked: () => http.match(`${environment.apihost}/genel/api/GetirMenuYardim`),
    open: async (icerikKod: string, portal = 'Vatandas') => {
      const box = TestBed.createComponent(YardimComponent);
      const element = box.nativeElement as HTMLElement;
      const show = async (code: string) => {
        box.componentRef.setInput('portal', portal);
        box.componentRef.setInput('icerikKod', code);
        await box.whenStable();
      };
      await show(icerikKod);
      element.querySelector<HTMLElement>('mat-expansion-panel-header')?.click();
      const text = (selector: string) => element.querySelector(selector)?.textContent.trim();
      const seen = async () => {
        await box.whenStable();
        return [text('h1'), text('mat-panel-description'), text('.more')];
      };
      return { element, show, seen, text };
    },
  };
}

const all = (ID: number) => ['baslik', 'aciklama', 'icerik'].map((text) => `yardim_${ID}_${text}`);

it('asks once for each text, and remembers all of them, in whichever order they come', async () => {
  const { entries, asked, open } = setUp();
  const [first, second, same] = [await open('a'), await open('b'), await open('a')];
  const [a, b, again] = asked();
  expect(a?.request.body).toEqual({ portal: 'Vatandas', icerikKodu: 'a' });
  b?.flush(record(2));
  a?.flush(record(1));
  again?.flush(record(1));
  expect(entries).toEqual([
    ['b', 2],
    ['a', 1],
    ['a', 1],
  ]);
  expect(await first.seen()).toEqual(all(1));
  expect(await second.seen()).toEqual(all(2));
  expect(await same.seen()).toEqual(all(1));

  expect(await (await open('b')).seen()).toEqual(all(2));
  expect(asked()).toEqual([]);
  await open('b', 'vatandas');
  expect(asked()).toHaveLength(1);
});

it('keeps a text until the next one is there, and replaces it whole', async () => {
  const { entries, asked, open } = setUp();
  const box = await open('a');
  asked()[0]?.flush(record(1));
  await box.show('b');
  await box.show('c');
  expect(await box.seen()).toEqual(all(1));
  const [late, newest] = asked();
  newest?.flush(record(3, { renkliAciklama: 'Var' }));
  late?.flush(record(2));
  expect(await box.seen()).toEqual([undefined, 'yardim_3_renkliAciklama', undefined]);
  expect(box.element.querySelector('mat-icon')).toBeNull();
  expect(entries).toHaveLength(3);
});

it('asks no second time for a text that was refused; another box does', async () => {
  const { entries, asked, open } = setUp();
  const box = await open('yok');
  asked()[0]?.flush({ success: false });
  await box.seen();
  expect(box.element.querySelector('mat-expansion-panel')).toBeNull();
  await box.show('a');
  asked()[0]?.flush(record(1));
  await box.show('yok');
  expect(asked()).toEqual([]);
  expect(entries).toEqual([['a', 1]]);
  await open('yok');
  expect(asked()).toHaveLength(1);
});

it('shows the markup of the help, but runs nothing in it', async () => {
  const { asked, open } = setUp();
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('tr', { yardim_1_icerik: '<b>Önce</b><script>alert()</script>' });
  translate.use('tr');
  const box = await open('a');
  asked()[0]?.flush(record(1));
  await box.seen();
  expect(box.element.querySelector('.more')?.innerHTML).toBe('<b>Önce</b>');
});
