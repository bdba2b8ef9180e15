/*
 * Chooses one hint from the food on the fire and the wishes of the guests. The checks run in a
 * fixed order and the first match wins, so raw food is mentioned before food that could be served.
 */
import { cfg } from '@/cfg';
import { BBQ_FOOD_STATE, type BBQFoodItem } from '../foodItem';

const { first_put, mature } = BBQ_FOOD_STATE;

/** Returns the tip of 麦麦提 for the next step, or undefined if there is nothing to do. */
export function advice(onFire: readonly BBQFoodItem[], wishes: readonly BBQFoodItem[]): string | undefined {
  if (wishes.length > 0 && onFire.length === 0) return '点一串，它自己躺到火上。';
  if (onFire.some(({ state }) => state === first_put)) return '拿刷子，一笔刷一排！';
  const done = onFire.filter(({ state }) => state === mature);
  const isFor = (wish: BBQFoodItem) => done.filter(({ foodId }) => foodId === wish.foodId);
  const hasSpice = ({ condiments: [wanted] }: BBQFoodItem, food: BBQFoodItem) => wanted === undefined || food.condiments.includes(wanted);
  if (wishes.some((wish) => isFor(wish).some((food) => hasSpice(wish, food)))) return '熟了！拖给要它的人。';
  if (wishes.some((wish) => isFor(wish).length > 0)) return '看牌子，他要撒料的。';
  // With a `burntNeedTime` of 20, done food counts as burning after more than 10 seconds.
  const isBurning = ({ foodId, curStatePassTime }: BBQFoodItem) => curStatePassTime > cfg.get_night_BBQ_food_db(foodId)!.burntNeedTime / 2;
  return done.some(isBurning) ? '冒黑烟了！没人要就扔。' : undefined;
}
