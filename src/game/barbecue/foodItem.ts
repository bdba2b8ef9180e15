import type { FoodPicture } from './stall/FoodPicture';

/** Tools that the player can hold. The first three are spices, with the numbers that the tables use. */
export const NIGHT_BBQ_OPERATE_TYPE = { cong_hua: 1, zi_ran: 2, la_jiao: 3, you: 4, hammer: 5 } as const;
export type OperateType = 0 | (typeof NIGHT_BBQ_OPERATE_TYPE)[keyof typeof NIGHT_BBQ_OPERATE_TYPE];

/** States of food on the grill. The table column `icon` with this number holds the picture. */
export const BBQ_FOOD_STATE = { first_put: 1, put_oil: 2, mature: 3, burnt: 4 } as const;
export type FoodState = (typeof BBQ_FOOD_STATE)[keyof typeof BBQ_FOOD_STATE];

/** Food on the grill, or food that a customer has ordered. */
export interface BBQFoodItem {
  foodId: number;
  condiments: number[];
  state: FoodState;
  /** Seconds that the food has been in this state. */
  curStatePassTime: number;
  foodNode: FoodPicture | null;
}
