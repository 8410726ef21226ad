// Where the values of a deed stand on its form, in points. The pictures are made from the drawings
// in drawings/, whose boxes must move with these numbers.

export interface TableGeometry {
  /** From the page's left margin, and from the table before. */
  margin: [left: number, top: number];
  widths: number[];
  /** The least height of each row. */
  heights: number[];
}

export interface DeedForm {
  /** The picture of the first page, and that of later pages. */
  pictures: [first: string, later: string];
  /** `tops` are the distances of each row's values from the top of that row. */
  place: TableGeometry & { tops: number[] };
  unit?: TableGeometry & { tops: number[] };
  /** The first page holds as many owners as this table has rows. */
  owners: TableGeometry;
  registration: TableGeometry & { qrTop: number; issueTop: number };
}

/** For an independent unit of a building. */
export const redForm: DeedForm = {
  pictures: ['tapu-senedi-kirmizi.png', 'tapu-senedi-kirmizi-bos.png'],
  place: {
    margin: [81, 205],
    widths: [130, 130],
    heights: [15, 15, 15, 15, 17, 22],
    tops: [4, 4, 4, 5, 6, 8],
  },
  unit: { margin: [82, 12], widths: [125, 125, 125], heights: [32, 34], tops: [15, 20] },
  owners: { margin: [84, 27], widths: [190, 190], heights: [10, 10, 10, 10, 10] },
  registration: {
    margin: [81, 22],
    widths: [125, 125, 125],
    heights: [48, 57],
    qrTop: 0,
    issueTop: 6,
  },
};

/** For a main real estate, such as a parcel. */
export const blueForm: DeedForm = {
  pictures: ['tapu-senedi-mavi.png', 'tapu-senedi-mavi-bos.png'],
  place: {
    margin: [81, 205],
    widths: [125, 125],
    heights: [14, 14, 14, 14, 13, 14, 19],
    tops: [1, 1, 1, 1, 1, 1, 1],
  },
  owners: { margin: [84, 30], widths: [185, 185], heights: [11, 11, 11, 11, 11, 11, 11, 11] },
  registration: {
    margin: [81, 18],
    widths: [120, 120, 120],
    heights: [47, 66],
    qrTop: 20,
    issueTop: 13,
  },
};
