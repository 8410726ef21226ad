import { map, Observable } from 'rxjs';
import { GenelService } from '../../../../core/api/genel.service';
import { rowsIn } from '../../../../core/api/readable';
import { Id } from '../../../../core/api/records';
import { BeyanIslemiKaydi, HacizIslemiKaydi } from '../../../../core/api/records-institutions';
import { MessageService } from '../../../../core/messages/message.service';
import { saysNo, unlessRefused } from '../../../../core/messages/unless-refused';
import { ListeKolonu, ListeSecimKutusu } from '../../../../shared/liste/descriptors';
import { Archived } from '../operation-documents';
import { dayFirst } from '../records';

export interface OperationRow extends Archived {
  ID: Id;
  TalepBelgeID: Id | null;
}

/** What differs between the list of seizures and that of declarations. */
export interface OperationList<Row extends OperationRow> {
  icerikKod: string;
  searchPlaceholder: string;
  noRecordMessage: string;
  printDataTableBaslik: string;
  /** What the rows are, where they don't say it themselves. */
  restrictedTo?: string[];
  /** `printed` is the column's heading on paper. */
  columns: (ListeKolonu & { key: keyof Row & string; printed: string })[];
  letter: { column: string; button: string; missing: string };
  /** Makes new ones for each visit, because app-liste writes the choice into them. */
  selectBoxes(): ListeSecimKutusu[];
  /** `chosen` holds the selects' choices, in their order. */
  load(
    genel: GenelService,
    messages: MessageService,
    searchText: string,
    chosen: Id[],
  ): Observable<Row[]>;
}

const getHacizIslemleri: OperationList<HacizIslemiKaydi>['load'] = (
  genel,
  messages,
  searchText,
  [islemTipi = 0, hacizTipi = 0],
) =>
  genel
    .HacizIslemiSorgula({
      islemTipi,
      hacizTipi,
      YevmiyeNumarasi: ['', ' '].includes(searchText) ? null : searchText,
    })
    .pipe(
      // Without a list the rows stay as they are.
      unlessRefused(messages, ({ result }) => !result),
      map(({ result = [] }) =>
        result
          .filter(({ BasvuruID }) => (BasvuruID ?? null) !== null)
          .map((row) => ({
            ...row,
            YevmiyeTarihi: dayFirst(row.YevmiyeTarihi),
          })),
      ),
    );

export const seizures: OperationList<HacizIslemiKaydi> = {
  icerikKod: 'hacizTakip',
  searchPlaceholder: 'app_takip_ts_1',
  noRecordMessage: 'app_takip_ts_23',
  printDataTableBaslik: 'Haciz Takip İşlemleri',
  columns: [
    { key: 'HacizTip', value: 'app_takip_ts_2', printed: 'Haciz Tipi' },
    { key: 'IslemTip', value: 'app_takip_ts_3', printed: 'İşlem Tipi', names: true },
    { key: 'BorcluAdi', value: 'app_takip_ts_4', printed: 'Borçlu', maxLength: 30, names: true },
    { key: 'TapuMudurluguAdi', value: 'app_takip_ts_5', printed: 'Tapu Müdürlüğü' },
    { key: 'YevmiyeTarihi', value: 'app_takip_ts_6', printed: 'Yevmiye Tarihi' },
    { key: 'YevmiyeNumarasi', value: 'app_takip_ts_7', printed: 'Yevmiye Numarasi', names: true },
  ],
  letter: { column: 'app_takip_ts_8', button: 'app_takip_ts_11', missing: 'app_takip_ts_24' },
  selectBoxes: () => [
    {
      id: 0,
      placeholder: 'app_takip_ts_18',
      modelValue: 0,
      items: [
        { key: 0, value: 'app_takip_ts_15', all: true },
        { key: 'Tesis', value: 'app_takip_ts_16' },
        { key: 'Terkin', value: 'app_takip_ts_17' },
      ],
    },
    {
      id: 1,
      placeholder: 'app_takip_ts_22',
      modelValue: 0,
      items: [
        { key: 0, value: 'app_takip_ts_19', all: true },
        { key: 'Kamu_Haczi', value: 'app_takip_ts_20' },
        { key: 'IYM_Kamu_Haczi', value: 'app_takip_ts_21' },
        { key: 'Ihtiyati_Haciz', value: 'Ihtiyati Haciz' },
      ],
    },
  ],
  load: getHacizIslemleri,
};

type DeclarationRow = BeyanIslemiKaydi & { YevmiyeYili?: number };

const onGetData: OperationList<DeclarationRow>['load'] = (genel, messages, aramaMetni) =>
  genel.BeyanIslemiSorgula({ aramaMetni }).pipe(
    unlessRefused(messages, saysNo),
    map(({ result }) =>
      rowsIn(result).map((row) => ({
        ...row,
        YevmiyeYili: new Date(row.YevmiyeTarihi ?? NaN).getFullYear() || undefined,
      })),
    ),
  );

export const declarations: OperationList<DeclarationRow> = {
  icerikKod: 'katilimBeyanTakip',
  searchPlaceholder: 'app_liste_ts_1',
  noRecordMessage: 'app_beyan_yapilan_islemler_ts_9',
  printDataTableBaslik: 'Katilim Beyan Takibi',
  restrictedTo: ['app_beyan_yapilan_islemler_ts_10'],
  columns: [
    {
      key: 'YevmiyeYili',
      value: 'app_beyan_yapilan_islemler_ts_1',
      printed: 'Yevmiye Yılı',
      names: true,
    },
    {
      key: 'YevmiyeNumarasi',
      value: 'app_beyan_yapilan_islemler_ts_2',
      printed: 'Yevmiye Numarası',
      names: true,
    },
    {
      key: 'AlacakliKurumAdi',
      value: 'app_beyan_yapilan_islemler_ts_3',
      printed: 'Alacaklı Kurum',
      maxLength: 30,
    },
    {
      key: 'TapuMudurluguAdi',
      value: 'app_beyan_yapilan_islemler_ts_4',
      printed: 'Tapu Müdürlüğü',
      names: true,
    },
  ],
  letter: {
    column: 'app_beyan_yapilan_islemler_ts_5',
    button: 'app_beyan_yapilan_islemler_ts_7',
    missing: 'app_beyan_yapilan_islemler_ts_8',
  },
  selectBoxes: () => [],
  load: onGetData,
};
