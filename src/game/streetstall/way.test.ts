import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

it.each([
  { slot: 1, day: 4, title: '一条退休的床单', at: 'BuildingHotel', says: '您叫我？' },
  { slot: 2, day: 6, title: '一块花布', at: 'BuildingRecycle', says: '柴婶，这布真好看' },
] as const)('in life $slot a neighbour gives a cloth away, which becomes a stall', async ({ slot, day, title, at, says }) => {
  const play = await newGame({ slot, day, hour: 9, gold: 50 });
  const { mgrGame, mgrPlot } = play.game;
  await play.appears('vSeriesTaskReceiveDialog', 10);
  await play.live({ seconds: 1 });
  expect(play.texts()).toContain(title);
  await play.tap('现在就去');
  const { role } = play.world;
  const goTo = (place: string) => {
    const { x, y } = mgrGame.getPathPointData(place)!;
    role!.setPosition(x + 60, y - 20);
  };
  const somebody = new Townsman(onNoScreen(play));
  goTo(at);
  await somebody.ask(at, says);
  await somebody.readStory();
  await play.step(1);
  play.closeAll();
  expect(mgrPlot.isTaskFinished(212_003_010)).toBe(true);
  goTo('BuildingStall');
  await somebody.ask('BuildingStall', '摆地摊');
  await play.appears('vFirstStallGiveDialog', 10);
});
