/*
 * Prepares made-up states for two views: gifts for the auto-take dialog, and a pass that is partly
 * played.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default {
  fills: {
    vWarOrderAutoTakeDialog: () => void Object.assign(game.mgrWarOrder.getAutoTakeInfos(), { [Item.ITEM_ID_GOLD]: 90, 104001002: 3, 104003101: 1 }),
  },
  scenes: {
    /** On the way to the eighth station. */
    warOrder: async () => {
      await prepareScene('town');
      const { mgrBag, mgrWarOrder } = game;
      mgrWarOrder.update();
      mgrWarOrder.unlockWarOrder();
      mgrWarOrder.addExp(7 * 60 + 36);
      // Takes the normal rewards of levels 1 to 6 but the ad rewards of only 1 to 5, so level 6 is
      // left half taken.
      for (let level = 1; level < 7; level++) {
        mgrWarOrder.getNormalReward(level);
        if (level < 6) mgrWarOrder.getAdReward(level);
      }
      mgrBag.addItemAmount(Item.ITEM_ID_ITEM_FRAGMENT, 20, '', true);
    },
  },
} satisfies Samples;
