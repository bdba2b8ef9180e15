/*
 * Checks by simulation and by arithmetic that the dealer's prices stay playable. Random sets of
 * marks go through a choice of five questions, `changeOf` turns each answer into a change of
 * price, and the mean price paid is set against `worth`. Repairs are judged by their expected
 * value, without drawing. The platform and the tables are put in place first, before a test calls
 * the functions from `deals`.
 */
import { expect, it } from 'vitest';
import { antiqueFlaws, antiqueTreasures } from '#content/goods/antiques';
import { cfg } from '@/cfg';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { changeOf, type Flaws, generateFlawIds, repairAddOf, repairChance } from './deals';

usePlatform(new NodePlatform({ files: {} }));
const flawOf = Object.fromEntries(antiqueFlaws.map((flaw) => [flaw.id, flaw]));
cfg.setAllDbs({ antique_flaw_db: flawOf, antique_base_config_db: { 1: { id: 1, dailyRefreshCount: 2, repairMaxRatio: 88 } } });

const [VISITS, FEE, QUESTIONS] = [10_000, 300, 5] as const;
/** Average 元 that a thing of this fee is worth once identified, less the cost of that. */
const worth = (() => {
  // Found by the low end of its price range, 0.4 × 300 = 120. If no treasure starts at exactly
  // 120, the destructuring throws while the module loads and no test runs.
  const { identificationCost, identifyPrices, levelWeight } = antiqueTreasures.find(({ priceRange }) => priceRange[0] === 0.4 * FEE)!;
  const sum = (of: (level: number, weight: number) => number) => levelWeight.reduce((all, [level, weight]) => all + of(level, weight), 0);
  // Levels count from 1, the array from 0. The weights need not add up to 1, because the sum is
  // divided by their total below.
  const mean = sum((level, weight) => (weight * (identifyPrices[level - 1]![0] + identifyPrices[level - 1]![1])) / 2);
  return mean / sum((_, weight) => weight) - identificationCost;
})();

type Choice = (flaws: Flaws) => number[];
const guesses: Choice = ({ goodFlawIds, badFlawIds }) => randomGotArrayDatas([...goodFlawIds, ...badFlawIds], QUESTIONS);
/** A player who has read the rules asks about the marks that are most often bad. */
const reads: Choice = ({ goodFlawIds, badFlawIds }) =>
  [...goodFlawIds, ...badFlawIds].sort((a, b) => flawOf[a]!.bGoodRatio - flawOf[b]!.bGoodRatio).slice(0, QUESTIONS);
/** 元 that a visit brings on average. */
function earns(choice: Choice): number {
  let paid = 0;
  for (let i = 0; i < VISITS; i++) {
    // Gives 2, 3, 4 and 5 good marks in turn, 2,500 visits each.
    const flaws = generateFlawIds(2 + (i % 4));
    // Every change is reckoned from the fee, not from the running price, so the order of the
    // questions makes no difference.
    paid += choice(flaws).reduce((price, id) => price + changeOf(FEE, id, flaws.goodFlawIds.includes(id)), FEE);
  }
  return worth - paid / VISITS;
}

it('a player who reads marks earns about 40 % more than one who guesses, and both can live on it', () => {
  const [guessed, read] = [earns(guesses), earns(reads)];
  expect(guessed / FEE).toBeGreaterThan(0.15);
  expect(read / guessed).toBeGreaterThan(1.3);
  expect(read / guessed).toBeLessThan(1.5);
});

it('a repair gains a little on average, whatever the mark, and is never certain', () => {
  for (const { id, repairAdd } of antiqueFlaws) {
    const add = repairAddOf(id, FEE);
    const chance = repairChance({ price: FEE, add, worth: 0.05 * FEE, lastAdd: 0 });
    // A failed repair counts as a total loss: a chance of 80 with 90 added to 300 gives 0.8 × 1.3
    // − 1 = 0.04.
    const gain = (chance / 100) * (1 + add / FEE) - 1;
    expect(chance, String(repairAdd)).toBeLessThanOrEqual(88);
    expect(gain, String(repairAdd)).toBeGreaterThan(0);
    expect(gain, String(repairAdd)).toBeLessThan(0.09);
  }
});

it.each([0, 3, 8])("draws eight different marks when %i should be good, the thing's own among them if both kinds occur", (good) => {
  const OVEN = antiqueFlaws.find(({ title }) => title === '可用微波炉')!.id;
  for (let i = 0; i < 50; i++) {
    const { goodFlawIds, badFlawIds } = generateFlawIds(good, OVEN);
    const all = [...goodFlawIds, ...badFlawIds];
    expect(new Set(all).size).toBe(8);
    // Asking for 0 or 8 good marks can leave one kind empty, and then the thing's own mark need
    // not be drawn.
    if (goodFlawIds.length > 0 && badFlawIds.length > 0) expect(all).toContain(OVEN);
  }
});
