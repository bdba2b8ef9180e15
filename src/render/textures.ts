import { Assets, Rectangle, Texture } from 'pixi.js';
import { ASSET, assets, type SheetLoader, SpriteFrame } from '@/engine/assets';

/** Pictures that are cut from the sheets, one for each frame that is on the screen. */
const cut = new Map<string, Texture>();
const sheets = new Map<string, Texture>();

const cutPicture = (frame: SpriteFrame): Texture => {
  const sheet = sheets.get(frame.data.sheet);
  if (!sheet) throw new Error(`the sheet of ${frame.path} is not loaded`);
  const { at, size, offset, bleed, slice } = frame.data;
  const { scale } = assets.manifest.sheets[frame.data.sheet]!;
  const [left, top] = bleed ?? [0, 0];
  const place = new Rectangle(at[0] / scale, at[1] / scale, at[2] / scale, at[3] / scale);
  // Nine-slices are stretched with their shadows; all others know where the cut drawing lies in the whole one.
  if (slice) return new Texture({ source: sheet.source, frame: place });
  const trim = new Rectangle((offset?.[0] ?? 0) - left, (offset?.[1] ?? 0) - top, place.width, place.height);
  return new Texture({ source: sheet.source, frame: place, orig: new Rectangle(0, 0, size[0], size[1]), trim });
};

export function textureOf(frame: SpriteFrame): Texture {
  let texture = cut.get(frame.path);
  if (!texture) {
    texture = cutPicture(frame);
    cut.set(frame.path, texture);
  }
  return texture;
}

let captures = 0;
/** A picture that was taken while the game runs. It goes when nobody holds it any more. */
export function keepCapture(texture: Texture): SpriteFrame {
  const path = `capture/${++captures}`;
  cut.set(path, texture);
  const { width, height } = texture;
  return new SpriteFrame(path, ASSET.spriteFrame, { sheet: path, at: [0, 0, width, height], size: [width, height] });
}

/** Sheets stay in the graphics memory for as long as somebody holds one of their pictures. */
export const sheetLoader: SheetLoader = {
  async load(sheet, url) {
    let texture = sheets.get(sheet);
    if (!texture) {
      const { scale } = assets.manifest.sheets[sheet]!;
      texture = await Assets.load<Texture>({ alias: sheet, src: url, data: { resolution: scale } });
      texture.source.scaleMode = 'linear';
      sheets.set(sheet, texture);
    }
    return { width: texture.source.pixelWidth, height: texture.source.pixelHeight };
  },
  release(sheet) {
    for (const [path, texture] of cut) {
      if (path !== sheet && assets.manifest.pictures[path]?.sheet !== sheet) continue;
      // A capture has its source to itself.
      texture.destroy(!sheets.has(sheet) && path === sheet);
      cut.delete(path);
    }
    if (sheets.delete(sheet)) void Assets.unload(sheet);
  },
};
