import type { ItemAmount } from '@/game/bag/rows';

/** What the festival goes by, one row. Its days are those of the real calendar: `content/town/feasts.ts`. */
export interface DragonBoatConfigRow {
  id: number;
  activityDesc: string;
  /** Paddles for a video, and videos a day. */
  adRewardPaddleCount: number;
  adLimitCount: number;
  /** From so many paddles on, no work brings more on the same day. */
  workRewardLimit: number;
  /** Paddles for whoever looks in, once a day. */
  loginPaddleCount: number;
}
/** A kind of work, by the number under which festivals know it: it brings so many paddles, least and most. */
export interface DragonBoatWorkRow {
  id: number;
  addCount: number;
  addCount1: number;
}

/** What may come of a meeting: things, further back, nothing, further on. */
export const OUTCOME = { items: 1, back: 2, nothing: 3, forward: 4 } as const;
export type Outcome = (typeof OUTCOME)[keyof typeof OUTCOME];
type Weights = readonly (readonly [outcome: Outcome, weight: number])[];
type Texts = readonly [first: string, second: string];
type Distance = readonly [readonly [chi: number]] | readonly [];

/** Somebody comes alongside, and wants an answer: the first or the second. */
export interface DragonBoatEventRow {
  id: number;
  /** 尺 from the start at which he comes. */
  distance: number;
  /** A neighbour: how he behaves, and the figure of what he sits in. */
  spineId: string;
  spineAnim: string;
  boat: string;
  says: string;
  choices: Texts;
  selectType1: Weights;
  selectType2: Weights;
  typeParam1_1: readonly ItemAmount[];
  typeParam1_2: readonly ItemAmount[];
  typeParam2_1: Distance;
  typeParam2_2: Distance;
  typeParam4_1: Distance;
  typeParam4_2: Distance;
  /** What is told of each outcome, after the first and after the second answer. */
  typeDesc1: Texts;
  typeDesc2: Texts;
  typeDesc3: Texts;
  typeDesc4: Texts;
}

export const REWARD = { items: 1, pet: 2 } as const;
/** A gift at the bank. Ids from 1 without gaps, in the order of the way. */
export interface DragonBoatRewardRow {
  id: number;
  /** 尺 from the start: 50 for each gift, as the strip is drawn. */
  dis: number;
  type: (typeof REWARD)[keyof typeof REWARD];
  /** Of a pet: for whoever has all of them already. */
  rewardParams: readonly ItemAmount[];
  icon?: string;
  /** One of the great ones. */
  bShowLight?: 0 | 1;
  name: string;
  desc: string;
}
/** Something that is wrapped by hand; the id is the item that comes of it. */
export interface CookbookRow {
  id: number;
  name: string;
  icon: string;
  /** Three kinds at most. */
  materials: readonly ItemAmount[];
  effctDesc: string;
}

declare module '@/cfg' {
  interface Tables {
    dragon_boat_config_db: DragonBoatConfigRow;
    dragon_boat_work_db: DragonBoatWorkRow;
    dragon_boat_event_db: DragonBoatEventRow;
    dragon_boat_reward_db: DragonBoatRewardRow;
    cookbook_db: CookbookRow;
  }
}
