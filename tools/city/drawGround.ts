import { paintGround } from '#art/ground/paintGround';
import { OVERLAP, TileCanvas } from '#art/ground/TileCanvas';
import type { AssetOutput } from '../assetOutput';
import { make } from '../workshop/workshop';
import type drawTile from './drawTile';
import { grounds } from './walkable';

/**
 * Side of a picture in map units. `TILE`: seen from near. `FAR`: for the view from far above. All far pictures load at once, and are shown until the
 * near ones have arrived.
 */
const [TILE, FAR] = [1024, 8192];
const FAR_PIXELS = 512;

/** Draws the ground as pictures `map/ground/<column>_<row>`. Column 0, row 0 begins in the middle of the city and lies up and to the right of it. */
export async function drawGround(out: AssetOutput): Promise<void> {
  await Promise.all([drawNear(out), drawFar(out)]);
}

async function drawFar(out: AssetOutput): Promise<void> {
  const canvas = new TileCanvas(FAR, grounds, FAR_PIXELS);
  paintGround(canvas);
  const draw = async ({ key, svg }: { key: string; svg: string }): Promise<void> => {
    const image = await make<typeof drawTile>(new URL('./drawTile.ts', import.meta.url), svg.length / 1000, svg);
    const size = { width: FAR_PIXELS, height: FAR_PIXELS };
    out.sheet(`far/${key}`, image, { ...size, scale: 1 }, { [`map/far/${key}`]: { at: [0, 0, FAR_PIXELS, FAR_PIXELS], size: [FAR, FAR] } });
  };
  await Promise.all([...canvas.pictures()].map(draw));
}

async function drawNear(out: AssetOutput): Promise<void> {
  const canvas = new TileCanvas(TILE, grounds);
  paintGround(canvas);
  const side = TILE + 2 * OVERLAP;
  const draw = async ({ key, svg }: { key: string; svg: string }): Promise<void> => {
    const image = await make<typeof drawTile>(new URL('./drawTile.ts', import.meta.url), svg.length / 1000, svg);
    out.sheet(
      `ground/${key}`,
      image,
      { width: side, height: side, scale: 1 },
      { [`map/ground/${key}`]: { at: [0, 0, side, side], size: [TILE, TILE], bleed: [OVERLAP, OVERLAP, OVERLAP, OVERLAP] } },
    );
  };
  await Promise.all([...canvas.pictures()].map(draw));
}
