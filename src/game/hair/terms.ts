import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { hairBooks } from './books';

export const terms: Terms = {
  /** 1 if the bag holds a book or magazine from which the barber can learn. */
  HAIRBOOK: () => Number(Object.keys(hairBooks).some((id) => game.mgrHaircut.isCanSend(Number(id)))),
  /** 1 once the barber has learned from this item. */
  HAIRTAKEN: (itemId = '0') => Number(game.mgrHaircut.isTakedHairStyleId(Number(itemId))),
};
