import { DegerlemeTalepKaydi } from '../app/core/api/records-valuation';

/** For tests: a row of a completed request. Its property's numbers follow from `id`. */
export const serverRow = (
  DegerlemeTalepNo: string,
  id: number,
  changes: Partial<DegerlemeTalepKaydi> = {},
) =>
  ({
    DegerlemeTalepNo,
    DegerlemeTalepBasvuruId: 5,
    DegerlemeTalepDetayID: id,
    ZeminID: 100 + id,
    ZeminHisseID: 200 + id,
    DegerlemeciKullaniciID: null,
    Durum: 'Tamamlandı',
    MalikAdi: 'Işıl',
    MalikSoyAdi: `Malik-${DegerlemeTalepNo}`,
    ...changes,
  }) as DegerlemeTalepKaydi;
