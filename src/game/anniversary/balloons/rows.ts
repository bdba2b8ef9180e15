import type { ItemAmount } from '@/game/bag/rows';

/** Settings of the balloons over the streets. The table has one row. */
export interface Anniversary2024BaseConfigRow {
  id: number;
  /** Days after the start of the festival on which the balloons appear. Before that the player is busy with its other tickets. */
  firstDay: number;
  /** Condition under which the player may open the page with the prizes. */
  checkCondition: string;
  /** Fullness that a shot costs. */
  costFull: number;
  /** Angles of the slingshot in degrees from straight up. */
  shootAngleRange: readonly [first: number, least: number, most: number];
  /** Map units from a balloon with a fuse within which it bursts others. */
  boomOtherRadius: number;
  /** Tickets for a card: `costTicket` in a round, `costTicket2` in the special pool. */
  costTicket: number;
  costTicket2: number;
  /** The three main prizes of the special pool. `specialAddRatio`: added to a prize's chance after each pool without it. */
  specialRewardIds: readonly number[];
  specialAddRatio: number;
  normalRewardDropId: number;
}
/** A place in the streets over which a balloon floats. */
export interface BalloonPosRow {
  id: number;
  pathPoint: string;
  /** Map units above the path point. */
  balloonHeight: number;
  typeWeight: readonly (readonly [balloonType: number, weight: number])[];
  /** `oriRatio`: chance that a burst balloon comes back. `addRatio`: added after each failed try. `generateInterval`: seconds between two tries. */
  oriRatio: number;
  addRatio: number;
  generateInterval: number;
}
export type BalloonMotion = 'rise' | 'sway' | 'burst' | 'bang';
/** A kind of balloon: 1 an ordinary one, 4 with festive clothes, 5 with tickets, 6 a bad one, 7 one with a fuse. */
export interface BalloonTypeRow {
  id: number;
  /** `giftItemId`: the gift that falls to the ground. `dropId`: what the player finds in it. */
  giftItemId?: number;
  dropId?: number;
  /** Highest number of these balloons at the same time; undefined for no limit. */
  maxAmount?: number;
  animShow: BalloonMotion;
  animIdle: BalloonMotion;
  animBoom: BalloonMotion;
  animBigBoom: BalloonMotion;
  /** Message when the balloon has burst. */
  tip?: string;
  name: string;
  desc: string;
  /** Lines that the balloon says when the player aims at it, at most 12 characters each. */
  says: readonly string[];
}
/** The cards of a round: one for each column whose name begins with `reward`. */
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
