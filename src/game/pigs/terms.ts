import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Level of the pig farm, from 1. */
  PIGFARM: () => game.mgrPig.getFarmLv(),
};
