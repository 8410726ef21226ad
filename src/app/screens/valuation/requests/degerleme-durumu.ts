/** Statuses travel and are compared as texts. The status select lists them in this order. */
export const DegerlemeDurumu = {
  /** Only a choice of the select, never the status of a request. */
  Hepsi: 'Hepsi',
  Yeni: 'Yeni',
  OdemeBekliyor: 'Ödeme Bekliyor',
  Hazirlaniyor: 'Hazırlanıyor',
  Ertelendi: 'Ertelendi',
  Tamamlandi: 'Tamamlandı',
  ItirazDegerlendiriliyor: 'İtiraz Değerlendiriliyor',
  Iptal: 'İptal',
  EkOdemeBekliyor: 'Ek Ödeme Bekliyor',
} as const;
