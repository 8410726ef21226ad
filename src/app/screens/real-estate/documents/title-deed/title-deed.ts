/*
 * Turns a deed into a pdfmake definition that prints only values, at the places the form's
 * geometry sets. Tables follow each other in the page flow, so their order and heights decide
 * where each value lands. Owners beyond the rows of the first page go on to pages of their own,
 * and the verification sentence closes the document.
 */
import type { Content, Style, TDocumentDefinitions } from 'pdfmake/interfaces';
import { shortDate, verificationSentence } from '../document-texts';
import { across } from '../tables';
import type { DeedForm, TableGeometry } from './deed-forms';
import type { Deed } from './deed-values';
import { borderless, formTable } from './form-table';

const ownersOnLaterPage = 35;

/**
 * Lays a deed over the two pictures of its form, given as data addresses. The viewer makes them
 * the pages' backgrounds, as it does for a stored deed.
 */
export function titleDeed(
  deed: Deed,
  [backgroundImage, blankBackground]: readonly [string, string],
  code: string,
): TDocumentDefinitions {
  // `firstPage` takes one owner for each row height of the form and the slice starts at that same
  // number, so no owner is dropped or printed twice.
  return {
    content: [
      ...firstPage(deed),
      ...laterPages(deed.owners.slice(deed.form.owners.heights.length)),
      borderless('tabloTescil', {
        widths: [400],
        heights: [50],
        body: [
          [{ text: verificationSentence(code), style: 'tabloIcerik', margin: [0, -18, 0, 0] }],
        ],
      }),
    ],
    images: { barcode_img: '', backgroundImage, blankBackground },
    styles: stylesOf(deed.form),
  };
}

function firstPage(deed: Deed): Content[] {
  const { place, unit, owners } = deed.form;
  // Rows without an owner get a blank, so the table keeps its full height and the registration
  // table below stays in place.
  const ownerRows = owners.heights.map((_, row) => [deed.owners[row] ?? ' ']);
  // With a top of 4, a value that needs more room may start at 2 before its font size is reduced.
  const besideCaption = (top = 0) => ({ left: 55, top, rise: top / 2 });
  const belowCaption = (top = 0) => ({ left: 20, top });
  return [
    formTable('tabloTasinmaz', place, deed.place, (row) => besideCaption(place.tops[row])),
    ...(unit
      ? [formTable('tabloBagimsiz', unit, deed.unit, (row) => belowCaption(unit.tops[row]))]
      : []),
    formTable('tabloMalik', owners, ownerRows, () => ({ left: 0, top: 0, fontSize: 8 })),
    registrationTable(deed),
  ];
}

function registrationTable({ form: { registration }, estate, journal }: Deed): Content {
  const { qrTop, issueTop } = registration;
  // The date is that of the moment the document is built, not one taken from the deed.
  const issued = `Veriliş Tarihi: ${shortDate(new Date())} Morvela Sistemi Üzerinden Üretilmiştir. Resmi Belgedir.`;
  const table = formTable(
    'tabloTescil',
    registration,
    [
      [estate, 'Tapu Senedi', ' '],
      [
        { image: 'barcode_img', width: 48, height: 48, margin: [-4, qrTop, 0, 0] },
        journal,
        { text: issued, style: 'tabloIcerik', margin: [0, issueTop, 0, 0] },
      ],
    ],
    () => ({ left: 0, top: 20 }),
  );
  // The cells inherit the alignment from the table node.
  return { ...table, alignment: 'center' };
}

/**
 * Calls itself with the owners left over until none remain: 36 owners give a page of 35 and a page
 * of 1.
 */
function laterPages(owners: string[]): Content[] {
  if (!owners.length) return [];
  const table = borderless('tabloMalik2', {
    widths: [190, 190],
    headerRows: 1,
    body: [
      ['Adı Soyadı/Baba Adı', 'Hissesi'].map((text) => ({
        text,
        bold: true,
        fontSize: 10,
        alignment: 'center',
      })),
      ...owners.slice(0, ownersOnLaterPage).map((text) => across(2, { text, fontSize: 8 })),
    ],
  });
  return [{ ...table, pageBreak: 'before' }, ...laterPages(owners.slice(ownersOnLaterPage))];
}

function stylesOf({ place, unit, owners, registration }: DeedForm): Record<string, Style> {
  // The form gives only the left and top margin; pdfmake's list of four also wants right and
  // bottom.
  const moved = ({ margin }: TableGeometry): Style => ({ margin: [...margin, 0, 0] });
  // `tabloTescil` serves both the registration table and the verification sentence, so a changed
  // registration margin moves both. Without a unit its style is left out, as its table is in
  // `firstPage`.
  return {
    tabloIcerik: { fontSize: 10 },
    tabloTasinmaz: moved(place),
    ...(unit && { tabloBagimsiz: moved(unit) }),
    tabloMalik: moved(owners),
    tabloTescil: moved(registration),
    tabloMalik2: { margin: [60, 0, 0, 0] },
  };
}
