import type { Point } from '@/engine/geometry';
import { listOf, mapOf } from '@/zvframework/tools/shape';

/** What the dragon lantern has gathered since it was last emptied. */
export interface DragonLightRewardedInfo {
  /** In milliseconds, as all times of the festival. */
  startTime: number;
  /** Intervals that are counted already. */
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
/** Red packets with money in them, to others and from others. */
export interface PacketCount {
  sent: number;
  sentMoney: number;
  got: number;
  gotMoney: number;
}

/** All that the festival remembers of a life; each of its features keeps its part here. */
export interface NewYearRecord {
  /** Each delivery of dragon wood. Their sum is the player's own total. */
  submittedDragonWoods: number[];
  receivedServerProgressRewardIds: number[];
  receivedPersonalProgressRewardIds: number[];
  blessInfo: BlessInfo | null;
  /** The lantern burns; until then its level says nothing. */
  bDragonLightLit: boolean;
  dragonLightLevel: number;
  dragonLightRewardedInfo: DragonLightRewardedInfo | null;
  dailyTaskIds: number[] | null;
  /** Which of the four great prizes the player has asked about. */
  activityRewardTipClickedIdxs: number[];
  fireworksInCloudCount: number;
  fireworksInCloudPassTime: number;
  fireworksInCloudState: number;
  fireworksEggBigRewardCount: number;
  /** Where boxes lie that came down from the sky. */
  fireworksEggBoxes: Point[];
  /** Shows that have begun: each plays once. */
  playedTimeInfo: Record<number, boolean>;
  /** The one that plays now, 0 for none, and which of its behaviours have given the player something. */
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
  /** By pool, as a share of 1. */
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

/** What may be nothing is only taken as what it has to be. */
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
