/*
 * Tests the bag against the game's real managers, with small config tables and a save that starts
 * empty for each test. Items mostly enter and leave through `mgrBag`, and the results are read
 * from `mgrItems`, the warehouse or the saved data. The long random test keeps its own count of
 * what the player should own and compares it after each step. The others each fix one rule, such
 * as rounding, spoiling, wear or the takeover of old saves.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { ITEM_REASON_DB_ID, PAID_FOR } from '@/cfgIds';
import { gameInPieces } from '@/headless';
import type { ItemStack } from '@/world/items/ItemStack';
import { ItemConst } from '@/zvframework/ItemConst';

const { game, cfg, engine, Node, MsgHandler } = gameInPieces();
vi.spyOn(console, 'warn').mockImplementation(() => {});
const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
engine.start();
game.mgrDirector.openRoots();
/**
 * Dialogs are only counted, not built: the test of spoiled food needs to know whether one was
 * opened.
 */
const opens = vi.spyOn(game.mgrDirector, 'openDialog').mockImplementation(() => new Node() as never);

const GOLD = ItemConst.ITEM_ID_GOLD;
const [BUN, HOE, FISH, JADE, CAP] = [31, 32, 33, 34, 35] as const;
const items = { [GOLD]: 3, [BUN]: 2, [HOE]: 2, [FISH]: ItemConst.ITEM_FLAG_FISH, [JADE]: ItemConst.ITEM_FLAG_JADEITE, [CAP]: 2 };
/**
 * Takes the ids as an argument so that a test can leave items out, as if the game didn't know
 * them. Only the hoe has a durability, and only the cap is given to a new role.
 */
const tables = (ids: readonly number[]) => ({
  item_template_db: Object.fromEntries(
    ids.map((id) => [id, { id, name: `物品${id}`, flag: items[id as keyof typeof items], ...(id === CAP && { defaultAmount: 1 }) }]),
  ),
  item_durability_db: { [HOE]: { id: HOE, durability: 100 } },
  fish_db: { [FISH]: { id: FISH, bFish: true, weightRange: [1, 2] } },
});

const { mgrItems, mgrBag, mgrRecord, mgrGameTimer, mgrWarehouse2 } = game;
const { QUALITY_GUARANTEE_FIRST } = mgrBag.ITEM_DEDUCTION_TYPE;

/** Restarts the page, so that only saved data is left. */
function reload(): void {
  // The trip through JSON drops all references to objects in memory, so a manager can't pass a
  // test with data that it never saved.
  mgrRecord.replaceRolePart(1, JSON.parse(JSON.stringify(mgrRecord.rolePart(1))));
  game.mgrGameRole.loadRoleManagers();
}
const stacks = (id: number) => mgrItems.getItems(id).map(({ amount, param }: ItemStack) => ({ amount, ...param }));

beforeEach(() => {
  // The tables and the empty save must be in place before the managers load, because loading
  // already hands out the first items. Day 5 is the date that later tests count from.
  cfg.setAllDbs(tables(Object.keys(items).map(Number)));
  mgrRecord.replaceRolePart(1, {});
  mgrGameTimer.loadedRoleId = 1;
  mgrGameTimer.setDayAndTime(5, 25_200);
  game.mgrGameRole.loadRoleManagers();
  errors.mockClear();
});

// A debt doesn't stop a payment of 0, while a negative price or `NaN` is refused and leaves the
// purse as it was.
it.each([
  { gold: 10, price: 10, paid: true, left: 0 },
  { gold: 10, price: 10.1, paid: false, left: 10 },
  { gold: -5, price: 0, paid: true, left: -5 },
  { gold: 10, price: -1, paid: false, left: 10 },
  { gold: 10, price: Number.NaN, paid: false, left: 10 },
])('pays $price 元 out of a purse with $gold 元 only if there is enough', ({ gold, price, paid, left }) => {
  mgrBag.addItemAmount(GOLD, 10, '');
  // Brings the purse to the wanted sum: for −5 it charges 15 out of 10. Unlike `pay`, `charge` may
  // go below zero.
  mgrBag.charge(10 - gold);
  expect([mgrBag.pay(price), mgrBag.gold]).toEqual([paid, left]);
  mgrBag.charge(20);
  expect(mgrBag.gold).toBe(left - 20);
});

it('random operations never create or lose an item or money', () => {
  // A fixed seed makes each run take the same steps, so a failure can be repeated. The products
  // stay far below 2^53 and are therefore exact.
  let seed = 7;
  const random = (n: number) => {
    seed = (seed * 48_271) % 2_147_483_647;
    return seed % n;
  };
  const count: Record<number, number> = { [GOLD]: 0, [BUN]: 0, [HOE]: 0 };
  const change = (id: number, amount: number) => {
    // Rounded to cents like the purse itself, or the expected sum would drift away by fractions.
    count[id] = Math.round((count[id]! + amount) * 100) / 100;
  };
  const deeds = [
    () => {
      const price = (1 + random(50)) / 10;
      mgrBag.addItemAmount(GOLD, price, ITEM_REASON_DB_ID.cureOfWorker);
      change(GOLD, price);
    },
    () => {
      const price = 0.7;
      if (mgrBag.getItemAmount(GOLD) < price) return;
      mgrBag.addItemAmount(GOLD, -price, ITEM_REASON_DB_ID.delivery);
      mgrBag.addItemAmount(BUN, 2, ITEM_REASON_DB_ID.delivery, false, { price, made: mgrGameTimer.getCurDayIndex(), keeps: 1 + random(4) });
      change(GOLD, -price);
      change(BUN, 2);
    },
    () => {
      mgrBag.addItemAmount(HOE, 3, '');
      change(HOE, 3);
    },
    () => {
      const id = [BUN, HOE][random(2)]!;
      // This is 0 if the bag has none, and such a call must change nothing.
      const some = Math.min(mgrBag.getItemAmount(id), 1 + random(4));
      mgrBag.addItemAmount(id, -some, '', false, {}, [0, QUALITY_GUARANTEE_FIRST][random(2)]);
      change(id, -some);
    },
    // Moves things into the warehouse and back, with all their properties.
    () => {
      const id = [BUN, HOE][random(2)]!;
      mgrWarehouse2.moveItemFromBagTowarehouse(id, Math.min(mgrBag.getItemAmount(id), 1 + random(5)));
    },
    () => {
      const id = [BUN, HOE][random(2)]!;
      mgrWarehouse2.moveItemFromWarehouseToBag(id, Math.min(mgrWarehouse2.getItemAmount(id), 1 + random(5)));
    },
    () => {
      // A hoe goes from 100 to 60, 20 and −20, so it breaks at the third use. Without a hoe the
      // result is undefined, and the 1 stands for "nothing broke".
      if ((mgrItems.subDurability(HOE, 40)?.param?.durability ?? 1) <= 0) change(HOE, -1);
    },
    () => {
      // The 0 is only a placeholder, since `setItemParamValue` puts a new number in its place.
      if (mgrItems.setItemParamValue(HOE, mgrItems.getItemData(HOE)?.param, ['uuid'], [0])) expect(mgrItems.newUUId()).toBeGreaterThan(0);
    },
    () => {
      mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 25_200);
      // Collected before the clearing, which removes these stacks. A bun made on day 5 that keeps
      // 1 day is still good on day 6 and counts as spoilt on day 7. Each bun of this test is
      // bought with both dates, so `param` is there.
      const spoilt = [mgrItems, mgrWarehouse2]
        .flatMap((store) => store.getItems(BUN))
        .filter(({ param }) => param!.dateOfManufacture! + param!.quatilyGuaranteeDuration! < mgrGameTimer.getCurDayIndex());
      mgrItems.clearOverdueItem();
      mgrWarehouse2.clearOverdueItem();
      change(BUN, -spoilt.reduce((sum, { amount }) => sum + amount, 0));
    },
    reload,
  ];
  for (let step = 0; step < 4_000; step++) {
    deeds[random(deeds.length)]!();
    // Includes the warehouse, so moving things there and back must leave the sums alone.
    expect(Object.fromEntries([GOLD, BUN, HOE].map((id) => [id, mgrItems.getItemAmountIncludeWarehouse(id)]))).toEqual(count);
    // The list of items shows exactly the amounts that can be sold.
    for (const store of [mgrItems, mgrWarehouse2])
      for (const { itemId, amount } of store.getAllItems()) expect(amount).toBe(store.getItemAmount(itemId));
  }
});

it.each([
  { what: 'an unknown thing', id: 999, amount: 1 },
  { what: 'a wrong sum', id: GOLD, amount: Number.NaN },
  { what: 'nothing', id: GOLD, amount: 0 },
  { what: 'a jade that is like no other', id: JADE, amount: 1 },
])('adding $what changes nothing', ({ id, amount }) => {
  mgrBag.addItemAmount(GOLD, 10, '');
  // The whole save is compared as text, so that even an empty list of stacks left behind for the
  // item would show.
  const before = JSON.stringify(mgrRecord.rolePart(1));
  const heard = vi.fn();
  MsgHandler.registerListeners(heard, { MSG_ITEM_AMOUNT_CHANGED: heard });
  mgrBag.addItemAmount(id, amount, '');
  // Removed before the checks, so that a failed check leaves no listener for the next tests.
  MsgHandler.removeListeners(heard);
  expect(heard).not.toHaveBeenCalled();
  expect(JSON.stringify(mgrRecord.rolePart(1))).toBe(before);
});

it('counts cents exactly', () => {
  // Plain addition would give 2.0999999999999996.
  for (let i = 0; i < 3; i++) mgrBag.addItemAmount(GOLD, 0.7, '');
  expect(mgrBag.getItemAmount(GOLD)).toBe(2.1);
});

it("all counters hear of money changes that aren't silent, and the host gets no reason that only the player's book uses", () => {
  const rebate = vi.spyOn(game.mgrNewYear2024, 'getRebateDragonCloud');
  const income = vi.spyOn(game.mgrHouseBuy, 'addDailyIncome');
  const statistic = vi.spyOn(game.mgrSdk, 'statisOnAddItemAmount');
  mgrBag.addItemAmount(GOLD, 10, '', true);
  expect(income).not.toHaveBeenCalled();
  mgrBag.addItemAmount(GOLD, 10, PAID_FOR.waiter);
  mgrBag.addItemAmount(GOLD, 10, ITEM_REASON_DB_ID.withdrawal);
  // The waiter's reason reaches only the player's book, so the statistics skip that payment. The
  // withdrawal is no rebate but is in the statistics, where the 5 is the day in a life without
  // restarts.
  expect({ rebate: rebate.mock.calls, income: income.mock.calls, statistic: statistic.mock.calls }).toEqual({
    rebate: [[10]],
    income: [
      [10, PAID_FOR.waiter],
      [10, ITEM_REASON_DB_ID.withdrawal],
    ],
    statistic: [[5, 10, ITEM_REASON_DB_ID.withdrawal]],
  });
});

it('takes the food first that spoils first', () => {
  mgrBag.addItemAmount(BUN, 1, '');
  mgrBag.addItemAmount(BUN, 2, '', false, { made: 5, keeps: 4 });
  mgrBag.addItemAmount(BUN, 2, '', false, { made: 5, keeps: 1 });
  mgrBag.addItemAmount(BUN, -3, '', false, {}, QUALITY_GUARANTEE_FIRST);
  // Three buns are taken: both that keep until day 6, then one of those that keep until day 9. The
  // bun without a date comes last.
  expect(stacks(BUN)).toEqual([{ amount: 1 }, { amount: 1, dateOfManufacture: 5, quatilyGuaranteeDuration: 4 }]);
});

it('use wears down one hoe, not all of them', () => {
  mgrBag.addItemAmount(HOE, 3, '');
  mgrItems.subDurability(HOE, 10);
  mgrItems.subDurability(HOE, 10);
  // Both uses hit the same hoe, 100 − 10 − 10 = 80, which was split off from the stack and put
  // before it.
  expect(stacks(HOE)).toEqual([
    { amount: 1, durability: 80 },
    { amount: 2, durability: 100 },
  ]);
  expect(mgrItems.subDurability(HOE, 80)?.param?.durability).toBe(0);
  expect(stacks(HOE)).toEqual([{ amount: 2, durability: 100 }]);
});

it('food stays in the bag through its last day, after a warning the day before', () => {
  const SOON = `背包中有物品快要过期了哦：${cfg.get_item_template_db(BUN)!.name}`;
  mgrBag.addItemAmount(BUN, 2, '', false, { price: 1, made: 5, keeps: 3 });
  const says = vi.spyOn(game.mgrTip, 'showMsgTip');
  opens.mockClear();
  // Made on day 5 and good for 3 days, the buns have their last day on day 8. The warning comes on
  // days 7 and 8, the dialog on day 9.
  const mornings = [6, 7, 8, 9].map((day) => {
    mgrGameTimer.setDayAndTime(day, 25_200);
    mgrItems.clearOverdueItem();
    // `splice(0)` also empties the lists of calls, so each morning shows only its own.
    return [says.mock.calls.splice(0).flat().join(), opens.mock.calls.splice(0).length, mgrBag.getItemAmount(BUN)];
  });
  expect(mornings).toEqual([
    ['', 0, 2],
    [SOON, 0, 2],
    [SOON, 0, 2],
    ['', 1, 0],
  ]);
});

it('a fish gets a weight and the number of days that it keeps', () => {
  mgrBag.addItemAmount(FISH, 2, ITEM_REASON_DB_ID.delivery);
  // The row names no number of days, so the default of 7 applies. `closeTo(1.5, 0)` accepts less
  // than 0.5 of difference, which covers the weights between 1 and 2.
  expect(stacks(FISH)).toEqual([{ amount: 2, dateOfManufacture: 5, quatilyGuaranteeDuration: 7, weight: expect.closeTo(1.5, 0) }]);
});

it('takes over an old bag once, and adds the items that a role begins with', () => {
  const bun = { amount: 2, price: 0.7, dateOfManufacture: -1, quatilyGuaranteeDuration: -1 };
  mgrRecord.replaceRolePart(1, {});
  mgrGameTimer.setData('mgrBag', { itemData_general: { [BUN]: [bun, bun], 999: [bun] } });
  reload();
  // The second start must not take over the old bag again, or there would be 8 buns.
  reload();
  // The two old stacks become one because their fields are equal once each −1 is dropped. Item 999
  // has no row and is skipped.
  expect([stacks(BUN), stacks(CAP)]).toEqual([[{ amount: 4, price: 0.7 }], [{ amount: 1 }]]);
});

it("items that an older version doesn't know come back with the next version", () => {
  mgrBag.addItemAmount(BUN, 2, '');
  // Only gold has a row now, so the buns must wait in the save without being counted.
  cfg.setAllDbs(tables([GOLD]));
  reload();
  expect(mgrBag.getItemAmount(BUN)).toBe(0);
  cfg.setAllDbs(tables([GOLD, BUN]));
  reload();
  expect(mgrBag.getItemAmount(BUN)).toBe(2);
});
