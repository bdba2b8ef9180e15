import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { SteadyWorker } from '../../../test/SteadyWorker';

async function shift(play: Play): Promise<number> {
  await play.open('vMoveBrickGameDialogV2');
  const { gameController } = play.view('vMoveBrickGameDialogV2');
  const worker = new SteadyWorker(gameController);
  const FRAME = 1 / 30;
  for (let time = 0; time < 148; time += FRAME) {
    worker.work(FRAME);
    await play.live({ seconds: FRAME });
  }
  return gameController.earned;
}

// So far from the usual pay may lie what somebody earns on a first try, and what a clever one does.
it.each([
  { title: 1, exp: 0 },
  { title: 5, exp: 1700 },
  { title: 8, exp: 6140 },
  { title: 10, exp: 11_100 },
])('a steady worker of title $title earns what the town pays for his hours', async ({ title, exp }) => {
  const play = await newGame({ slot: 1, day: 3, hour: 8 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  play.game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  play.game.mgrMoveBrick.setCurExp(exp);
  expect(play.game.mgrMoveBrick.level).toBe(title);
  const usual = 2 * play.game.mgrJob.getJobConfig(E_JOB_ID.moveBrick, title)!.baseRewardAmount;
  const earned = await shift(play);
  expect(earned / usual).toBeGreaterThan(0.6);
  expect(earned / usual).toBeLessThan(1.4);
});
