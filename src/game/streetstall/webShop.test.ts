import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';
import { mornings } from '../../../test/sameMorning';

const [WEEK, DAY] = [112_000_002, 112_000_003];
const [BEAR, SOCKS] = [104_002_103, 201];
/** `vipId` of the privilege that makes goods bring more. */
const SELLER = 2;
let play: Play;

const shop = () => play.game.mgrStallOnline;
const held = (id: number): number => play.game.mgrBag.getItemAmount(id);
const give = (id: number, amount: number, price = 0) => play.game.mgrBag.addItemAmount(id, amount, '', false, { price });
const counts = () => [0, 1, 2].map((id) => shop().getGridInfo(id)!.count);
const hoursLeft = () => (shop().getRentOverTime() - play.game.mgrGameTimer.getCurTime()) / HOUR;
/** Lets enough time pass for one attempt to sell on each grid. `chance`: the number that is drawn for it, 0 to 1. */
async function customers(chance: number): Promise<void> {
  play.machine.force(...Array.from({ length: 300 }, () => chance));
  await play.pass({ hours: 6.5 });
  await play.live({ seconds: 1.2 });
}

/** Drags the first good in the bag to the first grid. */
async function pullFirst(): Promise<void> {
  await play.step(0.5);
  const view = play.view('vStallOnlineDialog');
  const at = (list: 'nodeBagList' | 'nodeGridList') => view[list].getActiveCellsByFilter(({ index }: { index: number }) => index === 0)[0]!.toWorld();
  const [from, to] = [at('nodeBagList'), at('nodeGridList')];
  await play.drag(from, { x: to.x - from.x, y: to.y - from.y });
}

const begin = mornings({ slot: 1, day: 6, hour: 8, gold: 100 });
beforeEach(async () => {
  play = await begin();
  play.closeAll();
});

it('leases add up, and are used as soon as they come into the bag', () => {
  give(DAY, 1);
  give(WEEK, 2);
  expect({ renting: shop().isRenting(), day: held(DAY), week: held(WEEK), hoursLeft: Math.round(hoursLeft()) }).toEqual({
    renting: true,
    day: 0,
    week: 0,
    hoursLeft: 24 + 2 * 168,
  });
});

it('goods are dragged onto a grid, sold, and paid once', async () => {
  give(DAY, 1);
  give(BEAR, 5, 26);
  await play.open('vStallOnlineDialog');
  await pullFirst();
  expect([counts()[0], held(BEAR)]).toEqual([3, 5]);
  await customers(0);
  const income = 3 * shop().getItemSellPrice(BEAR);
  expect({ bear: held(BEAR), gold: play.gold, income: shop().getGridInfo(0)!.income }).toEqual({ bear: 2, gold: 100, income });
  await play.tap('vStallOnlineDialog/buttonOneKeyOff');
  await play.tap('vStallOnlineDialog/buttonOneKeyOff');
  expect([play.gold, shop().getGridInfo(0)!.itemId]).toEqual([100 + income, 0]);
});

it("the player's own guitar is not offered for sale", async () => {
  const GUITAR = 104_002_407;
  for (const id of [BEAR, GUITAR]) give(id, 1);
  await play.open('vStallOnlineDialog');
  await play.step(0.5);
  expect(
    play.view('vStallOnlineDialog').nodeBagList.getActiveCellsByFilter(() => true),
    'the bear alone',
  ).toHaveLength(1);
});

it.each([
  { what: 'a bear', quality: 3, lies: 1 },
  { what: 'a treasure, which nobody buys unseen', quality: 4, lies: 0 },
])('whether the online shop sells $what', async ({ quality, lies }) => {
  play.changeRow('stall_item_db', BEAR, { quality });
  give(DAY, 1);
  give(BEAR, 1);
  await play.open('vStallOnlineDialog');
  await pullFirst();
  expect({ lies: counts()[0], told: play.tips.includes('这么贵的，人家要当面看。拿到街上摆摊卖吧') }).toEqual({ lies, told: lies === 0 });
});

it('goods on sale are never more than the bag holds', () => {
  give(DAY, 1);
  give(BEAR, 5);
  for (const grid of [0, 1, 2]) shop().doUpGrid(grid, BEAR);
  expect(counts()).toEqual([3, 2, 0]);
  play.game.mgrBag.addItemAmount(BEAR, -1, '');
  expect(counts()).toEqual([3, 1, 0]);
  // Things in the warehouse do not count.
  play.game.mgrWarehouse2.moveItemFromBagTowarehouse(BEAR, 2);
  expect(counts()).toEqual([2, 0, 0]);
  // This change of the bag isn't reported, but the next sale counts what is there.
  play.game.mgrBag.addItemAmount(BEAR, -1, '', true);
  shop().doOneKeySellAll();
  expect({ bear: held(BEAR), income: shop().doOffGrid(0), gold: play.gold }).toEqual({
    bear: 0,
    income: shop().getItemSellPrice(BEAR),
    gold: 100 + shop().getItemSellPrice(BEAR),
  });
});

it.each([
  { how: 'in the town', bKilled: false },
  { how: 'after the game was killed', bKilled: true },
])('the end of the lease pays what was sold, once, and leaves the rest: $how', async ({ bKilled }) => {
  give(DAY, 1);
  give(BEAR, 2);
  give(SOCKS, 2);
  shop().doUpGrid(0, BEAR);
  shop().doOneKeySellAll();
  shop().doUpGrid(1, SOCKS);
  const { mgrGameTimer, mgrRecord } = play.game;
  mgrGameTimer.setDayAndTime(7, 9 * HOUR);
  await play.live({ seconds: 1.2 });
  expect({ renting: shop().isRenting(), counts: counts(), socks: held(SOCKS), gold: play.gold }).toEqual({
    renting: false,
    counts: [0, 0, 0],
    socks: 2,
    gold: 100,
  });
  if (bKilled) {
    mgrRecord.forceRecord();
    play = await newGame({ storage: play.machine.storage });
    await play.tap('buttonContinue1');
    await play.appears('vHud', 60);
  }
  play.closeAll();
  shop().tryTipRentOver();
  await play.appears('vStallOnlineRentOverDialog');
  await play.tap('vStallOnlineRentOverDialog/buttonOk');
  shop().doTipRentOver();
  expect(play.gold).toBe(100 + 2 * shop().getItemSellPrice(BEAR));
});

it('a grid of the online shop earns 14 to 66 元 a day', async () => {
  const [DAYS, COST] = [40, 26];
  give(WEEK, 8);
  let profit = 0;
  for (let day = 7; day < 7 + DAYS; day++) {
    for (let hour = 7; hour < 21; hour++) {
      play.game.mgrGameTimer.setDayAndTime(day, hour * HOUR);
      const { income, count } = shop().getGridInfo(0)!;
      // The player looks in twice a day.
      if (hour % 12 === 8 && (income > 0 || count === 0)) {
        profit += shop().doOffGrid(0) - (income > 0 ? COST * count : 0);
        give(BEAR, 3 - held(BEAR), COST);
        shop().doUpGrid(0, BEAR);
      }
      await play.live({ seconds: 1.1 });
    }
  }
  expect(profit / DAYS).toBeGreaterThan(14);
  expect(profit / DAYS).toBeLessThan(66);
});

it('the sums on sold goods and at the end of the lease are what is paid, also with privileges', async () => {
  for (let level = 0; level < 5; level++) play.game.mgrGameVip.levelUp(SELLER);
  give(DAY, 1);
  give(BEAR, 6);
  for (const grid of [0, 1]) shop().doUpGrid(grid, BEAR);
  shop().doOneKeySellAll();
  await play.open('vStallOnlineDialog');
  await play.step(0.5);
  const written = play.texts().find((text) => text.startsWith('收益：'))!;
  const sum = Number(written.replace('收益：', ''));
  expect(sum).toBeGreaterThan(3 * shop().getItemSellPrice(BEAR));
  shop().doOffGrid(0);
  expect(play.gold - 100).toBe(sum);
  play.closeAll();
  play.game.mgrGameTimer.setDayAndTime(7, 9 * HOUR);
  await play.live({ seconds: 1.2 });
  await play.open('vStallOnlineRentOverDialog');
  expect(play.view('vStallOnlineRentOverDialog').labelIncome.string).toBe(String(sum));
  shop().doTipRentOver();
  expect(play.gold - 100).toBe(2 * sum);
});

it('the chance of a sale depends on the cost of the pieces handed over, not of the oldest ones', async () => {
  give(DAY, 1);
  give(BEAR, 5, 60);
  give(BEAR, 5, 0);
  shop().doUpGrid(0, BEAR);
  // Free goods sell slowly, and goods that have cost too much would sell at once.
  await customers(0.4);
  expect([held(BEAR), shop().getGridInfo(0)!.income]).toEqual([10, 0]);
});
