import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 after passing 邢队's examination. */
  GUARD: () => Number(game.mgrSecurityGuard.isUnlocked()),
  /** Steps towards work in the underground: 0 none, 1 deposit paid, 2 seen by the doctor, 3 health book ready, 4 health book fetched. */
  SUBWAY: () => game.mgrSubway.getStep(),
};
