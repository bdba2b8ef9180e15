/** A meal that a customer can order. */
export interface DeliveryRow {
  id: number;
  weight: number;
  Condition: string;
  /** The cook and the customer: rows of `fix_NPC_feedback_db`. */
  startNpcId: number;
  endNpcId: number;
  /** 1 soup, 2 in a box, 3 eaten from the hand. */
  type: 1 | 2 | 3;
  name: string;
  /** Game minutes until the meal is cooked, until it should be delivered, and of delay after which the order is lost. */
  cookMins: number;
  timeLimitMins: number;
  maxTimeoutMins: number;
  /** 元 */
  rewardAmount: number;
}
/** A customer's review. Row 1 stands in where no other one fits. */
export interface DeliveryEvaluateRow {
  id: number;
  /** Id of the only order that gets this review; 0 for all. */
  orderId: number;
  /** 1: for a meal that was spilt once; 2: for one that was spilt more often; 0: for all others. */
  spilt: 0 | 1 | 2;
  /** Whether the review is for a meal that came in time, but was carried for too long to be hot. */
  bCold: boolean;
  /** Delay in game minutes for which the review is meant, both ends included; below 0: early. */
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
  /** Numbers of reviews that the title needs: from `firstStar` to `lastStar` stars, at least `least` and at most `most`; −1: no upper limit. */
  evaluate: [firstStar: number, lastStar: number, least: number, most: number][];
}

declare module '@/cfg' {
  interface Tables {
    delivery_db: DeliveryRow;
    delivery_evaluate_db: DeliveryEvaluateRow;
    delivery_level_db: DeliveryLevelRow;
  }
}
