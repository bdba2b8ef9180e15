import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

/** Reads on until answers are offered. */
async function listen(play: Play): Promise<void> {
  for (let turns = 0; turns < 30 && !play.shows('vStoryOption/button'); turns++) {
    await play.tap({ x: 512, y: 100 });
    await play.live({ seconds: 0.5 });
  }
}

it.each([
  { door: 'BuildingCarRent', asks: '当司机', day: 30, says: '驾照', next: '车自己来了' },
  { door: 'BuildingXingHuo', asks: '看车', day: 52, says: '驾照', next: '车自己来了' },
  { door: 'BuildingGameCompany', asks: '应聘制作人', day: 52, says: '飞鸟驿站', next: '第六点技巧' },
  { door: 'BuildingSubway2', asks: '交安检报名费[300块]', day: 31, says: '永兴医院', next: '听得见才能上岗' },
  { door: 'BuildingRanchPlace', asks: '承包牧场[1000块]', day: 75, says: '助农中心', next: '有名字的牛犊' },
  {
    door: 'BuildingRanchPlace',
    asks: '牛在哪儿买？',
    day: 75,
    says: '助农中心',
    next: '有名字的牛犊',
    prepare: ({ game }: Play) => game.GameProxy.useOption({ id: 1, name: '', effects: [{ do: 'act', verb: 'ranch.lease' }] }),
  },
])(
  'a player who asks for "$asks" without the right papers reads why not, and the card leads on',
  async ({ door, asks, day, says, next, prepare }) => {
    const play = await newGame({ slot: day % 2 ? 2 : 1, day, hour: 10, gold: 1500 });
    prepare?.(play);
    const { mgrPlot } = play.game;
    const { role } = play.world;
    const { x, y } = play.game.mgrGame.getPathPointData(door)!;
    role!.setPosition(x + 20, y - 10);
    await new Townsman(onNoScreen(play)).ask(door, asks);
    if (play.shows('收下')) await play.tap('收下');
    await listen(play);
    // The text stays until it has been read.
    await play.live({ seconds: 30 });
    expect(play.texts().some((line) => line.includes(says))).toBe(true);
    await play.tap('vStoryDialog/这就去');
    await play.live({ seconds: 3 });
    const tasks = play.table('plot_main_task_db');
    expect(tasks[mgrPlot.getAllNeedShowTaskIds()[0]!.curTaskId]!.title).toBe(next);
    expect([play.dialogs(), role!.target !== null]).toEqual([[], true]);
    expect(play.texts()).toContain('前往');
  },
);

it('a player is led to where they were sent, even if that story has moved on and another task is pinned', async () => {
  const play = await newGame({ slot: 1, day: 52, hour: 10, gold: 1500 });
  const { mgrPlot, mgrGame } = play.game;
  const [STUDIO, SKILL, PHOTO] = [224_006_010, 224_006_015, 206_001_110];
  for (const id of [STUDIO, PHOTO]) mgrPlot.unlockNewTaskId(id);
  mgrPlot.topTask(PHOTO);
  mgrPlot.verbs['card.follow'].run({ do: 'act', verb: 'card.follow', taskId: SKILL } as never, {} as never);
  expect([mgrPlot.isTaskExecuting(SKILL), play.world.role!.target]).toEqual([false, mgrGame.getWayTo('BuildingExpress')]);
});

it.each([
  { door: 'BuildingHouseAgent', asks: '我想买房', day: 30, says: '四口人一起来', leads: 'BuildingRentedhouse' },
  { door: 'BuildingQingshuiyuan', asks: '想住这儿', day: 80, says: '房产中介', leads: 'BuildingHouseAgent' },
  { door: 'BuildingRobotFight', asks: '我想上台', day: 14, says: '第二十天' },
  { door: 'BuildingMuseum', asks: '台子怎么空着？', day: 14, says: '第六十五天' },
  { door: 'BuildingMassage', asks: '松松肩膀', day: 3, says: '第六天起', leads: 'NPCTangRen' },
  { door: 'BuildingLiveStudio', asks: '我要开播', day: 12, says: '第三十四天' },
])('a player who asks for "$asks" too early reads when to come, or is led to what helps today', async ({ door, asks, day, says, leads }) => {
  const play = await newGame({ slot: 1, day, hour: 10, gold: 8362 });
  // Nobody may invite the player meanwhile.
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  const { role } = play.world;
  const { x, y } = play.game.mgrGame.getPathPointData(door)!;
  role!.setPosition(x + 20, y - 10);
  await new Townsman(onNoScreen(play)).ask(door, asks);
  await listen(play);
  expect(play.texts().some((line) => line.includes(says))).toBe(true);
  await play.tap(leads ? 'vStoryDialog/这就去' : 'vStoryDialog/那我到时候来');
  const goal = leads && play.game.mgrGame.getPathPointData(leads)!;
  const way = () => (goal ? Math.hypot(role!.x - goal.x, role!.y - goal.y) : 0);
  const before = way();
  await play.live({ seconds: 5 });
  expect([play.dialogs(), way() < before]).toEqual([[], Boolean(leads)]);
});

it('after the flood nobody offers cows, because there is no pasture left', async () => {
  const play = await newGame({ slot: 1, day: 103, hour: 10 });
  const { GameProxy, mgrCataclysm } = play.game;
  GameProxy.useOption({ id: 1, name: '', effects: [{ do: 'act', verb: 'ranch.lease' }] });
  const names = ['牛在哪儿买？', '买牲口'];
  const offered = () =>
    names.filter((name) => Object.values(play.table('fix_NPC_option_db')).some((row) => row.name === name && GameProxy.isOffered(row)));
  const before = offered();
  mgrCataclysm._debugEnterStage(3);
  expect([before, offered()]).toEqual([names, []]);
});

it.each([
  { task: 224_005_020, day: 75, says: '松松肩膀: 每天 7:00-20:00' },
  { task: 232_001_020, day: 75, says: '沙盘战斗: 每天 7:00-20:00' },
  { task: 10_006_510, day: 75, says: '我要开播: 每天 7:00-20:00' },
  { task: 216_105_010, day: 133, says: '以物换物: 每天 9:00-20:00', early: '以物换物: 每天 9:00-20:00' },
  // The street is still open, and this is done at any hour.
  { task: 234_001_010, day: 75, says: undefined },
])('a step whose offer is over for tonight, or not open yet, says when to come: $says', async ({ task, day, says, early }) => {
  const play = await newGame({ slot: 1, day, hour: 10, gold: 100 });
  const { mgrCataclysm, mgrGameTimer, mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  if (day > 100) mgrCataclysm._debugEnterStage(3);
  play.closeAll();
  const { x, y } = play.game.mgrGame.getWayTo(mgrPlot.wayOf(task)[0] ?? play.table('plot_main_task_db')[task]!.receiveTaskPathPointId!)!;
  play.world.transmitToPos(x + 100, y);
  mgrPlot.unlockNewTaskId(task);
  const why = [8, 19, 20.1].map((hour) => {
    mgrGameTimer.setDayAndTime(day + 1, hour * 3600);
    return mgrPlot.whyTaskWaits(task);
  });
  mgrPlot.leadToTask(task);
  expect([why, play.world.role!.target === null]).toEqual([[early, undefined, says], says !== undefined]);
});

it.each<{ task: number; says: string; day: number; before(game: Play['game']): void }>([
  { task: 221_001_030, says: '放心保安公司: 明早8点开工', day: 41, before: ({ mgrSecurityGuard }) => mgrSecurityGuard.unlockSecurityGuardJob() },
  {
    task: 221_003_030,
    says: '上岗证：第43天能领',
    day: 43,
    before: ({ mgrSubway }) => {
      mgrSubway.payDeposit();
      mgrSubway.medicalCheckup();
    },
  },
  { task: 225_001_030, says: '今天的算上了，明天再来', day: 41, before: ({ mgrPet }) => mgrPet.feedDog(0) },
])("a step that can't count before day $day leads nowhere, and says why: $says", async ({ task, says, day, before }) => {
  const play = await newGame({ slot: 1, day: 40, hour: 18.2, gold: 500 });
  const { mgrPlot, mgrSubway, mgrGameTimer } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrPlot.unlockNewTaskId(task);
  before(play.game);
  const why = [mgrPlot.whyTaskWaits(task)];
  mgrPlot.leadToTask(task);
  expect(play.world.role!.target).toBeNull();
  mgrGameTimer.setDayAndTime(day, 9 * 3600);
  mgrSubway.enterNextDay();
  why.push(mgrPlot.whyTaskWaits(task));
  expect(why).toEqual([says, undefined]);
});
