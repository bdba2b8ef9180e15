import * as plan from '#content/city/plan';
import { overlaps, type Rect } from '@/engine/geometry';
import { NAME_SIZE, type PlaceName } from '@/world/mapFile';

/** Small-map units for one map unit. */
export const SMALL = 0.2;

/**
 * Returns the names on the small map, each at its place's door or on the pavement before it. A name without room is left out, so the places that
 * features ask for come first.
 */
export function placeNames(): PlaceName[] {
  const taken: Rect[] = [];
  return Object.values(plan.places)
    .flat()
    .filter(({ sign, body, name, x }) => sign && body !== 'over' && !name.startsWith('House') && Math.abs(x) < plan.size.mapWidth / 2)
    .sort((a, b) => Number(a.ours ?? false) - Number(b.ours ?? false))
    .flatMap(({ name, sign = '', x, y, width, height, anchor = [0.5, 0] }) => {
      const middle = x + width * (0.5 - anchor[0]);
      const foot = y - height * anchor[1];
      const size = { width: (sign.length * NAME_SIZE + 2) / SMALL, height: (NAME_SIZE + 3) / SMALL };
      const boxes = [5, -16].map((line): Rect => ({ x: middle - size.width / 2, y: foot + line / SMALL, ...size }));
      const box = boxes.find((one) => !taken.some((other) => overlaps(other, one)));
      if (!box) return [];
      taken.push(box);
      return { name, sign, ...box };
    });
}
