import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 after passing 邢队's examination. */
  GUARD: () => Number(game.mgrSecurityGuard.isUnlocked()),
  /** The player's way to work in the underground: 0 nothing, 1 deposit paid, 2 seen by the doctor, 3 his book is there, 4 he has it. */
  SUBWAY: () => game.mgrSubway.getStep(),
};
