import { expect, it } from 'vitest';
import type { Goods } from '@/game/onlineShop/catalogue';
import { newGame, type Play } from '@/headless';
import { type Offer, StallSeller } from '../../../test/StallSeller';
import type { vStallDialog } from './views/vStallDialog';

const GOLD = 2;
const GUIDE = 107;
const HOURS = 4;
const AFTERNOONS = 5;
const FRAME = 1 / 10;

type Asks = (offer: Offer) => boolean;

/** What an afternoon brings beyond the wholesale price of what was sold. */
async function afternoon(play: Play, page: readonly Goods[], purse: number, asksMore: Asks): Promise<number> {
  const { mgrGameTimer, mgrStall, mgrBag } = play.game;
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 12 * 3600);
  for (const id of mgrStall.getBuyedItemIds()) mgrBag.addItemAmount(id, -mgrBag.getItemAmount(id), '');
  const paid = new Map<number, number>();
  let left = purse;
  // The cheapest first: a full table sells more than a dear one.
  for (const { itemId, price, discount, amount } of [...page].sort((a, b) => a.price - b.price)) {
    const pieces = Math.min(amount, Math.floor(left / (price * discount)));
    if (pieces < 1) continue;
    left -= pieces * price * discount;
    paid.set(itemId, price * discount);
    mgrBag.addItemAmount(itemId, pieces, '', true, price);
  }
  const worth = () => mgrBag.getItemAmount(GOLD) + [...paid].reduce((sum, [id, price]) => sum + price * mgrBag.getItemAmount(id), 0);
  const before = worth();
  await play.open('vStallDialog');
  const stall = Reflect.get(globalThis, 'vStallDialog') as vStallDialog;
  stall.nodeBag.active = false;
  const seller = new StallSeller(play, stall, asksMore);
  for (let time = 0; time < 60 * HOURS; time += FRAME) {
    if (play.shows('vStallUpgradeDialog')) await play.tap('vStallUpgradeDialog/buttonOk');
    seller.work(FRAME);
    await play.live({ seconds: FRAME });
  }
  const profit = worth() - before;
  play.closeAll();
  return profit;
}

const takesIt: Asks = () => false;
const asksAlways: Asks = () => true;
/** Reads the cardboard and knows the people: asks while there is little to lose. */
const knows: Asks = ({ price, cost, round, gladly }) => {
  const chance = Math.min(1, 0.9 * gladly * (1 - (2 * (price - cost)) / price));
  return round < 3 && chance * Math.max(3, 0.22 * price) > (1 - chance) * 0.6 * (price - cost);
};

it.each([
  { who: 'a beginner', title: 1, shop: 1, purse: 350, anHour: 30 },
  { who: 'the king of the pavement', title: 10, shop: 10, purse: 5000, anHour: 120 },
])(
  '$who earns what the town pays for his hours, more by reading the cardboard, and less by asking blindly',
  async ({ title, shop, purse, anHour }) => {
    const play = await newGame({ slot: 1, day: 4, hour: 12 });
    const { mgrGuide, mgrAd, mgrStall } = play.game;
    mgrGuide.forceFinishGuide(GUIDE);
    mgrAd.AD_VIDEO_VALID_COUNT = 0;
    const setTitle = () => Object.assign((mgrStall as unknown as { record: object }).record, { stallTitleLevel: title, level: shop });
    setTitle();
    // All three sell the same things.
    const pages = Array.from({ length: AFTERNOONS }, () => {
      mgrStall.refreshAllNormalGoods();
      return mgrStall.getNormalGoods();
    });
    const mean = async (asksMore: Asks) => {
      let sum = 0;
      for (const page of pages) {
        setTitle();
        sum += await afternoon(play, page, purse, asksMore);
      }
      return sum / AFTERNOONS / HOURS;
    };
    const [steady, clever, blind] = [await mean(takesIt), await mean(knows), await mean(asksAlways)];
    console.log(steady, clever, blind);
    expect(steady / anHour).toBeGreaterThan(0.8);
    expect(steady / anHour).toBeLessThan(1.2);
    expect(clever / steady).toBeGreaterThan(1.15);
    expect(blind / clever).toBeLessThan(0.85);
  },
  90_000,
);
