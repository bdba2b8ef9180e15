import { Resvg } from '@resvg/resvg-js';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import sharp from 'sharp';
import { outlineText } from '#art/gen/outline';
import type { Drawing } from '#art/picture';
import type { PictureEntry } from '@/engine/assetManifest';

/** Side of the largest sheet: 16 MB of graphics memory. Phones have little of it, and only a few sheets are seen at a time. */
const SHEET = 2000;
const GAP = 2;

/** The visible part of a drawing, in pixels. */
interface Cut {
  /** `pixels`: the rendered picture, row by row, with colours multiplied by their alpha. `row`: pixels in a row. */
  pixels: Uint32Array;
  row: number;
  /** Index in `pixels` of the upper left corner. */
  start: number;
  width: number;
  height: number;
  /** Upper left corner in the whole drawing. */
  left: number;
  top: number;
}

export interface DrawnSheet {
  name: string;
  width: number;
  height: number;
  image: Uint8Array;
  pictures: Record<string, Entry>;
}
type Entry = Omit<PictureEntry, 'sheet'>;
interface Packed {
  paths: string[];
  drawing: Drawing;
  cut: Cut;
}

/** Draws pictures at `scale` pixels a design unit and packs them into as few sheets as they need. */
export default async function drawSheet(
  name: string,
  drawings: Record<string, Drawing>,
  scale: number,
  quality: number | undefined,
  effort: number,
): Promise<DrawnSheet[]> {
  const packer = new MaxRectsPacker(SHEET, SHEET, GAP, { smart: true, pot: false, square: false, allowRotation: false });
  // Equal drawings are drawn once, whatever they are called.
  const known = new Map<string, string[]>();
  for (const [path, drawing] of Object.entries(drawings)) {
    const look = JSON.stringify(drawing);
    const paths = known.get(look);
    if (paths) paths.push(path);
    else known.set(look, [path]);
  }
  const cuts = new Map<string, Cut>();
  for (const paths of known.values()) {
    const drawing = drawings[paths[0]!]!;
    const cut = draw(paths[0]!, drawing, scale);
    for (const path of paths) cuts.set(path, cut);
    packer.add(cut.width, cut.height, { paths, drawing, cut });
  }
  const sheets: DrawnSheet[] = [];
  for (const [i, bin] of packer.bins.entries()) {
    const sheet = packer.bins.length > 1 ? `${name}-${i + 1}` : name;
    const pictures: DrawnSheet['pictures'] = {};
    const pixels = new Uint32Array(bin.width * bin.height);
    for (const rect of bin.rects) {
      const { paths, drawing, cut } = rect.data as Packed;
      lay(cut, pixels, rect.y * bin.width + rect.x, bin.width);
      if (drawing.variant) {
        for (const path of paths) pictures[path] = variantOf(cuts, path, drawing, cut, rect);
        continue;
      }
      const bleed = drawing.bleed ?? [0, 0, 0, 0];
      const whole = cut.width === (drawing.width + bleed[0] + bleed[2]) * scale && cut.height === (drawing.height + bleed[1] + bleed[3]) * scale;
      const picture: Entry = {
        at: [rect.x, rect.y, cut.width, cut.height],
        size: [drawing.width, drawing.height],
        ...(!whole && { offset: [hundredths(cut.left / scale), hundredths(cut.top / scale)] as [number, number] }),
        ...(drawing.slice && { slice: drawing.slice }),
        ...(drawing.bleed && { bleed: drawing.bleed }),
      };
      for (const path of paths) pictures[path] = picture;
    }
    const image = await sharp(new Uint8Array(pixels.buffer), { raw: { width: bin.width, height: bin.height, channels: 4 } })
      .webp(quality ? { quality, effort } : { lossless: true, effort })
      .toBuffer();
    sheets.push({ name: sheet, width: bin.width, height: bin.height, image, pictures });
  }
  return sheets;
}

/** Returns the part in which a picture differs from another one. Its rim is left out, because packing has spoilt the colours there. */
function variantOf(cuts: Map<string, Cut>, path: string, { width, height, variant }: Drawing, cut: Cut, { x, y }: { x: number; y: number }): Entry {
  const { of } = variant!;
  const whole = cuts.get(path.slice(0, path.lastIndexOf('/') + 1) + of);
  if (!whole) throw new Error(`${path} is a variant of ${of}, which is not on its sheet`);
  const [across, down] = [cut.width - 2 * RIM, cut.height - 2 * RIM];
  const [left, top] = [cut.left + RIM - whole.left, cut.top + RIM - whole.top];
  if (left < 0 || top < 0 || left + across > whole.width || top + down > whole.height) throw new Error(`${path} is unlike ${of} beyond its edge`);
  return { at: [x + RIM, y + RIM, across, down], size: [width, height], variant: [of, left, top] };
}

const ALPHA = 24;
const hundredths = (value: number): number => Math.round(value * 100) / 100;
/** Left, top, width, height. */
type Room = readonly [number, number, number, number];

/** Renders the visible part of a drawing. A nine-slice keeps its empty border. */
function draw(path: string, { width, height, svg, bleed = [0, 0, 0, 0], slice, variant }: Drawing, scale: number): Cut {
  const [left, top, right, bottom] = bleed;
  const box: Room = [-left, -top, width + left + right, height + top + bottom];
  const text = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box.join(' ')}" width="${box[2]}" height="${box[3]}">${svg.includes('<text') ? outlineText(svg) : svg}</svg>`;
  try {
    const drawn = new Resvg(text, { fitTo: { mode: 'zoom', value: scale }, font: { loadSystemFonts: false } });
    const corner = slice ? { left: 0, top: 0 } : crop(drawn, box, scale, variant?.room);
    const image = drawn.render();
    const { buffer, byteOffset } = image.pixels;
    const whole = { pixels: new Uint32Array(buffer, byteOffset, image.width * image.height), row: image.width, start: 0 };
    const cut = { ...whole, width: image.width, height: image.height, ...corner };
    return slice || variant ? cut : trim(cut);
  } catch (error) {
    throw new Error(`${path} can't be drawn: ${String(error)}`);
  }
}

/**
 * Limits rendering to what is drawn, because many drawings fill a small part of their room. Returns the upper left corner of that part. It has a rim,
 * since outlines are measured roughly. `room`: the only part that is wanted. If a drawing goes beyond its room, all of the room is rendered.
 */
function crop(drawn: Resvg, [boxLeft, boxTop, boxWidth, boxHeight]: Room, scale: number, room?: Room): { left: number; top: number } {
  const part = drawn.getBBox();
  if (!part) throw new Error('it is empty');
  if (room) [part.x, part.y, part.width, part.height] = room;
  const [x, y] = [part.x - boxLeft, part.y - boxTop];
  if (x < 0 || y < 0 || x + part.width > boxWidth || y + part.height > boxHeight) return { left: 0, top: 0 };
  const [left, right] = span(x, part.width, boxWidth, scale);
  const [top, bottom] = span(y, part.height, boxHeight, scale);
  part.x = boxLeft + left / scale;
  part.y = boxTop + top / scale;
  part.width = (right - left) / scale;
  part.height = (bottom - top) / scale;
  drawn.cropByBBox(part);
  return { left, top };
}

const RIM = 4;
/** Returns the first and the last pixel that a part may touch. `start`, `length`: place and size of the part, in units of the drawing. */
const span = (start: number, length: number, most: number, scale: number): [number, number] => [
  Math.max(0, Math.floor(start * scale) - RIM),
  Math.min(Math.ceil(most * scale), Math.ceil((start + length) * scale) + RIM),
];

/** Removes the empty rows and columns at the edges. */
function trim(cut: Cut): Cut {
  const { pixels, row, width, height } = cut;
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    const start = y * row;
    let x = 0;
    while (x < width && pixels[start + x]! >>> ALPHA === 0) x++;
    if (x === width) continue;
    if (x < left) left = x;
    if (top > y) top = y;
    bottom = y;
    x = width - 1;
    while (x > right && pixels[start + x]! >>> ALPHA === 0) x--;
    if (x > right) right = x;
  }
  if (right < 0) throw new Error('it is empty');
  return {
    ...cut,
    start: top * row + left,
    width: right - left + 1,
    height: bottom - top + 1,
    left: cut.left + left,
    top: cut.top + top,
  };
}

/** Puts a picture into a sheet, where colours aren't multiplied by their alpha. */
function lay({ pixels, row, start, width, height }: Cut, sheet: Uint32Array, at: number, sheetRow: number): void {
  for (let y = 0; y < height; y++) {
    const [from, to] = [start + y * row, at + y * sheetRow];
    for (let x = 0; x < width; x++) {
      const pixel = pixels[from + x]!;
      const alpha = pixel >>> ALPHA;
      if (alpha === 255) sheet[to + x] = pixel;
      else if (alpha > 0) sheet[to + x] = plain(pixel, alpha);
    }
  }
}

/** Returns a colour without its alpha multiplied into it. */
const plain = (pixel: number, alpha: number): number =>
  (alpha << ALPHA) | (part(pixel >>> 16, alpha) << 16) | (part(pixel >>> 8, alpha) << 8) | part(pixel, alpha);
const part = (colour: number, alpha: number): number => Math.min(255, Math.round(((colour & 255) * 255) / alpha));
