/*
 * Plays a headless game in which cars are rebuilt, taken apart and built from pieces, and checks
 * the player's slots, bag, gold and messages afterwards. Before each test `begin` starts a new
 * morning with 5000 gold, and the bag gets three sedans, three locks and two of several parts; the
 * expected amounts count from there. Some tests call the managers directly and force the random
 * numbers, others tap through the dialogs to check that quick or early taps do no harm. The
 * helpers share the variable `play`, so they work only once `beforeEach` has filled it.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import type { CarModifyInfo } from '@/world/items/CarModifyInfo';
import type { ItemStack } from '@/world/items/ItemStack';
import { mornings } from '../../../test/sameMorning';
import { modifyInfoOf } from './parts/fitted';

/**
 * Money is an item of the bag like the others, so `amount` and `give` work for GOLD too.
 */
const [SEDAN, JEEP, GOLD, LOCK] = [10000851, 10000852, 2, 118000001] as const;
/**
 * The belt is the one part here that `beforeEach` doesn't give; tests put it straight into a slot
 * or only ask about it.
 */
const [SPRING, TYRES, FAN, ROOSTER, BELT, PEACH, NIGHT] = [118004001, 118004002, 118004003, 118004004, 118004006, 118003005, 118003006] as const;

let play: Play;
/**
 * A function and not a constant, because each test gets another `play`.
 */
const rebuild = () => play.game.mgrCarModification;
const amount = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);
/**
 * A negative count takes items away, which is how a test makes the player poor.
 */
const give = (itemId: number, count: number) => play.game.mgrBag.addItemAmount(itemId, count, '', true);
/**
 * Finds the first stack without rebuilding data. At least one untouched car must be left, or the
 * result is undefined in spite of the `!`.
 */
const plain = (): ItemStack =>
  rebuild()
    .getAllModifiedCars()
    .find((car) => !modifyInfoOf(car))!;
/**
 * Gives the slots in ascending order, since whole-number keys are listed that way: −1 for a locked
 * slot, 0 for an open empty one, otherwise the part.
 */
const slotsOf = (car: ItemStack | undefined) => Object.values(modifyInfoOf(car)!.slots).map(({ partId, bUnlock }) => (bUnlock ? partId : -1));
/** A car with these parts in its slots; −1 is a locked slot. */
const built = (partIds: readonly number[], unlockRatio = 0.1): ItemStack => {
  // Slots count from 1. With [SPRING, −1], slot 1 is open, holds the spring and has ratio 0, while
  // slot 2 is locked, holds part 0 and has ratio 0.1.
  const slots = Object.fromEntries(
    partIds.map((partId, i) => [i + 1, { bUnlock: partId >= 0, partId: Math.max(0, partId), unlockRatio: partId < 0 ? unlockRatio : 0 }]),
  );
  const info: CarModifyInfo = { modifyCount: 4, slots };
  return play.game.mgrItems.setItemParamValue(SEDAN, undefined, ['carModifyInfo', 'uuid'], [info, 0])!;
};

const begin = mornings({ slot: 1, day: 75, hour: 10, gold: 5000 });
beforeEach(async () => {
  play = await begin();
  give(SEDAN, 3);
  give(LOCK, 3);
  for (const id of [SPRING, TYRES, FAN, ROOSTER, PEACH, NIGHT]) give(id, 2);
});

// A new car has two open and two locked slots. Each part costs 500, so two of them bring the gold
// from 5000 to 4000, and the stack of three sedans shrinks to two because one became a rebuilt
// car.
it('a part goes into the first free slot of one of three cars, and a lock is used up even if not needed', () => {
  const car = rebuild().tryAddPart(plain(), SPRING, [])!;
  expect({ slots: slotsOf(car), changes: modifyInfoOf(car)!.modifyCount, amount: plain().amount }).toEqual({
    slots: [SPRING, 0, -1, -1],
    changes: 1,
    amount: 2,
  });
  // Slot 2 is free, so the spring in slot 1 is in no danger; protecting it still takes one of the
  // three locks.
  const again = rebuild().tryAddPart(car, TYRES, [1])!;
  expect(slotsOf(again)).toEqual([SPRING, TYRES, -1, -1]);
  expect({ gold: play.gold, lock: amount(LOCK), spring: amount(SPRING), tyres: amount(TYRES) }).toEqual({ gold: 4000, lock: 2, spring: 1, tyres: 1 });
});

// The numbers in `locked` are slots, counted from 1. The first chance decides whether the next
// locked slot opens: 0.05 is below the ratio of 0.1, 0.2 is not. After a miss the second chance
// picks the slot to overwrite among the unprotected open ones: 0.9 lands on slot 2 of two, or on
// slot 1 if slot 2 is protected. With four open slots nothing is left to unlock, so a single
// chance is enough.
it.each([
  { what: 'opens the third slot with luck', slots: [SPRING, TYRES, -1, -1], locked: [], chances: [0.05], gives: [SPRING, TYRES, FAN, -1] },
  { what: 'hits an open one without', slots: [SPRING, TYRES, -1, -1], locked: [], chances: [0.2, 0.9], gives: [SPRING, FAN, -1, -1] },
  { what: 'spares what is locked', slots: [SPRING, TYRES, -1, -1], locked: [2], chances: [0.2, 0.9], gives: [FAN, TYRES, -1, -1] },
  { what: 'hits one of four', slots: [SPRING, TYRES, ROOSTER, PEACH], locked: [1, 2, 4], chances: [0.9], gives: [SPRING, TYRES, FAN, PEACH] },
])('a new part $what', ({ slots, locked, chances, gives }) => {
  play.machine.force(...chances);
  const car = rebuild().tryAddPart(built(slots), FAN, locked)!;
  expect(slotsOf(car)).toEqual(gives);
  // A failure raises the chance of the next try.
  if (gives[2] === -1) expect(modifyInfoOf(car)!.slots[3]!.unlockRatio).toBeCloseTo(0.15);
});

// `prepare` is a function because this table is built when the tests are collected, before
// `beforeEach` has set `play`.
it.each([
  { what: 'every part is locked', prepare: () => built([SPRING, TYRES, -1, -1]), locked: [1, 2], says: '未找到可修改的配件插槽！' },
  {
    what: 'locks are missing',
    // Protecting four slots takes four locks, and the bag holds three.
    prepare: () => built([SPRING, TYRES, ROOSTER, PEACH]),
    locked: [1, 2, 3, 4],
    says: '安全锁数量不足！可在积分商店兑换！',
  },
  {
    what: 'money is missing',
    // Leaves 400 gold, less than the 500 that a part costs.
    prepare: () => {
      give(GOLD, -4600);
      return plain();
    },
    locked: [],
    says: '余额不足！',
  },
])('building in a part costs nothing when $what', ({ prepare, locked, says }) => {
  const car = prepare();
  // Counted after `prepare`, which may itself take gold away; otherwise that would look like a
  // cost of the failed try.
  const before = [GOLD, LOCK, FAN].map(amount);
  expect(rebuild().tryAddPart(car, FAN, locked)).toBeUndefined();
  expect([play.tips.at(-1), [GOLD, LOCK, FAN].map(amount)]).toEqual([says, before]);
});

it('a part makes the car in use faster at once, and taking the car apart ends its use', async () => {
  await play.closeAll();
  const { mgrCar } = play.game;
  // Calls a single car out of the stack of three.
  mgrCar.doCallCar({ ...plain(), amount: 1 });
  // Kept as a number, because `speedMax` is worked out anew at each reading and would already
  // include the fan later.
  const slow = mgrCar.getCurCar()!.comCar.speedMax;
  const car = rebuild().tryAddPart(plain(), FAN, [])!;
  expect(mgrCar.getCurCar()!.comCar.speedMax).toBeCloseTo(slow * 1.15);
  expect(mgrCar.disassembleCar(car, false).length).toBeGreaterThan(1);
  // The fan that was built in doesn't come back, so one of two remains. Taking the same car apart
  // again yields an empty list and no second reward.
  expect({ car: mgrCar.curCar, amount: plain().amount, fan: amount(FAN), takenApartAgain: mgrCar.disassembleCar(car, false) }).toEqual({
    car: null,
    amount: 2,
    fan: 1,
    takenApartAgain: [],
  });
});

it('only the first of two coats of paint is seen, and a part for other models has no effect', () => {
  // Peach is in slot 1 and night in slot 2, so the lower slot decides the paint.
  const car = built([PEACH, NIGHT, BELT, -1]);
  expect(rebuild().getCarAppearanceConfig(car)?.keyName).toBe('蜜桃小轿');
  expect([PEACH, NIGHT, BELT].map((part) => rebuild().isPartEff(car, part))).toEqual([true, false, false]);
  // This jeep has no parts at all, so the answer depends on whether the model suits the belt, not
  // on whether the belt is built in.
  expect(rebuild().isPartEff({ itemId: JEEP, amount: 1 }, BELT)).toBe(true);
});

it('the player puts a part into a car by taps, and a second quick tap costs nothing', async () => {
  await play.closeAll();
  await play.fill('vCarAssembleDialog');
  await play.open('vCarAssembleDialog');
  const before = play.gold;
  await play.tap('buttonAddPart');
  await play.tap('vCarAssembleAddPartDialog/x4');
  await play.tap('buttonUse');
  await play.tap('buttonAssemble');
  // The second tap comes during the animation of the first, and costs nothing.
  await play.tap('buttonAssemble');
  // Lets the animation run out, so that a second charge would have shown up in the gold by now.
  await play.live({ seconds: 2 });
  expect([play.gold, play.texts().includes('刚装')]).toEqual([before - 500, true]);
});

it('after the last car of a model was taken apart, the player has to choose another car first', async () => {
  await play.closeAll();
  // Two models make sure that another car is left once the first is used up.
  for (const { id } of Object.values(play.table('car_db')).slice(0, 2)) play.game.mgrBag.addItemAmount(id, 1, '', true);
  await play.open('vCarDisassembleDialog');
  const cars = () => rebuild().getAllModifiedCars();
  const [first] = cars();
  // The amount is read once, before the first car goes, and one car is taken apart in each round.
  for (let left = first!.amount; left > 0; left--) {
    await play.tap('vCarDisassembleDialog/buttonAssemble');
    // The result has to be closed before the button beneath it can be tapped again.
    play.view('vCarDisassembleResultDialog').closeDialog(true);
    await play.step(1.5);
  }
  // Cars are left, but the button stays away until one of them is chosen.
  expect([cars().length > 0, play.shows('vCarDisassembleDialog/buttonAssemble')]).toEqual([true, false]);
  await play.tap('vCarDisassembleItem');
  expect(play.shows('vCarDisassembleDialog/buttonAssemble')).toBe(true);
});

it('tapping 去拆车 several times quickly takes no car apart', async () => {
  await play.closeAll();
  give(Object.values(play.table('car_db'))[0]!.id, 1);
  const before = rebuild().getAllModifiedCars().length;
  await play.open('vHideCarDialog');
  await play.settle();
  // The place is read once and tapped as a point, so later taps land there even when another
  // dialog has opened over the button.
  const { x, y, width, height } = play.view('vHideCarDialog').buttonGo.node.worldBounds;
  for (const _tap of [1, 2, 3]) {
    await play.tap({ x: x + width / 2, y: y + height / 2 });
    await play.step(0.15);
  }
  expect([play.dialogs().at(-1), rebuild().getAllModifiedCars().length]).toEqual(['vCarDisassembleDialog', before]);
});

it('two parts are melted into one, and nothing happens without both', async () => {
  await play.closeAll();
  play.game.mgrDirector.openDialog('vCarAssemblePartCompoundDialog');
  await play.settle();
  const ids = [1, 2, 3].flatMap((level) => rebuild().getAllPart(false, level));
  // Sums the parts of levels 1 to 3, because the test doesn't depend on which part comes out.
  const parts = (): number => ids.reduce((sum, id) => sum + amount(id), 0);
  const before = parts();
  await play.tap('buttonCompound');
  expect([play.tips.at(-1), parts()]).toEqual(['请添加两个用于合成的基础配件！', before]);
  await play.tap('buttonNormalAdd1');
  await play.tap('vCarAssembleAddPartDialog/x2');
  for (let i = 0; i < 2; i++) await play.tap('buttonRight');
  await play.tap('buttonUse');
  await play.tap('buttonCompound');
  await play.step(0.5);
  // Two parts go in and one comes out, so the sum falls by one.
  expect([parts(), play.dialogs().at(-1)]).toEqual([before - 1, 'vCarDisassembleResultDialog']);
});

it('the legendary car is built only from all five pieces, and can then be called', async () => {
  const LEGEND = 118001001;
  const pieces = [118005001, 118005002, 118005003, 118005004, 118005005];
  for (const id of pieces) give(id, 1);
  await play.closeAll();
  play.game.mgrDirector.openDialog('vHideCarDialog');
  await play.settle();
  await play.tap('buttonMerge');
  expect({ tip: play.tips.at(-1), pieces: pieces.map(amount), legends: amount(LEGEND) }).toEqual({
    tip: '材料还未收集齐！',
    pieces: [1, 1, 1, 1, 1],
    legends: 0,
  });
  // The second piece is needed twice: one of each is refused and nothing is taken, while this
  // extra one completes the set and every piece is used up.
  give(118005002, 1);
  await play.tap('buttonMerge');
  expect([pieces.map(amount), amount(LEGEND)]).toEqual([[0, 0, 0, 0, 0], 1]);
  await play.closeAll();
  const { mgrCar } = play.game;
  mgrCar.doCallCar({ itemId: LEGEND, amount: 1 });
  await play.step(0.5);
  expect(mgrCar.getCurCar()!.isCarWaitOn()).toBe(true);
});
