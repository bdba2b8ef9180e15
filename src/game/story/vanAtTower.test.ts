import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('two children wait beside the van under the clock while a step needs them, and leave with it', async () => {
  const [HAIRPIN, FARE] = [206_207_080, 206_207_090];
  const play = await newGame({ slot: 2, day: 70, hour: 9 });
  const { mgrPlot, mgrTask } = play.game;
  const there = async () => {
    await play.live({ seconds: 2 });
    return ['VanDriver', 'resident_boy', 'resident_girl'].filter((who) => play.world.node.children.some(({ name }) => name === who));
  };
  const end = (taskId: number) => mgrTask.finishBaseTask(play.table('plot_main_task_db')[taskId]!.baseTaskId!);
  mgrPlot.unlockNewTaskId(HAIRPIN);
  const first = await there();
  end(HAIRPIN);
  mgrPlot.unlockNewTaskId(FARE);
  const then = await there();
  end(FARE);
  expect([first, then, await there()]).toEqual([['VanDriver'], ['VanDriver', 'resident_boy', 'resident_girl'], []]);
});
