import type { ItemReason } from '@/cfgIds';

/** A thing that the shopping app sells. Its id is that of the item. */
export interface StallItemRow {
  id: number;
  name: string;
  icon: string;
  /** 0: always on offer; 1: also in the flash sale. */
  type: 0 | 1;
  /** 1 to 4; 4 is a luxury. */
  quality: number;
  bBanTaoBao?: boolean;
  /** Pieces of one offer. */
  minAmount: number;
  maxAmount: number;
  /** 元 that people pay for it in town. */
  minPrice: number;
  maxPrice: number;
  /** Why the money went. */
  consumeStatisId: ItemReason;
  /** What people ask for who want such a thing: 玩的. */
  typeUse: string;
  /** The wind may bring one to a stall; how often. */
  bWindy?: boolean;
  windWeight?: number;
  /** Degrees that the wind turns it further in each second in which nobody holds it. */
  addflyAngleSecond: number;
}

/** What the app offers to a customer who has bought this much. */
export interface StallLevelRow {
  id: number;
  /** Experience to the next level. */
  needExp: number;
  /** How often a quality comes: on the normal page, then on the senior page. */
  ratioLevel1: number;
  ratioLevel2: number;
  ratioLevel3: number;
  ratioLevel4: number;
  ratioLevel21: number;
  ratioLevel22: number;
  ratioLevel23: number;
  ratioLevel24: number;
  /** Of a hundred offers, how many are cheaper, and by how many tenths of the price they are sold then. */
  discountRatio: number;
  discount: number;
  /** Of a hundred cheaper ones, how many are not what they say. */
  fakesRatio: number;
  /** Hours at which flash sales begin. */
  limitOpentTime: number[];
  limitDiscountRatio: number;
  limitDiscount: number;
}

declare module '@/cfg' {
  interface Tables {
    stall_item_db: StallItemRow;
    stall_level_db: StallLevelRow;
  }
}
