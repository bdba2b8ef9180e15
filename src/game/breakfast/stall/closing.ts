import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { game } from '@/zvframework/game';
import { BREAKFAST_FOOD_TYPE, type FoodItem } from '../foodItem';

const PANCAKE = 104_001_012;

/** Tells tasks that the shift is over, and festivals too if anything was sold. */
export function tellShiftIsOver(): void {
  const bSold = game.mgrBreakfast.salesVolume > 0;
  game.mgrTask.commitData('MSG_FINISH_BREAKFAST', 1);
  game.mgrJob.finishedWork(bSold);
  if (bSold) tellFestivals({ workId: WORK.breakfast, bWell: true });
}

/** Puts unsold food into the bag. Returns the number of portions. */
export function packLeftovers(foods: readonly Pick<FoodItem, 'foodType' | 'foodId'>[]): number {
  const today = game.mgrGameTimer.getCurDayIndex();
  let packed = 0;
  for (const { foodType, foodId } of foods) {
    const itemId = foodType === BREAKFAST_FOOD_TYPE.cake ? PANCAKE : cfg.get_breakfast_food_db(foodId)?.leftoverItemId;
    if (!itemId) continue;
    game.mgrBag.addItemAmount(itemId, 1, ITEM_REASON_DB_ID.breakfastMaterials, true, { made: today, keeps: 1 });
    packed++;
  }
  return packed;
}
