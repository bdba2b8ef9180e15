import type { FoodPicture } from './stall/FoodPicture';

/** What one holds in the hand. The first three are spices, and their numbers those of the rows. */
export const NIGHT_BBQ_OPERATE_TYPE = { cong_hua: 1, zi_ran: 2, la_jiao: 3, you: 4, hammer: 5 } as const;
export type OperateType = 0 | (typeof NIGHT_BBQ_OPERATE_TYPE)[keyof typeof NIGHT_BBQ_OPERATE_TYPE];

/** How far something is. Its picture is the `icon` of this number. */
export const BBQ_FOOD_STATE = { first_put: 1, put_oil: 2, mature: 3, burnt: 4 } as const;
export type FoodState = (typeof BBQ_FOOD_STATE)[keyof typeof BBQ_FOOD_STATE];

/** Something on the fire, or something that a customer wants. */
export interface BBQFoodItem {
  foodId: number;
  condiments: number[];
  state: FoodState;
  /** Seconds in this state. */
  curStatePassTime: number;
  foodNode: FoodPicture | null;
}
