import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Visits to the own stall in the street so far. */
  STALL: () => game.mgrStall.stallCount,
};
