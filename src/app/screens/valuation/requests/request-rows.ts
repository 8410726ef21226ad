// The server sends one row for each property. The screens show one for each request.
// An objection sends these rows back whole, so don't rename their fields.
import { DegerlemeTalepKaydi } from '../../../core/api/records-valuation';
import { roundedArea } from '../../real-estate/models/area';
import { DegerlemeDurumu } from './degerleme-durumu';

export type DegerlemeTalepDetaySatiri = ReturnType<typeof propertyRow>;
export type DegerlemeTalepSatiri = ReturnType<typeof requestRow>;

export const trackedRequests = (rows: DegerlemeTalepKaydi[]) =>
  gosterilecekBilgileriDuzenle(rows, (row) => rounded(propertyRow(row)));

export const reportedRequests = (rows: DegerlemeTalepKaydi[]) =>
  gosterilecekBilgileriDuzenle(rows, (row) => ({ ...rounded(propertyRow(row)), Durum: row.Durum }));

export const objectableRequests = (rows: DegerlemeTalepKaydi[]) =>
  gosterilecekBilgileriDuzenle(
    rows.filter(({ Durum }) => Durum === DegerlemeDurumu.Tamamlandi),
    propertyRow,
  );

/** A request's own fields, its status included, come from its first row. */
function gosterilecekBilgileriDuzenle(
  rows: DegerlemeTalepKaydi[],
  property: (row: DegerlemeTalepKaydi) => DegerlemeTalepDetaySatiri,
): DegerlemeTalepSatiri[] {
  const requests = new Map<unknown, DegerlemeTalepSatiri>();
  for (const row of rows) {
    const request = requests.get(row.DegerlemeTalepNo) ?? requestRow(row);
    request.DegerlemeTalepDetayList.push(property(row));
    requests.set(row.DegerlemeTalepNo, request);
  }
  return [...requests.values()].map((request) => ({
    ...request,
    Tasinmazlar: request.DegerlemeTalepDetayList.map(named).join('; '),
  }));
}

/** People know a request by its properties: "20407308, Konut, 120 m²". */
const named = ({ ZeminID, TarifeAdi, ZeminBrut }: DegerlemeTalepDetaySatiri): string =>
  [ZeminID, TarifeAdi, ZeminBrut && `${roundedArea(ZeminBrut)} m²`].filter(Boolean).join(', ');

/** The server gets the whole row back, but doesn't know `Tasinmazlar`. JSON leaves it out. */
export const asSent = (request: DegerlemeTalepSatiri): DegerlemeTalepSatiri => ({
  ...request,
  Tasinmazlar: undefined,
});

const rounded = (row: DegerlemeTalepDetaySatiri): DegerlemeTalepDetaySatiri => ({
  ...row,
  ZeminBrut: roundedArea(row.ZeminBrut),
  ZeminNet: roundedArea(row.ZeminNet),
});

const propertyRow = (row: DegerlemeTalepKaydi) => ({
  ID: row.DegerlemeTalepDetayID,
  BasvuruId: row.DegerlemeTalepBasvuruId,
  DegerlemeTalepNo: row.DegerlemeTalepNo,
  ZeminID: row.ZeminID,
  ZeminHisseID: row.ZeminHisseID,
  GrupAdi: row.GrupAdi,
  TarifeAdi: row.TarifeAdi,
  ZeminBrut: row.ZeminBrut,
  ZeminNet: row.ZeminNet,
  DegerlemeciID: row.DegerlemeciKullaniciID,
  Aciklama: row.Aciklama,
  Durum: '',
});

const requestRow = (row: DegerlemeTalepKaydi) => ({
  BasvuruID: row.DegerlemeTalepBasvuruId,
  DegerlemeTalepNo: row.DegerlemeTalepNo,
  Kurum: row.Kurum,
  KurumId: row.KurumId,
  TCKN: row.TCKN,
  Adi: row.Adi,
  SoyAdi: row.SoyAdi,
  SabitTelefon: row.SabitTelefon,
  GSM: row.GSM,
  ePosta: row.ePosta,
  Adres: row.Adres,
  HatvoxMi: row.HatvoxMi,
  VKN: row.VKN,
  Mersis: row.Mersis,
  NoterAdi: row.NoterAdi,
  VekaletTarihi: row.VekaletTarihi,
  YevmiyeNumarasi: row.YevmiyeNumarasi,
  Aciklama: row.Aciklama,
  DegerlemeTalepNoktasi: row.DegerlemeTalepNoktasi,
  DegerlemeTalepTip: row.DegerlemeTalepTip,
  MalikID: row.MalikID,
  MalikTCKN: row.MalikTCKN,
  Malik: [row.MalikAdi, row.MalikSoyAdi].join(' '),
  MalikAdi: row.MalikAdi,
  MalikSoyAdi: row.MalikSoyAdi,
  MalikSabitTelefon: row.MalikSabitTelefon,
  MalikGSM: row.MalikGSM,
  MalikePosta: row.MalikePosta,
  MalikAdres: row.MalikAdres,
  MalikTip: row.MalikTip,
  Durumu: row.Durum,
  ETahsilatNo: row.eTahsilatNo,
  DegerlemeTalepTarihi: row.DegerlemeTalepTarihi
    ? new Date(row.DegerlemeTalepTarihi).toLocaleString('tr-TR')
    : '',
  OlusturulanBelgeId: row.OlusturulanBelgeId,
  DegerlemeTalepDetayList: [] as DegerlemeTalepDetaySatiri[],
  /** Only for the list. */
  Tasinmazlar: undefined as string | undefined,
});
