import { cfg } from '@/cfg';
import { tellFestivals } from '@/world/work/tellFestivals';
import { game } from '@/zvframework/game';
import { BREAKFAST_FOOD_TYPE, type FoodItem } from '../foodItem';

/** Under this number festivals know the stall. */
const WORK = 6;
const PANCAKE = 104_001_012;
const COOKED = '137';

/** The morning is over: tasks hear of it, and festivals, when anything was sold. */
export function tellShiftIsOver(): void {
  game.mgrTask.commitData('MSG_FINISH_BREAKFAST', 1);
  game.mgrTask.commitData('MSG_FINISH_JOB_ANY', 1);
  if (game.mgrBreakfast.salesVolume <= 0) return;
  tellFestivals({ workId: WORK, bWell: true });
}

/** What is cooked and not sold is lunch. Answers how much it is. */
export function packLeftovers(foods: readonly Pick<FoodItem, 'foodType' | 'foodId'>[]): number {
  const today = game.mgrGameTimer.getCurDayIndex();
  let packed = 0;
  for (const { foodType, foodId } of foods) {
    const itemId = foodType === BREAKFAST_FOOD_TYPE.cake ? PANCAKE : cfg.get_breakfast_food_db(foodId)?.leftoverItemId;
    if (!itemId) continue;
    game.mgrBag.addItemAmount(itemId, 1, COOKED, true, 0, today, 1);
    packed++;
  }
  return packed;
}
