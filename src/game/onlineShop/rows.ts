import type { ItemReason } from '@/cfgIds';

/** A thing sold by the shopping app. The id is the item's. */
export interface StallItemRow {
  id: number;
  name: string;
  icon: string;
  /** 0: always on offer; 1: also in the flash sale. */
  type: 0 | 1;
  /** Quality from 1 to 4; 4 is a luxury. */
  quality: number;
  bBanTaoBao?: boolean;
  /** Pieces in an offer. */
  minAmount: number;
  maxAmount: number;
  /** Price in town, in 元. */
  minPrice: number;
  maxPrice: number;
  /** Price in 元 on the two pages, without a discount, for goods whose price the task card names. All others get a random one. */
  fixedPrice?: number;
  /** Reason of the expense in the statistics. */
  consumeStatisId: ItemReason;
  /** Use of the thing, as customers ask for it: 玩的. */
  typeUse: string;
  /** Whether the wind can carry one to a stall, and its weight in that draw. */
  bWindy?: boolean;
  windWeight?: number;
  /** Degrees per second by which the wind turns it while it isn't held. */
  addflyAngleSecond: number;
}

/** Offers of the app at a customer level. */
export interface StallLevelRow {
  id: number;
  /** Experience to the next level. */
  needExp: number;
  /** Weights of the qualities: on the normal page, then on the senior page. */
  ratioLevel1: number;
  ratioLevel2: number;
  ratioLevel3: number;
  ratioLevel4: number;
  ratioLevel21: number;
  ratioLevel22: number;
  ratioLevel23: number;
  ratioLevel24: number;
  /** Share of reduced offers in per cent, and their price in tenths of the usual one. */
  discountRatio: number;
  discount: number;
  /** Share of fakes among the reduced offers, in per cent. */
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
