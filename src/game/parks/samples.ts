/*
 * Opens the town at chosen spots and puts the game into the state that each scene shows. The
 * helper `at` waits for the town and for a role, moves the role, and only then runs the
 * preparation, which works on the managers in `game`.
 */
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { isFeast } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Opens the town with the player at this place, and then calls `prepare`. */
const at = (x: number, y: number, prepare: () => void) => async (): Promise<void> => {
  await prepareScene('town');
  const arrive = (): void => {
    // The role may not exist yet when the town is ready, so this looks again after every 100 until
    // it does.
    const world = GameController.ins;
    if (!world?.role) platform.after(100, arrive);
    else {
      world.transmitToPos(x, y);
      prepare();
    }
  };
  arrive();
};
const BESIDE_THE_TREE = [2220, 40] as const;
const seed = (): void => void game.mgrBag.addItemAmount(ItemConst.ITEM_ID_MONEY_TREE_SEED, 1, '', true);

/** The step of 永兴节 that asks for a clean park. */
const CLEANING = 42_871;
function askForCleanPark(): void {
  const { mgrAnniversary2023, mgrGameTimer, mgrPlot } = game;
  if (!isFeast('anniversary')) mgrGameTimer._visitFeast('anniversary');
  mgrAnniversary2023.tyrUpdate();
  mgrPlot.unlockNewTaskId(CLEANING);
}

export default {
  cells: { vParkDecItem: () => [115005001, 1] },
  scenes: {
    moneySeed: at(...BESIDE_THE_TREE, seed),
    moneyTree: at(...BESIDE_THE_TREE, () => {
      game.mgrGameTimer.setDayAndTime(3, 36_000);
      seed();
      game.mgrMoneyTree.plantMoneyTree();
    }),
    park: at(3290, -590, () => {
      game.mgrParkDecoration.debugAddItems();
      // With i from 0 to 5, `i % 3` is 0 for grids 1 and 4, which are skipped. Grid 2 gets
      // 115005002, grid 3 gets 115005003, and grids 5 and 6 get 115005005 and 115005006.
      [1, 2, 3, 4, 5, 6].forEach((grid, i) => void (i % 3 && game.mgrParkDecoration.setGridItemId(grid, 115005001 + i)));
      platform.after(500, () => {
        game.mgrParkDecoration.enterDecoration();
        game.mgrParkDecoration.setCurGridId(2);
        game.mgrParkDecoration.setGridItemId(2, 115005001);
      });
    }),
    parkLitter: at(3180, -262, askForCleanPark),
  },
} satisfies Samples;
