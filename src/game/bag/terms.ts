import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many of a thing the player carries. */
  ITEM: (itemId = '0') => game.mgrBag.getItemAmount(Number(itemId)),
  /** 元 in the player's pocket. */
  GOLD: () => game.mgrBag.gold,
};
