/*
 * Sets up the amount dialog for eggs and a town scene with some gold; there the day's shelves are
 * drawn first, because `consumeShopItem` refuses an offer that isn't on a shelf yet.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const EGG = 1002;

export default {
  views: { vSupermarketSelectAmountDialog: () => ({ shopId: EGG, price: 1.1 }) },
  scenes: {
    /** In the middle of shopping, on a day with bargains. */
    supermarket: async () => {
      await prepareScene('town');
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 486, '');
      game.mgrSuperMarket.getShopItems();
      game.mgrSuperMarket.consumeShopItem(EGG, 12);
    },
  },
} satisfies Samples;
