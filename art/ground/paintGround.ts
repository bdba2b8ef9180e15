import { size } from '#content/city/plan';
import { areas } from './areas';
import { flatPlaces, footpaths, greenGrounds, pavedGrounds } from './fields';
import { streets } from './streets';
import { grass } from './surfaces';
import type { GroundCanvas } from './TileCanvas';
import { beach, bridges, parapets, water } from './water';

/** Map units by which the grass goes on beyond the edge of the map. */
const BEYOND = 1100;

/** Paints everything that lies on the ground. The lowest layer comes first. */
export function paintGround(canvas: GroundCanvas): void {
  const [x, y] = [size.mapWidth / 2 + BEYOND, size.mapHeight / 2 + BEYOND];
  grass(canvas, [-x, -y, x, y]);
  greenGrounds(canvas);
  footpaths(canvas, false);
  beach(canvas);
  water(canvas);
  bridges(canvas);
  pavedGrounds(canvas);
  footpaths(canvas, true);
  streets(canvas);
  parapets(canvas);
  flatPlaces(canvas);
  areas(canvas);
}
