import { cfg } from '@/cfg';
import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { game } from '@/zvframework/game';
import { RANCH_ANIM_TYPE, RANCH_GENDER, RANCH_GROWTH_STAGE, RANCH_STATE } from './codes';
import type { Cattle } from './record';

const { cattle, chicken, sheep } = RANCH_ANIM_TYPE;
const { male, female } = RANCH_GENDER;
const idOf = (animType: number, gene: string, lv: number, gender: number): number =>
  Object.values(cfg.get_ranch_cattle_db_map()).find(
    (row) => row.animType === animType && row.gene === gene && row.geneLv === lv && row.gender === gender,
  )!.id;

/** Adds an animal to those already there. */
function bring(cattleId: number, change: Partial<Cattle> = {}): Cattle {
  const { mgrBag, mgrRanch } = game;
  mgrBag.addItemAmount(cattleId, 1, '');
  const uid = Math.max(...Object.keys(mgrRanch.getCattleInfos()).map(Number));
  const animal = mgrRanch.getCattleByUid(uid)!;
  const row = mgrRanch.getCattleDbData(cattleId)!;
  return Object.assign(
    animal,
    { growthStage: RANCH_GROWTH_STAGE.adult, state: RANCH_STATE.free, full: 90, fell: 88, weight: row.weightToNextStages[1] + 8 },
    change,
  );
}
/** Adds a herd in which most animals want something. */
function herd(): void {
  bring(idOf(cattle, 'AA', 2, female), { bWaitMilk: true });
  bring(idOf(cattle, 'BB', 3, male), { bWaitTouch: true });
  bring(idOf(cattle, 'AB', 1, female), { full: 8 });
  bring(idOf(cattle, 'AA', 4, female), { bEstrusIng: true });
  bring(idOf(sheep, 'AA', 2, female), { bWaitMilk: true });
  bring(idOf(sheep, 'BB', 2, male));
  bring(idOf(sheep, 'AB', 5, female), { fell: 5 });
  bring(idOf(sheep, 'AA', 1, female), { growthStage: RANCH_GROWTH_STAGE.child });
  bring(idOf(chicken, '', 1, female));
  bring(idOf(chicken, '', 1, female));
}
/** The ranch at eight in the morning. */
async function ranch(): Promise<void> {
  await prepareScene('town');
  const { mgrGame, mgrGameTimer, mgrPlot, mgrRanch } = game;
  // All stories of the first weeks are told.
  Object.assign(mgrPlot, { isTaskFinished: () => true, getTaskState: () => 4, isSeriesTaskCanStart: () => false });
  mgrGameTimer.setDayAndTime(64, 8 * 3600);
  mgrRanch.tryUpdate();
  mgrRanch.verbs['ranch.lease'].run({ verb: 'ranch.lease' }, { npcTag: '' });
  herd();
  mgrGame.setRolePos({ x: 4337, y: 2990 });
}
/** One calf has just been born, another one is still to come. */
async function births(): Promise<void> {
  await ranch();
  const at = game.mgrGameTimer.getCurTime();
  const birthCattleId = idOf(cattle, 'AB', 3, female);
  const expecting = { state: RANCH_STATE.pregnant, birthCattleId };
  bring(idOf(cattle, 'AA', 3, female), { ...expecting, pregnantBeginTime: at - 73 * 3600 });
  bring(idOf(cattle, 'BB', 2, female), { ...expecting, pregnantBeginTime: at - 20 * 3600 });
  game.mgrBag.addItemAmount(119_005_003, 2, '');
}
/** After the flood: no sheds, one large pasture, and all kinds of trouble on its grass. */
async function rebuilt(): Promise<void> {
  Object.assign(game.mgrCataclysm2, { isFinishedRebuilding: () => true });
  await ranch();
  [10_002_540, 10_002_541, 10_002_542].forEach((tool, i) => {
    game.mgrBag.addItemAmount(tool, 2, '', true);
    Object.assign(game.mgrRanch.getGrassPosInfo(i + 1), { matterId: i + 1, cleanNeedTime: 5 });
  });
  game.mgrGame.setRolePos({ x: 4150, y: 2760 });
}
/** All animals are in the shed, and so is the player. */
async function shed(): Promise<void> {
  await ranch();
  for (const animal of Object.values(game.mgrRanch.getCattleInfos())) animal.state = RANCH_STATE.backToCowshed;
  game.mgrGame.setRolePos({ x: 4515, y: 3330 });
}
/** Feeding experiments: one is over, one goes on, and one animal has a history of them. */
function taste(): void {
  graze();
  const { mgrBag, mgrRanch } = game;
  const dishes = [...new Set(Object.values(cfg.get_farm_hybridization_db_map()).map(({ ItemId }) => ItemId))].slice(0, 4);
  for (const itemId of dishes) mgrBag.addItemAmount(itemId, 2, '', true);
  const guests = uids();
  for (const uid of guests.slice(0, 2)) mgrRanch.doExperimentToCattle(uid, dishes[0]!);
  mgrRanch.experimentOver(guests[0]!);
  for (const itemId of dishes.slice(1, 3)) {
    mgrRanch.doExperimentToCattle(guests[2]!, itemId);
    mgrRanch.experimentOver(guests[2]!);
    mgrRanch.confirmExperiment(guests[2]!);
  }
}
async function table(): Promise<void> {
  await ranch();
  taste();
}
const uids = (): number[] => Object.keys(game.mgrRanch.getCattleInfos()).map(Number);
const graze = (): void => {
  if (uids().length === 0) herd();
};
const first = (): number => uids()[0] ?? bring(idOf(cattle, 'AA', 2, female)).uid;

export default {
  fills: {
    vRanchCattleDialog: graze,
    vRanchDetailedInforDialog: graze,
    vRanchBreedDialog: graze,
    vRanchExperimentDialog: taste,
    vRanchExperimentHistoryDialog: taste,
  },
  views: {
    vRanchCattleDialog: () => ({ uid: first() }),
    vRanchNameDialog: () => ({ uid: first() }),
    vRanchDetailedInforTipDialog: () => ({ canDoUUID: [first()] }),
    vRanchExperimentHistoryDialog: () => ({ uid: uids().find((uid) => game.mgrRanch.getCattleExperimentInfo(uid)?.history.length) ?? first() }),
    vRanchCowshedUpDialog: () => ({ animType: cattle }),
    vRanchFlySkyDeadCattleDialog: () => {
      const uid = first();
      game.mgrRanch.getCattleByUid(uid)!.bDead = true;
      return { UUId: uid };
    },
  },
  scenes: { ranch, ranchBirths: births, ranchTable: table, ranchShed: shed, ranchRebuilt: rebuilt },
  cells: {
    vRanchBirthItem: () => [first()],
    vRanchBookAnimType: () => [cattle, cattle],
    vRanchExperimentHybridizationItem: () => [Object.values(cfg.get_farm_hybridization_db_map())[0]!.ItemId],
    vRanchBookGuideItem: () => [1, 0],
  },
} satisfies Samples;
