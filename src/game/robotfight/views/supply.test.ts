/*
 * Checks that two quick taps on the refresh button of the food dialog are paid once.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const COIN = 133_000_001;

it('two quick taps replace a food order once, and a later tap replaces the next one', async () => {
  const play = await newGame({ slot: 1, day: 60, hour: 9 });
  await play.closeAll();
  const { mgrHappyFight, mgrBag } = play.game;
  mgrHappyFight.receiveRobot(1);
  mgrBag.addItemAmount(COIN, 100, '');
  await play.open('vHappyFightSupplyDialog');
  await play.step(1);
  const had = mgrBag.getItemAmount(COIN);
  const { at } = play.inReach().find(({ name }) => name === 'vHappyFightSupply/buttonRefresh')!;
  await play.tap(at);
  await play.tap(at);
  // Read before the next step, when only the two quick taps have happened: 5 coins. The later tap
  // brings the sum to 10, since both amounts are counted from had.
  const paid = [had - mgrBag.getItemAmount(COIN)];
  await play.step(1);
  await play.tap(at);
  expect([...paid, had - mgrBag.getItemAmount(COIN)]).toEqual([5, 10]);
});
