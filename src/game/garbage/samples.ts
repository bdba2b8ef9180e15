import type { Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

export default {
  views: {
    vGarbageSaleDialog: () => {
      for (const [itemId, amount] of [
        [101, 13],
        [102, 4],
        [104, 2],
      ] as const)
        game.mgrBag.addItemAmount(itemId, amount, '', true);
      return {};
    },
  },
} satisfies Samples;
