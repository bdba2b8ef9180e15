import type { CarryingTool } from '@/world/carrying/Carrier';
import type { TradeTitle } from '@/world/work/titles';

/** A title of a waiter, and how busy the restaurant is with it. */
export interface PlateTitleRow extends TradeTitle {
  /** Factor on the size of each order. */
  add: number;
  /** Factor on what guests pay. */
  pays: number;
  /** Design units a second, without tools. `baseAmount`: plates at a time. */
  baseSpeed: number;
  baseAmount: number;
  /** Seconds between two plates on the belt. */
  dishPace: number;
  /** Number of open tables. `patience`: factor on the time that guests wait. */
  tables: number;
  patience: number;
  /** Words of 苗姐, the job agent, about the new title. */
  word: string;
}

/** Something that appears only once the player has the title `from`. */
interface Later {
  from: number;
}

/** A dish with the pay and experience that it brings: `Good` if it came quickly, `Bad` if late. The figures with 2 are for big eaters. */
export interface PlateDishRow {
  id: number;
  name: string;
  icon: string;
  /** Prices are in 元. */
  price1Good: number;
  price1Bad: number;
  exp1Good: number;
  exp1Bad: number;
  price2Good: number;
  price2Bad: number;
  exp2Good: number;
  exp2Bad: number;
}

/** Words of guests in a hurry: when they sit down, when they are served in time, and when it is too late. */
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
  /** Words in the queue. `full`: after they got all that they wanted. `hungry`: if they go without it. */
  waits: readonly string[];
  full: readonly string[];
  hungry: readonly string[];
  /** Words as they sit down, for groups that want more than others. */
  asks?: string;
  /** Reasons to go soon; now and then one of them is used. */
  hurries?: readonly Hurry[];
}

/** The occasion of a shift: it brings guests who want a certain dish. */
export interface PlateOccasionRow {
  id: number;
  /** The dish that each table orders in addition. */
  dish: number;
  /** Words of the cook, also shown on the start screen. */
  call: string;
  /** Words of the first guests in the queue. */
  waits: readonly string[];
  /** Last words of the result, if many tables were served. */
  over: string;
}

/** A tool that helps a waiter for a while. */
export interface PlateBuffRow extends CarryingTool, Later {
  /** 1: offered during the shift. 0: comes from elsewhere. */
  group: 0 | 1;
  name: string;
  /** The tool with the highest value above 0 decides what the waiter wears. */
  skinPriority: number;
  skinName: string;
  /** Bones of the hands that hold the plates. `linkOffset1_1`: offset of a single tower. `linkOffset1_2`, `linkOffset2`: offsets of two. */
  linkBone1: string;
  linkBone2: string;
  linkOffset1_1: readonly number[];
  linkOffset1_2: readonly number[];
  linkOffset2: readonly number[];
  backIdleEmptyAnim: string;
  backIdleWeightAnim: string;
  backIdleWeight2Anim: string;
  /** Share that guests pay on top. `waitTimeRatio`: share by which they lose patience more slowly. */
  incomeRatio: number;
  waitTimeRatio: number;
  /** Whether the robot works while the tool lasts. */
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
