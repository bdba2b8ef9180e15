import { beforeAll, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { bringUp } from '../../../test/readStory';

const GOLD = 2;
const [HOME, FETCH] = [30_000_550, 206_207_010];
const SCHOOL = 30_000_351;
const MONDAY = 64;

let play: Play;
const offered = (tag: string) => play.game.mgrPlot.getTaskOptions(tag).map(({ content }) => content);
const begin = (taskId: number) => play.game.mgrPlot.unlockNewTaskId(taskId);

beforeAll(async () => {
  play = await newGame({ slot: 2, day: MONDAY, hour: 8 });
  play.game.mgrPlot.finishSeriesTask(play.game.mgrPlot.map2Start.get(SCHOOL)!);
  await play.closeAll();
});

it('the trip to the old house costs its money and its hours only once', async () => {
  const { mgrPlot, mgrGameTimer } = play.game;
  begin(HOME);
  const ride = () => bringUp(play, 'BuildingBusStop', '两张，白马村');
  play.gold = 5;
  expect(offered('BuildingBusStop')).toContain('两张，白马村[12块]\n还差7块');
  ride();
  await play.live({ seconds: 1 });
  expect([play.dialogs().includes('vStoryDialog'), mgrPlot.isTaskFinished(HOME)]).toEqual([false, false]);
  play.gold = 100;
  mgrGameTimer.setDayAndTime(MONDAY, 20 * 3600);
  ride();
  await play.live({ seconds: 1 });
  expect(play.dialogs(), 'the last bus has gone').not.toContain('vStoryDialog');
  await play.closeAll();
  mgrGameTimer.setDayAndTime(MONDAY, 16.5 * 3600);
  ride();
  await play.settle();
  const seen = new Set<string>();
  for (let turn = 0; turn < 60 && !mgrPlot.isTaskFinished(HOME); turn++) {
    const view = play.view('vStoryDialog');
    if (view) seen.add(Reflect.get(view, 'place'));
    if (view?.nodeScrollview.children.length) await play.tap('放假回来住');
    else await play.tap({ x: 512, y: 100 });
    await play.step(0.7);
  }
  expect([...seen]).toEqual(['bus', 'oldHouse']);
  expect([play.game.mgrBag.getItemAmount(GOLD), mgrGameTimer.getHour() >= 18]).toEqual([88, true]);
});

it('after school the brother 小满 waits at the place that the step names', async () => {
  const { mgrGameTimer, mgrPlot, mgrGame } = play.game;
  await play.closeAll();
  mgrGameTimer.setDayAndTime(MONDAY, 10 * 3600);
  begin(FETCH);
  expect([offered('NPCStore').includes('你在数什么？'), mgrPlot.whyTaskWaits(FETCH)]).toEqual([false, '小满在上课, 16:00放学']);
  mgrGameTimer.setDayAndTime(MONDAY, 16.2 * 3600);
  await play.live({ seconds: 2 });
  await play.closeAll();
  await play.live({ seconds: 5 });
  const [door, brother] = [mgrGame.getWayTo('NPCStore')!, play.world.brother!];
  expect([offered('NPCStore').includes('你在数什么？'), Math.hypot(door.x - brother.x, door.y - brother.y) < 100]).toEqual([true, true]);
});
