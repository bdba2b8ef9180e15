import { cfg } from '@/cfg';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

const several = [104001002, 104001014, 104001301, 104001602, 104001701, 104002001, 2];

/** Fills the bag as after a week of play. */
function fillBag(): void {
  for (const [i, itemId] of [...several, 104001003, 104001008, 104001010, 104001101, 104001501, 104001801, 999].entries())
    game.mgrBag.addItemAmount(itemId, 1 + ((i * 7) % 23), '', false, i % 3 ? {} : { made: game.mgrGameTimer.getCurDayIndex(), keeps: 2 + (i % 4) });
}

export default {
  scenes: {
    /** The street with food in the pocket. */
    pocket: async () => {
      await prepareScene('town');
      fillBag();
      for (const itemId of several.slice(0, 3)) game.mgrQuickPocket.putInQuickPocket({ itemId, amount: 1 });
    },
  },
  views: {
    vGotItemsDialog: () => ({ items: several.map((itemId) => ({ itemId, amount: 2 })) }),
    vShowItemInConversationDialog: () => ({ itemId: 5017 }),
    vBagDetailDialog: () => ({ itemId: 10000411 }),
    vGetItemDialog: () => ({ itemId: 104002003, cost: 15 }),
    vGetItem10Dialog: () => ({ itemInfos: several.map((itemId, i) => [itemId, i + 1]) }),
    vGoodsOverdueDialog: () => ({ overdueItems: { 104001002: [{ itemId: 104001002, amount: 2 }], 104001014: [{ itemId: 104001014, amount: 1 }] } }),
  },
  fills: {
    vBagDialog: () => fillBag(),
  },
  cells: {
    vBagAllltemAttriItem: () => [1, true],
    vBagQuickItem: () => [{ item: { itemId: several[0], amount: 4 }, bAd: false, bLock: false }, null],
    vBagTreasureItem: () => [{ itemId: 1, amount: 2, param: { treasureItemId: Object.keys(cfg.get_treasure_identification_item_db_map())[0] } }, 0],
  },
} satisfies Samples;
