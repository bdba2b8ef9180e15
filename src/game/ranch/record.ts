import type { Rect } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { RANCH_GROWTH_STAGE, RANCH_STATE } from './codes';
import type { RanchCowshedRow, RanchExperimentRewardRow, RanchExperimentRow } from './rows';

export const now = (): number => game.mgrGameTimer.getCurTime();

/** One animal. All times are game seconds. */
export interface Cattle {
  uid: number;
  /** Row of `ranch_cattle_db`. The bag holds an item with the same id for the animal. */
  cattleId: number;
  /** Name that the player has given it. */
  name: string;
  bornTime: number;
  /** How often a male can still mate. */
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
  /** Game seconds from birth to death. */
  lifeTime: number;
  bWaitTouch: boolean;
  todayTrigTouchNum: number;
  bDead: boolean;
  /** Whether milk, wool or eggs wait to be collected. */
  bWaitMilk: boolean;
  todayTrigMilkNum: number;
  /** `estrusBeginWaitTime`: since when a female waits for her next heat. `estrusDurBeginTime`: since when she is in heat. */
  estrusBeginWaitTime: number;
  bEstrusIng: boolean;
  estrusDurBeginTime: number;
  pregnantBeginTime: number;
  /** Kind that a pregnant animal will bear; 0 for none. */
  birthCattleId: number;
  /** `RANCH_STATE` */
  state: number;
  /** What experiments have added: items to each collection, and game seconds to its life. */
  addOutPutAmount: number;
  experimentAddLife: number;
}
export interface CattleExperiment {
  uid: number;
  cattleId: number;
  experimentBeginTime: number;
  experimentDurTime: number;
  /** The food, then ids and values of effects in turn; empty when no result waits. */
  curExperimentResult: number[];
  history: number[][];
  dieTime: number;
  experimentAmount: number;
  bExperimentOver: boolean;
  bExperiment: boolean;
  bAddExperimentAmount: boolean;
}
/** A place of the new grassland where trouble can appear. */
export interface GrassPos {
  /** Row of `grassland_matter_db`; 0 without trouble. */
  matterId: number;
  /** Seconds of work that are left. */
  cleanNeedTime: number;
  startTime: number;
}
export interface RanchRecord {
  bUnlock: boolean;
  /** The last id that was given to an animal. */
  uid: number;
  /** Level of the only shed in older saves. */
  cowshedLv: number;
  animFoldLvs: Record<number, number>;
  cattleInfos: Record<number, Cattle>;
  /** For each hour at which milking or stroking comes due: the last day on which it did. */
  lastGenerateMilkDays: number[];
  lastCanTouchCattleDays: number[];
  /** Game time up to which the animals have lived. */
  lastUpdateTime: number;
  lastUpdateDayIdx: number;
  /** The day on which the player was last told of animals outside. */
  lastCallDayIdx: number;
  /** Tufts of grass eaten since the player last paid for them. */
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

/** State of the ranch while a life is played. `mgrRanch` sets it afresh at each start; only `record` is saved. */
export const ranch = {
  record: freshRecord(),
  save: (): void => {},
  bStay: false,
  /** Rows for lookups: sheds by type and level, experiments by kind and item, rewards by result and level. */
  animFoldDatas: {} as Record<number, Record<number, RanchCowshedRow>>,
  animExperimentDatas: {} as Record<number, Record<number, RanchExperimentRow>>,
  resultRewardData: {} as Record<number, Record<number, RanchExperimentRewardRow>>,
  /** Whether stroking and milking have just come due. */
  _bTempCanTouch: false,
  _bTempOutMilk: false,
  restGrassAmount: null as number | null,
  /** Where animals graze on the map; null until the ranch has been measured. */
  freeGrazeArea: null as Rect | null,
  newFreeGrazeArea: null as Rect | null,
  /** Floors of the sheds, by type and level. */
  cowshedAreas: {} as Record<number, Rect[]>,
  _debugNextBirthAnimIds: {} as Record<number, number>,
};
