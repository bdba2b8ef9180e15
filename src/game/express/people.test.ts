/*
 * Plays scenes of the station without a screen and checks what customers, thief, cockroach, cart,
 * scanner and queue do to money, reviews and shelves. Most tests call `quietStation`, which stores
 * the game in the shared `play` and stops the flow of customers, then let in their own people with
 * `enter`. They move time on with `live`, `step` or `until` and compare the state afterwards.
 * Since `play` is shared, the helpers read it at each call, and the game is closed after every
 * test.
 */
import { afterEach, expect, it } from 'vitest';
import { overlaps } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';
import type { ExpressGameCtl } from './floor/ExpressGameCtl';
import { ExpressQueueSystem } from './floor/ExpressQueueSystem';
import { ExpressNpcType } from './kinds';
import type { ExpressNpc2 } from './people/ExpressNpc2';
import type { ExpressNpc4 } from './people/ExpressNpc4';
import type { ExpressNpc7 } from './people/ExpressNpc7';
import type { ExpressNpcBase } from './people/ExpressNpcBase';
import type { ExpressNpcThief } from './people/ExpressNpcThief';

/**
 * The default customer. Tests that need several people add small numbers to it, because
 * connections and queues tell people apart by id.
 */
const SOMEBODY = 709_001_001;

let play: Play;
/**
 * The controller is looked up anew at each call, since every test opens a station of its own.
 * Don't keep it from one test to the next.
 */
const floor = (): ExpressGameCtl => Reflect.get(globalThis, 'ExpressGameCtl') as ExpressGameCtl;
const earned = (): number => play.game.mgrExpress.getUnbooked();

const begin = mornings({ slot: 1, day: 9, hour: 11, gold: 1000 });
/** A station without customers: each test calls its own. */
async function quietStation(machine = 0): Promise<void> {
  play = await begin();
  const { mgrAd, mgrExpress } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  // A shift is begun and finished before the station opens. This ends the first visit and stocks
  // the shelves if the day is new, and the booking lets `earned` start from 0.
  mgrExpress.beginJob();
  mgrExpress.finishJob();
  if (machine > 0) {
    // The level is raised to at least 3 before the machine is installed.
    while (mgrExpress.getCurLv() < 3) mgrExpress.addLevel();
    mgrExpress.upgradeMachine(machine, false, true);
  }
  await play.open('vExpressGameDialog');
  // The replacement sits on this one controller and hides the method of its class. People made
  // through `createNpcByIdAndType` or `generateThief` still come.
  floor().createNpcByArr = () => false;
}
// `play` is still undefined if the very first start fails, hence the `?.`.
afterEach(() => play?.closeAll());

/**
 * The cast isn't checked: the caller has to name the class that belongs to the type.
 */
const enter = <T extends ExpressNpcBase>(type: ExpressNpcType, npcId = SOMEBODY): T => floor().createNpcByIdAndType(npcId, type) as T;
const gone = (npc: ExpressNpcBase) => play.until('his way home', () => !npc.isValid);
it('a customer who waits in vain leaves a bad review, but costs nothing', async () => {
  await quietStation();
  const npc = enter(ExpressNpcType.take);
  // Long enough for his patience to run out with nobody serving him. Afterwards all 10 places have
  // to be free again, so his claim on a parcel must have been given up.
  await play.live({ seconds: 42 });
  await gone(npc);
  expect({ earned: earned(), badReviews: play.game.mgrExpress.curBadNum, freePlaces: floor().shelves.getCanUseGrids() }).toEqual({
    earned: 0,
    badReviews: 1,
    freePlaces: expect.objectContaining({ length: 10 }),
  });
});

// `earns` judges the unbooked money after the thief has gone: a catch brings 18 or more, an escape
// costs exactly 8.
it.each([
  { how: 'with a parcel, and is caught', catches: true, earns: (yuan: number) => yuan >= 18 },
  { how: 'with a parcel, and gets away', catches: false, earns: (yuan: number) => yuan === -8 },
])('a thief runs $how', async ({ catches, earns }) => {
  await quietStation();
  floor().generateThief();
  const thief = Reflect.get(floor(), '_specialThief') as ExpressNpcThief;
  expect(thief.canCatch(), 'nobody can be blamed for looking pleased').toBe(false);
  // He can be caught only once he has a parcel, so the next line finds 9 full places instead of
  // 10.
  await play.until('his chance', () => thief.canCatch(), 60);
  expect(floor().shelves.getFullGrids()).toHaveLength(9);
  // The tap goes 60 above his origin, to hit the body instead of the feet.
  if (catches) await play.tap(thief.toWorld({ x: 0, y: 60 }));
  await gone(thief);
  expect(earns(earned())).toBe(true);
  // The notice opens only if he gets away; a catch needs no message.
  expect(play.dialogs().includes('vExpressNoticeDialog')).toBe(!catches);
});

it('a thief takes no parcel that a customer has asked for', async () => {
  await quietStation();
  const { shelves } = floor();
  // With every free place connected to a customer, nothing is left for him to take. He has to
  // leave by himself, with no loss, no missing parcel and no notice.
  for (const grid of shelves.getCanUseGrids()) shelves.connect(grid, SOMEBODY);
  floor().generateThief();
  await gone(Reflect.get(floor(), '_specialThief') as ExpressNpcThief);
  expect({ earned: earned(), fullPlaces: shelves.getFullGrids().length, dialogs: play.dialogs() }).toEqual({
    earned: 0,
    fullPlaces: 10,
    dialogs: ['vExpressGameDialog'],
  });
});

it('customers run from a cockroach, and then wait on with the patience that they had left', async () => {
  await quietStation();
  const npc = enter(ExpressNpcType.take);
  await play.live({ seconds: 5 });
  // Patience counts down, so this value is the upper mark for the comparison at the end.
  const left = npc.getAIData<number>('waitTimeCur')!;
  floor().generateCockroach();
  await play.live({ seconds: 6 });
  // During the flight his circle is hidden and he has run to the right, beyond x 260.
  expect([npc.isCircleShowIng(), npc.x > 260]).toEqual([false, true]);
  const roach = Reflect.get(floor(), '_specialCockroach') as ExpressNpcBase;
  expect(play.texts()).toContain('点它!');
  await play.tap(roach.toWorld({ x: 0, y: 20 }));
  await play.live({ seconds: 2.5 });
  expect([floor().isCockroachRuning(), npc.isCircleShowIng()]).toEqual([false, true]);
  // 8.5 seconds have passed since the measurement. If patience had run on during the flight, it
  // would have dropped by about as much; a loss below 3 shows that it was stopped.
  expect(npc.getAIData<number>('waitTimeCur')!).toBeGreaterThan(left - 3);
});

it('refusing a forbidden parcel pays, and brings a good review', async () => {
  await quietStation();
  const npc = enter<ExpressNpc7>(ExpressNpcType.send);
  // The item is set before his turn comes, so that the dialog shows this one and not a random one.
  npc.sendItemId = 709_005_101;
  await play.until('his turn', () => npc.isCircleShowIng(), 20);
  floor().clickNpcCircle(npc);
  await play.tap('vExpressSendDialog/button2');
  await play.step(1);
  // No parcel may be left in his hands, and only the station's own dialog may still be open.
  expect({ dialogs: play.dialogs(), parcels: npc.nodeGoodses.length, goodReviews: play.game.mgrExpress.curGoodNum }).toEqual({
    dialogs: ['vExpressGameDialog'],
    parcels: 0,
    goodReviews: 1,
  });
  expect(earned()).toBeGreaterThanOrEqual(8);
});

// Two items, each with both answers. `good` is 1 only where the answer fits the item: sending the
// books or keeping the snowman.
it.each([
  { what: 'books that go', item: 709_005_001, answer: 'button1', says: 'sendRight', good: 1 },
  { what: 'books that stay', item: 709_005_001, answer: 'button2', says: 'keepWrong', good: 0 },
  { what: 'a snowman that goes', item: 709_005_104, answer: 'button1', says: 'sendWrong', good: 0 },
  { what: 'a snowman that stays', item: 709_005_104, answer: 'button2', says: 'keepRight', good: 1 },
])('the customer reacts to the decision, and a tip tells its reason: $what', async ({ item, answer, says, good }) => {
  await quietStation();
  const npc = enter<ExpressNpc7>(ExpressNpcType.send);
  npc.sendItemId = item;
  const said: string[] = [];
  // The reaction is recorded instead of being spoken, so the test can compare the occasion and
  // doesn't depend on a random sentence.
  Object.assign(npc, { react: (occasion: string) => said.push(occasion) });
  await play.until('his turn', () => npc.isCircleShowIng(), 20);
  floor().clickNpcCircle(npc);
  await play.tap(`vExpressSendDialog/${answer}`);
  // The tip depends on the item alone. It gives the same reason after a right and after a wrong
  // answer.
  expect(play.texts()).toContain(item === 709_005_104 ? '雪人半路就化了' : '书不怕颠，能寄');
  // The customer reacts some time after the dialog, so the review count is read only when his word
  // has come.
  await play.until('his word', () => said.length > 0, 5);
  expect([said, play.game.mgrExpress.curGoodNum]).toEqual([[says], good]);
});

// The second button is the right answer. The first one has to bring a bad review, so exactly one
// review comes either way.
it.each([
  { answer: 'button1', good: 0 },
  { answer: 'button2', good: 1 },
])('a customer with a complaint is content with the right answer only: $answer', async ({ answer, good }) => {
  await quietStation();
  const npc = enter(ExpressNpcType.takeAndDamage);
  await play.until('his complaint', () => npc.isCircleShowIng(), 30);
  floor().clickNpcCircle(npc);
  await play.tap(`vExpressOptionDialog/${answer}`);
  // One open dialog means that only the station is left and the conversation is over.
  await play.until('the last word', () => play.dialogs().length === 1, 15);
  expect({ goodReviews: play.game.mgrExpress.curGoodNum, badReviews: play.game.mgrExpress.curBadNum, leaving: npc.bLeaveing }).toEqual({
    goodReviews: good,
    badReviews: 1 - good,
    leaving: true,
  });
});

it('the right parcel goes through the scanner; a parcel taken by a stranger brings its owner', async () => {
  await quietStation(1);
  const npc = enter<ExpressNpc2>(ExpressNpcType.takeAndCode);
  await play.until('the waybill', () => npc.isCircleShowIng(), 30);
  npc.doRelease();
  await gone(npc);
  // The scan wears the machine: 97.5 is left after this one parcel.
  expect([earned() >= 9, play.game.mgrExpress.getMachineDurabilityLeft()]).toEqual([true, 97.5]);

  const wrong = enter<ExpressNpc2>(ExpressNpcType.takeWrong);
  await play.until('the waybill', () => wrong.isCircleShowIng(), 30);
  wrong.doRelease();
  // The list is searched again at each look, because the owner enters only some time after the
  // stranger has left.
  const owner = () => [...floor().getNpcs().values()].find(({ typeId }) => typeId === ExpressNpcType.beTakedWrong);
  await play.until('the owner', () => owner() !== undefined, 40);
  // The owner has to ask for the very parcel that the stranger took, so both have the same places
  // in their needs.
  expect(owner()!.goodsNeeds).toEqual(wrong.goodsNeeds);
});

it('after a stranger has taken a parcel, the next parcel at its place is kept for the owner', async () => {
  await quietStation(1);
  const { shelves } = floor();
  const { mgrExpress } = play.game;
  // Three different ids are needed, so that the signer of a place and the customer connected to it
  // can't be mixed up.
  const [STRANGER, THIRD] = [SOMEBODY + 1, SOMEBODY + 2];
  const wrong = enter<ExpressNpc2>(ExpressNpcType.takeWrong, STRANGER);
  await play.until('the waybill', () => wrong.isCircleShowIng(), 30);
  const [grid] = wrong.goodsNeeds as [number];
  // The signer is kept in the logistics list under the number of the place, apart from the
  // connection in `gridInfo`.
  const signer = () => mgrExpress.getLogisticsList()[grid]!.npcId;
  wrong.doRelease();
  await play.live({ seconds: 1 });
  shelves.supply();
  await play.live({ seconds: 4 });
  // The place is full again but not free, because it still carries the stranger's signature. A
  // free place needs a parcel, no connection and no signer.
  expect({ fullPlaces: shelves.getFullGrids(), freePlaces: shelves.getCanUseGrids(), signer: signer() }).toEqual({
    fullPlaces: expect.arrayContaining([grid]),
    freePlaces: expect.not.arrayContaining([grid]),
    signer: STRANGER,
  });
  // A third customer has taken the parcel meanwhile.
  shelves.connect(grid, THIRD);
  const owner = () => [...floor().getNpcs().values()].find(({ typeId }) => typeId === ExpressNpcType.beTakedWrong) as ExpressNpc4 | undefined;
  await play.until('the owner', () => owner() !== undefined, 40);
  // Both marks exist side by side: the third customer's connection must not overwrite the
  // signature.
  expect([shelves.gridInfo[grid]!.connectNpcId, signer()]).toEqual([THIRD, STRANGER]);
  const asks = owner()!;
  await play.until('his question', () => asks.isCircleShowIng(), 30);
  const good = mgrExpress.curGoodNum;
  asks.doClickRight();
  await gone(asks);
  expect(mgrExpress.curGoodNum).toBe(good + 1);
  // Only now are both marks gone. The owner's question has been settled and the third customer has
  // let go, so the place is free and its signer is -1.
  shelves.deleteConnect(THIRD);
  expect([shelves.getCanUseGrids(), signer()]).toEqual([expect.arrayContaining([grid]), -1]);
});

it("customers don't wait for a broken scanner for ever", async () => {
  await quietStation(1);
  const npc = enter<ExpressNpc2>(ExpressNpcType.takeAndCode);
  await play.until('the waybill', () => npc.isCircleShowIng(), 30);
  // One scan in the test above leaves 97.5, which is 2.5 below 100. Forty such uses come to 100,
  // so the scanner is worn out before he gets there.
  for (let i = 0; i < 40; i++) play.game.mgrExpress.useMachine();
  npc.doRelease();
  await play.live({ seconds: 50 });
  await gone(npc);
  // He must be off the list of people too, or he would go on counting as a customer.
  expect(floor().getNpcs().size).toBe(0);
});

it('the cart fills the empty shelves again and again, and does nothing when they are full', async () => {
  await quietStation();
  const { shelves } = floor();
  for (let round = 0; round < 3; round++) {
    // `takeGoods` hands the parcel's node over to the caller, who has to destroy it here because
    // no customer carries it away.
    for (const grid of shelves.getCanUseGrids()) shelves.takeGoods(grid, SOMEBODY)!.destroy();
    expect(shelves.getFullGrids()).toEqual([]);
    shelves.supply();
    // The second call comes while the first delivery is still under way and must not disturb it.
    shelves.supply();
    await play.live({ seconds: 6 });
    expect([shelves.getFullGrids().length, shelves.isSupplying()]).toEqual([10, false]);
  }
  shelves.supply();
  expect(shelves.isSupplying(), 'there is nothing to do').toBe(false);
});

it('customers and the clock wait during a conversation', async () => {
  await quietStation();
  const npc = enter(ExpressNpcType.take);
  await play.live({ seconds: 2 });
  await play.open('vExpressOptionDialog', { bBoss: true, lv: 1 });
  // His patience and the hour are both taken after the dialog has opened, so five seconds later
  // they have to be exactly the same.
  const before = [npc.getAIData('waitTimeCur'), play.game.mgrGameTimer.getHour()];
  await play.live({ seconds: 5 });
  expect([npc.getAIData('waitTimeCur'), play.game.mgrGameTimer.getHour()]).toEqual(before);
});

it('a queue has one place for each customer, and the next one gets the freed place', () => {
  // The queue writes its answer into this object; the returned boolean only tells whether there is
  // a place.
  const point = { x: 0, y: 0 };
  // Three places at the front and one to wait behind them make room for four.
  const queue = new ExpressQueueSystem(
    [0, 1, 2].map((x) => ({ x, y: 0 })),
    [{ x: 9, y: 0 }],
  );
  // 11, 12 and 13 get the front places and 14 waits behind. 15 finds everything full, and 12 is
  // accepted again because he is already in.
  expect([11, 12, 13, 14, 15, 12].map((id) => queue.enter(id))).toEqual([true, true, true, true, false, true]);
  // When 12 leaves place 1, 14 moves up from the waiting place, which makes room for 15.
  queue.exit(12);
  expect({ atFreedPlace: queue.getLocId(1), stillQueues: queue.getQueuePoint(14, point), nextMayEnter: queue.enter(15) }).toEqual({
    atFreedPlace: 14,
    stillQueues: false,
    nextMayEnter: true,
  });
  // Place 0 falls free, so 15 moves up to it and the point gets x 0.
  queue.exit(11);
  expect([queue.getLocPoint(15, point), point.x]).toEqual([true, 0]);
});

it("speech bubbles don't cover each other", async () => {
  await quietStation();
  // They stand only 40 apart, so their bubbles would overlap if nothing moved them aside.
  const talkers = [0, 1, 2, 3].map((i) => enter(ExpressNpcType.take, SOMEBODY + i));
  const stand = () => {
    for (const [i, npc] of talkers.entries()) npc.setPosition(40 * i, -200);
  };
  for (const npc of talkers) {
    stand();
    npc.clickNpcCircle();
    await play.step(0.1);
  }
  // The second child of each speech node is the box that is measured.
  const boxes = () => floor().speech.node.children.map(({ children: [, box] }) => box!.worldBounds);
  // Each box is compared only with those after it, so no pair is tested twice and no box against
  // itself.
  const cover = () => boxes().some((one, i, all) => all.slice(i + 1).some((other) => overlaps(one, other)));
  // Bubbles follow people who walk, so these have to stand still.
  for (let frames = 0; frames < 120; frames++) {
    stand();
    await play.step(1 / 60);
  }
  expect([boxes().length, cover()]).toEqual([4, false]);
});

// The busy time includes its start and excludes its end: 8.98 is still quiet, 9 is busy, and 11 is
// quiet again. Days count from 0, so day 17 is the 18th.
it.each([
  { day: 9, hour: 8.98, busy: 0 },
  { day: 9, hour: 9, busy: 1 },
  { day: 9, hour: 10.98, busy: 1 },
  { day: 9, hour: 11, busy: 0 },
  // 18 January, when many people send something home.
  { day: 17, hour: 14, busy: 1 },
])('on day $day at $hour the flow of customers is raised by $busy', async ({ day, hour, busy }) => {
  await quietStation();
  play.game.mgrGameTimer.setDayAndTime(day, hour * 3600);
  expect(floor().getCustomerFlowLv()).toBe(1 + busy);
  // A rush sets the level to 4 and leaves the busy hour out; otherwise the rows with `busy` 1
  // would reach 5.
  floor().panel.isCrazyIng = () => true;
  expect(floor().getCustomerFlowLv(), 'and never both').toBe(4);
});

it('even in a rush, hardly any customer is hidden behind another', async () => {
  play = await newGame();
  await play.scene('stationRush');
  // Both numbers add up over 12 looks, 3 seconds apart, so one crowded moment doesn't decide the
  // result.
  let [hidden, all] = [0, 0];
  for (let look = 0; look < 12; look++) {
    await play.live({ seconds: 3 });
    const people = [...floor().getNpcs().values()].filter(({ bLeaveing }) => !bLeaveing);
    // Somebody counts as hidden if another person stands less than 30 to the side and less than 50
    // lower, so nearer to the viewer. At (100, -150) he is hidden by one at (120, -180), but that
    // one isn't hidden by him.
    const isHidden = ({ x, y }: ExpressNpcBase) => people.some((other) => Math.abs(other.x - x) < 30 && y > other.y && y - other.y < 50);
    all += people.length;
    hidden += people.filter(isHidden).length;
  }
  // An empty station can't pass: 0 / 0 is NaN, which isn't less than anything.
  expect(hidden / all).toBeLessThan(1 / 6);
});
