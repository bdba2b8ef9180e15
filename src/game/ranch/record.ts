import type { Rect } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { RANCH_GROWTH_STAGE, RANCH_STATE } from './codes';
import type { RanchCowshedRow, RanchExperimentRewardRow, RanchExperimentRow } from './rows';

export const now = (): number => game.mgrGameTimer.getCurTime();

/** One animal. All moments are game seconds. */
export interface Cattle {
  uid: number;
  /** Row of `ranch_cattle_db`; an item of the bag stands for it. */
  cattleId: number;
  /** How the player calls it. */
  name: string;
  bornTime: number;
  /** Males: how often they can still mate. */
  matingCount: number;
  /** `RANCH_GROWTH_STAGE` */
  growthStage: number;
  full: number;
  /** 斤 */
  weight: number;
  weightMax: number;
  weightRateChange: number;
  /** Mood. */
  fell: number;
  /** Seconds. */
  lifeTime: number;
  bWaitTouch: boolean;
  todayTrigTouchNum: number;
  bDead: boolean;
  /** Milk, wool or eggs wait to be collected. */
  bWaitMilk: boolean;
  todayTrigMilkNum: number;
  /** Since when she waits for her next heat, and since when she is in heat. */
  estrusBeginWaitTime: number;
  bEstrusIng: boolean;
  estrusDurBeginTime: number;
  pregnantBeginTime: number;
  /** What she will bear; 0 nothing. */
  birthCattleId: number;
  /** `RANCH_STATE` */
  state: number;
  /** What experiments have added to each collection, and to its life. */
  addOutPutAmount: number;
  experimentAddLife: number;
}
export interface CattleExperiment {
  uid: number;
  cattleId: number;
  experimentBeginTime: number;
  experimentDurTime: number;
  /** What it was fed, then effect and value in turn; empty when no result waits. */
  curExperimentResult: number[];
  history: number[][];
  dieTime: number;
  experimentAmount: number;
  bExperimentOver: boolean;
  bExperiment: boolean;
  bAddExperimentAmount: boolean;
}
/** A place of the new grassland where something may be wrong. */
export interface GrassPos {
  /** Row of `grassland_matter_db`; 0 nothing. */
  matterId: number;
  /** Seconds of work that are left. */
  cleanNeedTime: number;
  startTime: number;
}
export interface RanchRecord {
  bUnlock: boolean;
  /** The last one that was given out. */
  uid: number;
  /** Of older saves: the cowshed alone. */
  cowshedLv: number;
  animFoldLvs: Record<number, number>;
  cattleInfos: Record<number, Cattle>;
  /** For each hour of the day at which there is something to do: the day on which it was last told. */
  lastGenerateMilkDays: number[];
  lastCanTouchCattleDays: number[];
  /** The moment up to which the animals have lived. */
  lastUpdateTime: number;
  lastUpdateDayIdx: number;
  /** The day on which the player was last told of animals outside. */
  lastCallDayIdx: number;
  /** Eaten since somebody last paid for it. */
  usedGrassCount: number;
  adDogOverTime: number;
  adPhonographOverTime: number;
  adWaterPoolOverTime: number;
  unlockedCattleIds: number[];
  cattleExperimentInfos: Record<number, CattleExperiment>;
  maxExperimentalResults: Record<number, number>;
  experimentalRewarObtainState: Record<number, number[]>;
  grassPosInfos: Record<number, GrassPos>;
  grasslandAssistantStartTime: number;
}

export const freshCattle = (): Cattle => ({
  uid: 0,
  cattleId: 0,
  name: '',
  bornTime: 0,
  matingCount: 0,
  growthStage: RANCH_GROWTH_STAGE.child,
  full: 0,
  weight: 0,
  weightMax: 0,
  weightRateChange: 0,
  fell: 0,
  lifeTime: 0,
  bWaitTouch: false,
  todayTrigTouchNum: 0,
  bDead: false,
  bWaitMilk: false,
  todayTrigMilkNum: 0,
  estrusBeginWaitTime: 0,
  bEstrusIng: false,
  estrusDurBeginTime: 0,
  pregnantBeginTime: 0,
  birthCattleId: 0,
  state: RANCH_STATE.followRole,
  addOutPutAmount: 0,
  experimentAddLife: 0,
});
export const freshExperiment = (uid = 0, cattleId = 0): CattleExperiment => ({
  uid,
  cattleId,
  experimentBeginTime: 0,
  experimentDurTime: 0,
  curExperimentResult: listOf(0),
  history: listOf(listOf(0)),
  dieTime: -1,
  experimentAmount: 0,
  bExperimentOver: false,
  bExperiment: false,
  bAddExperimentAmount: false,
});
export const freshRecord = (): RanchRecord => ({
  bUnlock: false,
  uid: 0,
  cowshedLv: 1,
  animFoldLvs: mapOf(0),
  cattleInfos: mapOf(freshCattle()),
  lastGenerateMilkDays: listOf(0),
  lastCanTouchCattleDays: listOf(0),
  lastUpdateTime: 0,
  lastUpdateDayIdx: 0,
  lastCallDayIdx: 0,
  usedGrassCount: 0,
  adDogOverTime: 0,
  adPhonographOverTime: 0,
  adWaterPoolOverTime: 0,
  unlockedCattleIds: listOf(0),
  cattleExperimentInfos: mapOf(freshExperiment()),
  maxExperimentalResults: mapOf(0),
  experimentalRewarObtainState: mapOf(listOf(0)),
  grassPosInfos: mapOf({ matterId: 0, cleanNeedTime: 0, startTime: 0 }),
  grasslandAssistantStartTime: 0,
});

/** What the ranch knows while a life is played. `mgrRanch` sets it afresh at each start; only `record` is kept. */
export const ranch = {
  record: freshRecord(),
  save: (): void => {},
  bStay: false,
  /** Type → level → its row, kind → item → its row, result → level → its row. */
  animFoldDatas: {} as Record<number, Record<number, RanchCowshedRow>>,
  animExperimentDatas: {} as Record<number, Record<number, RanchExperimentRow>>,
  resultRewardData: {} as Record<number, Record<number, RanchExperimentRewardRow>>,
  /** Strokes and milking that have just come due. */
  _bTempCanTouch: false,
  _bTempOutMilk: false,
  restGrassAmount: null as number | null,
  /** Where they graze and sleep on the map; nothing until the ranch has been measured. */
  freeGrazeArea: null as Rect | null,
  newFreeGrazeArea: null as Rect | null,
  /** Type → floor of its shed at each level. */
  cowshedAreas: {} as Record<number, Rect[]>,
  _debugNextBirthAnimIds: {} as Record<number, number>,
};
