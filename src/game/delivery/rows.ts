/** A meal that somebody somewhere is hungry for. */
export interface DeliveryRow {
  id: number;
  weight: number;
  Condition: string;
  /** The cook and the customer: rows of `fix_NPC_feedback_db`. */
  startNpcId: number;
  endNpcId: number;
  /** 1 hot and wet, 2 in a box, 3 out of the hand. */
  type: 1 | 2 | 3;
  name: string;
  /** Game minutes: in the pot, until it should be there, and until nobody wants it any more. */
  cookMins: number;
  timeLimitMins: number;
  maxTimeoutMins: number;
  /** 元 */
  rewardAmount: number;
}
/** What a customer writes. Row 1 stands in for all that are missing. */
export interface DeliveryEvaluateRow {
  id: number;
  /** Only for this order; 0 for all. */
  orderId: number;
  /** 1 or 2: for a meal of which something was lost on the way, once or more often; 0 for all others. */
  spilt: 0 | 1 | 2;
  /** For a meal that was in time, but too long in his box to be hot. */
  bCold: boolean;
  /** Game minutes past the limit, both included; below 0: early. */
  overTimeR0: number;
  overTimeR1: number;
  weight: number;
  star: 1 | 2 | 3;
  /** The rider pays `compensateCoin` instead of being paid. */
  bFaild: boolean;
  compensateCoin: number;
  extraReward: number;
  evaluate: string;
}
export interface DeliveryLevelRow {
  id: number;
  title: string;
  /** How many evaluations from one star to another the title wants; −1: any number above. */
  evaluate: [firstStar: number, lastStar: number, least: number, most: number][];
}

declare module '@/cfg' {
  interface Tables {
    delivery_db: DeliveryRow;
    delivery_evaluate_db: DeliveryEvaluateRow;
    delivery_level_db: DeliveryLevelRow;
  }
}
