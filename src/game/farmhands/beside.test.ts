import { expect, it } from 'vitest';
import { newGame } from '@/headless';

/** Returns how often workers till, sow, fertilise, water or spray a bed in three hours. `bBeside`: the player watches them. */
async function deedsOf(bBeside: boolean): Promise<number> {
  const play = await newGame({ slot: 2, day: 10, hour: 9, gold: 5000 });
  await play.scene('farmhands');
  const { mgrGameTimer, mgrTask } = play.game;
  let deeds = 0;
  const commit = mgrTask.commitData.bind(mgrTask);
  mgrTask.commitData = (event, ...more) => {
    if (/HOEING|SEEDING|FARM_(FEED|WATER|DISINSECTION)/.test(event)) deeds += 1;
    return commit(event, ...more);
  };
  if (bBeside) await play.live({ seconds: 180 });
  else mgrGameTimer.trySkipTime(3 * 3600);
  mgrTask.commitData = commit;
  return deeds;
}

it('workers get about as much done while the player is away as while the player watches', async () => {
  const [beside, away] = [await deedsOf(true), await deedsOf(false)];
  expect(beside).toBeGreaterThan(24);
  expect(away / beside).toBeGreaterThan(0.65);
  expect(away / beside).toBeLessThan(1.4);
});
