import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { carryBricks } from '../../../test/SteadyWorker';
import { FIRST_PAY, TEA_MONEY } from './brickWage';

async function beginAt(exp: number): Promise<Play> {
  const play = await newGame({ slot: 1, day: 3, hour: 8 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  play.game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  play.game.mgrMoveBrick.setCurExp(exp);
  return play;
}

it('a slow beginner earns more than the promised minimum, mostly with ordinary baskets', async () => {
  const SLOW = 2.6;
  const play = await beginAt(0);
  expect(await carryBricks(play, SLOW)).toBeGreaterThan(FIRST_PAY);
  const { finishedOrders } = play.view('vMoveBrickGameDialogV2').gameController;
  // Three bricks pay 3 元 in an ordinary basket, and 6 in a hurried one.
  expect(2 * finishedOrders.filter(({ reward }) => reward > 3).length).toBeLessThan(finishedOrders.length);
});

it.each([0, 120])('a player who is twice as slow still earns the pay shown at the door, with %i experience', async (exp) => {
  const play = await beginAt(exp);
  const [least] = play.game.mgrOptions.hourOfTrade(E_JOB_ID.moveBrick);
  const SLOWEST = 5.2;
  expect(((await carryBricks(play, SLOWEST)) + TEA_MONEY) / 2).toBeGreaterThanOrEqual(least);
});

// Earnings may lie between 60 % and 140 % of the usual pay, because chance decides much in a single shift. On the small site of a newcomer quick
// players earn more.
it.each([
  { title: 1, exp: 0, most: 1.9 },
  { title: 5, exp: 1700 },
  { title: 8, exp: 6140 },
  { title: 10, exp: 11_100 },
])('a steady worker of title $title earns about the usual hourly pay of that title', async ({ title, exp, most = 1.4 }) => {
  const play = await beginAt(exp);
  expect(play.game.mgrMoveBrick.level).toBe(title);
  const usual = 2 * play.game.mgrJob.getJobConfig(E_JOB_ID.moveBrick, title)!.baseRewardAmount;
  const earned = await carryBricks(play);
  expect(earned / usual).toBeGreaterThan(0.6);
  expect(earned / usual).toBeLessThan(most);
});
