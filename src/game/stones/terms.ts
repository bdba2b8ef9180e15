import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many raw stones are in the bag. */
  RAWSTONES: () => game.mgrGambleStones.getAllStones().length,
  /** How many jades are. */
  JADES: () => game.mgrGambleStones.getAllJade().length,
};
