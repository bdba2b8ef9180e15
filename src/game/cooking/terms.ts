import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Dishes cooked so far; each dish stops counting when it is mastered. */
  COOKED: () => game.mgrICook.getTotalProficiency(),
};
