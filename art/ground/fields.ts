/*
 * Turns the plan's grounds, footpaths and flat places into drawings. `greenGrounds` and
 * `pavedGrounds` go through the same list and pick different kinds, and `footpaths` is called once
 * for each value of `onTop`, so that `paintGround` can put beach, water and bridges between the
 * two rounds. The canvas keeps the order in which drawings are added, so the order of these calls
 * decides what covers what. Field rows, plants and path grains take their variation from `noise`.
 */
import * as plan from '#content/city/plan';
import { contains } from '@/engine/geometry';
import { isPointInPolygon } from '@/zvframework/tools/geometry';
import { line, oval, rect } from '../gen/svg';
import { asphalt, lawn, OLD_STONE, PAVING, plain, slabs, tufts } from './surfaces';
import { type Box, forCells, type GroundCanvas, noise } from './TileCanvas';

const boxOf = ({ x, y, width, height }: plan.Rect): Box => [x, y, x + width, y + height];
/**
 * If `by` is more than half a side, left and right or bottom and top change places, and `forCells`
 * then visits nothing.
 */
const inner = ([left, bottom, right, top]: Box, by: number): Box => [left + by, bottom + by, right - by, top - by];

/**
 * x and y are the plant's foot in SVG values, so smaller y is higher up. `chance` runs from 0 to 1
 * and picks the look.
 */
type Plant = (x: number, y: number, chance: number) => string;
interface Field {
  earth: string;
  /** Colour of the ridge under the plants. */
  ridge: string;
  /**
   * Distance from one row to the next in map units, not the number of rows.
   */
  rows: number;
  /**
   * Least distance between plants before the random shift. Above 30 the plants are drawn even on a
   * canvas without fine details.
   */
  every: number;
  plant: Plant;
}

/**
 * The stalk's end and the ear use the same offset, -2 or 5, and must change together, or the ear
 * comes off its stalk.
 */
const ear: Plant = (x, y, chance) =>
  line(`M${x} ${y}q2-9 ${chance < 0.5 ? -2 : 5} -17`, '#b98f33', 2) + oval(x + (chance < 0.5 ? -2 : 5), y - 19, 3.6, 7, '#fbe89c');
const blossom: Plant = (x, y, chance) =>
  oval(x, y - 4, 9, 6, '#7fb44a') +
  oval(x - 5, y - 10, 4.5, 4, '#ffe14d') +
  oval(x + 4, y - 12, 5, 4.4, chance < 0.4 ? '#ffd23f' : '#ffe978') +
  oval(x, y - 7, 3.4, 3, '#fff0a0');
const seedling: Plant = (x, y) => line(`M${x} ${y}l-5-11M${x} ${y}v-14M${x} ${y}l5-11`, '#5fae4a', 2.6);
const cabbage: Plant = (x, y, chance) =>
  chance < 0.7
    ? oval(x, y - 4, 11, 8, '#57a044') + oval(x, y - 6, 8, 6, '#8fcf5a') + oval(x - 1, y - 7, 4, 3, '#bfe58c')
    : oval(x, y - 5, 9, 7, '#6fb04f') + oval(x - 3, y - 6, 3, 3, '#f0563f') + oval(x + 4, y - 8, 3, 3, '#f0563f');
const teaBush: Plant = (x, y, chance) =>
  oval(x, y - 6, 21, 11, '#4f9140') + oval(x - 2, y - 9, 18, 8, '#6cb04f') + oval(x + (chance - 0.5) * 14, y - 12, 7, 3, '#9ad26c');
/**
 * The remainder keeps the fruits at 12 to 24 above the foot. With `chance` 0.5 the three values
 * 10, 17 and 24 become 10, 5 and 0, so the fruits hang 22, 17 and 12 above it.
 */
const fruitBush: Plant = (x, y, chance) =>
  oval(x + 6, y, 26, 7, '#3b2a6b', 'opacity=".14"') +
  oval(x, y - 14, 24, 17, '#5fae4a') +
  oval(x - 4, y - 19, 17, 11, '#7cc75a') +
  [-12, 2, 13].map((dx, i) => oval(x + dx, y - 12 - ((i * 7 + chance * 20) % 12), 3.6, 3.6, chance < 0.5 ? '#ff8a3d' : '#f0563f')).join('');

const fields: Record<string, Field> = {
  wheat: { earth: '#e4c265', ridge: '#d3ac4a', rows: 34, every: 15, plant: ear },
  rape: { earth: '#a9cf5c', ridge: '#93bd4c', rows: 36, every: 20, plant: blossom },
  rice: { earth: '#9ddbe0', ridge: '#86cbd4', rows: 40, every: 30, plant: seedling },
  vegetables: { earth: '#c99b69', ridge: '#b58555', rows: 46, every: 34, plant: cabbage },
  tea: { earth: '#a3d374', ridge: '#8cc25f', rows: 62, every: 36, plant: teaBush },
  orchard: { earth: '#a9d972', ridge: '#9dce67', rows: 110, every: 120, plant: fruitBush },
};

function field(canvas: GroundCanvas, box: Box, { earth, ridge, rows, every, plant }: Field): void {
  plain(canvas, box, '#cdb083', 16);
  plain(canvas, inner(box, 9), earth, 10);
  // A cell width of 1e6 is cut to the width of the field, so each cell is one whole row.
  forCells(inner(box, 22), 1e6, rows, (x, y, width, height) => {
    // The plants stand 0.72 of a row below its top, so a last row cut shorter than about that has
    // no room for them. For wheat, with rows of 34, less than 23.8 is left bare.
    if (height < rows * 0.7) return;
    const foot = y - rows * 0.72;
    canvas.add([x, foot - 6, x + width, foot + 8], rect(x, -foot - 4, width, Math.min(14, rows * 0.34), ridge, 6));
    // The plants are spread over the full width: a row of 100 with `every` 15 holds 6 plants, 16.7
    // apart. A row narrower than `every` gets only its ridge.
    const count = Math.floor(width / every);
    for (let i = 0; i < count; i++) {
      const chance = noise(x + i * every, y, 31);
      // The plants are shifted at random, as if planted by hand.
      const at = Math.round(x + (i + 0.5) * (width / count) + (chance - 0.5) * every * 0.3);
      // The box suits the largest plant, the fruit bush, which reaches 32 to the side and 31 up. A
      // larger plant needs a larger box, or it is cut at the edge of a picture.
      if (canvas.fine || every > 30) canvas.add([at - 34, foot - 10, at + 34, foot + 44], plant(at, -foot, noise(at, y, 32)));
    }
  });
}

/** Paints all `grounds` of the city's plan except paved squares, which `streets.ts` paints. */
export function greenGrounds(canvas: GroundCanvas): void {
  for (const ground of plan.grounds) {
    // Kinds that are neither in `fields` nor a lawn are passed over here.
    const kind = fields[ground.kind];
    if (kind) field(canvas, boxOf(ground), kind);
    else if (ground.kind === 'lawn') lawn(canvas, boxOf(ground));
  }
}

export function pavedGrounds(canvas: GroundCanvas): void {
  for (const ground of plan.grounds) {
    if (ground.kind === 'paving') slabs(canvas, boxOf(ground), PAVING);
    else if (ground.kind === 'stone') slabs(canvas, boxOf(ground), OLD_STONE);
    else if (ground.kind === 'asphalt') drivingGround(canvas, boxOf(ground));
  }
}

/** Paints the ground of the driving school: parking bays, and a lane round them. */
function drivingGround(canvas: GroundCanvas, box: Box): void {
  const [left, bottom, right, top] = box;
  asphalt(canvas, box, '#a3a2bd');
  // Takes the lower left corner in map units. `rect` wants the upper left one in SVG, hence `-y -
  // height`: a line at y 100 with height 5 starts at -105.
  const white = (x: number, y: number, width: number, height: number) =>
    canvas.add([x, y, x + width, y + height], rect(x, -y - height, width, height, '#fff4dc', 2));
  for (const y of [bottom + 20, top - 25]) white(left + 20, y, right - left - 40, 5);
  for (const x of [left + 20, right - 25]) white(x, bottom + 20, 5, top - bottom - 40);
  for (let x = left + 160; x < right - 300; x += 96) white(x, top - 170, 5, 110);
  // Joins the upper ends of the bay lines. The 460 is the sum of the loop's margins, 160 and 300,
  // and must follow them. On a ground 1000 wide the last bay line stands at 640, and this one runs
  // from 160 to 645, its right edge.
  white(left + 160, top - 62, Math.floor((right - left - 460) / 96) * 96 + 5, 5);
  for (let x = left + 130; x < right - 160; x += 70) white(x, bottom + 132, 40, 5);
}

const surfaces: Record<string, { edge: string; face: string; grain: string }> = {
  dirt: { edge: '#c9a673', face: '#dfc08f', grain: '#cfae7b' },
  gravel: { edge: '#cdbda6', face: '#e6dac7', grain: '#d3c4ad' },
  wood: { edge: '#b98a5c', face: '#dcae74', grain: '#c99c62' },
  stone: { edge: '#cdb99f', face: '#ecdfca', grain: '#d8c7ac' },
};

/** Returns the SVG path of a line with soft bends in place of corners. */
function soft(points: readonly plan.Pt[]): string {
  // The line runs from middle to middle of its pieces, with each corner as the control point of a
  // curve. The points 0,0 then 100,0 then 100,100 give M0 0L50 0Q100 0 100 -50L100 -100. Two
  // points give a straight line; fewer than two fail.
  const middles = points.slice(1).map(([x, y], i) => [(x + points[i]![0]) / 2, (y + points[i]![1]) / 2] as const);
  const bends = middles.slice(1).map(([x, y], i) => `Q${points[i + 1]![0]} ${-points[i + 1]![1]} ${x} ${-y}`);
  const [first, last] = [points[0]!, points.at(-1)!];
  return `M${first[0]} ${-first[1]}L${middles[0]![0]} ${-middles[0]![1]}${bends.join('')}L${last[0]} ${-last[1]}`;
}

/** Whether a footpath crosses a square or the beach, and so is painted after them. All others end where pavement, bridge or water begins. */
function liesOnTop({ points }: { points: readonly plan.Pt[] }): boolean {
  // One point stands for the whole path: the third of five, and the second of two.
  const [x, y] = points[Math.floor(points.length / 2)]!;
  const paved = plan.grounds.some((ground) => ground.kind === 'paving' && contains(ground, { x, y }));
  return (
    paved ||
    isPointInPolygon(
      { x, y: y - 20 },
      plan.sand.map(([sx, sy]) => ({ x: sx, y: sy })),
    )
  );
}

/** Paints footpaths. The edges of all paths come first, so that no edge runs across another path. */
export function footpaths(canvas: GroundCanvas, onTop: boolean): void {
  const paths = plan.paths.filter((one) => liesOnTop(one) === onTop);
  const ways = paths.map(({ surface, width, points }) => {
    const xs = points.map(([x]) => x);
    const ys = points.map(([, y]) => y);
    // The bends stay within the outline of the points, so only the width has to be added.
    const box: Box = [Math.min(...xs) - width, Math.min(...ys) - width, Math.max(...xs) + width, Math.max(...ys) + width];
    return { box, width, points, way: soft(points), tone: surfaces[surface] ?? surfaces.dirt! };
  });
  for (const { box, width, way, tone } of ways) canvas.add(box, line(way, tone.edge, width + 10));
  for (const { box, width, way, tone } of ways) canvas.add(box, line(way, tone.face, width));
  if (!canvas.fine) return;
  for (const { width, points, tone } of ways) {
    // The first point is cut off, so `points[i]` is the start of the piece that ends at `bx`,
    // `by`.
    for (const [i, [bx, by]] of points.slice(1).entries()) {
      const [ax, ay] = points[i]!;
      const length = Math.hypot(bx - ax, by - ay);
      // Pieces of 30 or less get no grains. That also keeps a piece of length 0 from being divided
      // by.
      for (let at = 20; at < length - 10; at += 26) {
        const t = at / length;
        // At most 27.5 % of the width to either side, which is 11 on a path 40 wide, so grains
        // stay off the edges. The next lines apply it at a right angle to the piece.
        const aside = (noise(ax + at, ay, 33) - 0.5) * width * 0.55;
        const x = Math.round(ax + (bx - ax) * t - ((by - ay) / length) * aside);
        const y = Math.round(ay + (by - ay) * t + ((bx - ax) / length) * aside);
        canvas.add([x - 8, y - 6, x + 8, y + 6], oval(x, -y, 3 + 4 * noise(x, y, 34), 2 + 2 * noise(x, y, 35), tone.grain));
      }
    }
  }
}

const looks: Record<string, (canvas: GroundCanvas, box: Box) => void> = {
  'building ground': (canvas, box) => {
    plain(canvas, box, '#d9c39c', 18);
    plain(canvas, inner(box, 6), '#f5ead2', 14);
    const [left, bottom, right, top] = inner(box, 22);
    canvas.add(
      box,
      `<rect x="${left}" y="${-top}" width="${right - left}" height="${top - bottom}" rx="10" fill="none" stroke="#d9a86c" stroke-width="4" stroke-dasharray="22 14"/>`,
    );
  },
  pasture: (canvas, box) => meadow(canvas, box, '#97d05f'),
  meadow: (canvas, box) => meadow(canvas, box, '#b2e07c'),
  'oak grove': (canvas, box) => meadow(canvas, box, '#93c963'),
  'edge of the wood': (canvas, box) => meadow(canvas, box, '#93c963'),
  'manor land': (canvas, box) => meadow(canvas, box, '#aedf78'),
};

function meadow(canvas: GroundCanvas, box: Box, fill: string): void {
  plain(canvas, box, fill, 60);
  tufts(canvas, inner(box, 30), { every: 44, flowers: 0.34, blade: '#7bb94f' });
}

/** Paints flat places on which people walk. Plants and buildings on them are drawn by the game. */
export function flatPlaces(canvas: GroundCanvas): void {
  const places = Object.values(plan.places).flat();
  // `anchor` tells which share of the width and height lies left of and below x, y. By default
  // that point is the middle of the lower edge: x 100, y 0, width 60 and height 40 give 70, 0,
  // 130, 40.
  const boxOfPlace = ({ x, y, width, height, anchor = [0.5, 0] }: plan.Place): Box => [
    x - width * anchor[0],
    y - height * anchor[1],
    x + width * (1 - anchor[0]),
    y + height * (1 - anchor[1]),
  ];
  // A flat place whose look is missing or not in `looks` is left unpainted.
  for (const place of places) if (place.body === 'flat') looks[place.look ?? '']?.(canvas, boxOfPlace(place));
  // Twelve plots form one field, with a border around it.
  const plots = places.filter(({ name }) => name === 'FarmGrid').map(boxOfPlace);
  // Plots are grouped by their order in the plan, so the twelve of one field must follow each
  // other there. Otherwise one border would span plots of different fields.
  for (let i = 0; i < plots.length; i += 12) {
    const own = plots.slice(i, i + 12);
    const around: Box = [
      Math.min(...own.map((box) => box[0])) - 26,
      Math.min(...own.map((box) => box[1])) - 26,
      Math.max(...own.map((box) => box[2])) + 26,
      Math.max(...own.map((box) => box[3])) + 26,
    ];
    plain(canvas, around, '#cdb083', 18);
    plain(canvas, inner(around, 8), '#b98a5c', 12);
  }
}
