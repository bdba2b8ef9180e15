import type { Node } from '@/engine/node';
import { at, wallIn } from '@/world/stage/place';
import type { StageCamera } from '@/world/stage/StageCamera';

/** Area in which the player can walk. Farther up, the signs of the baskets would have to move above the player's head, under clock and money. */
export const FLOOR = { left: -790, right: 790, top: 60, bottom: -192 };
/** `BEYOND`: how far a site reaches beyond the middle of its outer presses. `EDGE`: how far feet keep from its ends. */
const [BEYOND, EDGE] = [130, 20];

/** Limits a site with two presses to the width of the screen, so that the player sees all of it and can't walk out of sight. */
export function fitOnScreen(ground: Node, eye: StageCamera, outerPress: number): void {
  const end = outerPress + BEYOND;
  wallIn(ground, { ...FLOOR, left: EDGE - end, right: end - EDGE });
  Object.assign(eye, { map: at(ground, 0, 0).setContentSize(2 * end, ground.height), bWhole: true });
}
