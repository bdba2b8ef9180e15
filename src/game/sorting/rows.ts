import type { TradeTitle } from '@/world/work/titles';

/** A sorter's title, and the pay for a parcel. */
export interface DiversionTitleRow extends TradeTitle {
  icon: string;
  /** Change of the mood by a shift. */
  feel: number;
  /**
   * 元 for a group at the right door, and fines for a group at a wrong door and for one that was hit. The second of each holds in well-paid shifts.
   */
  unitIncome: number;
  unitIncome2: number;
  unitErrorPunish: number;
  unitErrorPunish2: number;
  unitDamagePunish: number;
  unitDamagePunish2: number;
  /** Experience for a group at the right door, and what a wrong door and a hit take off. */
  unitRightExp: number;
  unitErrorExp: number;
  unitDamageExp: number;
}

/** Difficulty of a shift, by experience. The last stage also holds for experience outside all ranges. */
export interface DiversionStageRow {
  /** From 1 without gaps. From 10000 on, the same stages come once more with better pay. */
  id: number;
  minExp: number;
  maxExp: number;
  /** Story that is told once, before the first shift of the stage; 0 for none. */
  guideStoryId: number;
  /** Number of groups in a shift. */
  totalExpressAmount: number;
  /** The stage's name in statistics. */
  statis: string;
  /** Slowest and fastest group, in units a second; a belt is about 900 long. */
  expressMoveSpeed: [slowest: number, fastest?: number];
  /** Weights of groups of three, four and five parcels. */
  ThreeCarriageRatio: number;
  FourCarriageRatio: number;
  FiveCarriageRatio: number;
  /** Weights of waves of one, two, three and four groups. */
  OneEveryRoundRatio: number;
  TwoEveryRoundRatio: number;
  ThreeEveryRoundRatio: number;
  FourEveryRoundRatio: number;
  /** Rows of `diversion_goods_db`. */
  goods: number[];
  /** Doors that send parcels: 1 to 3 on the left, 4 to 6 on the right. */
  exits: number[];
  /** Seconds between two waves, and between the groups of a wave, in the middle of the shift. They are longer before it, and shorter after it. */
  waveInterval: [least: number, most: number];
  goodsInterval: [least: number, most: number];
  /** An animal that rides on a parcel once in a shift. */
  rider: [who: string, icon: string];
}

/** A kind of parcel. */
export interface DiversionGoodsRow {
  id: number;
  name: string;
  /** Distance between the middles of two parcels, along their way. */
  distance: number;
  width: number;
  height: number;
  icon: string;
  /** Picture of the parcel after it was hit. */
  damageIcon: string;
}

/** Settings of the well-paid shift, in row 1. */
export interface DiversionSpecialConfigRow {
  id: number;
  /** Story that offers the shift for a video. */
  storyId: number;
  /** The first of the well-paid stages. There is one for each ordinary stage. */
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
