import { Subject } from 'rxjs';
import { onDevice } from './on-device';
import { Paging } from './paging';
import { shareSearch } from './share-search';

const rows = [{ il: 'Ankara' }, { il: 'Bolu' }];

function setUp() {
  const paging = new Paging();
  const requests: Subject<typeof rows>[] = [];
  const ask = () => {
    const request = new Subject<typeof rows>();
    requests.push(request);
    return request;
  };
  const list = onDevice(paging, ask, shareSearch({ words: ['il'] }));
  const shown = vi.fn();
  return { paging, requests, list, shown, load: () => list.load().subscribe(shown) };
}

it('asks once, and starts every search from all rows', () => {
  const { paging, requests, list, shown, load } = setUp();
  paging.searchText.set('bolu');
  load();
  requests[0]?.next(rows);
  expect(shown).toHaveBeenLastCalledWith({ rows: [rows[1]], totalCount: 1 });
  expect(list.all()).toEqual(rows);

  paging.searchText.set(' ');
  load();
  expect(shown).toHaveBeenLastCalledWith({ rows, totalCount: 2 });
  expect(requests).toHaveLength(1);
});

it('asks again after a failure, and after forget() even if the old answer comes late', () => {
  const { paging, requests, list, load } = setUp();
  load();
  requests[0]?.complete();
  load();
  list.forget();
  requests[1]?.next(rows);
  load();
  expect(requests).toHaveLength(3);
  requests[2]?.next(rows);
  load();
  expect(requests).toHaveLength(3);
  paging.outdated = true;
  load();
  expect(requests).toHaveLength(4);
});
