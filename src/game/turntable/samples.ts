/*
 * Gives example contexts for the two prize dialogs and a prepared scene for trying the wheel.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

export default {
  views: { vGetTurntableItemDialog: () => ({ rewardId: 2 }), vGetTurntableItem10Dialog: () => ({ rewardId: 1 }) },
  scenes: {
    /** A player with many points and two parts of a vehicle. */
    turntable: async () => {
      await prepareScene('town');
      // Enough for ten turns at once (1000) and then three single ones from the remaining 368.
      game.mgrTurnTable.addTurntableScore(1368);
      for (const id of [ItemConst.ITEM_ID_PHC_FRAGMENT1, ItemConst.ITEM_ID_PHC_FRAGMENT3]) game.mgrBag.addItemAmount(id, 1, '', true);
    },
  },
} satisfies Samples;
