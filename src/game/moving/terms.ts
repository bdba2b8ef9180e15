import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 if the player has joined the movers. */
  MOVER: () => Number(game.mgrHouseMoving.isHouseMovingUnlocked()),
  /** 1 while a family is looking for movers. */
  MOVING: () => Number(game.mgrHouseMoving.isOffered()),
};
