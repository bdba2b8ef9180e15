import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 while the race is on and the player takes part. */
  DRAGONBOAT: () => Number(game.mgrDragonBoat.isOpen()),
};
