/*
 * Sets up the game states in which the second-hand dialogs, an item cell and a ride through town
 * are shown. They share `offers`, which starts a round and then puts fixed items in place of one
 * neighbour's drawn ones, so it has to run before anything is bought from that neighbour.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const TELEVISION = 728_001_001;
const HONG = 36;

const offers = (): void => {
  const { mgrSecondHand } = game;
  mgrSecondHand.unlockSceondHandSystem();
  mgrSecondHand.tryEnterSecondHandState();
  mgrSecondHand.npcSecondHandItemInfos[HONG] = {
    restRefreshTime: 300,
    itemInfo: {
      [TELEVISION]: { flawIds: [728_002_000, 728_002_002, 728_002_001, 728_002_004], originPrice: 98 },
      [TELEVISION + 4]: { flawIds: [728_002_040, 728_002_041, 728_002_042, 728_002_044], originPrice: 33 },
    },
  };
};

export default {
  views: {
    vSecondHandBuyDialog: () => {
      offers();
      return { npcId: HONG };
    },
  },
  cells: { vSecondHandItem: () => [{ itemId: TELEVISION, count: 2 }, TELEVISION, true] },
  fills: {
    vSecondHandSellDialog: () => {
      offers();
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 500, '', true);
      game.mgrSecondHand.buySecondItem(HONG, TELEVISION, 84, [728_002_000]);
      for (const [i, price] of [30, 34, 21, 88, 92, 28].entries()) game.mgrSecondHand.buySecondItem(HONG, TELEVISION + 4 + 3 * i, price);
      // The first purchase took the television out of the neighbour's offers, so this one gets no
      // marks.
      game.mgrSecondHand.buySecondItem(HONG, TELEVISION, 97);
    },
  },
  scenes: {
    /** The player rides through the streets and collects second-hand items. */
    collecting: async () => {
      await prepareScene('town');
      offers();
    },
  },
} satisfies Samples;
