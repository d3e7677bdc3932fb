/*
 * Draws the city's map as square SVG tiles and serves them. A request's path gives theme,
 * language, zoom and tile numbers; drawTile then collects shapes, houses and roads in the order in
 * which they are painted, and puts the labels on top. Ground and roads are kept between calls in
 * world coordinates from 0 to 1, which fit any zoom, and are scaled to the tile's pixels while
 * drawing.
 */
import type { Context } from "hono";

import { khmerFont } from "../khmerFont";
import type { Language } from "./addresses";
import { buildingsIn } from "./buildings";
import type { RoadKind } from "./geography";
import { type Label, type LabelStyle, labelsOn, overlap } from "./labels";
import { type Spot, toSpot } from "./plane";
import { fromWorld, pixelsPerMetre, spotToWorld, tileSize, worldSize } from "./projection";
import { getStretches, shapes } from "./streets";

const looks = {
  light: {
    land: "#eceeed",
    water: "#a6cbe3",
    park: "#bfe3a5",
    garden: "#d3ebc3",
    public: "#dfe3e8",
    airport: "#e0e2ea",
    building: "#e0e2e1",
    buildingEdge: "#d3d6d5",
    highway: "#f8dd9a",
    boulevard: "#fdf0c8",
    avenue: "#ffffff",
    street: "#ffffff",
    edge: "#cdd3d4",
    halo: "#ffffff",
    road: "#5c6a70",
    quarter: "#7492a8",
    town: "#3d4a52",
    river: "#4d86a8",
  },
  dark: {
    land: "#22282d",
    water: "#152733",
    park: "#24382b",
    garden: "#24332b",
    public: "#2b3139",
    airport: "#2a2f39",
    building: "#282f35",
    buildingEdge: "#30383f",
    highway: "#59646e",
    boulevard: "#49545d",
    avenue: "#3b444b",
    street: "#363f46",
    edge: "#1b2024",
    halo: "#1b2024",
    road: "#a3b0b8",
    quarter: "#7f95a5",
    town: "#cfd8de",
    river: "#5f8ba6",
  },
};

export type Theme = keyof typeof looks;
type Look = (typeof looks)[Theme];

const placeColours: Partial<Record<LabelStyle, string>> = {
  sight: "#2a9d8f",
  pagoda: "#c58a1b",
  market: "#3f7fd0",
  shop: "#3f7fd0",
  food: "#e2752f",
  stay: "#b8559c",
  health: "#d9534f",
  school: "#7c6bc4",
  office: "#6d7d88",
  travel: "#3d6fb6",
};

/**
 * Widths in metres, which grow with the zoom; the next table holds the least widths in pixels.
 */
const metres: Record<RoadKind, number> = { highway: 20, boulevard: 20, avenue: 14, street: 8 };
const thinnest: Record<RoadKind, number> = {
  highway: 1.6,
  boulevard: 1.2,
  avenue: 0.8,
  street: 0.6,
};
/**
 * The zoom from which each kind of road is drawn.
 */
const firstZoom: Record<RoadKind, number> = { highway: 6, boulevard: 12, avenue: 13, street: 14 };
/**
 * Painting order: highways come last and so lie over the smaller roads.
 */
const kinds: RoadKind[] = ["street", "avenue", "boulevard", "highway"];

/**
 * One pass replaces all three signs, so the & of a new "&#60;" is not escaped again.
 */
const escape = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

let ground: { kind: string; corners: Spot[] }[] | undefined;
let ways: { kind: RoadKind; from: Spot; to: Spot }[] | undefined;

function drawLabel({ x, y, text, style, size, angle, dot }: Label, look: Look) {
  const own = placeColours[style];
  // Places have their own text colour in the light look only. In the dark one, a style without an
  // entry in the look takes the road colour, while the dot keeps the place's own.
  const colour = (look === looks.light && own) || look[style as "road"] || look.road;
  const turn = angle ? ` transform="rotate(${angle.toFixed(1)} ${x} ${y})"` : "";
  const mark = dot
    ? `<circle cx="${dot.x}" cy="${dot.y}" r="5" fill="${own}" stroke="${look.halo}" stroke-width="1.5"/>`
    : "";
  const weight = ["town", "quarter"].includes(style) ? ' font-weight="700"' : "";
  return `${mark}<text x="${x}" y="${y}" fill="${colour}" font-size="${size}"${weight}${turn}>${escape(text)}</text>`;
}

/** One square of the map, as an SVG picture that reaches a little into the next. */
export function drawTile(theme: Theme, language: Language, zoom: number, x: number, y: number) {
  const look = looks[theme];
  const [left, top] = [x * tileSize, y * tileSize];
  // Scales a world position to the pixels of the whole map, then counts from this tile's corner.
  // What lies left of or above the tile becomes negative.
  const at = (world: Spot) =>
    `${(world.x * worldSize(zoom) - left).toFixed(1)} ${(world.y * worldSize(zoom) - top).toFixed(1)}`;
  const outline = (corners: Spot[]) => `M${corners.map(at).join("L")}Z`;
  const parts: string[] = [];

  ground ??= shapes.map(({ kind, corners }) => ({ kind, corners: corners.map(spotToWorld) }));
  // Later shapes cover earlier ones, in agreement with groundAt, which takes the last shape over a
  // spot.
  for (const { kind, corners } of ground)
    parts.push(`<path fill="${look[kind as "land"]}" d="${outline(corners)}"/>`);

  const corner = (dx: number, dy: number) =>
    toSpot(fromWorld({ x: (x + dx) / 2 ** zoom, y: (y + dy) / 2 ** zoom }));
  // The north-west and south-east corners, each a tenth of a tile outside, so that houses on the
  // border are found too. As y grows southwards on the flat map as well, the first corner has the
  // smaller values.
  const [from, to] = [corner(-0.1, -0.1), corner(1.1, 1.1)];
  const frame = { left: from.x, top: from.y, right: to.x, bottom: to.y };

  if (zoom >= 16) {
    const houses = buildingsIn(frame).map((house) => outline(house.map(spotToWorld)));
    parts.push(
      `<path fill="${look.building}" stroke="${look.buildingEdge}" stroke-width="0.7" d="${houses.join("")}"/>`,
    );
  }

  ways ??= getStretches().map(({ street, ...ends }) => ({
    kind: street.kind,
    from: spotToWorld(ends.from),
    to: spotToWorld(ends.to),
  }));
  // The window for roads starts 0.15 tiles before this one and is 1.3 wide, so it ends 0.15 tiles
  // behind it. The margin keeps roads whose middle line lies outside but whose stroke reaches in.
  const [worldLeft, worldTop, side] = [
    (x - 0.15) / 2 ** zoom,
    (y - 0.15) / 2 ** zoom,
    1.3 / 2 ** zoom,
  ];
  const roads = kinds.map((kind) => {
    const lines = ways!
      .filter((way) => way.kind === kind && zoom >= firstZoom[kind])
      .filter(
        ({ from: a, to: b }) =>
          Math.max(a.x, b.x) > worldLeft &&
          Math.min(a.x, b.x) < worldLeft + side &&
          Math.max(a.y, b.y) > worldTop &&
          Math.min(a.y, b.y) < worldTop + side,
      )
      .map((way) => `M${at(way.from)}L${at(way.to)}`);
    // At zoom 16 a metre takes about 0.43 pixels, so a street of 8 metres is 3.4 wide. At zoom 12
    // a boulevard would get 0.53, and the least width of 1.2 applies instead.
    const width = Math.max(thinnest[kind], metres[kind] * pixelsPerMetre(zoom));
    return { kind, width, d: lines.join("") };
  });
  // All edges are painted before any road surface. Otherwise the edge of one road would cut across
  // another where they meet. The extra 1.4 leaves 0.7 pixels visible on each side.
  for (const { width, d } of roads)
    if (d && zoom >= 12)
      parts.push(
        `<path stroke="${look.edge}" stroke-width="${(width + 1.4).toFixed(1)}" d="${d}"/>`,
      );
  for (const { kind, width, d } of roads)
    if (d) parts.push(`<path stroke="${look[kind]}" stroke-width="${width.toFixed(1)}" d="${d}"/>`);

  // Labels come in pixels of the whole map, so the tile's corner is taken off the text and its dot
  // alike.
  const labels = labelsOn(zoom, x, y, language).map((label) =>
    drawLabel(
      {
        ...label,
        x: Math.round(label.x - left),
        y: Math.round(label.y - top),
        dot: label.dot && { x: Math.round(label.dot.x - left), y: Math.round(label.dot.y - top) },
      },
      look,
    ),
  );

  // The picture is larger than its tile by the overlap. The viewBox has the same size, so nothing
  // is scaled, and whoever lays out the tiles must still place them tileSize apart.
  const size = tileSize + overlap;
  // Without any opacity, the browser would blend each shape with the tile below along the edges.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 ${size} ${size}">
<g opacity="0.999"><rect width="${size}" height="${size}" fill="${look.land}"/>
<g fill="none" stroke-linecap="round" stroke-linejoin="round">${parts.join("\n")}</g>
${language === "km" && labels.length ? `<style>${khmerFont()}</style>` : ""}
<g font-family="Khmer, Roboto, sans-serif" text-anchor="middle" dominant-baseline="central" paint-order="stroke" stroke="${look.halo}" stroke-width="2.5" stroke-linejoin="round">${labels.join("\n")}</g></g>
</svg>`;
}

/** Answers /tiles/{theme}/{locale}/{z}/{x}/{y}.svg. */
export function serveTile(c: Context) {
  // The last part of the path still has its ending: parseInt reads "7.svg" as 7, where Number
  // would give NaN.
  const { theme, locale, zoom, x, file = "" } = c.req.param();
  const tile = drawTile(
    theme === "dark" ? "dark" : "light",
    locale === "km" ? "km" : "en",
    Number(zoom),
    Number(x),
    Number.parseInt(file, 10),
  );
  // Browsers may keep a tile for a day, so a change in the drawing can take that long to show.
  return c.body(tile, 200, { "Content-Type": "image/svg+xml", "Cache-Control": "max-age=86400" });
}
