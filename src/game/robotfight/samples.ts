import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import type { FightProp, RobotData } from './record';
import { DUMMY } from './rows';

const PROPS = [133_002_001, 133_002_011, 133_002_012, 10_001_516, 133_002_004, 133_002_024];
const packed = (ids: readonly number[], level = 1): FightProp[] => ids.map((propId) => ({ propId, level }));
const robot = (robotId: number, props: FightProp[] = [], base64Name = ''): RobotData => ({ base64Name, robotId, robotLevel: 4, props });

/** A robot that fights alone: which one, against whom, and with what. */
async function fight(myProps: readonly number[], foeProps: readonly number[], [mine, foe] = [1, 2]): Promise<void> {
  await prepareScene('town');
  const context = { myRobotData: robot(mine!, packed(myProps)), enemyRobotData: robot(foe!, packed(foeProps)), bTower: true, towerId: 4 };
  game.mgrDirector.openDialog('vHappyFightDialog', context, true);
}

export default {
  views: {
    vHappyFightDialog: () => ({
      myRobotData: robot(1, packed(PROPS)),
      enemyRobotData: robot(2, packed([133_002_006, 133_002_013, 10_001_514])),
      bJoinRank: true,
    }),
    vHappyFightTrainOverDialog: () => ({ damage: 356, rewards: [{ itemId: 133_000_001, amount: 17 }], fOnclick1: () => {}, fOnclick2: () => {} }),
    vHappyFightTowerOverDialog: () => ({ towerId: 4, bWin: true }),
  },
  scenes: {
    robotTraining: async () => {
      await prepareScene('town');
      game.mgrHappyFight.receiveRobot(1);
      game.mgrDirector.openDialog(
        'vHappyFightDialog',
        {
          myRobotData: { base64Name: '', robotId: 1, robotLevel: 1, props: game.mgrHappyFight.getHaveProps() },
          enemyRobotData: robot(DUMMY),
          bTrainMode: true,
        },
        true,
      );
    },
    robotFight: () => fight(PROPS, [133_002_006, 133_002_013, 10_001_514]),
  },
} satisfies Samples;
