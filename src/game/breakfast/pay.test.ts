import { expect, it } from 'vitest';
import { offers } from '#content/goods/offers';
import { GUIDE } from '@/cfgIds';
import { newGame } from '@/headless';
import { sellBreakfast } from '../../../test/SteadyCook';

const HOURS = 3;
const MORNINGS = 8;

it.each([
  { who: 'a beginner', recipes: 3, offer: { drinks: [1], buns: [2], skewers: [3], meats: [1007] }, anHour: 30 },
  {
    who: 'who has learned all recipes',
    recipes: 12,
    offer: { drinks: [10], buns: [11], skewers: [12], meats: [1007, 110_014_150, 110_014_160] },
    anHour: 95,
  },
])(
  '$who earns what the town pays for his hours, and more by thinking ahead',
  async ({ recipes, offer, anHour }) => {
    const play = await newGame({ slot: 1, day: 4, hour: 7 });
    play.game.mgrGuide.forceFinishGuide(GUIDE.breakfast);
    for (let id = 1; id <= recipes; id++) play.game.mgrBreakfast.unlockMenu(id);
    let steady = 0;
    let clever = 0;
    for (let i = 0; i < MORNINGS; i++) {
      steady += (await sellBreakfast(play, offer, false)) / MORNINGS;
      clever += (await sellBreakfast(play, offer, true)) / MORNINGS;
    }
    expect(steady / HOURS / anHour).toBeGreaterThan(0.8);
    expect(steady / HOURS / anHour).toBeLessThan(1.2);
    expect(clever / steady).toBeGreaterThan(1.15);
  },
  180_000,
);

/** Seconds that somebody new looks before he does the next thing. */
const LOOKS = 1.5;
it('the door promises no more than a first morning brings', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 7 });
  const { mgrBreakfast, mgrGuide, mgrOptions } = play.game;
  const [least] = mgrOptions.tellHour(play.table('fix_NPC_option_db')[offers.stall!.id]!).match(/\d+/g)!.map(Number);
  mgrGuide.forceFinishGuide(GUIDE.breakfast);
  for (const id of [1, 2, 3]) mgrBreakfast.unlockMenu(id);
  let pay = 0;
  for (let i = 0; i < MORNINGS; i++)
    pay += (await sellBreakfast(play, { drinks: [1], buns: [2], skewers: [3], meats: [1007] }, false, LOOKS)) / MORNINGS;
  expect(pay / HOURS / least!).toBeGreaterThan(0.8);
  expect(pay / HOURS / least!).toBeLessThan(1.3);
}, 60_000);
