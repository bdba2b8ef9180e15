import type { Node } from '@/engine/node';
import { at, wallIn } from '@/world/stage/place';
import type { StageCamera } from '@/world/stage/StageCamera';

/** Where feet can go. Higher up, the sign of a basket would give way to a head until it lay under the clock and the money. */
export const FLOOR = { left: -790, right: 790, top: 60, bottom: -192 };
/** From end to end, with its two presses, and how near to its ends feet come. */
const [SMALL, EDGE] = [1140, 20];

/** Two presses and few baskets fit on the screen: whoever works there sees all of it, and nobody walks out of sight. */
export function fitOnScreen(ground: Node, eye: StageCamera): void {
  const end = SMALL / 2 - EDGE;
  wallIn(ground, { ...FLOOR, left: -end, right: end });
  Object.assign(eye, { map: at(ground, 0, 0).setContentSize(SMALL, ground.height), bWhole: true });
}
