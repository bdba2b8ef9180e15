/*
 * Gives the New Year envelope in the bag its action: opening one uses it up and pays random 元 and
 * 福结 in a single display.
 */
import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { random } from '@/zvframework/tools/random';

/** Least and most 元 and 福结 in a neighbour's envelope. */
const MONEY = [5, 20] as const;
const KNOTS = [1, 2] as const;

export const itemUses: ItemUse[] = [
  {
    name: () => '拆开',
    isFor: ({ id }) => id === Item.ITEM_ID_YEAR2024_RED_ENVELOPE,
    use: ({ itemId }) => {
      if (game.mgrBag.getItemAmount(itemId) < 1) return;
      // The check above keeps this from taking the amount below 0.
      game.mgrBag.addItemAmount(itemId, -1, '');
      game.mgrBag.giveAndShow([
        [Item.ITEM_ID_GOLD, random(...MONEY)],
        [Item.ITEM_ID_YEAR2024_FU_JIE, random(...KNOTS)],
      ]);
    },
  },
];
