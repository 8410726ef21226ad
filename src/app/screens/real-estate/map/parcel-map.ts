// The map library weighs as much as a portal: import this file on first use only.
import Feature from 'ol/Feature';
import Map, { MapOptions } from 'ol/Map';
import View from 'ol/View';
import { boundingExtent, getCenter } from 'ol/extent';
import Polygon from 'ol/geom/Polygon';
import { defaults } from 'ol/interaction/defaults';
import TileLayer from 'ol/layer/Tile';
import VectorLayer from 'ol/layer/Vector';
import { fromLonLat } from 'ol/proj';
import OSM from 'ol/source/OSM';
import VectorSource from 'ol/source/Vector';
import Fill from 'ol/style/Fill';
import Stroke from 'ol/style/Stroke';
import Style from 'ol/style/Style';
import { settings } from '../../../../environments/settings';
import { pdfPicture } from '../../../core/export/pdf-picture';
import type { Outline } from './location';

const red = new Style({
  stroke: new Stroke({ color: 'red' }),
  fill: new Fill({ color: [255, 0, 0, 0.5] }),
});

/** Keeps the outline clear of the map's edge. */
const margin = 16;

/** Centred on the outline, at the closest whole zoom step that shows all of it in this area. */
export function parcelView(outline: Outline, area: HTMLElement, closest: number): View {
  const extent = boundingExtent(outline.map((point) => fromLonLat(point)));
  const view = new View({ center: getCenter(extent), zoom: closest });
  const size = [area.clientWidth - 2 * margin, area.clientHeight - 2 * margin];
  const fitting = view.getZoomForResolution(view.getResolutionForExtent(extent, size)) ?? closest;
  view.setZoom(Math.min(closest, Math.floor(fitting)));
  return view;
}

/** Draws a parcel on the map around it. Without interactions all touches are left to what lies around it. */
export const parcelMap = (
  target: HTMLElement,
  outline: Outline,
  view: View,
  interactions: MapOptions['interactions'] = defaults(),
): Map =>
  new Map({
    target,
    view,
    controls: [],
    interactions,
    layers: [
      // Without cross-origin permission, the map's canvas couldn't be read for printing.
      new TileLayer({ source: new OSM({ url: settings.mapTiles, crossOrigin: 'anonymous' }) }),
      new VectorLayer({
        source: new VectorSource({
          features: [new Feature(new Polygon([outline.map((point) => fromLonLat(point))]))],
        }),
        style: red,
      }),
    ],
  });

/** What the map shows at this moment, as the data address of a picture, with its proportions. */
export function mapPicture(area: HTMLElement): { image: string; ratio: number } {
  const { clientWidth: width, clientHeight: height } = area;
  const image = pdfPicture(width * devicePixelRatio, height * devicePixelRatio, (context) => {
    // Each layer may have its own canvas. On a rotated map it is oversized and rotated by CSS.
    for (const layer of area.querySelectorAll('canvas')) {
      const place = new DOMMatrix(getComputedStyle(layer).transform);
      context.setTransform(new DOMMatrix().scale(devicePixelRatio).multiply(place));
      context.drawImage(layer, 0, 0);
    }
    context.setTransform(new DOMMatrix().scale(devicePixelRatio));
    drawCredit(context, width, height);
  });
  return { image, ratio: width / height };
}

/** The credit on the screen is no part of the map's canvas, so the printed map gets its own. */
function drawCredit(context: CanvasRenderingContext2D, right: number, bottom: number): void {
  if (!settings.mapCredit) return;
  context.font = '10px "Public Sans", sans-serif';
  const width = Math.min(context.measureText(settings.mapCredit).width, right - 8);
  context.fillStyle = 'rgb(255 255 255 / 85%)';
  context.fillRect(right - width - 8, bottom - 15, width + 8, 15);
  context.fillStyle = 'black';
  context.fillText(settings.mapCredit, right - width - 4, bottom - 4, width);
}
