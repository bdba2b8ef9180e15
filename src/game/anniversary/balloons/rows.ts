import type { ItemAmount } from '@/game/bag/rows';

/** What the balloons over the streets go by, one row. */
export interface Anniversary2024BaseConfigRow {
  id: number;
  /** From this day of the month on they fly; before it there are tickets enough to think of. */
  firstDay: number;
  /** A condition for seeing the prizes. */
  checkCondition: string;
  /** Fullness for a shot. */
  costFull: number;
  /** Degrees from straight up: at first, least and most. */
  shootAngleRange: readonly [first: number, least: number, most: number];
  /** How far the one with the fuse reaches, from the ground below it. */
  boomOtherRadius: number;
  /** Tickets for a card of a round, and of the special pool. */
  costTicket: number;
  costTicket2: number;
  /** Three great ones, and by how much each is likelier after a pool without it. */
  specialRewardIds: readonly number[];
  specialAddRatio: number;
  normalRewardDropId: number;
}
/** Where a balloon floats. */
export interface BalloonPosRow {
  id: number;
  pathPoint: string;
  /** Over that point. */
  balloonHeight: number;
  typeWeight: readonly (readonly [balloonType: number, weight: number])[];
  /** The chance that one comes back, at first and after each time that none did; and seconds between two tries. */
  oriRatio: number;
  addRatio: number;
  generateInterval: number;
}
export type BalloonMotion = 'rise' | 'sway' | 'burst' | 'bang';
/** 1 an ordinary one, 4 with festive clothes, 5 with tickets, 6 a bad one, 7 one with a fuse. */
export interface BalloonTypeRow {
  id: number;
  /** What lies on the ground afterwards, and what comes out of it. */
  giftItemId?: number;
  dropId?: number;
  /** No more of them at the same time. */
  maxAmount?: number;
  animShow: BalloonMotion;
  animIdle: BalloonMotion;
  animBoom: BalloonMotion;
  animBigBoom: BalloonMotion;
  /** What is said when it has burst. */
  tip?: string;
  name: string;
  desc: string;
  /** What it thinks of slingshots, at most 12 signs. */
  says: readonly string[];
}
/** Cards of a round; each column whose name has a small "reward" in it is one. */
export interface Anniversary2024LotteryRoundRow {
  id: number;
  bigRewardId: number;
  [column: `reward${number}`]: ItemAmount;
}

declare module '@/cfg' {
  interface Tables {
    anniversary2024_base_config_db: Anniversary2024BaseConfigRow;
    balloon_pos_db: BalloonPosRow;
    balloon_type_db: BalloonTypeRow;
    anniversary2024_lottery_round_db: Anniversary2024LotteryRoundRow;
  }
}
