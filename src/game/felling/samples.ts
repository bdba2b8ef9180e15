import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

const AXE = 9314;

export default {
  views: {
    vFellingAexAdDialog: () => ({ itemId: 9316, fOnCancel: () => {} }),
    vFellingOverDialog: () => ({ woodCount1: 19, woodCount2: 4, passTime: 124 }),
    vFellingSellCountDialog: () => ({ itemId: 10_200, fOnSell: () => {} }),
  },
  fills: {
    vFellingSellCountDialog: () => game.mgrBag.addItemAmount(10_200, 19, '', true),
    vFellingDialog: () => game.mgrBag.addItemAmount(AXE, 1, '', true),
    vFellingSellDialog: () => {
      game.mgrBag.addItemAmount(10_200, 19, '', true);
      game.mgrBag.addItemAmount(10_201, 4, '', true);
    },
  },
  scenes: {
    felling: async () => {
      await prepareScene('town');
      game.mgrBag.addItemAmount(AXE, 2, '', true);
      game.mgrDirector.openDialog('vFellingDialog', {}, true);
    },
  },
} satisfies Samples;
