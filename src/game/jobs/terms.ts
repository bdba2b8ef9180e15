import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 for who has done any work in this town. */
  WORKED: () => Number(game.mgrJob.hasWorked()),
};
