/*
 * Plays the steel hall and the ordering of steel through the game's dialogs, and compares stock,
 * gold, tips and spoken words with what is expected. Each test starts from a new morning with 100
 * gold and the explanation already seen. Most go through enter, which sets the stock and opens the
 * hall, and then use feed and turn as the player's hands. Game time passes only as the tests let
 * it, so the waits between an action and its check belong to the test.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { steelHand } from '../../../test/HallHand';
import { mornings } from '../../../test/sameMorning';

/** 元 for moulds of one, two and three stars. */
const PRICES = [7, 11, 16] as const;
let play: Play;
/**
 * A function, like steel below, because play is replaced before each test and a stored view would
 * belong to an earlier game.
 */
const hall = () => play.view('vMaterialSteelWorkshopDialog');
const steel = (): number => play.game.mgrMaterialsFactory.getCurRestSteel();

const begin = mornings({ slot: 1, day: 20, hour: 9, gold: 100 });
beforeEach(async () => {
  play = await begin();
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  play.game.mgrMaterialsFactory.openedSteelExplain();
});
/**
 * The stock has to be set before the button is tapped: at 0 tons, entering orders the day's load
 * or is refused, as a later test shows.
 */
async function enter(tons: number): Promise<void> {
  play.game.mgrMaterialsFactory.setRestSteel(tons);
  await play.open('vMaterialSelectDialog');
  await play.tap('vMaterialSelectDialog/button1');
  await play.appears('vMaterialSteelWorkshopDialog');
  await play.step(0.5);
}
/** Puts steel from the basket into the left or the right furnace. */
const feed = async (furnace: 1 | 2): Promise<void> => {
  // The point of the drop chooses the furnace: 314 lies on the left one, 554 on the right.
  await play.drag('nodeSteelBasket', { x: furnace === 1 ? 314 : 554, y: 386 }, 0.3);
  await play.step(1.2);
};
const turn = async (slot: number, times = 1): Promise<void> => {
  for (let i = 0; i < times; i++) await play.tap(`nodePipe${slot}`);
  await play.step(0.2);
};

it('steel flows once a furnace is fed, twice as fast from both, and is shared among the moulds below', async () => {
  await enter(5);
  const { controller } = hall();
  // Speeds in thousandths, rounded, so that 0.02 reads as 20 and remainders of floating point
  // don't disturb the comparison.
  const speeds = () => [1, 2, 3, 4].map((mould) => Math.round(1000 * controller.getExportSpeed(mould)));
  await feed(1);
  expect([steel(), speeds()]).toEqual([4, [20, 0, 0, 0]]);
  await feed(1);
  // A furnace that still holds steel refuses a second load, so the stock stays at 4.
  expect([steel(), play.tips.at(-1), play.texts().some((text) => text.includes('烧空了'))]).toEqual([4, '钢炉中还有剩余哦!', true]);
  await feed(2);
  // Both furnaces feed the same opening, so there is still one export and its speed is 20 + 20.
  expect([controller.exportInfo.length, speeds()]).toEqual([1, [40, 0, 0, 0]]);
  await turn(3);
  await turn(4);
  // The two turned wheels split the flow of 40 into 20 for each of moulds 3 and 4; doubling then
  // gives 40 for each.
  expect(speeds()).toEqual([0, 0, 20, 20]);
  controller.setDouble();
  expect(speeds()).toEqual([0, 0, 40, 40]);
});

it('the chief says what to do next: feed a furnace, turn a wheel, wait for the money', async () => {
  await enter(5);
  const { controller } = hall();
  // Gives the numbers, from 1, of the wheels whose mark is visible.
  const marked = () => controller.nodePipeInfo.flatMap(({ turn }, i) => (turn.active ? i + 1 : []));
  const says = () => play.texts().filter((text) => /蓝筐|点轮子|浇满/.test(text));
  const told = [[marked(), says()]];
  await feed(1);
  told.push([marked(), says()]);
  await play.until('a full mould', () => controller.nodeTemplates[0]!.isTemplateFinish(), 15);
  await play.step(1);
  told.push([marked(), says()]);
  // Three moments: before feeding, after feeding, and with the first mould full, when wheels 3 and
  // 4 are marked.
  expect(told).toEqual([
    [[], ['蓝筐里的废钢，拖进炉子。']],
    [[], ['浇满一槽，有人抬走，钱就到手。']],
    [[3, 4], ['点轮子，管子就转。让火流进木槽！']],
  ]);
});

it('pays for each mould that is back in its place, and returns the rest of the steel once', async () => {
  await enter(2);
  const work = steelHand(play, hall(), 2);
  // Stops at three moved moulds, or after 1200 rounds of 0.1 seconds. The sums below hold for
  // whatever number was moved by then.
  for (let i = 0; i < 1200 && hall().controller.getTotalMovedTemplateNum() < 3; i++) {
    work(0.1);
    await play.live({ seconds: 0.1 });
  }
  await play.live({ seconds: 2 });
  const { movedSteelInfos, totalPrice, steelQuantity } = hall().controller;
  // The counts are keyed by stars from 1, and a missing key counts as 0. Two moulds of one star
  // and one of three would be worth 2 * 7 + 16 = 30.
  const worth = PRICES.reduce((sum, price, i) => sum + price * (movedSteelInfos[i + 1] ?? 0), 0);
  expect([totalPrice, play.gold]).toEqual([worth, 100 + worth]);

  await play.tap('vMaterialSteelWorkshopDialog/buttonClose');
  await play.step(0.2);
  // Read before the player confirms, while the furnaces still hold the rest. It is rounded up to
  // hundredths: 0.423 tons count as 0.43.
  const left = Math.ceil(100 * (steelQuantity[0]! + steelQuantity[1]!)) / 100;
  await play.tap('确定');
  await play.step(0.5);
  // Settles once more after the confirmation; stock and turnover must not grow a second time.
  hall().shift.settlement();
  expect([steel(), play.game.mgrMaterialsFactory.getFlowVolume(1)]).toEqual([left, worth]);
  await play.tap('收工');
  await play.step(1);
  expect([play.shows('vMaterialSteelWorkshopDialog'), play.gold]).toEqual([false, 100 + worth]);
});

it('while a mould is carried out, the wheels say how often to tap them, and show their pipes afterwards', async () => {
  await enter(2);
  await feed(1);
  const { controller } = hall();
  const wheels = controller.nodePipeInfo;
  // Reads the number out of the label, and gives 0 for a wheel without a mark. A visible label
  // with other words makes the match null, and the test fails here.
  const taps = () => wheels.map(({ turn, taps }) => (turn.active ? Number(/^点(\d)下$/.exec(taps.string)![1]) : 0));
  await play.step(0.5);
  expect(taps()).toEqual([0, 0, 0, 0]);
  await play.until('a full mould', () => controller.nodeTemplates[0]!.isTemplateFinish(), 40);
  await play.step(1);
  const told = taps();
  // Taken before any wheel is turned: a marked wheel promises the shape it shows now, and an
  // unmarked one has to keep its current pipe.
  const promised = wheels.map(({ shapes, curPrefabIndex }, i) => (told[i]! > 0 ? shapes.findIndex(({ active }) => active) : curPrefabIndex));
  expect(told.some((times) => times > 0)).toBe(true);
  for (const [i, times] of told.entries()) await turn(i + 1, times);
  await play.step(1);
  expect([wheels.map(({ curPrefabIndex }) => curPrefabIndex), taps()]).toEqual([promised, [0, 0, 0, 0]]);
  expect(controller.nodeTemplates.some((mould) => mould.isUsingExport() && mould.curMadeSteel > 0)).toBe(true);
});

it('the chief says that no steel is left once the last mould is paid, and then the shift ends', async () => {
  await enter(0.4);
  // Raises each value by a tenth, so that the part added by privileges is above 0 and can be
  // checked at the end.
  play.game.mgrGameVip.calcValue = (_effect, value) => 1.1 * value;
  await feed(1);
  const { gold } = play;
  const hears = () => play.texts().some((text) => text.includes('一吨不剩'));
  // Cold furnaces alone are not the end, because the last mould still has to be paid; his words
  // must not come yet.
  await play.until('cold furnaces', () => hall().controller.steelQuantity[0] === 0, 150);
  expect(hears()).toBe(false);
  await play.until('his words', hears, 90);
  expect(hall().controller.getTotalMovedTemplateNum()).toBeGreaterThan(0);
  await play.appears('vMaterialSteelOverDialog', 5);
  // What the player's privileges add is shown below the sum.
  const { labelTotal, labelAdded } = play.view('vMaterialSteelOverDialog');
  // With 0 digits, a difference below 0.5 passes, which leaves room for rounding in the labels.
  expect(play.gold - gold).toBeCloseTo(Number(labelTotal.string) + Number(labelAdded.string), 0);
  expect(Number(labelAdded.string)).toBeGreaterThan(0);
});

it('ends the shift at eight, and loses no steel if the night closes the workshop', async () => {
  await enter(5);
  await turn(3);
  await feed(1);
  play.game.mgrGameTimer.setDayAndTime(20, 20 * 3600);
  await play.step(0.5);
  expect(play.texts()).toContain('已经很晚了,只能明天再来了!');
  play.closeAll();
  // Feeding took a ton out of the stock of 5, so 5 here means that it came back whole.
  expect([steel(), play.dialogs()]).toEqual([5, []]);
});

it('the factory gives a player who comes to work one load of steel a day', async () => {
  const { mgrMaterialsFactory: factory } = play.game;
  await enter(0);
  expect({ steel: factory.getCurRestSteel(), gold: play.gold, tips: play.tips }).toEqual({
    steel: 10,
    gold: 100,
    tips: ['炉子空着，厂里把今天那车钢订来了。'],
  });
  play.closeAll();
  await play.settle();
  play.closeAll();
  // Empties the stock on the same day. The day's load has been used up, so the door now refuses,
  // and only the selection dialog stays open.
  factory.setRestSteel(0);
  await play.open('vMaterialSelectDialog');
  await play.tap('vMaterialSelectDialog/button1');
  expect([play.tips.at(-1), play.dialogs().length]).toEqual(['剩余钢材不足,无法进入车间!', 1]);
});

it("orders steel once a day, at the factory's expense", async () => {
  const { mgrMaterialsFactory: factory } = play.game;
  factory.orderSteel();
  await play.appears('vMaterialSteelBuyDialog');
  await play.tap('vMaterialSteelBuyDialog/buttonRight');
  await play.tap('购 买');
  await play.step(0.5);
  // Gold stays at 100, because ordering adds the tons and notes the day without charging the
  // player.
  expect({ steel: factory.getCurRestSteel(), gold: play.gold, boughtToday: factory.isSteelBoughtToday() }).toEqual({
    steel: 5,
    gold: 100,
    boughtToday: true,
  });
});
