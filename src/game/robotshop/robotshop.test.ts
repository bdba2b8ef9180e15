/*
 * Runs the rules of the module shop in a game without a screen: taking things apart, putting
 * modules together, fitting them, wear, sales, gifts and saving. Each test begins with a new game
 * at 10:00 on day 60 with 1000 gold, kept in the shared `play` that the helpers read when they are
 * called. Chance is settled by queuing draws before the call that uses them. Time moves when the
 * clock is set and `tryUpdata` is then called. Most refusals are checked by the result `false`
 * together with the last tip.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { DAY } from '@/zvframework/tools/time';

const [HONG, TELEVISION, FAN_KIND] = [36, 728_001_001, 728_001_003];
const [SCREWDRIVER, LUCKY_SCREW, WISDOM, BOX] = [104_003_002, 128_051_001, 128_051_002, 128_051_003];
const [KEY, FAN, TRUNK, PILLOW, TOP] = [128_052_001, 128_052_002, 128_052_004, 128_052_007, 128_052_008];
const KEY_PLAN = 128_053_001;
const KEY_NEEDS: [number, number][] = [
  [128_050_008, 2],
  [104_003_202, 2],
  [104_003_201, 8],
];
const [BICYCLE, SCOOTER] = [118_000_003, 121];
let play: Play;
/**
 * A function, because `play` is replaced before each test; a manager stored here once would belong
 * to no game or to an old one.
 */
const shop = () => play.game.mgrDisassemblyRegroup;
const held = (id: number) => play.game.mgrBag.getItemAmount(id);
const give = (...things: [id: number, amount: number][]) => {
  for (const [id, amount] of things) play.game.mgrBag.addItemAmount(id, amount, '');
};
/**
 * Returns the last thing of its kind in the list, which is taken to be the one just bought, so
 * that a test can recognise it later by its uuid.
 */
const buyOld = (kind = TELEVISION) => {
  play.game.mgrSecondHand.buySecondItem(HONG, kind, 80);
  return play.game.mgrSecondHand.getThings(kind).at(-1)!;
};
/**
 * Joins day and time of day into one count before adding, so that midnight carries over: 23:00
 * plus two hours becomes 1:00 on the next day. The shop then gets the whole span in a single
 * update, however long it is.
 */
const pass = (seconds: number) => {
  const { mgrGameTimer } = play.game;
  const now = mgrGameTimer.getCurDayIndex() * DAY + mgrGameTimer.getTodayTime() + seconds;
  mgrGameTimer.setDayAndTime(Math.floor(now / DAY), now % DAY);
  shop().tryUpdata();
};
const slots = (vehicle = SCOOTER) => shop().getVehicleModuleSlotInfor(vehicle)!;
/** `lucky` makes the next draws the best possible ones, `unlucky` the worst. */
const lucky = (draws = 9) => play.machine.force(...Array.from({ length: draws }, () => 0));
/**
 * 0.9999 stays below 1, as a real random draw does. It therefore fails a chance of 70 or 85
 * percent but can't fail one of 100.
 */
const unlucky = (draws = 9) => play.machine.force(...Array.from({ length: draws }, () => 0.9999));

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 60, hour: 10, gold: 1000 });
});

it('taking a thing apart uses up tools, and a working thing is taken apart only if none is broken', async () => {
  // The working thing is bought first, so merely taking the first of the list would pick the wrong
  // one and show up in the uuid check below.
  const works = buyOld();
  play.game.mgrSecondHand.repairSecondItem(works, 2);
  buyOld();
  expect({ heldKinds: shop().getHeldKinds(), takenApart: shop().tryDisassemblySecondHand(TELEVISION), tip: play.tips.at(-1) }).toEqual({
    heldKinds: [TELEVISION],
    takenApart: false,
    tip: '道具数量不足',
  });
  give([SCREWDRIVER, 3]);
  lucky(12);
  expect(shop().tryDisassemblySecondHand(TELEVISION)).toBe(true);
  // A television uses up two tools, so one of three is left, and the repaired thing is the one
  // that remains.
  expect([held(SCREWDRIVER), play.game.mgrSecondHand.getThings(TELEVISION).map(({ param }) => param.uuid)]).toEqual([1, [works.param.uuid]]);
  // The amount is read, not written down, so the check on the repeat holds whatever amount the
  // rows give.
  const wire = held(128_050_001);
  expect(wire).toBeGreaterThan(0);
  // The materials come once more, but not a third time.
  for (let i = 0; i < 2; i++) shop().gainDisassemblyMaterialAgein(TELEVISION);
  // Two calls were made, but only the first one adds anything: twice the amount, not three times.
  expect(held(128_050_001)).toBe(2 * wire);
});

it('a thing in which no material is found is used up all the same, and so are the tools', async () => {
  buyOld(FAN_KIND);
  give([SCREWDRIVER, 1]);
  // With only the first material row left for the fan, a single failed chance is enough for
  // nothing to be found.
  shop().disassemblyData = { [FAN_KIND]: shop().disassemblyData[FAN_KIND]!.slice(0, 1) };
  unlucky(2);
  expect(shop().tryDisassemblySecondHand(FAN_KIND)).toBe(true);
  expect([held(SCREWDRIVER), play.game.mgrSecondHand.getThings().length]).toEqual([0, 0]);
});

// `got` is the number of keys and of `WISDOM` afterwards. One screw makes 65 + 5 = 70 percent, so
// the forced draws decide; seven make 100, where even the worst draw succeeds.
it.each([
  { name: 'fails', prepare: () => unlucky(2), screws: 1, got: [0, 2] },
  { name: 'succeeds', prepare: () => lucky(2), screws: 1, got: [1, 0] },
  // 65 percent, and 5 for each of 7 screws.
  { name: 'cannot fail above 100 points', prepare: () => unlucky(2), screws: 7, got: [1, 0] },
])('putting a module together $name, and uses up materials and screws', ({ prepare, screws, got }) => {
  expect([shop().tryCompoundModule(KEY, 0), play.tips.at(-1)]).toEqual([false, '蓝图还未解锁']);
  give([KEY_PLAN, 1], [LUCKY_SCREW, 8]);
  // The plan is checked before the materials, so with the plan in the bag the reason for the
  // refusal changes. The screws must survive both refusals, or the count at the end wouldn't be `8
  // - screws`.
  expect([shop().tryCompoundModule(KEY, 0), play.tips.at(-1)]).toEqual([false, '材料不足']);
  give(...KEY_NEEDS);
  // The draws are queued only now, right before the attempt that gets as far as needing them.
  prepare();
  expect(shop().tryCompoundModule(KEY, screws)).toBe(true);
  expect([held(KEY), held(WISDOM)]).toEqual(got);
  expect({ materials: KEY_NEEDS.map(([id]) => held(id)), screws: held(LUCKY_SCREW), plans: held(KEY_PLAN) }).toEqual({
    materials: [0, 0, 0],
    screws: 8 - screws,
    plans: 1,
  });
});

it('slots cost money to unlock, except the last; each type of module fits once', () => {
  give([KEY, 1], [FAN, 1], [TRUNK, 1]);
  expect(slots().map(({ bUnlock }) => bUnlock)).toEqual([true, false, false]);
  expect([shop().tryEquipModuleToSlot(SCOOTER, 1, KEY), play.tips.at(-1)]).toEqual([false, '当前插槽没有解锁 不能装备哦']);
  // Properties of an object literal are evaluated in order, so the gold is read right after each
  // unlocking: 1000 - 300 = 700, and the third slot leaves it there.
  expect({
    second: shop().tryUnlockVehicleModuleSlot(SCOOTER, 1),
    goldAfterSecond: play.gold,
    third: shop().tryUnlockVehicleModuleSlot(SCOOTER, 2),
    goldAfterThird: play.gold,
  }).toEqual({ second: true, goldAfterSecond: 700, third: true, goldAfterThird: 700 });
  lucky();
  expect([shop().tryEquipModuleToSlot(SCOOTER, 0, KEY), held(KEY)]).toEqual([true, 0]);
  // The fan is another item than the key but of the same type, so it is refused even in a free,
  // unlocked slot.
  expect([shop().tryEquipModuleToSlot(SCOOTER, 1, FAN), play.tips.at(-1)]).toEqual([false, '当前载具已装备同类型的组件']);
  // The trunk's type would fit, but slot 0 is taken. The refusal leaves the trunk in the bag.
  expect([shop().tryEquipModuleToSlot(SCOOTER, 0, TRUNK), held(TRUNK)]).toEqual([false, 1]);
  expect({
    takenOut: shop().disassemblyModuleToSlot(SCOOTER, 0),
    takenOutAgain: shop().disassemblyModuleToSlot(SCOOTER, 0),
    keys: held(KEY),
  }).toEqual({ takenOut: true, takenOutAgain: false, keys: 1 });
});

it('fitting a module can fail: the module is lost, and the player gets some `WISDOM` for it', () => {
  give([KEY, 1]);
  shop().addEquipSuccessEquipSuccess();
  unlucky(1);
  // 85 + 20 for a video
  expect([shop().tryEquipModuleToSlot(SCOOTER, 0, KEY), slots()[0]!.moduleId]).toEqual([true, KEY]);
  // Taking the key out puts it back into the bag for a second try. The video's bonus doesn't carry
  // over: at 85 percent the same draw now fails.
  shop().disassemblyModuleToSlot(SCOOTER, 0);
  unlucky(2);
  // `tried` is true although the fitting fails: the result says that the attempt took place, and
  // the slot shows how it ended.
  expect({ tried: shop().tryEquipModuleToSlot(SCOOTER, 0, KEY), moduleId: slots()[0]!.moduleId, keys: held(KEY), wisdom: held(WISDOM) }).toEqual({
    tried: true,
    moduleId: -1,
    keys: 0,
    wisdom: 2,
  });
});

it('modules wear out by game time, a pillow delays that, and a spinning top stops it', () => {
  give([KEY, 1], [PILLOW, 1], [TOP, 1]);
  for (const index of [1, 2]) shop().tryUnlockVehicleModuleSlot(SCOOTER, index);
  // Brings the shop up to the present before anything is fitted, so that the update in `pass` has
  // only its own days to count.
  shop().tryUpdata();
  lucky();
  shop().tryEquipModuleToSlot(SCOOTER, 0, KEY);
  shop().tryEquipModuleToSlot(SCOOTER, 1, PILLOW);
  // The key has its own 7 days and 3 from the pillow, kept apart in `addTime`. The pillow gives
  // itself nothing, and the empty slot has no time.
  expect(slots().map(({ leftTime, addTime }) => [leftTime / DAY, addTime / DAY])).toEqual([
    [7, 3],
    [3, 0],
    [0, 0],
  ]);
  pass(4 * DAY);
  // The pillow has lasted three days. The fourth day, which passed in the same step, costs the key nothing.
  expect(slots().map(({ moduleId, leftTime, addTime }) => [moduleId, leftTime / DAY, addTime])).toEqual([
    [KEY, 7, 0],
    [-1, 0, 0],
    [-1, 0, 0],
  ]);
  // The pillow's slot is free again because a worn-out module leaves it. The top then holds the
  // key at 7 days through 40 days.
  shop().tryEquipModuleToSlot(SCOOTER, 1, TOP);
  pass(40 * DAY);
  expect(slots()[0]!.leftTime).toBe(7 * DAY);
  // Without the top the key runs down again, and 8 days are more than its 7. A worn-out module
  // doesn't go back to the bag, unlike one that is taken out.
  shop().disassemblyModuleToSlot(SCOOTER, 1);
  pass(8 * DAY);
  expect({ moduleId: slots()[0]!.moduleId, keys: held(KEY), tip: play.tips.at(-1) }).toEqual({
    moduleId: -1,
    keys: 0,
    tip: expect.stringContaining('发条钥匙'),
  });
});

it('a fan makes the vehicle faster and a trunk picks up litter, only where they are fitted', async () => {
  const { mgrGame, mgrGarbage } = play.game;
  await play.closeAll();
  give([SCOOTER, 1], [BICYCLE, 1], [FAN, 1], [TRUNK, 1]);
  shop().tryUnlockVehicleModuleSlot(SCOOTER, 2);
  mgrGame.setVehicleId(SCOOTER);
  const role = play.world!.role!;
  // Measured on the scooter before anything is fitted, so the difference of 45 is due to the fan
  // alone.
  const before = role.moveSpeed;
  lucky();
  shop().tryEquipModuleToSlot(SCOOTER, 0, FAN);
  expect(role.moveSpeed).toBe(before + 45);
  shop().tryEquipModuleToSlot(SCOOTER, 2, TRUNK);
  const bottles = held(101);
  // One heap lies 60 units from the player and one 160, to show that the trunk reaches the near
  // one only.
  mgrGarbage.addGarbage(role.x + 60, role.y, 101, 3);
  const far = mgrGarbage.addGarbage(role.x + 160, role.y, 101, 3);
  // The trunk is fitted to the scooter, so an update on the bicycle must leave the bottles where
  // they are.
  mgrGame.setVehicleId(BICYCLE);
  shop().tryUpdata();
  expect(held(101)).toBe(bottles);
  mgrGame.setVehicleId(SCOOTER);
  // While `isInClean` is true, the fitted modules have no effect, neither speed nor collecting,
  // although the vehicle id is still the scooter's.
  const washing = vi.spyOn(play.game.mgrCataclysm2, 'isInClean').mockReturnValue(true);
  shop().tryUpdata();
  expect([held(101), role.moveSpeed], "on the town's water truck").toEqual([bottles, before]);
  washing.mockRestore();
  await play.step(1);
  expect([held(101), mgrGarbage.getGarbageInfo(far)?.amount]).toEqual([bottles + 3, 3]);
});

it("daily goods are back the next morning, one-time goods aren't, and both are paid", () => {
  shop().tryRefreshShop();
  const [screwdrivers, keyPlan, pillowPlan] = [1, 4, 8];
  // Ten pieces at 12 gold make 120, which leaves 880.
  expect({ bought: shop().tryBuyShopItme(screwdrivers, 10), gold: play.gold, screwdriver: held(SCREWDRIVER) }).toEqual({
    bought: true,
    gold: 880,
    screwdriver: 10,
  });
  expect([shop().tryBuyShopItme(screwdrivers, 1), play.tips.at(-1)]).toEqual([false, '小光进货中，明日再来']);
  expect({ bought: shop().tryBuyShopItme(keyPlan, 1), boughtAgain: shop().tryBuyShopItme(keyPlan, 1), tip: play.tips.at(-1) }).toEqual({
    bought: true,
    boughtAgain: false,
    tip: '已经卖光了！其他宝贝也很不错哦',
  });
  expect([shop().tryBuyShopItme(pillowPlan, 1), play.tips.at(-1)]).toEqual([false, '金额不足']);
  // `NaN` is among them because each comparison with it is false, so a mere test for `amount < 1`
  // would let it through.
  for (const amount of [0, -1, 0.5, Number.NaN]) expect(shop().tryBuyShopItme(screwdrivers, amount)).toBe(false);
  expect([shop().getShopItemCanBuyAmount(screwdrivers), shop().getShopItemCanBuyAmount(keyPlan)]).toEqual([0, 0]);
  // A plan in the warehouse counts as owned.
  const plan = play.table('second_hand_disassembly_shop_db')[keyPlan]!.ownItems[0]!;
  // The bag now holds no plan, so only a count that includes the warehouse can keep it from being
  // sold a second time.
  play.game.mgrWarehouse2.moveItemFromBagTowarehouse(plan, 1);
  play.game.mgrGameTimer.setDayAndTime(61, 8 * 3600);
  shop().tryRefreshShop();
  play.gold = 30;
  expect(held(plan)).toBe(0);
  // The new morning restores the stock, but 30 gold pay for just two pieces at 12.
  expect([shop().getShopItemCanBuyAmount(screwdrivers), shop().getShopItemCanBuyAmount(keyPlan)]).toEqual([2, 0]);
});

it('a blind box brings one material, never a rare one, and a gift is given once', () => {
  give([BOX, 1]);
  // Counts the boxes as well: opening one takes away a box and adds one material, so the sum stays
  // the same.
  const others = () => play.game.mgrBag.getAllItems().reduce((sum, { amount }) => sum + amount, 0);
  const before = others();
  for (let i = 0; i < 2; i++) shop().openBlindBox(BOX);
  expect([others(), play.tips.at(-1)]).toEqual([before, '数量不足']);
  lucky(1);
  shop().tryRefreshShop();
  expect(shop().hasGift()).toBe(true);
  for (let i = 0; i < 2; i++) shop().receiveGift();
  expect([others() > before, shop().hasGift()]).toEqual([true, false]);
});

it('fitted modules are still there after a restart, with the time that they had', async () => {
  give([KEY, 1]);
  shop().tryUpdata();
  lucky();
  shop().tryEquipModuleToSlot(BICYCLE, 0, KEY);
  await play.step(2);
  // The second game shares nothing with the first but the storage, so the module it shows must
  // have been saved.
  const again = await newGame({ storage: play.machine.storage });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  const [slot] = again.game.mgrDisassemblyRegroup.getVehicleModuleSlotInfor(BICYCLE)!;
  // Rounded, because some game time has run off the 7 days by now.
  expect([slot!.moduleId, Math.round(slot!.leftTime / DAY)]).toEqual([KEY, 7]);
});
