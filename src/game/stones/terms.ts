import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Raw stones in the bag. */
  RAWSTONES: () => game.mgrGambleStones.getAllStones().length,
  /** Jades in the bag. */
  JADES: () => game.mgrGambleStones.getAllJade().length,
  /** `STONESCUT`: stones that the player has cut. `EMPTYSTONES`: those of them without jade. */
  STONESCUT: () => game.mgrGambleStones.fame.cut,
  EMPTYSTONES: () => game.mgrGambleStones.fame.empty,
  /** 元 that the player's best jade was worth. */
  BESTJADE: () => game.mgrGambleStones.fame.bestJade,
  /** Stones that the player has won at the auction. */
  LOTSWON: () => game.mgrGambleStones.fame.won,
};
