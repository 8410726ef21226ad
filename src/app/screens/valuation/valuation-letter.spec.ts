import { estatesByPlace, LetterEstate, valuationLetter } from './valuation-letter';

const party = { number: '90000010178', name: 'Elif Sarıdal', gsm: null, email: null };
const written = (estates: LetterEstate[], isLegalPerson = false) =>
  JSON.stringify(
    valuationLetter({
      islemAdi: 'Değerleme Talebi',
      applicant: party,
      owner: { ...party, isLegalPerson },
      signer: null,
      estates: estatesByPlace(estates),
    }).content,
  );

describe('the valuation letter', () => {
  afterEach(() => vi.useRealTimers());

  it('speaks of one real estate, with the date in two digits and block 0 for a missing one', () => {
    vi.setSystemTime(new Date(2024, 2, 5, 23, 30));
    const letter = written([{ il: 'Muğla', ilce: null, mahalle: 'Sığlalı', ada: null, parsel: 7 }]);
    expect(letter).toContain('"Tarih: 05-03-2024"');
    expect(letter).toContain('taşınmazı bildirilen kayıt üzerine');
    expect(letter).toContain('["1","Muğla /  / Sığlalı","0 / 7","",""]');
    expect(letter).not.toContain('Kurum Adı');
  });

  it('numbers several rows, and names a legal person as one', () => {
    const letter = written([{ parsel: 4 }, { parsel: 5 }], true);
    expect(letter).toContain('taşınmazları bildirilen kayıtlar üzerine');
    expect(letter).toContain('["1"," /  / ","0 / 4","",""],["2"," /  / ","0 / 5","",""]');
    expect(letter).toMatch(/Tc Kimlik No.*Vergi Kimlik No.*Kurum Adı/);
  });
});
