import { expect, it } from 'vitest';
import { secondHandFlaws, secondHandItems } from '#content/goods/secondhand';
import { newGame } from '@/headless';
import type { Offer } from './mgrSecondHand';

const ROUNDS = 400;
/** Game hours of a round to all neighbours with items, and back to the repair shop. */
const HOURS_PER_ROUND = 3;
const ratioOf = new Map(secondHandFlaws.map(({ id, priceDeltaRatio }) => [id, priceDeltaRatio]));

/** Returns 元 an hour for a player who asks about two flaws of each item and has everything repaired. */
async function earns(asks: (offer: Offer) => readonly number[]): Promise<number> {
  const { game } = await newGame({ slot: 1, day: 16 });
  let gold = 0;
  for (let round = 0; round < ROUNDS; round++) {
    game.mgrSecondHand.tryEnterSecondHandState();
    const offers = Object.values(game.mgrSecondHand.npcSecondHandItemInfos).flatMap(({ itemInfo }) => Object.entries(itemInfo));
    for (const [id, offer] of offers.slice(0, game.mgrSecondHand.MOST)) {
      const row = secondHandItems.find((one) => one.id === Number(id))!;
      const worth = game.mgrSecondHand.getItemCurBasePrice(Number(id));
      const price = Math.ceil(asks(offer).reduce((all, flaw) => all * (1 + ratioOf.get(flaw)!), offer.originPrice));
      const chance = (row.repairSuccessRatio[0] + row.repairSuccessRatio[1]) / 2;
      const failed = worth * chance * row.sellItemParam * (1 - row.failedDeductionRatio);
      gold += chance * worth + (1 - chance) * failed - game.mgrSecondHand.calcRepairPrice(Number(id)) - price;
    }
    game.mgrSecondHand.secondHandItemBasePrice.dayIndex = -1;
    game.mgrSecondHand.tryUpdateItemBasePrice();
    for (const id of Object.keys(game.mgrSecondHand.npcSecondHandItemInfos)) delete game.mgrSecondHand.npcSecondHandItemInfos[Number(id)];
  }
  return gold / ROUNDS / HOURS_PER_ROUND;
}

it('a player who chooses the best questions earns about 40 % more than one who guesses', async () => {
  // The flaws of an item have a random order, so the first two are a guess.
  const guessing = await earns(({ flawIds }) => flawIds.slice(0, 2));
  const looking = await earns(({ flawIds }) =>
    flawIds
      .filter((id) => ratioOf.get(id)! < 0)
      .sort((a, b) => ratioOf.get(a)! - ratioOf.get(b)!)
      .slice(0, 2),
  );
  expect(looking / guessing).toBeGreaterThan(1.3);
  expect(looking / guessing).toBeLessThan(1.55);
  expect(guessing).toBeGreaterThan(48 * 0.8);
  expect(looking).toBeLessThan(120);
}, 60_000);
