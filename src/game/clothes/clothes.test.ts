import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const [SHIRT, APRON] = [104005001, 104005009];

let play: Play;
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);
const begin = mornings({ slot: 1, day: 5, hour: 9, gold: 40 });
beforeEach(async () => {
  play = await begin();
  await play.open('vClothDialog');
});

it('the shop sells each item once, even to a player who spends their last 元 on it', async () => {
  await play.tap('vClothDialog/白T恤');
  await play.tap('收下');
  await play.step(1);
  expect([held(SHIRT), play.gold]).toEqual([1, 0]);
  await play.tap('vClothDialog/白T恤');
  await play.tap('vClothDialog/海魂衫');
  expect({ shirt: held(SHIRT), gold: play.gold, tips: play.tips }).toEqual({ shirt: 1, gold: 0, tips: ['金钱不足!'] });
});

it("the shop doesn't sell an item that the player already has in the warehouse", async () => {
  play.game.mgrBag.addItemAmount(SHIRT, 1, '');
  play.game.mgrWarehouse2.moveItemFromBagTowarehouse(SHIRT, 1);
  await play.tap('vClothDialog/白T恤');
  await play.step(1);
  expect([held(SHIRT), play.gold]).toEqual([0, 40]);
});

it('an expensive thing is tried on at the first tap and bought at the second', async () => {
  play.gold = 200;
  await play.drag('vClothDialog/连帽衫', { x: 0, y: 260 }, 0.5);
  await play.step(1);
  await play.tap('vClothDialog/牛仔外套');
  await play.step(1);
  expect([play.gold, play.dialogs()]).toEqual([200, ['vClothDialog']]);
  await play.tap('vClothDialog/牛仔外套');
  await play.step(1);
  expect(play.gold).toBe(90);
  await play.tap('收下');
});

it('a double tap buys nothing expensive', async () => {
  play.gold = 200;
  play.changeRow('role_cloth_db', SHIRT, { price: 200 });
  const { at } = play.inReach().find(({ name }) => name.endsWith('buttonItem'))!;
  for (const _tap of [1, 2]) await play.tap(at);
  await play.step(1);
  expect([play.gold, play.dialogs()]).toEqual([200, ['vClothDialog']]);
});

it("a second quick tap on an answer doesn't buy the item behind the dialog", async () => {
  play.gold = 300;
  const { mgrDirector } = play.game;
  mgrDirector.openDialog('vPromptDialog', { title: '先想想', content: '今晚要还300块', btnTexts: ['先留着', '买下'], callbacks: [] });
  await play.step(1);
  const { at } = play.inReach().find(({ name }) => name.endsWith('button1'))!;
  for (const _tap of [1, 2]) await play.tap(at);
  await play.step(1);
  expect([play.gold, play.dialogs()]).toEqual([300, ['vClothDialog']]);
  await play.tap('vClothDialog/白T恤');
  expect(play.gold, 'and the next thing that he taps he means').toBeLessThan(300);
});

it('a video pays for one item, and only once', async () => {
  await play.drag('vClothDialog/连帽衫', { x: 0, y: 260 }, 0.5);
  await play.step(1);
  await play.tap('vClothDialog/花边围裙');
  await play.live({ seconds: 2 });
  expect([held(APRON), play.gold]).toEqual([1, 40]);
  await play.tap('收下');
});

it('an item that a step asks for is in view when the shop opens', async () => {
  const COAT = 206_004_250;
  play.closeAll();
  play.game.mgrPlot.unlockNewTaskId(COAT);
  await play.open('vClothDialog');
  await play.tap('vClothDialog/金丝大衣');
  expect(play.tips).toEqual(['金钱不足!']);
});
