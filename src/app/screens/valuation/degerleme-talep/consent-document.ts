import type { TableCell, TDocumentDefinitions } from 'pdfmake/interfaces';
import { Estate } from './estate-lists';

const headings = ['İl', 'İlçe', 'Mahalle/Köy', 'Ada', 'Parsel', 'Bağımsız Bölüm-DMH'];

function cellsOf({
  il,
  ilce,
  mahalle,
  ada,
  parsel,
  bbKat,
  bbBlok,
  bbGiris,
  bbNo,
}: Estate): TableCell[] {
  const unit = [bbKat, bbBlok, bbGiris, bbNo].map((part) => part || ' ').join(' ');
  return [il, ilce, mahalle, ada, parsel, unit].map((value) => ({
    text: String(value ?? ''),
    fontSize: 10,
    border: [false, false, false, false],
  }));
}

/** The form by which an owner lets an appraiser ask for the valuation. It is signed by hand. */
export const degerlemeTalepBeyanFormuOlustur = (
  estates: readonly Estate[],
): TDocumentDefinitions => ({
  content: [
    { text: 'Taşınmaz Değerleme Talebi Beyan Onay Formu', style: 'header' },
    {
      text: 'Maliki/Yetkilisi/Temsilcisi bulunduğum, aşağıda tanımlayıcı bilgileri yer alan taşınmazın/taşınmazların değerleme talebinin Morvela Sistemi Taşınmaz Değerleme Portalı üzerinden tarafınızdan değerleme başvurusunun yapılmasını talep ederim.',
      style: 'subheader',
    },
    {
      style: 'tableExample',
      table: {
        widths: headings.map(() => '*'),
        body: [
          headings.map((text) => ({ text, fontSize: 10, bold: true })),
          ...estates.map(cellsOf),
        ],
      },
    },
    { text: 'Maliki/Yetkili/Temsilci', style: 'imza' },
    { text: 'Ad/Soyad', style: 'imza2' },
  ],
  images: { veno_img: '', morvela_img: '' },
  styles: {
    header: { fontSize: 13, bold: true, alignment: 'center', margin: [0, 0, 0, 10] },
    subheader: { fontSize: 10, margin: [0, 10, 0, 5] },
    tableExample: { alignment: 'center', margin: [0, 5, 0, 0] },
    imza: { fontSize: 11, alignment: 'right', margin: [0, 50, 0, 0] },
    imza2: { fontSize: 11, alignment: 'right', margin: [0, 10, 30, 0] },
  },
});
