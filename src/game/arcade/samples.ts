import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

export default {
  scenes: {
    /** Three doors held, and the next lorry is there. */
    doorOpen: async () => {
      await prepareScene('town');
      for (let won = 0; won < 3; won++) game.mgrSmallGame01.commitProgress();
      game.mgrDirector.openDialog('vSmallGame01Dialog');
    },
  },
} satisfies Samples;
