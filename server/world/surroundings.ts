/*
 * Surrounds the register's parcels with made-up streets, blocks and plots that come out the same
 * each time. Outlines are projected to flat metres and grouped by neighbourhood, then by block,
 * and each neighbourhood becomes a `Place` whose grid copies the angle and size of its largest
 * block. The filler is built when `blocks` is first read, and `roadsBetween` joins the centres.
 * Variation comes from hashing positions through `chance`, so no seed or state has to be kept.
 */
import type { Point } from '../drawing.ts';
import type { World } from './world.ts';

/** Points are in Web Mercator metres, whose scale changes with the latitude. */
export type Ring = Point[];

export interface Plot {
  ring: Ring;
  use: 'field' | 'garden' | 'house' | 'park';
}

/** A block is the land between four streets. */
export interface Block {
  /** The outline along the middle of the surrounding streets. */
  site: Ring;
  /** The outline without the streets. */
  land: Ring;
  plots: Plot[];
}

const radius = 6_378_137;

/**
 * Longitude comes first and grows evenly: 180 degrees give π × radius, about 20,037,508. Latitude
 * is stretched towards the poles, where the value grows without bound, so it must stay short of 90
 * degrees.
 */
export const flat = ([longitude, latitude]: Point): Point => [
  (longitude * Math.PI * radius) / 180,
  Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360)) * radius,
];

/** Returns a repeatable pseudo-random number from 0 to 1, so that neighbouring tiles match. */
export function chance(...numbers: number[]): number {
  let mixed = 7;
  for (const number of numbers) {
    // Inputs count as whole numbers: 3.2 and 3.4 give the same result. Pass metres or indexes, not
    // fractions.
    mixed = Math.imul(mixed ^ Math.round(number), 0x5bd1e995);
    mixed ^= mixed >>> 15;
  }
  // `>>> 0` makes the signed product unsigned, so the result can be 0 but stays below 1.
  return (Math.imul(mixed, 0x2c1b3c6d) >>> 0) / 2 ** 32;
}

export function placesOf(world: World): Place[] {
  const estates = new Map(world.table('estates').map((estate) => [estate.id, estate]));
  const parcels = world.table('outlines').map(({ tasinmazId, sinir }) => {
    // An outline without a matching estate becomes a field, grouped with others that have no
    // neighbourhood.
    const { mahalleId, ada, nitelik = '' } = estates.get(tasinmazId) ?? {};
    return { mahalleId, ada, ring: sinir.map(flat), use: useOf(nitelik) };
  });
  // Grouping by neighbourhood first keeps equal block numbers in two neighbourhoods apart.
  return Array.from(Map.groupBy(parcels, ({ mahalleId }) => mahalleId).values(), (own) => {
    return new Place(Array.from(Map.groupBy(own, ({ ada }) => ada).values()));
  });
}

/** Connects all places with as few roads as possible. */
export function roadsBetween(places: Place[]): Ring[] {
  const roads: Ring[] = [];
  const reached = new Set(places.slice(0, 1));
  while (reached.size < places.length) {
    // Takes the shortest way from a reached place to an unreached one. For places at 0, 10 and 12
    // on a line, this joins 0 to 10 and then 10 to 12, never 0 to 12.
    const [next] = Array.from(reached)
      .flatMap((from) => places.filter((to) => !reached.has(to)).map((to) => ({ from, to })))
      .map((way) => ({ ...way, length: distance(way.from.centre, way.to.centre) }))
      .sort((one, other) => one.length - other.length);
    // If the list held one place twice, `reached` could not grow to its length, and the loop would
    // not end without this.
    if (!next) break;
    reached.add(next.to);
    roads.push(road(next.from.centre, next.to.centre));
  }
  return roads;
}

const distance = ([x1, y1]: Point, [x2, y2]: Point): number => Math.hypot(x2 - x1, y2 - y1);

/** Builds a road with a few bends between two points. */
function road([x, y]: Point, to: Point): Ring {
  const [east, north] = [to[0] - x, to[1] - y];
  return Array.from({ length: 33 }, (_, step) => {
    // The sine makes two full waves in 32 steps and is zero at both ends, so the road still meets
    // both points. At step 4 it peaks at 1/40 of the length: 25 metres aside on a road of 1000.
    const [way, bend] = [step / 32, Math.sin((step / 8) * Math.PI) / 40];
    return [x + east * way - north * bend, y + north * way + east * bend];
  });
}

function useOf(description: string): Plot['use'] {
  // The first match wins and case matters. "ev" counts only at the end of the text.
  if (/ev$|bina|apartman|dükkân/.test(description)) return 'house';
  if (/Park|Mera/.test(description)) return 'park';
  return /Arsa|Pazar/.test(description) ? 'garden' : 'field';
}

/**
 * A neighbourhood: the register's parcels, and around them streets and blocks like theirs, which
 * are made up. Both lie in a grid that is turned against the north.
 */
export class Place {
  readonly parcels: Plot[];
  readonly isTown: boolean;
  readonly centre: Point;
  /** The distance from the centre to the outermost blocks. */
  readonly reach: number;

  /**
   * Turning by this angle leads from the map into the grid, and by its negative back. `known` and
   * `middle` are in grid coordinates; `centre` is the middle on the map.
   */
  private readonly angle: number;
  private readonly known: Box[];
  private readonly middle: Point;
  private readonly block: { width: number; height: number; columns: number; rows: number };
  private made?: Block[];

  constructor(known: Plot[][]) {
    this.parcels = known.flat();
    // Largest by number of plots, not by area. Without a starting value, `reduce` needs at least
    // one block.
    const largest = known.reduce((one, other) => (other.length > one.length ? other : one));
    // Must be set before `boxOfBlock` runs, because that reads `this.angle`.
    this.angle = slant(largest.flatMap(({ ring }) => ring));
    const boxOfBlock = (block: Plot[]) =>
      boxOf(block.flatMap(({ ring }) => ring).map((point) => turn(point, this.angle)));
    this.known = known.map(boxOfBlock);
    const { x, y, width, height } = boxOfBlock(largest);
    // The side of a square with the average plot's area. A block of 120 by 60 with 8 plots gives
    // 30, so 4 columns and 2 rows.
    const plot = Math.sqrt((width * height) / largest.length);
    this.block = {
      width,
      height,
      columns: Math.round(width / plot),
      rows: Math.max(1, Math.round(height / plot)),
    };
    this.middle = [x, y];
    this.centre = turn(this.middle, -this.angle);
    this.isTown = height < 110;
    this.reach = this.isTown ? 1000 : 2500;
  }

  get blocks(): Block[] {
    // Later reads return the same array, so callers must not change it.
    return (this.made ??= this.makeBlocks());
  }

  private makeBlocks(): Block[] {
    const { block, reach, isTown } = this;
    // `between` is the gap added to the block's size, and `street` is what `land` loses again. In
    // a town they cancel out; elsewhere the land reaches 58 metres beyond the plots on each side.
    const [between, street] = isTown ? [14, 14] : [130, 14];
    const [width, height] = [block.width + between, block.height + between];
    const blocks: Block[] = [];
    for (let i = -Math.floor(reach / width); i * width <= reach; i++) {
      for (let j = -Math.floor(reach / height); j * height <= reach; j++) {
        // Leave out more blocks towards the edge of the place.
        const distance = Math.hypot(i * width, j * height) / reach;
        // Blocks within half the reach always stay. At three quarters about half of them do, and
        // from the full reach on none.
        if (distance > 0.5 + chance(i, j, reach) / 2) continue;
        const x = this.middle[0] + i * width;
        const y = this.middle[1] + j * height;
        // A register's block centred in this cell keeps its real parcels free of made-up plots;
        // the streets around it remain.
        const isKnown = this.known.some(
          (box) => Math.abs(box.x - x) < width / 2 && Math.abs(box.y - y) < height / 2,
        );
        blocks.push({
          // Overlap a little, or thin lines show between neighbouring blocks.
          site: this.around(x, y, width + 1, height + 1),
          land: this.around(x, y, width - street, height - street),
          plots: isKnown ? [] : this.makePlots(x, y),
        });
      }
    }
    return blocks;
  }

  private makePlots(x: number, y: number): Plot[] {
    const { width, height, columns, rows } = this.block;
    const isPark = chance(x, y) < 0.08;
    const corner = (column: number, row: number): Point => {
      // Depends only on the block and the corner, so neighbouring plots compute the same corner
      // and leave no gap. It shifts a corner by at most 0.08 of a plot.
      const wobble = (way: number) => (chance(x, y, column, row, way) - 0.5) * 0.16;
      return turn(
        [
          x + ((column + wobble(1)) / columns - 0.5) * width,
          y + ((row + wobble(2)) / rows - 0.5) * height,
        ],
        -this.angle,
      );
    };
    return Array.from({ length: columns * rows }, (_, place) => {
      // Plots are numbered row by row: with 4 columns, place 6 is column 2 in row 1.
      const [column, row] = [place % columns, Math.floor(place / columns)];
      const isBuilt = chance(x, y, place) < 0.8;
      return {
        ring: [
          corner(column, row),
          corner(column + 1, row),
          corner(column + 1, row + 1),
          corner(column, row + 1),
        ],
        use: !this.isTown ? 'field' : isPark ? 'park' : isBuilt ? 'house' : 'garden',
      };
    });
  }

  private around(x: number, y: number, width: number, height: number): Ring {
    const [right, top] = [width / 2, height / 2];
    const corners: Ring = [
      [x - right, y - top],
      [x + right, y - top],
      [x + right, y + top],
      [x - right, y + top],
    ];
    return corners.map((point) => turn(point, -this.angle));
  }
}

interface Box {
  /** `x` and `y` are the centre. */
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * Needs at least one point, since the minimum of nothing is infinite.
 */
function boxOf(points: Ring): Box {
  const [x, y] = [points.map((point) => point[0]), points.map((point) => point[1])];
  const [left, right] = [Math.min(...x), Math.max(...x)];
  const [bottom, top] = [Math.min(...y), Math.max(...y)];
  return {
    x: (left + right) / 2,
    y: (bottom + top) / 2,
    width: right - left,
    height: top - bottom,
  };
}

/**
 * Turns anticlockwise around the origin of the coordinates, not around the block, so results make
 * sense only beside points turned by the same angle.
 */
const turn = ([x, y]: Point, angle: number): Point => {
  const [along, across] = [Math.cos(angle), Math.sin(angle)];
  return [x * along - y * across, x * across + y * along];
};

/** The angle by which points have to be turned to fit into the smallest box. */
function slant(points: Ring): number {
  // Whole degrees from -45 to 44 are enough, because a box turned by 90 degrees has the same area.
  const angles = Array.from({ length: 90 }, (_, degrees) => ((degrees - 45) * Math.PI) / 180);
  const sizes = angles.map((angle) => {
    const { width, height } = boxOf(points.map((point) => turn(point, angle)));
    return width * height;
  });
  return angles[sizes.indexOf(Math.min(...sizes))] ?? 0;
}
