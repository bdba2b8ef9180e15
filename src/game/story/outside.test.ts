import { describe, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { E_TASK_STATE } from '@/zvframework/Const';
import { pDistance } from '@/zvframework/tools/geometry';
import { bringUp } from '../../../test/readStory';

/** Finds the person whom a step names: "找柴婶", "柴婶，这布真好看". */
const sentTo = /(?:找|问问|问|请|跟|告诉|还给)(.+)/;

it.each([1, 2] as const)('in life %i a step that names a person is told by that person, and by nobody beside them', async (slot) => {
  const play = await newGame({ slot, day: 12, hour: 15 });
  await play.live({ seconds: 2 });
  const { game } = play;
  const plot = game.mgrPlot;
  let step = 0;
  Object.assign(plot, { presentSteps: (fits: (taskId: number) => boolean) => [step].filter(fits) });
  vi.spyOn(plot, 'getTaskState').mockReturnValue(E_TASK_STATE.Executing);
  const people = Object.values(play.table('fix_NPC_feedback_db')).filter(({ npcTag }) => npcTag.startsWith('NPC') && play.world.allNpcs[npcTag]);
  const offers = (tag: string) => plot.getTaskOptions(tag).some(({ taskId }) => taskId === step);
  const wrong: string[] = [];
  let walked = 0;
  for (const row of Object.values(play.table('plot_main_task_db'))) {
    const { id, title, shortDesc = '', executeTitle = '', executeTaskNpcTag: at } = row;
    step = id;
    if (!at || !offers(at)) continue;
    const [, whom = ''] = sentTo.exec(shortDesc) ?? [];
    const named = people.filter(({ npcName }) => whom.startsWith(npcName) || executeTitle.startsWith(`${npcName}，`));
    const asked = people.filter(({ npcTag }) => offers(npcTag));
    const door = game.mgrGame.getWayTo(at)!;
    const isThere = ({ npcTag }: { npcTag: string }) => pDistance(play.world.allNpcs[npcTag]![0]!, door) < 200;
    if (!named.some(isThere)) continue;
    walked++;
    if (asked.length === 0 || asked.some((one) => !named.includes(one)))
      wrong.push(`${title}: ${named.map(({ npcName }) => npcName)} is named, and asked is ${asked.map(({ npcName }) => npcName)}`);
  }
  expect(wrong).toEqual([]);
  expect(walked).toBeGreaterThan(20);
});

/** Steps at home: one with the sister, and one with a neighbour. */
const [HOMEWORK, NEIGHBOUR] = [225_003_010, 206_105_121];
it.each([
  { owns: [], door: 'BuildingRentNew' },
  { owns: [1], door: 'BuildingYongxingXiaoqu' },
  { owns: [1, 4], door: 'BuildingQingshuiyuan' },
  { owns: [1], door: 'BuildingYongxingXiaoqu', task: NEIGHBOUR, bOnHill: true },
])('a step at home is told behind the door where the family lives: $door', async ({ owns, door, task = HOMEWORK, bOnHill = false }) => {
  const play = await newGame({ slot: 1, day: 58, hour: 16 });
  const { mgrPlot, mgrHouseBuy, mgrCataclysm, mgrGame, mgrGameTimer } = play.game;
  mgrHouseBuy.enterFirstPhase();
  for (const houseId of owns) mgrHouseBuy.buyHousePayment(houseId, true);
  mgrGameTimer.setDayAndTime(60, 16 * 3600);
  for (const houseId of owns) mgrHouseBuy.takeHouse(play.table('house_db')[houseId]!.type);
  vi.spyOn(mgrCataclysm, 'isParentsLeave').mockReturnValue(bOnHill);
  mgrPlot.unlockNewTaskId(task);
  play.closeAll();
  mgrPlot.leadToTask(task);
  await play.step(0.1);
  expect(play.world.role!.target).toEqual(mgrGame.getWayTo(door));
  const doors = ['BuildingRentNew', 'BuildingYongxingXiaoqu', 'BuildingQingshuiyuan'];
  expect(doors.filter((tag) => mgrPlot.getTaskOptions(tag).some(({ taskId }) => taskId === task))).toEqual([door]);
});

/** Talks at home between the sister and her brother 小满: about accounts, and about a full notebook. */
const WITH_BROTHER = [206_205_060, 212_009_320];
it.each([
  { what: 'in their room', rented: true, door: 'BuildingRentedhouse' },
  { what: 'in the hotel, once they have let that go', rented: false, door: 'BuildingHotel' },
])('小满 speaks with the player where the two live: $what', async ({ rented, door }) => {
  const play = await newGame({ slot: 2, day: 43, hour: 15, gold: 2000 });
  const { mgrPlot, mgrRentHouse } = play.game;
  if (rented) mgrRentHouse.rentHose(1);
  play.closeAll();
  for (const task of WITH_BROTHER) {
    mgrPlot.unlockNewTaskId(task);
    expect(mgrPlot.wayOf(task)).toEqual([door, door]);
    const isTold = (tag: string) => mgrPlot.getTaskOptions(tag).some(({ taskId }) => taskId === task);
    expect(['BuildingRentedhouse', 'BuildingHotel'].filter(isTold)).toEqual([door]);
  }
});

it('the step for a photograph on the wall waits until the two have a room of their own', async () => {
  const PHOTOGRAPH = 30_000_620;
  const play = await newGame({ slot: 2, day: 58, hour: 15, gold: 2000 });
  const { mgrPlot, mgrRentHouse } = play.game;
  play.closeAll();
  mgrPlot.unlockNewTaskId(PHOTOGRAPH);
  const isAsked = () =>
    ['BuildingHotel', 'BuildingRentedhouse'].map((tag) => mgrPlot.getTaskOptions(tag).some(({ taskId }) => taskId === PHOTOGRAPH));
  expect([mgrPlot.whyTaskWaits(PHOTOGRAPH), isAsked()]).toEqual(['先租间出租屋，才有墙', [false, false]]);
  mgrRentHouse.rentHose(1);
  expect([mgrPlot.whyTaskWaits(PHOTOGRAPH), isAsked()]).toEqual([undefined, [false, true]]);
});

describe('while the family is out in town', () => {
  const [AT_THE_MARKET, AT_HOME] = [20_554, 214_010_201];
  async function onWorkday(hour: number): Promise<Play> {
    const play = await newGame({ slot: 1, day: 57, hour: 7 });
    const { mgrHouseBuy, mgrGameTimer } = play.game;
    mgrHouseBuy.enterFirstPhase();
    mgrGameTimer.setDayAndTime(58, 6.9 * 3600);
    mgrHouseBuy.tryEnterNextDay();
    Object.assign(mgrHouseBuy, { isMaWorkToday: () => true });
    mgrGameTimer.setDayAndTime(58, hour * 3600);
    await play.live({ seconds: 4 });
    play.closeAll();
    return play;
  }
  const mother = (play: Play) => play.world.allNpcs.NPCMother![0]!;

  it('the way to the mother at work ends where she stands', async () => {
    const play = await onWorkday(11);
    const { mgrPlot, mgrGame } = play.game;
    mgrPlot.unlockNewTaskId(AT_THE_MARKET);
    expect(pDistance(mother(play), mgrGame.getWayTo('BuildingSuperMarket')!)).toBeLessThan(250);
    mgrPlot.leadToTask(AT_THE_MARKET);
    await play.step(0.1);
    expect(pDistance(mother(play), play.world.role!.target!)).toBeLessThan(50);
  });

  it("a talk that belongs to the family's home isn't offered by the mother on her way to work", async () => {
    const play = await onWorkday(7.05);
    const { mgrPlot, mgrGame } = play.game;
    const HOME = 'BuildingRentNew';
    expect([mother(play).opacity > 0, pDistance(mother(play), mgrGame.getWayTo(HOME)!) < 250]).toEqual([true, true]);
    mgrPlot.unlockNewTaskId(AT_HOME);
    expect(mgrPlot.wayOf(AT_HOME)).toEqual([HOME, HOME]);
  });

  it.each([
    { hour: 11, comes: ['妈妈'] },
    { hour: 17.5, comes: [] },
  ])('before a talk at home at $hour, these family members come home for it: $comes', async ({ hour, comes }) => {
    const play = await onWorkday(hour);
    play.game.mgrPlot.unlockNewTaskId(AT_HOME);
    bringUp(play, 'BuildingRentNew', '妈，有个姑娘');
    const heard: string[] = [];
    for (let taps = 0; taps < 20 && !heard.some((line) => line.includes('爱吃什么')); taps++) {
      await play.live({ seconds: 1 });
      heard.push(...play.texts().filter((line) => !heard.includes(line)));
      await play.tap({ x: 512, y: 100 });
    }
    expect(['爸爸', '妈妈', '小禾'].filter((who) => heard.some((line) => line.startsWith(`(${who}`)))).toEqual(comes);
  });
});

it("nobody invites the player home to a family that hasn't come to town yet", async () => {
  const play = await newGame({ slot: 1, day: 120 });
  const { mgrGameTimer, GameProxy } = play.game;
  const steps = play.table('plot_main_task_db');
  const begin = Object.values(play.table('task_trigger_condition_db')).filter(({ id }) => steps[id]?.bAtHome);
  const asked = [8, 12, 18].flatMap((hour) => {
    mgrGameTimer.setDayAndTime(120, hour * 3600);
    return begin.filter(({ Condition }) => GameProxy.isOffered({ id: 1, name: '', Condition, effects: [] })).map(({ id }) => steps[id]!.title);
  });
  expect([begin.length > 0, asked]).toEqual([true, []]);
});

/** 宋姐 keeps the hotel and sits with her neighbour at ten. The evening course is offered at the school's door. */
const [UMBRELLA, COURSE] = [214_010_101, 234_010_020];
it.each([
  { step: UMBRELLA, hour: 9.2, says: '我的伞呢' },
  { step: UMBRELLA, hour: 10, says: '我的伞呢' },
  { step: COURSE, hour: 13, says: '夜校报名' },
])('a player who is sent for "$says" at $hour is spoken to where the way ends', async ({ step, hour, says }) => {
  const play = await newGame({ slot: 1, day: 30, hour, gold: 500 });
  const { mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  await play.live({ seconds: 2 });
  play.closeAll();
  mgrPlot.unlockNewTaskId(step);
  mgrPlot.leadToTask(step);
  await play.until('he is spoken to', () => play.shows('vStoryDialog'), 60);
  await play.until(says, () => play.texts().includes(says), 20);
});
