import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { game } from '@/zvframework/game';

/** On a Saturday, with savings. */
const saturday = async (): Promise<void> => {
  await prepareScene('town');
  game.mgrGameTimer.setDayAndTime(83, 10 * 3600);
  game.mgrBag.addItemAmount(2, 20_000, '');
};

export default {
  views: { vGotAuctionStoneDialog: () => ({ stoneId: 727_010_018 }) },
  fills: {
    vGambleStoneAuctionDialog: () => {
      game.mgrGambleStones.generateAuctionStones();
      game.mgrGambleStones.generateAuctionNpcIds();
    },
  },
  scenes: {
    auction: async () => {
      await saturday();
      game.mgrGambleStones.tryToOpenAuction();
    },
  },
} satisfies Samples;
