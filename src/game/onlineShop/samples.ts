/*
 * Builds a state of the shop to look at: the game clock is set, goods are bought, and the clock
 * moves on before the last purchase.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

export default {
  scenes: {
    /** The afternoon of the fifth day, with money and parcels on their way. */
    parcels: async () => {
      await prepareScene('town');
      const { mgrBag, mgrGameTimer, mgrStall } = game;
      mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 3000, '');
      mgrGameTimer.setDayAndTime(5, 10 * 3600);
      mgrStall.unlockAPP();
      mgrStall.openTaobaoDialog();
      // Bought at 10:00, so due at 16:00 and delivered by 16:30.
      for (const index of [0, 1]) mgrStall.buyGoods(1, index);
      mgrGameTimer.setDayAndTime(5, 16.5 * 3600);
      mgrStall.buyGoods(2, 0);
    },
  },
} satisfies Samples;
