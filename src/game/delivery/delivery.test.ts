/*
 * Plays the delivery job through a headless game and checks what its cards, dialogs, offers, money
 * and clock do. A fresh game is built before each test. Small helpers then put orders straight
 * into the live order list, change their state or move the player, so that a scene begins in the
 * middle of a shift. After that a test either lets real frames run by taps, keys and steps, or
 * calls the delivery manager directly and passes game minutes by hand. The tests share the
 * variable that holds the game, and some replace it halfway to load the page again, so the helpers
 * look it up at each call. Many tests replace a manager's method to keep random offers away or to
 * fix an estimate, which lasts as long as that game object.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { orders } from '#content/goods/meals';
import { FIRST as BY_XIAOFEI } from '#content/tables/delivery/rider.story';
import townsfolk from '#content/tables/town/fix_NPC_feedback_db';
import { GUIDE } from '@/cfgIds';
import type { vHudDeliveryCard } from '@/game/hud/views/vHudDeliveryCard';
import type { FixNpcFeedbackRow } from '@/game/town/rows';
import { newGame, type Play } from '@/headless';
import { color } from '@/kit/style';
import { E_JOB_ID } from '@/zvframework/Const';
import { ItemConst } from '@/zvframework/ItemConst';
import { lengthOf } from '@/zvframework/tools/geometry';
import { closePage, reopen } from '../../../test/closedPage';
import { hearInvitation } from '../../../test/hearInvitation';
import { hasBrought, meal } from '../../../test/Rider';
import { readNotice } from '../../../test/readNotice';
import type { DeliveryOrder } from './order';
import type { Round } from './round';

const RIDER = E_JOB_ID.delivery;
/**
 * Names a row of the order table, not one particular order. The same row can be offered again
 * later, which is why orders also carry a serialNumber. Tests below show two values of this row
 * that many of them lean on: it cooks for 8 minutes, and it is lost when it is more than 15
 * minutes late.
 */
const ORDER = 101;
/** Shop type of the public bath. */
const BATH = 14;
/**
 * Reassigned within tests that reopen the page or begin another life. A manager, role or order
 * that was taken from it before such a change belongs to the earlier game and must be fetched
 * again.
 */
let play: Play;
/**
 * Has to stay a function. A constant would keep the manager of the first game, while `beforeEach`
 * and `reopen` put another game into `play`.
 */
const riders = () => play.game.mgrDelivery;
/**
 * Finds the first order of that row in the list, whatever its state. The `!` hides a missing order
 * from the type checker, so after a deletion the result is undefined and the test fails where it
 * reads a property. Use `getOrderState` where an order may be gone, because tests rely on it to
 * give undefined then.
 */
const orderOf = (id: number) =>
  riders()
    .getAllOrders()
    .find(({ orderId }) => orderId === id)!;

// The start values are part of many expectations. At 10 o'clock on day 9 orders can come, and 200
// gold less one fine of 50 gives the 150 that some tests expect. The guide is finished and the job
// unlocked before `closeAll`, so that dialogs raised by these steps are closed as well and
// `play.dialogs()` can be compared with an empty list.
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 9, hour: 10, gold: 200 });
  play.game.mgrGuide.forceFinishGuide(GUIDE.rider);
  play.game.mgrJob.unlockJob(RIDER);
  play.closeAll();
});
const rowOf = (orderId: number) => orders.find(({ id }) => id === orderId)!;
/**
 * Turns the npc id in an order row into the tag by which the map and the delivery manager know a
 * person. Calls such as `getWayTo`, `getTalkOptions` and `isNpcDeliveryEnd` take tags, so an id
 * has to pass through here first.
 */
const tagOf = (npcId: number): string => (townsfolk.rows as FixNpcFeedbackRow[]).find(({ id }) => id === npcId)!.npcTag;

/**
 * Passes game minutes for the orders without running frames. `cool` takes seconds and `tryUpdate`
 * takes minutes, hence the factor 60: `waits(9)` calls `cool(540)` and `tryUpdate(9)`. No clock is
 * set here, so a test that also needs the right hour sets `mgrGameTimer` itself, as `ride` does.
 */
const waits = (minutes: number): void => {
  riders().cool(60 * minutes);
  riders().tryUpdate(minutes);
};

/** Adds an order that the player can accept or refuse. */
const getsOffer = (orderId: number, serialNumber = 1) =>
  void riders()
    .getAllOrders()
    .push(meal({ orderId, orderState: 1, leftDuration: 1e8, serialNumber }));

/** Begins a shift with one accepted order. */
function onTheWay(orderId = ORDER): void {
  // The shift has to run before the order is accepted. The states that follow are numbers: 1 is an
  // offer, 2 an accepted order whose meal is still with the cook, 3 a meal in hand, 4 a meal
  // handed over, and 5 one that a storm has spoilt. `receiveOrder` moves the order from 1 to 2,
  // and its countdown then begins at the row's `timeLimitMins` instead of the huge value of the
  // offer.
  riders().startTakingOrder();
  getsOffer(orderId);
  riders().receiveOrder(orderId);
}

/** Begins a shift with a meal in hand, and leads the player from its cook to the customer. */
function setOffWithMeal(): ReturnType<typeof orderOf> {
  onTheWay();
  const order = orderOf(ORDER);
  // Skips cooking and fetching by writing the state directly. `goOn` has to come last, because it
  // leads the player from the place where they stand to the stop that the state calls for, which
  // is now the customer's door.
  order.orderState = 3;
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.role!.setPosition(x, y);
  riders().goOn();
  return order;
}

it('an order can be played by taps alone, from the phone to the cook and to the customer', async () => {
  await hearInvitation(play);
  // Only this order is offered.
  const { isOrderMutex } = riders();
  // A true result keeps an order from being offered. This wrapper refuses every row except `ORDER`
  // and leaves the decision on that one to the original, which is called without its object and so
  // must not need `this` from the call. Other tests return true for all rows, so that the offers
  // they add by hand are the only ones.
  riders().isOrderMutex = (orderId) => orderId !== ORDER || isOrderMutex(orderId);
  await play.open('vPhoneDelivery');
  await play.tap('开始接单');
  // The dialog names each step of the fine, not only the last.
  expect(play.texts().join()).toContain('晚6分钟少5块，11分钟赔10块\n晚15分钟，或者淋了暴雨，一单赔50块');
  await play.tap('vPromptDialog/开始接单');
  await play.appears('vHudDeliveryCard/接单', 30);
  await play.live({ seconds: 1 });
  // The orders take the place of the tasks.
  expect(play.shows('vHud/nodeMainTask')).toBe(false);
  await play.tap('vHudDeliveryCard/接单');
  const [order] = riders().getReceivedOrders();
  await play.live({ seconds: 0.3 });
  // The player is led to the cook.
  expect([play.world.role!.target !== null, play.game.mgrHud.action?.says]).toEqual([true, '去取餐']);
  const { startNpcId, endNpcId, name } = rowOf(order!.orderId);
  // A player who comes without being led can ask the cook for the meal.
  expect(riders().getTalkOptions(tagOf(startNpcId))).toMatchObject([{ content: `[${name}]`, badge: '取餐' }]);
  const { role } = play.world;
  // Puts the player 120 below the person, where lower y means further down the screen, and then
  // taps the card. The last steps are thus really walked, and the meal changes hands by arriving
  // rather than by a direct call.
  const runTo = async (npcId: number) => {
    const { x, y } = play.game.mgrGame.getPathPointData(tagOf(npcId))!;
    role!.setPosition(x, y - 120);
    await play.tap('vHudDeliveryCard/buttonGo');
  };
  await runTo(startNpcId);
  await play.until('the meal', () => riders().getOrderState(ORDER) === 3, 20);
  // The customer waits long enough for a slow player.
  orderOf(ORDER).leftDuration = 60;
  expect(riders().isNpcDeliveryEnd(tagOf(endNpcId))).toBe(true);
  const before = play.gold;
  await runTo(endNpcId);
  await play.until('his pay', () => play.gold > before, 20);
  expect(play.dialogs()).toEqual([]);
  await play.live({ seconds: 6 });
  expect(play.gold).toBeGreaterThan(before);
  // Looks for the serial number and not for the order id, because the same row may already have
  // been offered again during the six seconds in which the review was shown.
  expect(
    riders()
      .getAllOrders()
      .some(({ serialNumber }) => serialNumber === order!.serialNumber),
  ).toBe(false);
});

/** Accepts one order after the other, and waits `thinks` real seconds before each tap. Returns 元 per hour. */
async function rideSlowly(hours: number, thinks: number): Promise<number> {
  // Simulates a slow player in passes of half a second. The clock is read at both ends, because
  // the last pass may run beyond the hours asked for and the pay is divided by the time that
  // really went by.
  const { mgrGameTimer } = play.game;
  const from = mgrGameTimer.getHour();
  const before = play.gold;
  riders().startTakingOrder();
  let looked = 0;
  while (mgrGameTimer.getHour() < from + hours) {
    await play.live({ seconds: 0.5 });
    const [order] = riders().getReceivedOrders();
    // With an order in hand the large action button is what the player presses, otherwise the
    // accept button of an offer. The choice is made anew in each pass, since an order can end
    // between two of them.
    const button = order ? 'vHud/buttonAction' : 'vHudDeliveryCard/接单';
    // A player who is under way, or waits for an order, has nothing to press.
    const bNothing = play.dialogs().length === 0 && (play.world.role!.target !== null || !play.shows(button));
    // Counts how long there has been something to press without a break. With `thinks` at 10 the
    // tap comes in the twentieth such pass in a row, and one pass without a button sets the count
    // back to 0. Each new button therefore costs the full waiting time again.
    looked = bNothing ? 0 : looked + 0.5;
    if (looked < thinks) continue;
    looked = 0;
    await play.tap(button);
  }
  riders().endTakingOrder();
  return (play.gold - before) / (mgrGameTimer.getHour() - from);
}
it.each([
  ['on foot', 0],
  ['on his scooter', ItemConst.ITEM_ID_DPC],
])('a player who waits ten seconds before each tap still earns %s the hourly pay that test and notice promise', async (_, vehicle) => {
  if (vehicle) play.game.mgrBag.addItemAmount(vehicle, 1, '');
  const notice = Object.values(play.table('job_agent_jobs_db')).find(({ jobId }) => jobId === RIDER)!;
  play.changeRow('job_agent_jobs_db', notice.id, { condition: '' });
  play.game.mgrJob.offerTest(RIDER);
  await play.settle();
  // Picks the lower figure out of a text of the form “每小时X到Y元”. The same number must appear in the
  // notice, and the slow player must earn more than it. If the wording changes, the match is null
  // and the test stops at the next use.
  const promised = /每小时(\d+)到\d+元/.exec(play.texts().join())!;
  play.closeAll();
  expect(await readNotice(play, notice.title)).toContain(Number(promised[1]));
  // The notice tells the hours in which the app has orders.
  expect(play.texts()).toContain(riders().tellHours());
  play.closeAll();
  expect(await rideSlowly(4, 10)).toBeGreaterThan(Number(promised[1]));
});

it('the card shows how long a meal still cooks, far from its cook and near, and the rider gets the meal when it is ready', async () => {
  onTheWay();
  const { startNpcId } = rowOf(ORDER);
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(startNpcId))!;
  // `texts()` gives a list, and `includes` on it matches a whole label, not a part of one. To look
  // for a fragment, tests join the list first or use `some`. The unit is a label of its own here,
  // so it can be found without knowing the number beside it.
  const readsTime = () => play.texts().includes('分钟出锅');
  play.world.role!.setPosition(x + 900, y);
  await play.until('the time on his card', readsTime, 3);
  play.world.role!.setPosition(x + 20, y);
  riders().goOn();
  await play.live({ seconds: 2 });
  const waiting = readsTime();
  await play.until('the meal', () => riders().getOrderState(ORDER) === 3, 10);
  await play.live({ seconds: 1 });
  // With the meal the player is led on at once.
  expect([waiting, play.dialogs(), play.world.role!.isLed]).toEqual([true, [], true]);
});

it.each([
  ['the pot', 2],
  ['the door', 3],
] as const)('a rider who is led to %s goes on without standing still', async (_, state) => {
  riders().isOrderMutex = () => true;
  onTheWay();
  // Gives the player another stop to go on to.
  getsOffer(103, 2);
  riders().receiveOrder(103);
  waits(9);
  const order = orderOf(ORDER);
  order.orderState = state;
  const role = play.world.role!;
  // The stop of an order depends on its state: the cook in state 2, the door in state 3. Setting
  // the state before asking for the stop lets one test body serve both rows of the table.
  const { x, y } = play.game.mgrGame.getWayTo(riders().getStopOf(order)!)!;
  role.setPosition(x, y - 150);
  riders().goOn(order);
  // Counts the checks in which the player has no target, with 60 checks taken as one second. Fewer
  // than 12 of them may pass, so a single frame between two ways is allowed but a visible halt is
  // not. The wait ends only when the state has changed and a new target is set.
  let stood = 0;
  await play.until('the next way', () => {
    if (!role.target) stood++;
    return order.orderState !== state && role.target !== null;
  });
  expect(stood / 60).toBeLessThan(0.2);
});

it.each([
  ['touches the stick on his last steps to the pot', 2, 40, true],
  ['steers to the pot and lets go before it', 2, 45, false],
  ['steers to the door and lets go where the button says so', 3, 85, false],
] as const)('a rider who %s still gets or delivers the meal', async (_, state, away, bLed) => {
  onTheWay();
  const order = orderOf(ORDER);
  // With 10 minutes left the meal counts as cooked, because the time in the pot is worked out from
  // the countdown. A meal still cooks for `leftDuration` less the difference of `timeLimitMins`
  // and `cookMins`, and for this order that is below zero at 10.
  Object.assign(order, { orderState: state, leftDuration: 10 });
  const { startNpcId, endNpcId } = rowOf(ORDER);
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(state === 2 ? startNpcId : endNpcId))!;
  await play.step(0.1);
  const role = play.world.role!;
  role.stopWalk();
  role.setPosition(x, y - away - 20);
  await play.step(0.1);
  // In the led case the short key press of 0.13 seconds interrupts a way that is already under
  // way. In the other case the player stands, walks by the key for 0.4 seconds and lets go. The
  // start is 20 further off than `away` says, so that the key covers the rest of the distance.
  if (bLed) riders().goOn();
  else role.stopWalk();
  await play.key('w', bLed ? 0.13 : 0.4);
  await play.until('it changes hands', () => order.orderState !== state, 4);
});

// The question depends on what is left after the bath. With 25 minutes on the countdown, 60
// minutes of bathing would leave the customer at 35 minutes late, far beyond the longest delay, so
// the player is asked. Answering “先干活” must leave both the gold and the meal as they were.
it('a rider is asked before a long bath if the customer of the meal in hand would not wait so long', async () => {
  setOffWithMeal().leftDuration = 25;
  const { gold } = play;
  await play.open('vGeneralShopDialog', { type: BATH });
  await play.tap('buttonBuy');
  expect(play.texts().join()).toContain('手里的热汤面等不了60分钟，一单赔50块');
  await play.tap('vPromptDialog/先干活');
  expect([play.gold, orderOf(ORDER).orderState]).toEqual([gold, 3]);
  // After the bath the customer would still wait, but not until the player is there.
  orderOf(ORDER).leftDuration = 61 - play.table('delivery_db')[ORDER]!.maxTimeoutMins;
  await play.tap('buttonBuy');
  await play.tap('vPromptDialog/先干活');
  // After 60 minutes the countdown stands at 0 and the customer still accepts a delay, which
  // leaves time for the way. The purchase goes through without a question. In the step before, 61
  // less the longest delay of 15 gave 46, so only one minute would have remained after the bath.
  orderOf(ORDER).leftDuration = 60;
  await play.tap('buttonBuy');
  expect(play.gold).toBeLessThan(gold);
});

it.each([
  ['a meal', 'NPCNoodles', '我请'],
  ['a laid table', 'BuildingRestaurantChina', '坐下'],
])('a rider is asked before %s with a friend if a customer would not wait so long, and may still eat with her', async (_, place, says) => {
  const TINGER = 11;
  const order = setOffWithMeal();
  const { mgrLove, mgrStory } = play.game;
  mgrLove._debugSetLoveStage(TINGER, 3);
  mgrLove.startTreat(TINGER);
  play.world.role!.stopWalk();
  order.leftDuration = 1;
  const { gold } = play;
  // Looks up the option by how its label begins and returns the whole label, which is needed as a
  // tap target. Before the story has come to its choice the result is undefined, and that is also
  // the signal for the loop in `sitDown` to go on.
  const treat = () => play.texts().find((text) => text.startsWith(says));
  // Starts the story of the place and taps through its lines until the option appears, at most 20
  // times so that a story without it can't loop forever. It is called twice, because declining the
  // first time must leave the treat open for another try.
  const sitDown = async (): Promise<void> => {
    mgrStory.playStory(mgrLove.probablyRestaurants.find(({ favority }) => favority === place)!.storyId);
    for (let turns = 0; !treat() && turns < 20; turns++) {
      await play.tap({ x: 512, y: 100 });
      await play.live({ seconds: 0.5 });
    }
    await play.tap(`vStoryDialog/${treat()}`);
  };
  await sitDown();
  await play.tap('vPromptDialog/先干活');
  await play.tap('vStoryDialog/再逛逛');
  await play.until('the street', () => play.dialogs().length === 0, 10);
  expect([play.gold, mgrLove.isTreating()]).toEqual([gold, true]);
  await sitDown();
  await play.tap('vPromptDialog/先干活');
  await play.tap(`vStoryDialog/${treat()}`);
  await play.tap('vPromptDialog/不管了');
  // The two places end differently. Where the player pays in the story, the treat is over and gold
  // has gone down. At the laid table a dialog of its own opens, so its appearance is the proof
  // there.
  const isServed = () => (says === '我请' ? !mgrLove.isTreating() && play.gold < gold : play.shows('vRestaurantDateDialog'));
  await play.until('the meal', isServed, 10);
});

it.each([
  ['a massage', 'vMassageTherapistSelectDialog', 'buttonTherapist1', undefined],
  ['a lesson', 'vLearnStartClassDialog', 'buttonStart', 'vLearnClassDialog'],
  ['a test', 'vLearnDialog', 'course1/buttonTest', 'vLearnTestDialog'],
] as const)('a rider is asked before paying for %s if the customer of the meal in hand would not wait so long', async (what, view, button, then) => {
  const { mgrLearn } = play.game;
  setOffWithMeal().leftDuration = 1;
  // The button for the test needs the lessons of the course to be finished, so they are marked as
  // done for this row only. The arguments passed to `open` are the same for all three views, with
  // callbacks that do nothing.
  if (what === 'a test') for (const id of mgrLearn.getClassIds(1)) mgrLearn.doFinishLearnClass(1, id, 0);
  await play.open(view, { lessonId: 1, fOnSelect: () => {}, fOnBack: () => {} });
  await play.settle();
  const { gold } = play;
  await play.tap(`${view}/${button}`);
  await play.tap('vPromptDialog/先干活');
  // Besides the gold the list of dialogs is compared as a whole. After “先干活” the question must be
  // gone and the view it came from still open, so that the same button can be pressed again and
  // answered with “不管了”.
  expect([play.gold, play.dialogs()]).toEqual([gold, [view]]);
  await play.tap(`${view}/${button}`);
  await play.tap('vPromptDialog/不管了');
  await play.until(what, () => (then ? play.shows(then) : play.gold < gold), 10);
});

it('a rider with several orders gets all ready meals of a cook, is led on, and then led to the order that they choose', async () => {
  const [SAME_POT, OTHER] = [105, 102];
  onTheWay();
  for (const orderId of [SAME_POT, OTHER]) {
    // The order id doubles as serial number here and in many tests. It only has to differ between
    // the orders in the list, because cards and statistics tell orders apart by it.
    getsOffer(orderId, orderId);
    riders().receiveOrder(orderId);
  }
  waits(9);
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.role!.setPosition(x + 20, y);
  riders().goOn(orderOf(ORDER));
  await play.until('both meals', () => riders().getOrderState(SAME_POT) === 3, 10);
  await play.live({ seconds: 1 });
  // Read before the next `goOn`, as that call changes the destination. Both meals of the one cook
  // must be in hand (3), the order of the other cook must still wait (2), and the player must
  // already be led on without a press.
  const states = [riders().getOrderState(ORDER), riders().getOrderState(OTHER), play.world.role!.isLed];
  riders().goOn(orderOf(OTHER));
  expect([states, riders().getNext()!.orderId]).toEqual([[3, 2, true], OTHER]);
});

it('an offer tells how many minutes it adds, and which tip a hot meal brings', async () => {
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.role!.setPosition(x, y);
  getsOffer(ORDER);
  await play.appears('vHudDeliveryCard/接单');
  await play.step(0.5);
  const alone = play.texts().join('|');
  riders().receiveOrder(ORDER);
  // Order 105 has the same cook, but its customer lives in the other direction. Order 102 has another cook.
  for (const orderId of [105, 102]) getsOffer(orderId, orderId);
  const beside = [105, 102].map((orderId) => riders().tellOffer(orderOf(orderId)));
  // Moves the clock to 19:57 after the first two offers were judged. The last entry of the
  // comparison is evaluated after this line, so the same order 105 is told once by its effect on
  // the meal in hand and once by the end of the shift.
  play.game.mgrGameTimer.setDayAndTime(9, 19.95 * 3600);
  expect([alone, ...beside, riders().tellOffer(orderOf(105))]).toEqual([
    expect.stringMatching(/共\d+分钟\|汤婶 至 街坊诊所\|订单1:\|限\d+分钟\|趁热赏4块/),
    { says: expect.stringMatching(/^(这单|订单1)会凉，少赏\d块$/), bBad: true },
    { says: expect.stringMatching(/^多跑\d+分钟$/) },
    { says: '收工前送不到', bBad: true },
  ]);
});

it('a rider on foot who accepts only offers without a warning delivers few meals late or cold', async () => {
  hasBrought(play, 20);
  riders().startTakingOrder();
  const { mgrGameTimer } = play.game;
  const ended = new Map<number, boolean>();
  // Runs from 10 to 15 o'clock in steps of 0.2 seconds. Each pass closes dialogs, holds the bowl
  // steady at a puddle and accepts an offer without a warning while fewer than two orders are in
  // hand.
  while (mgrGameTimer.getHour() < 15) {
    await play.live({ seconds: 0.2 });
    play.closeAll();
    if (play.game.mgrHud.action?.says === '端稳') riders().holdSteady?.run();
    for (const order of riders().getAllOrders()) {
      const { serialNumber, evaluateId, leftDuration, coolsAt, orderState } = order;
      // A rated order is stored under its serial number, so seeing it again in later passes
      // doesn't count it twice. It is true for a late meal or one more than a minute cold. With
      // `coolsAt` 5, a countdown of 3 is below 4 and counts as cold, while 4.5 doesn't. With
      // `coolsAt` -4 the limit is 0, so only lateness matters.
      if (evaluateId !== 0) ended.set(serialNumber, leftDuration < Math.max(0, coolsAt - 1));
      const bTakes = orderState === 1 && riders().getReceivedOrders().length < 2 && !riders().tellOffer(order).bBad;
      if (bTakes) riders().receiveOrder(order.orderId);
    }
  }
  const late = [...ended.values()].filter(Boolean).length;
  // Demands at least 13 finished meals as well as less than a sixth of them late or cold. Without
  // the first condition a rider who hardly gets any order would pass easily.
  expect([ended.size > 12, late < ended.size / 6]).toEqual([true, true]);
});

it('an offer names the order that it delays, and its text stays the same while the delay changes only a little', () => {
  onTheWay();
  getsOffer(102, 2);
  const round = { next: [ORDER], minutes: 20, late: 0, coldBy: {} };
  const says = (now: Record<number, number>, then: Record<number, number>) => {
    // Replaces the route planner. Called without an offer it gives the present round of 20
    // minutes, with one it gives 32, and the difference is the “多跑12分钟” of the expected text. The
    // two maps state how late each order comes without and with the offer.
    Object.assign(riders(), { getRound: (offered?: unknown) => ({ ...round, minutes: offered ? 32 : 20, lateBy: offered ? then : now }) });
    return riders().tellOffer(orderOf(102)).says;
  };
  // The calls run one after the other on the same offer, and each depends on the words chosen
  // before. A delay of 0.9 gives no warning and 2 does. The warning then survives 0.5 and goes
  // only at 0, after which 0.9 is again too little to bring it back. A single threshold would fail
  // this sequence.
  const steps = [0.9, 2, 0.5, 2, 0, 0.9].map((late) => says({}, { 102: late }));
  const [on, off] = ['这单会晚', '多跑12分钟'];
  // The second value names the order in hand, which would be 9 minutes late, and not the offer
  // with its 4. In the third the same order is 9 minutes late with or without the offer, so the
  // offer isn't to blame and the text speaks of the extra way only.
  expect([steps, says({}, { [ORDER]: 9, 102: 4 }), says({ [ORDER]: 9 }, { [ORDER]: 9 })]).toEqual([
    [off, on, on, on, off, off],
    '订单1会晚，少5块',
    off,
  ]);
});

// The numbers show which change counts. From 0.7 to 1.4 is a small step, but it takes the order
// over the limit, so the offer that causes it is named. An order already 2 minutes late is named
// again at 2.6, since more delay can cost more. A meal that is cold at 2 minutes loses nothing
// more at 6.
it.each([
  ['the last of several that make it late together', 'lateBy', 0.7, 1.4, '订单1会晚'],
  ['one that makes it later still', 'lateBy', 2, 2.6, '订单1会晚'],
  ['the last of several that let it get cold together', 'coldBy', 0.7, 1.4, '订单1会凉，少赏4块'],
  ['nothing when it is cold anyway', 'coldBy', 2, 6, '多跑12分钟'],
])('of the offers that delay an order in hand, the player is warned of %s', (_, how, now, then, says) => {
  onTheWay();
  getsOffer(102, 2);
  const round = { next: [ORDER], late: 0, lateBy: {}, coldBy: {} };
  // The computed key stands last, so it overrides the empty map of the same name in `round`. Only
  // one of the two kinds of delay is thus set in each row.
  const getRound = (offered?: unknown) => ({ ...round, minutes: offered ? 32 : 20, [how]: { [ORDER]: offered ? then : now } });
  Object.assign(riders(), { getRound });
  expect(riders().tellOffer(orderOf(102)).says).toBe(says);
});

it('the text of an offer about the way and cold meals stays the same while the estimate changes only a little', () => {
  onTheWay();
  getsOffer(102, 2);
  const says = (more: number, cold = 0) => {
    const round = { next: [ORDER], late: 0, lateBy: {} };
    Object.assign(riders(), {
      getRound: (offered?: unknown) => ({ ...round, minutes: offered ? 20 + more : 20, coldBy: offered ? { [ORDER]: cold } : {} }),
    });
    return riders().tellOffer(orderOf(102)).says;
  };
  const [near, far, cold] = ['顺路，多7分钟', '多跑12分钟', `订单1会凉，少赏${orderOf(ORDER).tip}块`];
  // The eight calls form one sequence. The short wording holds from 7 up to 11 minutes and changes
  // at 12, and on the way back 8 is not yet enough to return to it. Cold works alike: 0.9 is
  // ignored, 2 brings the warning, 0.5 keeps it and 0 removes it. Changing the order of the calls
  // changes the expected texts.
  expect([says(7), says(11), says(12), says(8), says(12, 0.9), says(12, 2), says(12, 0.5), says(12)]).toEqual([
    near,
    near,
    far,
    far,
    far,
    cold,
    cold,
    far,
  ]);
});

it('an offer changes its words only if the change lasts, or if the orders in hand change', async () => {
  riders().isOrderMutex = () => true;
  onTheWay();
  getsOffer(102, 2);
  await play.appears('vHudDeliveryCard/接单');
  const [near, late] = ['顺路，多7分钟', '这单会晚'];
  // Sets what the manager would say and returns what the card shows after the given time. The two
  // can differ, and that difference is what is tested: the card holds back a new wording until it
  // has lasted.
  const reads = async (says: string, seconds: number) => {
    riders().tellOffer = () => ({ says });
    await play.step(seconds);
    return play.texts().find((text) => text === near || text === late);
  };
  // One second of the new words followed by the old ones leaves no trace. Then 2.5 seconds are too
  // short, and with 1.5 more, 4 seconds in all, the card changes. After the order in hand is
  // deleted, half a second is enough, because the offer then means something else.
  const alone = [await reads(near, 4), await reads(late, 1), await reads(near, 1), await reads(late, 2.5), await reads(late, 1.5)];
  riders().deleteOrder(ORDER);
  expect([...alone, await reads(near, 0.5)]).toEqual([near, near, near, near, late, near]);
});

it('a player who earns most as a rider is sent to the app and not to other jobs', async () => {
  const { mgrGameTimer, mgrOptions, mgrJob } = play.game;
  mgrGameTimer.setDayAndTime(30, 9 * 3600);
  const others = mgrOptions.tellBestPaid();
  // Works one shift of the given length with the given number of meals, and leaves the clock at
  // its end. Ending the shift is what stores the hourly pay that the advice compares, so the clock
  // has to be moved before `endTakingOrder`.
  const ride = (meals: number, minutes = 60) => {
    riders().startTakingOrder();
    hasBrought(play, meals);
    mgrGameTimer.setDayAndTime(30, mgrGameTimer.getHour() * 3600 + 60 * minutes);
    riders().endTakingOrder();
  };
  // 20 元 in three minutes don't count as 400 元 an hour.
  ride(1, 3);
  expect(mgrOptions.tellBestPaid()).toBe(others);
  ride(1);
  const poor = mgrOptions.tellBestPaid();
  ride(20);
  expect([others, poor, mgrOptions.tellBestPaid()]).toEqual([
    expect.not.stringContaining('外卖'),
    expect.not.stringContaining('外卖'),
    `送外卖，每小时约${Math.round(mgrJob.earnedIn(RIDER)!)}元`,
  ]);
  // The app is also named before it has orders, because other jobs are named before they open, too.
  mgrGameTimer.setDayAndTime(31, 7 * 3600);
  expect(mgrOptions.tellBestPaid()).toMatch(/^送外卖，8点开工，每小时约\d+元$/);
  play.closeAll();
  await play.open('vPurseDialog');
  await play.tap('vPurseDialog/buttonBest');
  await play.appears('vPhoneDelivery/开始接单', 5);
  // The app isn't named when it is too late to deliver a meal.
  mgrGameTimer.setDayAndTime(31, 19.75 * 3600);
  expect(mgrOptions.tellBestPaid()).not.toContain('外卖');
});

it('the tip that was promised for a hot meal is paid, whatever has happened to other meals since', () => {
  riders().startTakingOrder();
  // Notes the promised tip, accepts the order, lets `meanwhile` happen and only then settles. A
  // tip worked out at settlement would fall after a spoilt meal or rise after another good one, so
  // the two numbers stay equal only if the order carries its promise along.
  const bring = (orderId: number, meanwhile = () => {}) => {
    getsOffer(orderId, orderId);
    const told = riders().getTip(orderId);
    riders().receiveOrder(orderId);
    meanwhile();
    const order = orderOf(orderId);
    Object.assign(order, { orderState: 4, leftDuration: 5 });
    riders().settleOrder(order);
    return [told, order.tip];
  };
  expect([102, 103].map((id) => bring(id))).toEqual([
    [2, 2],
    [3, 3],
  ]);
  expect(bring(104, () => void riders().settleOrder(meal({ orderState: 5 })))).toEqual([4, 4]);
  expect(bring(105, () => void riders().settleOrder(meal()))).toEqual([5, 5]);
});

// Works out the loss the long way and compares it with the figure shown. After one cold meal, 13
// good ones follow, and the shortfall of the tip before each is added to the tip of the cold meal
// itself. At the end the tip must have its old height again, which proves that the loop was long
// enough.
it('the loss shown for a cold meal is its own tip plus what later tips lack until the row is as long again', () => {
  hasBrought(play, 13);
  const tip = riders().getTip(ORDER);
  const told = riders().getTipsLost([meal()]);
  riders().settleOrder(meal({ coolsAt: 12 }));
  let missed = tip;
  for (let i = 0; i < 13; i++) {
    missed += tip - riders().getTip(ORDER);
    hasBrought(play, 1);
  }
  expect([told, riders().getTip(ORDER)]).toEqual([missed, tip]);
});

it.each([
  ['spilt', { spilt: 1 }],
  ['cold', { coolsAt: 12 }],
])('with a %s meal in hand an offer shows the lower tip, because that meal will end the row', (_, lost) => {
  hasBrought(play, 6);
  riders().startTakingOrder();
  // Four readings follow one bad meal through its life: before it is in the list, in hand, handed
  // over and settled. The tip falls from 5 to 2 at the first sign and must not change again, or an
  // offer would promise more than the player gets.
  const inARow = riders().getTip(102);
  const box = meal({ orderState: 3, ...lost });
  riders().getAllOrders().push(box);
  const told = riders().getTip(102);
  riders().finishMeal(ORDER);
  const handedOver = riders().getTip(102);
  riders().settleOrder(box);
  expect([inARow, told, handedOver, riders().getTip(102)]).toEqual([5, 2, 2, 2]);
});

it.each([
  ['an ordinary week', 1],
  ['a week in which riders are slow', 0.8],
])('in %s an offer tells a rider on foot the minutes that the way will take', async (_, pace) => {
  const { mgrRadioStation } = play.game;
  const { settlement } = mgrRadioStation;
  // Scales one effect and passes the others on unchanged. `call` gives the original its own object
  // back, since it was taken out of the manager as a bare function. With 0.8 both the estimate and
  // the walk have to follow the slower pace.
  mgrRadioStation.settlement = (effect, value) => (effect === 'DELIVERY_WORK_SPEED' ? pace * value : settlement.call(mgrRadioStation, effect, value));
  // An experienced rider doesn't slow down before puddles.
  hasBrought(play, 20);
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.role!.setPosition(x + 20, y);
  getsOffer(ORDER);
  // Read before the order is accepted, because the text describes an offer. The comparison at the
  // end takes the time limit less the countdown, which is the number of minutes used since
  // acceptance, and allows a difference of less than two.
  const told = Number(/共(\d+)分钟/.exec(riders().tellOffer(orderOf(ORDER)).says)![1]);
  await play.step(0.5);
  riders().receiveOrder(ORDER);
  const { timeLimitMins } = rowOf(ORDER);
  await play.until(
    'the customer',
    () => {
      const { action } = play.game.mgrHud;
      const puddle = play.world.node.children.find(({ name }) => name === 'puddle');
      const { role } = play.world;
      // Presses the button only within 140 of the puddle. Holding the bowl steady slows the rider,
      // so an earlier press would stretch the way and spoil the comparison with the promised
      // minutes.
      if (action?.says === '端稳' && puddle && Math.hypot(puddle.x - role!.x, puddle.y - role!.y) < 140) action.run();
      return riders().getOrderState(ORDER) === 4;
    },
    80,
  );
  expect(Math.abs(timeLimitMins - orderOf(ORDER).leftDuration - told)).toBeLessThan(2);
});

it("the minutes shown on an offer don't count on a scooter that the player has parked", () => {
  hasBrought(play, 20);
  riders().startTakingOrder();
  const { mgrBag, mgrGame } = play.game;
  const says = () => riders().tellOffer(meal({ orderState: 1 })).says;
  const onFoot = says();
  mgrBag.addItemAmount(ItemConst.ITEM_ID_DPC, 1, '');
  // Buying the scooter may already put the player on it, so the vehicle is set to 0 to get the
  // parked case. The estimate must then equal the one on foot, and must differ once the same
  // scooter is ridden.
  mgrGame.setVehicleId(0);
  const parked = says();
  mgrGame.setVehicleId(ItemConst.ITEM_ID_DPC);
  expect([parked, says()]).toEqual([onFoot, expect.not.stringContaining(onFoot)]);
});

it('beside a friend an offer tells the minutes that the two of them will walk', async () => {
  const { mgrLove, mgrBag } = play.game;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_BICYCLE, 1, '');
  onTheWay();
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.role!.setPosition(x, y);
  mgrLove.startTreat(mgrLove.LOVER_NPC_ID.QiaoQiYue);
  await play.live({ seconds: 1 });
  const { toDoor } = riders().getWayOf(orderOf(ORDER));
  orderOf(ORDER).orderState = 3;
  riders().goOn();
  await play.step(0.5);
  const { wayAhead, moveSpeed } = play.world.role!;
  // A length divided by `moveSpeed` gives seconds, which are also game minutes at normal speed, so
  // the quotient should be near 1. The second argument of `toBeCloseTo` is a number of decimals.
  // With 0.7 it allows a deviation of about 0.1, which is ten per cent.
  expect(toDoor / (lengthOf(wayAhead) / moveSpeed)).toBeCloseTo(1, 0.7);
});

it('no order of the last shift appears on a card of the next shift', async () => {
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  getsOffer(ORDER);
  await play.appears('vHudDeliveryCard/接单');
  riders().endTakingOrder();
  await play.live({ seconds: 2 });
  riders().startTakingOrder();
  // Looks 20 times within two seconds instead of once at the end, because a card left over from
  // the earlier shift could flash up for a few frames and be gone again.
  for (let i = 0; i < 20; i++) {
    await play.step(0.1);
    expect(play.shows('vHudDeliveryCard/接单')).toBe(false);
  }
});

it.each([
  { hands: 'over the counter', state: 2 },
  { hands: 'at the door', state: 3 },
] as const)('a double tap as a meal changes hands $hands begins no talk', async ({ state }) => {
  // Keeps all others from speaking to the player.
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  play.game.mgrPerform.isSeenToday = () => true;
  const talks: string[][] = [];
  // Each pause is a complete run with a new order, as different delays between two taps can meet
  // the button in different phases. At the end the order is deleted and two seconds pass, so that
  // nothing of one run reaches the next.
  for (const pause of [0.05, 0.2, 0.25, 0.4]) {
    onTheWay();
    waits(9);
    orderOf(ORDER).orderState = state;
    const { x, y } = play.game.mgrGame.getWayTo(riders().getStopOf(orderOf(ORDER))!)!;
    play.world.role!.setPosition(x, y - 130);
    // Walks up in short key presses until the meal changes hands by itself, at most 40 times. The
    // two taps after that hit the place where the button was, at a moment when it could already
    // mean talking to the person.
    for (let steps = 0; steps < 40 && riders().getOrderState(ORDER) === state; steps++) await play.key('w', 0.05);
    const at = play.view('vHud').buttonAction.node.toWorld();
    for (let taps = 0; taps < 2; taps++) {
      await play.tap(at);
      await play.step(pause);
    }
    await play.live({ seconds: 1 });
    expect(riders().getOrderState(ORDER)).not.toBe(state);
    talks.push(play.dialogs());
    play.closeAll();
    riders().endTakingOrder();
    riders().deleteOrder(ORDER);
    await play.live({ seconds: 2 });
  }
  expect(talks).toEqual([[], [], [], []]);
});

it("a double tap on the button that accepts an order doesn't change the rider's destination", async () => {
  onTheWay();
  orderOf(ORDER).orderState = 3;
  riders().isOrderMutex = () => true;
  await play.live({ seconds: 1 });
  getsOffer(103, 2);
  await play.appears('vHudDeliveryCard/接单');
  await play.live({ seconds: 1 });
  riders().goOn(orderOf(ORDER));
  // The place is kept as a point and tapped twice. After the first tap the offer turns into an
  // accepted order, whose card leads to its stop when it is tapped. The second tap lands there 0.2
  // seconds later and must not be taken as that choice.
  const { at } = play.inReach().find(({ name }) => name === 'vHudDeliveryCard/buttonReceive')!;
  await play.tap(at);
  await play.step(0.2);
  await play.tap(at);
  await play.step(0.2);
  expect([riders().getOrderState(103), riders().getNext()!.orderId]).toEqual([2, ORDER]);
  // A second later a tap on the same card leads to its order.
  await play.step(1);
  const card = (play.view('vHudDelivery').signs as vHudDeliveryCard[]).find(({ order }) => order!.orderId === 103)!;
  await play.tap(card.buttonGo.node.toWorld());
  expect(riders().getNext()!.orderId).toBe(103);
});

it.each([
  ['a moment before', -0.3, true],
  ['after', 0.1, true],
  ['well before', -1.5, false],
])('an offer that comes %s the acceptance of another takes the highest place that is free when its card stops', async (_, seconds, bAtTop) => {
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  const cards = () => play.view('vHudDelivery').signs as vHudDeliveryCard[];
  getsOffer(ORDER);
  await play.live({ seconds: 2 });
  const yes = cards()[0]!.buttonReceive.node.toWorld();
  // A negative number puts the new offer that many seconds before the tap. With a positive one it
  // comes directly after the tap. The accept button of the first card marks the top place, and the
  // new offer has to end at exactly that height in the first two cases.
  if (seconds < 0) getsOffer(102, 2);
  await play.step(Math.abs(seconds));
  await play.tap(yes);
  if (seconds > 0) getsOffer(102, 2);
  await play.step(1.5);
  const offered = cards().find(({ bOffered }) => bOffered)!;
  expect([riders().getOrderState(ORDER), offered.buttonReceive.node.toWorld().y === yes.y]).toEqual([2, bAtTop]);
});

it('after the lower of two offers is accepted the upper one can be refused at once, and a second tap does nothing', async () => {
  riders().isOrderMutex = () => true;
  onTheWay();
  await play.live({ seconds: 1 });
  for (const orderId of [102, 103]) getsOffer(orderId, orderId);
  await play.live({ seconds: 2 });
  const cardOf = (orderId: number) => (play.view('vHudDelivery').signs as vHudDeliveryCard[]).find(({ order }) => order!.orderId === orderId)!;
  // Both points are taken before the first tap, as the cards move afterwards. The spy still calls
  // the real method, so one entry with 102 shows that the upper offer was refused exactly once and
  // that the repeated tap refused nothing.
  const [yes, no] = [cardOf(103).buttonReceive.node.toWorld(), cardOf(102).buttonReject.node.toWorld()];
  riders().goOn(orderOf(ORDER));
  const refused = vi.spyOn(riders(), 'rejectOrder');
  await play.tap(yes);
  await play.step(0.2);
  await play.tap(yes);
  const next = riders().getNext()!.orderId;
  await play.tap(no);
  expect([riders().getOrderState(103), next, refused.mock.calls]).toEqual([2, ORDER, [[102]]]);
});

it('a tap on an order leads to its next stop, also after its card has moved', async () => {
  riders().isOrderMutex = () => true;
  setOffWithMeal();
  getsOffer(102, 2);
  riders().receiveOrder(102);
  await play.live({ seconds: 1 });
  getsOffer(103, 3);
  await play.appears('vHudDeliveryCard/接单');
  riders().goOn(orderOf(ORDER));
  // Waits a second first, so that the tap counts as a new one and not as part of the last. Then it
  // looks up the card again, because the place of an order on the screen may have changed since
  // the previous call.
  const next = async (orderId: number) => {
    await play.step(1);
    const card = (play.view('vHudDelivery').signs as vHudDeliveryCard[]).find(({ order }) => order!.orderId === orderId)!;
    await play.tap(card.toWorld());
    return riders().getNext()!.orderId;
  };
  expect([await next(102), await next(ORDER)]).toEqual([102, ORDER]);
});

it('a rider who chooses the meal that still cooks beside them waits for it there', async () => {
  const order = setOffWithMeal();
  const COOKS = 105;
  getsOffer(COOKS, 2);
  riders().receiveOrder(COOKS);
  await play.step(0.1);
  riders().goOn(orderOf(COOKS));
  await play.until('his meal', () => riders().getOrderState(COOKS) === 3, 20);
  expect([order.orderState, play.world.role!.isLed]).toEqual([3, true]);
});

/** Gives the player two meals, that of `ORDER` and `onward`. A third one, `ready`, can be fetched from its cook. */
function ridesWith(onward: number, ready: number): void {
  // All three orders are accepted and cooked for 9 minutes, then two of them are set to state 3.
  // The third stays at 2 but is ready, so it can be picked up in passing. That leaves a rider with
  // two bowls and a reason to stop at a third place.
  riders().isOrderMutex = () => true;
  onTheWay();
  for (const orderId of [onward, ready]) {
    getsOffer(orderId, orderId);
    riders().receiveOrder(orderId);
  }
  waits(9);
  for (const orderId of [ORDER, onward]) orderOf(orderId).orderState = 3;
}

it('a passing rider delivers meals, and takes along those that can still come hot, without stopping', async () => {
  const [ONWARD, READY] = [111, 104];
  ridesWith(ONWARD, READY);
  const role = play.world.role!;
  // Sets the player down beside the stop and goes on towards `ONWARD`, as if passing by. Ten
  // frames must be enough for the meal to change hands. A frame without a target would count as
  // standing, and the wanted order must not change on the way.
  const passes = async (orderId: number) => {
    const { x, y } = play.game.mgrGame.getWayTo(riders().getStopOf(orderOf(orderId))!)!;
    const before = riders().getOrderState(orderId);
    role.setPosition(x + 50, y - 65);
    riders().goOn(orderOf(ONWARD));
    let stood = 0;
    for (let frames = 0; frames < 10; frames++, await play.step(1 / 60)) if (!role.target) stood++;
    return [before, riders().getOrderState(orderId), stood, riders().getWanted()?.orderId];
  };
  expect([await passes(ORDER), await passes(READY)]).toEqual([
    [3, 4, 0, ONWARD],
    [2, 3, 0, ONWARD],
  ]);
});

it.each([
  ['what would get cold on his round', 0],
  ['the same, also where it will be a moment late,', 0.6],
] as const)('%s stays with its cook as the rider passes, and a hint says why once', async (_, late) => {
  const [ONWARD, READY] = [110, 106];
  ridesWith(ONWARD, READY);
  orderOf(ORDER).orderState = 4;
  riders().goOn(orderOf(ONWARD));
  const plan = Reflect.get(riders(), 'getRound') as (offered?: DeliveryOrder, emptied?: string, later?: number) => Round;
  const getRound: typeof plan = (offered, emptied, later) => {
    // Calls the real planner with its own object and then changes only the lateness of the ready
    // order. Plans made with `emptied` pass through untouched. The 0.6 minutes stand for a slight
    // delay, which must not turn the decision to leave the meal in the pot.
    const round = plan.call(riders(), offered, emptied, later);
    return emptied || late === 0 ? round : { ...round, lateBy: { [READY]: late } };
  };
  Object.assign(riders(), { getRound });
  await play.step(0.1);
  const { x, y } = play.game.mgrGame.getWayTo(riders().getStopOf(orderOf(READY))!)!;
  const says = vi.spyOn(play.game.mgrTip, 'showMsgTip');
  const takes: boolean[] = [];
  // Comes within reach twice and leaves twice. The meal must stay with its cook each time, but the
  // hint that explains it may appear only on the first visit, so the expected list of messages has
  // one entry.
  for (const far of [50, 300, 50, 300]) {
    play.world.role!.setPosition(x + far, y - 65);
    await play.step(1 / 60);
    takes.push(riders().canChangeHands(orderOf(READY)));
  }
  const why = says.mock.calls.flat().filter((tip) => String(tip).includes('锅里'));
  expect([takes.includes(true), riders().getOrderState(READY), why]).toEqual([false, 2, ['豆沙包拿早了会凉，先留在锅里']]);
});

it('a press on “等餐” waits for the meal, also right after the player has chosen it', async () => {
  riders().isOrderMutex = () => true;
  const COOKS = 105;
  setOffWithMeal();
  getsOffer(COOKS, 2);
  riders().receiveOrder(COOKS);
  await play.step(1);
  const { x, y } = play.game.mgrGame.getWayTo(riders().getStopOf(orderOf(COOKS))!)!;
  play.world.role!.setPosition(x, y);
  await play.step(0.1);
  riders().goOn(orderOf(COOKS));
  await play.step(0.1);
  const { says } = play.game.mgrHud.action!;
  await play.tap('vHud/buttonAction');
  await play.step(0.1);
  expect([says, riders().getOrderState(COOKS)]).toEqual(['等餐', 3]);
});

// The first order needs 8 minutes and has had 6, so it is handed over soon after the player
// arrives. The second was accepted later and needs 12. A press in that moment may still be meant
// for the first meal, so it only tells the remaining minutes, and a press one second later really
// waits.
it('a press on “等餐” just after another meal was fetched tells how long this one takes, and the next press waits', async () => {
  const SAME_POT = 105;
  play.changeRow('delivery_db', SAME_POT, { cookMins: 12 });
  riders().isOrderMutex = () => true;
  onTheWay();
  waits(6);
  getsOffer(SAME_POT, 2);
  riders().receiveOrder(SAME_POT);
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.role!.setPosition(x + 20, y);
  riders().goOn(orderOf(SAME_POT));
  await play.until('the other meal', () => riders().getOrderState(ORDER) === 3, 5);
  await play.step(0.05);
  const { says } = play.game.mgrHud.action!;
  const presses = async () => {
    await play.tap('vHud/buttonAction');
    return [riders().getOrderState(SAME_POT), play.texts().some((text) => /还要\d+分钟出锅/.test(text))];
  };
  const first = await presses();
  await play.step(1);
  expect([says, first, (await presses())[0]]).toEqual(['等餐', [2, true], 3]);
});

it('a rider fetches a ready meal near by while another one cooks, and both come hot and in time', async () => {
  const [COOKS, READY] = [111, 116];
  riders().randomDelivery = () => false;
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_BICYCLE, 1, '');
  play.game.mgrGame.setVehicleId(ItemConst.ITEM_ID_BICYCLE);
  riders().startTakingOrder();
  const { x, y } = play.game.mgrGame.getWayTo('BuildingHotel')!;
  play.world.transmitToPos(x, y);
  await play.step(0.3);
  for (const [orderId, leftDuration] of [
    [READY, 24],
    [COOKS, 33],
  ] as const)
    riders()
      .getAllOrders()
      .push(meal({ orderId, orderState: 2, leftDuration, serialNumber: orderId }));
  riders().goOn();
  const came: [number, boolean, boolean][] = [];
  const left = new Set([COOKS, READY]);
  let waited = 0;
  for (let seconds = 0; left.size > 0 && seconds < 90; seconds += 0.1) {
    const orders = riders().getReceivedOrders();
    // Adds up the time in which the rider stands at a cook whose pot isn't ready. It has to stay
    // below one second in all, because the other meal can be fetched meanwhile.
    if (orders.some((order) => riders().isAtStop(order) && riders().getMinutesInPot(order) > 0) && !play.world.role!.isWalking) waited += 0.1;
    // Notes for each order whether it is in time and hot before the step is taken. A delivery
    // happens inside the step, after which the order may already have left the list and can't be
    // asked any more.
    const before = new Map(orders.map((order) => [order.orderId, [order.leftDuration > 0, riders().getMinutesHot(order) > 0] as const]));
    riders().holdSteady?.run();
    await play.step(0.1);
    // An order that is missing from the list counts as delivered, which is what the fallback to 4
    // means. Removing an entry from a Set while walking over it is allowed in JavaScript, and each
    // order is thus recorded once, in the sequence of the deliveries.
    for (const orderId of left)
      if ((riders().getOrderState(orderId) ?? 4) === 4) {
        left.delete(orderId);
        came.push([orderId, ...before.get(orderId)!]);
      }
  }
  expect([came, waited < 1]).toEqual([
    [
      [READY, true, true],
      [COOKS, true, true],
    ],
    true,
  ]);
});

// The bowl in hand stays hot for 20 minutes, a countdown of 30 less `coolsAt` 10. The pot needs
// 25. Waiting would let the first meal get cold, so the rider has to be led away from the cook
// within a second of reaching it.
it('a rider with a hot meal delivers it instead of waiting at a cook for another one', async () => {
  riders().isOrderMutex = () => true;
  const COOKS = 105;
  play.changeRow('delivery_db', COOKS, { cookMins: 25 });
  onTheWay(COOKS);
  const role = play.world.role!;
  const { x, y } = play.game.mgrGame.getWayTo(riders().getStopOf(orderOf(COOKS))!)!;
  role.setPosition(x, y - 150);
  riders().goOn();
  await play.step(0.1);
  riders()
    .getAllOrders()
    .push(meal({ orderState: 3, leftDuration: 30, coolsAt: 10, serialNumber: 2 }));
  await play.until('the pot', () => riders().isAtStop(orderOf(COOKS)), 2);
  await play.until('the way to the door', () => role.isLed && riders().getWanted()?.orderId === ORDER, 1);
});

it.each([
  ['goes where it is urgent by then', false, 101],
  ['goes on to whom he has chosen himself', true, 303],
])('after eating on the way with two meals in hand a rider %s', async (_, bMeant, goal) => {
  const [NEAR, URGENT, LUNCH] = [303, 101, 104001017];
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  const { x, y } = play.game.mgrGame.getWayTo('BuildingTalentMarket')!;
  play.world.transmitToPos(x, y);
  await play.step(0.3);
  const near = meal({ orderId: NEAR, orderState: 3, leftDuration: 90 });
  riders()
    .getAllOrders()
    .push(near, meal({ orderId: URGENT, orderState: 3, leftDuration: 45, serialNumber: 2 }));
  // Both rows set out for the near customer, once by the manager's choice and once by the
  // player's. Eating costs game time, and after it the order with 45 minutes is the urgent one. A
  // destination the player has chosen stays, and the price is that a question comes before the
  // meal.
  riders().goOn(bMeant ? near : undefined);
  await play.step(0.5);
  const before = riders().getNext()!.orderId;
  play.game.mgrBag.addItemAmount(LUNCH, 1, '');
  play.body.full = 20;
  await play.open('vBagDialog', { itemId: LUNCH });
  await play.tap('vBagDialog/吃掉');
  expect(play.shows('vPromptDialog'), 'all come in time').toBe(bMeant);
  if (bMeant) await play.tap('vPromptDialog/不管了');
  play.closeAll();
  await play.step(0.2);
  const { role } = play.world;
  const door = play.game.mgrGame.getWayTo(riders().getStopOf(orderOf(goal))!)!;
  expect([before, riders().getNext()!.orderId, role!.isLed, role!.target]).toEqual([
    NEAR,
    goal,
    true,
    expect.objectContaining({ x: door.x, y: door.y }),
  ]);
});

// Seven seconds pass after loading without a touch, and the player must still stand there unled.
// The short key press is the first sign that somebody is at the screen, and the way resumes after
// it.
it('after the page was loaded again a rider is led on only after the first touch', async () => {
  onTheWay();
  play = await reopen(closePage(play));
  Object.assign(play.game.mgrTimeNews, { isOnAir: () => false });
  play.closeAll();
  await play.step(7);
  const role = play.world.role!;
  const { isLed } = role;
  await play.key('w', 0.1);
  await play.step(0.2);
  expect([isLed, role.isLed]).toEqual([false, true]);
});

it('a key that is pressed as a dialog closes leads the rider on', async () => {
  setOffWithMeal();
  await play.step(0.1);
  const role = play.world.role!;
  await play.open('vBagDialog');
  role.stopWalk();
  play.closeAll();
  await play.step(0.1);
  await play.key(' ');
  await play.step(0.1);
  expect(role.isLed).toBe(true);
});

it('an offer keeps its place on the screen while the order above it folds, unfolds and disappears', async () => {
  riders().isOrderMutex = () => true;
  onTheWay();
  const order = orderOf(ORDER);
  await play.live({ seconds: 1 });
  getsOffer(103, 2);
  await play.appears('vHudDeliveryCard/接单');
  await play.step(0.6);
  const cards = () => play.view('vHudDelivery').signs as vHudDeliveryCard[];
  const [hand, offer] = [cards()[0]!, cards()[1]!];
  // Collects height and visibility of the button as one text in each look. If the offer moved, or
  // vanished for even one of the looks, the set would hold a second entry. The looks cover the
  // folding of the upper card, its time as a line and its removal.
  const seen = new Set<string>();
  const look = async (seconds: number) => {
    for (let i = 0; i < 10 * seconds; i++, await play.step(0.1))
      seen.add(`${offer.buttonReceive.node.worldBounds.y} ${offer.buttonReceive.node.activeInHierarchy}`);
  };
  await look(1);
  riders().goOn();
  await play.until('a line', () => hand.height < 50, 10);
  await look(0.5);
  order.orderState = 4;
  await look(3);
  expect([...seen]).toHaveLength(1);
});

it.each([
  ['the only one', [103], [2, undefined]],
  ['the upper one', [103, 102], [2, 1]],
  ['the lower one', [102, 103], [1, 1]],
])("a tap aimed at an offer, %s, accepts no other offer and doesn't reach the street when the cards fold", async (_, offers, states) => {
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  for (const [i, orderId] of offers.entries()) getsOffer(orderId, i + 2);
  await play.appears('vHudDeliveryCard/接单');
  const card = () => (play.view('vHudDelivery').signs as vHudDeliveryCard[]).find(({ order }) => order!.orderId === 103)!;
  await play.step(1);
  // The aim is taken while the offer is whole, and the tap comes after a walk has made the cards
  // short. For the lower offer the old place no longer has its button, so nothing is accepted, and
  // above all not the other one. An order that was never offered reads as undefined.
  const aims = card().buttonReceive.node.toWorld();
  const whole = card().height;
  const street = vi.spyOn(play.world, 'touchMap');
  await play.key('a', 0.35);
  await play.until('a short offer', () => card().height < whole, 1);
  await play.tap(aims);
  expect([103, 102].map((orderId) => riders().getOrderState(orderId))).toEqual(states);
  expect(street).not.toHaveBeenCalled();
});

it("a double tap on the button that refuses an order doesn't change the rider's destination", async () => {
  onTheWay();
  await play.until('another offer', () => riders().getAllOrders().length > 1);
  await play.step(1.5);
  riders().goOn();
  const { at } = play.inReach().find(({ name }) => name === 'vHudDeliveryCard/buttonReject')!;
  await play.tap(at);
  await play.step(0.1);
  await play.tap(at);
  await play.step(0.2);
  expect([riders().getReceivedOrders().length, play.world.role!.isLed]).toEqual([1, true]);
});

it('the buttons of an offer appear only when it lies still, so that no earlier tap accepts it unread', async () => {
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  getsOffer(ORDER);
  await play.appears('vHudDeliveryCard/订单奖励');
  const [card] = play.view('vHudDelivery').signs as vHudDeliveryCard[];
  // After 0.15 seconds the card is there but still moving. Its buttons must be hidden, and a tap
  // on the place of the accept button must do nothing. Another 0.2 seconds later the same button
  // can be tapped, so the delay stays short.
  await play.step(0.15);
  const early = [play.shows('vHudDeliveryCard/接单'), play.shows('vHudDeliveryCard/拒绝')];
  await play.tap(card!.buttonReceive.node.toWorld());
  early.push(riders().getOrderState(ORDER) !== 1);
  await play.step(0.2);
  await play.tap('vHudDeliveryCard/接单');
  expect([early, riders().getOrderState(ORDER)]).toEqual([[false, false, false], 2]);
});

// The hot time is the countdown less `coolsAt`. A countdown of 25 with `coolsAt` 5 shows 20, and
// with 24 it shows 1 in red. With -4 the meal would stay hot for 29 minutes, longer than the 25
// that are left, so the time limit is shown instead. In the pot the first row adds 5 to the point
// at which the meal is ready.
it.each([
  ['in the pot', { orderState: 2, leftDuration: rowOf(ORDER).timeLimitMins - rowOf(ORDER).cookMins + 5 }, 'nodeCooks', '5', false],
  ['ready', { orderState: 2, leftDuration: 26 }, 'nodeLimit', '26', false],
  ['hot for long', { orderState: 3, leftDuration: 25, coolsAt: 5 }, 'nodeHot', '20', false],
  ['hot, but not until its door', { orderState: 3, leftDuration: 25, coolsAt: 24 }, 'nodeHot', '1', true],
  ['hot until it is late', { orderState: 3, leftDuration: 25, coolsAt: -4 }, 'nodeLimit', '25', false],
  ['cold', { orderState: 3, leftDuration: 25, coolsAt: 26 }, 'nodeLimit', '25', false],
  ['hot, but spilt', { orderState: 3, leftDuration: 25, coolsAt: 5, spilt: 1 }, 'nodeSpilt', '25', false],
  ['late', { orderState: 3, leftDuration: -3, coolsAt: -9 }, 'nodeLimit', '-3', true],
] as const)('for a meal that is %s the card shows one number', async (_, what, sign, number, bRed) => {
  const order = setOffWithMeal();
  await play.appears('vHudDeliveryCard/labelWho');
  const card = (play.view('vHudDelivery').signs as vHudDeliveryCard[])[0]!;
  Object.assign(order, what);
  card.refresh();
  // Lists which of the four signs are active, so the comparison with one name also proves that the
  // other three are hidden.
  const signs = (['nodeCooks', 'nodeHot', 'nodeSpilt', 'nodeLimit'] as const).filter((name) => card[name].active);
  expect([signs, card.labelLeft.string, card.labelLeft.node.color === color.tomatoDark]).toEqual([[sign], number, bRed]);
});

it("a customer's review hangs below the other orders and moves none of them", async () => {
  riders().isOrderMutex = () => true;
  setOffWithMeal();
  for (const orderId of [102, 105]) {
    getsOffer(orderId, orderId);
    riders().receiveOrder(orderId);
  }
  await play.appears('vHudDeliveryCard/labelWho');
  const cards = () => play.view('vHudDelivery').signs as vHudDeliveryCard[];
  await play.until('three lines', () => cards().length === 3 && cards().every(({ height }) => height < 50), 12);
  const [first, ...others] = cards() as [vHudDeliveryCard, ...vHudDeliveryCard[]];
  const places = () => others.map(({ y }) => y);
  const before = places();
  orderOf(ORDER).orderState = 4;
  await play.until('the review', () => first.bEnds, 2);
  await play.step(0.1);
  // Compares edges, not centres: the upper edge of the review must lie under the lowest lower edge
  // of the others. As y grows upwards, the last check expects a greater y once the review has gone
  // and the lines move up.
  const below = first.y + first.height / 2 < Math.min(...others.map(({ y, height }) => y - height / 2));
  await play.step(1.5);
  const meanwhile = places();
  await play.until('its end', () => !first.order, 5);
  await play.step(0.4);
  expect([below, meanwhile, places()[0]! > before[0]!]).toEqual([true, before, true]);
});

it('an offer can be accepted as soon as its card lies still', async () => {
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  getsOffer(ORDER);
  await play.appears('vHudDeliveryCard/接单');
  const card = play.view('vHudDelivery').signs[0] as vHudDeliveryCard;
  const place = () => card.buttonReceive.node.worldBounds.x;
  const came = play.machine.now();
  let answered: [after: number, at: number] | undefined;
  // Records when and where the first press got through, and returns false so that the order stays
  // an offer and the card stays in place. The loop presses in each frame for a second. The first
  // accepted press has to come within 400 milliseconds and at the place where the card finally
  // lies.
  riders().receiveOrder = () => {
    answered ??= [play.machine.now() - came, place()];
    return false;
  };
  for (let i = 0; i < 60; i++) {
    card.onTouchButtonReceive();
    await play.step(1 / 60);
  }
  expect([answered![0] <= 400, answered![1]]).toEqual([true, place()]);
});

it.each([
  ['the one above it is gone', 'goes'],
  ['it has slid away', 'slides'],
])("a tap on the old place of a card doesn't reach the street when %s", async (_, change) => {
  const others = [102, 105];
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  for (const orderId of [...others, ORDER]) {
    getsOffer(orderId, orderId);
    riders().receiveOrder(orderId);
  }
  const { x, y } = play.game.mgrGame.getWayTo('BuildingExpress')!;
  const setOut = () => {
    play.world.role!.setPosition(x, y);
    riders().goOn(orderOf(ORDER));
  };
  setOut();
  await play.appears('vHudDeliveryCard/buttonGo');
  const cards = () => play.view('vHudDelivery').signs as vHudDeliveryCard[];
  await play.until('three lines', () => cards().length === 3 && cards().every(({ height }) => height < 50), 12);
  await play.step(0.5);
  const [first] = cards();
  orderOf(others[0]!).orderState = 4;
  setOut();
  await play.step(0.5);
  // Says which card the tap is aimed at: the one that slides away, or the second, which moves up
  // when the one above it is gone. The waiting loop below stores its bounds in each check until
  // the change begins, so the tap goes to the last place the player could have seen.
  const meant = () => (change === 'slides' ? first! : cards()[1]!).worldBounds;
  let lay = meant();
  const changes = () => (change === 'slides' ? first!.nodeCard.x < -250 : meant().y > lay.y);
  await play.until('the change', () => {
    if (changes()) return true;
    lay = meant();
    return false;
  });
  const street = vi.spyOn(play.world, 'touchMap');
  if (change !== 'slides') await play.step(0.15);
  // Aims 4 inside a corner of the old bounds. If a card has moved, its edge is uncovered first, so
  // this point would be the likeliest to fall through to the street.
  await play.tap({ x: lay.x + lay.width - 4, y: lay.y + 4 });
  expect(street).not.toHaveBeenCalled();
});

it.each([
  ['to the cook who has nothing for him any more', undefined, false],
  ['where he has sent himself', 'BuildingHotel', true],
])('a rider who ends the shift on the way %s goes on only if they chose the place', async (_, place, bGoes) => {
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  onTheWay();
  const role = play.world.role!;
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  role.setPosition(x + 400, y);
  riders().goOn();
  if (place) {
    // Chooses a place on the map as the player would, which makes the way their own. Ending the
    // shift takes the order away, and with it the reason to walk to the cook, but it must not
    // cancel a walk that the player began for another reason.
    await play.open('vSmallMapDialog', {});
    Object.assign(play.view('vSmallMapDialog'), { chosenPlace: place });
    play.view('vSmallMapDialog').onTouchButtonGo();
  }
  await play.step(0.3);
  await play.open('vPhoneDelivery');
  await play.tap('vPhoneDelivery/取消接单');
  await play.tap('vPromptDialog/不接了');
  await play.tap('vPhoneDelivery/收起');
  const after = role.isLed;
  await play.live({ seconds: 5 });
  expect([after, play.dialogs()]).toEqual([bGoes, []]);
});

it.each([
  ['refuses', 'buttonDelete', [1]],
  ['takes', 'buttonReceive', [1, 2]],
])("a rider who %s an order in the app by a double tap doesn't answer the next order as well", async (_, button, left) => {
  riders().startTakingOrder();
  await play.until('two offers', () => riders().getAllOrders().length > 1);
  await play.open('vPhoneDelivery');
  const { at } = play.inReach().find(({ name }) => name === `vDeliveryOrderReceiveItem/${button}`)!;
  await play.tap(at);
  await play.step(0.2);
  await play.tap(at);
  const states = riders()
    .getAllOrders()
    .map(({ orderState }) => orderState);
  expect(states.sort()).toEqual(left);
});

it('the way to a cook plays faster but takes the same game minutes, and with a meal the rider moves at normal speed', async () => {
  const { x, y } = play.game.mgrGame.getWayTo('BuildingExpress')!;
  const role = play.world.role!;
  role.setPosition(x, y);
  onTheWay();
  const order = orderOf(ORDER);
  const minutesOfDay = () => 60 * play.game.mgrGameTimer.getHour();
  const { findPath, getWayTo } = play.game.mgrGame;
  // `told` is the way in game minutes at normal speed. It has to exceed 10, which is longer than
  // the 8 minutes of cooking, so the time until the meal is in hand measures the walk and not the
  // pot. The clock must agree with it within 20 per cent, while less than 70 per cent of that many
  // real seconds pass.
  const [begins, told] = [minutesOfDay(), lengthOf(findPath({ x, y }, getWayTo(tagOf(rowOf(ORDER).startNpcId))!)) / role.moveSpeed];
  const since = play.machine.now();
  await play.until('the pot', () => order.orderState === 3);
  const seconds = (play.machine.now() - since) / 1000;
  expect([told > 10, seconds < 0.7 * told, Math.abs(minutesOfDay() - begins - told) < 0.2 * told]).toEqual([true, true, true]);
  await play.live({ seconds: 2 });
  expect([role.target !== null, role.haste.now]).toEqual([true, 1]);
});

it("the riders' notice on the board opens their app", async () => {
  const { mgrPlot, mgrGuide } = play.game;
  mgrPlot.unlockNewTaskId(BY_XIAOFEI);
  play.game.mgrTask.finishBaseTask(play.table('plot_main_task_db')[BY_XIAOFEI]!.baseTaskId!);
  mgrGuide.forceFinishGuide(GUIDE.firstJob);
  await play.open('vRecruitDialog');
  await play.tap('vRecruitDialog/外卖骑手');
  await play.appears('vPhoneDelivery/开始接单', 10);
  expect(play.dialogs()).toEqual(['vRecruitDialog', 'vPhoneDialog']);
  // Closing the app leads back to the board. Beginning a shift closes the board as well.
  await play.tap({ x: 20, y: 300 });
  await play.step(1);
  const after = [play.dialogs()];
  await play.tap('vRecruitDialog/外卖骑手');
  await play.appears('vPhoneDelivery/开始接单', 10);
  await play.step(1);
  await play.tap('vPhoneDelivery/开始接单');
  if (play.shows('vPromptDialog/开始接单')) await play.tap('vPromptDialog/开始接单');
  await play.step(1);
  expect([...after, play.dialogs()]).toEqual([['vRecruitDialog'], []]);
  riders().endTakingOrder();
});

it("neighbours don't chat with a rider on duty", async () => {
  riders().isOrderMutex = () => true;
  const neighbour = Object.values(play.world.allNpcs.NPCGongtou!)[0]!;
  const speaks = vi.spyOn(neighbour, 'playBubble');
  const role = play.world.role!;
  const hears = async (): Promise<boolean> => {
    speaks.mockClear();
    // Puts the player back beside the neighbour in each second, since both may have moved. Twelve
    // seconds on duty must bring no bubble, and the same twelve seconds after the shift must bring
    // one, which shows that the silence isn't due to the place.
    for (let second = 0; second < 12; second++) {
      role.stopWalk();
      role.setPosition(neighbour.x + 60, neighbour.y - 40);
      await play.step(1);
    }
    return speaks.mock.calls.length > 0;
  };
  onTheWay();
  const onDuty = await hears();
  riders().endTakingOrder();
  expect([onDuty, await hears()]).toEqual([false, true]);
});

// Two different limits meet in these rows. Before a shift the app stops promising orders by 19:45,
// because there would be no time left to deliver one. During a shift the wait is declared over
// only near the very end, so at 19:45 `bOver` is still false.
it.each([
  [19, true],
  [19.75, false],
  [19.99, false],
])('at %s o’clock no orders are promised that can’t come before eight', async (hour, bCome) => {
  play.game.mgrGameTimer.setDayAndTime(9, 3600 * hour);
  const before = riders().tellNoOrders();
  riders().startTakingOrder();
  // The next order is drawn in one or two game minutes.
  const { bOver } = riders().tellWait()!;
  expect([before.includes('单子就来'), bOver]).toEqual([bCome, hour > 19.9]);
});

it.each([
  ['can be read for some seconds', false, true],
  ['makes room as soon as a puddle has to be seen', true, false],
])("a customer's review %s", async (_, bPuddle, bRead) => {
  riders().isOrderMutex = () => true;
  const order = setOffWithMeal();
  order.orderState = 4;
  await play.until('the review', () => play.texts().includes('评价:'), 3);
  // Fixes the flag to true for the rest of the test. The empty setter matters: the game may go on
  // writing to the property, and without a setter such a write would throw in strict mode.
  if (bPuddle) Object.defineProperty(riders(), 'bNearsPuddle', { get: () => true, set() {} });
  await play.step(3);
  expect(play.texts().includes('评价:')).toBe(bRead);
});

it.each([
  ['as he stands about', 740, 360, 8],
  ['as he comes by', 667, 375, 1],
])('reviews of two meals delivered %s are shown one after the other, and none covers the stick', async (_, width, height, seconds) => {
  play.resize(width, height);
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  // The order of this list decides the card numbers, so the two meals that are delivered lie first
  // and second. Both are set to state 4 in the same moment, which makes their reviews compete for
  // the screen.
  for (const [i, orderId] of [102, 101, 105].entries()) {
    getsOffer(orderId, i + 1);
    riders().receiveOrder(orderId);
  }
  await play.appears('vHudDeliveryCard/labelWho');
  await play.step(seconds);
  play.world.role!.stopWalk();
  const before = play.gold;
  for (const id of [102, 101]) orderOf(id).orderState = 4;
  await play.step(0.4);
  const paid = play.gold - before;
  const { stick } = play.game.mgrHud;
  // The rim is the upper edge of the stick. For eight seconds the lowest edge of any card must
  // stay above it, and at most one review may be open at a time. The pay, however, has to be
  // complete after 0.4 seconds and must not grow while the reviews are read.
  const [rim, read] = [stick!.worldBounds.y + stick!.worldBounds.height, new Set<number>()];
  let [most, lowest] = [0, Number.POSITIVE_INFINITY];
  for (let i = 0; i < 80; i++) {
    const cards = play.view('vHudDelivery').signs as vHudDeliveryCard[];
    const reviews = cards.filter(({ bIsRead }) => bIsRead);
    for (const { order } of reviews) read.add(order!.orderId);
    most = Math.max(most, reviews.length);
    lowest = Math.min(lowest, ...cards.map(({ worldBounds }) => worldBounds.y));
    await play.step(0.1);
  }
  expect([[...read].sort(), most, lowest > rim, play.gold - before]).toEqual([[101, 102], 1, true, paid]);
  expect([paid > rowOf(101).rewardAmount + rowOf(102).rewardAmount - 1, play.texts().includes('评价:')]).toEqual([true, false]);
});

it("a puddle doesn't bring back a review that has gone", async () => {
  riders().randomDelivery = () => false;
  setOffWithMeal().orderState = 4;
  await play.until('the end of that order', () => riders().getAllOrders().length === 0, 8);
  Object.defineProperty(riders(), 'bNearsPuddle', { get: () => true, set() {} });
  await play.step(0.5);
  expect(play.texts()).not.toContain('评价:');
});

it('a rider is told of an achievement after the shift, not on duty', async () => {
  const { mgrAchievement, mgrGame } = play.game;
  mgrGame.setLockButtonssTate(mgrGame.HAVE_CONDITION_BTNS.ACHIEVE);
  let news = 1;
  // True for the first call and false from then on, like a single piece of news. If it were asked
  // for during the shift, the news would be used up and never appear at the end.
  mgrAchievement.tryShowAchievementTip = () => news-- > 0;
  const isTold = () => play.shows('nodeWorkingStageAchievementTip');
  riders().isOrderMutex = () => true;
  const order = setOffWithMeal();
  await play.step(3);
  const onDuty = [isTold()];
  order.orderState = 4;
  await play.step(3);
  onDuty.push(isTold());
  riders().endTakingOrder();
  // Other people may speak to the player first.
  const hasRead = () => {
    play.closeAll();
    return isTold();
  };
  await play.until('the news', hasRead, 12);
  expect(onDuty).toEqual([false, false]);
});

it('no news opens while a rider with a meal in hand stands still', async () => {
  play.game.mgrGuide.forceFinishGuide(GUIDE.opening);
  const isTold = () => play.dialogs().includes('vTimesNewsQuickReportDialog');
  setOffWithMeal().leftDuration = 60;
  riders().isOrderMutex = () => true;
  await play.step(0.1);
  // The player stands still, as after the page was loaded again.
  play.world.role!.stopWalk();
  await play.live({ seconds: 12 });
  const withMeal = isTold();
  // Removing the order is what frees the player, who hasn't moved since. The news must then appear
  // within the time that passed without it before, which shows that the meal was holding it back.
  riders().deleteOrder(ORDER);
  await play.until('the news', isTold, 12);
  expect(withMeal).toBe(false);
});

it('no neighbour calls a rider on duty for help', async () => {
  const isCalled = () => play.dialogs().includes('vSeriesTaskReceiveDialog');
  riders().startTakingOrder();
  await play.live({ seconds: 20 });
  expect(isCalled()).toBe(false);
  riders().endTakingOrder();
  await play.until('somebody who needs him', isCalled);
});

it.each([
  ['presses in time', true, false],
  ['stops before it and presses then', true, true],
  ['does nothing', false, false],
])('soup spills in a puddle unless the button is pressed: a rider who %s', async (_, bPresses, bStops) => {
  onTheWay();
  const order = orderOf(ORDER);
  order.orderState = 3;
  const { startNpcId } = rowOf(ORDER);
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(startNpcId))!;
  play.world.role!.setPosition(x, y);
  riders().goOn();
  await play.until('the puddle', () => play.game.mgrHud.action?.says === '端稳');
  // Covers a player who halts in front of the water to think. The button must stay available while
  // they stand, and the customer's time goes on running, so standing still is no way to gain
  // minutes. `goOn` then takes up the way again.
  if (bStops) {
    await play.step(0.5);
    play.world.role!.stopWalk();
    await play.step(0.3);
    const { leftDuration } = order;
    // This wait is shorter than the time after which the player is led on.
    await play.step(1.5);
    expect([play.game.mgrHud.action?.says, order.leftDuration < leftDuration]).toEqual(['端稳', true]);
  }
  if (bPresses) await play.tap('vHud/buttonAction');
  if (bStops) riders().goOn();
  // With the first meal the player slows down before the puddle for some seconds.
  if (bPresses) await play.live({ seconds: 5 });
  else await play.until('the spill', () => order.spilt > 0, 14);
  await play.step(0.5);
  const read = play.texts().join();
  expect([order.spilt, read.includes('洒了！少一颗星，没赏钱')]).toEqual(bPresses ? [0, false] : [1, true]);
  await play.until('the customer on his card again', () => play.shows('vHudDeliveryCard/labelWho'), 4);
  order.orderState = 4;
  // A spilt meal costs one star: 3 for a whole one and 2 for one that lost soup. The order was set
  // to state 4 and is settled here directly, so that the rating can be read from the result.
  expect(riders().settleOrder(order)!.star).toBe(bPresses ? 3 : 2);
});

it.each([
  ['early goes carefully', '端稳', false, 0.5, '稳！'],
  ['while its ring closes goes carefully, and reads why', '端稳', true, 0.5, '稳！跳早了点'],
  ['as its ring has closed leaps over it, and gets a push', '跳！', true, 1.3, '漂亮！快一截'],
])('before a puddle a rider who presses %s', async (_, button, bRing, pace, cheers) => {
  // An experienced rider, who doesn't slow down before puddles.
  hasBrought(play, 20);
  onTheWay();
  const order = orderOf(ORDER);
  order.orderState = 3;
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  const role = play.world.role!;
  role.setPosition(x, y);
  riders().goOn();
  await play.until('the puddle', () => play.game.mgrHud.action?.says === button && play.view('vHud').nodeClosing.active === bRing);
  const usual = role.moveSpeed;
  await play.tap('vHud/buttonAction');
  // Keeps the speed of each check relative to the usual one until the cheer appears. A careful
  // rider must drop below half at some point. One who leaps must never fall below the usual speed
  // and afterwards be more than 1.3 times as fast.
  const paces: number[] = [];
  await play.until('the other side', () => {
    paces.push(role.moveSpeed / usual);
    return play.texts().includes(cheers);
  });
  await play.step(0.1);
  expect(order.spilt).toBe(0);
  if (pace < 1) expect(Math.min(...paces)).toBeLessThan(pace);
  else expect([Math.min(...paces) >= 1, role.moveSpeed / usual > pace]).toEqual([true, true]);
});

it.each([
  ['a newcomer on foot', 1, 0],
  ['a newcomer on his bicycle', 1, ItemConst.ITEM_ID_BICYCLE],
  ['an old hand on foot', 20, 0],
  ['an old hand on his bicycle', 20, ItemConst.ITEM_ID_BICYCLE],
])('%s sees the ring round a puddle close steadily, and leaps by a tap on “跳！”', async (_, meals, vehicle) => {
  hasBrought(play, meals);
  if (vehicle) play.game.mgrBag.addItemAmount(vehicle, 1, '');
  play.game.mgrGame.setVehicleId(vehicle);
  riders().randomDelivery = () => false;
  const order = setOffWithMeal();
  const FRAME = 1 / 30;
  const says = () => play.game.mgrHud.action?.says;
  const ring = () => play.world.overlay.getChildByName('puddle sign')?.getChildByName('ring');
  await play.until('the ring', () => ring()?.active === true);
  // Measures how much the ring shrinks in each frame. Every step must lie between half and one and
  // a half times the average, so the ring neither stalls nor jumps, and the whole closing has to
  // last longer than 0.8 seconds to be readable.
  const steps: number[] = [];
  while (says() !== '跳！') {
    const before = ring()!.scale;
    await play.step(FRAME);
    steps.push(before - ring()!.scale);
  }
  // The last step doesn't count, because the ring closed in the middle of that frame.
  steps.pop();
  const usual = steps.reduce((sum, step) => sum + step, 0) / steps.length;
  expect([Math.min(...steps) > 0.5 * usual, Math.max(...steps) < 1.5 * usual, steps.length * FRAME > 0.8]).toEqual([true, true, true]);
  const { role } = play.world;
  const water = play.world.node.getChildByName('puddle')!;
  let seconds = 0;
  // Walks on after the button has changed, until the player is within 40 of the water. More than
  // 0.6 seconds must pass, which is the time a player has to react, and a press at the last moment
  // still has to count as a leap.
  for (; Math.hypot(role!.x - water.x, role!.y - water.y) > 40; seconds += FRAME) await play.step(FRAME);
  const still = says();
  await play.tap('vHud/buttonAction');
  await play.step(0.1);
  expect([seconds > 0.6, still, order.spilt, play.texts().includes('漂亮！快一截')]).toEqual([true, '跳！', 0, true]);
});

it('a rider who turns off before a puddle gets no more hints about it', async () => {
  onTheWay();
  orderOf(ORDER).orderState = 3;
  const role = play.world.role!;
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  role.setPosition(x, y);
  riders().goOn();
  await play.until('the puddle', () => riders().holdSteady !== null);
  role.strollTo({ x: x - 300, y }, () => {});
  await play.live({ seconds: 0.5 });
  expect([role.isWalking, riders().holdSteady]).toEqual([true, null]);
});

it.each([0, 1, 20])('after %s meals a rider who steers round a puddle soon goes on at full speed, without more hints', async (meals) => {
  hasBrought(play, meals);
  onTheWay();
  const order = orderOf(ORDER);
  order.orderState = 3;
  const role = play.world.role!;
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  role.setPosition(x, y);
  riders().goOn();
  await play.until('the puddle', () => riders().holdSteady !== null);
  const puddle = play.world.node.getChildByName('puddle')!;
  // Puts the player below the puddle. Their way leads to the right.
  role.setPosition(puddle.x, puddle.y - 90);
  await play.key('d', 0.2);
  const beside = riders().holdSteady !== null;
  await play.key('d', 1.5);
  expect([beside, riders().holdSteady, order.spilt, role.moveSpeed > 140]).toEqual([true, null, 0, true]);
});

it("in the sister's life a leap also lifts the meal on her head and the little brother behind her", async () => {
  play = await newGame({ slot: 2, day: 9, hour: 17, gold: 200 });
  play.game.mgrGuide.forceFinishGuide(GUIDE.rider);
  play.game.mgrJob.unlockJob(RIDER);
  play.closeAll();
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_BICYCLE, 1, '');
  play.game.mgrGame.setVehicleId(ItemConst.ITEM_ID_BICYCLE);
  hasBrought(play, 1);
  onTheWay();
  orderOf(ORDER).orderState = 3;
  riders().goOn();
  await play.until('the puddle', () => play.game.mgrHud.action?.says === '跳！');
  const role = play.world.role!;
  // Takes the meal's height relative to the player and the height of the brother's own figure,
  // since a leap lifts the drawn figure and not the position on the map. Each must rise by more
  // than 30 when the player's figure is above 40.
  const heights = () => [play.world.overlay.getChildByName('meal')!.y - role.y, play.world.brother!.resNode!.spine!.y];
  const before = heights();
  play.game.mgrHud.action!.run();
  await play.until('the leap', () => role.spine!.y > 40);
  expect(heights().map((height, i) => height - before[i]! > 30)).toEqual([true, true]);
});

it('a player who opens the app before eight can sit down until then, and begins the shift', async () => {
  play.game.mgrGameTimer.setDayAndTime(9, 7 * 3600);
  await play.open('vPhoneDelivery');
  expect(play.texts().join()).toContain('可以坐着等');
  await play.tap('vPhoneDelivery/开始接单');
  await play.tap('vPromptDialog/坐着等');
  await play.appears('vPromptDialog/开始接单', 5);
  await play.tap('vPromptDialog/开始接单');
  expect([riders().isWorking(), Math.round(play.game.mgrGameTimer.getHour())]).toEqual([true, 8]);
});

it("a tap on the meal above a rider's head doesn't change the way", async () => {
  setOffWithMeal();
  await play.live({ seconds: 0.3 });
  const role = play.world.role!;
  const { target } = role;
  // The point lies 130 above the player's feet, on the meal. The target must remain the same
  // object. The second touch, below the feet, is the counter-check: there the target has to
  // change, so touches do work at that moment.
  play.world.touchMap({ x: role.x, y: role.y + 130 });
  const after = role.target;
  play.world.touchMap({ x: role.x, y: role.y - 90 });
  expect([target !== null, after, role.target === target]).toEqual([true, target, false]);
});

it('the sign above a rider is gone after the shift, also if it ends with a meal in hand', async () => {
  setOffWithMeal();
  await play.step(1);
  const sign = () => play.world.overlay.getChildByName('delivery');
  const hung = sign() !== null;
  riders().endTakingOrder();
  await play.step(1);
  expect([hung, sign()]).toEqual([true, null]);
});

it("a tap on the rider's lunchbox doesn't reach the person behind it", async () => {
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  await play.standBeside('NPCBaozi');
  const role = play.world.role!;
  const cook = [...play.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === 'NPCBaozi')!;
  role.setPosition(cook.x, cook.y - 70);
  await play.step(1.5);
  const at = { x: role.x, y: role.y + 130 };
  // Makes sure that somebody really stands behind the box at this point. Without that, an empty
  // list of dialogs would prove nothing.
  const bBehind = play.world.isSomebodyAt(at);
  play.world.touchMap(at);
  await play.live({ seconds: 1 });
  expect([bBehind, play.dialogs()]).toEqual([true, []]);
});

it('a tap on the ring round a puddle acts like the large button, and one on the sign of a stop leads there', async () => {
  hasBrought(play, 1);
  riders().isOrderMutex = () => true;
  const order = setOffWithMeal();
  await play.until('the closed ring', () => play.game.mgrHud.action?.says === '跳！');
  play.world.touchMap(play.world.node.getChildByName('puddle')!.position);
  await play.until('the other side', () => riders().holdSteady === null && play.texts().includes('漂亮！快一截'));
  const role = play.world.role!;
  const sign = () => play.world.overlay.children.find(({ name, active }) => name === 'stop' && active);
  await play.until('the sign', () => sign() !== undefined);
  role.stopWalk();
  play.world.touchMap(sign()!.position);
  expect([order.spilt, riders().getWanted()?.orderId, role.isLed]).toEqual([0, ORDER, true]);
});

it('with several orders a rider sees only the sign of the next stop, and hears the person just left', async () => {
  riders().isOrderMutex = () => true;
  onTheWay();
  for (const orderId of [102, 103]) {
    getsOffer(orderId, orderId);
    riders().receiveOrder(orderId);
  }
  waits(9);
  const said = vi.spyOn(play.world, 'showBubble');
  const [pot, door] = [rowOf(ORDER).startNpcId, rowOf(ORDER).endNpcId].map(tagOf) as [string, string];
  const { x, y } = play.game.mgrGame.getWayTo(pot)!;
  play.world.role!.setPosition(x + 20, y);
  riders().goOn(orderOf(ORDER));
  await play.until('the meal', () => riders().getOrderState(ORDER) === 3, 5);
  riders().goOn(orderOf(ORDER));
  const signs = new Set<string>();
  const heard = new Set<string>();
  let stops = 0;
  // Collects over the whole way, because signs and bubbles come and go between two checks. A
  // bubble is counted only when its text is also on the screen. The result tells whether the meal
  // has left the player's hands, which lets the function serve as the condition of the wait.
  const look = () => {
    const { children } = play.world.overlay;
    for (const { name, active } of children) if (active && /^(title|delivery)/.test(name)) signs.add(name);
    stops = Math.max(stops, children.filter(({ name, active }) => name === 'stop' && active).length);
    const texts = play.texts();
    for (const [actor, text] of said.mock.calls) if (texts.includes(text)) heard.add(actor.interactiveName);
    return riders().getOrderState(ORDER) !== 3;
  };
  await play.until('the door', look, 60);
  const only = [...signs];
  await play.until('the customer', () => look() && heard.size > 1, 3);
  expect([stops, only, [...heard]]).toEqual([1, [`title ${door}`], [pot, door]]);
});

it('the arrow to the next stop never lies over the number of its order', async () => {
  onTheWay();
  await play.step(0.1);
  const { x, y } = play.world.role!;
  const hidden: number[] = [];
  for (let angle = 0; angle < 360; angle += 45) {
    const [cos, sin] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
    riders().getStops = () => [{ tag: 'door', icon: 'house', at: { x: x + 900 * cos, y: y + 60 + 900 * sin }, orders: [1, 2] }];
    await play.step(0.1);
    const { children } = play.world.overlay.getChildByName('stop')!;
    const point = children[0]!.toWorld({ x: 10, y: 0 });
    const number = children.at(-1)!.worldBounds;
    // Measures how far the arrow's tip lies outside the number, across and along. A negative value
    // means inside in that direction, so the larger of the two decides. A tip 4 beside the number
    // and level with it gives 4, which is below 10 and is recorded as hidden.
    const away = [Math.max(number.x - point.x, point.x - number.x - number.width), Math.max(number.y - point.y, point.y - number.y - number.height)];
    if (Math.max(...away) < 10) hidden.push(angle);
  }
  expect(hidden).toEqual([]);
});

it('the hint that a tap chooses between orders appears with the first two, and never again', () => {
  const said = vi.spyOn(play.game.mgrTip, 'showMsgTip');
  riders().isOrderMutex = () => true;
  riders().startTakingOrder();
  // Counts the hint after each acceptance. One order leaves nothing to choose, the second brings
  // the hint, and the third must not repeat it, so the running count is 0, 1, 1.
  const told = [101, 102, 103].map((orderId) => {
    getsOffer(orderId, orderId);
    riders().receiveOrder(orderId);
    return said.mock.calls.filter(([text]) => text === '点左边哪个订单，就先跑哪个').length;
  });
  expect(told).toEqual([0, 1, 1]);
});

it('an offer is short while the rider moves, and complete after a tap or when they stand', async () => {
  riders().isOrderMutex = () => true;
  onTheWay();
  orderOf(ORDER).orderState = 3;
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.role!.setPosition(x, y);
  getsOffer(102, 2);
  const reads = () => [play.texts().includes('订单奖励'), play.shows('vHudDeliveryCard/拒绝'), play.shows('vHudDeliveryCard/接单')];
  riders().goOn();
  await play.appears('vHudDeliveryCard/接单');
  const fresh = reads();
  // A tap beside the button shows the whole offer again, and accepts nothing.
  const offer = (play.view('vHudDelivery').signs as vHudDeliveryCard[]).find(({ bOffered }) => bOffered)!;
  await play.tap(offer.labelRound.node.toWorld());
  const tapped = [...reads(), riders().getOrderState(102)];
  const { nodeOffers, nodeRentInfo } = play.view('vHud');
  // Two displays of the town make room during a shift and have to come back after it. They are
  // read once on duty and once more a second after the end.
  const ofTheTown = () => [nodeOffers.active, nodeRentInfo.active];
  const onDuty = ofTheTown();
  play.world.role!.stopWalk();
  await play.step(4.5);
  expect([fresh, tapped, reads()]).toEqual([
    [false, true, true],
    [true, true, true, 1],
    [true, true, true],
  ]);
  riders().endTakingOrder();
  await play.step(1);
  expect([onDuty, ofTheTown()]).toEqual([
    [false, false],
    [true, true],
  ]);
});

it.each([
  ['beside it', 20],
  ['on his last steps to it', 120],
])('waiting for a meal %s brings it at once, and its minutes pass for all orders in hand', async (_, away) => {
  const [SAME_POT, OTHER] = [105, 102];
  play.changeRow('delivery_db', SAME_POT, { cookMins: 12 });
  riders().isOrderMutex = () => true;
  onTheWay();
  waits(3);
  for (const orderId of [SAME_POT, OTHER]) {
    getsOffer(orderId, orderId);
    riders().receiveOrder(orderId);
  }
  // A friend walks beside the player all the time.
  play.game.mgrLove.startTreat(play.game.mgrLove.LOVER_NPC_ID.QiaoQiYue);
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.role!.setPosition(x + away, y);
  riders().goOn(orderOf(ORDER));
  await play.step(0.7);
  const { says, name } = play.game.mgrHud.action!;
  const minutes = () => 60 * play.game.mgrGameTimer.getHour();
  // The first meal has 5 of its 8 minutes left, a little less after the short walk. The press must
  // move the clock by 3 to 6 minutes, and the other order's countdown must fall by the same amount
  // within a tenth. The second tap comes at once and must not start waiting for the meal that
  // needs 12.
  const [clock, left] = [minutes(), orderOf(OTHER).leftDuration];
  const button = play.view('vHud').buttonAction.node.toWorld();
  await play.tap(button);
  const waited = minutes() - clock;
  await play.tap(button);
  const states = [ORDER, SAME_POT].map((orderId) => riders().getOrderState(orderId));
  expect([says, name, states, play.dialogs()]).toEqual(['等餐', expect.stringMatching(/^还要\d分钟$/), [3, 2], []]);
  expect([waited > 3, waited < 6, Math.abs(left - orderOf(OTHER).leftDuration - (minutes() - clock)) < 0.1]).toEqual([true, true, true]);
});

it("a double tap that waits for a meal doesn't also press the button for the puddle behind the cook", async () => {
  hasBrought(play, 1);
  riders().isOrderMutex = () => true;
  onTheWay();
  await play.standBeside(tagOf(rowOf(ORDER).startNpcId));
  await play.step(0.5);
  await play.tap('vHud/buttonAction');
  await play.until('the puddle', () => play.game.mgrHud.action?.says === '端稳', 0.3);
  await play.tap('vHud/buttonAction');
  expect(play.game.mgrHud.action?.says).toBe('端稳');
});

it('a rider who waits for a meal is asked first only if another customer would not wait so long', async () => {
  const OTHER = 103;
  riders().isOrderMutex = () => true;
  play.game.mgrGameTimer.setDayAndTime(9, 19.75 * 3600);
  onTheWay();
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.transmitToPos(x, y);
  await play.step(0.5);
  const waitsForIt = async () => {
    riders().goOn(orderOf(ORDER));
    await play.step(1);
    await play.tap('vHud/buttonAction');
    await play.step(0.3);
  };
  // This customer gives up in 4 minutes, as the countdown stands 4 above the longest delay. The
  // pot takes longer than that, so the press leads to a question. Once that order is deleted, the
  // same press waits without asking, even though the evening is nearly over.
  riders()
    .getAllOrders()
    .push(meal({ orderId: OTHER, orderState: 3, leftDuration: 4 - rowOf(OTHER).maxTimeoutMins, serialNumber: 2 }));
  await waitsForIt();
  const asks = play.texts().join();
  await play.tap('vPromptDialog/先干活');
  await play.step(0.3);
  // The player leaves the cook and sets out for the customer who waits.
  const before = [riders().getOrderState(ORDER), riders().getNext()!.orderId, play.world.role!.isLed];
  riders().deleteOrder(OTHER);
  // Leaves hardly enough time to deliver the meal before eight.
  play.game.mgrGameTimer.setDayAndTime(9, 19.85 * 3600);
  await waitsForIt();
  await play.until('the meal', () => riders().getOrderState(ORDER) === 3, 2);
  expect([asks, before]).toEqual([expect.stringContaining('手里的锅盔加蛋等不了'), [2, OTHER, true]]);
});

it.each([
  ['by himself', false],
  ['because he has chosen it', true],
])("a rider isn't asked before waiting at a cook if the best round includes that wait, whether they stand there %s", async (_, bMeant) => {
  const IN_BOX = 303;
  hasBrought(play, 13);
  riders().isOrderMutex = () => true;
  onTheWay();
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.transmitToPos(x, y);
  await play.step(0.3);
  const inBox = meal({ orderId: IN_BOX, orderState: 3, leftDuration: 60, serialNumber: 2 });
  riders().getAllOrders().push(inBox);
  // Leaves 0.9 minutes of cooking. The meal in the box is set to stay hot only for the direct way
  // to its door, so this wait lets it get cold. The planner still puts the pot first, and a player
  // who follows the plan must not be asked whether they mean it.
  orderOf(ORDER).leftDuration = rowOf(ORDER).timeLimitMins - rowOf(ORDER).cookMins + 0.9;
  // The meal stays hot only until the player could be there.
  inBox.coolsAt = inBox.leftDuration - riders().getWayOf(inBox).toStop;
  riders().goOn(bMeant ? orderOf(ORDER) : undefined);
  expect(riders().getNext()!.orderId).toBe(ORDER);
  riders().waitFor(orderOf(ORDER));
  expect([play.dialogs(), riders().getMinutesInPot(orderOf(ORDER))]).toEqual([[], 0]);
});

it('at most two offers lie side by side, with different cooks, customers and pay', async () => {
  const { x, y } = play.game.mgrGame.getWayTo('BuildingTalentMarket')!;
  play.world.role!.setPosition(x, y);
  riders().startTakingOrder();
  // Nine passes of one minute refill the list up to two offers. Afterwards one is removed, the
  // first of them in rounds 0, 3 and 6 and the second in the others, so a new offer must differ
  // sometimes from the older and sometimes from the newer one.
  for (let i = 0; i < 8; i++) {
    for (let minute = 0; minute < 9; minute++) waits(1);
    const offers = riders()
      .getAllOrders()
      .map(({ orderId }) => rowOf(orderId));
    const different = (['startNpcId', 'endNpcId', 'rewardAmount'] as const).map((field) => new Set(offers.map((row) => row[field])).size);
    expect([offers.length, ...different]).toEqual([2, 2, 2, 2]);
    // Refuses sometimes the first and sometimes the second offer, so that the other one stays for a while.
    riders().deleteOrder(offers[i % 3 ? 1 : 0]!.id);
  }
});

it('each meal in a row that comes hot and whole brings a higher tip, also after the page was closed', async () => {
  const bring = (spilt: number): number => {
    const before = play.gold;
    const told = riders().getTip(ORDER);
    riders().settleOrder(meal({ spilt }));
    // Subtracts the pay of the row, which leaves the tip. The sequence 4, 5, 6, 6 shows a rise by
    // one per good meal up to a limit. The spilt meal brings 0 and ends the row, so the next good
    // one starts at 4 again. The page is closed after the second, which must not end the row.
    const tip = play.gold - before - rowOf(ORDER).rewardAmount;
    if (spilt === 0) expect(tip).toBe(told);
    return tip;
  };
  const tips = [bring(0), bring(0)];
  play = await reopen(closePage(play));
  expect([...tips, bring(0), bring(0), bring(1), bring(0)]).toEqual([4, 5, 6, 6, 0, 4]);
});

it.each([
  ['first', 0, '按“端稳”就不洒'],
  ['second', 1, '等它变成“跳！”再按，跳过去'],
])('with the %s meal a hint at the puddle says what to do, and the clock stands still', async (_, meals, told) => {
  hasBrought(play, meals);
  onTheWay();
  const order = orderOf(ORDER);
  order.orderState = 3;
  const { x, y } = play.game.mgrGame.getWayTo(tagOf(rowOf(ORDER).startNpcId))!;
  play.world.role!.setPosition(x, y);
  const isTold = () => play.texts().includes(told);
  riders().goOn();
  await play.until('the puddle', () => play.game.mgrHud.action?.says === '端稳');
  const { leftDuration } = order;
  await play.live({ seconds: 2 });
  // Compares the countdown over two real seconds with the hint on the screen. The difference must
  // be exactly 0, so reading costs the beginner nothing. After the puddle the hint has to be gone.
  const before = [isTold(), leftDuration - order.leftDuration];
  await play.until('wet feet', () => order.spilt > 0);
  await play.live({ seconds: 1 });
  expect([...before, isTold()]).toEqual([true, 0, false]);
});

it('a rider who chooses to deliver the last meals first gets no new orders, and then the summary of the shift', async () => {
  onTheWay();
  const order = orderOf(ORDER);
  order.orderState = 3;
  await play.open('vPhoneDelivery');
  await play.tap('vPhoneDelivery/取消接单');
  await play.tap('vPromptDialog/先送完');
  await play.step(0.5);
  expect(play.dialogs(), 'he rides on at once').toEqual([]);
  await play.open('vPhoneDelivery');
  await play.step(0.5);
  const app = play.texts().join('');
  expect(app).toContain('送完收工');
  expect(app).toContain(`还剩${Math.trunc(order.leftDuration)}分钟`);
  play.closeAll();
  await play.live({ seconds: 10 });
  const under = [riders().isWorking(), riders().getAllOrders().length];
  order.orderState = 4;
  await play.step(1);
  // An open bag holds the summary back for ten seconds, although the last order has already left
  // the list. Closing the dialogs brings it, and the shift counts as over by then.
  await play.open('vBagDialog');
  await play.step(10);
  const over = [riders().getAllOrders().length, play.dialogs()];
  play.closeAll();
  await play.appears('vDeliveryOverDialog/摘头盔', 2);
  expect([under, over, riders().isWorking()]).toEqual([[true, 1], [0, ['vBagDialog']], false]);
});

it('after choosing to deliver the last meals a rider is asked again only at a second press, or when it is too late', async () => {
  setOffWithMeal();
  riders().finishLastOrders();
  await play.step(0.5);
  // Presses the same button and reports whether a question came and whether the shift still runs.
  // The first press only repeats the promise as a tip, the second one asks. At 19:57 the meal
  // can't arrive in time any more, so the question comes at the first press.
  const presses = async () => {
    await play.tap('vPhoneDelivery/送完收工');
    await play.step(1);
    return [play.shows('vPromptDialog'), riders().isWorking()];
  };
  await play.open('vPhoneDelivery');
  const first = await presses();
  expect([first, play.tips.at(-1), await presses()]).toEqual([[false, true], expect.stringMatching(/^手里的送完就收工/), [true, true]]);
  play.closeAll();
  play.game.mgrGameTimer.setDayAndTime(9, 19.95 * 3600);
  await play.open('vPhoneDelivery');
  expect(await presses()).toEqual([true, true]);
  await play.tap('vPromptDialog/不接了');
  await play.step(0.5);
  expect(riders().isWorking()).toBe(false);
});

it('a rider who gets a new title is told how many more kinds of orders it brings', () => {
  hasBrought(play, 5);
  const reads = () => play.texts().includes('升为热汤信使！');
  const before = reads();
  hasBrought(play, 1);
  expect([before, reads(), play.tips.at(-1)]).toEqual([false, true, expect.stringMatching(/^多了11种单子，最高\d+块$/)]);
});

it.each([
  ['a beginner', 0],
  ['a rider of the third rank', 20],
])('%s gets many other orders before one comes again, and hardly ever the same cook or customer twice running', async (_, stars) => {
  hasBrought(play, stars);
  const { x, y } = play.game.mgrGame.getWayTo('BuildingTalentMarket')!;
  const offer = (): number => {
    play.world.role!.setPosition(x, y);
    riders().startTakingOrder();
    waits(15);
    const { orderId } = riders().getAllOrders()[0]!;
    riders().deleteOrder(orderId);
    return orderId;
  };
  const offered = Array.from({ length: 15 }, offer);
  play = await reopen(closePage(play));
  play.game.mgrGameTimer.setDayAndTime(10, 10 * 3600);
  offered.push(...Array.from({ length: 15 }, offer));
  // Gives for each order the distance to its next appearance, and nothing if it never returns. An
  // id at places 2 and 9 yields 7, enough for a beginner, who needs more than 4, but too little at
  // the third rank. The 15 offers after the reload follow in the same list, so the memory has to
  // survive it.
  const between = offered.flatMap((id, i) => (offered.includes(id, i + 1) ? offered.indexOf(id, i + 1) - i : []));
  expect(Math.min(...between)).toBeGreaterThan(stars ? 7 : 4);
  const way = (id: number) => [rowOf(id).startNpcId, rowOf(id).endNpcId];
  // `slice(1)` shifts the numbering by one, so `offered[i]` is the order just before the one being
  // tested and not the order itself.
  const alike = offered.slice(1).filter((id, i) => way(id).some((end) => way(offered[i]!).includes(end)));
  // The last few orders before a repeat may leave no other choice.
  expect(alike.length).toBeLessThanOrEqual(2);
});

it.each([
  ['waits beside', 0, true],
  ['has just set out for', 0, false],
  ['as an old hand waits beside', 45, true],
])('a rider who %s the cook that the screen names gets the next order there', async (_, stars, bThere) => {
  hasBrought(play, stars);
  const next = (): number => {
    waits(15);
    const { orderId } = riders().getAllOrders()[0]!;
    riders().deleteOrder(orderId);
    return rowOf(orderId).startNpcId;
  };
  const { x, y } = play.game.mgrGame.getWayTo('BuildingTalentMarket')!;
  play.world.role!.setPosition(x, y);
  riders().startTakingOrder();
  next();
  const cooks = new Set<string>();
  for (let i = 0; i < 12; i++) {
    await play.live({ seconds: 0.4 });
    // The screen may name no cook, and then the round proves nothing about the place. If it names
    // one, the player either is put there or taps the button that leads there, and the next order
    // must come from exactly that cook. More than two different cooks show that the prediction
    // isn't always the same.
    const pot = riders().tellWait()!.pot ?? '';
    const place = play.game.mgrGame.getWayTo(pot);
    if (place && bThere) play.world.role!.setPosition(place.x, place.y);
    else if (place) await play.tap('vHudDelivery/buttonToPot');
    const cook = tagOf(next());
    if (pot) expect(cook).toBe(pot);
    cooks.add(cook);
  }
  expect(cooks.size).toBeGreaterThan(2);
});

it.each([
  ['in time', 0, 0, 3],
  ['in time, but cold', 0, 9, 6],
  ['with a spot on the bag', 1, 0, 7],
  ['half empty', 2, 0, 6],
])('the customer of a meal that comes %s repeats no review before all were shown', (_, spilt, coolsAt, lines) => {
  // Draws twice as many reviews as there are texts for that kind of delivery. The first half must
  // contain each once, and so must the second, so a repeat is allowed only after a full turn. A
  // `coolsAt` above the countdown of 5 makes the meal cold.
  const reviews = Array.from({ length: 2 * lines }, () => {
    const { evaluate } = riders().settleOrder(meal({ spilt, leftDuration: 5, coolsAt }))!;
    return evaluate;
  });
  expect([new Set(reviews.slice(0, lines)).size, new Set(reviews.slice(lines)).size]).toEqual([lines, lines]);
});

it('a meal can be fetched when it is cooked, and not before', () => {
  onTheWay();
  waits(2);
  expect([riders().takeMeal(ORDER), play.tips.at(-1)]).toEqual([false, '食物没有制作完毕,请稍等 6.0 分钟']);
  waits(6);
  // The three calls run in the order in which they are written. Handing over must fail while the
  // meal is still at the cook, then it is taken, and only then can it be handed over. After 2 and
  // 6 minutes the 8 minutes of cooking are complete.
  expect({ handedOverUncooked: riders().finishMeal(ORDER), taken: riders().takeMeal(ORDER), handedOver: riders().finishMeal(ORDER) }).toEqual({
    handedOverUncooked: false,
    taken: true,
    handedOver: true,
  });
});

it("a meal that is delivered straight away is hot and tipped, and one that made a detour isn't", () => {
  const bring = (detour: number): number => {
    const before = play.gold;
    onTheWay();
    waits(9);
    riders().takeMeal(ORDER);
    // Lets exactly the estimated minutes to the door pass, plus the detour. Two extra minutes
    // still leave the meal hot and bring a tip of 4, eight let it get cold and leave the bare pay.
    waits(riders().getWayOf(orderOf(ORDER)).toDoor + detour);
    riders().finishMeal(ORDER);
    riders().settleOrder(orderOf(ORDER));
    riders().deleteOrder(ORDER);
    return play.gold - before;
  };
  expect([bring(2), bring(8)]).toEqual([rowOf(ORDER).rewardAmount + 4, rowOf(ORDER).rewardAmount]);
});

it("a second press on the button that fetched a meal doesn't deliver it, and an accepted order can't be refused any more", async () => {
  onTheWay();
  waits(9);
  // The action is fetched once and run twice, as a double press would do with a button that hasn't
  // been redrawn. The second run must not hand the meal over.
  const fetch = riders().getDeedWith(tagOf(rowOf(ORDER).startNpcId))!;
  fetch.run();
  fetch.run();
  expect(riders().getOrderState(ORDER)).toBe(3);
  await play.live({ seconds: 2 });
  (play.view('vHudDeliveryCard') as vHudDeliveryCard).onTouchButtonReject();
  await play.live({ seconds: 2 });
  expect(riders().getOrderState(ORDER)).toBe(3);
});

it.each([
  ['early', 0, 0, true],
  ['too late', 11.5, 0, false],
  ['too late with half of it', 11.5, 2, false],
])('a rider who comes %s is paid or fined once, also if the game is closed in between', (_, late, spilt, paid) => {
  onTheWay();
  Object.assign(orderOf(ORDER), { orderState: 4, leftDuration: -late, spilt });
  const before = play.gold;
  riders().settleOrder(orderOf(ORDER));
  const after = play.gold;
  expect(after > before).toBe(paid);
  // Loading the saved data again stands for closing and reopening the game. Settling the same
  // order after that must leave the gold unchanged, so the payment has to be remembered with it.
  riders().onLoad();
  riders().settleOrder(orderOf(ORDER));
  expect(play.gold).toBe(after);
});

// The texts follow the steps of the fine. With 5 minutes of delay one more leads to 6, with 8
// three more lead to 11, and with 13 two more lead to 15. The pay less 5 is what the second case
// brings. In the third the reward is lost as well, so the player ends 10 below the start.
it.each([
  [5, '晚了！再过1分钟少5块', 0],
  [8, '少5块！再过3分钟赔10块', -5],
  [13, '赔10块！再过2分钟赔50块', -10],
])('the card of a meal that is %i minutes late tells what the delay costs', (late, says, loses) => {
  onTheWay();
  const order = orderOf(ORDER);
  Object.assign(order, { orderState: 3, leftDuration: -late });
  const told = riders().tellLateness(order);
  order.orderState = 4;
  const before = play.gold;
  riders().settleOrder(order);
  const pay = loses === -10 ? 0 : rowOf(ORDER).rewardAmount;
  expect([told, play.gold - before]).toEqual([says, pay + loses]);
});

it('the reviews of a customer tell their story in order', () => {
  const story = Object.values(play.table('delivery_evaluate_db')).filter(({ orderId, spilt }) => orderId === ORDER && spilt === 0);
  const told = story.map(() => riders().settleOrder(meal())!.evaluate);
  expect(told).toEqual(story.map(({ evaluate }) => evaluate));
});

it('only a customer who has waited for more than five minutes complains about the delay', () => {
  // Settles twelve meals with the same delay and keeps the different ratings. A fifth of a minute
  // costs one star at most, while beyond five minutes both 2 and 1 have to occur.
  const starsFor = (late: number) => {
    return new Set(Array.from({ length: 12 }, () => riders().settleOrder(meal({ leftDuration: -late }))!.star));
  };
  expect([starsFor(0.2), starsFor(5.5)]).toEqual([new Set([2]), new Set([2, 1])]);
});

it.each([
  ['the bowl that is on its way, and not the pot in which another meal still cooks', 0, 5],
  ['no bowl under an umbrella that its rider has bought', 1, 3],
])('a storm spoils %s, and offers warn of it', (_, umbrellas, state) => {
  const IN_POT = 102;
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_UMBRELLA, umbrellas, '');
  getsOffer(ORDER);
  const offer = () => riders().tellOffer(orderOf(ORDER)).says;
  const dry = offer();
  play.game.mgrWeather.getCurWeater = () => ({ weather: 'BIG_RAIN' }) as never;
  expect(offer()).toBe(umbrellas ? dry : `${dry}，可能会淋`);
  riders().deleteOrder(ORDER);
  onTheWay(IN_POT);
  onTheWay();
  orderOf(ORDER).orderState = 3;
  play.machine.force(0, 0);
  riders().cool(60);
  // After one minute of storm the pot is untouched at 2. The bowl outside goes to 5 without an
  // umbrella and stays at 3 with one. `cool` is called alone, so no new offers are drawn in
  // between.
  expect([riders().getOrderState(IN_POT), riders().getOrderState(ORDER)]).toEqual([2, state]);
});

it('an offer warns of a storm before its delivery, and a rider with a meal is told once as it begins', () => {
  const { mgrGameTimer, mgrWeather } = play.game;
  const at = (hour: number) => mgrGameTimer.setDayAndTime(9, hour * 3600);
  mgrWeather.getLaterWeathers = () => [{ hour: 12, weather: 'BIG_RAIN' }] as never;
  getsOffer(ORDER);
  const offers = [11, 11.95].map((hour) => {
    at(hour);
    return riders().tellOffer(orderOf(ORDER)).says;
  });
  expect(offers).toEqual([expect.stringMatching(/^共\d+分钟$/), expect.stringMatching(/^共\d+分钟，可能会淋$/)]);
  riders().deleteOrder(ORDER);
  onTheWay();
  waits(1);
  const before = play.tips.filter((tip) => tip.includes('暴雨')).length;
  mgrWeather.getCurWeater = () => ({ weather: 'BIG_RAIN' }) as never;
  // Three minutes of storm follow, and the list of messages must still hold a single warning. It
  // is counted before as well, to show that nothing was said while the weather was dry.
  for (let i = 0; i < 3; i++) waits(1);
  expect([before, play.tips.filter((tip) => tip.includes('暴雨'))]).toEqual([0, ['下暴雨了！没伞，手里的饭可能淋坏']]);
});

it.each([
  ['before a storm makes room for another one after a while', false, [true, false]],
  ['that an umbrella keeps dry lies there until he has answered', true, [true, true]],
])('an offer %s', (_, bUmbrella, stays) => {
  const { mgrBag, mgrGameTimer, mgrWeather } = play.game;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_UMBRELLA, Number(bUmbrella), '');
  mgrWeather.getLaterWeathers = () => [{ hour: 12, weather: 'BIG_RAIN' }] as never;
  mgrGameTimer.setDayAndTime(9, 11 * 3600);
  riders().startTakingOrder();
  getsOffer(ORDER);
  const dry = orderOf(ORDER);
  const lies = [11.5, 11.7, 11.95].map((until) => {
    // Moves the clock and the manager together, one minute at a time, since here offers depend on
    // the hour of the storm at 12. The same order object is then looked for. By 11:57 it has been
    // replaced, unless an umbrella removes the reason for it.
    while (mgrGameTimer.getHour() < until) {
      mgrGameTimer.trySkipTime(60);
      riders().tryUpdate(1);
    }
    return riders().getAllOrders().includes(dry);
  });
  expect(lies).toEqual([true, ...stays]);
});

it('an order is lost after its longest delay, and a video costs no time', () => {
  onTheWay();
  const { leftDuration } = orderOf(ORDER);
  play.game.mgrAd.bInVideo = true;
  waits(60);
  expect(orderOf(ORDER).leftDuration).toBe(leftDuration);
  play.game.mgrAd.bInVideo = false;
  // Stops exactly at the longest delay, where the order is still held, and a tenth of a minute
  // more loses it. The order stays in the list as lost and is then settled, which takes 50 from
  // the 200 at the start.
  waits(leftDuration + 15);
  expect(riders().getReceivedOrders().length).toBe(1);
  waits(0.1);
  expect(riders().getReceivedOrders().length).toBe(0);
  riders().settleOrder(orderOf(ORDER));
  expect(play.gold).toBe(150);
});

it("meals don't get cold while a dialog is open", async () => {
  onTheWay();
  const { leftDuration } = orderOf(ORDER);
  await play.open('vBagDialog');
  await play.live({ seconds: 5 });
  expect(orderOf(ORDER).leftDuration).toBe(leftDuration);
  play.closeAll();
  await play.live({ seconds: 5 });
  expect(orderOf(ORDER).leftDuration).toBeLessThan(leftDuration - 4);
});

it('far out in the fields a rider gets no offers that would come cold', async () => {
  const { role } = play.world;
  const offersAt = (place: string): number => {
    const { x, y } = play.game.mgrGame.getPathPointData(place)!;
    role!.setPosition(x, y);
    riders().startTakingOrder();
    waits(15);
    return riders().getAllOrders().length;
  };
  expect([offersAt('farmField'), play.tips.at(-1)]).toEqual([0, '这儿离锅太远了，往街上走走!']);
  // Beside the field a button leads the player to the cooks.
  role!.setPosition(role!.x, role!.y - 600);
  await play.appears('vHudDelivery/buttonToPot', 5);
  await play.tap('vHudDelivery/buttonToPot');
  await play.live({ seconds: 1 });
  expect(role!.isLed).toBe(true);
  expect(offersAt('BuildingHotel')).toBeGreaterThan(0);
});

it('beside a friend a rider soon gets offers, all of which the two can deliver in time', async () => {
  const { mgrGame, mgrLove } = play.game;
  hasBrought(play, 300);
  mgrLove.startTreat(mgrLove.LOVER_NPC_ID.QiaoQiYue);
  await play.step(1);
  riders().startTakingOrder();
  const late: string[] = [];
  // Tries all places where the last meal may have been delivered.
  for (const place of new Set(orders.map(({ endNpcId }) => tagOf(endNpcId)))) {
    const at = mgrGame.getWayTo(place)!;
    play.world.role!.setPosition(at.x, at.y);
    mgrGame.setRolePos(at);
    for (let offers = 0; offers < 6; offers++) {
      for (let minute = 0; minute < 9 && riders().getAllOrders().length === 0; minute++) riders().tryUpdate(1);
      const [order] = riders().getAllOrders();
      const { says } = order ? riders().tellOffer(order) : { says: 'none' };
      if (/晚|none/.test(says)) late.push(`${place}: ${order?.orderId} ${says}`);
      if (order) riders().deleteOrder(order.orderId);
    }
  }
  expect(late).toEqual([]);
});

it.each([
  ['alone', false],
  ['beside a friend', true],
])("with a meal in hand, %s, a rider gets only offers that don't spoil that meal, and soon one at the customer's door", async (_, bFriend) => {
  const { mgrGame, mgrLove } = play.game;
  hasBrought(play, 300);
  if (bFriend) mgrLove.startTreat(mgrLove.LOVER_NPC_ID.QiaoQiYue);
  await play.step(1);
  riders().startTakingOrder();
  const wrong: string[] = [];
  let offers = 0;
  // Each order is put in hand in turn, and the player stands first at its cook and then at its
  // door. At the cook it is acceptable that no offer comes, at the door it isn't. Alone, the 15
  // orders at two places each must bring an offer every time, which makes 30.
  for (const { id: orderId, startNpcId, endNpcId, timeLimitMins } of orders.slice(0, 15)) {
    const inHand = meal({ orderId, orderState: 3, leftDuration: timeLimitMins, serialNumber: 99 });
    riders().getAllOrders().push(inHand);
    for (const npcId of [startNpcId, endNpcId]) {
      const at = mgrGame.getWayTo(tagOf(npcId))!;
      play.world.role!.setPosition(at.x, at.y);
      mgrGame.setRolePos(at);
      for (let minute = 0; minute < 5 && riders().getAllOrders().length === 1; minute++) riders().tryUpdate(1);
      const order = riders()
        .getAllOrders()
        .find((one) => one !== inHand);
      const says = order ? riders().tellOffer(order).says : 'none';
      if (order) offers++;
      if (/晚|凉/.test(says) || (!order && npcId === endNpcId)) wrong.push(`${orderId} at ${tagOf(npcId)}: ${order?.orderId} ${says}`);
      if (order) riders().deleteOrder(order.orderId);
    }
    riders().deleteOrder(orderId);
  }
  expect(wrong).toEqual([]);
  if (!bFriend) expect(offers).toBe(30);
});

it('on the field and among the pigs a rider sees the farm tools until they accept an order', async () => {
  const { mgrGame } = play.game;
  const { x, y } = mgrGame.getPathPointData('farmField')!;
  play.world.role!.setPosition(x, y);
  riders().startTakingOrder();
  getsOffer(ORDER);
  await play.step(1);
  const seen = [play.shows('vHud/nodeFarm')];
  riders().receiveOrder(ORDER);
  await play.step(1);
  seen.push(play.shows('vHud/nodeFarm'), play.shows('vHud/nodeDeliveryNode'));
  riders().deleteOrder(ORDER);
  mgrGame.getCurInArea = () => ({ name: 'AreaPigFarm' }) as never;
  play.world.role!.setPosition(x, y - 600);
  await play.step(1);
  expect([...seen, play.shows('vGameRaisePigUi')]).toEqual([true, false, true, true]);
});

it('near eight a rider gets no offers that would come too late, and can end the shift with a tap', async () => {
  const { mgrGameTimer, mgrPlot } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  const offers = () => riders().getAllOrders();
  mgrGameTimer.setDayAndTime(9, 19.3 * 3600);
  riders().startTakingOrder();
  await play.until('an offer', () => offers().length > 0, 10);
  const inTime = offers().map((order) => riders().tellOffer(order).says);
  mgrGameTimer.setDayAndTime(9, 19.85 * 3600);
  // The offers have to disappear by themselves once nothing can be delivered before eight, and a
  // button to end the shift takes their place. Tapping it must end the shift with an empty list.
  await play.appears('vHudDelivery/点这儿收工');
  await play.step(0.5);
  await play.tap('vHudDelivery/点这儿收工');
  expect([inTime.includes('收工前送不到'), offers(), riders().isWorking()]).toEqual([false, [], false]);
});

it("shortly before eight the app promises no further order that then doesn't come", () => {
  const { mgrGameTimer } = play.game;
  const broken: string[] = [];
  for (let evening = 0; evening < 12; evening++) {
    riders().startTakingOrder();
    let promised = '';
    // Goes through the evening in tenths of a minute and remembers the last promise. An order that
    // comes fulfils it and clears the note. If the app declares the shift over while a promise is
    // still open, that promise was broken. Twelve evenings are tried, because the draws are
    // random.
    for (let minute = 20; minute < 59; minute += 0.1) {
      mgrGameTimer.setDayAndTime(9, 19 * 3600 + 60 * minute);
      riders().tryUpdate(0.1);
      for (const { orderId } of [...riders().getAllOrders()]) {
        riders().deleteOrder(orderId);
        promised = '';
      }
      const { says, bOver } = riders().tellWait()!;
      if (bOver && promised) broken.push(promised);
      promised = bOver ? '' : `${minute}: ${says}`;
    }
    riders().endTakingOrder();
  }
  expect(broken).toEqual([]);
});

it('an offer shortly before eight stays long enough to be read', () => {
  const { mgrGameTimer } = play.game;
  const lasted: number[] = [];
  for (let evening = 0; evening < 12; evening++) {
    // Adds half a minute to a serial number for each look in which that offer lies there. The
    // shifts begin between 19:10 and 19:32, so offers come at different distances from the end.
    // Even the shortest must have stayed for 5 minutes.
    const seen = new Map<number, number>();
    const at = (minute: number) => mgrGameTimer.setDayAndTime(9, 19 * 3600 + 60 * minute);
    at(10 + 2 * evening);
    onTheWay();
    for (let minute = 10 + 2 * evening; minute < 59; minute += 0.5) {
      at(minute);
      riders().tryUpdate(0.5);
      const offers = riders()
        .getAllOrders()
        .filter(({ orderState }) => orderState === 1);
      for (const { serialNumber } of offers) seen.set(serialNumber, (seen.get(serialNumber) ?? 0) + 0.5);
    }
    lasted.push(...seen.values());
    riders().endTakingOrder();
  }
  expect([lasted.length > 0, Math.min(...lasted) >= 5]).toEqual([true, true]);
});

it('an order that is refused after a long time comes again only after others', () => {
  riders().startTakingOrder();
  const ids = () =>
    riders()
      .getAllOrders()
      .map(({ orderId }) => orderId);
  // Passes nine minutes and returns the id that wasn't in the list before. One offer is kept while
  // six others are refused, so its last appearance lies far back. What must count is when it was
  // refused, therefore none of the next three may be that order.
  const next = () => {
    const before = ids();
    for (let minute = 0; minute < 9; minute++) waits(1);
    return ids().find((id) => !before.includes(id))!;
  };
  waits(3);
  const [kept] = ids() as [number];
  for (let i = 0; i < 6; i++) riders().deleteOrder(next());
  riders().deleteOrder(kept);
  const others = [next(), next()];
  riders().deleteOrder(others[0]!);
  expect([...others, next()]).not.toContain(kept);
});

it('at eight in the evening the shift ends, and open orders are dropped without a fine', async () => {
  onTheWay();
  play.game.mgrGameTimer.setDayAndTime(9, 20.01 * 3600);
  await play.live({ seconds: 3 });
  expect({ working: riders().isWorking(), orders: riders().getAllOrders(), gold: play.gold }).toEqual({ working: false, orders: [], gold: 200 });
  expect(riders().startTakingOrder()).toBe(false);
});

it.each(['vBagDialog', 'vPhoneDelivery'] as const)(
  'at eight in the evening the summary of the shift waits until %s is closed, and nothing is fined meanwhile',
  async (page) => {
    onTheWay();
    // Writes one meal into the private record of the running shift, so that there is something to
    // sum up without delivering anything. `Reflect.get` is used to reach the field by its name.
    Object.assign((Reflect.get(riders(), 'record') as { shift: object }).shift, { meals: 1, earned: 12 });
    await play.open(page);
    play.game.mgrGameTimer.setDayAndTime(9, 19.99 * 3600);
    play.game.mgrGameTimer.trySkipTime(0.3 * 3600);
    await play.live({ seconds: 5 });
    const meanwhile = play.shows('vDeliveryOverDialog');
    play.closeAll();
    await play.appears('vDeliveryOverDialog/摘头盔', 3);
    expect([meanwhile, riders().isWorking(), play.gold]).toEqual([false, false, 200]);
  },
);

it('the hours after eight bring no fine, however they pass', async () => {
  play.game.mgrGameTimer.setDayAndTime(9, 19.8 * 3600);
  onTheWay();
  // Jumps from 19:48 over the end of the shift in one step. Only the 12 minutes before eight may
  // count for the open order. If the whole 66 minutes did, it would be lost and cost the player
  // 50.
  play.game.mgrGameTimer.trySkipTime(1.1 * 3600);
  await play.live({ seconds: 3 });
  expect([riders().isWorking(), riders().getAllOrders(), play.gold]).toEqual([false, [], 200]);
});

it('a rider who was elsewhere until after eight reads of the meal that was fined', async () => {
  play.game.mgrGameTimer.setDayAndTime(9, 17 * 3600);
  onTheWay();
  // Here three hours pass before eight, longer than the customer waits. The loss falls into the
  // shift, so the fine is due and the summary names it, although the player saw nothing of it
  // happen.
  play.game.mgrGameTimer.trySkipTime(3.5 * 3600);
  await play.step(4);
  await play.settle();
  expect([play.gold, play.texts().join('\n')]).toEqual([150, expect.stringMatching(/赔了\n50\n跑了1单/)]);
});

/** Works for `days` without ever waiting: accepts an order, fetches the meal, delivers it. Returns 元 per hour. */
function ride(days: number, pace: number): number {
  const { mgrGameTimer, mgrGame } = play.game;
  const [TALK, WAIT] = [4, 1];
  const at = (npcId: number) => mgrGame.getPathPointData(tagOf(npcId)) ?? { x: 0, y: 0 };
  let place = at(104);
  let hours = 0;
  const before = play.gold;
  // Adds the minutes to the working time, sets the clock and lets the orders age. The clock is
  // held at 20 o'clock while the working time goes on counting, so a last delivery that ends late
  // still lowers the hourly pay.
  const pass = (minutes: number) => {
    hours += minutes / 60;
    mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex(), Math.min(20, mgrGameTimer.getHour() + minutes / 60) * 3600);
    waits(minutes);
  };
  const walk = (to: { x: number; y: number }) => {
    // Takes the straight distance plus a quarter for detours, and four minutes for the talk at the
    // end. For 600 at a pace of 150 that is 5 minutes of way and 9 in all.
    pass((1.25 * Math.hypot(to.x - place.x, to.y - place.y)) / pace + TALK);
    place = to;
  };
  for (let day = 0; day < days; day++) {
    mgrGameTimer.setDayAndTime(10 + day, 8 * 3600);
    riders().startTakingOrder();
    while (mgrGameTimer.getHour() < 19.5) {
      const [order] = riders().getAllOrders();
      if (order) riders().receiveOrder(order.orderId);
      if (!order) {
        pass(WAIT);
        continue;
      }
      const { startNpcId, endNpcId } = rowOf(order.orderId);
      walk(at(startNpcId));
      // Waits at the cook minute by minute, and asks for the meal each time. If the order is lost
      // meanwhile, its state is no longer 2 and the loop ends instead of running forever.
      while (riders().getOrderState(order.orderId) === 2 && !riders().takeMeal(order.orderId)) pass(WAIT);
      walk(at(endNpcId));
      riders().finishMeal(order.orderId);
      // `filter` builds a new list, so orders can be deleted from the manager inside the loop.
      // Settling comes before deleting, or the pay would never be booked.
      for (const ended of riders()
        .getAllOrders()
        .filter(({ orderState }) => orderState > 3)) {
        riders().settleOrder(ended);
        riders().deleteOrder(ended.orderId);
      }
    }
    riders().endTakingOrder();
    for (const { orderId } of [...riders().getAllOrders()]) riders().deleteOrder(orderId);
  }
  return (play.gold - before) / hours;
}
// The bounds are wide because orders are drawn at random. On foot the first two days must bring
// between 30.4 and 47.5 per hour. Twenty more days lead to level 6, and by bicycle the pay then
// has to lie between 62.9 and 88.8.
it('a steady rider earns about the usual hourly pay, and more with a higher level', () => {
  const [onFoot, byBicycle] = [150, 240];
  const first = ride(2, onFoot);
  expect(first).toBeGreaterThan(0.8 * 38);
  expect(first).toBeLessThan(1.25 * 38);
  ride(20, onFoot);
  expect(riders().calcLevel()).toBe(6);
  const best = ride(4, byBicycle);
  expect(best).toBeGreaterThan(0.85 * 74);
  expect(best).toBeLessThan(1.2 * 74);
});

it('the summary of a shift covers all of it, also if the page was closed meanwhile', async () => {
  const bring = () => riders().settleOrder(meal());
  const before = play.gold;
  riders().startTakingOrder();
  bring();
  play.game.mgrGameTimer.setDayAndTime(9, 12 * 3600);
  play = await reopen(closePage(play));
  bring();
  riders().endTakingOrder();
  // The shift lasts from 10 to 12 o'clock, so the hourly pay is half of what was earned. The
  // second meal is brought after the reload, and both must appear in the one summary.
  expect(play.tips.slice(-2)).toEqual([
    `跑了2单，挣了${play.gold - before}元`,
    expect.stringMatching(`^每小时${Math.round((play.gold - before) / 2)}元`),
  ]);
});

it('a shift ends with its last meal, however long its summary has to wait until a dialog is closed', () => {
  const { mgrGameTimer } = play.game;
  const before = play.gold;
  const order = setOffWithMeal();
  // The last meal ends half an hour after the start, 1200 and 600 seconds. The three hours after
  // it must not count, so the hourly pay is twice the earnings.
  mgrGameTimer.trySkipTime(1200);
  riders().finishLastOrders();
  mgrGameTimer.trySkipTime(600);
  order.orderState = 4;
  mgrGameTimer.trySkipTime(3 * 3600);
  riders().endTakingOrder();
  expect(play.tips.at(-1)).toMatch(new RegExp(`^每小时${2 * (play.gold - before)}元`));
});

it('a rider who ends the shift in the app sees its summary there, also after a double tap', async () => {
  onTheWay();
  const order = orderOf(ORDER);
  order.orderState = 4;
  // Feeds in rows of leaps as the puddles would report them. The longest is 3, and the summary
  // must name it although the latest is only 1.
  for (const leaps of [1, 2, 3, 1]) riders().leap(leaps);
  riders().settleOrder(order);
  riders().deleteOrder(ORDER);
  await play.open('vPhoneDelivery');
  const { at } = play.inReach().find(({ name }) => name === 'vPhoneDelivery/buttonStartDeliveryOrder')!;
  await play.tap(at);
  await play.tap(at);
  // The summary stays until the player closes it.
  await play.live({ seconds: 10 });
  expect([play.dialogs().at(-1), play.texts().join()]).toEqual(['vDeliveryOverDialog', expect.stringContaining('连跳3个水坑')]);
  await play.tap('vDeliveryOverDialog/摘头盔');
  await play.step(0.5);
  expect([riders().isWorking(), play.texts().filter((text) => text.startsWith('跑了1单，挣了')).length]).toEqual([false, 1]);
});

it('a meal that is delivered in the last moment counts in the summary and in the remembered hourly pay', () => {
  const { mgrGameTimer, mgrJob } = play.game;
  hasBrought(play, 1);
  onTheWay();
  mgrGameTimer.setDayAndTime(9, 11 * 3600);
  orderOf(ORDER).orderState = 3;
  const before = play.gold;
  riders().finishMeal(ORDER);
  // The meal has been handed over but not yet paid. Ending the shift has to settle it first and
  // then add up, otherwise the earnings would miss it. As the shift lasted from 10 to 11, the
  // hourly pay equals the amount earned.
  riders().endTakingOrder();
  const earned = play.gold - before;
  expect([earned > 0, Math.round(mgrJob.earnedIn(RIDER)!), play.tips.join()]).toEqual([true, earned, expect.stringContaining('跑了1单')]);
  // Nothing is left over for the next shift.
  expect(riders().getAllOrders()).toEqual([]);
});

it('the summary of a shift names the meals that a storm has spoilt, and what they cost', () => {
  riders().startTakingOrder();
  // Two spoilt meals cost 50 each, which takes the gold from 200 to 100. A spill is added as well,
  // but the last line has to speak of the storm, the dearer mishap, and of an umbrella as the
  // remedy.
  for (let i = 0; i < 2; i++) riders().settleOrder(meal({ orderState: 5 }));
  riders().spill(meal());
  riders().endTakingOrder();
  expect([play.gold, play.tips.at(-1)]).toEqual([100, expect.stringMatching(/^淋坏2单，赔100块.*伞/)]);
});

it('the end of a shift names a late meal before a spilt one', () => {
  onTheWay();
  riders().spill(orderOf(ORDER));
  Object.assign(orderOf(ORDER), { orderState: 4, leftDuration: -12 });
  riders().settleOrder(orderOf(ORDER));
  riders().endTakingOrder();
  expect(play.tips.at(-1)).toMatch(/^晚了1单/);
});

it('the end of a shift names the earnings, the hourly pay, and that several orders at once bring more', () => {
  onTheWay();
  const order = orderOf(ORDER);
  order.orderState = 4;
  const before = play.gold;
  riders().settleOrder(order);
  const earned = play.gold - before;
  play.game.mgrGameTimer.setDayAndTime(9, 12 * 3600);
  riders().endTakingOrder();
  // The second call must do nothing, as the list of messages may hold the earnings and the hourly
  // pay only once each. Two hours have passed since 10 o'clock, so the earnings are halved for the
  // hourly figure.
  riders().endTakingOrder();
  expect(earned).toBeGreaterThan(0);
  expect(play.tips.filter((tip) => /^跑了|^每小时/.test(tip))).toEqual([
    expect.stringMatching(/^跑了1单，挣了/),
    expect.stringMatching(new RegExp(`^每小时${Math.round(earned / 2)}元.*顺路的单子一起接`)),
  ]);
});
