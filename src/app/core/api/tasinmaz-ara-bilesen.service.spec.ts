import { TasinmazAramaOlayi, TasinmazAraBilesenService } from './tasinmaz-ara-bilesen.service';

it('delivers each event to the current subscribers of its channel', () => {
  const bus = new TasinmazAraBilesenService();
  const heard: unknown[] = [];
  const failed: TasinmazAramaOlayi = {
    data: [],
    message: 'Bulunamadı',
    success: false,
    printDataTableBaslik: '',
    totalCount: 0,
    type: 'VKNileSorgu',
  };
  bus.getDataList(failed);
  bus.dataListObservable$.subscribe((event) => heard.push(['list', event]));
  bus.tcknFilterObservable$.subscribe((event) => heard.push(['tckn', event]));
  bus.vknFilterObservable$.subscribe((event) => heard.push(['vkn', event]));
  bus.zeminFilterObservable$.subscribe((event) => heard.push(['zemin', event]));

  bus.getDataList(null);
  bus.setVKNFilter(undefined);
  bus.getDataList(failed);
  bus.setTCKNFilter({ page: 1 });
  bus.setVKNFilter({ page: 2 });
  bus.setZeminIDFilter({ page: 3 });
  expect(heard).toEqual([
    ['list', failed],
    ['tckn', { page: 1 }],
    ['vkn', { page: 2 }],
    ['zemin', { page: 3 }],
  ]);
});
