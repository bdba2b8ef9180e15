import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many breakfasts the player can make; 0 for who has never stood at the stall. */
  BREAKFASTS: () => game.mgrBreakfast.getMenuCount(),
};
