import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { press } from '../../../test/press';

const BUN = 104001002;
/** Numbers of counters. */
const [BUNS, BICYCLES] = [1, 17] as const;
let play: Play;

beforeAll(async () => {
  play = await newGame();
});
/** Opens the bun cart on the first day, with this much money. */
const atTheCart = async (gold: number): Promise<void> => {
  await play.scene('town');
  play.gold += gold;
  await play.open('vGeneralShopDialog', { type: 1 });
};
const held = () => ({ gold: play.gold, buns: play.game.mgrBag.getItemAmount(BUN), full: play.body.full });

beforeEach(() => play.closeAll());

it('the player eats a paid bun at once, or takes it along', async () => {
  await atTheCart(5);
  const { full } = held();
  await play.tap('buttonBuy');
  expect(held()).toEqual({ gold: 3, buns: 0, full: full + 7 });
  await play.tap('buttonPack');
  expect(held()).toEqual({ gold: 1, buns: 1, full: full + 7 });
  expect(play.texts()).toContain('包里有 1');
  play.gold += 4;
  play.body.full = 100;
  const before = held();
  await play.tap('buttonBuy');
  await play.tap('vPromptDialog/先不吃');
  expect(held(), 'asks whoever is full').toEqual(before);
});

it('a player who cannot pay gets nothing', async () => {
  await atTheCart(1.9);
  const before = held();
  await play.tap('buttonBuy');
  await play.tap('buttonPack');
  expect(held()).toEqual(before);
  expect(play.tips).toContain('[金钱]不足');
});

it.each(['finger', 'enter'])('two quick presses of %s buy one bicycle, and two buns', async (by) => {
  const buyTwice = async (type: number, price: number) => {
    play.closeAll();
    play.gold = 1000;
    await play.open('vGeneralShopDialog', { type });
    play.body.full = 10;
    await play.step(1);
    const { at } = play.inReach().find(({ name }) => name.endsWith('buttonBuy'))!;
    for (const _press of [1, 2]) await press(play, by === 'finger' ? at : by);
    await play.step(1);
    return (1000 - play.gold) / price;
  };
  await play.scene('town');
  expect([await buyTwice(BICYCLES, 180), await buyTwice(BUNS, 2)]).toEqual([1, 2]);
  await play.tap('buttonBuy');
  expect(play.gold).toBe(994);
});

it('the words of a keeper who gives something away fit on the screen', async () => {
  const treats = Object.values(play.table('npc_shop_db')).flatMap(({ treat, type }) => (treat ? [{ type, says: treat[1] }] : []));
  expect(treats).not.toEqual([]);
  for (const { type, says } of treats) {
    play.closeAll();
    await play.open('vGeneralShopDialog', { type });
    const { keeper } = play.view('vGeneralShopDialog');
    keeper.say(says);
    await play.step(0.5);
    const { y, height } = keeper.bubble.worldBounds;
    expect(y + height, says).toBeLessThan(576);
  }
});

it('the torn bun is free after a video, and its button says when the next one has to wait', async () => {
  await atTheCart(0);
  const { gold, full } = held();
  const isMarked = () => play.shows('vGeneralShopItem/adtag');
  const marked = [isMarked()];
  await play.tap('破皮的，送你');
  await play.live({ seconds: 2 });
  const after = held();
  marked.push(isMarked());
  await play.tap('菜包');
  await play.tap('肉包');
  await play.tap('过会儿再来');
  expect({ given: after, later: held(), tip: play.tips.at(-1) }).toEqual({
    given: { gold, buns: 0, full: full + 7 },
    later: after,
    tip: '冷却中,请稍后再试',
  });
  play.machine.pass(600_000);
  await play.step(0.1);
  expect([play.shows('破皮的，送你'), ...marked, isMarked()]).toEqual([true, true, false, true]);
});

it('the torn bun is given even if the player looks at another good meanwhile', async () => {
  await atTheCart(0);
  play.machine.pass(600_000);
  await play.step(0.1);
  const { full } = held();
  await play.tap('肉包');
  const { mgrAd } = play.game;
  const { good } = play.view('vGeneralShopDialog') as unknown as { good: { id: number; adEventId: string } };
  mgrAd.triggerAdEvent(good.adEventId, { goodId: good.id }, true);
  play.view('vGeneralShopDialog').showGood(Object.values(play.table('npc_shop_db')).find(({ type, treat }) => type === 1 && !treat)!);
  await play.live({ seconds: 2 });
  expect(held().full).toBe(full + 7);
});

it('a good that a task asks for is chosen and visible at once, even on the lowest shelf', async () => {
  const [ACCORDION_WISH, BOOKSHOP] = [206_004_270, 24];
  await play.scene('town');
  play.game.mgrPlot.unlockNewTaskId(ACCORDION_WISH);
  await play.open('vGeneralShopDialog', { type: BOOKSHOP });
  // The name stands once on the shelf, and once beside it for the chosen good.
  expect(play.texts().filter((text) => text === '六排手风琴')).toHaveLength(2);
});

it('two quick taps buy only one bicycle, but two roses', async () => {
  const [BICYCLES, FLOWERS] = [17, 15];
  const buyTwice = async (type: number) => {
    await play.open('vGeneralShopDialog', { type });
    await play.live({ seconds: 1 });
    const before = play.gold;
    const { at } = play.inReach().find(({ name }) => name.endsWith('buttonBuy'))!;
    await play.tap(at);
    await play.tap(at);
    const { good } = play.view('vGeneralShopDialog') as unknown as { good: { price: number } };
    play.closeAll();
    return (before - play.gold) / good.price;
  };
  await play.scene('town');
  play.gold = 9000;
  expect([await buyTwice(BICYCLES), await buyTwice(FLOWERS)]).toEqual([1, 2]);
});

it('a player gets only one bath a day', async () => {
  await play.scene('town');
  play.gold += 100;
  const { mgrGameTimer } = play.game;
  await play.open('vGeneralShopDialog', { type: 14 });
  const bathe = async () => {
    await play.tap('泡一池热水');
    await play.tap('buttonBuy');
    return Math.round(play.gold);
  };
  const before = play.gold;
  expect([before - (await bathe()), before - (await bathe())]).toEqual([10, 10]);
  expect(play.tips).toContain('今天泡过了，再泡就能下锅了。');
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 9 * 3600);
  expect(before - (await bathe())).toBe(20);
});

it.each([
  ['BuildingMilkTea', '点一杯', '奶茶铺'],
  ['BuildingPastry', '挑块点心', '糕点铺'],
  ['BuildingBookshop', '旧书和观星镜', '书店'],
  ['BuildingStationery', '看看文具', '文具店'],
  ['BuildingFlowerShop', '挑枝花', '花店'],
  ['BuildingJewelryShop', '看看柜台', '金豆子首饰'],
])('a tap on the sign of %s leads to its counter', async (door, offer, title) => {
  const { mgrGame, mgrDirector } = play.game;
  mgrGame.setRolePos(mgrGame.pathPointDatas[1]![door]!);
  mgrDirector.enterScene('vGameScene');
  await play.settle();
  await play.step(2);
  await play.tap(title);
  await play.appears('vStoryDialog');
  await play.step(3);
  await play.tap(offer);
  await play.appears('vGeneralShopDialog');
  expect(play.texts()).toContain(title);
});
