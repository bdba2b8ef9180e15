import type { TitleColor } from '@/kit/barrage';

type Range = [least: number, most: number];

export interface OutdoorLiveBaseConfigRow {
  id: number;
  /** Finished tasks needed for a chest. */
  rewardNeedTaskCount: number;
  /** `giftEvery`: game minutes between two gifts that aren't for tasks. `giftsADay`: most of them in a day. */
  giftEvery: number;
  giftsADay: number;
  /** Rewards for the first stream of a day, of which two are drawn. */
  debutRewards: [itemId: number, amount: number][];
}
/** Growth of fans and heat. Row 1 is for a stream without an effect; the others have the id of the effect. */
export interface OutdoorLiveGrowthRow {
  id: number;
  /** Each `…Time` is a range of game minutes between two steps, each `…Num` a range of fans or heat added by a step. */
  perFansGrowthTime: Range;
  perFansGrowthNum: Range;
  perHeatGrowthTime: Range;
  perHeatGrowthNum: Range;
}
export interface OutdoorLiveTaskRow {
  id: number;
  /** Title; "%p" stands for the progress. */
  title: string;
  /** Description of the reward. */
  effDesc: string;
  baseTaskId: number;
  /** Gifts from viewers for the finished task. */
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
/** An effect to buy. The id is that of its item. */
export interface OutdoorLiveEffectRow {
  id: number;
  name: string;
  icon: string;
  price: number;
  desc: string;
  /** Duration in game minutes. */
  duration: number;
}
/** A line that the player speaks into the phone. */
export interface OutdoorLiveBubbleRow {
  id: number;
  desc: string;
  /** `useTime`: seconds until the next line. `stayTime`: seconds for which this one is shown. */
  useTime: number;
  stayTime: number;
  /** Activity that the line is about; 0 for any, −1 for thanks, which only follow a gift. */
  playState: number;
}
export interface OutdoorLiveBarrageRow {
  id: number;
  desc: string;
  faceIcon?: string[];
  giftId?: number;
  /** The line with which another viewer answers; undefined for none. */
  nextId?: number;
  /** `optionIds`: possible answers of the player. `replyGarrageIds`: the viewer's reply to each. */
  optionIds?: number[];
  replyGarrageIds?: number[];
  /** Whether the line brings the gift for a finished task. */
  bAdGift?: boolean;
  /** Activity that the line is about; 0 for any, −1 for replies only. */
  playState: number;
  /** A further condition for the line. */
  when?: string;
  weight: number;
}
export interface OutdoorLiveBarrageReplyRow {
  id: number;
  shortContent: string;
  content: string;
  /** 1 for an answer that viewers like. */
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
  /** Name of an effect in `kit/giftEffects`. */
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
  /** Activity that the topic promises to the viewers; 0 for none. */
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
