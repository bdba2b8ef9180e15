import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many raw stones are in the bag. */
  RAWSTONES: () => game.mgrGambleStones.getAllStones().length,
  /** How many jades are. */
  JADES: () => game.mgrGambleStones.getAllJade().length,
  /** How many stones he has cut, and how many of them were only stones. */
  STONESCUT: () => game.mgrGambleStones.fame.cut,
  EMPTYSTONES: () => game.mgrGambleStones.fame.empty,
  /** 元 that the best jade was worth that he has cut. */
  BESTJADE: () => game.mgrGambleStones.fame.bestJade,
  /** How many stones he has won under the hammer. */
  LOTSWON: () => game.mgrGambleStones.fame.won,
};
