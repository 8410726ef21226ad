/** What a deployment decides. In development everything leads back to the development server. */
export interface Settings {
  /** Where the server is, without a slash at the end. */
  readonly apihost: string;
  /** Where anyone can open the public site: printed on documents and in their QR codes. Empty: the address of the page. */
  readonly publicAddress: string;
  /** Passphrase that the map proxy shares with the application. */
  readonly mapPassphrase: string;
  /** Address of a map tile, with {z}, {x} and {y}. */
  readonly mapTiles: string;
  /** The credit that the terms of those tiles ask for, as plain text. It stands on every map, also in print. */
  readonly mapCredit: string;
  /** Paying a fee at the e-government kiosk. */
  readonly feePaymentPage: string;
  /** Paying a title deed fee at the revenue administration. */
  readonly deedTaxPage: string;
  /** The public page that shows a parcel, opened by the QR code of a title deed. It ends with a slash. */
  readonly parcelQueryPage: string;
  /** Where appraisers pay their association. */
  readonly appraiserPaymentPage: string;
  /** The owner reference, of nine digits, that the registry expects with every share of a seizure. */
  readonly hacizMalikRef: number;
}

/** Put in by the build: `ng build --define 'MORVELA_SETTINGS={"apihost":"https://…"}'` */
declare const MORVELA_SETTINGS: Partial<Settings> | undefined;

const given = MORVELA_SETTINGS ?? {};
// With an empty address, every request would ask for one of the page's own files.
const apihost =
  given.apihost === undefined || given.apihost === '' ? location.origin : given.apihost;

export const settings: Settings = {
  publicAddress: '',
  mapPassphrase: 'Morvela-10',
  mapTiles: `${apihost}/harita/{z}/{x}/{y}.png`,
  // The development server's credit must not stand on somebody else's tiles.
  mapCredit: given.mapTiles ? '' : '© Morvela örnek haritası',
  feePaymentPage: `${apihost}/disari/harc-odeme`,
  deedTaxPage: `${apihost}/disari/tapu-harci`,
  parcelQueryPage: `${apihost}/disari/parsel-sorgu/`,
  appraiserPaymentPage: `${apihost}/disari/birlik-odeme`,
  hacizMalikRef: 100_000_001,
  ...given,
  apihost,
};
