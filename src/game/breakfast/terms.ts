import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Recipes that the player knows for the breakfast stall; 0 if they never worked there. */
  BREAKFASTS: () => game.mgrBreakfast.getMenuCount(),
};
