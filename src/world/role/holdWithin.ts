import type { Rect } from '@/engine/geometry';
import { clamp } from '@/zvframework/tools/data';
import { GameController } from '../control/GameController';

/** Map units. A player farther outside was moved there by the game and isn't held back. */
const MAX_STEP_OUTSIDE = 60;

/**
 * Keeps the player from walking out of a place. Returns whether they were about to.
 * @piece street
 */
export function holdWithin({ x, y, width, height }: Rect): boolean {
  const role = GameController.ins?.role;
  if (!role) return false;
  const [nearX, nearY] = [clamp(role.x, x, x + width), clamp(role.y, y, y + height)];
  const over = Math.hypot(nearX - role.x, nearY - role.y);
  if (over === 0 || over > MAX_STEP_OUTSIDE) return false;
  role.stopWalk();
  role.setPosition(nearX, nearY);
  return true;
}
