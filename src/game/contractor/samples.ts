import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { SITE_EXAM } from './mgrContracter';
import { atSite } from './siteSamples';

const MEN = [1, 2, 3, 4];
const moved = (...bricks: number[]) => new Map(bricks.map((count, i) => [String(MEN[i]), count]));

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
    crewShift: atSite('vEngineeringMoveBrickDialog'),
    crewProject: atSite('vEngineeringLongTermDialog', 8, 2),
    crewProjectEvening: atSite('vEngineeringLongTermDialog', 18.4, 2),
  },
} satisfies Samples;
