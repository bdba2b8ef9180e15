import { renderAsync } from '@resvg/resvg-js';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import sharp, { type OverlayOptions } from 'sharp';
import { outlineText } from '#art/gen/outline';
import type { Drawing } from '#art/picture';
import type { PictureEntry } from '@/engine/assetManifest';

/** Side of the largest sheet: 16 MB of graphics memory. Phones have little of it, and only a few sheets are seen at a time. */
const SHEET = 2000;
const GAP = 2;

interface Drawn {
  pixels: Buffer;
  width: number;
  height: number;
  /** Of the cut picture inside the whole one, in pixels. */
  left: number;
  top: number;
}

export interface DrawnSheet {
  name: string;
  width: number;
  height: number;
  image: Uint8Array;
  pictures: Record<string, Omit<PictureEntry, 'sheet'>>;
}

/** Draws pictures at `scale` pixels a design unit and packs them into as few sheets as they need. */
export default async function drawSheet(
  name: string,
  drawings: Record<string, Drawing>,
  scale: number,
  quality: number | undefined,
): Promise<DrawnSheet[]> {
  const packer = new MaxRectsPacker(SHEET, SHEET, GAP, { smart: true, pot: false, square: false, allowRotation: false });
  // What looks the same is drawn once, whatever it is called.
  const known = new Map<string, string[]>();
  for (const [path, drawing] of Object.entries(drawings)) {
    const look = JSON.stringify(drawing);
    const paths = known.get(look);
    if (paths) paths.push(path);
    else known.set(look, [path]);
  }
  const all = await together([...known.values()], async (paths) => {
    const drawing = drawings[paths[0]!]!;
    return { paths, drawing, drawn: await draw(paths[0]!, drawing, scale) };
  });
  for (const one of all) packer.add(one.drawn.width, one.drawn.height, one);
  const sheets: DrawnSheet[] = [];
  for (const [i, bin] of packer.bins.entries()) {
    const sheet = packer.bins.length > 1 ? `${name}-${i + 1}` : name;
    const pictures: DrawnSheet['pictures'] = {};
    const layers: OverlayOptions[] = [];
    for (const rect of bin.rects) {
      const { paths, drawing, drawn } = rect.data as { paths: string[]; drawing: Drawing; drawn: Drawn };
      layers.push({ input: drawn.pixels, raw: { width: drawn.width, height: drawn.height, channels: 4 }, left: rect.x, top: rect.y });
      const bleed = drawing.bleed ?? [0, 0, 0, 0];
      const whole = drawn.width === (drawing.width + bleed[0] + bleed[2]) * scale && drawn.height === (drawing.height + bleed[1] + bleed[3]) * scale;
      const picture: Omit<PictureEntry, 'sheet'> = {
        at: [rect.x, rect.y, drawn.width, drawn.height],
        size: [drawing.width, drawing.height],
        ...(!whole && { offset: [drawn.left / scale, drawn.top / scale] as [number, number] }),
        ...(drawing.slice && { slice: drawing.slice }),
        ...(drawing.bleed && { bleed: drawing.bleed }),
      };
      for (const path of paths) pictures[path] = picture;
    }
    const canvas = sharp({ create: { width: bin.width, height: bin.height, channels: 4, background: { r: 0, g: 0, b: 0, alpha: 0 } } });
    const image = await canvas
      .composite(layers)
      .webp(quality ? { quality, alphaQuality: 95, effort: 4 } : { lossless: true, effort: 4 })
      .toBuffer();
    sheets.push({ name: sheet, width: bin.width, height: bin.height, image, pictures });
  }
  return sheets;
}

/** Drawings at work at the same time. */
const HANDS = 8;
/** Does something with each of a list, several at a time; the answers keep the order of the list. */
async function together<T, R>(list: readonly T[], work: (one: T) => Promise<R>): Promise<R[]> {
  const done: R[] = [];
  let next = 0;
  const hand = async (): Promise<void> => {
    while (next < list.length) {
      const at = next++;
      done[at] = await work(list[at]!);
    }
  };
  await Promise.all(Array.from({ length: HANDS }, hand));
  return done;
}

/** A nine-slice keeps its empty border, everything else is cut to what is drawn. */
async function draw(path: string, { width, height, svg, bleed = [0, 0, 0, 0], slice }: Drawing, scale: number): Promise<Drawn> {
  const [left, top, right, bottom] = bleed;
  const box = [-left, -top, width + left + right, height + top + bottom];
  const text = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box.join(' ')}" width="${box[2]}" height="${box[3]}">${svg.includes('<text') ? outlineText(svg) : svg}</svg>`;
  let image: { width: number; height: number; pixels: Buffer };
  try {
    const rendered = await renderAsync(text, { fitTo: { mode: 'zoom', value: scale }, font: { loadSystemFonts: false } });
    image = { width: rendered.width, height: rendered.height, pixels: straight(rendered.pixels) };
  } catch (error) {
    throw new Error(`${path} can't be drawn: ${String(error)}`);
  }
  if (slice) return { ...image, left: 0, top: 0 };
  return cut(path, image);
}

/** Colours come multiplied with their alpha; sheets hold them plain. */
function straight(pixels: Buffer): Buffer {
  const plain = Buffer.from(pixels);
  for (let i = 0; i < plain.length; i += 4) {
    const alpha = plain[i + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let c = 0; c < 3; c++) plain[i + c] = Math.min(255, Math.round((plain[i + c]! * 255) / alpha));
  }
  return plain;
}

function cut(path: string, { width, height, pixels }: { width: number; height: number; pixels: Buffer }): Drawn {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (pixels[(y * width + x) * 4 + 3] === 0) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      bottom = y;
    }
  }
  if (right < 0) throw new Error(`${path} is empty`);
  const cutWidth = right - left + 1;
  const cutHeight = bottom - top + 1;
  const kept = Buffer.alloc(cutWidth * cutHeight * 4);
  for (let y = 0; y < cutHeight; y++) {
    const from = ((y + top) * width + left) * 4;
    pixels.copy(kept, y * cutWidth * 4, from, from + cutWidth * 4);
  }
  return { pixels: kept, width: cutWidth, height: cutHeight, left, top };
}
