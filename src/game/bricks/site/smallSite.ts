import type { Node } from '@/engine/node';
import { at, wallIn } from '@/world/stage/place';
import type { StageCamera } from '@/world/stage/StageCamera';

/** Where feet can go. Higher up, the sign of a basket would give way to a head until it lay under the clock and the money. */
export const FLOOR = { left: -790, right: 790, top: 60, bottom: -192 };
/** How far a site reaches beyond the middle of its outer presses, and how near to its ends feet come. */
const [BEYOND, EDGE] = [130, 20];

/** Two presses and the baskets between them fit on the screen: whoever works there sees all of it, and nobody walks out of sight. */
export function fitOnScreen(ground: Node, eye: StageCamera, outerPress: number): void {
  const end = outerPress + BEYOND;
  wallIn(ground, { ...FLOOR, left: EDGE - end, right: end - EDGE });
  Object.assign(eye, { map: at(ground, 0, 0).setContentSize(2 * end, ground.height), bWhole: true });
}
