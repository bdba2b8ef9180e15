import { BOARD, boardWidth } from '#art/gen/city';
import { SCALE } from '#art/scenes/places';
import * as plan from '#content/city/plan';
import type { Rect } from '@/engine/geometry';

/** Returns the areas of the signs over the doors of the houses. */
export const boards = (): Rect[] =>
  Object.values(plan.places)
    .flat()
    .filter(({ sign, body, look = '' }) => sign && body === 'solid' && /^\d .*\//.test(look))
    .map(({ sign = '', x, y, width: wall }) => {
      const width = SCALE * boardWidth(sign, wall / SCALE);
      return { x: x - width / 2, y: y + SCALE * BOARD.low, width, height: SCALE * (BOARD.high - BOARD.low) };
    });
