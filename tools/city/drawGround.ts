import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import { paintGround } from '#art/ground/paintGround';
import { OVERLAP, TileCanvas } from '#art/ground/TileCanvas';
import type { AssetOutput } from '../assetOutput';
import { grounds } from './walkable';

const cacheFolder = fileURLToPath(new URL('../../node_modules/.cache/ground/', import.meta.url));
/** Side of a picture in map units. */
const TILE = 1024;
/** Pictures drawn at the same time. */
const HANDS = 8;

/** The painted ground as pictures `map/ground/<column>_<row>`: column 0, row 0 begins in the middle of the city and lies up and to the right. */
export async function drawGround(out: AssetOutput): Promise<void> {
  mkdirSync(cacheFolder, { recursive: true });
  const canvas = new TileCanvas(TILE, grounds);
  paintGround(canvas);
  const pictures = canvas.pictures();
  const side = TILE + 2 * OVERLAP;
  const draw = async (): Promise<void> => {
    for (const { key, svg } of pictures) {
      const name = `map/ground/${key}`;
      const image = await cached(svg);
      out.sheet(
        `ground/${key}`,
        image,
        { width: side, height: side, scale: 1 },
        {
          [name]: { at: [0, 0, side, side], size: [TILE, TILE], bleed: [OVERLAP, OVERLAP, OVERLAP, OVERLAP] },
        },
      );
    }
  };
  await Promise.all(Array.from({ length: HANDS }, draw));
}

async function cached(svg: string): Promise<Buffer> {
  const file = join(cacheFolder, `${createHash('sha1').update(svg).update('1').digest('hex')}.webp`);
  if (existsSync(file)) return readFileSync(file);
  const { pixels, width, height } = await renderAsync(svg, { font: { loadSystemFonts: false } });
  const image = await sharp(pixels, { raw: { width, height, channels: 4 } })
    .removeAlpha()
    .webp({ quality: 86, effort: 4, smartSubsample: true })
    .toBuffer();
  writeFileSync(file, image);
  return image;
}
