import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import type { vTravelerMainDialog } from './views/vTravelerMainDialog';

const [CABBAGE, PEPPER, LOG, MUSHROOM] = [111_002_001, 111_002_012, 10_200, 5019] as const;

/** Gives the player goods to sell, and money for the fare. */
function stock(): void {
  const { mgrBag, mgrTraveler } = game;
  mgrBag.addItemAmount(2, 3000, '', true);
  for (const itemId of [CABBAGE, PEPPER, LOG, MUSHROOM]) mgrBag.addItemAmount(itemId, 60, '', true);
  mgrTraveler.openedTravelExplain();
  mgrTraveler.tryUpdate();
}
function loaded(): void {
  stock();
  game.mgrTraveler.doUnlockCarriage(2);
  game.mgrTraveler.doAddCarriageGoods(1, PEPPER, 40);
  game.mgrTraveler.doAddCarriageGoods(2, LOG, 30);
}

export default {
  views: {
    vTravelerLoadGoodsSureDialog: () => ({ itemId: CABBAGE, carriageId: 1, fCloseDialog: () => {} }),
  },
  fills: {
    vTravelerLoadGoodsSureDialog: stock,
    vTravelerMainDialog: loaded,
    vTravelerLoadGoodsDialog: loaded,
    vTravelerRemoveGoodsDialog: loaded,
  },
  scenes: {
    trainChoice: async () => {
      await prepareScene('town');
      loaded();
      game.mgrDirector.openDialog('vTravelerMainDialog');
      setTimeout(() => (Reflect.get(globalThis, 'vTravelerMainDialog') as vTravelerMainDialog).onClickPlaceNode(5), 1500);
    },
    /** The loading dialog for a player who has nothing in the bag that may be loaded. */
    nothingToLoad: async () => {
      await prepareScene('town');
      game.mgrTraveler.openedTravelExplain();
      game.mgrDirector.openDialog('vTravelerLoadGoodsDialog');
    },
    goodsTrain: async () => {
      await prepareScene('town');
      loaded();
      game.mgrTraveler.tryToPlace(7);
      game.mgrGameTimer.trySkipTime(4 * 3600);
      game.mgrTraveler.tryUpdate();
      game.mgrTraveler.identify();
      game.mgrDirector.openDialog('vTravelerMainDialog');
    },
  },
  cells: {
    vTravelerCarriageCell: () => [1],
  },
} satisfies Samples;
