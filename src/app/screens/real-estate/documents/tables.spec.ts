import { printBody } from './tables';

// The PDF builder throws on a row with too few cells.
it('prints one cell under each heading, with 0 as it is and nothing for a missing value', () => {
  const centred = (text: unknown) => ({ text, alignment: 'center' });
  expect(printBody(['Ada', 'Parsel'], [[0, null, 'spare'], [5]], (row) => row)).toEqual([
    ['Ada', 'Parsel'].map((text) => ({ ...centred(text), fillColor: '#dddddd' })),
    [centred(0), centred('')],
    [centred(5), centred('')],
  ]);
});
