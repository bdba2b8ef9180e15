import { beforeEach, expect, it } from 'vitest';
import { PRESENT } from '#content/goods/stones';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';
import type { RawStoneInfor } from './RawStones';

const [POTATO, GREEN, CRACKED] = [727_010_001, 727_012_005, 727_012_012];
/** Places of the first cells of the lists. */
const [FIRST_STONE, FIRST_JADE] = [
  { x: 66, y: 440 },
  { x: 80, y: 386 },
];
let play: Play;
const stones = () => play.game.mgrGambleStones;
/** 2 kg for 286 元. Jade in it is worth 420 元, before colour and crack count. */
const stone = (bJade: boolean): RawStoneInfor => ({
  ...{ stoneId: POTATO, weight: 2, price: 286, bHaveCrack: false, defectIds: [], jadePointIds: [], jadeiteProbability: 50 },
  jadeite: bJade
    ? {
        ...{ stoneId: POTATO, weight: 0.3, typeId: 4, colourId: GREEN, colorEffect: 150, crackId: CRACKED, crackEffect: 80 },
        ...{ bHaveCotton: false, cottonEffect: 0, buyPrice: 0 },
      }
    : null,
});
const cutting = () => play.view('vGambleStoneCutDialog');
const looking = () => play.view('vGambleStoneViewDetailsDialog');

async function cut(bJade: boolean): Promise<void> {
  stones().addStone(stone(bJade));
  await play.open('vGambleStoneCutDialog');
  await play.tap(FIRST_STONE);
  await play.step(0.5);
  await play.tap('vGambleStoneCutDialog/buttonCut');
  await play.appears('vGambleStoneCutResultDialog', 12);
}

const begin = mornings({ slot: 1, day: 78, hour: 10, gold: 1000 });
beforeEach(async () => {
  play = await begin();
});

it('a stone is cut, its bill shown, and the jade sold from the bench', async () => {
  const before = play.game.mgrGameTimer.getTodayTime();
  await cut(true);
  expect(play.tips).toContain('消耗时间10分钟!');
  expect(play.game.mgrGameTimer.getTodayTime() - before).toBeGreaterThanOrEqual(600);
  expect(play.texts()).toEqual(expect.arrayContaining(['冰种', '阳绿', '+210', '-126']));
  await play.tap('buttonSure');
  await play.step(1);
  expect([cutting().labelFinalPrice.string, cutting().buttonToSave.node.active]).toEqual(['504', false]);
  await play.tap('vGambleStoneCutDialog/buttonSell');
  await play.step(0.5);
  expect([play.gold, stones().getAllJade().length]).toEqual([1504, 0]);
  expect([cutting().nodeHalves.children.length, cutting().labelFinalPrice.string], 'what is sold lies there no more').toEqual([0, '???']);
  expect(await play.faults()).toEqual([]);
});

it('a jade that is kept goes into the bag, and leaves the bench with its bill', async () => {
  await cut(true);
  await play.tap('buttonSure');
  await play.step(1);
  await play.tap('vGambleStoneCutDialog/buttonRecevie');
  await play.step(1);
  expect([play.tips.at(-1), stones().getAllJade().length]).toEqual(['冰种收进背包了', 1]);
  expect([cutting().nodeHalves.children.length, cutting().labelFinalPrice.string, cutting().nodeBag.active]).toEqual([0, '???', false]);
});

it('an empty stone is worth nothing, and a video brings back three quarters of its price, once', async () => {
  await cut(false);
  await play.step(0.5);
  expect(play.texts()).toContain('-286');
  await play.tap('buttonSure');
  await play.step(1);
  await play.tap('vGambleStoneCutDialog/buttonToSave');
  await play.step(0.5);
  expect(play.texts().some((text) => text.includes('是否看广告挽回215 块 ? '))).toBe(true);
  await play.tap('挽回');
  await play.until('the gold', () => play.gold === 1215, 60);
  expect(cutting().buttonToSave.node.active).toBe(false);
});

it("the torch finds the point of jade in 葛老爷子's stone before it is cut", async () => {
  play.game.mgrBag.addItemAmount(PRESENT, 1, '');
  await play.open('vGambleStoneCutDialog');
  await play.tap(FIRST_STONE);
  await play.step(0.5);
  const shines = () =>
    cutting()
      .spriteStone.node.getChildByName('skin')!
      .children.some((part) => 'bTrue' in part && part.active);
  expect(shines()).toBe(false);
  // The light falls above the finger.
  for (const x of [90, 110, 130]) await play.drag('buttonTorch', { x, y: -75 }, 0.3);
  await play.step(1);
  expect(shines()).toBe(true);
});

it('a stone stays uncut when everything is closed while the saw runs', async () => {
  stones().addStone(stone(true));
  await play.open('vGambleStoneCutDialog');
  await play.tap(FIRST_STONE);
  await play.step(0.5);
  await play.tap('vGambleStoneCutDialog/buttonCut');
  await play.step(1);
  await play.tap('vGambleStoneCutDialog/buttonBack');
  expect(play.tips.at(-1)).toBe('刀还没停，先看完!');
  await play.closeAll();
  await play.step(5);
  expect([stones().getAllStones().length, stones().getAllJade().length]).toEqual([1, 0]);
});

it('the player can haggle over a mark once, and pays the price that was agreed', async () => {
  stones().tryRefreshShop();
  const entry = stones().getDailySellStoneInfor(0);
  entry.stoneInfor = { ...stone(true), price: 200, bHaveCrack: true };
  entry.defects = stones().generatingDefect(0);
  await play.open('vGambleStoneViewDetailsDialog', { shopIndex: 0 });
  await play.tap('buttonMark');
  await play.until('the answers', () => looking().nodeAnswers.active, 5);
  play.machine.force(0);
  await play.tap('buttonOptain0');
  await play.until('the end', () => entry.defects[0]!.bClick || looking().nodeAnswers.active, 8);
  if (!entry.defects[0]!.bClick) {
    await play.tap('buttonOptain0');
    await play.until('the end', () => entry.defects[0]!.bClick, 8);
  }
  const { price } = entry.stoneInfor;
  expect(price).toBe(200 + entry.defects[0]!.changePrice);
  expect([price < 200, looking().labelCurPrice.string]).toEqual([true, `${price}元`]);
  await play.tap('buttonMark');
  expect(play.tips.at(-1)).toBe('这个瑕疵已经砍过价了');
  await play.tap('vGambleStoneViewDetailsDialog/buttonBuy');
  await play.step(0.5);
  expect([play.gold, stones().getAllStones()[0]!.param.price]).toEqual([1000 - price, price]);
});

it('the player can go from the stone shop to the saw and back, and into the street only from the shop', async () => {
  stones().addStone(stone(true));
  await play.open('vBuyStoneInShopDialog');
  const ways = [play.dialogs()];
  for (const way of ['去切石头', 'buttonBack', 'buttonBack']) {
    await play.tap(way);
    await play.step(1.5);
    ways.push(play.dialogs());
  }
  const halls = ways.flat().filter((view) => /Stone/.test(view));
  expect(halls).toEqual(['vBuyStoneInShopDialog', 'vGambleStoneCutDialog', 'vBuyStoneInShopDialog']);
});

it('jades can be sold one by one, or all at once', async () => {
  for (const _ of [1, 2, 3]) stones().addStone(stone(true));
  for (const { param } of stones().getAllStones()) stones().tryDoCutStone(param.uuid);
  await play.open('vGambleStoneJadeSellDialog');
  const dialog = play.view('vGambleStoneJadeSellDialog');
  await play.tap(FIRST_JADE);
  await play.tap('vGambleStoneJadeSellDialog/buttonSell');
  await play.step(0.2);
  expect([play.gold, dialog.nodeInfo.active]).toEqual([1504, false]);
  await play.tap('批量出售');
  await play.step(0.5);
  await play.tap('都卖');
  await play.step(0.5);
  expect([play.gold, stones().getAllJade().length]).toEqual([2512, 0]);
});

it('with a buff for selling, the counter pays the price that it names, and says what the buff adds', async () => {
  const GOOD_AT_SELLING = 704_002_126;
  stones().addStone(stone(true));
  stones().tryDoCutStone(stones().getAllStones()[0]!.param.uuid);
  play.game.mgrBuff.addBuff(GOOD_AT_SELLING);
  await play.open('vGambleStoneJadeSellDialog');
  await play.tap(FIRST_JADE);
  const before = play.gold;
  const named = Number(play.view('vGambleStoneJadeSellDialog').labelPrice.string);
  expect(play.texts().join()).toMatch(/你今天顺，里头多给了25块/);
  await play.tap('vGambleStoneJadeSellDialog/buttonSell');
  await play.step(0.2);
  expect(Math.round(play.gold - before)).toBe(named);
});
