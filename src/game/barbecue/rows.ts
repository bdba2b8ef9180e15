export interface NightBBQBaseConfigRow {
  id: number;
  /** The first game day on which 麦麦提 lends a grill. */
  fromDay: number;
  /** `openTimes`: hours between which the player can open the grill. `closeTime`: hour at which it ends, above 24 because it is after midnight. */
  openTimes: [from: number, to: number];
  closeTime: number;
  /** Shortest and longest time between two customers, in seconds. */
  generateCustomerInterval: [number, number];
  /** Happy customers that it takes until the king comes. */
  bigStomachKingNeedCount: number;
  /**
   * `redTempDuration`: seconds that an angry guest stays. `redTempEggInterval`: seconds between two chances to throw something. `redTempEggRatio`:
   * the chance itself, 0–1.
   */
  redTempDuration: number;
  redTempEggInterval: number;
  redTempEggRatio: number;
  /** The video that makes 麦麦提 season the food, for `autoTime` seconds. */
  adEventId: string;
  autoTime: number;
}

/** A guest of the grill. Each list of bubbles holds their lines for one occasion. */
export interface NightBBQCustomerRow {
  /** The guest's figure in `spine_db`; `spineId` is the same. */
  id: string;
  spineId: string;
  /** Whether this is the king, who takes food straight from the grill. The other guests leave when he comes. */
  bBigStomachKing: boolean;
  /** Orders that the guest may place. A higher weight makes one more likely. */
  requestWeights: [requestId: number, weight: number][];
  /** Seconds that the guest waits. */
  patience: number;
  /** Chance, 0–1, that a guest who has waited in vain gets angry instead of leaving. */
  overRedTempRatio: number;
  enterBubbles: string[];
  rightFoodBubbles: string[];
  wrongFoodBubbles: string[];
  overGoodBubbles: string[];
  overBadBubbles: string[];
  redTempThrowBubbles: string[];
  hitToGoBubbles: string[];
}

/** `condimentId`: 0 for no spice. */
export type NeedFood = [foodId: number, condimentId: number];
export interface NightBBQCustomerRequestRow {
  id: number;
  needFood1?: NeedFood;
  needFood2?: NeedFood;
  needFood3?: NeedFood;
  /** 元 for the whole order. */
  turnover: number;
  /** Whether the order is shown on a golden card. */
  bHighValue: boolean;
}

export interface NightBBQBigStomachKingRequestRow {
  id: number;
  foodId: number;
  amount: [least: number, most: number];
  /** 元 for one piece. */
  price: number;
}

/** One of the ten foods, in the order of their buttons. */
export interface NightBBQFoodRow {
  id: number;
  name: string;
  /** Pictures of the food: raw, oiled, done, burnt. */
  icon1: string;
  icon2: string;
  icon3: string;
  icon4: string;
  /** `wellNeedTime`: seconds from oil to done. `burntNeedTime`: seconds until it burns, if it is left raw without oil or done without a customer. */
  wellNeedTime: number;
  burntNeedTime: number;
  /** Rows of the grill that take the food: 0 all, 1 only the back row, 2 all but the back row. */
  putType: 0 | 1 | 2;
}

export interface NightBBQCommentRow {
  id: number;
  /** Range of this night's earnings in 元 and of guests hit. Both ends are included. */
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
