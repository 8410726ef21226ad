/*
 * Turns polygons into RGB pixels in memory and hands them to the PNG encoder. Everything is drawn
 * by `fill`, which works row by row: it adds up how much of each pixel the shape covers, then
 * mixes the colour in by that share. A line is a series of filled rectangles. Shapes change the
 * same pixels as they come, so a later one paints over an earlier one.
 */
import { png } from './png.ts';

export type Point = readonly [x: number, y: number];
export type Colour = readonly [red: number, green: number, blue: number];

/** Each row of pixels is sampled this many times to smooth the edges. */
const looks = 4;

/** A picture in colour, drawn shape by shape. Shapes may reach beyond it. */
export class Drawing {
  private readonly pixels: Uint8Array;
  /**
   * Coverage of the current row only, from 0 to about 1 for each column. `fill` reuses it, so it
   * must clear the columns it touches before each row.
   */
  private readonly cover: Float32Array;
  private readonly width: number;
  private readonly height: number;

  constructor(width: number, height: number, ground: Colour) {
    this.width = width;
    this.height = height;
    this.cover = new Float32Array(width);
    this.pixels = new Uint8Array(width * height * 3).map((_, place) => ground[place % 3] ?? 0);
  }

  fill(shape: readonly Point[], colour: Colour): void {
    const [left, right] = within(
      shape.map(([x]) => x),
      this.width,
    );
    const [top, bottom] = within(
      shape.map(([, y]) => y),
      this.height,
    );
    // A shape beside the picture ends here: with width 10 and x from 12 to 15, left is 12 and
    // right is 9. An empty shape gives Infinity and -Infinity, and ends here too.
    if (left > right) return;
    for (let row = top; row <= bottom; row++) {
      this.cover.fill(0, left, right + 1);
      for (let look = 0; look < looks; look++) {
        // Samples lie in the middle of each quarter: row 3 is cut at 3.125, 3.375, 3.625 and
        // 3.875.
        const edges = crossings(shape, row + (look + 0.5) / looks);
        // Sorted crossings enter and leave the shape in turn, so the spans between pairs are
        // inside. Where an outline overlaps itself twice, the overlap stays unfilled.
        for (let place = 0; place + 1 < edges.length; place += 2) {
          this.coverBetween(edges[place] ?? 0, edges[place + 1] ?? 0);
        }
      }
      for (let column = left; column <= right; column++) this.blend(row, column, colour);
    }
  }

  line(points: readonly Point[], width: number, colour: Colour): void {
    points.slice(1).forEach(([x2, y2], place) => {
      // The loop skips the first point, so `place` in the full list is the segment's start.
      const [x1, y1] = points[place] ?? [x2, y2];
      // Two equal points have length 0. Dividing by 1 instead gives a rectangle without area
      // rather than NaN.
      const length = Math.hypot(x2 - x1, y2 - y1) || 1;
      // Half the width, split into x and y. From (0, 0) to (10, 0) with width 2, `along` is 1 and
      // `across` is 0, so the corners are (-1, 1), (11, 1), (11, -1) and (-1, -1).
      const [along, across] = [
        ((x2 - x1) / length) * (width / 2),
        ((y2 - y1) / length) * (width / 2),
      ];
      // Extend each segment a little, or gaps show at the corners.
      this.fill(
        [
          [x1 - along - across, y1 - across + along],
          [x2 + along - across, y2 + across + along],
          [x2 + along + across, y2 + across - along],
          [x1 - along + across, y1 - across - along],
        ],
        colour,
      );
    });
  }

  png(): Buffer {
    return png(this.width, this.height, this.pixels);
  }

  /**
   * Adds one sample's share to each column of the span. From 2.25 to 4.5, columns 2, 3 and 4 are
   * covered by 0.75, 1 and 0.5, and a quarter of each is added.
   */
  private coverBetween(from: number, to: number): void {
    const last = Math.min(this.width - 1, Math.floor(to));
    for (let column = Math.max(0, Math.floor(from)); column <= last; column++) {
      const part = Math.min(to, column + 1) - Math.max(from, column);
      this.cover[column] = (this.cover[column] ?? 0) + part / looks;
    }
  }

  private blend(row: number, column: number, colour: Colour): void {
    const part = this.cover[column] ?? 0;
    const place = (row * this.width + column) * 3;
    // Moves each tone towards the colour by the covered share: 200 towards 0 with a share of 0.25
    // becomes 150. An uncovered pixel is skipped.
    for (let tone = 0; part && tone < 3; tone++) {
      const before = this.pixels[place + tone] ?? 0;
      this.pixels[place + tone] = Math.round(before + ((colour[tone] ?? 0) - before) * part);
    }
  }
}

/** The first and the last pixel that a shape touches. */
const within = (numbers: number[], size: number): [number, number] => [
  Math.max(0, Math.floor(Math.min(...numbers))),
  Math.min(size - 1, Math.floor(Math.max(...numbers))),
];

/** Returns the x positions where the horizontal line at `y` crosses the shape's outline. */
function crossings(shape: readonly Point[], y: number): number[] {
  const found: number[] = [];
  // Starting from the last point closes the outline, so callers need not repeat the first point.
  let [x1, y1] = shape.at(-1) ?? [0, 0];
  for (const [x2, y2] of shape) {
    // A corner exactly at `y` counts as above it, so an outline passing through it is found once
    // and the crossings stay even in number. A horizontal edge has both ends on one side, which
    // also rules out a division by zero.
    if (y1 <= y !== y2 <= y) found.push(x1 + ((y - y1) * (x2 - x1)) / (y2 - y1));
    [x1, y1] = [x2, y2];
  }
  return found.sort((a, b) => a - b);
}
