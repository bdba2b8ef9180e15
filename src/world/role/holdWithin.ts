import type { Rect } from '@/engine/geometry';
import { clamp } from '@/zvframework/tools/data';
import { GameController } from '../control/GameController';

/** Further outside than this he was put there, and did not walk. */
const STRIDE = 60;

/**
 * Keeps the player from walking out of a place; answers whether he was about to.
 * @piece street
 */
export function holdWithin({ x, y, width, height }: Rect): boolean {
  const role = GameController.ins?.role;
  if (!role) return false;
  const [nearX, nearY] = [clamp(role.x, x, x + width), clamp(role.y, y, y + height)];
  const over = Math.hypot(nearX - role.x, nearY - role.y);
  if (over === 0 || over > STRIDE) return false;
  role.stopWalk();
  role.setPosition(nearX, nearY);
  return true;
}
