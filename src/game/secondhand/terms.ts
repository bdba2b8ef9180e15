import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 with a tricycle. */
  TRICYCLE: () => Number(game.mgrSecondHand.hasCart()),
  /** 1 while he rides round for old things. */
  COLLECTING: () => Number(game.mgrSecondHand.isInSecondHand()),
  /** 1 while a neighbour may have old things that he has not seen. */
  OLDOFFERS: () => Number(game.mgrSecondHand.mayFindThings()),
  /** How many second-hand things are in the bag. */
  OLDGOODS: () => game.mgrSecondHand.getThings().length,
};
