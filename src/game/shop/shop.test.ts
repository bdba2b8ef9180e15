import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const BUN = 104001002;
/** Counters. */
const [BUNS, BICYCLES] = [1, 17] as const;
let play: Play;

beforeAll(async () => {
  play = await newGame();
});
/** Opens the bun cart on the first day, with so much money. */
const atTheCart = async (gold: number): Promise<void> => {
  await play.scene('town');
  play.gold += gold;
  await play.open('vGeneralShopDialog', { type: 1 });
};
const held = () => ({ gold: play.gold, buns: play.game.mgrBag.getItemAmount(BUN), full: play.body.full });

beforeEach(() => play.closeAll());

it('feeds a player who pays, and packs what he asks for', async () => {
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

it('gives nothing to a player who cannot pay', async () => {
  await atTheCart(1.9);
  const before = held();
  await play.tap('buttonBuy');
  await play.tap('buttonPack');
  expect(held()).toEqual(before);
  expect(play.tips).toContain('[金钱]不足');
});

it('a finger that taps twice buys one bicycle, and two buns', async () => {
  const buyTwice = async (type: number, price: number) => {
    play.closeAll();
    play.gold = 1000;
    await play.open('vGeneralShopDialog', { type });
    play.body.full = 10;
    await play.step(1);
    const { at } = play.inReach().find(({ name }) => name.endsWith('buttonBuy'))!;
    for (const _tap of [1, 2]) await play.tap(at);
    await play.step(1);
    return (1000 - play.gold) / price;
  };
  await play.scene('town');
  expect([await buyTwice(BICYCLES, 180), await buyTwice(BUNS, 2)]).toEqual([1, 2]);
  await play.tap('buttonBuy');
  expect(play.gold).toBe(994);
});

it('what a keeper says to his treat stays on the screen', async () => {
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

it('gives the torn bun for a video, once in a while, and says so until the next one comes', async () => {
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

it('gives the torn bun also to whoever looks at something else meanwhile', async () => {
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

it('shows a player what he was sent for at once, where it stands, also on the lowest shelf', async () => {
  const [ACCORDION_WISH, BOOKSHOP] = [206_004_270, 24];
  await play.scene('town');
  play.game.mgrPlot.unlockNewTaskId(ACCORDION_WISH);
  await play.open('vGeneralShopDialog', { type: BOOKSHOP });
  // Once on the shelf, and once beside it as the chosen one.
  expect(play.texts().filter((text) => text === '六排手风琴')).toHaveLength(2);
});

it('a second quick tap buys no second bicycle, but a second rose', async () => {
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

it('gives no player two baths on one day', async () => {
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
])('opens the counter of %s by a tap on its sign', async (door, offer, title) => {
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
