import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** The player's experience as a waiter; 0 before the first guest. */
  WAITER: () => game.mgrPlate.getCurExp(),
};
