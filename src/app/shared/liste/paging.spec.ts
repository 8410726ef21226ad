import { Component, ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EMPTY, map, Observable, of, Subject } from 'rxjs';
import { MessageService } from '../../core/messages/message.service';
import { onDevice } from './on-device';
import { injectPages, Page, Paging } from './paging';

const numbers = Array.from({ length: 20 }, (_, place) => ({ ID: place + 1 }));

function setUp(load: (paging: Paging) => Observable<Page<{ ID: number }>>) {
  @Component({ template: '' })
  class Screen {
    readonly paging = new Paging();
    readonly rows = injectPages(this.paging, () => load(this.paging));
  }
  const fixture = TestBed.createComponent(Screen);
  return { screen: fixture.componentInstance, settled: () => fixture.whenStable() };
}

/** A server with twenty records. */
const server = ({ page, pageSize }: Paging) =>
  of({
    rows: numbers.slice((page() - 1) * pageSize(), page() * pageSize()),
    totalCount: numbers.length,
  });

it('turns to the last page there is when the page asked for does not exist', async () => {
  const load = vi.fn(server);
  const { screen, settled } = setUp(load);
  screen.paging.page.set(3);
  await settled();
  expect(screen.rows()).toHaveLength(4);

  screen.paging.pageSize.set(16);
  screen.paging.load();
  await settled();
  expect(screen.paging.page()).toBe(2);
  expect(screen.rows()?.[0]).toBe(numbers[16]);
  expect(load).toHaveBeenCalledTimes(3);
});

it('goes back a page when the last one is empty although there are records', async () => {
  const load = vi.fn(server);
  const { screen, settled } = setUp(load);
  await settled();
  screen.paging.page.set(3);
  load.mockReturnValueOnce(of({ rows: [], totalCount: 20 }));
  screen.paging.load();
  await settled();
  expect([screen.paging.page(), screen.rows()?.[0]]).toEqual([2, numbers[8]]);
});

it('shows the newest answer only', async () => {
  const answers: Subject<Page<{ ID: number }>>[] = [];
  const { screen, settled } = setUp(() => {
    const answer = new Subject<Page<{ ID: number }>>();
    answers.push(answer);
    return answer;
  });
  await settled();
  screen.paging.load();
  await settled();
  answers[1]?.next({ rows: [{ ID: 2 }], totalCount: 1 });
  answers[0]?.next({ rows: [{ ID: 1 }], totalCount: 1 });
  expect(screen.rows()).toEqual([{ ID: 2 }]);
});

it('keeps the rows and their page when no answer comes', async () => {
  let online = true;
  const { screen, settled } = setUp((paging) => (online ? server(paging) : EMPTY));
  await settled();
  online = false;
  screen.paging.page.set(2);
  screen.paging.load();
  await settled();
  expect([screen.paging.page(), screen.rows()?.[0]]).toEqual([1, numbers[0]]);
  expect(screen.paging.failed()).toBe(false);
});

it('drops rows of another filter when no answer comes', async () => {
  let online = true;
  const { screen, settled } = setUp((paging) => (online ? server(paging) : EMPTY));
  await settled();
  online = false;
  screen.paging.filterChanged = true;
  screen.paging.load();
  await settled();
  expect([screen.rows(), screen.paging.failed()]).toEqual([undefined, true]);
  online = true;
  screen.paging.load();
  await settled();
  online = false;
  screen.paging.load();
  await settled();
  expect(screen.rows()).toHaveLength(8);
});

it('loads anew once the notice of a save without an answer is closed, and keeps no old row', async () => {
  const answers = [
    of({ rows: [{ ID: 1 }], totalCount: 1 }),
    EMPTY,
    of({ rows: [], totalCount: 0 }),
  ];
  const ask = vi.fn(() => answers.shift() ?? EMPTY);
  const { screen, settled } = setUp((paging) =>
    onDevice(
      paging,
      () => ask().pipe(map(({ rows }) => rows)),
      (all) => [...all],
    ).load(),
  );
  await settled();
  expect(screen.rows()).toHaveLength(1);
  const { doubtRead } = TestBed.inject(MessageService);
  doubtRead.next();
  await settled();
  expect([screen.rows(), screen.paging.failed()]).toEqual([undefined, true]);
  screen.paging.load();
  await settled();
  expect([screen.rows(), screen.paging.failed()]).toEqual([[], false]);
});

it('does not say that nothing was found when no answer came', async () => {
  const answers = [of({ rows: [], totalCount: 0 }), EMPTY];
  const { screen, settled } = setUp(() => answers.shift() ?? EMPTY);
  await settled();
  expect(screen.rows()).toEqual([]);
  screen.paging.searchText.set('x');
  screen.paging.load();
  await settled();
  expect([screen.rows(), screen.paging.failed()]).toEqual([undefined, true]);
  // the next try asks for the same
  expect(screen.paging.searchText()).toBe('x');
});

const fault = new TypeError('A field is null');
const crash = (): never => {
  throw fault;
};

it.each([
  ['mapping the rows', () => of(null).pipe(map(crash))],
  ['building the request', crash],
  ['an answer without a list', () => of({ rows: {} as [], totalCount: 1 })],
])('reports an exception in %s as a failed load, and loads again', async (_, broken) => {
  const reported = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
  const told = vi.spyOn(TestBed.inject(MessageService), 'showError').mockReturnValue(null);
  const { screen, settled } = setUp(vi.fn(server).mockImplementationOnce(broken));
  await settled();
  expect([screen.rows(), screen.paging.failed()]).toEqual([undefined, true]);
  expect(reported).toHaveBeenCalledExactlyOnceWith(expect.any(Error));
  expect(told).toHaveBeenCalledExactlyOnceWith('app_api_interceptor_ts_5');

  screen.paging.load();
  await settled();
  expect([screen.rows()?.length, screen.paging.failed()]).toEqual([8, false]);
});
