import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { DAY, HOUR } from '@/zvframework/tools/time';
import {
  PIG_ANIM_NAME,
  PIG_BEHAVIOR_STATE,
  PIG_ESTRUS_STATE,
  PIG_EVENT_TYPE,
  PIG_GENDER,
  PIG_STAGE,
  type PigAnimName,
  type PigEventType,
} from './codes';
import { getPigByUid, isExpecting, type PigInfo, pigs, yard } from './record';

const { child, young, adult, old, dead } = PIG_STAGE;
const { wait, estrus, nurturing } = PIG_ESTRUS_STATE;
/** Events kept for the board at the gate. */
const EVENTS_KEPT = 40;

export function addEevent(type: PigEventType, params: number[]): void {
  yard.record.events = [...yard.record.events, { type, params }].slice(-EVENTS_KEPT);
}
export const getEvents = () => yard.record.events;

// ——— growing

/** Factor for the growth by fullness: 1 at the `usual` fullness, more above it. */
function growthFactor(full: number, usual: number, [empty, stuffed]: readonly [number, number]): number {
  const d = full - usual;
  return d < 0 ? 1 - (d / usual) * empty : 1 + (d / (1 - usual)) * stuffed;
}

/** Moves a sow on to her next state when the days of the present one are over. A pregnant sow waits for the player. */
function changeHeat(info: PigInfo, seconds: number): boolean {
  if (isExpecting(info)) {
    info.estrusStatePassTime += seconds;
    return false;
  }
  if (cfg.get_pig_anim_db(info.pigId)?.gender !== PIG_GENDER.female || info.stage !== adult) return false;
  info.estrusStatePassTime += seconds;
  const { estrusWaitTime, eastrusDurTime, nurturingDurTime } = yard.config;
  const [lasts, next] = { [wait]: [estrusWaitTime, estrus], [estrus]: [eastrusDurTime, wait], [nurturing]: [nurturingDurTime, wait] }[
    info.estrusState
  ]!;
  if (info.estrusStatePassTime < lasts! * DAY) return false;
  Object.assign(info, { estrusState: next, estrusStatePassTime: 0 });
  return true;
}

function changeStage(info: PigInfo, stage: number): boolean {
  const row = cfg.get_pig_anim_db(info.pigId)!;
  const length = (row.stageTime[stage] ?? 0) * DAY;
  if (stage === child && info.weight >= row.weightStageYoung) Object.assign(info, { stage: young, stagePassTime: 0 });
  else if (stage === young && info.weight >= row.weightStageAdult) {
    __pigEnterAdult(info.uid);
    game.mgrTask.commitData('MSG_PIG_FEMALE_UP_TO_ADULT', 1);
  } else if (stage === adult && info.stagePassTime >= length) Object.assign(info, { stage: old, stagePassTime: info.stagePassTime - length });
  else if (stage === old && info.stagePassTime >= length) die(info);
  else return false;
  return true;
}
export function __pigEnterAdult(uid: number): void {
  Object.assign(getPigByUid(uid) ?? {}, { stage: adult, stagePassTime: 0 });
}
/** Lets a pig die of old age. A pregnant sow leaves her place in the breeding house. */
export function die(info: PigInfo): void {
  Object.assign(info, { stage: dead, stagePassTime: 0, estrusState: wait, estrusStatePassTime: 0, birthPigIds: [], pregnantMaleId: 0 });
  releaseSeat(info);
  addEevent(PIG_EVENT_TYPE.dead, [info.pigId]);
}

/** Lets all pigs grow. Returns whether one has changed its state or stage. */
export function updatePigInfos(seconds: number): boolean {
  let bChanged = false;
  const { fullDefault } = yard.config;
  for (const info of pigs()) {
    const row = cfg.get_pig_anim_db(info.pigId);
    if (!row || info.stage === dead) continue;
    const { stage } = info;
    const hours = seconds / HOUR;
    if (changeHeat(info, seconds)) bChanged = true;
    doSetWeight(info.uid, info.weight + (row.stageWeightSpeed[stage] ?? 0) * growthFactor(info.full, fullDefault, row.weightSpeedRange) * hours);
    const speed = isExpecting(info) ? 0 : info.state === PIG_BEHAVIOR_STATE.free ? row.fullSpeedPlay : row.fullSpeedOther;
    info.full = clamp(info.full + speed * hours, 0, 1);
    info.hungerPassTime = info.full <= 0 ? info.hungerPassTime + seconds : 0;
    info.stagePassTime += seconds;
    if (changeStage(info, stage)) bChanged = true;
  }
  return bChanged;
}
/** Sets the weight, up to the maximum of the kind. */
export function doSetWeight(uid: number, weight: number): void {
  const info = getPigByUid(uid);
  if (info) info.weight = Math.min(weight, cfg.get_pig_anim_db(info.pigId)?.weightMax ?? weight);
}

/** Progress to the next stage: in 斤 for young pigs, in days for grown ones. */
export function getGrowValue(uid: number): string {
  const info = getPigByUid(uid);
  const row = info && cfg.get_pig_anim_db(info.pigId);
  if (!info || !row || info.stage === dead) return '0';
  if (info.stage === child) return `${Math.floor(info.weight)}/${row.weightStageYoung}`;
  if (info.stage === young) return `${Math.floor(info.weight)}/${row.weightStageAdult}`;
  return `${Math.floor(info.stagePassTime / DAY)}/${row.stageTime[info.stage]}`;
}

// ——— value

const QUALITY = [0.8, 0.9, 1, 1.1, 1.2] as const;
const BEST = 100;

/** Grade of the meat, from 0. */
export function getPigMeatQuality(uid: number): number {
  const { meatQuality } = getPigByUid(uid) ?? { meatQuality: yard.config.meatQualityInit };
  return clamp(Math.floor((meatQuality / BEST) * QUALITY.length), 0, QUALITY.length - 1);
}
export const getPigMeatQualityScale = (uid: number): number => QUALITY[getPigMeatQuality(uid)]!;
export function __pigChangeMeatQuality(uid: number, foodId: number): void {
  const info = getPigByUid(uid);
  if (info) info.meatQuality = clamp(info.meatQuality + (cfg.get_pig_food_db(foodId)?.meatQuality ?? 0), 0, BEST);
}

/** Name of an animation. Pregnant sows have rounder ones; the stage makes no difference. */
export const getPigAnim = (name: PigAnimName, _stage: number, bPregnant = false): string => `${PIG_ANIM_NAME[name]}${bPregnant ? 'Round' : ''}`;

// ——— places at the trough

export function releaseSeat(info: PigInfo): void {
  if (info.eatTroughIdx >= 0) yard._troughSeatCanUseArr.push(info.eatTroughIdx);
  info.eatTroughIdx = -1;
}
