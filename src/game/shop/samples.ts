import { openView, prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

export default {
  views: {
    vGeneralShopDialog: () => ({ type: 1 }),
  },
  scenes: {
    /** The bookshop, while a task asks for its accordion. */
    accordion: async () => {
      await prepareScene('town');
      game.mgrPlot.unlockNewTaskId(206_004_270);
      openView('vGeneralShopDialog', { type: 24 });
    },
  },
} satisfies Samples;
