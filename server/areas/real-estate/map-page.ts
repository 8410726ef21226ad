/*
 * Serves map tiles as PNG images, drawn from the places and roads of the world. A request is
 * checked against the tile grid, then answered from the tiles kept for that world or drawn anew.
 * Drawing goes from the ground up, so whatever is painted later covers what came before.
 */
import { Drawing, type Colour, type Point } from '../../drawing.ts';
import type { Page, Pages } from '../../operation.ts';
import {
  chance,
  placesOf,
  roadsBetween,
  type Place,
  type Plot,
  type Ring,
} from '../../world/surroundings.ts';
import type { World } from '../../world/world.ts';

/** Pixels of a tile's side. */
const size = 256;
/**
 * The equator in metres, from the earth radius of the Web Mercator projection.
 */
const aroundTheEarth = 2 * Math.PI * 6_378_137;

const colours = {
  land: [239, 240, 229],
  town: [232, 230, 225],
  street: [255, 255, 255],
  border: [203, 201, 190],
  house: [214, 208, 200],
  garden: [240, 238, 232],
  park: [209, 228, 196],
} satisfies Record<string, Colour>;

const fields: Colour[] = [
  [232, 236, 211],
  [224, 232, 200],
  [240, 233, 208],
  [216, 228, 196],
  [236, 226, 200],
];

/** Made once in the life of a server. */
class DrawnMap {
  readonly tiles = new Map<string, Buffer>();
  readonly places: Place[];
  readonly roads: Ring[];

  constructor(world: World) {
    this.places = placesOf(world);
    this.roads = roadsBetween(this.places);
  }
}
/**
 * Keeps one map for each world, and lets it go together with the world.
 */
const maps = new WeakMap<World, DrawnMap>();

/** /harita: plays the public map. */
const mapTile: Page = (_, response, { state: { world }, url }) => {
  const address = /^\/harita\/(\d+)\/(\d+)\/(\d+)\.png$/.exec(url.pathname);
  const [z = 0, x = 0, y = 0] = (address ?? []).slice(1).map(Number);
  // Zoom z has 2 ** z tiles a side, so at zoom 16 the last index is 65535.
  if (!address || z > 19 || Math.max(x, y) >= 2 ** z) {
    response.writeHead(404).end();
    return;
  }
  const map = maps.get(world) ?? new DrawnMap(world);
  maps.set(world, map);
  const tile = map.tiles.get(url.pathname) ?? draw(map, z, x, y);
  map.tiles.set(url.pathname, tile);
  // A page of another origin must be allowed to read the tiles, or it can't print the map.
  response.writeHead(200, { 'content-type': 'image/png', 'access-control-allow-origin': '*' });
  response.end(tile);
};

function draw({ places, roads }: DrawnMap, z: number, x: number, y: number): Buffer {
  const drawing = new Drawing(size, size, colours.land);
  /** Metres of a pixel. */
  const scale = aroundTheEarth / size / 2 ** z;
  // Turns metres from the map's centre into pixels of this tile. North grows upwards but pixels
  // grow downwards, hence the subtraction. At zoom 0 the point [0, 0] lands on [128, 128].
  const here = ([east, north]: Point): Point => [
    (east + aroundTheEarth / 2) / scale - x * size,
    (aroundTheEarth / 2 - north) / scale - y * size,
  ];
  const isNear = (point: Point, metres: number) =>
    here(point).every((at) => at > -metres / scale && at < size + metres / scale);
  const fill = (ring: Ring, colour: Colour) => drawing.fill(ring.map(here), colour);

  const drawPlot = ({ ring, use }: Plot) => {
    const [corner = [0, 0]] = ring;
    // Taken from the plot's corner, not from the tile, since a plot can cross the edge between
    // tiles.
    const luck = chance(...corner);
    const field = fields[Math.floor(luck * fields.length)] ?? colours.land;
    fill(ring, use === 'field' ? field : colours[use === 'park' ? 'park' : 'garden']);
    drawing.line([...ring, corner].map(here), Math.min(1, 2 / scale), colours.border);
    // Houses appear from zoom 16, where a pixel is about 2.4 metres. A luck of 0.5 shrinks the
    // plot to 0.575 of its size.
    if (use === 'house' && scale < 3) fill(smaller(ring, 0.45 + luck * 0.25), colours.house);
  };

  const roadWidth = Math.max(1.5, 24 / scale);
  // All borders come before all streets, or the border of one road would cut across another at
  // crossings.
  for (const road of roads) drawing.line(road.map(here), roadWidth + 1.5, colours.border);
  for (const road of roads) drawing.line(road.map(here), roadWidth, colours.street);
  for (const place of places) {
    if (!isNear(place.centre, place.reach + 500)) continue;
    // Uses two opposite corners: the block's diagonal is the margin around the first one.
    const blocks = place.blocks.filter(({ site: [one = [0, 0], , other = [0, 0]] }) =>
      isNear(one, Math.hypot(one[0] - other[0], one[1] - other[1])),
    );
    for (const { site } of blocks) fill(site, colours.street);
    for (const { land } of blocks) fill(land, place.isTown ? colours.town : colours.land);
    // Plots are drawn from about zoom 15 in towns and zoom 12 elsewhere.
    if (scale > (place.isTown ? 6 : 50)) continue;
    for (const { plots } of blocks) plots.forEach(drawPlot);
    place.parcels.forEach(drawPlot);
  }
  return drawing.png();
}

/**
 * Moves each corner towards the average of all corners; a part of 1 changes nothing.
 */
function smaller(ring: Ring, part: number): Ring {
  const middle = (of: 0 | 1) => ring.reduce((sum, point) => sum + point[of], 0) / ring.length;
  const [x, y] = [middle(0), middle(1)];
  return ring.map((point) => [x + (point[0] - x) * part, y + (point[1] - y) * part]);
}

export const pages: Pages = { '/harita/': mapTile };
