/*
 * Plays a headless game to check which pastimes the player's own room offers, and what the window
 * tells at different hours. The first test reads the nodes that the dialog shows by day and in the
 * evening, then uses one up. The second replaces `playStory`, so that the narrator's lines land in
 * an array and no dialog opens.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { readStory } from '../../../test/readStory';
import { PASTIMES } from './pastimes';

it('a player alone in their room has four pastimes in the evening, each once, and none by day', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 12, gold: 900 });
  const { mgrRentHouse, mgrGameTimer, mgrDirector, mgrPlot } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  mgrRentHouse.getRentHoseId = () => 1;
  const shown = () => ['nodeWindow', 'nodeWall', 'nodeLetter', 'nodeStool'].filter((name) => play.shows(`vOwnRoomDialog/${name}`));
  const enter = async (hour: number) => {
    await play.closeAll();
    mgrGameTimer.setDayAndTime(20, hour * 3600);
    mgrDirector.openDialog('vOwnRoomDialog', {});
    await play.appears('vOwnRoomDialog/buttonBed');
    await play.live({ seconds: 2 });
  };
  await enter(12);
  expect(shown()).toEqual([]);
  await enter(19);
  expect(shown()).toEqual(['nodeWindow', 'nodeWall', 'nodeLetter', 'nodeStool']);
  await play.tap('vOwnRoomDialog/nodeWindow');
  await readStory(play);
  await play.live({ seconds: 1 });
  // The window is used up while the other three stay. It has also cost time: 19.3 hours is 19:18,
  // and the clock stood at 19:00 on entering.
  expect([shown(), mgrGameTimer.getHour() > 19.3]).toEqual([['nodeWall', 'nodeLetter', 'nodeStool'], true]);
});

it('the window shows lamps and the last bus after dark, and people on their way home at sunset', async () => {
  const play = await newGame({ slot: 1, day: 110, hour: 12 });
  const { GameProxy, mgrGameTimer, mgrStory } = play.game;
  const told: (string | undefined)[] = [];
  mgrStory.playStory = (id) => {
    told.push(play.table('story_db')[id!]!.narrator);
    return null;
  };
  const seen = async (hour: number) => {
    // Both calls share this array, so it's emptied in place; otherwise the second result would
    // hold eight lines, not four.
    told.length = 0;
    for (let day = 110; day < 114; day++) {
      mgrGameTimer.setDayAndTime(day, hour * 3600);
      GameProxy.useOption(play.table('fix_NPC_option_db')[PASTIMES.window[0]!]);
      await play.step(1);
    }
    return told.map((line) => /灯|晚班/.test(line!));
  };
  expect([await seen(17.9), await seen(20)]).toEqual([
    [false, false, false, false],
    [true, true, true, true],
  ]);
});
