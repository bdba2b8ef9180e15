/*
 * Tests whether a food fulfils a wish and words the reason if it doesn't. The reasons are tried in
 * order: burnt, not ordered, then spice or doneness.
 */
import { cfg } from '@/cfg';
import { BBQ_FOOD_STATE, type BBQFoodItem, NIGHT_BBQ_OPERATE_TYPE } from '../foodItem';

const { mature, burnt } = BBQ_FOOD_STATE;
const { cong_hua, zi_ran, la_jiao } = NIGHT_BBQ_OPERATE_TYPE;
const spices: Readonly<Record<number, string>> = { [cong_hua]: '葱花', [zi_ran]: '孜然', [la_jiao]: '辣椒' };

export const isTaken = ({ foodId, condiments: [wanted] }: BBQFoodItem, food: BBQFoodItem): boolean =>
  food.state === mature && foodId === food.foodId && (wanted === undefined || food.condiments.includes(wanted));

/** Returns what 麦麦提 says when a guest refuses this food: why it doesn't fit the order. */
export function whyNotTaken(food: BBQFoodItem, wishes: readonly BBQFoodItem[]): string {
  if (food.state === burnt) return '糊了！这串归垃圾桶。';
  const same = wishes.find(({ foodId }) => foodId === food.foodId);
  if (!same) return `他点的是${cfg.get_night_BBQ_food_db(wishes[0]?.foodId ?? 0)?.name ?? '别的'}！`;
  // Relies on `isTaken` having failed for these wishes: a done food of the right kind can then
  // only lack its spice, so `condiments[0]` exists.
  return food.state === mature ? `他要撒${spices[same.condiments[0]!]}的！` : '还没熟！亮圈了再给。';
}
