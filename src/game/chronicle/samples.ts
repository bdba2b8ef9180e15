import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

export default {
  scenes: {
    /** In the second era, with its news already read. */
    chronicle: async () => {
      await prepareScene('town');
      game.mgrGameTimer.setDayAndTime(50, 10 * 3600);
      game.mgrTimeNews.lookOutNew();
    },
  },
} satisfies Samples;
