/*
 * Supplies sample data for showing the litter dialogs: a context for the find, and preparations
 * that run against the game's own managers.
 */
import type { Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

export default {
  views: {
    vGarbageGotItemDialog: () => ({ itemId: 101, amount: 7 }),
  },
  fills: {
    vGarbageGotItemDialog: () => {
      const { mgrSdk } = game;
      // Bound before the method is replaced, so that other keys still get their real answer.
      const asked = mgrSdk.getCopNumberValueByKey.bind(mgrSdk);
      mgrSdk.getCopNumberValueByKey = (key) => (key === 'view_ads_mode' ? 1 : asked(key));
    },
    vGarbageSaleDialog: () => {
      for (const [itemId, amount] of [
        [101, 13],
        [102, 4],
        [104, 2],
      ] as const)
        game.mgrBag.addItemAmount(itemId, amount, '', true);
    },
  },
} satisfies Samples;
