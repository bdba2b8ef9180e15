/*
 * Provides the fills and patterns from which the ground is put together: grass, lawn, slabs,
 * asphalt, planks, sand and kerbs. Fills come first and details are added over them as small
 * drawings with their own boxes. Small details are skipped when `canvas.fine` is false, while the
 * spots on grass, the stripes of a lawn and the planks stay. `forCells` starts its grid at the
 * upper left corner of the box, and `noise` reads the cell's position, so moving that corner
 * changes the random pattern.
 */
import { line, oval, rect } from '../gen/svg';
import { type Box, forCells, type GroundCanvas, noise } from './TileCanvas';

/**
 * `chance` must be below 1, as `noise` guarantees; at 1 the index would lie past the end.
 */
const choose = <T>(list: readonly T[], chance: number): T => list[Math.floor(chance * list.length)]!;

/**
 * SVG wants the upper left corner, which is `-top`: the box 0, 10, 50, 30 becomes a rectangle at
 * 0, -30, 50 wide and 20 high.
 */
const flat = ([left, bottom, right, top]: Box, fill: string, round = 0): string => rect(left, -top, right - left, top - bottom, fill, round);

/** Paints a box in one colour, with round corners if wanted. */
export function plain(canvas: GroundCanvas, box: Box, fill: string, round = 0): void {
  canvas.add(box, flat(box, fill, round));
}

/** Paints lighter and darker spots on grass, so that a large meadow doesn't look plain. */
function clouds(canvas: GroundCanvas, box: Box): void {
  forCells(box, 460, 300, (x, y) => {
    const chance = noise(x, y, 1);
    // The same number then picks the colour: of 100 cells about 36 get a light spot, 26 a dark one
    // and the rest none.
    if (chance > 0.62) return;
    const cx = x + 460 * noise(x, y, 2);
    const cy = y - 300 * noise(x, y, 3);
    const rx = 110 + 170 * noise(x, y, 4);
    const ry = rx * (0.34 + 0.2 * noise(x, y, 5));
    canvas.add([cx - 2 * rx, cy - 2 * ry, cx + 2 * rx, cy + 2 * ry], cloud(cx, -cy, rx, ry, chance < 0.36 ? '#acdd77' : '#9dd268'));
  });
}
/**
 * Three ovals in one colour merge into one uneven shape. It reaches 1.3 times `rx` to the side,
 * within the double size that `clouds` gives as its box.
 */
const cloud = (x: number, y: number, rx: number, ry: number, fill: string): string =>
  oval(x, y, rx, ry, fill) +
  oval(x - rx * 0.7, y + ry * 0.35, rx * 0.6, ry * 0.6, fill) +
  oval(x + rx * 0.75, y - ry * 0.2, rx * 0.55, ry * 0.65, fill);

/** Paints blades of grass and flowers. `flowers`: the share of flowers. */
export function tufts(canvas: GroundCanvas, box: Box, { every = 50, flowers = 0.24, blade = '#84c156' } = {}): void {
  if (!canvas.fine) return;
  forCells(box, every, every * 0.9, (x, y, w, h) => {
    // Cells cut small by the edge of the box get nothing, since the tuft needs room inside. With
    // `every` 50 a whole cell is 50 by 45 and passes; a quarter of those stay empty by chance.
    if (w < 40 || h < 40 || noise(x, y, 10) < 0.25) return;
    const cx = x + 8 + (w - 16) * noise(x, y, 6);
    const cy = y - 10 - (h - 14) * noise(x, y, 7);
    const kind = noise(x, y, 8);
    const petals = choose(['#fff', '#ffd23f', '#ff9fb2'], noise(x, y, 9));
    const svg =
      kind > flowers
        ? line(`M${round(cx)} ${round(-cy)}l-3-6m3 6l1-8m-1 8l5-5`, blade, 2)
        : oval(round(cx), round(-cy), 3.4, 3, petals) + oval(round(cx), round(-cy), 1.3, 1.2, '#f2a23a');
    canvas.add([cx - 6, cy - 6, cx + 6, cy + 10], svg);
  });
}
/**
 * One decimal is finer than the eye sees and keeps the SVG text short: 12.3456 becomes 12.3.
 */
const round = (value: number): number => Math.round(value * 10) / 10;

export function grass(canvas: GroundCanvas, box: Box): void {
  plain(canvas, box, '#a4d86e');
  clouds(canvas, box);
  tufts(canvas, box);
}

/** Paints a lawn that is mown in stripes. */
export function lawn(canvas: GroundCanvas, box: Box): void {
  plain(canvas, box, '#a9dc74');
  forCells(box, 120, 1e6, (x, _y, w) => {
    // Only the second half of a cell is painted, so the lawn's own colour shows as the other
    // stripe. A lawn 300 wide gets stripes at 60 to 120 and 180 to 240; its last cell is just 60
    // wide and gets none.
    if (w > 60) canvas.add([x + 60, box[1], x + w, box[3]], flat([x + 60, box[1], x + w, box[3]], '#b0e07b'));
  });
  tufts(canvas, box, { every: 92, flowers: 0.5, blade: '#8fcb60' });
}

export interface Slabs {
  face: string;
  joint: string;
  others: readonly string[];
  width: number;
  height: number;
  /** Whether every second row begins half a slab later. */
  shifted?: boolean;
}
export const PAVING: Slabs = { face: '#f1e1c6', joint: '#e2cdaa', others: ['#f6e9d2', '#ebd8b9', '#f3dcc0'], width: 34, height: 22 };
export const OLD_STONE: Slabs = {
  face: '#e4d6c4',
  joint: '#cdbba6',
  others: ['#eadfd0', '#d9c9b6', '#e0cfc0', '#d6cbc4'],
  width: 58,
  height: 34,
  shifted: true,
};
export const RED_STONE: Slabs = { face: '#efc2a6', joint: '#d99f82', others: ['#f5cfb4', '#e8b394', '#f1bf9c'], width: 46, height: 46 };
export const HALL: Slabs = { face: '#b08a7c', joint: '#a07a6e', others: ['#b8948a', '#a57e72'], width: 96, height: 96 };

export function slabs(canvas: GroundCanvas, box: Box, { face, joint, others, width, height, shifted }: Slabs): void {
  const [left, bottom, right, top] = box;
  plain(canvas, box, face);
  if (!canvas.fine) return;
  // Counts rows from the top: with top 100 and height 34, y 66 is row 1 and moves by half a slab.
  // Rounding absorbs small errors from the repeated subtraction.
  const shift = (y: number) => (shifted && Math.round((top - y) / height) % 2 === 1 ? width / 2 : 0);
  forCells(box, width, height, (x, y, _w, h) => {
    const from = x + shift(y);
    const to = Math.min(from + width, right);
    // Half a slab of shift can push the last slab of a row past the right edge.
    if (to <= from) return;
    const chance = noise(x, y, 11);
    // One slab in five gets another colour. Multiplying by 5 spreads 0 to 0.2 over the whole list
    // again: 0.1 becomes 0.5, the second of three colours.
    if (chance < 0.2) canvas.add([from, y - h, to, y], flat([from, y - h, to, y], choose(others, chance * 5)));
    // Shifted rows have joints that don't line up, so each slab draws its own. Without a shift,
    // one line for each column does the job below.
    if (shifted && from > left) canvas.add([from, y - h, from + 2, y], rect(from, -y, 1.6, h, joint));
  });
  for (let y = top - height; y > bottom; y -= height) canvas.add([left, y - 2, right, y], rect(left, -y, right - left, 1.4, joint));
  if (!shifted) for (let x = left + width; x < right; x += width) canvas.add([x, bottom, x + 2, top], rect(x, -top, 1.4, top - bottom, joint));
}

/** Paints the light edge of a pavement on the sides named in `sides` (t, b, l, r). The lower edge also gets the kerb's front face. */
export function kerb(canvas: GroundCanvas, [left, bottom, right, top]: Box, sides: string): void {
  const light = '#fff4dc';
  if (sides.includes('t')) canvas.add([left, top - 6, right, top], rect(left, -top, right - left, 6, light));
  if (sides.includes('l')) canvas.add([left, bottom, left + 6, top], rect(left, -top, 6, top - bottom, light));
  if (sides.includes('r')) canvas.add([right - 6, bottom, right, top], rect(right - 6, -top, 6, top - bottom, light));
  // The front face reaches from 4 above `bottom` to 3 below it, so whatever adjoins the box there
  // must be painted before the kerb.
  if (sides.includes('b')) {
    canvas.add(
      [left, bottom - 4, right, bottom + 9],
      rect(left, -bottom - 9, right - left, 6, light) + rect(left, -bottom - 4, right - left, 7, '#b9a3a0'),
    );
  }
}

export function asphalt(canvas: GroundCanvas, box: Box, fill = '#8f90ad'): void {
  plain(canvas, box, fill);
  if (!canvas.fine) return;
  forCells(box, 110, 48, (x, y, w, h) => {
    const chance = noise(x, y, 12);
    // The patch needs up to 21 units of length and a margin, so narrow cells are left out. The
    // same number sets length and colour: 0.5 gives a dark patch 19 long.
    if (chance > 0.6 || w < 60 || h < 20) return;
    const cx = round(x + 6 + (w - 40) * noise(x, y, 13));
    const cy = round(y - 6 - (h - 12) * noise(x, y, 14));
    canvas.add([cx, cy - 4, cx + 30, cy], rect(cx, -cy, 10 + Math.round(18 * chance), 3, chance < 0.3 ? '#999ab6' : '#8586a3', 1.5));
  });
}

/** Paints the planks of a wooden bridge. `upright`: whether the bridge runs from south to north. */
export function boards(canvas: GroundCanvas, box: Box, upright: boolean): void {
  const [left, bottom, right, top] = box;
  plain(canvas, box, '#d9a86c', 4);
  const across = upright ? top - bottom : right - left;
  // Joints are counted from the top or the left edge, and the loop starts at 22, so none lies on
  // the first edge.
  for (let at = 22; at < across; at += 22) {
    const tone = noise(at, left, 15) < 0.3 ? '#c9965c' : '#c79a64';
    if (upright) canvas.add([left, top - at - 2, right, top - at], rect(left + 3, -top + at, right - left - 6, 2.4, tone));
    else canvas.add([left + at, bottom, left + at + 3, top], rect(left + at, -top + 3, 2.4, top - bottom - 6, tone));
  }
}

/** Paints details on sand: grains, shells and small dunes. */
export function sandGrains(canvas: GroundCanvas, box: Box): void {
  if (!canvas.fine) return;
  forCells(box, 70, 52, (x, y) => {
    const chance = noise(x, y, 16);
    const cx = round(x + 60 * noise(x, y, 17));
    const cy = round(y - 44 * noise(x, y, 18));
    const area: Box = [cx - 4, cy - 8, cx + 34, cy + 8];
    // Half of the cells get a ripple and 30 % two grains. From 0.8 to 0.95 the sand stays bare,
    // and the last 5 % get a shell.
    if (chance < 0.5) canvas.add(area, line(`M${cx} ${-cy}q8-5 16 0t14 0`, '#ecd28e', 3));
    else if (chance < 0.8) canvas.add(area, oval(cx, -cy, 2.4, 2, '#e0c07c') + oval(cx + 14, -cy + 5, 1.8, 1.6, '#e8cb88'));
    else if (chance > 0.95) canvas.add(area, oval(cx, -cy, 5, 4, '#ffb3a7') + line(`M${cx} ${-cy + 3}v-6m-3 5l1-4m5 4l-1-4`, '#fff0e6', 1.2));
  });
}
