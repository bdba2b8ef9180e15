import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const RECEIPT = 112005020;
const [TALK, COAT] = [212009110, 212009120];

it('the sister is invited to 新衣裳 and buys a coat for 小满 there', async () => {
  const play = await newGame({ slot: 2, day: 38, hour: 9, gold: 300 });
  const { mgrPlot, mgrBag } = play.game;
  const somebody = new Townsman(onNoScreen(play));
  mgrPlot.unlockNewTaskId(TALK);
  await play.step(1);
  play.closeAll();
  await somebody.ask('Buildingclothes', '你也来看衣服？');
  await somebody.readStory();
  await play.step(1);
  expect(mgrPlot.isTaskFinished(TALK)).toBe(true);
  mgrPlot.obtainTaskReward(TALK);
  play.closeAll();
  await somebody.ask('Buildingclothes', '给小满买棉袄[180块]');
  await play.step(1);
  expect({ receipt: mgrBag.getItemAmount(RECEIPT), gold: play.gold, taskDone: mgrPlot.isTaskFinished(COAT) }).toEqual({
    receipt: 1,
    gold: 150,
    taskDone: true,
  });
});
