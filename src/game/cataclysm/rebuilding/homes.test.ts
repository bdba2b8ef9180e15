/*
 * Plays the end of the eighth house's task in a headless game, from the open list through the
 * neighbours' scene to the payment.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { readStory } from '../../../../test/readStory';

it('after the eighth rebuilt house the neighbours stand before their doors once the list is closed, and the reward is paid once', async () => {
  const EIGHT = 216_103_050;
  // Starting without gold lets the last check read the reward straight from the purse; a second
  // payment would show.
  const play = await newGame({ slot: 1, day: 103, hour: 9, gold: 0 });
  const { mgrCataclysm, mgrCataclysm2, mgrPlot, mgrTask } = play.game;
  mgrCataclysm._debugEnterStage(3);
  await play.settle();
  play.closeAll();
  const houses = Object.values(play.table('rebuilding_buildings_db')).slice(2, 10);
  for (const { id, sludgeNum, needSubmitCount } of houses)
    Object.assign(mgrCataclysm2.getRebuildingInfo(id)!, { cleanedSludgeNum: sludgeNum, submitCount: needSubmitCount });
  const { rewardItems = [] } = play.table('plot_main_task_db')[EIGHT]!;
  mgrPlot.unlockNewTaskId(EIGHT);
  await play.open('vCataclysm2RebuildingListDialog');
  mgrTask.commitData('MSG_REBUILT_NUM', houses.length);
  // Time passes with the list still open, to prove that the scene waits for it to close.
  await play.live({ seconds: 5 });
  expect([play.gold, play.dialogs()]).toEqual([0, ['vCataclysm2RebuildingListDialog']]);
  play.closeAll();
  await play.appears('vStoryDialog', 5);
  // Order and further figures don't matter here, but the player and all eight neighbours must be
  // present.
  const { children } = play.view('vStoryDialog').nodePlace.children[0]!;
  expect(children.map(({ name }) => name)).toEqual(expect.arrayContaining([play.game.mgrGameRole.figure, ...houses.map(({ thanks }) => thanks.who)]));
  await readStory(play);
  mgrPlot.obtainTaskReward(EIGHT);
  expect([play.gold, play.dialogs()]).toEqual([rewardItems[0]![1], []]);
});
