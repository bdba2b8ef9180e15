/*
 * Plays the building-site jobs in a headless game and checks energy, tools, taps, wages and the
 * ways a job can end. A test usually starts with `atWork`, which hires three workers, pays 300 in
 * and hands back the running game with its open view. It then sets fields on that view or its
 * controller to reach a rare moment, and lets simulated seconds pass so that the game reacts.
 * Tests about pay go through `divide` or an ending that skips it, then compare the gold with 6 for
 * a brick less the wages.
 */
import { describe, expect, it, vi } from 'vitest';
import { GUIDE, ITEM_REASON_DB_ID } from '@/cfgIds';
import { overlaps } from '@/engine/geometry';
import { MemoryStorage, newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { closePage, putAway, reopen, state } from '../../../test/closedPage';
import { UNLIMITED_BUFF_ID } from './rows';
import { ENUM_WORKER_STATE } from './site/moods';
import { toolDoes } from './toolDoes';
import type { vEngineeringLongTermDialog } from './views/vEngineeringLongTermDialog';
import type { vEngineeringMoveBrickDialog } from './views/vEngineeringMoveBrickDialog';

/** The step 头一回当头儿. */
const FIRST_SHIFT = 3005;
/**
 * The tests use WORK_TIRED3 for a worker whose card reads 该歇, and BOREDOM for one who has stopped
 * and needs the horn or hot sauce to get going again.
 */
const { WORK_NORMAL1, WORK_TIRED3, BOREDOM, REST, COLD } = ENUM_WORKER_STATE;
const [TEA, PEPPER, LUNCH_TODAY, LUNCH] = [708003001, 708003004, 708003008, 708004015];

/** The task that counts all jobs. */
const WORKS = 634_001_900;

type Hud = { shift: vEngineeringMoveBrickDialog; project: vEngineeringLongTermDialog };
/**
 * One name serves three ends: the dialog to open, the first part of a button's path, and the
 * global under which the open view is found. `as const` keeps the exact names in the type.
 */
const views = { shift: 'vEngineeringMoveBrickDialog', project: 'vEngineeringLongTermDialog' } as const;
/** Starts a job with three workers. The player had 500 元 and has put 300 of them into it. */
async function atWork<K extends keyof Hud>(
  kind: K,
  { hour = 9, storage = new MemoryStorage(), knows = true, led = false } = {},
): Promise<{ play: Play; hud: Hud[K] }> {
  // Gold starts at 500 and the bond takes 300, so 200 is left. That 200 is the first term in the
  // wage sums further down.
  const play = await newGame({ slot: 1, day: 20, hour, gold: 500, storage });
  const { mgrContracter, mgrGuide, mgrAd } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  // The ids skip 2, so an index in `controller.workers` is not an id: `workers[1]` is the worker
  // with id 3, as the test of a man who falls ill relies on.
  for (const id of [1, 3, 4]) mgrContracter.invitedWorker(id);
  // With `knows` set to false the guide stays open, and it holds the shift's clock until the
  // player has followed it. Most tests need the clock to run, so the default finishes it here.
  if (knows) mgrGuide.forceFinishGuide(GUIDE.crew);
  mgrGuide.forceFinishGuide(GUIDE.crewWages);
  // Finishes one job before the bond is paid, so the player counts as somebody who has led before.
  // The job under test starts afterwards with its own 300.
  if (led) mgrContracter.finishJob(0, 0);
  mgrContracter.payBond(300, ITEM_REASON_DB_ID.projectBegun);
  await play.open(views[kind]);
  // The project opens with a store for tools, which must be confirmed before its start button can
  // be used. A shift has no such step.
  if (kind === 'project') await play.tap('vEngineeringLongTermSelectDialog/buttonOk');
  await play.live({ seconds: 1 });
  await play.tap(`${views[kind]}/buttonStart`);
  // The view is read only after the start button was tapped, when the dialog has certainly been
  // opened and registered under its name.
  return { play, hud: Reflect.get(globalThis, views[kind]) as Hud[K] };
}
/** Sets how many bricks each worker has moved. */
const moved = ({ controller }: Hud[keyof Hud], bricks: number): void => {
  // Sets the same count for each of the three, so 70 means 210 bricks on the bill, worth 6 * 210 =
  // 1260. Workers who go on working add to it, which is why some tests sum the real counts
  // afterwards.
  for (const worker of controller.workers) worker.movedBrickAmount = bricks;
};
/** Open dialogs of the site: the town may have opened others. */
const sites = (play: Play): string[] => play.dialogs().filter((name) => name.startsWith('vEngineering'));
/** Gets at once what a video gives: a free ticket is used in place of the video. */
function help(play: Play, event: string, what = {}): void {
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET, 1, '');
  play.game.mgrAd.useAdTicket(event, what);
}
/**
 * Takes the view's name because the bills of a shift and of the project share the same button and
 * the same question. The four seconds let the payment finish before a caller reads the gold.
 */
async function divide(play: Play, view: string): Promise<void> {
  await play.appears(`${view}/buttonConfrim`);
  await play.tap(`${view}/buttonConfrim`);
  await play.tap('vPromptDialog/确认分配');
  await play.live({ seconds: 4 });
}

describe('a worker', () => {
  // The three rows cover the limits: tea at energy 90 ends at exactly 100, hot sauce moves a bored
  // worker to WORK_TIRED3 without adding energy, and it leaves a resting worker at rest with the
  // same 40.
  it.each([
    { what: 'tea for somebody who is nearly fresh', energy: 90, mood: WORK_NORMAL1, tool: TEA, makes: [100, WORK_NORMAL1] },
    { what: 'hot sauce for somebody who is bored', energy: 0, mood: BOREDOM, tool: PEPPER, makes: [0, WORK_TIRED3] },
    { what: 'hot sauce for somebody who rests', energy: 40, mood: REST, tool: PEPPER, makes: [40, REST] },
  ])('has the right energy and state after $what', async ({ energy, mood, tool, makes }) => {
    const { hud } = await atWork('shift');
    const worker = hud.controller.workers[0]!;
    worker.workerState = mood;
    worker.energy = energy;
    worker.addbuff(tool);
    expect([worker.energy, worker.workerState]).toEqual(makes);
  });

  it('speaks in a bubble that no display of the project covers', async () => {
    const { play, hud } = await atWork('project');
    const worker = hud.controller.workers[0]!;
    worker.showWorkerWord('这块砖比我昨天的觉还沉，我得歇一歇再说', 3);
    await play.step(0.5);
    const words = worker.nodeWorkerWord.worldBounds;
    // Compares rectangles in world coordinates, since the bubble and the displays have different
    // parents. The width is checked too, because a bubble without a size would overlap nothing and
    // pass for the wrong reason.
    const covers = [hud.nodeProgressText, hud.nodeWorkers].filter((node) => overlaps(node.worldBounds, words));
    expect([words.width > 0, covers.map(({ name }) => name)]).toEqual([true, []]);
  });

  it('speaks above the button of a full basket, and not behind it', async () => {
    const { play, hud } = await atWork('shift');
    const { workers, hangingBaskets } = hud.controller;
    await play.until('a basket hangs', () => hangingBaskets.some((one) => one.isRuning()));
    const basket = hangingBaskets.find((one) => one.isRuning())!;
    // Fills each order by hand instead of waiting for bricks. The basket notices this only when
    // the game runs on, hence the wait for `isFullLoad` after it.
    for (const item of basket.orderItems.values()) item.haveAmount = item.needAmount;
    await play.until('it is full', () => basket.isFullLoad());
    const worker = workers[0]!;
    // Puts the worker right below the basket, where the bubble would most likely meet the button
    // of the full basket.
    worker.node.position = { x: basket.nodeRes.x - 20, y: basket.nodeRes.y - 50 };
    worker.showWorkerWord('满篮子还没送走，先撂下', 3);
    await play.step(0.5);
    // There is one sign for each basket under `signs`, and just the full basket shows an active
    // `nodeFullLoad`, so the search picks the sign by that flag.
    const button = hud.controller.nodeRoot.children
      .filter(({ name }) => name === 'signs')
      .map((signs) => signs.find('nodeFullLoad')!)
      .find(({ active }) => active)!;
    const [words, pressed] = [worker.nodeWorkerWord, button.find('btn')!].map((node) => node.worldBounds);
    expect([words!.width > 0, overlaps(words!, pressed!)]).toEqual([true, false]);
  });

  it('rests after two taps on them, and takes a tool that is dragged onto them', async () => {
    const { play, hud } = await atWork('shift');
    await play.live({ seconds: 20 });
    const worker = hud.controller.workers[0]!;
    // The first tap only brings up the question about a rest; the tap on `nodeButtonRest` is the
    // one that changes the state. The offset of 40 aims at the body and not at the feet.
    await play.tap(worker.node.toWorld({ x: 0, y: 40 }));
    await play.tap(worker.nodeButtonRest.toWorld());
    expect(worker.workerState).toBe(REST);
    // A tap on a worker's card doesn't send them to rest, unless the card is red.
    const second = hud.controller.workers[1]!;
    await play.tap(hud.nodeState2.toWorld());
    expect(second.workerState).toBe(WORK_NORMAL1);
    const from = hud.nodeIItem1.toWorld();
    const to = worker.node.toWorld({ x: 0, y: 60 });
    // `drag` wants a distance and not a target, so the start is subtracted from the end. The
    // tool's price is booked on the shift as soon as it is handed over.
    await play.drag(from, { x: to.x - from.x, y: to.y - from.y });
    expect([hud.usedBuffIndexs, worker.buffId]).toEqual([[0], hud.curBuffDatas[0]!.id]);
    expect(hud.engineeringCost).toBe(hud.curBuffDatas[0]!.cost);
  });

  it('stops for a tap close by, and rests after a second tap', async () => {
    const { play, hud } = await atWork('shift');
    const [first, worker, third] = hud.controller.workers;
    // Waits for a worker who really has a target, because the test must show that the tap stops a
    // walk. Somebody who stands still anyway would prove nothing.
    await play.until('somebody who walks', () => worker!.targetPos !== null && worker!.node.x > -150, 30);
    // Moves the other two far away, so that a tap 80 beside the worker can't be taken as meant for
    // one of them.
    for (const other of [first, third]) other!.node.x = 500;
    worker!.energy = 50;
    // A function and not a value: the worker may move between the taps, and the spot beside them
    // has to be worked out anew each time.
    const beside = () => worker!.node.toWorld({ x: 80, y: 60 });
    await play.tap(beside());
    const { x } = worker!.node;
    await play.live({ seconds: 1 });
    expect([worker!.nodeButtonRest.active, worker!.node.x]).toEqual([true, x]);
    await play.tap(beside());
    expect(worker!.workerState).toBe(REST);
  });

  it('never rests because of taps on a basket, even when standing before it', async () => {
    const { play, hud } = await atWork('shift');
    const { workers, hangingBaskets } = hud.controller;
    await play.until('a basket hangs', () => hangingBaskets.some((one) => one.isRuning()));
    const basket = hangingBaskets.find((one) => one.isRuning())!;
    const [worker] = workers;
    // Clears the other workers out of the way, so that the taps concern just the basket and the
    // worker in front of it.
    for (const other of workers) other.node.x = -900;
    worker!.node.position = { x: basket.nodeRes.x, y: basket.nodeRes.y - 10 };
    const sign = () => basket.nodeRes.toWorld({ x: 0, y: 100 });
    for (let taps = 0; taps < 3; taps++) await play.tap(sign());
    expect([worker!.workerState, worker!.nodeButtonRest.active]).toEqual([WORK_NORMAL1, false]);
    // The worker's question about a rest hangs behind the basket's sign.
    worker!.node.position = { x: basket.nodeRes.x, y: basket.nodeRes.y - 56 };
    worker!.showButtonRest();
    // Aims at the question, but the sign in front of it gets the tap, so the worker goes on
    // working.
    await play.tap(worker!.nodeButtonRest.toWorld());
    expect(worker!.workerState).toBe(WORK_NORMAL1);
    // The question now lies over the basket's button.
    for (const item of basket.orderItems.values()) item.haveAmount = item.needAmount;
    await play.until('it is full', () => basket.isFullLoad());
    worker!.node.y = basket.nodeRes.y - 56;
    worker!.showButtonRest();
    // The same spot now holds a full basket. The tap sends the basket off, which is why
    // `isFullLoad` turns false, and the worker still doesn't rest.
    await play.tap(worker!.nodeButtonRest.toWorld());
    expect([worker!.workerState, basket.isFullLoad()]).toEqual([WORK_NORMAL1, false]);
    // The basket swings away, and the finger taps once more.
    await play.live({ seconds: 0.2 });
    // Hides the question opened by the test itself, so that the last check shows whether the two
    // late taps would open it again.
    worker!.nodeButtonRest.active = false;
    for (let taps = 0; taps < 2; taps++) await play.tap(worker!.node.toWorld({ x: 0, y: 100 }));
    expect([worker!.workerState, worker!.nodeButtonRest.active]).toEqual([WORK_NORMAL1, false]);
  });

  it('gets a tool that the player has tapped before, but none that was dragged back into its place', async () => {
    const { play, hud } = await atWork('shift');
    const from = hud.nodeIItem1.toWorld();
    const to = hud.nodeIItem2.toWorld();
    // Gathers all workers on one spot in the middle of the site, where a finger or a later tap can
    // easily meet them.
    for (const worker of hud.controller.workers) worker.node.position = { x: -60, y: -126 };
    await play.drag(from, { x: to.x - from.x, y: to.y - from.y });
    await play.tap(from);
    // Nothing is used up by the drag from slot to slot. The tap then takes the tool in hand, and
    // the label says what it does and that a worker must be tapped.
    expect([hud.usedBuffIndexs, hud.labelInHand.string]).toEqual([[], `${toolDoes(hud.curBuffDatas[0]!)}，点个人给他`]);
    const [, second] = hud.controller.workers;
    await play.tap(hud.nodeState2.toWorld());
    expect([hud.usedBuffIndexs, second!.buffId, second!.isStateRest()]).toEqual([[0], hud.curBuffDatas[0]!.id, false]);
    // A second tap on the tool keeps it in hand. A tap on the ground puts it back; then a tap on a worker asks about a rest again.
    for (let taps = 0; taps < 2; taps++) await play.tap(to);
    const bHeld = hud.nodeInHand.active;
    await play.tap(hud.controller.nodeRoot.toWorld({ x: 250, y: -126 }));
    await play.tap(second!.node.toWorld({ x: 0, y: 60 }));
    // Asks whether any worker shows the question, because workers stand close together and the tap
    // may reach another one than the second.
    const bAsked = hud.controller.workers.some(({ nodeButtonRest }) => nodeButtonRest.active);
    expect([bHeld, hud.usedBuffIndexs, bAsked]).toEqual([true, [0], true]);
  });
});

// Follows a box that arrives while the player is choosing. Tools in the slots must not change
// under the finger: the second slot still holds `other` after two updates, and the swap happens
// only with the tap on `buttonNewTools`.
it('old tools stay until the player opens the next box, so that a late tap sends nobody to rest', async () => {
  const { play, hud } = await atWork('shift');
  const [first, second] = hud.controller.workers;
  const [card1, card2] = [hud.nodeState1, hud.nodeState2].map((card) => card.toWorld());
  const slots = [hud.nodeIItem1, hud.nodeIItem2, hud.nodeIItem3].map((slot) => slot.toWorld());
  const [tea, other] = hud.curBuffDatas;
  hud.tryUpdateBuff(40);
  await play.live({ seconds: 15 });
  await play.tap(slots[0]!);
  hud.tryUpdateBuff(60);
  await play.live({ seconds: 15 });
  // Without a tool in hand, a tap on a red card would send the worker to rest.
  second!.refresh();
  await play.tap(card1!);
  expect([first!.buffId, first!.isStateRest(), hud.curBuffDatas[1]]).toEqual([tea!.id, false, other]);
  await play.tap(slots[0]!);
  await play.tap(card2!);
  // The first slot is already used, so tapping it again buys nothing: the cost stays at the price
  // of the first tool. The tap on the red card that follows must not count as a wish for rest
  // either.
  expect([hud.engineeringCost, second!.isStateRest()]).toEqual([tea!.cost, false]);
  await play.tap('buttonNewTools');
  await play.step(0.3);
  // The new tools are still moving up.
  await play.tap(slots[0]!);
  await play.tap(card2!);
  expect([hud.usedBuffIndexs, second!.buffId, play.shows('buttonNewTools')]).toEqual([[0], hud.curBuffDatas[0]!.id, false]);
});

describe('a shift', () => {
  it('explains itself the first time, while the clock stands still', async () => {
    const { play, hud } = await atWork('shift', { knows: false });
    const [worker] = hud.controller.workers;
    await play.appears('vGuideView');
    await play.live({ seconds: 5 });
    // Five seconds pass in the game, yet the shift has used less than one and nobody has lost
    // energy: the open guide holds both.
    expect([hud.controller.gameUsedDuration < 1, worker!.energy]).toEqual([true, 100]);
    await play.tap('vGuideView/我知道了');
    await play.live({ seconds: 1 });
    await play.tap(worker!.node.toWorld({ x: 0, y: 40 }));
    await play.live({ seconds: 3 });
    await play.tap(worker!.nodeButtonRest.toWorld());
    await play.live({ seconds: 1 });
    expect(worker!.workerState).toBe(REST);
    // The guide wants its steps in this order: a tap on the worker, a rest, then a tool. Positions
    // are read just before the drag, since the worker may have moved.
    const [from, to] = [hud.nodeIItem1.toWorld(), worker!.node.toWorld({ x: 0, y: 60 })];
    await play.drag(from, { x: to.x - from.x, y: to.y - from.y });
    await play.live({ seconds: 1 });
    expect(hud.usedBuffIndexs).toEqual([0]);
    await play.tap('vGuideView/我知道了');
    expect(play.game.mgrGuide.isGuideCompleted(GUIDE.crew)).toBe(true);
    await play.live({ seconds: 5 });
    // Energy falls again only once the guide is done, which shows that the hold on the shift has
    // been lifted.
    expect(hud.controller.workers[1]!.energy).toBeLessThan(100);
  });

  it('explains nothing to a player who has led before, and lets workers tire from the first second', async () => {
    const { play, hud } = await atWork('shift', { knows: false, led: true });
    await play.live({ seconds: 5 });
    expect([play.shows('vGuideView'), hud.controller.workers[0]!.energy < 100]).toEqual([false, true]);
  });

  it('lets tired workers recover quickly and hurry afterwards, while fresh ones fall asleep', async () => {
    const { play, hud } = await atWork('shift');
    const [tired, fresh] = hud.controller.workers;
    Object.assign(tired!, { workerState: WORK_TIRED3, energy: 5 });
    for (const worker of [tired!, fresh!]) worker.rest();
    await play.live({ seconds: 6 });
    // Six seconds are enough for the tired worker to return with the help 赶工. The fresh one sleeps
    // instead and, once back after 20 seconds in all, gets no such help.
    expect([tired!.workerState, tired!.helped, fresh!.bSleeps]).toEqual([WORK_NORMAL1, '赶工', true]);
    await play.live({ seconds: 14 });
    expect([fresh!.workerState, fresh!.helped]).toEqual([WORK_NORMAL1, '']);
  });

  it.each([
    { by: 'a tap on his card', wakes: (hud: vEngineeringMoveBrickDialog) => hud.nodeState1 },
    { by: 'the horn', wakes: (hud: vEngineeringMoveBrickDialog) => hud.buttonHorn.node },
  ])('lets $by wake a worker who was sent to sleep by mistake, with the energy from before', async ({ wakes }) => {
    const { play, hud } = await atWork('shift');
    const [worker] = hud.controller.workers;
    worker!.energy = 70;
    worker!.rest();
    await play.live({ seconds: 1 });
    // Falling asleep drops the energy from 70 to below 20 at once. Waking must give back the old
    // value, so anything above 50 shows that it was restored and not slowly regained.
    expect([worker!.bSleeps, worker!.energy < 20]).toEqual([true, true]);
    await play.tap(wakes(hud).toWorld());
    expect([worker!.workerState, worker!.energy > 50]).toEqual([WORK_NORMAL1, true]);
  });

  it('has a helper who says when he leaves; then the player is asked to send off the first full basket', async () => {
    const { play, hud } = await atWork('shift');
    help(play, 'video_auto_out_basket');
    await play.live({ seconds: 27 });
    // The helper still works after 27 seconds but already says he is thirsty, and is gone by 31. A
    // change to how long he stays must keep the warning before the end.
    expect([hud.bAutoHangingBasket, hud.nodeHelper.active, play.tips.at(-1)]).toEqual([true, true, expect.stringContaining('帮手渴了')]);
    await play.live({ seconds: 4 });
    expect([hud.bAutoHangingBasket, hud.nodeHelper.active]).toEqual([false, false]);
    await play.until('he asks', () => hud.labelOverseerBubble.string.includes('走你'), 30);
    // Exactly one full basket: the overseer asks at the first one and doesn't wait for more.
    expect(hud.controller.hangingBaskets.filter((one) => one.isFullLoad())).toHaveLength(1);
  });

  it('has a horn: fresh workers run, bored ones wake up, and tired ones squat down', async () => {
    const { play, hud } = await atWork('shift');
    const [fresh, bored, resting] = hud.controller.workers;
    resting!.workerState = WORK_TIRED3;
    resting!.hearHorn(8, 15);
    // Calls `hearHorn` directly, as the button has to stay unused for the check below. A tired
    // worker gets bored by the noise instead of running.
    expect(resting!.workerState).toBe(BOREDOM);
    bored!.workerState = BOREDOM;
    Object.assign(resting!, { workerState: REST, energy: 5 });
    // Keeps speed and energy from before the horn. Both change with the tap, to 1.5 times the
    // speed and at least 10 less energy.
    const { moveSpeed, energy } = fresh!;
    await play.tap('buttonHorn');
    expect([fresh!.moveSpeed, fresh!.energy < energy - 10, bored!.workerState, resting!.workerState]).toEqual([
      1.5 * moveSpeed,
      true,
      WORK_TIRED3,
      REST,
    ]);
    await play.live({ seconds: 9 });
    expect([fresh!.moveSpeed, play.shows('buttonHorn')], 'he needs his breath').toEqual([moveSpeed, false]);
  });

  it("shows red cards only for workers who need a rest; a worker who has just rested can't wear out", async () => {
    const { play, hud } = await atWork('shift');
    const { workers } = hud.controller;
    for (const [i, [mood, energy]] of (
      [
        [WORK_TIRED3, 80],
        [WORK_NORMAL1, 30],
        [REST, 99],
      ] as const
    ).entries())
      Object.assign(workers[i]!, { workerState: mood, energy });
    await play.step(0.1);
    // The state decides the card and not the energy: 80 with WORK_TIRED3 reads 该歇, while 30 with
    // WORK_NORMAL1 reads 起劲.
    expect([hud.labelMood1.string, hud.labelMood2.string]).toEqual(['该歇', '起劲']);
    await play.live({ seconds: 1 });
    expect(workers.map(({ canWearOut }) => canWearOut)).toEqual([false, true, false]);
    workers[1]!.wearOut();
    await play.step(0.1);
    expect([hud.labelMood2.string, workers[1]!.nodeWorkerWord.active]).toEqual(['该歇', true]);
  });

  it("treats a tap on a card that was red a moment ago as a good rest; a worker with a new tool can't wear out", async () => {
    const { play, hud } = await atWork('shift');
    const [worker, other] = hud.controller.workers;
    Object.assign(worker!, { workerState: WORK_TIRED3, energy: 97 });
    // At 97 the worker recovers without help within three seconds. The tap comes another three
    // seconds later, when the card is no longer red, and must still count as a rest and not as
    // sleep.
    await play.until('he is well again', () => worker!.workerState !== WORK_TIRED3, 3);
    await play.live({ seconds: 3 });
    await play.tap(hud.nodeState1.toWorld());
    expect([worker!.isStateRest(), worker!.bSleeps, worker!.energy >= 80]).toEqual([true, false, true]);
    const couldBefore = other!.canWearOut;
    other!.addbuff(LUNCH_TODAY);
    expect([couldBefore, other!.canWearOut]).toEqual([true, false]);
  });

  it('gives the tool in hand to the worker whose card is tapped; without a tool in hand, the tap means rest', async () => {
    const { play, hud } = await atWork('shift');
    const [tired] = hud.controller.workers;
    const [tool] = hud.curBuffDatas;
    Object.assign(tired!, { workerState: WORK_TIRED3, energy: 50 });
    await play.step(0.1);
    await play.tap(hud.nodeIItem1.toWorld());
    await play.tap(hud.nodeState1.toWorld());
    expect([tired!.isStateRest(), tired!.buffId, hud.engineeringCost]).toEqual([false, tool!.id, tool!.cost]);
    // The first tap emptied the hand, so the same tap on the same card now means rest.
    await play.tap(hud.nodeState1.toWorld());
    expect(tired!.isStateRest()).toBe(true);
  });

  it.each([
    { progress: 96, stays: true },
    { progress: 80, stays: false },
  ])('that ends at $progress % gets some extra seconds: $stays', async ({ progress, stays }) => {
    const { play, hud } = await atWork('shift');
    // Replaces the getter, so the progress stays fixed however many bricks are moved meanwhile.
    // Time then starts one second before the end of the shift.
    const shown = vi.spyOn(hud.controller, 'curProgress', 'get').mockReturnValue(progress);
    hud.controller.gameUsedDuration = 179;
    await play.live({ seconds: 6 });
    // One open dialog means that the shift still runs; two mean that the bill has opened over it.
    // At 96 % the shift goes on past its end, and at 80 % it doesn't.
    expect(sites(play)).toHaveLength(stays ? 1 : 2);
    if (!stays) return;
    shown.mockReturnValue(100);
    await play.live({ seconds: 4 });
    expect(sites(play)).toHaveLength(2);
  });

  it('tells a player who sends no basket off why bricks lie on the ground', async () => {
    const { play } = await atWork('shift');
    await play.until('a man with nowhere to go', () => play.texts().includes('满篮子还没送走，先撂下'), 90);
  });

  it('brings new tools when all have been given out', async () => {
    const { play, hud } = await atWork('shift');
    for (const index of [0, 1, 2]) hud.useTool(index);
    await play.live({ seconds: 5 });
    // After five seconds the empty slots are still there, and by eleven seconds a new set has
    // come. An empty `usedBuffIndexs` stands for a fresh box.
    expect(hud.usedBuffIndexs).toEqual([0, 1, 2]);
    await play.live({ seconds: 6 });
    expect(hud.usedBuffIndexs).toEqual([]);
  });

  it('has other tools in its second half: at most the hot sauce comes again', async () => {
    const { play, hud } = await atWork('shift');
    const before = hud.curBuffDatas.map(({ id }) => id);
    hud.tryUpdateBuff(40);
    expect(play.tips.at(-1)).toContain('新工具到了');
    await play.tap('buttonNewTools');
    await play.live({ seconds: 1 });
    const box = hud.curBuffDatas.map(({ id }) => id);
    // Hot sauce is left out of the comparison because it alone may come twice. The length is
    // checked as well, since an empty box would also repeat nothing.
    expect([box.length, box.filter((id) => id !== PEPPER && before.includes(id))]).toEqual([3, []]);
  });

  it.each([
    { missing: 20, inBaskets: 0, says: '有20块砖没搬，少卖120元' },
    { missing: 20, inBaskets: 8, says: '有12块砖没搬，少卖72元' },
    { missing: 8, inBaskets: 8, says: '' },
  ])('names the loss for $missing missing bricks, of which $inBaskets already lie in baskets', async (one) => {
    const { play, hud } = await atWork('shift');
    const { controller } = hud;
    const [[first, amount], ...others] = controller.stageData.targets as [[number, number], ...[number, number][]];
    // Meets every target except the first, which lacks `missing` bricks. The loss can then come
    // from one kind alone.
    controller.movedBricks = Object.fromEntries([[first, amount - one.missing], ...others].map(([type, count]) => [type, { [type!]: count! }]));
    const items = controller.hangingBaskets.flatMap(({ orderItems }) => [...orderItems.values()]);
    // Puts all bricks that hang in baskets into the first order. With 20 missing and 8 there, 12
    // count as lost, and 12 * 6 = 72. With 8 and 8 nothing is lost and the second line stays away.
    for (const [i, item] of items.entries()) item.haveAmount = i ? 0 : one.inBaskets;
    hud.settlement();
    await play.appears('vEngineeringMoveBrickResultDialog/buttonConfrim');
    expect(play.view('vEngineeringMoveBrickResultDialog').labelJudgement.string.split('\n')[1] ?? '').toBe(one.says);
  });

  it('makes all workers run in its last half minute, whatever they were doing', async () => {
    const { play, hud } = await atWork('shift');
    const { workers } = hud.controller;
    const usual = workers.map(({ moveSpeed }) => moveSpeed);
    for (const [i, mood] of [BOREDOM, REST, WORK_TIRED3].entries()) Object.assign(workers[i]!, { workerState: mood, energy: 5 });
    // The shift lasts 180 seconds, so two seconds from 149 lead across 150, where the last half
    // minute begins.
    hud.controller.gameUsedDuration = 149;
    await play.live({ seconds: 2 });
    expect(workers.map(({ moveSpeed, workerState }) => [moveSpeed, workerState])).toEqual(usual.map((speed) => [1.5 * speed, WORK_NORMAL1]));
  });

  it('lets the player move the view from end to end of the site, and no farther', async () => {
    const { play, hud } = await atWork('shift');
    const { nodeCamera, nodeBg } = hud.controller;
    await play.key('d', 0.2);
    expect(nodeCamera.x).toBeGreaterThan(50);
    await play.key('arrowright', 5);
    // The view's middle can move until the screen's edge meets the edge of the ground: with a
    // ground of 2000 and a screen of 1000 that would be 500 to the right.
    expect(nodeCamera.x).toBe((nodeBg.width - play.game.mgrDirector.fullWidth) / 2);
    await play.step(1);
    // One short press must move the view back at once. If the position had gone on growing beyond
    // the edge, this press would show no effect.
    await play.key('a', 0.2);
    expect(nodeCamera.x).toBeLessThan((nodeBg.width - play.game.mgrDirector.fullWidth) / 2);
  });

  it('ends by itself with the wage split, and is paid once', async () => {
    const { play, hud } = await atWork('shift');
    await play.live({ seconds: 100 });
    expect([...hud.movedByWorkers.values()].every((count) => count > 0)).toBe(true);
    play.game.mgrTip.alertPrompt('?', '?', '好');
    const time = hud.labelLeftTime.string;
    await play.live({ seconds: 5 });
    expect(hud.labelLeftTime.string, 'it stands still behind a question').toBe(time);
    await play.tap('vPromptDialog/button2');
    hud.controller.gameUsedDuration = 179;
    moved(hud, 70);
    await play.live({ seconds: 4 });
    // Asks for the settlement a second time while the bill is open. A second payment would show in
    // the gold, and a second bill in the list of dialogs.
    hud.settlement();
    const bricks = [...hud.movedByWorkers.values()].reduce((sum, count) => sum + count, 0);
    await divide(play, 'vEngineeringMoveBrickResultDialog');
    // With exactly 210 bricks this is 200 + 1260 - 180 = 1280. The bricks are summed from the
    // view, as the workers may have moved some more before the end.
    expect([play.gold, sites(play)]).toEqual([200 + 6 * bricks - 180, []]);
    expect(play.game.mgrGameTimer.getHour()).toBeCloseTo(15, 0);
  });

  it('ended early costs its part of the day, and returns the money put in if it earned nothing', async () => {
    const { play, hud } = await atWork('shift');
    await play.tap('buttonOver');
    await play.tap('vPromptDialog/收工');
    await play.live({ seconds: 1 });
    // Nothing was earned, so the whole 300 comes back: 200 + 300 = 500, and no bond stays open.
    expect({ gold: play.gold, sites: sites(play), bond: play.game.mgrContracter.getOpenBond() }).toEqual({ gold: 500, sites: [], bond: 0 });
    expect(play.game.mgrGameTimer.getHour()).toBeLessThan(9.5);

    const { play: later, hud: site } = await atWork('shift');
    moved(site, 50);
    site.controller.gameUsedDuration = 90;
    await later.tap('buttonOver');
    // Half of the 180 seconds is left, so half of the 300 comes back. 150 bricks bring 900, less
    // 180 in wages, plus 150, less the 300 put in: 570.
    expect(later.texts().join()).toContain('没用完的料退150块，最多净赚570块');
    await later.tap('vPromptDialog/收工');
    await divide(later, 'vEngineeringMoveBrickResultDialog');
    expect([later.gold, sites(later)]).toEqual([200 + 6 * 150 - 180 + 150, []]);
    expect(later.game.mgrGameTimer.getHour()).toBeCloseTo(12, 0);
    expect(hud.isValid).toBe(false);
  });

  // Nobody divides the wages here, so the game settles by itself. 15 bricks bring 90, less than
  // the wages of 180, so the player gets back the 300 and ends with 500 instead of a loss.
  it.each([
    { bricks: 70, has: 200 + 6 * 210 - 180, what: 'pays what was earned' },
    { bricks: 100, has: 200 + 6 * 300 - 270, what: 'pays what was earned, and the men what keeps them content' },
    { bricks: 5, has: 500, what: 'gives back what was put in' },
  ])('closed from outside, it $what', async ({ bricks, has }) => {
    const { play, hud } = await atWork('shift');
    moved(hud, bricks);
    play.closeAll();
    await play.step(1);
    expect([play.gold, sites(play)]).toEqual([has, []]);
  });

  it('counts as one job, and costs the same hours and fullness, however it ends', async () => {
    const ends = [];
    for (const how of ['paid out', 'the page closes over the bill', 'closed from outside']) {
      // `play` is replaced when the game is opened again, hence `let`. Each round gets its own
      // storage from the default, so no ending sees the job of another.
      let { play, hud } = await atWork('shift');
      moved(hud, 70);
      hud.controller.gameUsedDuration = hud.controller.stageData.stageDuration;
      if (how === 'closed from outside') await play.closeAll();
      else await play.appears('vEngineeringMoveBrickResultDialog/buttonConfrim', 20);
      if (how === 'paid out') await divide(play, 'vEngineeringMoveBrickResultDialog');
      else if (how !== 'closed from outside') play = await reopen(closePage(play));
      await putAway(play);
      ends.push({ ...state(play), works: play.game.mgrTask.getBaseTaskProgress(WORKS)[0] });
    }
    const [paid, ...others] = ends;
    expect(paid).toMatchObject({ hour: expect.closeTo(15, 0), works: 1 });
    // The hours may differ by less than 0.5 and the fullness by less than 5; everything else in
    // the state has to match exactly, the count of jobs included.
    const asPaid = { ...paid, hour: expect.closeTo(paid!.hour, 0), full: expect.closeTo(paid!.full, -1) };
    expect(others).toEqual([asPaid, asPaid]);
  });

  it('interrupted by closing the game is paid once at the next start, and counts as done', async () => {
    const storage = new MemoryStorage();
    const { play, hud } = await atWork('shift', { storage });
    play.game.mgrPlot.unlockNewTaskId(FIRST_SHIFT);
    moved(hud, 70);
    // Sends off a real basket and plays on for four seconds, so that the stored game holds work in
    // progress. The game is then left without any settlement.
    await play.until('a full basket', () => hud.controller.hangingBaskets.some((basket) => basket.isFullLoad()), 60);
    hud.controller.hangingBaskets.find((basket) => basket.isFullLoad())!.clickFullLoad();
    await play.live({ seconds: 4 });
    // Starts twice from the same storage. The first start must pay the job, and the second must
    // find it paid: another payment would add at least 1080 and break the upper limit of 1520.
    for (const start of ['the next', 'the one after']) {
      const again = await newGame({ storage });
      await again.tap('vGameRoleSelectDialog/buttonContinue1');
      await again.appears('vHud', 60);
      await putAway(again);
      expect(again.gold, `${start} start`).toBeGreaterThanOrEqual(200 + 6 * 210 - 180);
      expect(again.gold, `${start} start`).toBeLessThan(200 + 6 * 250 - 180);
      expect(again.game.mgrPlot.isTaskFinished(FIRST_SHIFT)).toBe(true);
      await again.live({ seconds: 3 });
    }
  });
});

describe('a day of the long project', () => {
  it.each([
    {
      how: 'the player has read what the day leaves him, and goes home',
      end: async (play: Play) => {
        await play.tap('buttonOver');
        await play.appears('vPromptDialog');
        expect(play.texts().join()).toContain('今天亏');
        await play.tap('vPromptDialog/收工');
      },
    },
    {
      how: 'the neighbours complain',
      end: async (play: Play) => {
        play.game.mgrGameTimer.setDayAndTime(20, 22 * 3600);
        await play.appears('vPromptDialog/确定');
        expect(play.texts()).toContain('因居民投诉，你只能选择收工');
        await play.tap('vPromptDialog/确定');
      },
      overtime: 360,
    },
    {
      how: 'the storey is done',
      end: async (play: Play, hud: vEngineeringLongTermDialog) => {
        hud.controller.movedBricks = { 1: { 1: 420 } };
        await play.live({ seconds: 1 });
        expect(play.tips).toContain('恭喜你已经完成工程的第1阶段');
      },
      phase: 2,
    },
    {
      how: 'a man falls ill',
      end: async (play: Play, hud: vEngineeringLongTermDialog) => {
        hud.controller.workers[1]!.sickCold();
        await play.appears('vPromptDialog/确定', 40);
        await play.tap('vPromptDialog/确定');
        expect(play.game.mgrContracter.isWorkerSick(3)).toBe(true);
      },
    },
  ])('ends once when $how', async ({ end, overtime = 0, phase = 1 }) => {
    const { play, hud } = await atWork('project');
    // Only listens: the real method still runs, so the tasks count as usual.
    const told = vi.spyOn(play.game.mgrTask, 'commitData');
    await end(play, hud);
    await play.appears('vEngineeringLongTermResultDialog');
    // Clears the workers' own counts once the bill is open. The sum is read from the bill's data
    // after that, and the gold has to follow from that sum.
    moved(hud, 0);
    expect(play.dialogs().filter((name) => name === 'vEngineeringLongTermResultDialog')).toHaveLength(1);
    const { data } = play.view('vEngineeringLongTermResultDialog').context;
    const bricks = [...data.values()].reduce((sum, count) => sum + count, 0);
    const hour = play.game.mgrGameTimer.getHour();
    await play.live({ seconds: 3 });
    expect(play.game.mgrGameTimer.getHour(), 'nobody works while wages are divided').toBe(hour);
    await divide(play, 'vEngineeringLongTermResultDialog');
    // The precision of -1 allows a difference of less than 5. `overtime` is 360 only for the day
    // that ends at 22 o'clock, and 0 for rows that don't name it.
    expect(play.gold).toBeCloseTo(200 + 6 * bricks - 180 - overtime, -1);
    expect([play.game.mgrContracter.getCurLongTermPhase(), play.game.mgrContracter.isShowLongTermJob()]).toEqual([phase, false]);
    expect(told, 'a day of work').toHaveBeenCalledWith('MSG_FINISH_JOB_ANY', 1);
  });

  it('gives a worker the cure in time if the player buys it in the last second', async () => {
    const { play, hud } = await atWork('project');
    const worker = hud.controller.workers[0]!;
    worker.sickCold();
    // Puts the cold into its last second. The three seconds of waiting would be more than enough
    // to fall ill if the question didn't hold the site and the town's clock.
    worker.coldTime = 29.5;
    const cure = worker.nodeButtonCure.toWorld();
    await play.tap(cure);
    const clock = play.game.mgrGameTimer.getTodayTime();
    await play.live({ seconds: 3 });
    expect([worker.bfallIll, play.game.mgrGameTimer.getTodayTime()], 'all wait for the answer').toEqual([false, clock]);
    await play.tap('vPromptDialog/确定');
    await play.live({ seconds: 4 });
    // The cure takes the 200 that were left after the bond, so gold ends at 0. The worker is also
    // immune afterwards, and not merely well for the moment.
    expect({ fallsIll: worker.bfallIll, sick: worker.isInSick(), immune: worker.isImmuneCold(), gold: play.gold }).toEqual({
      fallsIll: false,
      sick: false,
      immune: true,
      gold: 0,
    });
  });

  it("never lets a worker with the strongest tool tire, but doesn't keep them from a cold", async () => {
    const { play, hud } = await atWork('project');
    const worker = hud.controller.workers[0]!;
    worker.workerState = BOREDOM;
    worker.addbuff(UNLIMITED_BUFF_ID.djx);
    await play.live({ seconds: 1 });
    // The tool ends the boredom as well and lifts the energy to 100, where it stays while the
    // worker works.
    expect([worker.workerState, worker.energy]).toEqual([WORK_NORMAL1, 100]);
    worker.sickCold();
    await play.live({ seconds: 2 });
    // `coldTime` has to grow, not just the state: the strong tool neither stops nor hides the
    // cold. The other tool, `zqy`, does end it.
    expect([worker.workerState, worker.coldTime > 1]).toEqual([COLD, true]);
    worker.addbuff(UNLIMITED_BUFF_ID.zqy);
    await play.live({ seconds: 1 });
    expect(worker.isInSick()).toBe(false);
  });

  it('begins in a store where tools cost budget; a tool from a video gives no budget back', async () => {
    // Opens the store without `atWork`, which would confirm it with nothing chosen. The callback
    // catches what the player packs, so no project has to start.
    const play = await newGame({ slot: 1, day: 20, hour: 9 });
    let packed: Record<number, number> = {};
    await play.open('vEngineeringLongTermSelectDialog', {
      fOnClick: (chosen: Record<number, number>) => {
        packed = chosen;
      },
    });
    const budget = () => Number(play.view('vEngineeringLongTermSelectDialog').labelBudget.string);
    const all = budget();
    help(play, 'video_refresh_tool', { itemId: LUNCH });
    await play.tap('vEngineeringSelectItem/buttonRight');
    expect(budget()).toBe(all - 15);
    await play.tap('vEngineeringSelectItem/buttonLeft');
    await play.tap('vEngineeringSelectItem/buttonLeft');
    await play.tap('vEngineeringSelectItem/buttonLeft');
    // One tap to the right cost 15, and three to the left give back those 15 and no more.
    // Otherwise a player could gain budget by putting back a tool that came from a video.
    expect(budget()).toBe(all);
    await play.tap('vEngineeringSelectItem/buttonRight');
    await play.tap('vEngineeringLongTermSelectDialog/buttonOk');
    expect(packed[LUNCH]).toBe(1);
  });
});
