import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

it('舒心 offers the job after the driving test, and her task is done after an hour of driving', async () => {
  const play = await newGame({ slot: 1, day: 29, hour: 9, gold: 200 });
  const { mgrDrivingTest, mgrTask, mgrDiDi } = play.game;
  const somebody = new Townsman(onNoScreen(play));
  mgrDrivingTest.state = 'PASSED';
  await play.appears('vSeriesTaskReceiveDialog/buttonAccept', 30);
  await play.tap('vSeriesTaskReceiveDialog/buttonAccept');
  await play.live({ seconds: 2 });
  await somebody.ask('BuildingCarRent', '哪辆车？');
  await somebody.readStory();
  await play.live({ seconds: 3 });
  expect(play.texts()).toContain('找舒心当司机');
  mgrDiDi.finishTest();
  await play.live({ seconds: 4 });
  expect(play.texts()).toContain('租一辆车，跑满一小时');
  const paid: boolean[] = [];
  for (const hours of [0.6, 0.6]) {
    mgrTask.commitData('MSG_DIDI_WORK_TIME', hours);
    await play.live({ seconds: 4 });
    paid.push(play.shows('领取'));
  }
  expect(paid).toEqual([false, true]);
});
