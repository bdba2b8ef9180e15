import type { Point } from '@/engine/geometry';
import type { Placeable } from '@/world/building/Placeable';
import { MAP_BUILD_GRID_W } from '../rows';

/** So much of its ground before the door is pavement: one always gets to the next shop, and to the one behind. */
export const DOORSTEP = 70;
/** Room for somebody's shoulders, and for who turns round a corner. */
const [SHOULDERS, ELBOW] = [14, 26];

const stopsOne = ({ x: left, y: foot, colLen, rowLen }: Placeable, { x, y }: Point): boolean =>
  x > left - SHOULDERS &&
  x < left + colLen * MAP_BUILD_GRID_W + SHOULDERS &&
  y > foot + DOORSTEP - SHOULDERS &&
  y < foot + rowLen * MAP_BUILD_GRID_W + SHOULDERS;

export const stopsAt = (shops: readonly Placeable[], point: Point): boolean => shops.some((shop) => stopsOne(shop, point));

/** Where one turns round them, as far as no other one stands there. */
export const cornersOf = (shops: readonly Placeable[]): Point[] =>
  shops
    .flatMap(({ x, y, colLen, rowLen }) => {
      const [left, right] = [x - ELBOW, x + colLen * MAP_BUILD_GRID_W + ELBOW];
      const [front, back] = [y + DOORSTEP - ELBOW, y + rowLen * MAP_BUILD_GRID_W + ELBOW];
      return [left, right].flatMap((side) => [front, back].map((end) => ({ x: side, y: end })));
    })
    .filter((corner) => !stopsAt(shops, corner));
