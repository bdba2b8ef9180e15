/*
 * Simulates weeks of shopkeeping in the district and checks that the income stays within its
 * intended limits. Each test describes one or more streets as plans, and `aDay` plays them in a
 * headless game and returns their average daily income. The tests then compare that figure with
 * another street's, with the pay for work or with the promise in the building dialog. A simulated
 * day collects the tills and restocks first, then lets time pass, and builds last. Most limits are
 * ratios, so they hold while prices change together.
 */
import { expect, it } from 'vitest';
import { levelsOf, shops, tellIncome } from '#content/goods/district';
import { goodsRows } from '#content/goods/districtGoods';
import { newGame } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';

const GOLD = 2;
/**
 * Each simulated day begins at 7:00, when the tills are emptied and the shelves filled.
 */
const START = 7 * HOUR;
const DAYS = 30;
const [WONTON, DESSERT, KITE, PHOTO, BEAR, HORSES] = [1, 2, 3, 4, 5, 6];
const [PLANTER, BENCH, LAMP] = [115001001, 115001004, 115001006];
/** `WORK`: 元 that a diligent player earns a day at this time. `SAVED`: 元 left in the evening. */
const [WORK, SAVED] = [1900, 1300];
/** Game minutes that the player walks before each job and meal, four hours a day. The remaining hours are skipped. */
const WALKS = [15, 62, 33, 47, 55, 28];
/**
 * The hours simulated per day, 7:00 to 21:00. The walks must fit into these 840 minutes, or the
 * skipped time turns negative.
 */
const DAY = 14 * HOUR;

/**
 * The order matters for shops: they are built from first to last. Without `lv` a shop has level 1.
 */
type Plan = readonly (readonly [id: number, areaId: number, col: number, row: number, lv?: number])[];
interface Street {
  shops: Plan;
  ornaments: Plan;
  /** `purse`: 元 at the beginning. `saved`: 元 saved each evening. Each shop is built as soon as it can be paid. */
  purse: number;
  saved: number;
}

/** Returns 元 a day that a street earns in its first month, less the cost of its goods. With more `days` only the last ten count. */
async function aDay({ shops: plan, ornaments, purse, saved }: Street, days = DAYS, walks: readonly number[] = WALKS): Promise<number> {
  // In seconds, while `walks` is in minutes. `WALKS` adds up to 240 minutes, so 50,400 − 14,400 =
  // 36,000 seconds are skipped, 6,000 after each of the six walks. `reduce` has no initial value,
  // so an empty `walks` would throw.
  const skipped = DAY - 60 * walks.reduce((all, minutes) => all + minutes);
  const { game } = await newGame({ slot: 1, day: 60, hour: 7, gold: purse });
  const { mgrMapBuild: street, mgrBag, mgrGameTimer, mgrTip } = game;
  Object.assign(mgrTip, { showMsgTip: () => {} });
  const gold = () => mgrBag.getItemAmount(GOLD);
  // Ornaments come free and stand before the first day, so they never touch the purse or the
  // measured income.
  for (const [id, areaId, col, row] of ornaments) {
    mgrBag.addItemAmount(id, 1, '');
    street.tryDoCreateDecorate(areaId, col, row, id);
  }
  const wanted = [...plan];
  const uids: number[] = [];
  const build = () => {
    // Builds in the order of the plan and stops at the first shop that is too dear, even if a
    // later one could be paid. The purse is therefore saved up for that shop.
    for (let next = wanted[0]; next; next = wanted[0]) {
      const [buildId, areaId, col, row, lv = 1] = next;
      const { cost } = shops.find(({ id }) => id === buildId)!;
      if (gold() < cost) return;
      mgrBag.addItemAmount(GOLD, -cost, '');
      street._debugAddBuildNeed(buildId);
      street.tryDoCreateBuild(areaId, col, row, buildId);
      const shop = street.getAreaBuildInfos(areaId).at(-1)!;
      // Sets the level directly: a shop of level 5 costs no more here than one of level 1 and
      // skips the upgrades.
      Object.assign(shop, { lv });
      uids.push(shop.uid);
      wanted.shift();
    }
  };
  const fill = (uid: number) => {
    const goods = goodsRows.filter(({ id }) => street.canSell(uid, id));
    // Shares the room equally among the goods this shop can sell, rounded down: room for 100
    // pieces and three kinds gives 33 each. Only the shortfall is bought, so leftover stock isn't
    // paid for twice.
    const each = Math.floor(street.getBuildAllGoodsCount(uid)[1] / goods.length);
    for (const { id } of goods) {
      const missing = each - street.getBuildGoodsCount(uid, id);
      if (missing > 0) street.supplyWithMissing(uid, id, missing);
    }
  };

  let earned = 0;
  // A run of 40 days counts only days 90 to 99, when the street has had time to grow. A run of 30
  // days counts them all, including the first, on which no shop stands yet.
  const counted = days > DAYS ? 10 : days;
  for (let day = 60; day < 60 + days; day++) {
    let time = START;
    const pass = (seconds: number) => {
      time += seconds;
      mgrGameTimer.setDayAndTime(day, time);
      street.tryUpdate(1);
    };
    // Moves the clock to the new morning before the tills are emptied; otherwise the game would
    // still be at the previous evening.
    pass(0);
    // Taken after the evening's savings and building costs, so the difference below holds just the
    // takings less the money spent on restocking.
    const before = gold();
    for (const uid of uids) {
      street.tryDoReceiveIncome(uid);
      // A shop under construction gets no goods; it is filled on the first morning it is found
      // finished.
      if (!street.getBuildInfo(uid)!.bBuildIng) fill(uid);
    }
    if (day >= 60 + days - counted) earned += gold() - before;
    for (const minutes of walks) {
      // Walks advance minute by minute, with an update after each; the skipped time follows in a
      // single leap.
      for (let minute = 0; minute < minutes; minute++) pass(60);
      pass(skipped / walks.length);
    }
    // Savings arrive before building, so a purse of 11,000 with 1,300 saved has 12,300 to spend on
    // the first evening.
    mgrBag.addItemAmount(GOLD, saved, '');
    build();
  }
  return earned / counted;
}

const rich = { purse: 30_000, saved: 0 };
it('well-placed neighbours raise the income of the same shops and ornaments by a third', async () => {
  const scattered = await aDay({
    ...rich,
    shops: [
      [WONTON, 1, 0, 0],
      [DESSERT, 2, 0, 0],
      [KITE, 3, 0, 0],
      [WONTON, 1, 6, 0],
    ],
    ornaments: [
      [PLANTER, 2, 14, 0],
      [BENCH, 1, 14, 6],
      [LAMP, 3, 9, 0],
    ],
  });
  // Same shops in the same order and same ornaments as above; only the places differ, so the ratio
  // measures the neighbourhood alone.
  const planned = await aDay({
    ...rich,
    shops: [
      [WONTON, 1, 0, 0],
      [DESSERT, 1, 6, 0],
      [KITE, 1, 12, 0],
      [WONTON, 1, 12, 4],
    ],
    ornaments: [
      [PLANTER, 1, 5, 0],
      [BENCH, 1, 10, 4],
      [LAMP, 1, 11, 0],
    ],
  });
  expect(planned / scattered).toBeGreaterThan(1.25);
  expect(planned / scattered).toBeLessThan(1.45);
}, 60_000);

it('shops bring less than work, even if all savings go into them', async () => {
  const shopkeeper = await aDay({
    purse: 11_000,
    saved: SAVED,
    shops: [
      [WONTON, 1, 0, 0],
      [DESSERT, 1, 6, 0],
      [KITE, 1, 12, 0],
      [WONTON, 1, 12, 4],
      [PHOTO, 2, 0, 0],
      [HORSES, 2, 6, 0],
      [BEAR, 2, 12, 0],
    ],
    ornaments: [
      [PLANTER, 1, 5, 0],
      [BENCH, 1, 10, 4],
      [LAMP, 1, 11, 0],
    ],
  });
  expect(shopkeeper).toBeGreaterThan(0.1 * WORK);
  // A share below 45 % means less than about 1,554 a day beside `WORK`: 1,900 × 0.45 / 0.55.
  expect(shopkeeper / (shopkeeper + WORK)).toBeLessThan(0.45);
}, 60_000);

it('twelve shops earn about as much as six', async () => {
  const kinds = [WONTON, DESSERT, KITE, PHOTO, BEAR, HORSES];
  // Two rows of three, 6 columns and 4 rows apart: index 4 lands at column 6, row 4.
  const ground = (areaId: number) => kinds.map((id, i) => [id, areaId, 6 * (i % 3), 4 * Math.floor(i / 3)] as const);
  const keep = (plan: Plan) => aDay({ purse: 200_000, saved: 0, shops: plan, ornaments: [] });
  const [six, twelve] = [await keep(ground(1)), await keep([...ground(1), ...ground(2)])];
  expect(twelve / six).toBeGreaterThan(0.9);
  expect(twelve / six).toBeLessThan(1.25);
}, 60_000);

it.each([
  { what: 'a small shop opens beside six large ones', kinds: [WONTON, DESSERT, KITE, PHOTO, BEAR, HORSES], lv: 5 },
  { what: 'one more opens beside six like it', kinds: Array.from({ length: 6 }, () => WONTON), lv: 1 },
])(
  'a street loses nothing when $what',
  async ({ kinds, lv }) => {
    const street = kinds.map((id, i) => [id, 1, 6 * (i % 3), 4 * Math.floor(i / 3), lv] as const);
    const keep = (plan: Plan) => aDay({ purse: 200_000, saved: 0, shops: plan, ornaments: [] });
    // The added shop stands in area 2 and has level 1, whatever `lv` the other six have.
    const [six, seven] = [await keep(street), await keep([...street, [WONTON, 2, 0, 0]])];
    expect(seven / six).toBeGreaterThan(0.9);
    expect(seven / six).toBeLessThan(1.1);
  },
  60_000,
);

it('on day 100 shops still bring less than work, even if all savings went into more of them', async () => {
  const dearFirst = [HORSES, PHOTO, BEAR, KITE];
  // 5 areas × 2 rows × 3 columns give 30 places, filled area by area.
  const places = [1, 2, 3, 4, 5].flatMap((area) => [0, 4].flatMap((row) => [0, 6, 12].map((col) => [area, col, row] as const)));
  const shopkeeper = await aDay(
    {
      purse: 11_000,
      saved: SAVED,
      shops: places.map(([area, col, row], i) => [i < 4 ? WONTON : dearFirst[i % dearFirst.length]!, area, col, row]),
      ornaments: [],
    },
    40,
  );
  expect(shopkeeper / (shopkeeper + WORK)).toBeLessThan(0.45);
}, 60_000);

it.each([
  { what: 'two hours in the street between jobs', walks: [30, 30, 30, 30], end: 0 },
  { what: 'a whole day in the street', walks: [14 * 60], end: 1 },
])('a shop earns what the building dialog promises for $what', { timeout: 60_000 }, async ({ walks, end }) => {
  // The promise is a range with 到 between its ends: `end` 0 picks the lower one for short walks, 1
  // the upper one for a whole day outside. Other words in the text would make this NaN and fail
  // the test.
  const promised = Number(tellIncome(levelsOf(shops[0]!)[0]!.income).split('到')[end]);
  const brings = await aDay({ ...rich, shops: [[WONTON, 1, 0, 0]], ornaments: [] }, DAYS, walks);
  // The tolerance also has to absorb the first day, which brings nothing: 29 earning days out of
  // 30 already lower the average by about 3 %.
  expect(brings / promised).toBeGreaterThan(0.85);
  expect(brings / promised).toBeLessThan(1.15);
});
