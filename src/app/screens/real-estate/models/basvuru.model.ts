import { Id } from '../../../core/api/records';
import { KullaniciBasvurusu } from '../../../core/api/records-applications';

/** The states of an application. */
export const BasvuruDurumKodu = {
  received: 10,
  inProgress: 11,
  cancellable: 20,
  applicationCancelled: 30,
  completed: 32,
  processCancelled: 33,
} as const;

/** In these states an application takes further documents, and its fees can be paid. */
export const openStates: readonly number[] = [
  BasvuruDurumKodu.received,
  BasvuruDurumKodu.inProgress,
];

/** An application as the lists of applications and fees show it. */
export interface BasvuruModel {
  ID: Id;
  EOdemeSeriNo: string | null;
  BasvuruTarihi: string;
  BasvuruId: Id;
  /** A key or a text. */
  Durumu: string;
  IslemTanim: string;
  KurumAdi: string;
  /** "Tapu" or "Kadastro" */
  IslemTipi: string | null;
  DurumKod: number | null;
  /** Goes back to the server with the record. Tracking names its buttons itself. */
  IslemYapTitle: string;
  SiraNo: Id | null;
  /** Came in by the other channel. */
  Lumo?: unknown;
  IslemTipKodu?: string;
  isExpanded?: boolean;
}

/** Requests send the record whole, so a field that the answer left out must not go missing there. */
export function withDefaults(model: BasvuruModel): BasvuruModel {
  const { EOdemeSeriNo = ' ', IslemTipi = null, SiraNo = null } = model as Partial<BasvuruModel>;
  return { ...model, EOdemeSeriNo, IslemTipi, SiraNo };
}

/** An application as the lists of fees get it. */
export const CreateBasvuruModel = (row: KullaniciBasvurusu): BasvuruModel =>
  withDefaults({
    ID: row.ID,
    EOdemeSeriNo: row.EOdemeSeriNo,
    BasvuruTarihi: row.BasvuruTarihi,
    BasvuruId: row.ID,
    Durumu: row._DurumAciklama,
    IslemTanim: row.IslemTanim,
    KurumAdi: officeName(row.KurumAdi),
    IslemTipi: row.IslemTip,
    DurumKod: Number(row._DurumKod),
    IslemYapTitle: actionTitle(row._DurumKod),
    SiraNo: row.SiraNo ?? null,
    Lumo: row.Lumo,
    IslemTipKodu: row.IslemTipKodu,
    isExpanded: false,
  });

/** Users go to a "Tapu Müdürlüğü", whatever the back office calls it. */
export const officeName = (name: string | null | undefined): string =>
  (name ?? '').replace('Tapu Dairesi Başkanlığı', 'Tapu Müdürlüğü');

export const actionTitle = (state: Id): string =>
  openStates.includes(Number(state))
    ? 'app_basvuru_takip_component_ts_28'
    : 'app_basvuru_takip_component_ts_29';
