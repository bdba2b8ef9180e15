/*
 * Plays from the evening of day 70 into the next morning, with the call that buys the house back
 * in between. Money, mood, the evening's summary and the morning's news are checked in the order
 * in which the game shows them.
 */
import { expect, it } from 'vitest';
import { sisterDebts } from '#content/tables/story/sister.story';
import { newGame } from '@/headless';
import { answerCall, readStory } from '../../../test/readStory';
import type { TaskRecord } from '../tasks/taskRecord';

const [PRICE, CALL, KEY] = [24_000, 30_000_540, 106_022_001];

it("buying the parents' house back doesn't count as spending, and the sister gets its key in the morning", async () => {
  const play = await newGame({ slot: 2, day: 70, hour: 9, gold: PRICE });
  const { mgrRentHouse, mgrPlot, mgrTask, mgrGameTimer, mgrHouseBuy, mgrBag, mgrPlayerState, mgrWorkingRoad, mgrNight } = play.game;
  // Leaves just the last debt open.
  for (const { baseTaskId } of sisterDebts.slice(0, -1)) mgrTask.finishBaseTask(baseTaskId);
  mgrGameTimer.getData<TaskRecord>('mgrTask')!.mainTaskPoltId = CALL;
  mgrPlot.unlockNewTaskId(CALL);
  mgrRentHouse.rentHose(1);
  mgrWorkingRoad.enterFutureDream();
  // The price is 24000, so 24300 leaves exactly the 300 that the evening's summary has to name.
  play.gold = PRICE + 300;
  await play.closeAll();
  // 20.9 hours is 20:54, shortly before the call at nine that `tellTonight` announces.
  mgrGameTimer.setDayAndTime(70, 20.9 * 3600);
  for (const state of [1, 2, 3] as const) mgrPlayerState.setStateByType(state, 50);
  expect(mgrNight.tellTonight()).toContain('九点的电话照样响');
  mgrGameTimer.tryEndToday();

  const says = (words: string) => play.texts().some((text) => text.includes(words));
  await answerCall(play);
  await play.until('小满', () => says('炮仗还在耳朵里响'), 30);
  // Read before the story goes on, since the story is what adds the 20.
  const { feel } = play.body;
  await readStory(play);
  expect(play.body.feel).toBe(feel + 20);
  await play.until('the evening', () => says('买回了爸妈的老屋，口袋里有300块'), 30);
  // Has to be checked before the tap below confirms the summary.
  expect(says('花了')).toBe(false);
  await play.tap('vPromptDialog/确定');
  await play.until('what he says in his sleep', () => says('门，墙，屋顶，枣树'), 90);
  await play.until('the morning', () => mgrGameTimer.getCurDayIndex() === 71, 60);
  expect(mgrHouseBuy.tellToday()).toContain('早上老屋的房客交租60块');
  mgrPlot.obtainTaskReward(CALL);
  expect(mgrBag.getItemAmount(KEY)).toBe(1);
});
