import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

export default {
  scenes: {
    /** The town in the second era, with the news of that era already read. */
    chronicle: async () => {
      await prepareScene('town');
      game.mgrGameTimer.setDayAndTime(50, 10 * 3600);
      game.mgrTimeNews.lookOutNew();
    },
  },
} satisfies Samples;
