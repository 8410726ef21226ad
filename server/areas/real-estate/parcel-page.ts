/*
 * Answers a public page that shows one parcel, chosen by the "yer" query parameter. The small
 * script turns the fragment of a deed's link into that parameter and loads the page again. The
 * server then looks the place up, moves from the estate it finds to its parcel, and draws a panel
 * of facts with an outline sketch if there is one. The handler only reads from the world.
 */
import type { Page, Pages } from '../../operation.ts';
import { facts, html, sendStandIn, type Html } from '../../stand-in.ts';
import { isActive, parcelOf, placeOf } from '../../world/land.ts';
import type { Estate, Outline } from '../../world/tables.ts';
import { decimalText } from '../../world/text.ts';
import type { World } from '../../world/world.ts';

/** A deed's link names the parcel after "#", which a browser never sends. This passes it on. */
// prettier-ignore
const passOn = html`<script>
  const follow = () => location.hash && location.replace('?yer=' + encodeURIComponent(location.hash.slice(1)));
  addEventListener('hashchange', follow);
  follow();
</script>`;

/** Stands in for the public parcel query, where a deed's QR code leads. It never names an owner. */
const parcelPage: Page = (_, response, { url, state: { world } }) => {
  const place = url.searchParams.get('yer');
  const estate = place === null ? undefined : estateAt(world, place);
  // A missing parameter asks for a scan, while one that is present but matches nothing is refused.
  // An empty "?yer=" counts as present, so it gets the refusal.
  const missing =
    place === null
      ? html`<p class="notice">Bir parseli görmek için tapu senedindeki karekodu okutun.</p>`
      : html`<p class="notice refused" role="alert">Bu bağlantıya ait bir parsel bulunamadı.</p>`;
  const content = estate ? parcelPanel(world, parcelOf(world, estate)) : missing;
  // The script goes out with a found parcel too, so a new fragment on an open page still leads on.
  // The address it loads has no fragment, so it doesn't loop.
  sendStandIn(response, 'Parsel sorgu', html`${passOn}${content}`);
};

/** Reads "ara/id/<real estate>/…" and "<neighbourhood>/<block>/<parcel>/…". */
function estateAt(world: World, place: string): Estate | undefined {
  // Only the start is anchored: "ara/id/123/x" yields "123", and what follows is ignored.
  const id = /^ara\/id\/(\d+)/.exec(place)?.[1];
  if (id) return world.find('estates', id);
  // The closing slash keeps numbers whole: "5/10/12/" must not match parcel 1 of block 10.
  return world
    .table('estates')
    .filter((estate) => estate.ustId === null && isActive(estate))
    .find(({ mahalleId, ada, parsel }) => place.startsWith(`${mahalleId}/${ada}/${parsel}/`));
}

function parcelPanel(world: World, parcel: Estate): Html {
  const { il, ilce, mahalle } = placeOf(world, parcel);
  // A parcel without an outline gives undefined, and the panel then skips the sketch.
  const outline = world.table('outlines').find(({ tasinmazId }) => tasinmazId === parcel.id);

  return html`<section class="panel">
    ${outline && sketch(outline)}
    ${facts([
      ['İl', il.ad],
      ['İlçe', ilce.ad],
      ['Mahalle/Köy', mahalle.ad],
      ['Mevkii', parcel.mevkii],
      ['Ada', parcel.ada],
      ['Parsel', parcel.parsel],
      ['Yüzölçümü', parcel.yuzolcum && `${decimalText(parcel.yuzolcum)} m²`],
      ['Nitelik', parcel.nitelik],
      ['Pafta', parcel.pafta],
    ])}
  </section>`;
}

function sketch({ sinir }: Outline): Html {
  // Away from the equator a degree of longitude is shorter than one of latitude.
  const shortening = Math.cos(((sinir[0]?.[1] ?? 0) * Math.PI) / 180);
  // Moves the smallest value to 0 and enlarges the rest: 0.001 degrees above it becomes 100 units.
  const scaled = (degrees: number[]) => degrees.map((one) => (one - Math.min(...degrees)) * 1e5);
  const xs = scaled(sinir.map(([longitude]) => longitude * shortening));
  // SVG's y axis points down, so latitude is negated to keep north on top. Of 39.002 and 39.001,
  // the northern one becomes 0 and the other 100.
  const ys = scaled(sinir.map(([, latitude]) => -latitude));
  // The outermost corners lie right on the edge of the view box, so half of their stroke falls
  // outside it. The visible overflow keeps that half from being cut off.
  return html`<svg
    role="img"
    aria-label="Parselin sınırları"
    viewBox="0 0 ${Math.max(...xs)} ${Math.max(...ys)}"
    width="100%"
    height="180"
    overflow="visible"
  >
    <polygon
      points="${xs.map((x, index) => `${x},${ys[index]} `)}"
      fill="#dfe8f9"
      stroke="#003894"
      stroke-width="2"
      vector-effect="non-scaling-stroke"
    />
  </svg>`;
}

export const pages: Pages = { '/disari/parsel-sorgu': parcelPage };
