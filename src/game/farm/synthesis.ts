/*
 * Turns crops from the bag into seeds and recipe drops. Recipes take their share of the crops
 * first, and what is left becomes seeds at two for one. The real synthesis and the prediction both
 * rely on `mix`, so they agree on the attempts; only the real one rolls for success and touches
 * the bag.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import type { SeedSynthesisRow } from './rows';
import { getSeedIdByRipeItemId } from './store';

interface Put {
  itemId: number;
  amount: number;
}

/** Returns how often each recipe can be tried with these crops, in the order of the table, and the seeds for the rest: one for two crops. */
function mix(putItems: readonly Put[]): { attempts: { recipe: SeedSynthesisRow; times: number }[]; seeds: Map<number, number> } {
  // The same crop may lie in several slots, so amounts are added up before recipes are matched.
  const pool = new Map<number, number>();
  for (const { itemId, amount } of putItems) pool.set(itemId, (pool.get(itemId) ?? 0) + amount);
  const attempts: { recipe: SeedSynthesisRow; times: number }[] = [];
  // Earlier recipes take crops away from later ones. With 5 of crop A and 3 of crop B, a recipe of
  // 2 A and 1 B gives min(2, 3) = 2 attempts and leaves 1 of each.
  for (const recipe of Object.values(cfg.get_seed_synthesis_db_map())) {
    const times = Math.min(...recipe.combination.map(([itemId, count]) => Math.floor((pool.get(itemId) ?? 0) / count)));
    if (times <= 0) continue;
    attempts.push({ recipe, times });
    for (const [itemId, count] of recipe.combination) pool.set(itemId, pool.get(itemId)! - times * count);
  }
  const seeds = new Map<number, number>();
  for (const [itemId, amount] of pool) {
    const seedId = getSeedIdByRipeItemId(itemId);
    // Five left over give two seeds. The odd crop, and crops without a seed, give nothing.
    if (seedId && amount >= 2) seeds.set(seedId, Math.floor(amount / 2));
  }
  return { attempts, seeds };
}

export function seedSynthesis(putItems: readonly Put[]): boolean {
  const { mgrBag, mgrDrop } = game;
  const total = (itemId: number) => putItems.reduce((sum, put) => sum + (put.itemId === itemId ? put.amount : 0), 0);
  // Compares the sum over all slots: slots of 3 and 2 of one crop need 5 in the bag. Checking
  // before anything is removed means that a refusal leaves the bag as it was.
  if (putItems.some(({ itemId }) => mgrBag.getItemAmount(itemId) < total(itemId))) return false;
  for (const { itemId, amount } of putItems) mgrBag.addItemAmount(itemId, -amount, '');
  const { attempts, seeds } = mix(putItems);
  const result = new Map<number, number>();
  const add = (itemId: number, amount: number) => result.set(itemId, (result.get(itemId) ?? 0) + amount);
  for (const { recipe, times } of attempts) {
    for (let i = 0; i < times; i++) {
      // Each attempt has its own roll. A failed one adds nothing, and its crops are already gone.
      if (random() < recipe.successRatio) for (const { itemId, amount } of mgrDrop.drop(recipe.dropId)) add(itemId, amount);
    }
  }
  for (const [seedId, amount] of seeds) add(seedId, amount);
  if (result.size > 0) mgrBag.giveAndShow([...result]);
  else game.mgrTip.showMsgTip('运气不好，什么都没得到!');
  game.mgrTask.commitData('MSG_FINISH_SEED_SYNTHESIS', 1);
  return true;
}

/** Returns the sure seeds by their id, and then the recipes: as the negative id of the recipe, with the number of attempts. */
export function getPredictedOutput(putItems: readonly Put[]): Put[] {
  const { attempts, seeds } = mix(putItems);
  return [
    ...[...seeds].sort(([a], [b]) => a - b).map(([itemId, amount]) => ({ itemId, amount })),
    ...attempts.map(({ recipe, times }) => ({ itemId: -recipe.id, amount: times })),
  ];
}
