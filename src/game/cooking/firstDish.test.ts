/*
 * Walks through the cooking errand in a headless game. The first test buys the ingredients, cooks
 * at the hotel and sells the dish, and ends by comparing the gold with what was left after
 * shopping. The second fakes a current task to check how the supermarket reports what the bag
 * still lacks. Both depend on the order of dialogs, so they wait for a dialog before tapping in
 * it.
 */
import { expect, it } from 'vitest';
import { FLOUR } from '#content/goods/groceries';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

/**
 * The keys are also the names on the shop's buttons, so an entry both finds the goods and sets the
 * amount.
 */
const list = { 面粉: 2, 鸡蛋: 3, 香葱: 2 };

it.each([1, 2] as const)('in life %i the player can buy three ingredients on day 2, cook them and sell the dish, with taps alone', async (slot) => {
  const play = await newGame({ slot, day: 2, hour: 9, gold: 20 });
  const somebody = new Townsman(onNoScreen(play));
  await play.step(2);
  play.closeAll();

  await somebody.ask('BuildingSuperMarket', '逛超市');
  await play.appears('vSuperMarketDialog');
  for (const [name, amount] of Object.entries(list)) {
    // Chosen again in each round, because the round before may have left the tab for reduced goods
    // open.
    await somebody.tapWhere('vSuperMarketDialog/厨房');
    // Goods at a reduced price have their own tab.
    if (!play.shows(`vSuperMarketDialog/${name}`)) await play.tap('vSuperMarketDialog/今日特价');
    await play.tap(`vSuperMarketDialog/${name}`);
    await play.appears('vSupermarketSelectAmountDialog');
    await play.step(0.5);
    // Counting starts at 1 because one piece is already selected: three eggs need two taps.
    for (let i = 1; i < amount; i++) await play.tap('vSupermarketSelectAmountDialog/+');
    await play.tap('vSupermarketSelectAmountDialog/买下');
    await play.step(1);
  }
  await play.tap('vSuperMarketDialog/buttonClose');
  const left = play.gold;
  // Less than 8 of the 20 gold may go on ingredients, so the sale for 13 leaves a profit.
  expect(left).toBeGreaterThan(12);

  await somebody.ask('BuildingHotel', '借灶台');
  await play.appears('vCookExplainDialog');
  await play.tap('vCookExplainDialog/buttonRight');
  await play.tap('开火！');
  await play.step(0.5);
  await play.tap('vCookDialog/鸡蛋饼');
  await play.tap('vCookDialog/开火');
  await play.step(1);
  const { track } = play.view('vCookDialog');
  while (!track.isFull) {
    // A zone reaches 30 to either side of its middle. Stopping at 25 leaves the marker some room
    // to move before the tap.
    await play.until('the fire stands under it', () => Math.abs(track.x - track.getCurJudgeItemInfo()!.posX) < 25, 20);
    await play.tap('下锅!');
    await play.step(1);
  }
  await play.appears('vGotItemDialog', 5);
  await play.tap('收下');
  await play.step(2);
  await play.tap('vCookDialog/buttonClose');

  await somebody.ask('BuildingRestaurantChina', '卖自己做的菜');
  await play.tap('vCookSellDialog/鸡蛋饼');
  await play.tap('出 售');
  expect(play.gold).toBeCloseTo(left + 13);
});

it('the shop shows what is missing on the shopping list and suggests that amount', async () => {
  const play = await newGame({ slot: 1, day: 8, hour: 9, gold: 20 });
  const { mgrBag, mgrPlot } = play.game;
  // Replaces the method on this game's manager, so the shop sees the shopping step as current
  // without the story being played.
  mgrPlot.getAllNeedShowTaskIds = () => [{ curTaskId: 210_002_020 }] as ReturnType<typeof mgrPlot.getAllNeedShowTaskIds>;
  mgrBag.addItemAmount(FLOUR, 2, '');
  await play.open('vSuperMarketDialog');
  expect(play.texts()).toContain('单子上还差：鸡蛋3、香葱2');
  // The missing ingredient comes first, with the missing amount preselected.
  if (!play.shows('vSuperMarketDialog/鸡蛋')) await play.tap('vSuperMarketDialog/今日特价');
  await play.tap('vSuperMarketDialog/鸡蛋');
  await play.appears('vSupermarketSelectAmountDialog');
  await play.step(0.5);
  // No tap on + comes first, so the eggs leave the list only if all three were preselected.
  await play.tap('vSupermarketSelectAmountDialog/买下');
  await play.step(1);
  expect(play.texts()).toContain('单子上还差：香葱2');
});
