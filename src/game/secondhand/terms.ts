import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 if the player has a tricycle. */
  TRICYCLE: () => Number(game.mgrSecondHand.hasCart()),
  /** 1 while the player rides round for second-hand items. */
  COLLECTING: () => Number(game.mgrSecondHand.isInSecondHand()),
  /** 1 if a neighbour may have second-hand items that the player hasn't seen. */
  OLDOFFERS: () => Number(game.mgrSecondHand.mayFindThings()),
  /** How many second-hand things are in the bag. */
  OLDGOODS: () => game.mgrSecondHand.getThings().length,
};
