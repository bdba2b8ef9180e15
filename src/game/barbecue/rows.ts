export interface NightBBQBaseConfigRow {
  id: number;
  /** Game day from which 麦麦提 has a place to give away. */
  fromDay: number;
  /** Hours of the game between which the fire may be lit, and the one after which nobody is served any more: past midnight it counts on. */
  openTimes: [from: number, to: number];
  closeTime: number;
  /** Seconds between two customers, at least and at most. */
  generateCustomerInterval: [number, number];
  /** Happy customers after whom the king comes. */
  bigStomachKingNeedCount: number;
  /** Seconds of a rage, seconds between two throws, and how likely each of them is, from 0 to 1. */
  redTempDuration: number;
  redTempEggInterval: number;
  redTempEggRatio: number;
  /** The video for which somebody else seasons, and for how many seconds. */
  adEventId: string;
  autoTime: number;
}

/** A guest of the night. Each list holds his lines for one occasion. */
export interface NightBBQCustomerRow {
  /** His figure in `spine_db`. */
  id: string;
  spineId: string;
  /** Eats straight from the grill, and everybody makes room. */
  bBigStomachKing: boolean;
  /** What he may order, and how much he likes it. */
  requestWeights: [requestId: number, weight: number][];
  /** Seconds that he waits. */
  patience: number;
  /** How likely he loses his temper afterwards, from 0 to 1. */
  overRedTempRatio: number;
  enterBubbles: string[];
  rightFoodBubbles: string[];
  wrongFoodBubbles: string[];
  overGoodBubbles: string[];
  overBadBubbles: string[];
  redTempThrowBubbles: string[];
  hitToGoBubbles: string[];
}

/** A condiment of 0 is none. */
export type NeedFood = [foodId: number, condimentId: number];
export interface NightBBQCustomerRequestRow {
  id: number;
  needFood1?: NeedFood;
  needFood2?: NeedFood;
  needFood3?: NeedFood;
  /** 元 for all of it together. */
  turnover: number;
  /** On a golden card. */
  bHighValue: boolean;
}

export interface NightBBQBigStomachKingRequestRow {
  id: number;
  foodId: number;
  amount: [least: number, most: number];
  /** 元 for one. */
  price: number;
}

/** One of the ten things to lay on, in the order of their buttons. */
export interface NightBBQFoodRow {
  id: number;
  name: string;
  /** Raw, oiled, done, burnt. */
  icon1: string;
  icon2: string;
  icon3: string;
  icon4: string;
  /** Seconds from the oil until it is done, and until something burns that is left without oil or without a customer. */
  wellNeedTime: number;
  burntNeedTime: number;
  /** 1 lies in the first row only, 2 never there. */
  putType: 0 | 1 | 2;
}

export interface NightBBQCommentRow {
  id: number;
  /** Of the night; both ends belong to it. */
  turnover: [number, number];
  hitNum: [number, number];
  comment: string;
}

declare module '@/cfg' {
  interface Tables {
    night_BBQ_base_config_db: NightBBQBaseConfigRow;
    night_BBQ_customer_db: NightBBQCustomerRow;
    night_BBQ_customer_request_db: NightBBQCustomerRequestRow;
    night_BBQ_big_stomach_king_request_db: NightBBQBigStomachKingRequestRow;
    night_BBQ_food_db: NightBBQFoodRow;
    night_BBQ_comment_db: NightBBQCommentRow;
  }
}
