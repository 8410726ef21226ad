import { serverRow } from '../../../../testing/valuation-rows';
import { objectableRequests, reportedRequests, trackedRequests } from './request-rows';
import { filterByDurum } from './request-tables';

const rows = [
  serverRow('A', 1, { ZeminBrut: '120.456', ZeminNet: 1.005 }),
  serverRow('B', 2, { Durum: 'Ek Ödeme Bekliyor', MalikSoyAdi: null }),
  serverRow('A', 3, { Durum: 'İtiraz Değerlendiriliyor' }),
];

describe('the rows of valuation requests', () => {
  it('are grouped by request, whose first row counts', () => {
    expect(trackedRequests(rows)).toMatchObject([
      {
        Durumu: 'Tamamlandı',
        DegerlemeTalepDetayList: [
          { ID: 1, ZeminBrut: 120.46, ZeminNet: 1, Durum: '' },
          { ID: 3, ZeminBrut: 0 },
        ],
      },
      { Malik: 'Işıl ' },
    ]);
    expect(reportedRequests(rows)[0]?.DegerlemeTalepDetayList[1]?.Durum).toBe(rows[2]?.Durum);
  });

  it('can be objected to only when completed, and then keep their areas as sent', () => {
    expect(objectableRequests(rows)).toMatchObject([
      { DegerlemeTalepDetayList: [{ ID: 1, ZeminBrut: '120.456' }] },
    ]);
  });

  it('are found by a part of their status', () => {
    expect(filterByDurum(trackedRequests(rows), 'Ödeme Bekliyor')).toMatchObject([
      { DegerlemeTalepNo: 'B' },
    ]);
  });
});
