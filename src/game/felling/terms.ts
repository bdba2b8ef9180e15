import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many kinds of axes are in the bag. */
  AXE: () => game.mgrFelling.getAxes().length,
};
