import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many dishes the player has learned from. */
  COOKED: () => game.mgrICook.getTotalProficiency(),
};
