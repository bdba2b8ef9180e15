import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { hairBooks } from './books';

export const terms: Terms = {
  /** 1 with a book or magazine in the bag from which the barber can learn. */
  HAIRBOOK: () => Number(Object.keys(hairBooks).some((id) => game.mgrHaircut.isCanSend(Number(id)))),
  /** 1 once the barber has learned from it. */
  HAIRTAKEN: (itemId = '0') => Number(game.mgrHaircut.isTakedHairStyleId(Number(itemId))),
};
