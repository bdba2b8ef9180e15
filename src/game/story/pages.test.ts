import { expect, it, vi } from 'vitest';
import { everybodys, hers, his } from '#content/goods/pages/all';
import { hisPages } from '#content/goods/pages/his';
import { hisLaterPages } from '#content/goods/pages/hisLater';
import { hisStreetPages } from '#content/goods/pages/hisStreet';
import { hisWaterPages } from '#content/goods/pages/hisWater';
import { sister } from '#content/tables/story/sister.story';
import { son } from '#content/tables/story/son.story';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

/** Starts a life in which the main story is over. */
async function afterAll(slot: 1 | 2, day: number) {
  const play = await newGame({ slot, day, hour: 9, gold: 500 });
  const { mgrPlot, mgrTask, mgrGameTimer } = play.game;
  play.closeAll();
  const line = (slot === 1 ? son : sister).plot;
  for (const { id } of line) if (mgrPlot.map2Start.get(id) === id) mgrPlot.finishSeriesTask(id);
  Reflect.get(mgrTask, 'record').mainTaskPoltId = line.at(-1)!.id;
  const ids = (slot === 1 ? his : hers).rows.concat(everybodys.rows).map(({ id }) => id);
  const open = () => mgrPlot.getAllNeedShowTaskIds().flatMap(({ curTaskId }) => (ids.includes(curTaskId) ? curTaskId : []));
  const look = async () => {
    await play.live({ seconds: 2 });
    play.closeAll();
    return open();
  };
  const nextDay = async () => {
    mgrGameTimer.tryOpenNewDay();
    return look();
  };
  return { play, look, nextDay, open, ids };
}

it.each([1, 2] as const)('life %i has a new daily story each day; an ignored one stays for days, and two of them stop the next', async (slot) => {
  const { play, look, nextDay, open } = await afterAll(slot, 78);
  const { mgrPlot, mgrTask } = play.game;
  const tasks = play.table('plot_main_task_db');
  const [first, ...others] = await look();
  expect({ pageCame: first! > 0, others, topOfCard: mgrPlot.getAllNeedShowTaskIds()[0]!.curTaskId }).toEqual({
    pageCame: true,
    others: [],
    topOfCard: first,
  });
  // If the daily story is done on its day, the next one comes in the morning.
  mgrTask.finishBaseTask(tasks[first!]!.baseTaskId!);
  mgrPlot.obtainTaskReward(first!);
  expect(await look()).toEqual([]);
  const second = await nextDay();
  expect([second.length, second.includes(first!)]).toEqual([1, false]);
  const unread: number[] = [];
  const promised: boolean[] = [];
  for (let i = 0; i < 6; i++) {
    unread.push((await nextDay()).length);
    promised.push(mgrPlot.pageOfTomorrow() > 0);
  }
  expect([unread, promised.slice(2)]).toEqual([
    [1, 1, 2, 2, 2, 2],
    [false, false, false, false],
  ]);
  // Daily stories that fit only a certain day are removed some days later.
  for (let i = 0; i < 30; i++) await nextDay();
  const deeds = open().filter((id) => !tasks[id]!.executeTaskStoryId);
  expect(deeds.length).toBeLessThan(2);
});

it('a daily story about "tomorrow" is gone the day after, and doesn\'t hold up the next one', async () => {
  const [TOMORROW_HE_PAYS, SCHOOL_WALL] = [206_110_060, 206_110_080];
  const { play, look, nextDay } = await afterAll(1, 6);
  const { mgrPlot, mgrGameTimer } = play.game;
  for (const told of [206_110_010, 206_110_020, 206_110_030, 206_110_050]) mgrPlot.finishSeriesTask(told);
  const days: number[][] = [];
  for (const day of [6, 7, 8]) {
    if (day > 6) await nextDay();
    mgrGameTimer.setDayAndTime(day, 13 * 3600);
    days.push(await look());
  }
  expect(days).toEqual([[TOMORROW_HE_PAYS], [], [SCHOOL_WALL]]);
});

it("the evening account doesn't announce a step that is over in the morning", async () => {
  const GARBAGE = 206_101_040;
  const { game } = await newGame({ slot: 1, day: 2, hour: 20 });
  game.mgrPlot.unlockNewTaskId(GARBAGE);
  const at = (day: number) => {
    game.mgrGameTimer.setDayAndTime(day, 20 * 3600);
    return game.mgrPlot.isThereTomorrow(GARBAGE);
  };
  expect([at(1), at(2)]).toEqual([true, false]);
});

it('a daily story for school days is still there tomorrow if today is Thursday, but not on a Friday', async () => {
  const THURSDAY = 67;
  const { game, table } = await newGame({ slot: 2, day: THURSDAY, hour: 12 });
  const { id } = Object.values(table('plot_main_task_db')).find(({ title }) => title === '它也在等放学')!;
  const isThere = [THURSDAY, THURSDAY + 1].map((day) => {
    game.mgrPlot.resetTask(id);
    game.mgrGameTimer.setDayAndTime(day, 12 * 3600);
    game.mgrPlot.unlockNewTaskId(id);
    return game.mgrPlot.isThereTomorrow(id);
  });
  expect(isThere).toEqual([true, false]);
});

it("a player who is too late for a trip that ends today isn't told to come tomorrow", async () => {
  const TREES = '班车上的树';
  const SUNDAY = 63;
  const play = await newGame({ slot: 1, day: SUNDAY, hour: 20 });
  const { mgrPlot } = play.game;
  const { id, executeTaskNpcTag, executeTitle } = Object.values(play.table('plot_main_task_db')).find(({ title }) => title === TREES)!;
  mgrPlot.unlockNewTaskId(id);
  const option = mgrPlot.getTaskOptions(executeTaskNpcTag!).find(({ content }) => content.startsWith(executeTitle!))!;
  option.callback(null);
  await play.live({ seconds: 2 });
  expect(play.tips).toContain('今天来不及了, 也不要紧');
});

it('a daily story for one weekday comes even beside an ignored one, and is announced the evening before', async () => {
  const TUESDAY = 65;
  const { play, nextDay } = await afterAll(2, TUESDAY);
  const { mgrPlot } = play.game;
  const steps = Object.values(play.table('plot_main_task_db'));
  const [shopping, trip] = ['他要去郊游', '第四行'].map((name) => steps.find(({ title }) => title === name)!.id);
  mgrPlot.finishSeriesTask(shopping!);
  const [unread] = await nextDay();
  const named = mgrPlot.pageOfTomorrow();
  expect([named, (await nextDay()).sort()]).toEqual([trip, [unread, trip].sort()]);
});

it('the evening account announces the main step for which it was too late today, and no daily story', async () => {
  const PHOTO = '去苏姐那儿取照片';
  const play = await newGame({ slot: 1, day: 90, hour: 12, gold: 500 });
  const { mgrPlot, mgrTask, mgrGameTimer } = play.game;
  const { id } = Object.values(play.table('plot_main_task_db')).find(({ shortDesc }) => shortDesc === PHOTO)!;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrPlot.unlockNewTaskId(id);
  vi.spyOn(mgrTask, 'getMainTaskPoltTaskId').mockReturnValue(id);
  mgrGameTimer.setDayAndTime(90, 20.97 * 3600);
  expect([mgrPlot.pageOfTomorrow(), mgrTask.tellTomorrow().split('\n')[0]]).toEqual([0, `明天：${PHOTO}`]);
});

it('the evening account announces a half-finished step before the daily story of tomorrow', async () => {
  const EIGHT = 216_103_050;
  const { game, table } = await newGame({ slot: 1, day: 104, hour: 20 });
  const { mgrCataclysm, mgrPlot, mgrTask } = game;
  mgrCataclysm._debugEnterStage(3);
  mgrPlot.unlockNewTaskId(EIGHT);
  const { id, shortDesc } = Object.values(table('plot_main_task_db')).find(({ title }) => title === '鱼在等船')!;
  vi.spyOn(mgrPlot, 'pageOfTomorrow').mockReturnValue(id);
  const before = mgrTask.tellTomorrow();
  mgrTask.commitData('MSG_REBUILT_NUM', 7);
  expect([before, mgrTask.tellTomorrow()]).toEqual([`明天：${shortDesc}`, `明天：接着修好 8 栋房子，还差1栋\n还有：${shortDesc}`]);
});

it.each([
  { slot: 1, day: 60 },
  { slot: 2, day: 68 },
] as const)('life $slot: the evening account announces the next daily story, but not while one is unfinished', async ({ slot, day }) => {
  const [PIN_BACK, TWO_CHILDREN, PIN_WORN] = [206_207_080, 206_207_090, 206_207_120];
  const { play, look, nextDay } = await afterAll(slot, day);
  const { mgrPlot, mgrTask, mgrRentHouse } = play.game;
  // Some daily stories need the room that the sister and her brother rent.
  mgrRentHouse.getRentHoseId = () => 1;
  const turned = await look();
  const told: number[] = [];
  for (let evening = 0; evening < 18; evening++) {
    const page = turned.at(-1)!;
    expect(mgrPlot.pageOfTomorrow()).toBe(0);
    mgrTask.finishBaseTask(play.table('plot_main_task_db')[page]!.baseTaskId!);
    mgrPlot.obtainTaskReward(page);
    told.push(mgrPlot.pageOfTomorrow());
    turned.push(...(await nextDay()));
  }
  expect(turned.slice(1)).toEqual(told);
  if (slot === 2)
    expect(turned.slice(turned.indexOf(PIN_BACK)).slice(0, 3), 'nobody waits for the end of that story').toEqual([PIN_BACK, TWO_CHILDREN, PIN_WORN]);
});

it("a daily story with the father doesn't come while he works late, and isn't announced if he might", async () => {
  const TWO_WHO_KNOCK = 206_107_140;
  const { play, look, nextDay, ids } = await afterAll(1, 60);
  const { mgrHouseBuy, mgrPlot } = play.game;
  let bOvertime = true;
  mgrHouseBuy.enterFirstPhase();
  Object.assign(mgrHouseBuy, { isFaWorkToday: () => true, getFaWorkInfo: () => ({ workId: 1, bOvertime }) });
  for (const id of ids) if (id !== TWO_WHO_KNOCK) mgrPlot.finishSeriesTask(id);
  const late = [await look(), mgrPlot.pageOfTomorrow()];
  bOvertime = false;
  const tonight = mgrPlot.pageOfTomorrow();
  expect([late, tonight, await nextDay()]).toEqual([[[], TWO_WHO_KNOCK], 0, [TWO_WHO_KNOCK]]);
});

it('daily stories about the undamaged town end with the flood', async () => {
  const { play, look, ids } = await afterAll(1, 96);
  const [dry] = await look();
  expect(ids).toContain(dry);
  play.game.mgrCataclysm2.setNewStartDay();
  expect(await look()).not.toContain(dry);
});

it.each([
  { what: 'his life', slot: 1, told: () => [...hisPages.told.plot, ...hisLaterPages.told.plot, ...everybodys.told.plot] },
  { what: 'a town in mud', slot: 1, told: () => [...hisWaterPages.told.plot, ...hisStreetPages.told.plot] },
  { what: 'her life', slot: 2, told: () => [...hers.told.plot, ...everybodys.told.plot] },
] as const)('in $what the person of each daily story can be found', async ({ what, slot, told }) => {
  // A Monday: nobody is at school at the weekend.
  const monday = 141;
  const { play } = await afterAll(slot, monday - 1);
  const { mgrPlot, mgrGameTimer, mgrCataclysm } = play.game;
  if (what === 'a town in mud') mgrCataclysm._debugEnterStage(3);
  mgrGameTimer.tryOpenNewDay();
  await play.live({ seconds: 3 });
  play.closeAll();
  const pages = told();
  const alone = pages.filter(({ id, executeTaskNpcTag: tag, executeTitle: says }) => {
    mgrPlot.unlockNewTaskId(id);
    const bAlone = ![11, 18.5].some((hour) => {
      mgrGameTimer.setDayAndTime(monday, hour * 3600);
      const bHeard = !tag || mgrPlot.getTaskOptions(tag).some(({ content }) => content.startsWith(says!));
      return bHeard && mgrPlot.whyTaskWaits(id) === undefined;
    });
    // In the next daily story the brother may be somewhere else.
    mgrPlot.resetTask(id);
    return bAlone;
  });
  expect(alone.map(({ title }) => title)).toEqual([]);
});

it('food that the player eats in a story is paid and fills them', async () => {
  const TWO_BOWLS = 206_208_150;
  const play = await newGame({ slot: 2, day: 27, hour: 12, gold: 100 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.game.mgrPlot.unlockNewTaskId(TWO_BOWLS);
  play.game.mgrPlayerState.setStateByType(2, 40);
  const { x, y } = play.game.mgrGame.getPathPointData('NPCNoodles')!;
  play.world.role!.setPosition(x + 60, y - 20);
  const she = new Townsman(onNoScreen(play));
  await she.ask('NPCNoodles', '还是一碗[8块]');
  await she.readStory();
  await play.until('she has paid', () => play.gold === 92, 5);
  expect(play.body.full).toBeGreaterThan(60);
});

it('the gloves that 雷叔, the foreman, throws to the sister are in her bag', async () => {
  const GLOVES = 206_210_020;
  const play = await newGame({ slot: 2, day: 3, hour: 14, gold: 50 });
  const { mgrBag, mgrPlot, mgrTask } = play.game;
  mgrPlot.unlockNewTaskId(GLOVES);
  mgrTask.finishBaseTask(play.table('plot_main_task_db')[GLOVES]!.baseTaskId!);
  mgrPlot.obtainTaskReward(GLOVES);
  const things = Object.values(play.table('item_template_db')).filter(({ id, name }) => name.includes('手套') && mgrBag.getItemAmount(id) > 0);
  expect([things.length, play.gold]).toEqual([1, 50]);
});
