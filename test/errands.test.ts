/*
 * Starts a series of tasks in a rich life and lets a diligent dweller follow the task card day by
 * day. The series must end within the given number of days, and the dweller's diary must stay free
 * of trouble.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { Dweller, tempers } from './Dweller';

/** Stories that begin with an invitation, and that this player can finish by tapping. */
it.each([
  { what: 'the evening school', first: 234_010_010, slot: 1, day: 19, days: 7 },
  { what: 'the museum', first: 227_003_010, slot: 1, day: 65, days: 4 },
  { what: 'old things', first: 227_020_010, slot: 1, day: 74, days: 3 },
  { what: 'stones', first: 227_001_010, slot: 1, day: 78, days: 8 },
  { what: 'the last sandbag', first: 19_020_750, slot: 1, day: 95, days: 1 },
  { what: 'the slips in the envelope', first: 206_206_010, slot: 2, day: 84, days: 16 },
] as const)('a player who follows the task card comes to the end of $what', { timeout: 120_000 }, async ({ first, slot, day, days }) => {
  const play = await newGame({ slot, day, hour: 9, gold: 5000, fps: 20 });
  const { mgrPlot } = play.game;
  // The method is bound before it is replaced below. Calling it through the manager later would
  // make the filter call itself without end.
  const cards = mgrPlot.getAllNeedShowTaskIds.bind(mgrPlot);
  const step = () => mgrPlot.getSeriesExecutingTaskId(first);
  // Hides all other tasks, and prevents other invitations.
  Object.assign(mgrPlot, {
    isSeriesTaskCanStart: () => false,
    // The current step is asked for at each call, so the card moves along with the series.
    getAllNeedShowTaskIds: () => cards().filter(({ curTaskId }) => curTaskId === step()),
  });
  play.closeAll();
  mgrPlot.unlockNewTaskId(first);
  const one = new Dweller(play, slot, { ...tempers.diligent, steps: 8 });
  // The loop stops early when the step becomes 0, which is how a finished series shows itself.
  for (let lived = 0; step() && lived < days; lived++) await one.liveDay();
  expect([step(), one.diary.flatMap(({ trusted, trouble }) => [...trusted, ...trouble])]).toEqual([0, []]);
});
