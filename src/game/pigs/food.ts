import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { HOUR } from '@/zvframework/tools/time';
import { PIG_BEHAVIOR_STATE, PIG_STAGE, PIG_TROUGH_SEAT_MAX, type PigStage } from './codes';
import { __pigChangeMeatQuality } from './growth';
import { getPigByUid, yard } from './record';

/** Distance of a pig's middle from the trough. */
const ROOM: Record<PigStage, number> = {
  [PIG_STAGE.child]: 35,
  [PIG_STAGE.young]: 55,
  [PIG_STAGE.adult]: 75,
  [PIG_STAGE.old]: 75,
  [PIG_STAGE.dead]: 75,
};
/** Flags of the meals: the first bite of each changes the meat quality. */
const MEALS = { [PIG_BEHAVIOR_STATE.eatBreakfast]: 'bMeatChange1', [PIG_BEHAVIOR_STATE.eatDinner]: 'bMeatChange2' } as const;

// ——— pot

type Portion = readonly [itemId: number, amount: number];

/** Score of a mix: 100 for the ideal recipe, and a point less for each percent by which the mix differs from it. */
function scoreOf(mix: readonly Portion[]): number {
  const { items, idealRatios } = cfg.get_pig_cook_db(1)!;
  const total = mix.reduce((sum, [, amount]) => sum + amount, 0);
  const share = (itemId: number) => mix.reduce((sum, [id, amount]) => (id === itemId ? sum + (amount / total) * 100 : sum), 0);
  return idealRatios.reduce((sum, ideal, i) => sum + ideal - Math.abs(share(items[i]!) - ideal), 0);
}
function foodFor(mix: readonly Portion[]): number | undefined {
  const { targetIds, scores } = cfg.get_pig_cook_db(1)!;
  const score = scoreOf(mix);
  return targetIds.find((_, k) => scores[k + 1]! <= score && score <= scores[k]!);
}
/** Cooks a mix into the same amount of food. Without a fitting food the mix stays in the bag. */
export function doCook(mix: readonly Portion[]): [foodId: number, amount: number] {
  const total = mix.reduce((sum, [, amount]) => sum + amount, 0);
  const foodId = total > 0 ? foodFor(mix) : undefined;
  if (!foodId) return [0, 0];
  const { mgrBag, mgrGameTimer, mgrTask } = game;
  for (const [itemId, amount] of mix) mgrBag.addItemAmount(itemId, -amount, '');
  mgrBag.addItemAmount(foodId, total, '', false, { made: mgrGameTimer.getCurDayIndex(), keeps: cfg.get_pig_food_db(foodId)!.qualityGuaranteeHours });
  mgrTask.commitData('MSG_PIG_MAKE_FOODS', 1);
  return [foodId, total];
}

// ——— trough

export const getCurTroughFoodsCount = (): number => yard.record.foods.reduce((sum, { count }) => sum + count, 0);

export function doPutFoods(itemId: number, count: number): boolean {
  if (count > yard.config.troughFoodsLimit - Math.ceil(getCurTroughFoodsCount())) return game.mgrTip.refuse('放太多了');
  const { foods } = yard.record;
  const there = foods.find((food) => food.itemId === itemId);
  if (there) there.count += count;
  else foods.push({ itemId, count });
  game.mgrBag.addItemAmount(itemId, -count, '');
  game.mgrTip.showMsgTip('放入成功');
  game.mgrTask.commitData('MSG_PIG_PUT_FOODS', 1);
  yard.save();
  return true;
}
/** Takes an amount of feed from the trough, the oldest first. Returns the kinds eaten. */
export function _eatFoods(amount: number): number[] {
  const eaten: number[] = [];
  let left = amount;
  for (const food of yard.record.foods) {
    if (left <= 0) break;
    const bite = Math.min(food.count, left);
    if (bite <= 0) continue;
    food.count -= bite;
    left -= bite;
    eaten.push(food.itemId);
  }
  yard.record.foods = yard.record.foods.filter(({ count }) => count > 1e-9);
  return eaten;
}

/** Place at the trough for a pig of a certain stage. */
export function getTroughIdxPos(seat: number, stage: PigStage): Point {
  const { x, y } = game.mgrGame.getNpcPos('PigFarmThough');
  const half = PIG_TROUGH_SEAT_MAX / 2;
  const room = ROOM[stage];
  return { x: seat < half ? x - 25 - room : x + 15 + room, y: y - (seat % half) * 20 - 10 };
}

/** Feeds a pig at the trough. With an empty trough the pig still gets full, but the meat quality doesn't change. */
export function doEatSomeThing(seconds: number, uid: number): void {
  const info = getPigByUid(uid);
  if (!info) return;
  const { eatTime } = yard.config;
  const portion = cfg.get_pig_anim_db(info.pigId)?.stageEatFoods[info.stage] ?? 0;
  const [first] = _eatFoods((portion / (60 * eatTime)) * seconds);
  if (first) {
    const meal = MEALS[info.state as keyof typeof MEALS];
    if (meal && !info[meal]) {
      info[meal] = true;
      __pigChangeMeatQuality(uid, first);
    }
  }
  info.full = Math.min(1, info.full + ((60 / eatTime) * seconds) / HOUR);
}
