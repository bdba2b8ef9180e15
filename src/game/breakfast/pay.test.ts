/*
 * Measures what the breakfast stall earns in a game hour. A scripted cook sells for several
 * mornings in a fresh game that starts with the lesson finished and a given number of recipes, and
 * the takings are averaged. The tests hold that average against a target wage for steady hands,
 * against the steady result for clever hands, and against fixed limits for slow ones.
 */
import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame } from '@/headless';
import { type CookHands, cleverHands, newHands, sellBreakfast, steadyHands } from '../../../test/SteadyCook';

const HOURS = 3;
const MORNINGS = 8;

/** Average 元 that an hour brings, and 元 spent on materials before the first sale. */
async function anHour(recipes: number, hands: CookHands): Promise<[pay: number, risk: number]> {
  const play = await newGame({ slot: 1, day: 4, hour: 7 });
  play.game.mgrGuide.forceFinishGuide(GUIDE.breakfast);
  for (let id = 1; id <= recipes; id++) play.game.mgrBreakfast.unlockMenu(id);
  const { price } = play.game.mgrBreakfast.missingMaterials();
  let pay = 0;
  for (let i = 0; i < MORNINGS; i++) pay += await sellBreakfast(play, hands);
  // For example, 720 元 from 8 mornings of 3 hours gives 720 / 8 / 3 = 30.
  return [pay / MORNINGS / HOURS, price];
}

it.each([
  { who: 'a beginner', recipes: 3, pays: 30 },
  { who: 'who has learned all recipes', recipes: 12, pays: 95 },
])(
  '$who earns the usual hourly wage of the town, and more by planning ahead',
  async ({ recipes, pays }) => {
    const [[steady], [clever]] = [await anHour(recipes, steadyHands), await anHour(recipes, cleverHands)];
    expect(steady / pays).toBeGreaterThan(0.8);
    expect(steady / pays).toBeLessThan(1.2);
    expect(clever / steady).toBeGreaterThan(1.15);
  },
  180_000,
);

it('a slow and wasteful beginner still earns a wage, and risks little', async () => {
  const [pay, risk] = await anHour(3, newHands);
  expect(pay).toBeGreaterThan(18);
  expect(risk).toBeLessThan(HOURS * 20);
}, 120_000);
