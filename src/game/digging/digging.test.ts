/*
 * Plays the treasure hunt headless, from the first tap to the reward. Each test starts a new game
 * and most then plant one treasure at a known place, so that the random burial can't change a
 * result. Strokes, dialogs and tips are driven by taps and simulated time, and finds are forced
 * through `_debugItemId`. Tests that are only about the reward write the state of the hole
 * directly and call `takeTreasure`.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';

const [HOE, CAP, FROG, RING] = [9301, 127_003_001, 127_003_004, 127_003_010];
const DETECTOR = ItemConst.ITEM_ID_DETECTOR;
const TICKET = ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET;
/** A digging place by the lake, where nothing else happens. */
const PLACE = 20;

let play: Play;
const hunt = () => play.game.mgrDigTreasure;
const role = () => play.world.role!;
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);
const info = () => hunt().getTreasurePosInfo(PLACE)!;
/** Buries one thing here, and nothing elsewhere. */
const bury = async (): Promise<void> => {
  // Changes each record in place, because the manager keeps these very objects in its saved
  // record.
  for (const one of Object.values(hunt().treasurePosInfo)) Object.assign(one, { bTreasure: false, bExpose: false, digCount: 0, itemId: 0 });
  info().bTreasure = true;
  const { x, y } = play.game.mgrGame.getPathPointData(`treasure${PLACE}`)!;
  play.world.transmitToPos(x + 60, y);
  // The spot tells the manager that the player stands there from its own update, so time has to
  // pass first. Without a reported place, a stroke hits nothing.
  await play.live({ seconds: 1 });
};
const begin = (): void => {
  // `beginDig` asks for the hoe alone; the detector is needed later, for the pulse.
  for (const itemId of [HOE, DETECTOR]) play.game.mgrBag.addItemAmount(itemId, 1, '', true);
  hunt().beginDig();
};
const dig = async (find: number): Promise<void> => {
  // Has to be set before the tap, and read when the hoe lands: `strike` runs from the callback of
  // the animation, for which the 2.5 seconds leave time.
  hunt()._debugItemId = find;
  await play.tap('vHudDigTreasure/buttonDig');
  await play.live({ seconds: 2.5 });
};

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 24, hour: 10, gold: 500 });
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  await play.closeAll();
});

it('the detector reveals the place, each stroke brings up another find, and a taken one is gone for the day', async () => {
  await bury();
  begin();
  await play.appears('vHudDigTreasure/buttonDig');
  // The treasure is still hidden, so this stroke ends at the `bExpose` check: no find, and no
  // stroke counted.
  await dig(CAP);
  expect([info().bExpose, info().digCount]).toEqual([false, 0]);
  await play.tap('vHudDigTreasure/buttonDetector');
  // Falls into the running pulse and is ignored. If it counted, the tip would read 90 and not 95.
  await play.tap('vHudDigTreasure/buttonDetector');
  await play.live({ seconds: 1.5 });
  expect([info().bExpose, play.tips.at(-1)]).toEqual([true, '寻宝探测器 -5耐久度,剩余耐久度:95']);

  await dig(CAP);
  await play.tap('查看');
  await play.tap('vDigTreasureChooseDialog/buttonContinue');
  await play.step(0.5);
  // The ring is stroke two and the frog stroke three, which reaches `MOST_DIGS`. The fourth stroke
  // gives only the tip, so the frog stays and the cap doesn't replace it.
  for (const find of [RING, FROG, CAP]) await dig(find);
  expect({ digCount: info().digCount, itemId: info().itemId, tip: play.tips.at(-1) }).toEqual({
    digCount: 3,
    itemId: FROG,
    tip: '已经挖到底了!有啥拿啥吧',
  });
  await play.tap('查看');
  expect(play.shows('vDigTreasureChooseDialog/buttonContinue')).toBe(false);
  await play.tap('vDigTreasureChooseDialog/buttonQuit');
  await play.step(0.5);
  // Only the last find is taken. The cap of the first stroke was lost when the next find replaced
  // it.
  expect({ frog: held(FROG), cap: held(CAP), treasureLeft: info().bTreasure }).toEqual({ frog: 1, cap: 0, treasureLeft: false });
  expect(await play.faults()).toEqual([]);
});

it('the wholesale market buys what was dug up, and the player reads so when taking it', async () => {
  await bury();
  begin();
  // Stands in for pulse and stroke: an open hole with one find in it.
  Object.assign(info(), { bExpose: true, digCount: 1, itemId: RING });
  hunt().takeTreasure(PLACE);
  await play.tap('vDigTreasureChooseDialog/buttonQuit');
  await play.settle();
  expect(play.texts()).toContain('批发市场收，一共350元');
  play.closeAll();
  // Put in the bag to show that the stall leaves it out of its list. `take` likewise names no
  // dealer for it.
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_IRON_BOX, 1, '', true);
  const before = play.gold;
  await play.open('vStallSellDialog');
  expect(play.texts()).not.toContain(play.table('item_template_db')[ItemConst.ITEM_ID_IRON_BOX]!.name);
  await play.tap('vStallSellDialog/金戒指');
  await play.tap('vStallSellDialog/buttonSell');
  // The price paid has to match the 350 that the player read when taking the ring.
  expect([held(RING), play.gold - before]).toEqual([0, 350]);
});

it('finds are exchanged for tickets during 永兴节', async () => {
  await bury();
  begin();
  // Sends `take` down its festival branch, where tickets replace the find.
  Object.assign(play.game.mgrAnniversary2023, { isOn: () => true });
  Object.assign(info(), { bExpose: true, digCount: 1, itemId: RING });
  hunt().takeTreasure(PLACE);
  await play.tap('vDigTreasureChooseDialog/buttonQuit');
  await play.settle();
  // Repeats the factor that `take` uses, so the test holds for either state of the switch: 20
  // tickets, or 200.
  const times = play.game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1 ? 10 : 1;
  expect({ rings: held(RING), tickets: held(TICKET), saysTickets: play.texts().includes('已兑换为:20张永兴节券') }).toEqual({
    rings: 0,
    tickets: 20 * times,
    saysTickets: true,
  });
});

it("a player who is moved elsewhere stops digging, and doesn't walk back", async () => {
  await bury();
  begin();
  await play.live({ seconds: 1 });
  expect(hunt().getCurStayPosId()).toBe(PLACE);
  play.world.transmitToFunc('BuildingHospital');
  expect([hunt().digToolId, hunt().getCurStayPos()]).toEqual([0, null]);
  // The new hunt begins away from any digging place. A place left over from the first hunt would
  // make the next stroke walk the player back to it.
  hunt().beginDig();
  const { x, y } = role();
  await play.settle();
  await play.step(0.5);
  await play.tap('vHudDigTreasure/buttonDig');
  await play.live({ seconds: 2 });
  expect(Math.hypot(role().x - x, role().y - y)).toBeLessThan(5);
});

it('each morning two to four other treasures are buried, each in another part of the town', async () => {
  const buried = (): number[] =>
    Object.keys(hunt().treasurePosInfo)
      .map(Number)
      .filter((id) => hunt().isHaveTreasure(id));
  hunt().generateTreasurePos();
  const today = buried();
  // The day hasn't changed, so this call must leave the places as they are.
  hunt().generateTreasurePos();
  expect(buried()).toEqual(today);
  const { mgrGameTimer } = play.game;
  for (let day = 25; day < 40; day++) {
    // Each of the 15 passes reports a day that differs from the last, which makes the next call
    // bury anew.
    Object.assign(mgrGameTimer, { getCurDayIndex: () => day });
    hunt().generateTreasurePos();
    // Areas with at least one treasure. Their number equals the number of treasures only if no two
    // share an area.
    const areas = Object.values(hunt().treasurePosConfig).filter((rows) => rows.some(({ id }) => hunt().isHaveTreasure(id)));
    expect({ atLeastTwo: buried().length >= 2, atMostFour: buried().length <= 4, areas: areas.length }).toEqual({
      atLeastTwo: true,
      atMostFour: true,
      areas: buried().length,
    });
  }
});

it.each([
  { lacks: 'a hoe', has: DETECTOR, says: '还差一把锄头，有福杂货有卖!' },
  { lacks: 'a detector', has: HOE, says: '没有探测仪了!' },
])('a player without $lacks hears where to get it', ({ has, says }) => {
  play.game.mgrBag.addItemAmount(has, 1, '', true);
  hunt().beginDig();
  // With a hoe alone the hunt does begin, and the missing detector shows at the pulse. With a
  // detector alone `beginDig` has already refused.
  if (hunt().isInDig()) hunt().tryExposeTreasure();
  expect(play.tips).toContain(says);
});

it("the player can't begin a hunt from the bag while felling trees", async () => {
  const AXE = 9314;
  for (const itemId of [HOE, DETECTOR, AXE]) play.game.mgrBag.addItemAmount(itemId, 1, '', true);
  await play.open('vFellingDialog');
  await play.open('vBagDialog', { itemId: DETECTOR });
  await play.tap('vBagDialog/使用');
  // The hoe is in the bag, so a missing tool can't be what stops the hunt.
  expect([hunt().isInDig(), play.tips.at(-1)]).toEqual([false, '先把手上的活干完!']);
});
