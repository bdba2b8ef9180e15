import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { PIG_BEHAVIOR_STATE, PIG_ESTRUS_STATE, PIG_GENDER, PIG_ORDER_STATE, PIG_STAGE, PIG_TROUGH_SEAT_MAX, type PigStage } from './codes';
import type { PigConfigRow } from './rows';

/** A pig. Times are game seconds. */
export interface PigInfo {
  uid: number;
  /** Kind of the pig. */
  pigId: number;
  bornTime: number;
  /** One of `PIG_STAGE`. */
  stage: number;
  stagePassTime: number;
  /** Fullness, 0–1. */
  full: number;
  /** Time since the pig's fullness fell to 0. */
  hungerPassTime: number;
  /** Weight in 斤. */
  weight: number;
  meatQuality: number;
  /** Whether today's breakfast and dinner have changed the meat quality. */
  bMeatChange1: boolean;
  bMeatChange2: boolean;
  /** One of `PIG_ESTRUS_STATE`. */
  estrusState: number;
  estrusStatePassTime: number;
  /** One of `PIG_BEHAVIOR_STATE`. */
  state: number;
  /** House of its bed; 0 for none. */
  restHouseId: number;
  /** Place at the trough; −1 for none. */
  eatTroughIdx: number;
  motherUid?: number;
  /** Kinds of the unborn litter, and of its father. */
  birthPigIds?: number[];
  pregnantMaleId?: number;
}
export interface PigOrder {
  /** Id of the order; 0 for the neighbour's first one. */
  uid: number;
  id: number;
  /** One of `PIG_ORDER_STATE`. */
  state: number;
  /** Breed. */
  type: number;
  stage: PigStage;
  count: number;
  starIdx: number;
  starAdd: number;
}
export interface PigEvent {
  /** One of `PIG_EVENT_TYPE`, with its values. */
  type: number;
  params: number[];
}

const pig = (): PigInfo => ({
  uid: 0,
  pigId: 0,
  bornTime: 0,
  stage: PIG_STAGE.child,
  stagePassTime: 0,
  full: 0.5,
  hungerPassTime: 0,
  weight: 0,
  meatQuality: 0,
  bMeatChange1: false,
  bMeatChange2: false,
  estrusState: PIG_ESTRUS_STATE.wait,
  estrusStatePassTime: 0,
  state: PIG_BEHAVIOR_STATE.free,
  restHouseId: 0,
  eatTroughIdx: -1,
});
const order = (): PigOrder => ({ uid: 0, id: 1, state: PIG_ORDER_STATE.wait, type: 1, stage: PIG_STAGE.child, count: 1, starIdx: 0, starAdd: 0 });

export const freshRecord = () => ({
  bUnlock: false,
  uid: 0,
  pigInfos: mapOf(pig()),
  houseOwnedArr: listOf(0),
  lastUpdateTime: 0,
  lastUpdateDayIdx: 0,
  /** Whether the pigs have gone out and come home today: 0 for not yet. */
  todayOutDoorState: 0,
  todayBackHomeState: 0,
  orderInfos: mapOf(order()),
  lastGenerateOrderTime: 0,
  orderUid: 0,
  /** All sales in 元. */
  saleVolume: 0,
  foods: listOf({ itemId: 0, count: 0 }),
  lastTrigWildBoarPigMatingTime: 0,
  initPigUid: 0,
  initPigChildUids: listOf(0),
  lastGenerateGarbage: 0,
  events: listOf<PigEvent>({ type: 0, params: [] }),
});

/** The player's pigs, with values computed from their records. */
export const yard = {
  record: freshRecord(),
  config: {} as PigConfigRow,
  /** House id → uids of the pigs that sleep there. */
  __tempHouseInfos: {} as Record<number, number[]>,
  _troughSeatCanUseArr: [] as number[],
  /** Kind of the next newborn, set by testers; 0 for none. */
  _debugNextBirthAnimId: 0,
  /** Set by the manager, which saves the record. */
  save: (): void => {},
};

/** All pigs in the order of arrival. */
export const pigs = (): PigInfo[] => Object.values(yard.record.pigInfos);
/** Pigs that are alive and not pregnant. */
export const lively = (): PigInfo[] => pigs().filter((info) => info.stage !== PIG_STAGE.dead && !isExpecting(info));
export const now = (): number => game.mgrGameTimer.getCurTime();

/** Computes the taken beds and the free places at the trough. */
export function layOut(): void {
  yard.config = cfg.get_pig_config_db(1) ?? ({} as PigConfigRow);
  yard.__tempHouseInfos = {};
  const taken = new Set<number>();
  for (const { uid, restHouseId, eatTroughIdx } of pigs()) {
    if (restHouseId > 0) (yard.__tempHouseInfos[restHouseId] ??= []).push(uid);
    if (eatTroughIdx >= 0) taken.add(eatTroughIdx);
  }
  yard._troughSeatCanUseArr = Array.from({ length: PIG_TROUGH_SEAT_MAX }, (_, seat) => seat).filter((seat) => !taken.has(seat));
}

// ——— single pigs

export function generateNewPig(pigId: number): PigInfo {
  const row = cfg.get_pig_anim_db(pigId);
  return {
    ...pig(),
    uid: yard.record.uid + 1,
    pigId,
    bornTime: now(),
    full: row?.fullBorn ?? 0.5,
    weight: row?.weightBorn ?? 0,
    meatQuality: yard.config.meatQualityInit,
  };
}
/** Creates a pig and adds it to the record. */
export function _createNewPig(pigId: number): PigInfo {
  const info = generateNewPig(pigId);
  yard.record.uid = info.uid;
  yard.record.pigInfos[info.uid] = info;
  return info;
}
export const getPigByUid = (uid: number): PigInfo | undefined => yard.record.pigInfos[uid];
export const getPigInfos = (): Record<number, PigInfo> => yard.record.pigInfos;
export const getPigDbData = (pigId: number) => cfg.get_pig_anim_db(pigId);
/** The female kind of a breed, used on cards and for all newborns. */
export const sowOf = (type: number): number | undefined => firstOf(type, PIG_GENDER.female);
export const firstOf = (breed: number, sex: number): number | undefined =>
  Object.values(cfg.get_pig_anim_db_map()).find(({ type, gender }) => type === breed && gender === sex)?.id;
export const isPigDie = (uid: number): boolean => getPigByUid(uid)?.stage === PIG_STAGE.dead;
/** Whether the sow is in the breeding house, where she waits until the player takes her litter out. */
export const isPigInHeartHouse = (uid: number): boolean => isExpecting(getPigByUid(uid));
export const isExpecting = (info: PigInfo | undefined): boolean => info?.estrusState === PIG_ESTRUS_STATE.pregnant;
export const getAllPigCount = (): number => pigs().filter(({ stage }) => stage !== PIG_STAGE.dead).length;
export const getTargetPigCount = (pigId: number): number => pigs().filter((info) => info.pigId === pigId && info.stage !== PIG_STAGE.dead).length;
