import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { press } from '../../../test/press';
import { workTime } from '../../../test/workTime';

const [GOLD, BUN, PACKAGE, FLOWER, GARLAND, SHIRT, HOE] = [2, 104001002, 999, 5006, 5010, 104005001, 9301];
const [SLICED_BREAD, IRON_BOX, PLASTER] = [104001101, 123000002, 104001802];
/** Shelves of the bag. */
const [GIFTS, CLOTHES] = [2, 5];
let play: Play;
const bag = () => play.game.mgrBag;

beforeAll(async () => {
  play = await newGame();
});
beforeEach(async () => {
  await play.closeAll();
  await play.scene('town');
});

it('the player first eats the bun that spoils first', async () => {
  bag().addItemAmount(BUN, 1, '', false, { made: 1, keeps: 5 });
  bag().addItemAmount(BUN, 1, '', false, { made: 1, keeps: 1 });
  const hungry = play.body.full;
  await play.open('vBagDialog', {});
  await play.tap('buttonOption1');
  expect(bag().getItems(BUN)).toMatchObject([{ amount: 1, param: { quatilyGuaranteeDuration: 5 } }]);
  expect(play.body.full).toBe(hungry + 7);
  await play.tap('buttonOption1');
  expect(bag().getItemAmount(BUN)).toBe(0);
  expect(play.shows('vBagDialog/buttonOption1')).toBe(false);
});

it.each(['finger', 'enter'])('a player who goes on pressing with %s after the last bun eats nothing else', async (by) => {
  for (const food of [BUN, SLICED_BREAD]) bag().addItemAmount(food, 2, '');
  await play.open('vBagDialog', { itemId: BUN });
  const button = play.view('vBagDialog').buttonOption1.node.toWorld({ x: 0, y: 0 });
  for (let presses = 0; presses < 8; presses++) await press(play, by === 'finger' ? button : by);
  const left = [BUN, SLICED_BREAD].map((food) => bag().getItemAmount(food));
  expect(left).toEqual([0, 2]);
});

it.each([
  ['hungry', 'full', BUN],
  ['unwell', 'healthy', PLASTER],
] as const)('the bag of a player who is %s opens at an item that helps', async (_, state, helps) => {
  for (const itemId of [PLASTER, BUN, SHIRT]) bag().addItemAmount(itemId, 1, '');
  Object.assign(play.body, { full: 90, healthy: 90, feel: 90, [state]: 30 });
  await play.open('vBagDialog', {});
  expect(Reflect.get(play.view('vBagDialog'), 'selected')).toMatchObject({ itemId: helps });
});

it('a second tap on the task card changes no shelf in the bag that the first tap has opened', async () => {
  const [BUN, SHELF] = [104_001_001, { x: 135, y: 377 }];
  play.game.mgrBag.addItemAmount(BUN, 1, '');
  await play.open('vBagDialog');
  await play.closeAll();
  await play.step(2);
  // The task card lies at this point, and a tap on it opens the bag at the bun.
  await play.tap(SHELF);
  play.game.mgrDirector.openDialog('vBagDialog', { itemId: BUN });
  await play.step(0.65);
  await play.tap(SHELF);
  await play.step(0.5);
  expect(play.shows('vBagDialog/吃掉')).toBe(true);
});

it('the other items stay in their places when one is eaten up', async () => {
  for (const food of [BUN, SLICED_BREAD]) bag().addItemAmount(food, 1, '');
  const { mgrNewItem } = play.game;
  for (const food of [BUN, SLICED_BREAD]) mgrNewItem.clickNewItemInBag(food);
  await play.open('vBagDialog', { itemId: BUN });
  const cells = () => (Reflect.get(play.view('vBagDialog'), 'cells') as ({ itemId: number } | null)[]).map((cell) => cell?.itemId ?? 0);
  const before = cells();
  await play.tap('buttonOption1');
  await play.step(0.3);
  expect(cells()).toEqual(before.map((id) => (id === BUN ? 0 : id)));
});

it('an item that the player never had is marked as new until they have seen it', async () => {
  const marked: boolean[] = [];
  for (let bought = 0; bought < 2; bought++) {
    bag().addItemAmount(SLICED_BREAD, 1, '');
    await play.open('vBagDialog', {});
    marked.push(play.texts().includes('新'));
    await play.closeAll();
  }
  expect(marked).toEqual([true, false]);
});

it('items are no longer new once their shelf was opened, and coins are never marked', async () => {
  const { mgrNewItem } = play.game;
  for (const itemId of [GOLD, SLICED_BREAD, GARLAND]) bag().addItemAmount(itemId, 1, '');
  await play.open('vBagDialog', {});
  for (const shelf of ['食药', '礼物']) await play.tap(`vBagDialog/${shelf}`);
  play.closeAll();
  expect([GOLD, SLICED_BREAD, GARLAND].filter(mgrNewItem.isNewItme)).toEqual([]);
  bag().addItemAmount(GOLD, 1, '');
  await play.open('vBagDialog', {});
  expect(play.texts()).not.toContain('新');
  play.closeAll();
});

it('opens at the newest item, marks the other shelves with new ones, and closes when the player mounts a bicycle', async () => {
  const { ITEM_ID_BICYCLE: BICYCLE } = ItemConst;
  for (const itemId of [GARLAND, BICYCLE]) bag().addItemAmount(itemId, 1, '');
  await play.open('vBagDialog', {});
  const name = play.table('item_template_db')[BICYCLE]!.name;
  // One mark on the bicycle, one on the shelf with the garland.
  expect([play.view('vBagDialog').labelName.string, play.texts().filter((text) => text === '新')]).toEqual([name, ['新', '新']]);
  await play.tap('vBagDialog/骑上');
  await play.step(0.5);
  expect([play.dialogs(), play.game.mgrGame.getCurVehicleId()]).toEqual([[], BICYCLE]);
  play.game.mgrGame.setVehicleId(0);
  for (const itemId of [GARLAND, BICYCLE]) bag().addItemAmount(itemId, -1, '');
});

it('opens a package once, and shows its contents', async () => {
  const gold = bag().getItemAmount(GOLD);
  bag().addItemAmount(PACKAGE, 1, '');
  await play.open('vBagDialog', { typeId: GIFTS });
  await play.tap('buttonOption1');
  expect({ packages: bag().getItemAmount(PACKAGE), gold: bag().getItemAmount(GOLD), buns: bag().getItemAmount(BUN) }).toEqual({
    packages: 0,
    gold: gold + 20,
    buns: 2,
  });
  await play.step(1);
  await play.tap('vGetItem10Dialog/buttonSure');
  expect(play.dialogs()).toEqual(['vBagDialog']);
});

it("the supermarket's gift box contains fresh food", async () => {
  const GIFT = 112000004;
  bag().addItemAmount(GIFT, 1, '');
  await play.open('vBagDialog', { typeId: GIFTS });
  await play.tap('buttonOption1');
  const today = play.game.mgrGameTimer.getCurDayIndex();
  expect([bag().getItemAmount(GIFT), bag().getItems(SLICED_BREAD)]).toMatchObject([
    0,
    [{ amount: 2, param: { price: 1, dateOfManufacture: today, quatilyGuaranteeDuration: 4 } }],
  ]);
  await play.tap('vGotItemDialog/buttonSure');
  await play.step(0.5);
  expect(play.dialogs()).toEqual(['vBagDialog']);
});

it.each([
  { boxes: 9, bFits: true, opened: 0, says: '铁盒数量不足10个!' },
  { boxes: 12, bFits: false, opened: 0, says: '持有的宝物数量已达上限,去出售或者拍卖一部分吧!' },
  { boxes: 12, bFits: true, opened: 10, says: '' },
])('opens $opened of $boxes iron boxes', async ({ boxes, bFits, opened, says }) => {
  const { mgrQuickPocket, mgrSalvage } = play.game;
  const openIronBox = vi.fn(() => 7);
  Object.assign(mgrSalvage, { isCanOpenIronBox: () => bFits, openIronBox });
  bag().addItemAmount(IRON_BOX, boxes, '');
  const before = play.tips.length;
  mgrQuickPocket.itemUses.find(({ name }) => name({} as never) === '开十个')!.use({ itemId: IRON_BOX, amount: boxes });
  await play.settle();
  expect([openIronBox.mock.calls.length, play.tips.slice(before).join('')]).toEqual([opened, says]);
});

it('shows a rebuilt car and a new one as different items', async () => {
  const CAR = 10000851;
  const [TOOLS, ENGINE] = [3, 5];
  Object.assign(play.game.mgrGameRole.allCfg!, { car_part_db: { [ENGINE]: { id: ENGINE, bagDesc: '加速更快' } } });
  bag().addItemAmount(CAR, 2, '');
  play.game.mgrItems.setItemParamValue(CAR, undefined, ['carModifyInfo', 'uuid'], [{ slots: { 1: { partId: ENGINE }, 2: { partId: 0 } } }, 0]);
  await play.open('vBagDialog', { typeId: TOOLS });
  expect(play.texts()).toContain('星火小轿(改)');
  expect(play.texts().join()).toContain('改装后已获得如下效果：1:加速更快');
  await play.tap({ x: 311, y: 390 });
  expect(play.texts()).toContain('星火小轿');
});

it('a player who faints from strong liquor wakes up again', async () => {
  const LIQUOR = 104001711;
  bag().addItemAmount(LIQUOR, 1, '');
  await play.open('vBagDialog', {});
  play.machine.force(...Array<number>(200).fill(0.1));
  await play.tap('buttonOption1');
  await play.appears('vBlackScreenDialog', 2);
  await play.live({ seconds: 4 });
  expect(play.dialogs()).toEqual(['vBagDialog']);
});

it('the pocket holds five items', async () => {
  for (let i = 0; i < 6; i++) bag().addItemAmount(BUN + i, 1, '');
  await play.open('vBagDialog', { itemId: BUN });
  await play.tap('buttonEnterQuickPocket');
  expect(play.shows('buttonOutQuickPocket')).toBe(true);
  const { mgrQuickPocket } = play.game;
  const put = [0, 1, 2, 3, 4, 5].map((i) => mgrQuickPocket.putInQuickPocket({ itemId: BUN + i, amount: 1 }));
  expect(put).toEqual([false, true, true, true, true, false]);
  await play.tap('buttonMenu2');
  await play.tap('buttonOutQuickPocket');
  expect(mgrQuickPocket.getAllQuickItems().map(({ itemId }) => itemId)).toEqual([BUN + 1, BUN + 2, BUN + 3, BUN + 4]);
});

it('the player can eat from the pocket in the street', async () => {
  bag().addItemAmount(BUN, 1, '');
  play.game.mgrQuickPocket.putInQuickPocket({ itemId: BUN, amount: 1 });
  await play.settle();
  await play.tap('vQuickPocketItem/buttonCell');
  await play.tap('vQuickPocketItem/buttonUse');
  expect([bag().getItemAmount(BUN), play.shows('vQuickPocketItem/buttonUse')]).toEqual([0, false]);
});

it('the same button puts a shirt on and takes it off', async () => {
  bag().addItemAmount(SHIRT, 1, '');
  await play.open('vBagDialog', { typeId: CLOTHES });
  await play.tap('buttonOption1');
  expect([play.game.mgrGame.getCurClothId(), play.texts().includes('脱下')]).toEqual([SHIRT, true]);
  await play.tap('buttonOption1');
  expect([play.game.mgrGame.getCurClothId(), bag().getItemAmount(SHIRT)]).toEqual([0, 1]);
});

it('a bag that is opened to choose a gift offers only gifts', async () => {
  const given: number[] = [];
  for (const id of [BUN, GARLAND]) bag().addItemAmount(id, 1, '');
  await play.open('vBagDialog', { bYear2024Give: true, fOnClick: (id: number) => given.push(id) });
  await play.tap('buttonOption1');
  await play.step(0.5);
  expect([given, play.dialogs()]).toEqual([[GARLAND], []]);
});

it.each([
  { mode: 'bChangeDigTool', digging: 'mgrDigTreasure' },
  { mode: 'bChangeDigOreTool', digging: 'mgrPeachGarden' },
] as const)('the bag changes the hoe for $digging', async ({ mode, digging }) => {
  bag().addItemAmount(HOE, 1, '');
  const taken: number[] = [];
  Object.assign(play.game[digging], { getAllHoe: () => [HOE], changeDigToolId: (id: number) => taken.push(id) });
  await play.open('vBagDialog', { [mode]: true });
  expect(play.texts()).toContain('更换');
  await play.tap('buttonOption1');
  await play.step(0.5);
  expect([taken, play.dialogs()]).toEqual([[HOE], []]);
});

it('scrolls smoothly through a thousand different items', async () => {
  const rows = play.table('item_template_db');
  const buns = Array.from({ length: 1_000 }, (_, i) => ({ ...rows[BUN], id: 104_900_001 + i }));
  play.game.mgrGameRole.allCfg!.item_template_db = { ...rows, ...Object.fromEntries(buns.map((bun) => [bun.id, bun])) };
  for (const { id } of buns) bag().addItemAmount(id, 1, '', true);
  await play.open('vBagDialog', {});
  const costs: number[] = [];
  for (let i = 0; i < 6; i++) {
    const begun = workTime();
    await play.drag('nodeItems', { x: 0, y: 40 }, 0.2);
    costs.push((workTime() - begun) / 12);
  }
  expect(Math.min(...costs), 'ms for a frame, of the smoothest stretch: others may clear up behind earlier tests').toBeLessThan(8);
});

it.each([
  { flowers: 8, garlands: 0, says: '数量不足，无法合成' },
  { flowers: 9, garlands: 1, says: '花环' },
])('makes $garlands garlands of $flowers flowers', async ({ flowers, garlands, says }) => {
  bag().addItemAmount(FLOWER, flowers, '');
  const [option] = play.game.mgrQuickPocket.getOptionsNormal({ itemId: FLOWER, amount: 1 });
  option!.callback();
  await play.settle();
  expect([bag().getItemAmount(GARLAND), bag().getItemAmount(FLOWER)]).toEqual([garlands, garlands ? 0 : flowers]);
  expect(play.texts().join()).toContain(says);
});

it.each([
  { food: 104001303, amount: 1, says: '买点吃的' },
  { food: 104001001, amount: 1, says: '买点吃的' },
  { food: 104001001, amount: 3, says: '先吃包里的馒头' },
])('a hungry player with $amount of $food is told: $says', async ({ food, amount, says }) => {
  const { mgrBag, mgrTask } = play.game;
  for (const id of Object.keys(play.table('food_db')).map(Number)) mgrBag.addItemAmount(id, -mgrBag.getItemAmount(id), '');
  mgrBag.addItemAmount(food, amount, '');
  expect(mgrTask.tellProgress('%food')).toBe(says);
});

it('a step about hunger says whether the food in the bag is enough', () => {
  const [HUNGRY, MANTOU] = [1053, 104001001];
  const { mgrBag, mgrTask, mgrPlot } = play.game;
  for (const id of Object.keys(play.table('food_db')).map(Number)) mgrBag.addItemAmount(id, -mgrBag.getItemAmount(id), '');
  mgrPlot.unlockNewTaskId(HUNGRY);
  mgrTask.commitData('MSG_PLAYER_STATE', 56, '2');
  mgrBag.addItemAmount(MANTOU, 2, '');
  const told = [mgrTask.tellStep(HUNGRY)];
  mgrBag.addItemAmount(MANTOU, 1, '');
  expect([...told, mgrTask.tellStep(HUNGRY)]).toEqual([
    expect.stringContaining('先吃包里的馒头，再买点，饱腹56/'),
    expect.stringContaining('先吃包里的馒头，饱腹56/'),
  ]);
  const { mgrGame, mgrGameTimer } = play.game;
  const { x, y } = mgrGame.getWayTo('BuildingSeaStation')!;
  play.world.transmitToPos(x, y - 20);
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex(), 20.9 * 3600);
  const late = [mgrPlot.whyTaskWaits(HUNGRY)];
  mgrBag.addItemAmount(MANTOU, -3, '');
  expect([...late, mgrPlot.whyTaskWaits(HUNGRY)], 'the way to a meal is no way when it is with him').toEqual([undefined, '今天赶不到了，明天再去']);
});

it('messages about a plaster speak neither of eating nor of a full player', async () => {
  const PLASTER = 104001802;
  bag().addItemAmount(PLASTER, 1, '');
  Object.assign(play.body, { full: 20, healthy: 100 });
  await play.open('vBagDialog', { itemId: PLASTER });
  await play.tap('vBagDialog/贴上');
  await play.tap('vPromptDialog/还是用');
  expect(play.texts()).toContain('贴完了');
  play.closeAll();
});

it('a full player is asked before food is wasted', async () => {
  bag().addItemAmount(BUN, 1, '');
  const [use] = play.game.mgrQuickPocket.getOptionsNormal({ itemId: BUN, amount: 1 }).slice(-1);
  for (const [answer, left] of [
    ['留着', 1],
    ['还是吃', 0],
  ] as const) {
    Object.assign(play.body, { full: 100, feel: 100, healthy: 100 });
    use!.callback();
    await play.settle();
    await play.tap(`vPromptDialog/${answer}`);
    expect(bag().getItemAmount(BUN), answer).toBe(left);
  }
});

it.each([
  { title: '买多了', food: '肉包', amount: 3, asks: '这是给老七的。' },
  { title: '端上别人的桌', food: '鸡蛋饼', amount: 1, asks: '这是给一锅永兴的。' },
])("food promised to somebody isn't suggested as a meal, and the player is asked before eating it: $title", async ({ title, food, amount, asks }) => {
  const { mgrBag, mgrItems, mgrPlot } = play.game;
  const itemId = Object.values(play.table('item_template_db')).find(({ name }) => name === food)!.id;
  for (const id of Object.keys(play.table('food_db')).map(Number)) mgrBag.addItemAmount(id, -mgrBag.getItemAmount(id), '');
  mgrPlot.unlockNewTaskId(Object.values(play.table('plot_main_task_db')).find((row) => row.title === title)!.id);
  mgrBag.addItemAmount(itemId, amount + 1, '');
  play.body.full = 10;
  const eat = () => play.game.mgrQuickPocket.getOptionsNormal({ itemId, amount: 1 }).at(-1)!.callback();
  const led = [mgrItems.findMeal()];
  eat();
  led.push(mgrItems.findMeal());
  eat();
  await play.settle();
  expect([led, play.texts().includes(asks), mgrBag.getItemAmount(itemId)]).toEqual([[itemId, 0], true, amount]);
});
