import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 while the dragon boats race and the player rows one. */
  DRAGONBOAT: () => Number(game.mgrDragonBoat.isOpen()),
};
