import { expect, it } from 'vitest';
import { envelope } from '#content/tables/envelope/envelope.story';
import { newGame } from '@/headless';
import { waitForInvitation } from '../../../test/hearInvitation';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const FIRST = 206_206_010;
const CLOCK = 'BuildingZhongLou';

it('the story of the envelope has one step a day, the last one on day 99', { timeout: 60_000 }, async () => {
  const play = await newGame({ slot: 2, day: 84, hour: 9 });
  const { mgrPlot, mgrTask, mgrGameTimer } = play.game;
  await waitForInvitation(play, '你最喜欢哪儿');
  await play.tap('现在就去');
  const { x, y } = play.game.mgrGame.getPathPointData(CLOCK)!;
  play.world.role!.setPosition(x + 60, y - 20);
  const somebody = new Townsman(onNoScreen(play));
  await somebody.ask(CLOCK, '挂高一点？');
  await somebody.readStory();
  mgrPlot.obtainTaskReward(FIRST);
  const days: number[] = [];
  for (let day = mgrGameTimer.getCurDayIndex(); day < 101; day++) {
    mgrGameTimer.setDayAndTime(day, 10 * 3600);
    await play.live({ seconds: 3 });
    await play.closeAll();
    const step = mgrPlot.getSeriesExecutingTaskId(FIRST);
    if (step === 0 || !mgrPlot.isTaskExecuting(step)) continue;
    const { exeMsg, param, exeValue } = envelope.base[envelope.plot.findIndex(({ id }) => id === step)]!;
    mgrTask.commitData(exeMsg, exeValue, String(param));
    mgrPlot.obtainTaskReward(step);
    days.push(day);
  }
  expect({ slips: days.length, firstDay: days[0], lastDay: days.at(-1) }).toEqual({ slips: 14, firstDay: 86, lastDay: 99 });
});
