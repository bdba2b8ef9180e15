import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { SteadyCook } from '../../../test/SteadyCook';

const HOURS = 3;
const MORNINGS = 8;
const FRAME = 1 / 20;
/** Seconds of a morning, and some more. */
const PATIENCE = 300;
const USUAL = 20;

interface Offer {
  drinks: number[];
  buns: number[];
  skewers: number[];
  meats: number[];
}

/** What is left when all materials are paid. One who thinks ahead asks for more, most of all when the street is full. */
async function morning(play: Play, { drinks, buns, skewers, meats }: Offer, bAhead: boolean): Promise<number> {
  const { mgrGameTimer, mgrBreakfast, mgrBag } = play.game;
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 7 * 3600);
  mgrBag.addItemAmount(2, 1000, '');
  mgrBreakfast.stockUp();
  const atPrice = (priceIncrease: number) => ({ priceIncrease, buyRatio: mgrBreakfast.getBuyRatio(priceIncrease) });
  const selectedFoodInfo = { 1: drinks, 2: buns, 4: skewers };
  await play.open('vBreakfastStandDialog', { selectedFoodInfo, selectedMeatIds: meats, ...atPrice(USUAL) });
  const stall = play.view('vBreakfastStandDialog');
  const cook = new SteadyCook(stall, bAhead);
  for (let time = 0; !play.shows('vPromptDialog'); time += FRAME) {
    if (time > PATIENCE) throw new Error('the morning does not end');
    cook.work(FRAME);
    if (bAhead) Object.assign(stall, atPrice(stall.guests.getUnusedPos().length <= 2 ? 60 : 40));
    await play.live({ seconds: FRAME });
  }
  const profit = mgrBreakfast.salesVolume - mgrBreakfast.totalBid;
  play.closeAll();
  return profit;
}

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
      steady += (await morning(play, offer, false)) / MORNINGS;
      clever += (await morning(play, offer, true)) / MORNINGS;
    }
    expect(steady / HOURS / anHour).toBeGreaterThan(0.8);
    expect(steady / HOURS / anHour).toBeLessThan(1.2);
    expect(clever / steady).toBeGreaterThan(1.15);
  },
  180_000,
);
