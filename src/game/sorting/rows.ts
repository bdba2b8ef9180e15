import type { TradeTitle } from '@/world/work/titles';

/** A sorter's title, and the pay for a parcel. */
export interface DiversionTitleRow extends TradeTitle {
  icon: string;
  /** What the shift does to the mood. */
  feel: number;
  /** 元 for a group at its own door, and taken for one at a wrong door or one that was hit. The second of each: well-paid shifts. */
  unitIncome: number;
  unitIncome2: number;
  unitErrorPunish: number;
  unitErrorPunish2: number;
  unitDamagePunish: number;
  unitDamagePunish2: number;
  /** Experience gained by a right group, and lost by a wrong one and by one that was hit. */
  unitRightExp: number;
  unitErrorExp: number;
  unitDamageExp: number;
}

/** What a shift is like, by experience. The last stage also takes what lies outside every window. */
export interface DiversionStageRow {
  /** From 1 without gaps; from 10000 on the same stages once more, well paid. */
  id: number;
  minExp: number;
  maxExp: number;
  /** Told once, before the first shift of the stage; 0 none. */
  guideStoryId: number;
  /** Groups of a shift. */
  totalExpressAmount: number;
  /** The stage's name in statistics. */
  statis: string;
  /** Slowest and fastest group, in units a second; a belt is about 900 long. */
  expressMoveSpeed: [slowest: number, fastest?: number];
  /** Weights of groups of three, four and five parcels. */
  ThreeCarriageRatio: number;
  FourCarriageRatio: number;
  FiveCarriageRatio: number;
  /** Weights of waves of so many groups. */
  OneEveryRoundRatio: number;
  TwoEveryRoundRatio: number;
  ThreeEveryRoundRatio: number;
  FourEveryRoundRatio: number;
  /** Rows of `diversion_goods_db`. */
  goods: number[];
  /** Doors that send parcels: 1 to 3 on the left, 4 to 6 on the right. */
  exits: number[];
  /** Seconds between two waves, and between the groups of one: in the middle of the shift. Before it is calmer, and then busier. */
  waveInterval: [least: number, most: number];
  goodsInterval: [least: number, most: number];
  /** A stowaway on a parcel, once in a shift. */
  rider: [who: string, icon: string];
}

/** A kind of parcel. */
export interface DiversionGoodsRow {
  id: number;
  name: string;
  /** Between the middles of two parcels, along their way. */
  distance: number;
  width: number;
  height: number;
  icon: string;
  /** After it was hit. */
  damageIcon: string;
}

/** The well-paid shift, in row 1. */
export interface DiversionSpecialConfigRow {
  id: number;
  /** Offers it, for a video. */
  storyId: number;
  /** The first of the well-paid stages: one for each ordinary stage. */
  firstStageId: number;
  /** Days from one offer to the next. */
  restDays: number;
}

declare module '@/cfg' {
  interface Tables {
    diversion_title_db: DiversionTitleRow;
    diversion_stage_db: DiversionStageRow;
    diversion_goods_db: DiversionGoodsRow;
    diversion_special_config_db: DiversionSpecialConfigRow;
  }
}
