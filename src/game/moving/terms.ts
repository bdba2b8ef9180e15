import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 once the player has signed up with the movers. */
  MOVER: () => Number(game.mgrHouseMoving.isHouseMovingUnlocked()),
};
