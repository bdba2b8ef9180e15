import type { Point } from '@/engine/geometry';
import { listOf, mapOf } from '@/zvframework/tools/shape';

/** Gifts gathered by the dragon lantern since it was last emptied. */
export interface DragonLightRewardedInfo {
  /** Start in milliseconds, like all times of the festival. */
  startTime: number;
  /** Portions that are counted already. */
  moneyCount: number;
  fuJieCount: number;
  cloudCount: number;
  giftCount: number;
  giftInfo: Record<number, number>;
}
export interface BlessInfo {
  poolId: number;
  startTime: number;
}
/** Count of red packets with money, given and received. */
export interface PacketCount {
  sent: number;
  sentMoney: number;
  got: number;
  gotMoney: number;
}

/** The saved record of the festival; each feature has its part in it. */
export interface NewYearRecord {
  /** Each delivery of dragon wood. The sum is the player's total. */
  submittedDragonWoods: number[];
  receivedServerProgressRewardIds: number[];
  receivedPersonalProgressRewardIds: number[];
  blessInfo: BlessInfo | null;
  /** Whether the lantern is lit; its level means nothing before. */
  bDragonLightLit: boolean;
  dragonLightLevel: number;
  dragonLightRewardedInfo: DragonLightRewardedInfo | null;
  dailyTaskIds: number[] | null;
  /** Great prizes that the player has asked about. */
  activityRewardTipClickedIdxs: number[];
  fireworksInCloudCount: number;
  fireworksInCloudPassTime: number;
  fireworksInCloudState: number;
  fireworksEggBigRewardCount: number;
  /** Places of the fallen boxes. */
  fireworksEggBoxes: Point[];
  /** Shows that have begun, by the id of their evening; each plays once. */
  playedTimeInfo: Record<number, boolean>;
  /** Evening whose show plays now (0 for none), and its behaviours that have given their reward. */
  runningShow: number;
  givenAtShow: number[];
  /** People who have given the player an envelope after a greeting. */
  sendRedPacketIds: string[];
  lastSendRedPacketTime: number;
  sendGetRedPacketInfo: PacketCount | null;
  lastRefreshLimitTime: number;
  lookedAdCount: number;
  lastGetRebateTime: number;
  rebateDragonCloudNum: number;
  bInAdBlessing: boolean;
  /** Added chance of each pool, as a share of 1. */
  blessingExtraSuccessRatioInfo: Record<number, number>;
}

export const freshRecord = (): NewYearRecord => ({
  submittedDragonWoods: listOf(0),
  receivedServerProgressRewardIds: listOf(0),
  receivedPersonalProgressRewardIds: listOf(0),
  blessInfo: null,
  bDragonLightLit: false,
  dragonLightLevel: 1,
  dragonLightRewardedInfo: null,
  dailyTaskIds: null,
  activityRewardTipClickedIdxs: listOf(0),
  fireworksInCloudCount: 0,
  fireworksInCloudPassTime: 0,
  fireworksInCloudState: 0,
  fireworksEggBigRewardCount: 0,
  fireworksEggBoxes: listOf({ x: 0, y: 0 }),
  playedTimeInfo: mapOf(true),
  runningShow: 0,
  givenAtShow: listOf(0),
  sendRedPacketIds: listOf(''),
  lastSendRedPacketTime: 0,
  sendGetRedPacketInfo: null,
  lastRefreshLimitTime: 0,
  lookedAdCount: 0,
  lastGetRebateTime: 0,
  rebateDragonCloudNum: 0,
  bInAdBlessing: false,
  blessingExtraSuccessRatioInfo: mapOf(0),
});

const isThing = (saved: unknown): saved is object => typeof saved === 'object' && saved !== null;
const like = <T extends object>(saved: unknown, shape: T): saved is T =>
  isThing(saved) &&
  Object.entries(shape).every(([name, value]) => {
    const own: unknown = Reflect.get(saved, name);
    return isThing(value) ? isThing(own) : typeof own === typeof value;
  });

const light: DragonLightRewardedInfo = { startTime: 0, moneyCount: 0, fuJieCount: 0, cloudCount: 0, giftCount: 0, giftInfo: {} };
export const noPackets = (): PacketCount => ({ sent: 0, sentMoney: 0, got: 0, gotMoney: 0 });

/** Repairs a loaded record: fields that may be null become null when their shape is wrong. */
export function mended(record: NewYearRecord): NewYearRecord {
  record.dragonLightLevel ||= 1;
  if (!like(record.blessInfo, { poolId: 0, startTime: 0 })) record.blessInfo = null;
  if (!like(record.dragonLightRewardedInfo, light)) record.dragonLightRewardedInfo = null;
  else {
    const gifts = Object.entries(record.dragonLightRewardedInfo.giftInfo).filter(([, amount]) => Number.isInteger(amount) && amount > 0);
    record.dragonLightRewardedInfo.giftInfo = Object.fromEntries(gifts);
  }
  if (!like(record.sendGetRedPacketInfo, noPackets())) record.sendGetRedPacketInfo = null;
  record.dailyTaskIds = Array.isArray(record.dailyTaskIds) ? record.dailyTaskIds.filter(Number.isFinite) : null;
  return record;
}
