import type { Point } from '@/engine/geometry';
import { listOf, mapOf } from '@/zvframework/tools/shape';

/** Gifts that the dragon lantern has collected since it was last emptied. */
export interface DragonLightRewardedInfo {
  /** Real milliseconds, like all times of the festival. */
  startTime: number;
  /** Portions that were already counted. */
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
/** Red packets given and received, with the money in them. */
export interface PacketCount {
  sent: number;
  sentMoney: number;
  got: number;
  gotMoney: number;
}

/** The saved record of the festival. Each part of the festival has some fields in it. */
export interface NewYearRecord {
  /** Each delivery of dragon wood. Their sum is the player's total. */
  submittedDragonWoods: number[];
  receivedServerProgressRewardIds: number[];
  receivedPersonalProgressRewardIds: number[];
  blessInfo: BlessInfo | null;
  /** Whether the player has lit the dragon lantern. Before that its level has no meaning. */
  bDragonLightLit: boolean;
  dragonLightLevel: number;
  dragonLightRewardedInfo: DragonLightRewardedInfo | null;
  dailyTaskIds: number[] | null;
  /** Great rewards that the player has already looked at. */
  activityRewardTipClickedIdxs: number[];
  fireworksInCloudCount: number;
  fireworksInCloudPassTime: number;
  fireworksInCloudState: number;
  fireworksEggBigRewardCount: number;
  /** Places of boxes that secret orders of fireworks have dropped and the player hasn't taken. */
  fireworksEggBoxes: Point[];
  /** Evenings whose show has begun. Each plays once. */
  playedTimeInfo: Record<number, boolean>;
  /** `runningShow`: evening whose show plays now, 0 for none. `givenAtShow`: its behaviours that have given their reward. */
  runningShow: number;
  givenAtShow: number[];
  /** People who have given the player an envelope. */
  sendRedPacketIds: string[];
  lastSendRedPacketTime: number;
  sendGetRedPacketInfo: PacketCount | null;
  lastRefreshLimitTime: number;
  lookedAdCount: number;
  lastGetRebateTime: number;
  rebateDragonCloudNum: number;
  bInAdBlessing: boolean;
  /** Chance that failed wishes have added, 0–1, by pool. */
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

/** Repairs a loaded record. Fields that may be null become null if they are damaged. */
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
