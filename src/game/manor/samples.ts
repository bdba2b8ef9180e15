/*
 * Fills the managers of `game` with made-up states and offers them as scenes, along with contexts
 * for dialogs and arguments for cells. `cottage` furnishes the rooms, while `homestead` clears
 * blocks, puts things on the land and moves production times back. Both wait for
 * `prepareScene('town')` before they write to the managers, which they share.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { type Standing, stand } from '@/world/home/plans';
import { game } from '@/zvframework/game';
import { land } from './land/land';

/** Furniture of the room and its wall. */
const pieces: Record<number, readonly Standing[]> = {
  1: [
    [104004054, 6, 1],
    [104004029, 6, 4],
    [104004002, 0, 3],
    [104004044, 2, 5],
    [104004043, 10, 5],
    [104004004, 12, 2],
    [104004027, 11, 2],
    [104004014, 15, 5],
  ],
  2: [
    [104004062, 7, 1],
    [104004056, 2, 1],
    [104004057, 10, 2],
    [104004058, 12, 1],
    [104004060, 5, 1],
  ],
};

/**
 * `hasHomestead` is overwritten on the manager object itself, so it answers true without a
 * purchase for as long as that object is in use.
 */
const cottage = async () => {
  await prepareScene('town');
  const { mgrHouseBuy, mgrHouseManor, mgrBag, mgrGameTimer } = game;
  mgrHouseBuy.enterFirstPhase();
  Object.assign(mgrHouseManor, { hasHomestead: () => true });
  // The time is given in seconds: 18.5 * 3600 is 66,600, half past six in the evening.
  mgrGameTimer.setDayAndTime(150, 18.5 * 3600);
  mgrHouseBuy.trySisterComing();
  for (const [roomId, standing] of Object.entries(pieces))
    for (const { furnitureId, x, y, type } of stand('houseNew1', Number(roomId), standing)) {
      mgrBag.addItemAmount(furnitureId, 1, '');
      mgrHouseManor.addHouseData(1, Number(roomId), furnitureId, x, y, type);
    }
  for (const id of [104004063, 104004066, 104004068, 104004003, 104004059, 104004045]) mgrBag.addItemAmount(id, 1, '');
  mgrHouseManor.setWallId(1, 104004068);
};

/**
 * Hours to milliseconds: 20 becomes 72,000,000.
 */
const hours = (amount: number): number => amount * 3_600_000;
const [COOP, ONIONS, HIVES, POND, STATUE, TABLE] = [115003010, 115003020, 115003060, 115003050, 10002800, 10002802];
/** Three weeks after moving in: some blocks are cleared, with things on them. */
async function homestead(): Promise<void> {
  await prepareScene('town');
  const { mgrHouseManor, mgrBag, mgrGameTimer, mgrPlot, mgrGame, mgrWeather } = game;
  // Begins on the first day without rain, from day 150 on.
  for (let day = 150; day === 150 || mgrWeather.isRain(); day++) mgrGameTimer.setDayAndTime(day, 10 * 3600);
  mgrPlot.unlockNewTaskId(215_103_020);
  const { record } = land;
  // Keys are multiples of three, the side of a block. Negative ones need brackets, since a number
  // with a minus sign is no valid property name.
  record.changedFoundation = { [-6]: { 0: true }, 3: { 0: true }, 0: { [-3]: true }, [-3]: { [-3]: true } };
  // The coop is listed twice, by name and by number, so it is added as two and two.
  for (const id of [COOP, ONIONS, HIVES, POND, STATUE, TABLE, 115003010, 115003070, 115003110, 115003120, 115003130, 115001004, 115001006, 115001001])
    mgrBag.addItemAmount(id, 2, '');
  for (const [id, col, row] of [
    [COOP, -6, 1],
    [ONIONS, -3, 0],
    [HIVES, 1, 0],
    [TABLE, -3, -3],
    [STATUE, 3, 1],
  ] as const)
    mgrHouseManor.tryDoCreateBuild(col, row, id);
  mgrHouseManor.tryDoCreateDecorate(0, -3, 115003110);
  mgrHouseManor.tryDoCreateDecorate(2, -2, 115001006);
  // Each step goes back eight hours less: 40 for index 0, 32 for 1, 24 for 2. From index 6 on the
  // time would move forward.
  for (const [i, info] of mgrHouseManor.getBuildingInfos().entries()) info.lastReceiveTime -= hours(40 - 8 * i);
  record.lastReceiveHouseCoinTime = mgrGameTimer.getRealWorldTime() - hours(20);
  for (const [id, amount] of [
    [2, 9240],
    [115000003, 4],
    [115000002, 35],
    [115003210, 1],
    [115003240, 1],
    [115003320, 1],
    [10200, 14],
    [104003302, 9],
  ] as const)
    mgrBag.addItemAmount(id, amount, '');
  mgrHouseManor.setManorHouseId(115003210);
  // Comes after the times are moved back, so that the update works with the new ones.
  mgrHouseManor.tryUpdate();
  mgrGame.setRolePos({ x: -5500, y: -3640 });
}
const homesteadAbove = async () => {
  await homestead();
  game.mgrDirector.enterScene('vManorScene');
};

export default {
  place: 'homestead',
  views: {
    vHouseNewBrowsingDialog: () => ({ houseId: 1 }),
    vHouseNewDecorationDialog: () => ({ houseId: 1 }),
    vManorBuildingUpgradeDialog: () => ({ uid: 2 }),
  },
  cells: {
    vManorBuildPageItem: () => [COOP, 0],
    // The same cottage that `homestead` moves into, so its badge shows there.
    vManorBuildPageHouseItem: () => [115003210],
    vManorBuildPageTypeItem: () => [1, 1, 1],
    vManorBuildDetail: () => [1, COOP],
    vManorCoreBuildingItem: () => [COOP, COOP],
    vManorCoreCostItem: () => [10200, 8],
    vManorCoreItem: () => [115003310],
  },
  scenes: { cottage, homestead, homesteadAbove },
} satisfies Samples;
