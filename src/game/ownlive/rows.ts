import type { TitleColor } from '@/kit/barrage';

type Range = [least: number, most: number];

export interface OutdoorLiveBaseConfigRow {
  id: number;
  /** So many finished tasks cost a chest. */
  rewardNeedTaskCount: number;
  /** Game minutes from one gift to the next that comes by itself, and how many a day: the audience has a purse too. */
  giftEvery: number;
  giftsADay: number;
  /** What somebody gets who goes on air today, two of them. */
  debutRewards: [itemId: number, amount: number][];
}
/** Row 1 holds as long as no effect runs; the others have its id. */
export interface OutdoorLiveGrowthRow {
  id: number;
  /** Game minutes, of which one lasts a second. */
  perFansGrowthTime: Range;
  perFansGrowthNum: Range;
  perHeatGrowthTime: Range;
  perHeatGrowthNum: Range;
}
export interface OutdoorLiveTaskRow {
  id: number;
  /** "%p" is how far it is. */
  title: string;
  /** What it brings, in words. */
  effDesc: string;
  baseTaskId: number;
  /** Gifts that follow when it is done. */
  giftCount: number;
}
export interface OutdoorLiveTaskRewardRow {
  id: number;
  reward: [itemId: number, amount: number];
}
export interface OutdoorLiveHeatRewardRow {
  id: number;
  needHeat: number;
  dropId: number;
}
/** Its id is that of its item. */
export interface OutdoorLiveEffectRow {
  id: number;
  name: string;
  icon: string;
  price: number;
  desc: string;
  /** Seconds. */
  duration: number;
}
/** What the player says into his phone. */
export interface OutdoorLiveBubbleRow {
  id: number;
  desc: string;
  /** Seconds until the next line, and in which this one is to be read. */
  useTime: number;
  stayTime: number;
  /** 0 at any time, −1 only when it is asked for: a word of thanks. */
  playState: number;
}
export interface OutdoorLiveBarrageRow {
  id: number;
  desc: string;
  faceIcon?: string[];
  giftId?: number;
  /** What somebody else writes to that. */
  nextId?: number;
  /** What the player can answer, and what is written to that. */
  optionIds?: number[];
  replyGarrageIds?: number[];
  /** Comes when the player has earned it. */
  bAdGift?: boolean;
  /** Only while he does that; 0 at any time, −1 only as an answer. */
  playState: number;
  /** And only as long as this holds. */
  when?: string;
  weight: number;
}
export interface OutdoorLiveBarrageReplyRow {
  id: number;
  shortContent: string;
  content: string;
  /** 1: they like it. */
  effType: number;
}
export interface OutdoorLiveAudienceRow {
  id: number;
  name: string;
  iconType: TitleColor;
}
export interface OutdoorLiveGiftRow {
  id: number;
  money: number;
  bubbleId: number;
  /** One of `kit/giftEffects`. */
  effect: string;
}
export interface OutdoorLiveMessageRow {
  id: number;
  content: string;
  answers: [string, string, string];
}
export interface OutdoorLiveContentRow {
  id: number;
  title: string;
  desc: string;
  opening: string;
  /** What the audience has come for; 0 nothing special. */
  playState: number;
  when?: string;
}

declare module '@/cfg' {
  interface Tables {
    outdoor_live_base_config_db: OutdoorLiveBaseConfigRow;
    outdoor_live_growth_db: OutdoorLiveGrowthRow;
    outdoor_live_task_db: OutdoorLiveTaskRow;
    outdoor_live_task_reward_db: OutdoorLiveTaskRewardRow;
    outdoor_live_heat_reward_db: OutdoorLiveHeatRewardRow;
    outdoor_live_effect_db: OutdoorLiveEffectRow;
    outdoor_live_bubble_db: OutdoorLiveBubbleRow;
    outdoor_live_barrage_db: OutdoorLiveBarrageRow;
    outdoor_live_barrage_reply_db: OutdoorLiveBarrageReplyRow;
    outdoor_live_audience_db: OutdoorLiveAudienceRow;
    outdoor_live_gift_db: OutdoorLiveGiftRow;
    outdoor_live_message_db: OutdoorLiveMessageRow;
    outdoor_live_content_db: OutdoorLiveContentRow;
  }
}
