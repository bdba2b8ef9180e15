/*
 * Plays the night barbecue through the headless game: it opens dialogs, taps buttons and grill
 * places, drags food to guests, and compares the result with the screen, the counters of
 * `mgrNightBBQ` and the purse. The variable `play` is shared and gets a new game before each test,
 * and `stall()` looks up the open grill in it. A typical test calls `atWork` first, then
 * `guestWho` to fix an order, `ready` to lay finished food and `give` to drag it over. The tests
 * of the night's end check that the earnings are paid exactly once, however the night is left.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import { closePage, reopen } from '../../../test/closedPage';
import { onNoScreen, Townsman } from '../../../test/Townsman';
import { BBQ_FOOD_STATE } from './foodItem';
import { slots } from './stall/grill';
import type { vNightBBQCustomer } from './views/vNightBBQCustomer';

const [LAMB, SQUID, OYSTER] = [1, 3, 8];
const { first_put, put_oil, mature, burnt } = BBQ_FOOD_STATE;

/**
 * A function and not a constant, because `play` is replaced before each test and the dialog exists
 * only once it has been opened.
 */
const stall = () => play.view('vNightBBQDialog');
let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 23, hour: 18 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  // Marks the rules as read. Otherwise guests and clock would wait for the explanation, as the
  // first test shows.
  play.game.mgrNightBBQ.openExplain();
});
/** Opens the grill; each test calls its own guests. */
async function atWork(): Promise<void> {
  await play.open('vNightBBQDialog');
}
/**
 * Turns a place on the grill into the screen position that `tap` and `drag` take. The position
 * belongs to `nodeFoodPa`, so that node has to convert it.
 */
const slotOnScreen = (slot: number) => stall().nodeFoodPa.toWorld(slots[slot]!);
/**
 * The states come in the order in which the food was laid, because a Map keeps insertion order.
 * They aren't sorted by place.
 */
const states = () => [...stall().foodItems.values()].map(({ state }) => state);

it('the first night opens with the rules, and guests and clock wait until the player has read them', async () => {
  play.game.mgrNightBBQ.loadRecord();
  // Undoes what `beforeEach` did, but only in memory. The record is private, hence `Reflect`.
  Reflect.set(Reflect.get(play.game.mgrNightBBQ, 'record') as object, 'bOpenExplain', false);
  await play.open('vNightBBQActiveDialog');
  await play.tap('vNightBBQActiveDialog/buttonStart');
  await play.appears('vNightBBQExplainDialog');
  // The later wait for the first guest has a limit of 5 too, so an empty street here means that
  // guests are held back and not just slow.
  await play.live({ seconds: 5 });
  expect(stall().customers.size).toBe(0);
  // One digit of precision allows less than 0.05 hours, which is 3 minutes of game time.
  expect(play.game.mgrGameTimer.getHour()).toBeCloseTo(18, 1);
  // Two steps to the right lead from page index 0 to 2, the last page, where `buttonOk` is.
  await play.tap('vNightBBQExplainDialog/buttonRight');
  await play.tap('vNightBBQExplainDialog/buttonRight');
  await play.tap('vNightBBQExplainDialog/buttonOk');
  await play.until('somebody smells it', () => stall().customers.size === 1, 5);
  expect(play.game.mgrNightBBQ.isOpenExplain()).toBe(true);
});

it("rules that open at their last page don't count as read", async () => {
  const mayBegin = () => play.shows('vNightBBQExplainDialog/buttonOk');
  await play.open('vNightBBQExplainDialog', { curPageIndex: 2 });
  // Index 2 is the last page, yet the button is hidden. It appears when the player turns to that
  // page, and then stays even on the page before.
  expect(mayBegin()).toBe(false);
  await play.tap('vNightBBQExplainDialog/buttonLeft');
  await play.tap('vNightBBQExplainDialog/buttonRight');
  expect(mayBegin()).toBe(true);
  await play.tap('vNightBBQExplainDialog/buttonLeft');
  expect(mayBegin()).toBe(true);
});

it('麦麦提, who lends the grill, tells an idle player the next step, each step once', async () => {
  await atWork();
  const hears = (words: string) => play.until(words, () => play.texts().some((text) => text.includes(words)), 12);
  // The order asks for spice 2, so `buttonCondiment2` below is what this guest wants.
  await guestWho([[LAMB, 2]]);
  await hears('躺到火上');
  await play.tap('buttonFood1');
  await hears('刷一排');
  // A tool is picked up first and then used by tapping a place. Place 8 is where the first skewer
  // lands.
  await play.tap('buttonOil');
  await play.tap(slotOnScreen(8));
  await hears('撒料');
  await play.tap('buttonCondiment2');
  await play.tap(slotOnScreen(8));
  await hears('拖给要它的人');
});

it('one stroke oils a whole row, and food gets done, then burns if nobody takes it', async () => {
  await atWork();
  await play.tap('buttonFood1');
  await play.tap('buttonFood1');
  await play.tap('buttonFood8');
  // The skewers take 8 and 9, and food 8 takes 0, in another row. The keys are in laying order,
  // which the lists of states below rely on.
  expect([...stall().foodItems.keys()]).toEqual([8, 9, 0]);
  await play.tap('buttonOil');
  // Place 12 is empty. The tap still oils 8 and 9, so the stroke needs a row and not a piece of
  // food, and the food at 0 stays without oil.
  await play.tap(slotOnScreen(12));
  await play.live({ seconds: 1 });
  expect(states()).toEqual([put_oil, put_oil, first_put]);
  // The checks come about 1, 7, 12 and 18 seconds after the stroke. Oiled skewers are done at 7
  // and 12 and burnt at 18. Food without oil is still raw at 7 and already burnt at 12.
  await play.live({ seconds: 6 });
  expect(states()).toEqual([mature, mature, first_put]);
  await play.live({ seconds: 5 });
  expect(states()).toEqual([mature, mature, burnt]);
  await play.live({ seconds: 6 });
  expect(states()).toEqual([burnt, burnt, burnt]);
});

it('a spice can be added to each food only once, and to none in the back row', async () => {
  await atWork();
  stall().setWillPutFoodId(LAMB);
  stall().setWillPutFoodId(OYSTER);
  await play.tap('buttonCondiment2');
  // No time passes between the two taps on the lamb at 8. The third tap goes to the oyster at 0,
  // in the back row.
  await play.tap(slotOnScreen(8));
  await play.tap(slotOnScreen(8));
  await play.tap(slotOnScreen(0));
  await play.live({ seconds: 1 });
  // The lamb has a single 2 after two taps, and the oyster has nothing after its one.
  expect([...stall().foodItems.values()].map(({ condiments }) => condiments)).toEqual([[2], []]);
  expect(play.tips).toContain('动作太快了！');
});

it.each([60, 10])('laying skewers while a helper seasons never counts as too quick, at %d frames a second', async (fps) => {
  await atWork();
  // Keeps the helper at work well beyond the nine rounds of 0.4 seconds, which take 3.6 seconds
  // together.
  stall().restAutoCondimentTime = 30;
  // The two ways to let time pass differ in the length of a frame, and the long frames of `live`
  // let more happen within one of them.
  const frames = (seconds: number) => (fps === 60 ? play.step(seconds) : play.live({ seconds }));
  for (let i = 0; i < 9; i++) {
    stall().setWillPutFoodId(LAMB);
    await frames(0.4);
  }
  expect(states()).toHaveLength(9);
  expect(play.tips).not.toContain('动作太快了！');
});

/** Waits for a guest and gives them exactly this order. `patience`: seconds that they have waited already. */
async function guestWho(wants: [foodId: number, condiment: number][], patience = 0): Promise<vNightBBQCustomer> {
  // Guests who can't be given food yet are passed over, so the order below goes to somebody who
  // can be served at once.
  await play.until('somebody waits', () => [...stall().customers.values()].some((one) => one.isCanPutFood()), 10);
  const guest = [...stall().customers.values()].find((one) => one.isCanPutFood())!;
  // Has the same form as the result of `mgrNightBBQ.getNeedFoodItems`. A spice of 0 means none:
  // `[LAMB, 2]` gives `[2]`, and `[LAMB, 0]` gives an empty list.
  const needFoodItems = wants.map(([foodId, spice]) => ({
    foodId,
    condiments: spice ? [spice] : [],
    state: mature,
    curStatePassTime: 0,
    foodNode: null,
  }));
  // Replaces the order that was drawn at random. The price of 11 is odd on purpose for the tests
  // of half an order, where 5.5 has to be rounded. Without `patience` the waiting time starts
  // again at 0.
  Object.assign(guest, { needFoodItems, turnover: 11, curWaitingFoodTime: patience });
  return guest;
}
/** Lays food on the grill that is already done and has these spices. Returns its place. */
function ready(foodId: number, ...condiments: number[]): number {
  stall().setWillPutFoodId(foodId);
  // The newest entry of the Map is the food just laid, even if it took a place with a low number
  // that had become free.
  const [slot, item] = [...stall().foodItems].at(-1)!;
  // Skips the cooking, but the food goes on ageing from here, so it burns if a test waits too long
  // before serving it.
  Object.assign(item, { state: mature, condiments });
  return slot;
}
async function give(slot: number, guest: vNightBBQCustomer): Promise<void> {
  const from = slotOnScreen(slot);
  const to = guest.toWorld({ x: 0, y: 60 });
  // `drag` takes a distance and not a target, hence the subtraction.
  await play.drag(from, { x: to.x - from.x, y: to.y - from.y });
}

it("a guest accepts spices they didn't ask for, refuses a missing one, and pays for the whole order", async () => {
  await atWork();
  const guest = await guestWho([
    [LAMB, 0],
    [LAMB, 2],
  ]);
  // Spices 2 and 3 would suit both orders. The plain one comes first and is the one fulfilled, so
  // the order with spice 2 remains.
  await give(ready(LAMB, 2, 3), guest);
  expect(guest.getNeedFoodItems().map(({ condiments }) => condiments)).toEqual([[2]]);
  await give(ready(LAMB, 1), guest);
  expect([guest.getNeedFoodItems().length, stall().foodItems.size], 'not his spice, and gone all the same').toEqual([1, 0]);
  // One of two foods has been accepted, but nothing is earned until the order is complete.
  expect(play.game.mgrNightBBQ.turnover).toBe(0);
  await give(ready(LAMB, 2), guest);
  const { turnover, sellCustomerCount } = play.game.mgrNightBBQ;
  // The second number counts foods accepted and not guests: one guest has taken two.
  expect([turnover, sellCustomerCount]).toEqual([11, 2]);
  await play.live({ seconds: 2 });
  expect(stall().finishedNormalCustomerNum).toBe(1);
});

// The guest wants lamb with spice 2, and each row gets one thing wrong, so that the reason given
// can't come from another fault.
it.each([
  { food: 'done too long', state: burnt, spices: [2], says: '糊了！' },
  { food: 'half raw', state: put_oil, spices: [2], says: '还没熟！' },
  { food: 'without his spice', state: mature, spices: [1], says: '他要撒孜然的！' },
  { food: 'something else', foodId: SQUID, state: mature, spices: [2], says: '他点的是羊肉串！' },
])('麦麦提 says why a guest refuses food that is $food', async ({ foodId = LAMB, state, spices, says }) => {
  await atWork();
  const guest = await guestWho([[LAMB, 2]]);
  const slot = ready(foodId, ...spices);
  // Has to come after `ready`, which sets the state to `mature`.
  stall().foodItems.get(slot)!.state = state;
  await give(slot, guest);
  expect(play.texts().join()).toContain(says);
  expect(stall().nodeFaces.getChildByName('refused'), 'and one sees where it goes').toBeTruthy();
});

it('food that is done goes on burning while it is dragged', async () => {
  await atWork();
  const guest = await guestWho([[LAMB, 3]]);
  const from = slotOnScreen(ready(LAMB, 3));
  const to = guest.toWorld({ x: 0, y: 60 });
  // Lets the guest outlast the long drag. The config is copied before the change, so that other
  // holders of the same object keep their own patience.
  Object.assign(guest, { customerConfig: { ...Reflect.get(guest, 'customerConfig'), patience: 60 } });
  await play.drag(from, { x: to.x - from.x, y: to.y - from.y }, 12);
  // Lamb with spice 3 is just what was ordered, so burning on the way is the reason for the
  // refusal.
  expect([play.game.mgrNightBBQ.turnover, play.texts().some((text) => text.startsWith('糊了！'))]).toEqual([0, true]);
});

it('food that is dropped beside everything returns to the grill, and the bin removes it', async () => {
  await atWork();
  const slot = ready(LAMB);
  await play.drag(slotOnScreen(slot), { x: 100, y: 60 });
  // The picture on the grill is visible again, and the food has kept its place.
  expect(stall().foodItems.get(slot)?.foodNode?.active).toBe(true);
  const [from, bin] = [slotOnScreen(slot), stall().nodeTrashCan.toWorld()];
  await play.drag(from, { x: bin.x - from.x, y: bin.y - from.y });
  expect(stall().foodItems.size).toBe(0);
});

it("a guest hit with the hammer leaves, is counted once, and doesn't delay the visit of the king", async () => {
  await atWork();
  const guest = await guestWho([[LAMB, 0]]);
  // Starting from 5 shows a change in either direction. A blow leaves the number alone, while a
  // guest who loses patience lowers it to 4 in the next test.
  stall().finishedNormalCustomerNum = 5;
  await play.tap('buttonHammer');
  const at = guest.toWorld({ x: 0, y: 60 });
  await play.tap(at);
  // The second blow hits a guest who is already leaving and must not count.
  await play.tap(at);
  await play.until('he is gone', () => !guest.isValid, 5);
  await play.live({ seconds: 2 });
  expect([play.game.mgrNightBBQ.hitCustomerCount, stall().finishedNormalCustomerNum]).toEqual([1, 5]);
});

it("a guest who isn't served in time leaves, and it takes one more happy guest until the king comes", async () => {
  await atWork();
  // Having waited 1000 seconds already, the guest is out of patience from the start.
  const guest = await guestWho([[LAMB, 0]], 1000);
  stall().finishedNormalCustomerNum = 5;
  await play.until('he is gone', () => !guest.isValid, 30);
  expect(stall().finishedNormalCustomerNum).toBe(4);
});

it('the king drives the other guests away, takes finished food from the grill and pays for it', async () => {
  await atWork();
  const guest = await guestWho([
    [LAMB, 0],
    [SQUID, 0],
  ]);
  await give(ready(LAMB), guest);
  stall().finishedNormalCustomerNum = 12;
  await play.until('he comes', () => stall().isHaveBigStomachking(), 12);
  expect(stall().finishedNormalCustomerNum).toBe(0);
  // The guest got one food of two, and 11 / 2 = 5.5 is rounded up to 6. It is paid when the king
  // drives him off.
  expect(play.game.mgrNightBBQ.turnover, 'whoever has had half of it pays half of 11').toBe(6);
  await play.until('the street is his', () => !guest.isValid, 8);
  await play.live({ seconds: 3 });
  const king = [...stall().customers.values()][0]!;
  for (let turn = 0; turn < 12; turn++) {
    // Lays one of each food that the king eats, 12 times in 6 seconds. Nobody drags anything to
    // him: he helps himself.
    for (let foodId = 1; foodId <= 10; foodId++) if (king.isFoodCanEat(foodId)) ready(foodId);
    await play.live({ seconds: 0.5 });
  }
  // Nobody else comes while he is there. 6 of the turnover is from the guest before, so the king
  // has paid more than 24.
  expect([stall().customers.size, play.game.mgrNightBBQ.turnover > 30]).toEqual([1, true]);
  await play.until('he has had enough', () => !king.isValid, 60);
  await play.until('the others dare to come back', () => stall().customers.size > 0, 12);
});

it.each([
  { how: 'past one o’clock', end: () => play.pass({ hours: 7.2 }), prompt: '好的' },
  { how: 'by the close button', end: () => play.tap('vNightBBQDialog/buttonClose'), prompt: '收摊' },
])('a night that ends $how is paid once, and the next morning follows', async ({ end, prompt }) => {
  await atWork();
  // 18:00 and 3.5 hours make 21:30, and no dialog about bedtime has come up.
  await play.pass({ hours: 3.5 });
  await play.live({ seconds: 1 });
  expect(play.dialogs(), 'the street stays awake after nine').toEqual(['vNightBBQDialog']);
  stall().flyCoin({ x: 500, y: 300 }, 38);
  // Read after the coins were earned: they count as turnover now and reach the purse only with the
  // settlement.
  const before = play.gold;
  await end();
  await play.appears('vPromptDialog');
  await play.tap(`vPromptDialog/${prompt}`);
  await play.appears('vNightBBQSettlementDialog');
  await play.live({ seconds: 1 });
  await play.tap('vNightBBQSettlementDialog/buttonOk');
  await play.until('the stall is packed up', () => !play.dialogs().includes('vNightBBQDialog'), 5);
  expect(play.gold - before).toBe(38);
  await play.appears('vPromptDialog');
  await play.tap('vPromptDialog/button2');
  // The limit of 120 seconds lets a night that doesn't end fail at the check below instead of
  // looping forever.
  for (let seconds = 0; play.game.mgrGameTimer.getCurDayIndex() === 23 && seconds < 120; seconds += 2) await play.live({ seconds: 2 });
  expect([play.game.mgrGameTimer.getCurDayIndex(), play.game.mgrGameTimer.getHour()]).toEqual([24, expect.closeTo(7, 0)]);
});

// The hours lie well before nine, shortly before it (20:36) and after it, and each has its own
// warning.
it.each([
  { hour: 19, warns: '现在就收摊吗？' },
  { hour: 20.6, warns: '收了摊，九点就得睡。' },
  { hour: 23, warns: '收了摊，就该睡了。' },
])('a player who packs up at $hour is told how much of the evening is left', async ({ hour, warns }) => {
  await atWork();
  await play.pass({ hours: hour - 18 });
  await play.tap('vNightBBQDialog/buttonClose');
  await play.appears('vPromptDialog');
  expect(play.texts().join()).toContain(warns);
});

it('closing the grill brings in the money for orders that are half served', async () => {
  await atWork();
  const guest = await guestWho([
    [LAMB, 0],
    [SQUID, 0],
  ]);
  await give(ready(LAMB), guest);
  const before = play.gold;
  await play.tap('vNightBBQDialog/buttonClose');
  await play.tap('vPromptDialog/收摊');
  await play.appears('vNightBBQSettlementDialog');
  await play.live({ seconds: 1 });
  expect(play.gold - before, 'half of 11').toBe(6);
  expect(play.texts(), 'and the bill says what the counter has not shown').toContain('收摊时，没等齐的客人结了6元');
});

it('guests repeat a line only when all the others have been said', async () => {
  await atWork();
  const lines = ['一', '二', '三'];
  // Six picks from three lines make two rounds. Each round has to hold three different lines, in
  // whatever order.
  const heard = Array.from({ length: 6 }, () => stall().pickLine(lines));
  for (const round of [heard.slice(0, 3), heard.slice(3)]) expect(new Set(round).size).toBe(3);
});

it('the night ends even if the player closes its last question without an answer', async () => {
  await atWork();
  await play.pass({ hours: 7.2 });
  await play.appears('vPromptDialog');
  // Closes the question without pressing a button, so the settlement can't depend on an answer.
  play.view('vPromptDialog').closeDialog();
  await play.appears('vNightBBQSettlementDialog', 5);
});

it('closing all dialogs at once pays the night, once', async () => {
  await atWork();
  stall().flyCoin({ x: 500, y: 300 }, 38);
  // Kept from before, because `stall()` can't find the dialog once all are closed. The second call
  // to `onForcedClose` must pay nothing more.
  const open = stall() as unknown as DialogBase;
  const before = play.gold;
  play.closeAll();
  open.onForcedClose();
  expect([play.gold - before, play.dialogs()]).toEqual([38, []]);
});

it('a game that was closed during a night at the grill pays it at the next start', async () => {
  await atWork();
  await play.pass({ hours: 5 });
  stall().flyCoin({ x: 500, y: 300 }, 38);
  // The 1 is in the purse and the 38 is still turnover. The sum of 39 after the restart shows that
  // both survived and that the 38 was paid once.
  play.gold += 1;
  await play.live({ seconds: 12 });
  const { storage } = play.machine;
  // Only the storage passes to the new game, so whatever it knows of the night was saved there.
  play = await newGame({ storage });
  await play.tap('buttonContinue1');
  await play.appears('vNightBBQSettlementDialog', 60);
  expect([play.gold, play.game.mgrNightBBQ.turnover]).toEqual([39, 0]);
});

it.each([
  { slot: 1, day: 23 },
  { slot: 2, day: 18 },
] as const)('on day $day of life $slot 麦麦提 invites the player, and the grill can be opened', async ({ slot, day }) => {
  play = await newGame({ slot, day, hour: 18.2 });
  await play.appears('vSeriesTaskReceiveDialog', 10);
  await play.live({ seconds: 1 });
  expect(play.texts()).toContain('炭缺个听众');
  await play.tap('现在就去');
  const { mgrGame } = play.game;
  const { x, y } = mgrGame.getPathPointData('BuildingNightMarket')!;
  play.world.role!.setPosition(x + 60, y - 20);
  const somebody = new Townsman(onNoScreen(play));
  await somebody.ask('BuildingNightMarket', '您唱给谁听呢');
  await somebody.readStory();
  play.closeAll();
  await somebody.ask('BuildingNightMarket', '摆烧烤摊');
  await play.tap('vNightBBQActiveDialog/buttonStart');
  await play.appears('vNightBBQDialog');
});

// Only the first player gets the offer. Each of the others differs in one respect that rules it
// out, such as the hour of 20:54.
it.each([
  { what: 'no bed and could pay for one', gold: 100, bAsked: true },
  { what: 'a room', gold: 100, room: 1, bAsked: false },
  { what: "a place in his family's flat, whose rent the grill will bring", gold: 20, bFamily: true, bAsked: false },
  { what: 'nothing to pay a bed with', gold: 5, bAsked: false },
  { what: 'no time left to get there', gold: 100, hour: 20.9, bAsked: false },
])('a player with $what is offered the hotel before the night at the grill: $bAsked', async ({ gold, hour = 18.2, room = 0, bFamily, bAsked }) => {
  // Hides the shared `play`, so `stall()` and the other helpers would look at the wrong game here.
  const play = await newGame({ slot: 1, day: 23, hour, gold });
  await play.standBeside('BuildingNightMarket');
  play.closeAll();
  play.game.mgrRentHouse.getRentHoseId = () => room;
  if (bFamily) play.game.mgrHouseBuy.enterFirstPhase();
  await play.open('vNightBBQActiveDialog');
  await play.tap('vNightBBQActiveDialog/buttonStart');
  await play.step(1);
  expect(play.texts().includes('去宾馆')).toBe(bAsked);
  if (bAsked) await play.tap('vPromptDialog/先忙这个');
  await play.appears('vNightBBQDialog');
});

it('the invitation to the grill comes at 17:00 and 18:00, but not at 19:30', async () => {
  const play = await newGame({ slot: 1, day: 110, hour: 12 });
  // The hour is passed in, so the clock can stay at 12:00.
  const asksAt = (hour: number) => play.game.mgrPlot.isSeriesTaskCanStart(210_003_010, false, hour);
  expect([asksAt(17), asksAt(18), asksAt(19.5)]).toEqual([true, true, false]);
});

it("the night's earnings are in the purse before the evening account, even if the page was closed", async () => {
  const { mgrNightBBQ, mgrGameTimer } = play.game;
  play.gold = 100;
  mgrNightBBQ.startBBQ();
  // `addTurnover` also hands the night's counters to `mgrShift`, and that copy is what pays after
  // the page was closed.
  mgrNightBBQ.addTurnover(215);
  mgrGameTimer.setDayAndTime(23, 22.3 * 3600);
  play = await reopen(closePage(play));
  await play.appears('vNightBBQSettlementDialog', 20);
  // 100 from before and 215 from the grill make 315.
  expect([play.game.mgrDay.bInLight, play.gold]).toEqual([false, 315]);
});
