import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** What the player has learned by carrying plates; 0 for who has never served anybody. */
  WAITER: () => game.mgrPlate.getCurExp(),
};
