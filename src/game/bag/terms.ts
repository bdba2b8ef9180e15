import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many of a thing the player carries. */
  ITEM: (itemId = '0') => game.mgrBag.getItemAmount(Number(itemId)),
  /** The same with what lies in the warehouse: nobody needs a thing that he has put there. */
  OWNED: (itemId = '0') => game.mgrBag.getItemAmountIncludeWarehouse(Number(itemId)),
  /** 元 in the player's pocket. */
  GOLD: () => game.mgrBag.gold,
};
