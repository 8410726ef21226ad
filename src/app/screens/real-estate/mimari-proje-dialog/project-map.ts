// The map library weighs as much as a portal: import this file on first use only.
import ImageLayer from 'ol/layer/Image';
import Map from 'ol/Map';
import Projection from 'ol/proj/Projection';
import ImageWMS from 'ol/source/ImageWMS';
import View from 'ol/View';
import { environment } from '../../../../environments/environment';

/** A drawing as the map server has published it. */
export interface ProjectLayer {
  bounds: [minx: number, miny: number, maxx: number, maxy: number];
  layer: string;
}

/** Fetches the picture of a query ("/wms?…"), and calls `show` if it gets one. */
export type PictureLoader = (query: string, show: (picture: Blob) => void) => void;

const projection = new Projection({
  code: 'EPSG:5253',
  units: 'm',
  axisOrientation: 'neu',
  global: false,
});

/** A drawing that the user can move, zoom and turn. */
export class ProjectMap {
  private readonly source: ImageWMS;
  private readonly view: View;
  private readonly map: Map;
  /** Where a running turn will end. A second press counts from there, not from halfway. */
  private turningTo: number | undefined;
  private hasPicture = false;

  constructor(
    target: HTMLElement,
    private readonly project: ProjectLayer,
    load: PictureLoader,
  ) {
    const [minx, miny, maxx, maxy] = project.bounds;
    this.source = new ImageWMS({
      url: `${environment.apihost}/proxy/wms`,
      ratio: 1,
      params: {
        VERSION: '1.1.0',
        FORMAT: 'image/png',
        LAYERS: project.layer,
        format_options: 'dpi:600',
      },
      imageLoadFunction: (image, address) => {
        this.hasPicture = false;
        load(address.slice(address.indexOf('/wms?')), (picture) => {
          this.hasPicture = true;
          showIn(image.getImage() as HTMLImageElement, picture);
        });
      },
    });
    // Zoom levels count from the drawing's size. Counted from the globe's, a house would stay a dot.
    const maxResolution = Math.max(maxx - minx, maxy - miny) / 128;
    this.view = new View({ projection, maxResolution, maxZoom: 18 });
    const layers = [new ImageLayer({ source: this.source })];
    this.map = new Map({ target, view: this.view, layers, controls: [] });
    this.fit();
  }

  fit(): void {
    this.view.cancelAnimations();
    if (this.turningTo !== undefined) this.view.setRotation(this.turningTo);
    this.view.fit(this.project.bounds, { padding: [16, 16, 16, 16] });
    // A view that hasn't moved would never ask again for a picture that failed.
    if (!this.hasPicture) this.source.refresh();
  }

  zoomBy(levels: number): void {
    const zoom = this.view.getConstrainedZoom((this.view.getZoom() ?? 0) + levels);
    this.view.animate({ zoom, duration: 250 });
  }

  turnBy(angle: number): void {
    this.turnTo((this.turningTo ?? this.view.getRotation()) + angle);
  }

  turnTo(rotation: number): void {
    this.view.cancelAnimations();
    this.turningTo = rotation;
    this.view.animate({ rotation }, () => {
      if (this.turningTo === rotation) this.turningTo = undefined;
    });
  }

  dispose(): void {
    this.map.dispose();
  }
}

function showIn(image: HTMLImageElement, picture: Blob): void {
  const address = URL.createObjectURL(picture);
  const release = () => URL.revokeObjectURL(address);
  image.addEventListener('load', release);
  image.addEventListener('error', release);
  image.src = address;
}
