import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many of an item the player carries. */
  ITEM: (itemId = '0') => game.mgrBag.getItemAmount(Number(itemId)),
  /** How many of an item the player has, with those in the warehouse: a stored item needs no replacement. */
  OWNED: (itemId = '0') => game.mgrBag.getItemAmountIncludeWarehouse(Number(itemId)),
  /** 元 in the player's purse. */
  GOLD: () => game.mgrBag.gold,
};
