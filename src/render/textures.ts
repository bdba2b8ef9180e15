import { ImageSource, Rectangle, Texture, type WebGLRenderer } from 'pixi.js';
import { ASSET, assets, type SheetLoader, SpriteFrame } from '@/engine/assets';
import { browserPlatform } from '@/engine/platform/browserPlatform';
import { inTurn, upload } from './upload';

/** Pictures that are cut from the sheets, one for each frame that is on the screen. */
const cut = new Map<string, Texture>();
const sheets = new Map<string, ImageSource>();
const coming = new Map<string, Promise<ImageSource>>();
/** Sheets that nobody holds any more. The next screen often wants them back. */
const idle = new Map<string, () => void>();
/** In milliseconds by the device's clock, for it is the device that keeps them: where a script plays a day in a minute they need not come anew each time. */
const IDLE_TIME = 10_000;
/** A capture may be shown as late as the next morning. */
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
  // What is drawn to its very edge would fade into the gap beside it, and plain sheets that touch would show a seam.
  if (slice && !bleed) place.pad(-0.5 / scale);
  // Nine-slices are stretched with their shadows; all others know where the cut drawing lies in the whole one.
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
/** A picture that was taken while the game runs. It goes when nobody holds it any more. */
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
/** Puts the variants together: each is another picture with a part of its own. */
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
  // Kept where it is read again: on the graphics card it would have to come back first.
  return canvas.getContext('2d', { willReadFrequently: true })!;
}
async function keepSheet(renderer: WebGLRenderer, sheet: string, bitmap: ImageBitmap): Promise<ImageSource> {
  const source = new ImageSource({ resource: bitmap, alphaMode: 'premultiply-alpha-on-upload', resolution: assets.sheet(sheet)!.scale });
  // A sheet leaves when nobody holds it. Pixi would take away what was not drawn for a minute, and bring it back whole within one frame.
  source.autoGarbageCollect = false;
  await upload(renderer, source);
  sheets.set(sheet, source);
  return source;
}

/** Puts pictures of other sheets over each other. */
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
    // A capture has its source to itself.
    texture.destroy(!sheets.has(sheet));
    cut.delete(path);
  }
  const source = sheets.get(sheet);
  sheets.delete(sheet);
  (source?.resource as ImageBitmap | undefined)?.close();
  source?.destroy();
}

/** Sheets stay in the graphics memory while one of their pictures is held, and a little longer. */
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
    // A capture has no sheet but itself.
    return sheets.has(sheet) || cut.has(sheet);
  },
  release: (sheet) => dropAfter(sheet, IDLE_TIME),
});
