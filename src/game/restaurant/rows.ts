import type { CarryingTool } from '@/world/carrying/Carrier';
import type { TradeTitle } from '@/world/work/titles';

/** A title of the waiters, and how much goes on. */
export interface PlateTitleRow extends TradeTitle {
  /** Factor on what each diner orders. */
  add: number;
  /** Factor on what guests pay. */
  pays: number;
  /** Stage units a second, and plates at a time, without tools. */
  baseSpeed: number;
  baseAmount: number;
  /** Seconds between two plates on the belt. */
  dishPace: number;
  /** Tables at which guests are seated, and how much longer they wait than their own time says. */
  tables: number;
  patience: number;
  /** What 苗姐 says to whoever has just got it. */
  word: string;
}

/** Something that a waiter meets only from a title on. */
interface Later {
  from: number;
}

/** A dish: what it brings when it was quick, and when it came late; the second figures are those of big eaters. */
export interface PlateDishRow {
  id: number;
  name: string;
  icon: string;
  /** 元 */
  price1Good: number;
  price1Bad: number;
  exp1Good: number;
  exp1Bad: number;
  price2Good: number;
  price2Bad: number;
  exp2Good: number;
  exp2Bad: number;
}

/** What somebody says who has to go soon: as he sits down, when he gets away in time, and when he doesn't. */
export type Hurry = readonly [asks: string, made: string, missed: string];

export type Demand = readonly (readonly [dishId: number, least: number, most: number])[];
/** One or two people who come together. */
export interface PlateEaterGroupRow extends Later {
  id: number;
  /** 0 ordinary, 1 a single guest who eats for six. */
  type: 0 | 1;
  weight: number;
  demand1: Demand;
  /** Empty for a single guest. */
  demand2: Demand;
  /** Seconds that they wait at the table for their dishes. */
  waitTime: number;
  /** What they say in the queue, when they had all they wanted, and when they go without it. */
  waits: readonly string[];
  full: readonly string[];
  hungry: readonly string[];
  /** What they call when they sit down, of those who want more than others. */
  asks?: string;
  /** Now and then one of these takes them away soon. */
  hurries?: readonly Hurry[];
}

/** What brings the guests of a shift, and what they want for it. */
export interface PlateOccasionRow {
  id: number;
  /** Each table wants it, too. */
  dish: number;
  /** What the cook calls, and the door says. */
  call: string;
  /** What the first in the queue say. */
  waits: readonly string[];
  /** The last words of a bill with a good number of tables. */
  over: string;
}

/** Something that helps a waiter for a while. */
export interface PlateBuffRow extends CarryingTool, Later {
  /** 1 is offered on the floor, 0 comes from elsewhere. */
  group: 0 | 1;
  name: string;
  /** The highest above 0 decides what the waiter wears. */
  skinPriority: number;
  skinName: string;
  /** The hands that hold the plates, and how far beside them: with one tower, and with two. */
  linkBone1: string;
  linkBone2: string;
  linkOffset1_1: readonly number[];
  linkOffset1_2: readonly number[];
  linkOffset2: readonly number[];
  backIdleEmptyAnim: string;
  backIdleWeightAnim: string;
  backIdleWeight2Anim: string;
  /** Parts of 1: so much more money, and so much slower the guests lose patience. */
  incomeRatio: number;
  waitTimeRatio: number;
  /** The robot works. */
  bRobot: boolean;
}

declare module '@/cfg' {
  interface Tables {
    plate_titlte_db: PlateTitleRow;
    plate_dish_db: PlateDishRow;
    plate_eater_group_db: PlateEaterGroupRow;
    plate_buff_db: PlateBuffRow;
    plate_occasion_db: PlateOccasionRow;
  }
}
