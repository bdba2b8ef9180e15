/*
 * Plays the manager of the farm workers in a headless game and compares gold, tips, places and
 * stores with fixed numbers. Before each test, a new play begins on day 10 at 8 o'clock with 1000
 * 元, and three workers join who have no field yet. The tests mostly call the manager directly;
 * some tap buttons in dialogs, where the question to the player matters. Within a test the steps
 * share one play, so each expectation builds on the deeds before it and their order can't be
 * changed.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const [SON_IN_LAW, AUNT, MUTE] = [301, 302, 309];
const HOE = 111_006_001;
const AXE = 10_040;
const SEED = 111_001_001;

let play: Play;
/**
 * A function rather than a constant, because `play` is replaced before each test.
 */
const hands = () => play.game.mgrFarmWorker;
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);
/**
 * The three places as one string, with 0 for an empty one: '301,0,0' is worker 301 at the first
 * place.
 */
const places = (fieldId: number) => hands().getFieldInfoByFieldId(fieldId)!.workerIds.join();
const hoursPass = (hours: number) => play.game.mgrGameTimer.trySkipTime(hours * 3600, false);

const begin = mornings({ slot: 2, day: 10, hour: 8, gold: 1000 });
beforeEach(async () => {
  play = await begin();
  for (const workerId of [SON_IN_LAW, AUNT, MUTE]) hands().addNewWorker(workerId);
});

it('a worker is paid when taken off the last field, but not when moved to another place', () => {
  // Each step starts from the places that the step before left behind. `places` describes field 1
  // only, which is why it reads '0,0,0' after the fourth step: worker 301 has moved to field 2 and
  // is still hired, so nothing is due until `dismissWorker` sends them away for 40. In the sixth
  // step the newcomer takes an occupied place, and the wage of 40 goes to the worker who is pushed
  // out.
  const steps: [what: () => unknown, places: string, paid: number][] = [
    [() => hands().hireWorker(1, SON_IN_LAW, 0), '301,0,0', 0],
    [() => hands().hireWorker(1, SON_IN_LAW, 0), '301,0,0', 0],
    [() => hands().hireWorker(1, SON_IN_LAW, 2), '0,0,301', 0],
    [() => hands().hireWorker(2, SON_IN_LAW, 1), '0,0,0', 0],
    [() => hands().hireWorker(1, AUNT, 1), '0,302,0', 0],
    [() => hands().hireWorker(1, MUTE, 1), '0,309,0', 40],
    [() => hands().dismissWorkerByField(1, 1), '0,0,0', 40],
    [() => hands().dismissWorkerByField(1, 1), '0,0,0', 0],
    [() => hands().dismissWorker(SON_IN_LAW), '0,0,0', 40],
    [() => hands().hireWorker(9, AUNT, 0), '0,0,0', 0],
    [() => hands().hireWorker(1, 310, 0), '0,0,0', 0],
  ];
  for (const [i, [deed, after, paid]] of steps.entries()) {
    // Read anew for each step, so that `paid` is the cost of this deed alone and not the sum so
    // far.
    const before = play.gold;
    deed();
    // The index is compared along with the rest only so that a failure shows which step it was.
    expect({ i, after: places(1), paid: before - play.gold }).toEqual({ i, after, paid });
  }
  // The last two steps name a field and a worker that don't exist. They change nothing and leave
  // one tip each.
  expect(play.tips.slice(-2)).toEqual(['区域不存在9!', '员工不存在310!']);
});

it('items keep their properties in the store of a field, which takes only items for field work', () => {
  const { mgrItems } = play.game;
  // Two stacks of the same seed that differ in price, so the test can tell which seeds were moved.
  mgrItems.addItemAmount(SEED, 3, '', false, { price: 1 });
  mgrItems.addItemAmount(SEED, 4, '', false, { price: 2 });
  hands().transferTools2WareHouse(1, SEED, 5);
  const stored = () =>
    hands()
      .getWareHouseByOperateType(1, 'seeding')!
      [SEED]!.map(({ amount, param }) => [amount, param?.price]);
  // Five of the seven seeds move: all 3 at price 1, then 2 of the 4 at price 2. The bag keeps 2.
  expect([has(SEED), stored()]).toEqual([
    2,
    [
      [3, 1],
      [2, 2],
    ],
  ]);
  // A negative amount brings items back to the bag, beginning with the last stack: 2 at price 2,
  // then 2 at price 1. One seed stays in the store and the bag has 2 + 4 = 6.
  hands().transferTools2WareHouse(1, SEED, -4);
  expect([has(SEED), stored()]).toEqual([6, [[1, 1]]]);
  // Both requests exceed what is there by at least one: 3 from a store with 1, and 7 from a bag
  // with 6. Such a request is refused as a whole, without moving the part that would be possible.
  hands().transferTools2WareHouse(1, SEED, -3);
  hands().transferTools2WareHouse(1, SEED, 7);
  expect({ seeds: has(SEED), stored: stored(), tips: play.tips.slice(-2) }).toEqual({
    seeds: 6,
    stored: [[1, 1]],
    tips: ['道具数量不足!', '道具数量不足!'],
  });
  mgrItems.addItemAmount(AXE, 1, '');
  // An axe isn't used for work on a field, so it stays in the bag and the store counts 0.
  hands().transferTools2WareHouse(1, AXE, 1);
  expect([has(AXE), hands().getToolAmountFromWareHouse(1, AXE)]).toEqual([1, 0]);
});

it('work wears one hoe of a stack, and only if the bed still needs it', () => {
  const { mgrFarm, mgrItems } = play.game;
  mgrFarm.unlockGrid(1, 1, false, true);
  mgrItems.addItemAmount(HOE, 3, '');
  hands().transferTools2WareHouse(1, HOE, 3);
  hands().hireWorker(1, SON_IN_LAW, 0);
  // Pretends that today's plan is already made, with work from 7 o'clock for 9 hours. At 8 the
  // worker is therefore on duty, and the test doesn't depend on the hour that a plan would choose.
  Object.assign(hands().getWorkerByWorkerId(SON_IN_LAW)!, { lastWorkDayIndex: 10, startWorkHour: 7, workDuration: 9 });
  hands().tryUpdateWorker(0.05);
  expect(hands().getWorkerTask(SON_IN_LAW)).toMatchObject({ gridId: 1, type: hands().FARM_WORKER_TASK_TYPE.PLOW });
  const hoes = () =>
    hands()
      .getWareHouseByOperateType(1, 'plow')!
      [HOE]!.map(({ amount, param }) => [amount, param!.durability]);
  // The task is to plow, so watering must leave the hoes as they are.
  hands().watering(SON_IN_LAW);
  expect(hoes()).toEqual([[3, 100]]);
  // The first call turns the bed and wears one hoe from 100 to 98, which splits it from the stack
  // of 3. The second finds no task any more and must not wear a hoe again.
  hands().plow(SON_IN_LAW);
  hands().plow(SON_IN_LAW);
  expect(hoes()).toEqual([
    [1, 98],
    [2, 100],
  ]);
  expect([mgrFarm.getGridInfo(1, 1)!.state, hands().getWorkerTask(SON_IN_LAW)]).toEqual([mgrFarm.grid_state.turned, undefined]);
});

it('a training takes the hours that were announced, by day and by night', () => {
  const cost = hands().workerLevelCfgs[AUNT]![1]!.upgradeNeedMoneyAmount;
  expect([hands().develop(AUNT), play.gold]).toEqual([true, 1000 - cost]);
  // A second training is refused while the first one runs, and costs nothing.
  expect({ trained: hands().develop(AUNT), gold: play.gold, tip: play.tips.at(-1) }).toEqual({
    trained: false,
    gold: 1000 - cost,
    tip: '正在培养中...',
  });
  // The training takes 10 hours, so 4 are left after 6. The comparison allows a difference of less
  // than 0.05 hours.
  hoursPass(6);
  expect(hands().getWorkerByWorkerId(AUNT)!.lastDevelopDuration).toBeCloseTo(4, 1);
  // From 14 o'clock to 7 the next morning is more than the 4 hours that are left, so the night has
  // to count for the training to be over.
  play.game.mgrGameTimer.setDayAndTime(11, 7 * 3600);
  hoursPass(0.2);
  expect({ level: hands().getDevelopLevel(AUNT), spedUp: hands().speedUpCultivate(AUNT), tip: play.tips.at(-1) }).toEqual({
    level: 2,
    spedUp: false,
    tip: '当前员工没有进行培养',
  });
});

it("wages are paid once an evening, and workers who can't be paid leave", () => {
  hands().hireWorker(1, AUNT, 0);
  hands().hireWorker(2, MUTE, 0);
  // The warden is only for hire once the player has enough favour with them.
  play.game.mgrSocialize.setFavoriteByNpcId(13, 20);
  hands().hireWarden(13);
  expect(hands().getTotalWages()).toBe(40 + 40 + 60);
  // Leaves 70 元 for wages of 140. The first worker gets 40; the 30 that remain are too little for
  // the second worker, who wants 40, and for the warden, who wants 60.
  play.gold -= 930;
  // The result lists those who left unpaid. An entry has either a `workerId` or a `wardenId`.
  expect(
    hands()
      .payWages()
      .map(({ workerId, wardenId }) => workerId ?? wardenId),
  ).toEqual([MUTE, 13]);
  // Nobody who left has a place any more. The worker who was paid stays, and the total is 0
  // because today's wages are settled.
  expect({ gold: play.gold, firstField: places(1), secondField: places(2), warden: hands().curWardenId, wages: hands().getTotalWages() }).toEqual({
    gold: 30,
    firstField: '302,0,0',
    secondField: '0,0,0',
    warden: 0,
    wages: 0,
  });
});

it.each([
  { gold: 3, left: 3, tip: '金钱不足!' },
  { gold: 4, left: 1, tip: '宋姐心情+8' },
])('a soda for the warden costs 3 元: a player with $gold 元 has $left afterwards', async ({ gold, left, tip }) => {
  play.game.mgrSocialize.setFavoriteByNpcId(13, 20);
  hands().hireWarden(13);
  // Set after the warden is hired and before the dialog opens, so that the soda is the only thing
  // that can change it.
  play.gold = gold;
  await play.open('vFarmWorkerManagerDialog');
  await play.tap('vFarmWorkerManagerDialog/buttonCoke');
  expect([play.gold, play.tips.at(-1)]).toEqual([left, tip]);
});

it.each([
  { who: 'worker', open: 'vFarmWorkerWorkerDetailDialog', button: 'buttonDismiss', owes: 37 },
  { who: 'warden', open: 'vFarmWorkerManagerDialog', button: 'buttonUnwarden', owes: 57 },
  { who: 'warden in the list', open: 'vFarmWorkerManagerDetailDialog', button: 'buttonChange', owes: 57 },
] as const)('a player without the money for the wage of a $who is told the debt before sending them away', async ({ open, button, owes }) => {
  hands().hireWorker(1, AUNT, 0);
  play.game.mgrSocialize.setFavoriteByNpcId(13, 20);
  hands().hireWarden(13);
  // Taps the button with the given gold and tells whether the debt is mentioned. The first call
  // must not send anybody away, because the second one asks about the same person.
  const ask = async (gold: number) => {
    play.gold = gold;
    await play.closeAll();
    await play.open(open, { fieldId: 1, workerIndex: 0 });
    await play.tap(`${open}/${button}`);
    await play.step(1);
    return play.texts().some((text) => text.includes(`付完倒欠${owes}块`));
  };
  // 60 元 cover either wage, so no debt is mentioned. With 3 元, a wage of 40 leaves a debt of 37
  // and one of 60 a debt of 57.
  expect([await ask(60), await ask(3)]).toEqual([false, true]);
  await play.tap('vPromptDialog/确定');
  // After the player agrees, the wage is paid in full and the gold goes below zero.
  expect(play.gold).toBe(-owes);
});

it('a worker who left without wages comes back only for what they are owed', () => {
  hands().hireWorker(1, AUNT, 0);
  play.game.mgrSocialize.setFavoriteByNpcId(13, 20);
  hands().hireWarden(13);
  play.gold = 0;
  // With no gold at all, both leave and their wages are noted as owed.
  hands().payWages();
  play.game.mgrGameTimer.setDayAndTime(play.game.mgrGameTimer.getCurDayIndex() + 1, 7 * 3600);
  // One 元 less than the smaller debt, so neither comes back and nothing is taken.
  play.gold = 39;
  expect([hands().hireWorker(1, AUNT, 0), hands().hireWarden(13), play.gold]).toEqual([false, false, 39]);
  play.gold = 150;
  expect([hands().hireWorker(1, AUNT, 0), hands().hireWarden(13), play.gold], 'wages of 40 and 60').toEqual([true, true, 50]);
  // The debt was settled on return, so a move to another field costs nothing more.
  hands().hireWorker(2, AUNT, 0);
  expect(play.gold, 'once').toBe(50);
});

it('thirty draws bring at least one new worker, and the first ten cost a tenth less', () => {
  // The loops below need draws that succeed, and up to ten rounds of thirty may follow, so the
  // purse has to be large.
  play.gold += 100_000;
  const before = play.gold;
  expect(hands().tenDraw()).toHaveLength(10);
  // 2600 less a tenth. The second ten cost the full 2600.
  expect(before - play.gold).toBe(2340);
  hands().tenDraw();
  expect(before - play.gold).toBe(2340 + 2600);
  for (let i = 0; i < 7; i++) hands().singleDraw();
  const known = () => Object.keys(hands().getAllWorkers()).length;
  for (let round = 0; hands().getWorkersToCome().length > 0 && round < 10; round++) {
    // Stops right before a draw whose number is a multiple of 30, which is the one that brings
    // somebody for certain.
    while (hands().getDrawCount() % 30 !== 29) hands().singleDraw();
    const there = known();
    // Asked again here, because the draws of the inner loop may have brought the last worker. Then
    // the certain draw has nobody left to bring.
    const bAnybodyLeft = hands().getWorkersToCome().length > 0;
    hands().singleDraw();
    expect(known() - there).toBe(bAnybodyLeft ? 1 : 0);
  }
  expect(hands().getWorkersToCome()).toEqual([]);
  play.gold = 259;
  expect({ drawn: hands().singleDraw(), tip: play.tips.at(-1), gold: play.gold }).toEqual({ drawn: undefined, tip: '金钱不足!', gold: 259 });
});

it('the workers of a damaged record can still be sent to the fields', () => {
  const { mgrGameTimer } = play.game;
  // Each entry is broken in its own way: numbers out of range or of the wrong type, doubled and
  // unknown fields, a worker without a row in the tables, a worker and a field that aren't
  // objects, and a hoe stack below zero.
  mgrGameTimer.setData('mgrFarmWorker_v3', {
    lastUpdateTime: 0,
    curWardenId: 999,
    allWorkers: {
      301: { startLevel: 99, level: 'x', hireFields: [1, 1, 7, 'a'], workDuration: null, talentParams: 5 },
      302: { hireFields: [1] },
      777: { hireFields: [1] },
      309: 'gone',
    },
    allFieldInfos: {
      1: {
        workerIds: [301, 301, 777],
        plowWareHouse: { [HOE]: [{ itemId: HOE, amount: -2 }, { itemId: HOE, amount: 2, param: { durability: 'x' } }, 7] },
        workerTasks: [],
      },
      2: null,
    },
  });
  // `onLoad` reads the damaged record, and `onStart` makes workers and fields agree. Both are
  // needed before anything can be checked.
  hands().onLoad();
  hands().onStart();
  expect({ firstField: places(1), secondField: places(2), warden: hands().curWardenId }).toEqual({
    firstField: '301,0,0',
    secondField: '0,0,0',
    warden: 0,
  });
  // Worker 302 claims field 1, but the field doesn't list them, so the claim is dropped. 777 and
  // 309 are gone altogether.
  expect(Object.entries(hands().getAllWorkers()).map(([id, { level, hireFields }]) => [id, level, hireFields])).toEqual([
    ['301', 1, [1]],
    ['302', 1, []],
  ]);
  expect(hands().getToolAmountFromWareHouse(1, HOE)).toBe(2);
  hoursPass(13);
  // This would fail for NaN, too, which a broken number in a worker could otherwise carry into the
  // wages.
  expect(hands().getTotalWages()).toBeGreaterThan(0);
  expect(hands().hireWorker(2, 302, 0)).toBe(true);
});

it('a player who ends the day early is told what the workers are paid at nine', async () => {
  // Keeps a story task from starting in place of the end of the day.
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.game.mgrRentHouse.rentHose(1);
  for (const [place, workerId] of [SON_IN_LAW, AUNT].entries()) hands().hireWorker(1, workerId, place);
  play.game.mgrGameTimer.setDayAndTime(10, 18 * 3600);
  await play.live({ seconds: 2 });
  play.closeAll();
  await play.step(1);
  await play.tap('vHud/结束今天');
  // Two workers at 40 元 each.
  expect(play.texts().join()).toContain('九点给地里的帮手发工钱，80块');
});
