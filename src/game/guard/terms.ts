import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 for who has passed 邢队's examination. */
  GUARD: () => Number(game.mgrSecurityGuard.isUnlocked()),
};
