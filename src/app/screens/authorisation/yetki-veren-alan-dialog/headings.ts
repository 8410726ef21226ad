/** The headings above the four values that describe the other party. Keys or fixed texts. */
export interface PersonHeadings {
  BaslikTC: string;
  BaslikAd: string;
  BaslikSoyad: string;
  BaslikTelefon: string;
  /** For an estate agent the server sends the firm as the name and its address as the surname. */
  isAgent?: true;
}

export const grantor: PersonHeadings = {
  BaslikTC: 'app_ortak_yetki_veren_alan_dialog_ts_1',
  BaslikAd: 'app_ortak_yetki_veren_alan_dialog_ts_2',
  BaslikSoyad: 'app_ortak_yetki_veren_alan_dialog_ts_3',
  BaslikTelefon: 'app_ortak_yetki_veren_alan_dialog_ts_4',
};

export const grantee: PersonHeadings = {
  BaslikTC: 'app_ortak_yetki_veren_alan_dialog_ts_5',
  BaslikAd: 'app_ortak_yetki_veren_alan_dialog_ts_6',
  BaslikSoyad: 'app_ortak_yetki_veren_alan_dialog_ts_7',
  BaslikTelefon: 'app_ortak_yetki_veren_alan_dialog_ts_8',
};

export const authorisedAgent: PersonHeadings = {
  BaslikTC: 'Emlakçı T.C.Kimlik No',
  BaslikAd: 'app_ortak_yetki_veren_alan_dialog_ts_14',
  BaslikSoyad: 'Yetkili Emlakçı Adres Bilgisi',
  BaslikTelefon: 'app_ortak_yetki_veren_alan_dialog_ts_16',
  isAgent: true,
};

export const requestingAgent: PersonHeadings = {
  BaslikTC: 'Emlakçı T.C.Kimlik No',
  BaslikAd: 'Emlakçı',
  BaslikSoyad: 'Emlakçı Adres Bilgisi',
  BaslikTelefon: 'Emlakçı Telefon Numarası',
  isAgent: true,
};

/** The headings of the dates and rights are the same for every party. */
export const terms = {
  BaslikYetkiBaslangic: 'app_ortak_yetki_veren_alan_dialog_ts_9',
  BaslikYetkiBitis: 'app_ortak_yetki_veren_alan_dialog_ts_10',
  BaslikTakdiyat: 'app_ortak_yetki_veren_alan_dialog_ts_11',
  BaslikBasvuru: 'app_ortak_yetki_veren_alan_dialog_ts_12',
};
