import { cfg } from '@/cfg';
import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { grid_state, seed_stage } from './codes';
import type { FarmGrid } from './record';

const seedOf = (name: string): number => Object.values(cfg.get_farm_seed_db_map()).find((seed) => seed.name === `${name}种子`)!.id;
const { dry, pest, planted, unturned } = grid_state;
const { bud, grow, mature, withered } = seed_stage;

/** Beds of the first field, from the upper left: crop, stage of growth, state of the soil. */
const field: [crop: string, seedStage: number, state: number, more?: Partial<FarmGrid>][] = [
  ['白菜', mature, planted],
  ['番茄', mature, planted],
  ['南瓜', mature, planted],
  ['茄子', grow, dry],
  ['豆角', grow, planted, { bFed: true }],
  ['萝卜', mature, planted],
  ['菠菜', mature, pest],
  ['草莓', grow, planted, { hybridizationItemId: 111_004_019, hybridizationSuccess: 45 }],
  ['大蒜', bud, planted],
  ['向日葵', mature, planted],
  ['洋葱', withered, dry],
  ['', 0, unturned],
];

/** Puts the player on their farm with tools in the bag. `beds`: how many beds of the first field they own. */
const farmWith = (beds: number) => async (): Promise<void> => {
  await prepareScene('town');
  const { mgrBag, mgrFarm, mgrGame, mgrGameTimer, mgrPlot } = game;
  mgrGameTimer.setDayAndTime(9, 10 * 3600);
  // All stories of the first days are over.
  Object.assign(mgrPlot, { isTaskFinished: () => true, getTaskState: () => 4, isSeriesTaskCanStart: () => false });
  for (const [id] of [[111_006_001], [111_006_011], [111_006_021], [111_006_031], [seedOf('白菜')], [seedOf('萝卜')]])
    mgrBag.addItemAmount(id!, 3, '', true);
  const noon = (hours: number): [number, number] => mgrFarm.changeDayHourTime(mgrFarm.now(), hours);
  field.slice(0, beds).forEach(([crop, seedStage, state, more], i) => {
    const grid = mgrFarm.getGridInfo(1, i + 1)!;
    Object.assign(grid, { bUnlock: true, seedStage, state, stageStartTime: noon(0), stateStartTime: noon(0), seedId: crop ? seedOf(crop) : 0 }, more);
    if (i % 3 === 0) grid.wateringEffEndTime = noon(24);
  });
  const { x, y } = mgrGame.buildingDatas[1]!.FarmGrid![6]!;
  mgrGame.setRolePos({ x: x - 40, y: y - 80 });
};

/** The player pulls a radish out. */
async function pull(): Promise<void> {
  await farmWith(12)();
  // The player must stand on the bed first.
  Timer.callLater(1, () => game.mgrFarm.pullOut(game.mgrFarm.getCurStayGridInfo()));
}

/** The yard with the hens. */
async function yard(): Promise<void> {
  await farmWith(12)();
  game.mgrGame.setRolePos({ x: -215, y: 2930 });
}

/** A greenhouse in winter. */
async function greenhouse(): Promise<void> {
  await farmWith(12)();
  game.mgrFarm.purchaseGreenhouse(1, true);
  game.mgrGame.setRolePos({ x: -470, y: 2720 });
}

/** The player has some orders with all their crops. */
async function orders(): Promise<void> {
  await farmWith(12)();
  const { mgrBag, mgrFarm } = game;
  Object.assign(mgrFarm.getLevelInfo(), { level: 8, exp: 310 });
  mgrFarm.refreshOrderInfo();
  for (const orderId of [1, 2, 3]) {
    Object.assign(mgrFarm.getOrderInfo(orderId)!, mgrFarm.generateOrderInfo(orderId));
    for (const { itemId, amount } of mgrFarm.getOrderInfo(orderId)!.needItems) mgrBag.addItemAmount(itemId, amount, '', true);
  }
}

/** The bed with a strawberry plant that has a foreign gene. */
const STRAWBERRIES = 8;

/** The steps up to the hybrid book are done. */
async function genes(): Promise<void> {
  await farmWith(12)();
  Object.assign(game.mgrPlot, { getTaskState: (id: number) => (id <= 211_002_020 ? 4 : 2), isTaskFinished: (id: number) => id <= 211_002_020 });
}

export default {
  views: {
    vFarmUnlockGridDialog: () => ({ fieldId: 1, gridId: 4, buyNeedLevel: 1, price: 240, type: 1 }),
    vFarmBuildGreenhouseDialog: () => ({ fieldId: 1 }),
    vFarmCropInfoDialog: () => ({ gridIdx: STRAWBERRIES }),
    vFarmSoilDialog: () => ({ gridIdx: 12 }),
  },
  fills: {
    vFarmCropInfoDialog: () => {
      const grid = game.mgrFarm.getGridInfo(1, STRAWBERRIES)!;
      if (!grid.seedId) Object.assign(grid, { bUnlock: true, seedStage: grow, state: planted, seedId: seedOf('草莓') });
    },
  },
  scenes: {
    farm: farmWith(12),
    firstField: farmWith(3),
    farmOrders: orders,
    farmGenes: genes,
    farmPull: pull,
    farmYard: yard,
    farmGreenhouse: greenhouse,
  },
  cells: {
    vFarmStoreRanchItem: () => [111_006_001, 0],
    vHybridizationNoticeItem: () => [{ taskId: Number(Object.keys(cfg.get_farm_hybridization_show_db_map())[0]), index: 0 }],
  },
} satisfies Samples;
