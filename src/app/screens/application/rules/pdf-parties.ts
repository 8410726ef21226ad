import { shareOf } from '../../real-estate/documents/owner-summary';
import { Draft, SavedParty } from './draft';
import { columns, halves, pair } from './pdf-blocks';
import { Share } from './share';

/** One table for each party entry that has something to print. */
export function tarafCardOlustur({ islem, parties, user }: Draft): object[] {
  return parties.flatMap((party): object[] => {
    if (islem.tasinmazsecimsekli === 1 && party.item) {
      const { TarafSecimi } = party;
      const namesOwner = TarafSecimi === '11' || (TarafSecimi === '20' && user.Portal === 'Sirket');
      return [olusturPdfTarafTablo(party, party.item, namesOwner)];
    }
    return party.formData.length ? [olusturPdfTarafTabloTasinmazSecimYok(party)] : [];
  });
}

const table = (...cells: object[]) => ({
  style: 'tableTarafStyle',
  table: { widths: [505], body: cells.map((cell) => [cell]) },
});

const olusturPdfTarafTabloTasinmazSecimYok = ({ formData }: SavedParty) => ({
  margin: [0, 20, 0, 0],
  ...table(halves(formData)),
});

const olusturPdfTarafTablo = ({ formData }: SavedParty, share: Share, namesOwner: boolean) =>
  table(
    columns(placeOf(share), figuresOf(share)),
    columns(shown('MALİK BİLGİSİ', namesOwner ? share.malikOzetBilgi : null)),
    halves(formData),
  );

const shown = (caption: string, value: string | number | null, layout?: object) =>
  pair(caption, value || '', layout);

const placeOf = (share: Share) => [
  ...shown('İL', share.il),
  ...shown('MAHALLE', share.mahalle),
  columns(shown('ADA', share.ada), shown('PARSEL', share.parsel)),
  columns(
    shown('KAT', share.bbKat),
    shown('BLOK', share.bbBlok),
    shown('GİRİŞ', share.bbGiris),
    shown('B.B. NO', share.bbNo),
  ),
];

function figuresOf(share: Share) {
  const area = Number(share.AltTasinmaz ? share.AltTasinmaz.Yuzolcum : share.yuzolcum);
  // The row's other figures are the unit's part of the land. Few rows have the owner's as numbers.
  const { Pay, Payda, malikOzetBilgi } = share;
  const ratio = Pay && Payda ? [Pay, Payda] : (shareOf(malikOzetBilgi) ?? []);
  return [
    columns(
      shown('İLÇE', share.ilce),
      shown('ZEMİN SİSTEM NO', share.zeminHisseId, { alignment: 'right', margin: [0, 0, 10, 0] }),
    ),
    ...shown('NİTELİK', share.nitelik),
    columns(
      shown('YÜZOLÇÜM', area ? area.toFixed(2) : ''),
      shown('HİSSE ORANI', ratio.join(' \\ ')),
    ),
  ];
}
