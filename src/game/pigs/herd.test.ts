/*
 * Runs a headless game and checks the pig farm through its manager: time passing, beds and hunger,
 * cooking, litters, orders, prices and loading. The tests share `play`, which a new game replaces,
 * so `farm()` and `herd()` read whichever game was started last. Most tests start with `begin`,
 * then set fields of single pigs or the clock directly to get just before the moment of interest,
 * let the farm update, and compare the herd with what is expected. Chance is either forced to
 * known draws or averaged over many days or litters.
 */
import { expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { GARBAGE_TYPE } from '@/zvframework/Const';
import { DAY, HOUR } from '@/zvframework/tools/time';
import { hearInvitation } from '../../../test/hearInvitation';
import type { PigInfo } from './record';

/**
 * GOLD is the money in the bag. The next three ids go into the pot, and the last four are the
 * feeds that can come out of it.
 */
const [GOLD, CORN, SILAGE, BRAN, GOLDEN, TASTY, PLAIN, MUSH] = [
  2, 10_003_450, 10_003_451, 10_003_452, 119_040_101, 119_040_102, 119_040_103, 119_040_104,
] as const;
const [WHITE, BOAR, SPOTTED, BLACK] = [119_040_001, 119_040_002, 119_040_003, 119_040_005] as const;
/**
 * Plain numbers instead of the constants in codes, so renumbering a stage there makes these tests
 * fail.
 */
const [OLD, DEAD] = [3, 4] as const;
const [ESTRUS, PREGNANT, NURTURING] = [1, 2, 3] as const;

let play: Play;
const farm = () => play.game.mgrPig;
/**
 * Integer keys are listed in ascending order, so `herd()[0]` is the pig with the lowest key. The
 * tests take it to be the first sow, with the pigs added by `begin` at the end.
 */
const herd = (): PigInfo[] => Object.values(farm().getPigInfos());
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);
/** Begins with a farm: the first sow and her children, some feed in the trough, and pigs of these kinds. */
async function begin(...kinds: number[]): Promise<PigInfo[]> {
  play = await newGame({ slot: 1, day: 70, hour: 8, gold: 50_000 });
  await hearInvitation(play);
  farm().generateInitPig();
  farm().settle();
  play.game.mgrBag.addItemAmount(GOLDEN, 200, '');
  farm().doPutFoods(GOLDEN, 100);
  return kinds.map((kind) => farm().addAdultPig(kind));
}
/**
 * `luck` runs between the update and the morning events. Forced draws set any earlier could be
 * used up by the update before a pig's chance to leave is drawn.
 */
const nextMorning = async (luck = (): void => {}) => {
  const { mgrGameTimer } = play.game;
  mgrGameTimer.tryEndToday();
  mgrGameTimer.tryOpenNewDay();
  farm().tryUpdate();
  luck();
  farm().tryTrigMoreningEvent();
  await play.settle();
};

// ——— the herd's clock

it('pigs gain the same weight and get as hungry whether the player is beside them or away', async () => {
  // Each run adds three entries: the two added pigs, the first sow's state and the feed left. The
  // first three must equal the last three.
  const told: unknown[] = [];
  for (const bBeside of [true, false]) {
    await begin(WHITE, SPOTTED);
    // Two hours short of three days, so her heat clock passes that mark during the test in both
    // runs.
    herd()[0]!.estrusStatePassTime = 3 * DAY - 2 * HOUR;
    if (bBeside) play.world.transmitToPos(11_900, -620);
    // The second span includes the hour of a meal.
    for (const hour of [8.5, 17]) {
      play.game.mgrGameTimer.setDayAndTime(70, hour * HOUR);
      farm().tryUpdate();
      if (bBeside) await play.live({ minutes: 2 });
      else await play.pass({ hours: 2 });
    }
    // Growth uses the fullness at the start of each update, so many short steps and one long step
    // differ slightly. Rounding to one decimal hides that difference.
    told.push(
      herd()
        .slice(-2)
        .map(({ weight, full, meatQuality }) => [weight.toFixed(1), full.toFixed(1), meatQuality]),
    );
    // The sow's state shows that heat moves on in both runs, and the feed count that the same
    // amount was eaten.
    told.push(herd()[0]!.estrusState, Math.round(farm().getCurTroughFoodsCount()));
  }
  expect(told.slice(0, 3)).toEqual(told.slice(3));
});

it('pigs go to bed while the player is away, and only some of those without a bed leave', async () => {
  await begin(...Array.from({ length: 6 }, () => WHITE));
  const before = herd().length;
  // A pig stays when its draw is at or below the chance to stay, so 0.99 sends each candidate away
  // until the limit for the night is reached.
  await nextMorning(() => play.machine.force(0.99, 0.99, 0.99, 0.99));
  const homeless = before - farm().getHouseCapacity();
  // With three homeless pigs, for example, two leave and one stays, because two is the most for
  // one night.
  expect([homeless > 0, before - herd().length]).toEqual([true, Math.min(2, homeless)]);
  expect(play.texts().some((text) => text.includes('因为没有地方睡'))).toBe(true);
});

it('the player is warned before bed while pigs may be gone in the morning', async () => {
  // Closes open dialogs first, so that the text read is the answer to this attempt to end the day
  // and not an earlier prompt.
  const asked = async () => {
    play.closeAll();
    play.game.mgrHud.endToday();
    await play.step(1);
    return play.view('vPromptDialog').labelContent.string;
  };
  const pigs = await begin(...Array.from({ length: 6 }, () => WHITE));
  await play.pass({ hours: 10 });
  expect(await asked()).toContain(`猪场少${herd().length - farm().getHouseCapacity()}张床，夜里会跑掉几只。`);
  // Missing beds are reported before hunger, so the six extra pigs have to go before the trough
  // warning can show up.
  for (const { uid } of pigs) farm().doDeletePig(uid);
  expect(await asked()).not.toContain('猪场');
  farm()._eatFoods(farm().getCurTroughFoodsCount());
  // The warning adds the hours left until morning to these twelve. It also needs an empty trough
  // and a pig with no fullness left.
  Object.assign(herd()[0]!, { full: 0, hungerPassTime: 12 * HOUR });
  expect(await asked()).toContain('猪场的食槽空了');
});

it('pigs eat by themselves if there is feed in the trough, and leave only after a day of hunger', async () => {
  const [one] = await begin(WHITE);
  await nextMorning();
  await play.pass({ hours: 3 });
  expect(one!.full).toBeGreaterThan(0.8);
  // One hour short of a day, so the pig isn't a candidate yet and no draw can make it leave.
  one!.hungerPassTime = 23 * HOUR;
  one!.full = 0;
  farm().tryTrigPigHungerLeave();
  expect(farm().getPigByUid(one!.uid)).toBeDefined();
});

it.each([
  { whose: 'that graze each morning', bGraze: true },
  { whose: 'that leave the grass uneaten', bGraze: false },
])('pigs $whose find a truffle every few days', async ({ bGraze }) => {
  const DAYS = 90;
  await begin();
  const { mgrGarbage, mgrGameTimer } = play.game;
  // Collects what lies around of one type and returns how many there were. The list is built
  // before the first is collected, so removing them can't disturb the loop.
  const take = (type: number): number => {
    const lying = Object.values(mgrGarbage.garbages).filter((one) => one.type === type);
    for (const { uuid } of lying) mgrGarbage.collect(uuid);
    return lying.length;
  };
  let found = 0;
  for (let day = 71; day <= 70 + DAYS; day++) {
    // One call per game minute from 7 to 21 o'clock, about 840 a day, since finds depend on how
    // often the farm is asked.
    for (let hour = 7; hour < 21; hour += 1 / 60) {
      mgrGameTimer.setDayAndTime(day, hour * HOUR);
      farm().tryUpdatePigGarbage();
    }
    found += take(GARBAGE_TYPE.pigHeiSongLu);
    // Without this, grass stays on the ground from day to day, which is the second case of the
    // test.
    if (bGraze) take(GARBAGE_TYPE.pigGrass);
  }
  // Over 90 days these two bounds allow 3 to 44 truffles. With none found the quotient is infinite
  // and the second check fails.
  expect(DAYS / found).toBeGreaterThan(2);
  expect(DAYS / found).toBeLessThan(45);
});

// ——— the pot

it.each([
  {
    what: 'the old recipe',
    mix: [
      [CORN, 50],
      [SILAGE, 30],
      [BRAN, 20],
    ],
    food: GOLDEN,
  },
  {
    what: 'a third of each',
    mix: [
      [CORN, 10],
      [SILAGE, 10],
      [BRAN, 10],
    ],
    food: TASTY,
  },
  {
    what: 'corn and bran',
    mix: [
      [CORN, 10],
      [BRAN, 10],
    ],
    food: PLAIN,
  },
  { what: 'nothing but bran', mix: [[BRAN, 8]], food: MUSH },
] as const)('cooking $what makes $food, as much as went in', async ({ mix, food }) => {
  await begin();
  for (const [id, amount] of mix) play.game.mgrBag.addItemAmount(id, amount, '');
  // `begin` leaves golden feed in the bag, so the yield has to be measured as a difference.
  const before = has(food);
  const total = mix.reduce((sum, [, amount]) => sum + amount, 0);
  expect(farm().doCook(mix)).toEqual([food, total]);
  // The old recipe, 50 + 30 + 20, must give 100 portions and leave none of the three ingredients.
  expect([has(food) - before, ...mix.map(([id]) => has(id))]).toEqual([total, ...mix.map(() => 0)]);
});

// ——— families

it('a litter is taken out once it is due, mating ages the father, and the house has room for three mothers', async () => {
  const [boar, ...sows] = await begin(BOAR, WHITE, WHITE, WHITE, WHITE);
  for (const sow of sows) sow.estrusState = ESTRUS;
  // Each success makes one more sow pregnant, so the first three fill the breeding house and the
  // fourth is refused.
  expect(sows.map((sow) => farm().tryDoMating(boar!.uid, sow.uid))).toEqual([true, true, true, false]);
  // Three matings cost the boar 12 days, four each. A sow paired with herself fails the gender
  // check before any ageing.
  expect([boar!.stagePassTime, farm().tryDoMating(sows[3]!.uid, sows[3]!.uid)]).toEqual([12 * DAY, false]);
  const [mother] = sows;
  expect(farm().tryDoOutNewPig(mother!.uid)).toEqual([]);
  mother!.estrusStatePassTime = 4 * DAY;
  // Taken before the birth, which gives the sow a new empty list. This one keeps the kinds drawn
  // at mating.
  const litter = mother!.birthPigIds!;
  const born = farm().tryDoOutNewPig(mother!.uid);
  expect(born.map((uid) => farm().getPigByUid(uid)!.pigId)).toEqual(litter);
  // The properties are evaluated in order: the litter can't be taken out twice, and the birth has
  // freed the place that the fourth sow now takes.
  expect({ state: mother!.estrusState, born: farm().tryDoOutNewPig(mother!.uid), mated: farm().tryDoMating(boar!.uid, sows[3]!.uid) }).toEqual({
    state: NURTURING,
    born: [],
    mated: true,
  });
});

it('a pregnant sow who grows old still has her litter, and a dead sow makes room for others', async () => {
  const [boar, sow] = await begin(BOAR, WHITE);
  sow!.estrusState = ESTRUS;
  // One hour before the end of her adult days, so the two-hour update below makes her old while
  // she is pregnant.
  sow!.stagePassTime = 20 * DAY - HOUR;
  farm().tryDoMating(boar!.uid, sow!.uid);
  farm().updatePigInfos(2 * HOUR);
  // Pregnancy is counted before gender and stage are looked at, so an old sow's litter still comes
  // due.
  farm().updatePigInfos(4 * DAY);
  expect([sow!.stage, farm().tryDoOutNewPig(sow!.uid).length > 2]).toEqual([OLD, true]);
  // Pregnant again and at the end of old age: one more minute kills her, and dying resets her
  // state, so she no longer counts as pregnant.
  Object.assign(sow!, { estrusState: PREGNANT, stagePassTime: 10 * DAY });
  farm().updatePigInfos(60);
  expect([sow!.stage, farm().getAllPregnantAnims()]).toEqual([DEAD, 0]);
});

it('a white and a black parent have mostly spotted piglets', async () => {
  await begin();
  // Litters hold only sow ids, whatever the father's kind, so counting sow ids is enough. Sixty
  // litters even out the luck of single draws.
  const litters = Array.from({ length: 60 }, () => farm()._doMating(BLACK + 1, WHITE)).flat();
  const count = (kind: number) => litters.filter((one) => one === kind).length;
  expect(count(SPOTTED)).toBeGreaterThan(count(WHITE));
  expect(count(WHITE)).toBeGreaterThan(count(BLACK));
});

// ——— money

it('after the flood buyers still come, and no pig leaves', async () => {
  const [FIRST_ORDER, ALL_ORDERS] = [19_030_053, 19_030_054];
  await begin(...Array.from({ length: 6 }, () => WHITE));
  const { mgrPlot, mgrCataclysm2, mgrGameTimer } = play.game;
  // Puts the start of the flood ten days before the first day of the test. The data must be in
  // place before `onLoad` reads it.
  mgrGameTimer.setData('mgrCataclysm2', { newStartDay: 60 });
  mgrCataclysm2.onLoad();
  const { length } = herd();
  let done = [FIRST_ORDER];
  // The mock reads `done` at each call, so assigning a new list later moves the story on without
  // another spy.
  vi.spyOn(mgrPlot, 'isTaskFinished').mockImplementation((id) => done.includes(id));
  await nextMorning(() => play.machine.force(0.99, 0.99, 0.99, 0.99));
  // The same draws drive homeless pigs away in the test about beds; here the herd must keep its
  // size, and the only order is the first buyer's, with uid 0.
  expect([Object.keys(farm().getOrderInfos()), herd().length]).toEqual([['0'], length]);
  done = [FIRST_ORDER, ALL_ORDERS];
  for (let day = 0; day < 3; day++) await nextMorning();
  expect(farm().getOrderCount()).toBeGreaterThan(1);
});

it('buyers ask for breeds on the farm; other orders go, except accepted ones that can still be filled', async () => {
  await begin(WHITE);
  const { mgrPlot, mgrGameTimer } = play.game;
  mgrPlot.finishSeriesTask(mgrPlot.map2Start.get(19_030_054)!);
  farm().getFarmLv() < 5 && (farm().yard.record.saleVolume = 1_000_000);
  const asks = { id: 10, stage: 1, count: 1, starIdx: 0, starAdd: 0 } as const;
  const [SOLD, WILD] = [3, 4];
  // Orders 91 to 93 ask for a breed the farm lacks and 94 to 96 for one it can supply. 91 and 92
  // aren't accepted yet, so 93 is the accepted order that can't be filled.
  for (const uid of [91, 92, 93, 94, 95, 96]) farm().getOrderInfos()[uid] = { ...asks, uid, type: uid > 93 ? SOLD : WILD, state: Number(uid > 92) };
  const asked: number[] = [];
  for (let day = 72; day < 112; day += 2) {
    mgrGameTimer.setDayAndTime(day, 9 * HOUR);
    farm().tryUpdate();
    for (const [uid, { type }] of Object.entries(farm().getOrderInfos())) {
      if (Number(uid) > 93) continue;
      asked.push(type);
      // Taking each new order off the list makes room for the next, so twenty updates give enough
      // orders to judge the breeds.
      delete farm().getOrderInfos()[Number(uid)];
    }
  }
  expect([asked.length > 8, new Set(asked), Object.keys(farm().getOrderInfos())]).toEqual([true, new Set([1]), ['94', '95', '96']]);
});

it('the first buyer comes only once, even if the player never claims the reward of that task', async () => {
  await begin();
  const { mgrPlot, mgrGameTimer, mgrTask } = play.game;
  mgrPlot.showNext(19_030_053);
  // Finishes the task itself but leaves its reward unclaimed until the end of the test.
  mgrTask.finishBaseTask(play.table('plot_main_task_db')[19_030_053]!.baseTaskId!);
  mgrGameTimer.setDayAndTime(70, 9 * HOUR);
  farm().tryUpdate();
  farm().acceptOrder(0);
  const sold = farm().getOrderUsePigs().slice(0, 2);
  expect(
    farm().doFinishOrder(
      0,
      sold.map(({ uid }) => uid),
    ).bSuc,
  ).toBe(true);
  // With no usable pigs left, a second visit would have to bring new piglets, and the herd count
  // below would show them.
  for (const { uid } of farm().getOrderUsePigs()) farm().doDeletePig(uid);
  const left = herd().length;
  mgrGameTimer.setDayAndTime(70, 15 * HOUR);
  farm().tryUpdate();
  expect([farm().getOrderInfoByUid(0), herd().length]).toEqual([undefined, left]);
  mgrPlot.obtainTaskReward(19_030_053);
  expect(mgrPlot.isTaskFinished(19_030_054)).toBe(true);
});

it.each([
  { what: 'piglets', herd: () => {}, stage: 0, count: 2 },
  { what: 'piglets that have grown', herd: (pigs: PigInfo[]) => pigs.forEach((info) => Object.assign(info, { stage: 1 })), stage: 1, count: 2 },
  { what: 'only the first sow is left', herd: (pigs: PigInfo[]) => pigs.slice(1).forEach(({ uid }) => farm().doDeletePig(uid)), stage: 0, count: 2 },
])('the first buyer takes pigs that are there: $what', async ({ herd: prepare, stage, count }) => {
  await begin();
  const { mgrPlot, mgrTask, mgrGameTimer } = play.game;
  // The herd is changed before the order exists, because the order is fitted to the pigs present
  // when the buyer comes.
  prepare(herd());
  await play.open('vPigPakingOrderDialog');
  await play.live({ seconds: 10 });
  // A player who has never talked to 马村长 is sent to him, and finds this task on the task card.
  expect([play.texts().some((line) => line.includes('去问问马村长')), mgrPlot.isTaskExecuting(19_030_053)]).toEqual([true, true]);
  play.closeAll();
  mgrTask.finishBaseTask(play.table('plot_main_task_db')[19_030_053]!.baseTaskId!);
  mgrGameTimer.setDayAndTime(70, 9 * HOUR);
  farm().tryUpdate();
  const [order] = Object.values(farm().getOrderInfos());
  // Even with only the sow left, two piglets are asked for and can be delivered, so the buyer's
  // arrival must have added them.
  expect([order, farm().checkIsCanFinishOrder(order!, farm().getOrderUsePigs())]).toMatchObject([{ stage, count }, true]);
});

it('a farm without any pig gets the first family at the next start', async () => {
  play = await newGame({ slot: 1, day: 75, hour: 9 });
  farm().settle();
  farm().onLoad();
  farm().onStart();
  expect([farm().getInitPigUid() > 0, herd().length >= 4]).toEqual([true, true]);
  const { length } = herd();
  // A second start must not add another family.
  farm().onStart();
  expect(herd()).toHaveLength(length);
});

it("a house and a pig cost their price once, and can't be bought without enough money", async () => {
  await begin();
  const gold = play.gold;
  // Evaluated from top to bottom, so `paid` covers all three attempts: one house is paid for and
  // the two refusals cost nothing.
  expect({
    built: farm().tryBuildHouse(2),
    builtAgain: farm().tryBuildHouse(2),
    builtWithoutGold: farm().tryBuildHouse(3),
    paid: gold - play.gold,
  }).toEqual({ built: true, builtAgain: false, builtWithoutGold: false, paid: 4000 });
  // Brings the money to exactly 100, whatever was left after building.
  play.game.mgrBag.addItemAmount(GOLD, -play.gold + 100, '');
  const before = herd().length;
  expect({ bought: farm().tryBuyShopItem(1, 1), gold: play.gold, herd: herd().length }).toEqual({ bought: false, gold: 100, herd: before });
});

it('the farm reads as much of a damaged record as possible', async () => {
  await begin(WHITE);
  const { storage } = play;
  // One pig has text for its weight and the other is no object at all; feed, houses and events
  // have the wrong type as well.
  play.game.mgrGameTimer.setData('mgrPig', {
    pigInfos: { 1: { uid: 7, pigId: WHITE, weight: 'much' }, 2: 'gone' },
    lastUpdateTime: 5,
    foods: 'corn',
    houseOwnedArr: { a: 1 },
    events: 7,
  });
  farm().onLoad();
  await play.live({ seconds: 3 });
  // The readable pig survives with weight 0, the bad feed counts as none, house 1 is owned again,
  // and the game still saves.
  expect({
    pigs: herd().length,
    weight: herd()[0]!.weight,
    food: farm().getCurTroughFoodsCount(),
    house: farm().isHouseOwn(1),
    stored: storage.size > 0,
  }).toEqual({ pigs: 1, weight: 0, food: 0, house: true, stored: true });
});
