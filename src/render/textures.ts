import { ImageSource, Rectangle, Texture, type WebGLRenderer } from 'pixi.js';
import { ASSET, assets, type SheetLoader, SpriteFrame } from '@/engine/assets';
import { browserPlatform } from '@/engine/platform/browserPlatform';
import { inTurn, upload } from './upload';

/** Textures cut from the sheets, one for each picture that was on the screen. */
const cut = new Map<string, Texture>();
const sheets = new Map<string, ImageSource>();
const coming = new Map<string, Promise<ImageSource>>();
/** Sheets that aren't in use, each with the function that keeps it from being dropped: the next screen often wants it back. */
const idle = new Map<string, () => void>();
/**
 * Milliseconds until an unused sheet is dropped. By the device's clock, because a script that plays a day in a minute would fetch them anew each
 * time.
 */
const IDLE_TIME = 10_000;
/** Milliseconds until an unused capture is dropped: it may be shown as late as the next morning. */
const CAPTURE_TIME = 600_000;

const keep = (sheet: string): void => {
  idle.get(sheet)?.();
  idle.delete(sheet);
};

const cutPicture = (frame: SpriteFrame): Texture => {
  const sheet = sheets.get(frame.data.sheet);
  if (!sheet) throw new Error(`the sheet of ${frame.path} is not loaded`);
  const { at, size, offset, bleed, slice } = frame.data;
  const { scale } = assets.sheet(frame.data.sheet)!;
  const [left, top] = bleed ?? [0, 0];
  const place = new Rectangle(at[0] / scale, at[1] / scale, at[2] / scale, at[3] / scale);
  // Half a pixel less on each side: the edge would fade into the gap beside it on the sheet, and plain pictures that touch would show a seam.
  if (slice && !bleed) place.pad(-0.5 / scale);
  // Nine-slices are stretched with their shadows. All others know where the drawing lies in the whole picture.
  if (slice) return new Texture({ source: sheet, frame: place });
  const trim = new Rectangle((offset?.[0] ?? 0) - left, (offset?.[1] ?? 0) - top, place.width, place.height);
  return new Texture({ source: sheet, frame: place, orig: new Rectangle(0, 0, size[0], size[1]), trim });
};

export function textureOf(frame: SpriteFrame): Texture {
  if (idle.size > 0) keep(frame.data.sheet);
  let texture = cut.get(frame.path);
  if (!texture) {
    texture = cutPicture(frame);
    cut.set(frame.path, texture);
  }
  return texture;
}

function dropAfter(sheet: string, milliseconds: number): void {
  keep(sheet);
  idle.set(
    sheet,
    browserPlatform.after(milliseconds, () => drop(sheet)),
  );
}

let captures = 0;
/** Keeps a picture that was taken while the game runs, until some time after its last use. */
export function keepCapture(texture: Texture): SpriteFrame {
  const path = `capture/${++captures}`;
  cut.set(path, texture);
  dropAfter(path, CAPTURE_TIME);
  const { width, height } = texture;
  return new SpriteFrame(path, ASSET.spriteFrame, { sheet: path, at: [0, 0, width, height], size: [width, height] });
}

async function fetchSheet(renderer: WebGLRenderer, sheet: string, url: string): Promise<ImageSource> {
  const drawn = await createImageBitmap(new Blob([(await assets.read(url)) as Uint8Array<ArrayBuffer>]));
  return keepSheet(renderer, sheet, assets.sheet(sheet)!.variants ? await withVariants(sheet, drawn) : drawn);
}
/** Adds the variants of a sheet. Each is a copy of a picture in which another one replaces a part. */
async function withVariants(sheet: string, drawn: ImageBitmap): Promise<ImageBitmap> {
  const { variants = [] } = assets.sheet(sheet)!;
  const pen = penFor(sheet);
  pen.drawImage(drawn, 0, 0);
  for (const { at, of, part, offset } of variants) {
    const [x, y] = [at[0] + offset[0], at[1] + offset[1]];
    await inTurn(() => {
      pen.drawImage(drawn, ...of, ...at, of[2], of[3]);
      pen.clearRect(x, y, part[2], part[3]);
      pen.drawImage(drawn, ...part, x, y, part[2], part[3]);
    });
  }
  drawn.close();
  return createImageBitmap(pen.canvas);
}
function penFor(sheet: string): CanvasRenderingContext2D {
  const canvas = document.createElement('canvas');
  const { width, height } = assets.sheet(sheet)!;
  Object.assign(canvas, { width, height });
  // Kept in main memory, because it is read again: from the graphics card it would have to come back first.
  return canvas.getContext('2d', { willReadFrequently: true })!;
}
async function keepSheet(renderer: WebGLRenderer, sheet: string, bitmap: ImageBitmap): Promise<ImageSource> {
  const source = new ImageSource({ resource: bitmap, alphaMode: 'premultiply-alpha-on-upload', resolution: assets.sheet(sheet)!.scale });
  // This file drops unused sheets. Pixi would remove what wasn't drawn for a minute, and bring it back whole within one frame.
  source.autoGarbageCollect = false;
  await upload(renderer, source);
  sheets.set(sheet, source);
  return source;
}

/** Paints a sheet out of pictures of other sheets. */
async function paintSheet(renderer: WebGLRenderer, sheet: string, layers: Parameters<SheetLoader['paint']>[1]): Promise<void> {
  const { scale } = assets.sheet(sheet)!;
  const pen = penFor(sheet);
  pen.scale(scale, scale);
  for (const { frame, x, y } of layers) {
    const { at, offset = [0, 0] } = frame.data;
    const from = assets.sheet(frame.data.sheet)!.scale;
    const drawn = sheets.get(frame.data.sheet)!.resource as ImageBitmap;
    pen.drawImage(drawn, at[0], at[1], at[2], at[3], x + offset[0], y + offset[1], at[2] / from, at[3] / from);
  }
  await keepSheet(renderer, sheet, await createImageBitmap(pen.canvas));
}

function drop(sheet: string): void {
  idle.delete(sheet);
  for (const [path, texture] of cut) {
    if (path !== sheet && assets.manifest.pictures[path]?.sheet !== sheet) continue;
    // Only a capture has a source of its own, which goes with it.
    texture.destroy(!sheets.has(sheet));
    cut.delete(path);
  }
  const source = sheets.get(sheet);
  sheets.delete(sheet);
  (source?.resource as ImageBitmap | undefined)?.close();
  source?.destroy();
}

/** Loads sheets into graphics memory. They stay while one of their pictures is in use, and a little longer. */
export const sheetLoader = (renderer: WebGLRenderer): SheetLoader => ({
  async load(sheet, url) {
    keep(sheet);
    let source = sheets.get(sheet);
    if (!source) {
      if (!coming.has(sheet))
        coming.set(
          sheet,
          fetchSheet(renderer, sheet, url).finally(() => coming.delete(sheet)),
        );
      source = await coming.get(sheet)!;
    }
    return { width: source.pixelWidth, height: source.pixelHeight };
  },
  async paint(sheet, layers) {
    keep(sheet);
    if (!sheets.has(sheet)) await paintSheet(renderer, sheet, layers);
  },
  keep(sheet) {
    keep(sheet);
    // A capture is in `cut` alone.
    return sheets.has(sheet) || cut.has(sheet);
  },
  release: (sheet) => dropAfter(sheet, IDLE_TIME),
});
