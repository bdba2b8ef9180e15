import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { StallSeller } from '../../../test/StallSeller';

const HOURS = 4;
const AFTERNOONS = 10;
const FRAME = 1 / 10;

/** What an afternoon brings beyond the wholesale price of what was sold. */
async function afternoon(play: Play, purse: number): Promise<number> {
  const { mgrGameTimer, mgrStall, mgrBag } = play.game;
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 12 * 3600);
  for (const id of mgrStall.getBuyedItemIds()) mgrBag.addItemAmount(id, -mgrBag.getItemAmount(id), '');
  mgrStall.refreshAllNormalGoods();
  const paid = new Map<number, number>();
  let left = purse;
  // The cheapest first: a full table sells more than a dear one.
  for (const { itemId, price, discount, amount } of [...mgrStall.getNormalGoods()].sort((a, b) => a.price - b.price)) {
    const pieces = Math.min(amount, Math.floor(left / (price * discount)));
    if (pieces < 1) continue;
    left -= pieces * price * discount;
    paid.set(itemId, price * discount);
    mgrBag.addItemAmount(itemId, pieces, '', true, price);
  }
  const worth = () => play.gold + [...paid].reduce((sum, [id, price]) => sum + price * mgrBag.getItemAmount(id), 0);
  const before = worth();
  await play.open('vStallDialog');
  const stall = play.view('vStallDialog');
  stall.nodeBag.active = false;
  const seller = new StallSeller(play, stall);
  for (let time = 0; time < 60 * HOURS; time += FRAME) {
    if (play.shows('vStallUpgradeDialog')) await play.tap('vStallUpgradeDialog/buttonOk');
    seller.work(FRAME);
    await play.live({ seconds: FRAME });
  }
  const profit = worth() - before;
  play.closeAll();
  return profit;
}

it.each([
  { who: 'a beginner', title: 1, shop: 1, purse: 350, anHour: 30 },
  { who: 'the king of the pavement', title: 10, shop: 10, purse: 5000, anHour: 120 },
])(
  '$who earns what the town pays for his hours',
  async ({ title, shop, purse, anHour }) => {
    const play = await newGame({ slot: 1, day: 4, hour: 12 });
    const { mgrGuide, mgrAd, mgrStall } = play.game;
    mgrGuide.forceFinishGuide(GUIDE.stall);
    mgrAd.AD_VIDEO_VALID_COUNT = 0;
    let profit = 0;
    for (let i = 0; i < AFTERNOONS; i++) {
      Object.assign((mgrStall as unknown as { record: object }).record, { stallTitleLevel: title, level: shop });
      profit += await afternoon(play, purse);
    }
    // Ten afternoons leave a lot to chance.
    expect(profit / AFTERNOONS / HOURS / anHour).toBeGreaterThan(0.7);
    expect(profit / AFTERNOONS / HOURS / anHour).toBeLessThan(1.4);
  },
  90_000,
);
