import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { SITE_EXAM } from './mgrContracter';

const MEN = [1, 2, 3, 4];
const moved = (...bricks: number[]) => new Map(game.mgrContracter.getCanUseWorders().map((id, i) => [id, bricks[i]!]));

export default {
  views: {
    vTestContractorResultDialog: () => ({ score: 100 }),
    vEngineeringMoveBrickResultDialog: () => ({ data: moved(84, 71, 58), cost: 63, workDuration: 21_600 }),
    vEngineeringLongTermResultDialog: () => ({ data: moved(62, 90, 77), workDuration: 30_000 }),
  },
  scenes: {
    /** A contractor in town, with all four men. */
    crew: async () => {
      await prepareScene('town');
      game.mgrGameTimer.setDayAndTime(26, 9 * 3600);
      game.mgrBag.addItemAmount(2, 3000, '');
      game.mgrContracter.finishTest(SITE_EXAM);
      for (const id of MEN) game.mgrContracter.invitedWorker(id);
    },
  },
} satisfies Samples;
