/*
 * Holds the table of actions that the player can take with an item. Each entry pairs a label with
 * a test on the item's row and a function that carries the action out. The tests don't exclude
 * each other, so one item can fit several entries. Most functions come from other modules, while
 * putting parts together is done here, by way of `mgrBag`.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { tryEat, verbOf } from './eat';
import type { ItemUse } from './ItemUse';
import { openIronBoxes, openPackage, openSupermarketGift } from './openBoxes';
import { whyKeep } from './promised';

/** Returns what can be made of an item: a garland, for instance, takes nine flowers. */
const madeOf = (partId: number) => Object.values(cfg.get_tree_make_item_db_map()).find(({ partItems }) => partItems.some(([id]) => id === partId));

function make(partId: number): void {
  const row = madeOf(partId);
  // The parts are paid for before the product is added. An item that belongs to no recipe ends
  // with the same message as too few parts.
  if (!row || !game.mgrBag.payAll(row.partItems, ITEM_REASON_DB_ID.putTogetherParts)) {
    game.mgrTip.showMsgTip('数量不足，无法合成');
    return;
  }
  game.mgrBag.addItemAmount(row.id, 1, ITEM_REASON_DB_ID.putTogether);
  game.mgrTip.addGotItemTip(row.id, 1);
}

export const itemUses: ItemUse[] = [
  { name: () => '合成', isFor: ({ id }) => madeOf(id) !== undefined, use: ({ itemId }) => make(itemId) },
  { name: () => '打开', isFor: ({ id }) => cfg.get_gift_package_db(id) !== undefined, use: ({ itemId }) => openPackage(itemId) },
  { name: () => '打开', isFor: ({ id }) => id === ItemConst.ITEM_ID_SUPERMARKET_GIFT, use: ({ itemId }) => openSupermarketGift(itemId) },
  {
    name: () => '开十个',
    isFor: ({ id }) => id === ItemConst.ITEM_ID_IRON_BOX,
    use: openIronBoxes,
  },
  {
    name: () => '和小满分',
    isFor: ({ id }) => game.mgrBrother.eatsAlong(id),
    use: ({ itemId }) => {
      // The bite costs minutes but no money, and the item is shared only in the callback that
      // `takeTime` gets.
      takeTime({ minutes: game.mgrBrother.minutesOfBite(), price: 0, also: whyKeep(itemId, '还是分') }, () => {
        const says = game.mgrBrother.share(itemId);
        if (says) game.mgrTip.showMsgTip(`小满：${says}`);
      });
    },
  },
  {
    name: verbOf,
    isFor: ({ id }) => cfg.get_food_db(id) !== undefined,
    use: ({ itemId }) => tryEat(itemId),
  },
];
