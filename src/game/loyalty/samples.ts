/*
 * Sample data for looking at the loyalty views: a context for the confirm dialog, and a town scene
 * with points and things to sell.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

export default {
  views: { vLoyaltyConfirmDialog: () => ({ shopId: 1, fOnExchange: () => {} }) },
  scenes: {
    /** Many points, and today's reward already taken. */
    loyalty: async () => {
      await prepareScene('town');
      // Also adds its own points if today's reward was still open, on top of the 258 below.
      game.mgrLoyalty.takeLoginReward();
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_LOYALTY, 258, '', true);
      for (const id of [104003001, 104002103, 104002208]) game.mgrBag.addItemAmount(id, 2, '', true);
    },
  },
} satisfies Samples;
