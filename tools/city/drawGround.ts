import { paintGround } from '#art/ground/paintGround';
import { OVERLAP, TileCanvas } from '#art/ground/TileCanvas';
import type { AssetOutput } from '../assetOutput';
import { make } from '../workshop/workshop';
import type drawTile from './drawTile';
import { grounds } from './walkable';

/** Side of a picture in map units. */
const TILE = 1024;

/** The painted ground as pictures `map/ground/<column>_<row>`: column 0, row 0 begins in the middle of the city and lies up and to the right. */
export async function drawGround(out: AssetOutput): Promise<void> {
  const canvas = new TileCanvas(TILE, grounds);
  paintGround(canvas);
  const side = TILE + 2 * OVERLAP;
  const draw = async ({ key, svg }: { key: string; svg: string }): Promise<void> => {
    const image = await make<typeof drawTile>(new URL('./drawTile.ts', import.meta.url), svg);
    out.sheet(
      `ground/${key}`,
      image,
      { width: side, height: side, scale: 1 },
      { [`map/ground/${key}`]: { at: [0, 0, side, side], size: [TILE, TILE], bleed: [OVERLAP, OVERLAP, OVERLAP, OVERLAP] } },
    );
  };
  await Promise.all([...canvas.pictures()].map(draw));
}
