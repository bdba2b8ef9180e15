/*
 * Stages the hair dialogs and two town scenes with enough in the bag to show them in use. `views`
 * holds the contexts of dialogs that take one, `fills` stocks the bag and unlocks recipes for
 * others, and `scenes` first prepares the town and then acts through the managers.
 */
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

const DYES = [124_000_108, 124_000_110, 124_000_107];
const rich = () => game.mgrBag.addItemAmount(2, 1286.5, '');

export default {
  views: {
    vHaircutTonyLearnedDialog: () => ({ itemId: 9013 }),
    vHairDyeMakeOverDialog: () => ({ itemId: DYES[0], amount: 1 }),
  },
  fills: {
    vHaircutSelectDialog: () => rich(),
    vHairDyeMakeDialog: () => {
      rich();
      // The amounts run 0, 1, 2, 3 and start again at 0, so the list has ingredients that ran out
      // beside ones in stock.
      for (const [i, id] of game.mgrHaircut.getHairDyeMaterialIds().entries()) game.mgrBag.addItemAmount(id, i % 4, '');
      game.mgrBag.addItemAmount(124_000_001, 4, '');
      for (const id of DYES) game.mgrHaircut.unlockHairDye(id, true);
    },
    vHairDyeDialog: () => {
      rich();
      for (const [i, id] of DYES.entries()) game.mgrBag.addItemAmount(id, i + 1, '');
    },
  },
  scenes: {
    /** The player in front of the first note. */
    hairNote: async () => {
      await prepareScene('town');
      const go = (): void => {
        const { x, y } = game.mgrGame.getWayTo('BuildingHairPaper1')!;
        // The role may not be there yet, so `go` tries again after 100 until it is.
        if (GameController.ins?.role) GameController.ins.transmitToPos(x + 70, y - 10);
        else platform.after(100, go);
      };
      go();
    },
    /** The player with violet curls. */
    newHair: async () => {
      await prepareScene('town');
      rich();
      // The cut comes first: colours are looked up for the style that the player wears.
      game.mgrHaircut.doHaircut(124_001_006);
      game.mgrBag.addItemAmount(DYES[0]!, 1, '');
      game.mgrHaircut.dyeHair(DYES[0]!);
    },
  },
} satisfies Samples;
