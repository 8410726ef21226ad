/** The columns of the list of project documents, wherever an appraiser opens it. */
export const projectHeadings = {
  Duzenleyen: 'app_tasinmaz_sorgula_ts_19',
  BelgeTip: 'app_tasinmaz_sorgula_ts_20',
  BelgeTarih: 'app_tasinmaz_sorgula_ts_21',
  BelgeSayi: 'app_tasinmaz_sorgula_ts_22',
  BelgeKonu: 'app_tasinmaz_sorgula_ts_23',
  BelgeAciklama: 'app_tasinmaz_sorgula_ts_24',
  ProjeGoster: 'app_tasinmaz_sorgula_ts_25',
};
