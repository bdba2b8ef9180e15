import { cfg } from '@/cfg';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import type { FightProp, RobotData } from './record';
import { DUMMY } from './rows';

const PROPS = [133_002_001, 133_002_011, 133_002_012, 10_001_516, 133_002_004, 133_002_024];
const packed = (ids: readonly number[], level = 1): FightProp[] => ids.map((propId) => ({ propId, level }));
const robot = (robotId: number, props: FightProp[] = [], base64Name = ''): RobotData => ({ base64Name, robotId, robotLevel: 4, props });

/** Opens a fight. `[mine, foe]`: ids of the two robots. */
async function fight(myProps: readonly number[], foeProps: readonly number[], [mine, foe] = [1, 2]): Promise<void> {
  await prepareScene('town');
  const context = { myRobotData: robot(mine!, packed(myProps)), enemyRobotData: robot(foe!, packed(foeProps)), bTower: true, towerId: 4 };
  game.mgrDirector.openDialog('vHappyFightDialog', context, true);
}

/** Gives the player a robot and two dozen props. */
function stock(): void {
  game.mgrHappyFight.receiveRobot(1);
  for (const [i, id] of Object.keys(cfg.get_happy_fight_prop_db_map()).entries())
    if (i % 5 !== 4) game.mgrBag.addItemAmount(Number(id), 1 + (i % 4), '', true);
  game.mgrHappyFight.addRobotExp(200);
}

export default {
  views: {
    vHappyFightDialog: () => ({
      myRobotData: robot(1, packed(PROPS)),
      enemyRobotData: robot(2, packed([133_002_006, 133_002_013, 10_001_514])),
      bJoinRank: true,
    }),
    vHappyFightTrainOverDialog: () => ({ damage: 356, rewards: [{ itemId: 133_000_001, amount: 17 }], fOnclick1: () => {}, fOnclick2: () => {} }),
    vHappyFightRankOverDialog: () => ({ lastRankLevel: 3 }),
    vHappyFightPropUpgradeResultDialog: () => ({ bSuc: true, propId: 133_002_001 }),
    vHappyFightLotteryGotTipDialog: () => ({
      allRewrads: [...PROPS, 133_002_002, 133_002_013].map((itemId, i) => ({ itemId, amount: 1 + (i % 2) })),
    }),
    vHappyFightPropItem: () => ({}),
    vHappyFightBag: () => ({ fOnClick: () => {}, bClick: true }),
    vHappyFightTower: () => ({ fOnClick: () => {} }),
    vHappyFightReward: () => ({ fOnClick: () => {} }),
    vHappyFightLevelReward: () => ({ fOnClick: () => {} }),
    vHappyFightSupply: () => ({ idx: 0, delay: 1, wait: 4, fOnClickRefresh: () => {}, fOnClickSupply: () => {} }),
    vHappyFightTowerOverDialog: () => ({ towerId: 4, bWin: true }),
  },
  fills: {
    vHappyFightTowerDialog: () => {
      stock();
      for (let floor = 1; floor < 4; floor++) game.mgrHappyFight.doPassTower(floor);
    },
    vHappyFightRewardDialog: () => stock(),
    vHappyFightRobotInfoDialog: () => stock(),
    vHappyFightLevelRewardDialog: () => stock(),
    vHappyFightSupplyDialog: () => {
      stock();
      game.mgrHappyFight.debugAddAllSupply(3);
    },
    vHappyFightPropUpgradeDialog: () => stock(),
    vHappyFightLotteryDialog: () => {
      stock();
      game.mgrBag.addItemAmount(133_000_001, 480, '', true);
    },
    vHappyFightCenterDialog: () => stock(),
    vHappyFightFindEnemyDialog: () => stock(),
    vHappyFightRankOverDialog: () => {
      stock();
      for (let i = 0; i < 3; i++) game.mgrHappyFight.upgradeRankStar();
    },
    vHappyFightBagDialog: () => stock(),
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
