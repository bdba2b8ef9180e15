import type { ItemAmount } from '@/game/bag/rows';

/** Settings of the race, in one row. Its days follow the real calendar and are in `content/town/feasts.ts`. */
export interface DragonBoatConfigRow {
  id: number;
  activityDesc: string;
  /** Paddles for a video, and how many videos a day give some. */
  adRewardPaddleCount: number;
  adLimitCount: number;
  /** Paddles from jobs after which no job brings more on the same day. */
  workRewardLimit: number;
  /** Paddles for opening the page, once a day. */
  loginPaddleCount: number;
}
/** Paddles for a kind of job, at least and at most. The id is one of `WORK`. */
export interface DragonBoatWorkRow {
  id: number;
  addCount: number;
  addCount1: number;
}

/** What an answer can lead to: items, the boat goes back, nothing, the boat goes forward. */
export const OUTCOME = { items: 1, back: 2, nothing: 3, forward: 4 } as const;
export type Outcome = (typeof OUTCOME)[keyof typeof OUTCOME];
type Weights = readonly (readonly [outcome: Outcome, weight: number])[];
type Texts = readonly [first: string, second: string];
type Distance = readonly [readonly [chi: number]] | readonly [];

/** A neighbour who comes alongside and asks something. The player has two answers. */
export interface DragonBoatEventRow {
  id: number;
  /** 尺 from the start at which the neighbour comes. */
  distance: number;
  /** The neighbour's figure, its animation, and the figure of their boat. */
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
  /** Text for each outcome, after the first and after the second answer. */
  typeDesc1: Texts;
  typeDesc2: Texts;
  typeDesc3: Texts;
  typeDesc4: Texts;
}

export const REWARD = { items: 1, pet: 2 } as const;
/** A gift on the way. The ids count from 1 without gaps, in the order of the way. */
export interface DragonBoatRewardRow {
  id: number;
  /** 尺 from the start: 50 more for each gift, because the strip is drawn that way. */
  dis: number;
  type: (typeof REWARD)[keyof typeof REWARD];
  /** For a pet: what a player gets instead who has all of them. */
  rewardParams: readonly ItemAmount[];
  icon?: string;
  /** 1 for an especially good gift, which shines. */
  bShowLight?: 0 | 1;
  name: string;
  desc: string;
}
/** A kind of zongzi that the player can make. The id is the item. */
export interface CookbookRow {
  id: number;
  name: string;
  icon: string;
  /** At most three kinds. */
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
