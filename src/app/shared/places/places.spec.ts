import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { Component, ErrorHandler, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatButtonHarness } from '@angular/material/button/testing';
import { MatSelectHarness } from '@angular/material/select/testing';
import { of } from 'rxjs';
import { messages } from '../../../testing/messages';
import { takeRequest, unanswered } from '../../../testing/server';
import { Id } from '../../core/api/records';
import { IndicatorService } from '../../core/indicator/indicator.service';
import { Level } from './level';
import { injectParcelParts, ParcelPartSettings } from './parcel-parts';
import { PlaceFieldComponent } from './place-field.component';
import { injectPlaces, PlaceSettings } from './places';

const texts = <Row>(level: Level<Row>) => level.options().map((row) => level.text(row));
const rows = (...names: string[]) => names.map((Ad, at) => ({ ID: at + 1, Ad }));

/** Answers the operation's one request with this data, and returns the body that was sent. */
function succeed(operation: string, data: unknown): unknown {
  const request = takeRequest(operation);
  request.flush({ success: true, data });
  return request.request.body;
}

function pick(level: Level<unknown>, id: Id): void {
  level.control.setValue(id);
  level.pick();
}

function start(settings: PlaceSettings<{ ID: Id; Ad: string }> = {}, below?: ParcelPartSettings) {
  const made = TestBed.runInInjectionContext(() => {
    const places = injectPlaces(settings);
    return { ...places, parts: injectParcelParts(places, below) };
  });
  TestBed.tick();
  return made;
}

function toNeighbourhood(...settings: Parameters<typeof start>) {
  const places = start(...settings);
  pick(places.il, '28');
  succeed('GetirKurumIlIDDen', rows('Çankaya', 'Altındağ'));
  pick(places.mudurluk, 1);
  succeed('GetirMahalleKurumIDDen', rows('Ayrancı', 'Bahçeli'));
  return places;
}

const parcel = {
  bb: [
    { ID: 52, BagimsizBolum: { Blok: 'A', Giris: '2', Kat: '0', No: '10' } },
    { ID: 51, BagimsizBolum: { Blok: null, Giris: '', Kat: 0, No: '9' } },
  ],
  dmh: [
    {
      ID: 60,
      DaimiMustakilHak: {
        ID: 1,
        BaslamaTarihi: '2001-02-03T12:00:00',
        BitisTarihi: '2050-02-03T12:00:00',
        SureAciklama: '49 yıl',
      },
    },
  ],
  anatasinmaz: [{ ID: 50 }],
};
const partsOperation = 'GetirBagimsizBolumDmhveAnatasinmaz';

function toParcel(...settings: Parameters<typeof start>) {
  const places = toNeighbourhood(...settings);
  pick(places.mahalle, 2);
  succeed('GetirAdaNumaralari', ['12', '', '3', null]);
  pick(places.ada, '0');
  const bodies = [succeed('GetirParselNumaralari', ['10', '2'])];
  pick(places.parsel, '2');
  bodies.push(succeed(partsOperation, parcel));
  return { ...places, bodies };
}

it('walks down to what lies on a parcel, sorted, with an empty block as "0"', () => {
  const { il, mudurluk, ada, parsel, parts, bodies } = toParcel();
  expect(il.options()).toHaveLength(82);
  expect(texts(mudurluk)).toEqual(['Altındağ', 'Çankaya']);
  expect(texts(ada)).toEqual(['0', '3', '12']);
  expect(texts(parsel)).toEqual(['2', '10']);
  expect(bodies).toEqual([
    { mahalleID: 2, adaNo: '0' },
    { logla: true, mahalleID: 2, adaNo: '0', parselNo: '2', aktif: true, pasif: false },
  ]);
  expect(texts(parts.unit)).toEqual(['No : 9', 'Blok: A |  ( 2 )  | Kat: 0 | No : 10']);
  expect(texts(parts.right)).toEqual(['03-02-2001 - 03-02-2050 ( 49 yıl )']);
  expect(parts.main()).toEqual([{ ID: 50 }]);
});

it('holds a unit or a right, never both, and neither after a refusal', () => {
  const { parsel, parts } = toParcel();
  pick(parts.unit, 51);
  expect([parts.unit.chosen()?.ID, parts.right.options()]).toEqual([51, []]);
  parts.unit.load();
  succeed(partsOperation, parcel);
  expect(parts.unit.control.value).toBe('');
  pick(parts.right, 60);
  expect([parts.right.chosen()?.ID, parts.unit.options()]).toEqual([60, []]);

  pick(parsel, '10');
  takeRequest(partsOperation).flush({ success: false });
  expect([parts.right.control.value, parts.main(), parts.failed()]).toEqual(['', [], false]);
  pick(parsel, '2');
  takeRequest(partsOperation).flush({ success: false, message: 'Kayıt kilitli.' });
  expect([parts.failed(), messages()]).toEqual([true, ['error: Kayıt kilitli.']]);
});

it('tells a refused refresh and offers another, and clears the lower levels on a success', () => {
  const { mudurluk, parsel, parts } = toParcel();
  mudurluk.load();
  takeRequest('GetirKurumIlIDDen').flush({ success: false, error: 'Liste kapalı.' });
  expect(messages()).toEqual(['error: Liste kapalı.']);
  expect([parsel.control.value, mudurluk.failed()]).toEqual(['2', true]);

  mudurluk.load();
  succeed('GetirKurumIlIDDen', undefined);
  expect([mudurluk.control.value, parsel.control.value]).toEqual(['', '']);
  expect([mudurluk.options(), parsel.options(), parts.main()]).toEqual([[], [], []]);
  expect(unanswered()).toEqual([]);
});

it('offers another try after an answer that holds no list', () => {
  const reported = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
  const { il, mudurluk } = start();
  pick(il, '28');
  succeed('GetirKurumIlIDDen', {});
  expect([mudurluk.options(), mudurluk.failed()]).toEqual([[], true]);
  expect(reported).toHaveBeenCalledOnce();
  expect(messages()).toEqual(['error: app_api_interceptor_ts_5']);

  mudurluk.load();
  succeed('GetirKurumIlIDDen', rows('Çankaya'));
  expect([mudurluk.options().length, mudurluk.failed()]).toEqual([1, false]);
});

it('goes on loading a level after an answer that can’t be turned into its rows', () => {
  const reported = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
  const { mahalle, ada } = toNeighbourhood();
  pick(mahalle, 2);
  succeed('GetirAdaNumaralari', {});
  expect(ada.failed()).toBe(true);
  expect(reported).toHaveBeenCalledOnce();
  expect(messages()).toEqual(['error: app_api_interceptor_ts_5']);

  ada.load();
  succeed('GetirAdaNumaralari', ['12']);
  expect([texts(ada), ada.failed()]).toEqual([['12'], false]);
});

it('does not take an unreadable answer for an empty parcel', () => {
  vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
  const { parsel, parts } = toParcel();
  pick(parsel, '10');
  succeed(partsOperation, 'x');
  expect([parts.main(), parts.failed()]).toEqual([[], true]);
});

it('keeps nothing of the former province when the next one has no offices', () => {
  const { il, mudurluk, mahalle, parsel, parts } = toParcel();
  pick(il, '29');
  takeRequest('GetirKurumIlIDDen').flush({ success: false });
  expect([messages(), mudurluk.failed()]).toEqual([[], false]);
  expect([mudurluk, mahalle, parsel].map(({ control }) => control.value)).toEqual(['', '', '']);
  expect([mudurluk.options(), parts.main()]).toEqual([[], []]);
});

it('labels units and rights whose details are missing', () => {
  const { parts } = toParcel();
  const right = parcel.dmh[0]?.DaimiMustakilHak;
  parts.load();
  succeed(partsOperation, {
    bb: [{ ID: 51 }],
    dmh: [{ ID: 60, DaimiMustakilHak: { ...right, SureAciklama: null } }, { ID: 61 }],
  });
  expect(texts(parts.unit)).toEqual(['51']);
  expect(texts(parts.right).sort()).toEqual(['03-02-2001 - 03-02-2050', '61']);
});

it('cancels the requests below, when a level loads and again when it is answered', () => {
  const { il, mudurluk, mahalle } = toNeighbourhood();
  pick(mahalle, 1);
  const blocks = takeRequest('GetirAdaNumaralari');
  pick(il, '29');
  expect(blocks.cancelled).toBe(true);

  pick(mudurluk, 2);
  const late = takeRequest('GetirMahalleKurumIDDen');
  succeed('GetirKurumIlIDDen', rows('Kepez'));
  expect(late.cancelled).toBe(true);
  expect(TestBed.inject(IndicatorService).isRemoved).toBe(true);
});

it('keeps the choices when a refresh gets no answer, but not under a new choice above', () => {
  const { il, mudurluk } = toNeighbourhood();
  mudurluk.load();
  takeRequest('GetirKurumIlIDDen').error(new ProgressEvent('error'));
  expect(mudurluk.control.value).toBe(1);
  pick(il, '29');
  takeRequest('GetirKurumIlIDDen').error(new ProgressEvent('error'));
  expect([mudurluk.control.value, mudurluk.failed()]).toEqual(['', true]);
});

it('can clear at once, keep the order, and stop at a level', () => {
  const { il, mudurluk, mahalle } = toNeighbourhood({
    clears: 'atOnce',
    unsorted: ['mudurluk'],
    downTo: 'mahalle',
  });
  expect(texts(mudurluk)).toEqual(['Çankaya', 'Altındağ']);
  pick(mahalle, 1);
  expect(unanswered()).toEqual([]);
  pick(il, '29');
  expect([mudurluk.control.value, mahalle.options()]).toEqual(['', []]);
});

it('asks nothing while a level above is empty', () => {
  const { mahalle, ada, parsel } = toParcel();
  mahalle.control.reset();
  pick(ada, '3');
  expect(unanswered()).toEqual([]);
  expect(parsel.options()).toEqual([]);
});

it('asks for a typed parcel, and drops its parts with the neighbourhood', () => {
  const loaded = vi.fn();
  const typed = () => ({ ada: '5', parsel: '10' });
  const { mahalle, parts } = toNeighbourhood({ downTo: 'ada' }, { typed, loaded });
  pick(mahalle, 1);
  succeed('GetirAdaNumaralari', []);
  parts.load();
  expect(succeed(partsOperation, parcel)).toMatchObject({
    mahalleID: 1,
    adaNo: '5',
    parselNo: '10',
  });
  expect(loaded).toHaveBeenCalledExactlyOnceWith(parcel);
  pick(mahalle, 2);
  succeed('GetirAdaNumaralari', []);
  expect(parts.main()).toEqual([]);
});

@Component({
  imports: [PlaceFieldComponent],
  template: `
    <app-place-field [level]="places.il" label="il" />
    <app-place-field [level]="places.mudurluk" label="office" />
  `,
})
class Host {
  readonly province = input.required<string>();
  readonly picked = vi.fn();
  readonly places = injectPlaces({
    sources: { il: () => of({ success: true, data: rows(this.province()) }) },
    picked: this.picked,
  });
}

it('loads on a choice in the field only, and offers another try after no answer', async () => {
  const fixture = TestBed.createComponent(Host);
  fixture.componentRef.setInput('province', 'Ankara');
  const page = TestbedHarnessEnvironment.loader(fixture);
  const { places, picked } = fixture.componentInstance;
  await (await page.getHarness(MatSelectHarness)).clickOptions({ text: 'Ankara' });
  takeRequest('GetirKurumIlIDDen').error(new ProgressEvent('error'));
  await (await page.getHarness(MatButtonHarness)).click();
  expect(succeed('GetirKurumIlIDDen', rows('Çankaya'))).toEqual({ ilid: 1 });

  places.il.control.disable();
  expect(await page.hasHarness(MatButtonHarness)).toBe(false);
  expect(picked).toHaveBeenCalledExactlyOnceWith('il');
  expect(unanswered()).toEqual([]);
});
