/*
 * Checks how reported events move tasks forward, how progress is worded, how the earlier main line
 * advances from day to day, and where and in which order tasks are offered to the player. The
 * tests about counting share one game, made once: withTasks swaps its task table and reloads the
 * managers, then commitData reports events and the state or progress is read back. Tests about
 * places, lists and new lives start games of their own, because they need a certain life, day or
 * hour.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { workTime } from '../../../test/workTime';
import type { E_TASK_MESSEGE } from './E_TASK_MESSEGE';
import { MAIN_TASK_TYPE } from './mgrTask';
import type { BaseTaskRow, MainTaskRow, TaskSymbol } from './rows';

const EVENT: E_TASK_MESSEGE = 'MSG_GOBANG_WIN';
/**
 * Numbers that getBaseTaskState returns. The test of the main line also meets 1, for a task whose
 * step has not begun.
 */
const [EXECUTING, FINISHED] = [2, 3];

let play: Play;
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 5 });
});
/** Starts a life that has only these tasks. */
function withTasks(...rows: Partial<BaseTaskRow>[]): void {
  const { allCfg } = play.game.mgrGameRole;
  // Ids follow the position from 1, so a test with one row reads task 1. The row is spread last
  // and can override each default, even the id.
  const list = rows.map((row, i) => ({ id: i + 1, exeMsg: EVENT, param: '', symbol: 'NONE', exeValue: 1, bDefaultUnlcok: 1, ...row }));
  allCfg!.base_task_db = Object.fromEntries(list.map((row) => [row.id, row]));
  // The ids are the same in each test, so the old record has to go before the reload, or counts of
  // an earlier test would pass for counts of these tasks.
  play.game.mgrGameTimer.setData('mgrTask', undefined);
  play.game.mgrGameRole.loadRoleManagers();
}

// `at` counts reports from 1, and `before` is the progress just ahead of the deciding one.
// GREATOREQUAL looks at the last number: after 60 and 40 it stands at 40, not 100.
// CONTINUE_ACCUMULATE falls back to nothing at the 0, then needs three more. DAY_CONTINUE counts
// days 5 and 6 as two, loses them because day 7 is missing, and reaches three with 8, 9 and 10.
it.each<{ symbol: TaskSymbol; wanted: number; told: number[]; days?: number[]; at: number; before: [number, number] }>([
  { symbol: 'LESS', wanted: 3, told: [3, 2], at: 2, before: [0, 1] },
  { symbol: 'LESSEQUAL', wanted: 3, told: [4, 3], at: 2, before: [0, 1] },
  { symbol: 'GREATOR', wanted: 3, told: [3, 4], at: 2, before: [0, 1] },
  { symbol: 'EQUAL', wanted: 3, told: [4, 2, 3], at: 3, before: [0, 1] },
  { symbol: 'GREATOREQUAL', wanted: 100, told: [60, 40, 120], at: 3, before: [40, 100] },
  { symbol: 'ACCUMULATE', wanted: 10, told: [4, 5, 1], at: 3, before: [9, 10] },
  { symbol: 'CONTINUE_ACCUMULATE', wanted: 3, told: [1, 1, 0, 1, 1, 1], at: 6, before: [2, 3] },
  { symbol: 'DAY_CONTINUE', wanted: 3, told: [1, 1, 1, 1, 1, 1], days: [5, 5, 6, 8, 9, 10], at: 6, before: [2, 3] },
])('a task with $symbol $wanted is done after report $at', ({ symbol, wanted, told, days, at, before }) => {
  withTasks({ symbol, exeValue: wanted });
  const { mgrTask, mgrGameTimer } = play.game;
  for (const [i, value] of told.entries()) {
    if (i === at - 1) expect([mgrTask.getBaseTaskState(1), mgrTask.getBaseTaskProgress(1)]).toEqual([EXECUTING, before]);
    if (days) mgrGameTimer.setDayAndTime(days[i]!, 30_000);
    mgrTask.commitData(EVENT, value);
  }
  expect(mgrTask.getBaseTaskState(1)).toBe(FINISHED);
  // A report after the end must not push the count past its target: 4 + 5 + 1 makes 10, and
  // another 1 still shows 10 of 10.
  mgrTask.commitData(EVENT, told.at(-1)!);
  expect(mgrTask.getBaseTaskProgress(1)[0]).toBe(mgrTask.getBaseTaskProgress(1)[1]);
});

it.each<{ row: Partial<BaseTaskRow>; told: number; says: string; done: string }>([
  { row: { symbol: 'GREATOREQUAL', exeValue: 200 }, told: 199.7, says: '199/200', done: '200/200' },
  { row: { symbol: 'GREATOREQUAL', exeValue: 1e8 }, told: 5, says: '0/1', done: '1/1' },
  { row: { symbol: 'ACCUMULATE', exeValue: 7200, exeMsg: 'MSG_WORKING_ACCUMULATED_TIME' }, told: 5400, says: '1.5/2', done: '2/2' },
  { row: { symbol: 'ACCUMULATE', exeValue: 5 }, told: 3.672, says: '3.7/5', done: '5/5' },
  { row: { symbol: 'ACCUMULATE', exeValue: 5 }, told: 4.98, says: '4.9/5', done: '5/5' },
])('a progress of $told is shown as $says', ({ row, told, says, done }) => {
  withTasks(row);
  const { mgrTask } = play.game;
  mgrTask.commitData(row.exeMsg ?? EVENT, told);
  expect(mgrTask.tellProgress('%c/%m', 1)).toBe(says);
  mgrTask.finishBaseTask(1);
  expect(mgrTask.tellProgress('%c/%m', 1)).toBe(done);
});

it('a step that an older save counted in seconds shows no more than its target, and can still be finished', () => {
  withTasks({ symbol: 'ACCUMULATE', exeValue: 10_800 });
  const { mgrTask } = play.game;
  mgrTask.commitData(EVENT, 3600);
  // The count of 3600 stays as it is while the target drops from 10,800 to 2, as when a table
  // changes its unit between two sessions.
  play.changeRow('base_task_db', 1, { exeValue: 2 });
  expect(mgrTask.getBaseTaskProgress(1)).toEqual([2, 2]);
  // The task was still open at 2/2. Its count is already past the new target, so one small report
  // is enough to finish it.
  mgrTask.commitData(EVENT, 1);
  expect(mgrTask.getBaseTaskState(1)).toBe(FINISHED);
});

// `wanted` is the number of different things or days: a, b and c make 3; egg and flour make 2, as
// towel is not on the list; days 5, 6 and 8 make 3. The target of 10 keeps the tasks open
// throughout.
it.each<{ row: Partial<BaseTaskRow>; told: [thing: string, day: number][]; wanted: number }>([
  { row: { each: 'any' }, told: [...'aabacc'].map((thing) => [thing, 5]), wanted: 3 },
  { row: { each: ['flour', 'egg'] }, told: [...['towel', 'egg', 'egg', 'flour', 'egg']].map((thing) => [thing, 5]), wanted: 2 },
  { row: { bDaily: 1 }, told: [5, 5, 6, 8, 8].map((day) => ['dog', day]), wanted: 3 },
])('a thing or a day that may count only once is not counted again, even after a reload: $row', ({ row, told, wanted }) => {
  withTasks({ symbol: 'ACCUMULATE', exeValue: 10, ...row });
  const { mgrTask, mgrGameTimer, mgrGameRole } = play.game;
  for (const [thing, day] of told) {
    mgrGameTimer.setDayAndTime(day, 30_000);
    mgrTask.commitData(EVENT, 1, '', thing);
    // Reloads after each event, so that what has counted must come from the record and not from
    // the memory of a running manager.
    mgrGameRole.loadRoleManagers();
  }
  expect(mgrTask.getBaseTaskProgress(1)).toEqual([wanted, 10]);
});

it('a finished step remembers what has counted for it until its reward is taken', () => {
  withTasks({ symbol: 'ACCUMULATE', exeValue: 1, each: ['flour', 'egg'] });
  const { mgrTask, mgrGameRole } = play.game;
  mgrTask.commitData(EVENT, 1, '', 'egg');
  mgrGameRole.loadRoleManagers();
  // tellJobs asks hasCounted which work a finished step was done with, so the memory has to
  // outlive the finish. Flour never came, because the egg alone met the target of 1.
  expect([mgrTask.getBaseTaskState(1), mgrTask.hasCounted(1, 'egg'), mgrTask.hasCounted(1, 'flour')]).toEqual([FINISHED, true, false]);
});

it('a task counts only events about its own thing, or events about any thing', () => {
  withTasks(
    { symbol: 'ACCUMULATE', exeValue: 9 },
    { symbol: 'ACCUMULATE', exeValue: 9, param: 0 },
    { symbol: 'ACCUMULATE', exeValue: 9, param: '2001' },
    { symbol: 'ACCUMULATE', exeValue: 9, param: 2001 },
    { symbol: 'ACCUMULATE', exeValue: 9, param: '*' },
    { symbol: 'ACCUMULATE', exeValue: 9, param: '2001', only: 'stroke' },
  );
  const { mgrTask } = play.game;
  mgrTask.commitData(EVENT, 4, '2001', 'food');
  mgrTask.commitData(EVENT, 1, '2001', 'stroke');
  mgrTask.commitData(EVENT, 3);
  // The reports were 4 for 2001 with food, 1 for 2001 with stroke, and 3 about nothing in
  // particular. An empty param and 0 take only the last, which gives 3. '2001' and 2001 are alike
  // and get 4 + 1. '*' takes all 8, and `only` leaves the 1. The target of 9 is out of reach, so
  // no count is capped.
  expect([1, 2, 3, 4, 5, 6].map((id) => mgrTask.getBaseTaskProgress(id)[0])).toEqual([3, 3, 5, 5, 8, 1]);
});

it('thousands of tasks do not slow down frequent events', () => {
  // Only the ten rows whose index is a multiple of 500 listen to EVENT. Their target of 1e9 keeps
  // them open through all 20,000 reports, so each report costs the same.
  withTasks(
    ...Array.from({ length: 5000 }, (_, i): Partial<BaseTaskRow> => (i % 500 ? { exeMsg: 'MSG_CHESS' } : { symbol: 'ACCUMULATE', exeValue: 1e9 })),
  );
  const batch = () => {
    const begin = workTime();
    for (let i = 0; i < 500; i++) play.game.mgrTask.commitData(EVENT, 1);
    return workTime() - begin;
  };
  // The quickest of many rounds, because the machine may have other work.
  expect(Math.min(...Array.from({ length: 40 }, batch)) / 500, 'ms for a report that ten tasks count').toBeLessThan(0.02);
});

it('the earlier main line waits for evening talks and for postponed debts, and pays each step once', () => {
  const { mgrGameRole, mgrGameTimer, mgrSdk } = play.game;
  vi.spyOn(mgrSdk, 'getCopNumberValueByKey').mockReturnValue(0);
  mgrGameTimer.setDayAndTime(5, 30_000);
  // These tasks wait for their own step and for another event, so the reports for step 5 can't
  // touch them.
  const later = { exeMsg: 'MSG_CHESS', bDefaultUnlcok: 0 } as const;
  const steps: Partial<MainTaskRow>[] = [
    { taskProgress: 5, type: MAIN_TASK_TYPE.NIGHT },
    { taskProgress: 6, type: MAIN_TASK_TYPE.CONDITION },
    { taskProgress: 7, type: MAIN_TASK_TYPE.NIGHT_DELAY },
  ];
  // Has to stand before withTasks, whose reload starts the managers with both tables. Row 1 points
  // to base task 1 and so on, matching the ids that withTasks gives.
  mgrGameRole.allCfg!.main_task_db = Object.fromEntries(steps.map((row, i) => [i + 1, { id: i + 1, baseTaskId: i + 1, ...row }]));
  withTasks({ addCoin: 30 }, later, later);
  const { mgrTask } = play.game;
  // Moves the clock to 8:20 on the next morning and then lets the main line take its step, if it
  // may.
  const nextDay = () => {
    mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 30_000);
    mgrTask.tryResetRunningState();
    mgrTask.tryAddMainTaskProgress();
    return mgrTask.getMainTaskProgress();
  };
  const gold = play.gold;
  // The line begins at the step of its first row, and a new day alone does not move it while the
  // task is open.
  expect([mgrTask.getMainTaskProgress(), nextDay()]).toEqual([5, 5]);
  for (let i = 0; i < 2; i++) mgrTask.commitData(EVENT, 1);
  // The order of the properties matters: `paid` and `doneState` are read on the day of the finish,
  // and only then does nextDay run. So step 6 has not begun although step 5 is done and paid. The
  // second report adds nothing to the 30.
  expect({ paid: play.gold - gold, doneState: mgrTask.getBaseTaskState(2), progress: nextDay(), nextState: mgrTask.getBaseTaskState(2) }).toEqual({
    paid: 30,
    doneState: 1,
    progress: 6,
    nextState: EXECUTING,
  });

  // Step 6 is of type CONDITION and names no condition, so the line moves on although no event was
  // reported for its task.
  expect(nextDay()).toBe(7);
  mgrTask.delayReplayment();
  // A fresh record puts a debt off for 7 days: six mornings without a payment due, then the
  // seventh with one. The step stays at 7 all the while.
  const week = Array.from({ length: 7 }, () => [nextDay(), mgrTask.isTodayReplayment()]);
  expect(week).toEqual([...Array(6).fill([7, false]), [7, true]]);
  mgrTask.finishBaseTask(3);
  // The number of the step doesn't grow after the last one.
  expect([nextDay(), nextDay()]).toEqual([8, 8]);
});

it.each([1, 2] as const)('each task of life %i that leads somewhere leads to an existing place', async (slot) => {
  const { mgrGame } = (await newGame({ slot })).game;
  const tasks = play.table('plot_main_task_db');
  const places = Object.values(tasks).flatMap(({ receiveTaskPathPointId, finishTaskPathPoint }) => [receiveTaskPathPointId, finishTaskPathPoint]);
  // Places that change from day to day or with the player.
  const changing =
    `work wellPaidWork subwayJoining newCattle waitingCattle milkCow trainGoods ownShop ownBeds ownBed familyBeds taobao appraisal tree litter cardboard
    familyHome riderApp moversApp ownPet mealFriend yearNeighbour dragonBoat anniversary`.split(/\s+/);
  // Expects an empty list rather than a plain true, so that a failure names the places that can't
  // be found. Tasks without a place are skipped.
  expect([...new Set(places)].filter((place) => place && !changing.includes(place) && !mgrGame.getWayTo(place))).toEqual([]);
});

it('a player who would arrive shortly before a shift is led there, and earlier is told when it begins', async () => {
  const WAITING = 206_201_020;
  const play = await newGame({ slot: 2, day: 3, hour: 9 });
  const { mgrPlot, mgrGame, mgrGameTimer } = play.game;
  const { role } = play.world;
  const door = mgrGame.getWayTo('BuildingRestaurantChina')!;
  mgrPlot.unlockNewTaskId(WAITING);
  // `minute` counts from 9:00 and `away` is the distance from the door in map units. The shift
  // begins at 10:00: at 9:20 a player close by is too early, while one 3200 units away is led,
  // because the walk uses up the time.
  const isLed = (minute: number, away: number) => {
    // Drops the target of the call before, so that a target at the end can only come from this
    // leadToTask.
    role!.stopWalk();
    role!.setPosition(door.x - away, door.y);
    mgrGame.setRolePos(role!);
    mgrGameTimer.setDayAndTime(3, (9 * 60 + minute) * 60);
    mgrPlot.leadToTask(WAITING);
    return role!.target !== null;
  };
  expect([isLed(20, 200), isLed(40, 200), isLed(20, 3200)]).toEqual([false, true, true]);
  expect(play.tips).toContain('一锅永兴: 今天10点开工');
});

it('a step leads to the nearest of several places, opens the phone, or tells when to come', async () => {
  const [TREES, LITTER, RIDER, DUSK] = [206_107_120, 214_030_041, 222_001_020, 214_010_051];
  const play = await newGame({ slot: 1, day: 30, hour: 18, gold: 100 });
  const { mgrPlot, mgrGame, mgrTrees, mgrGarbage, mgrGameTimer } = play.game;
  const { role } = play.world;
  // Returns null if the step leads nowhere on the map, since the old target is cleared first.
  const goalOf = (taskId: number) => {
    role!.stopWalk();
    mgrPlot.leadToTask(taskId);
    return role!.target;
  };
  for (const id of [TREES, LITTER, RIDER, DUSK]) mgrPlot.unlockNewTaskId(id);
  expect(goalOf(DUSK)).toEqual(mgrGame.getWayTo('BuildingZhongLou'));
  // The same step that led to a building at 18:00 now only gives the hour, as it is 10:00 in the
  // morning.
  mgrGameTimer.setDayAndTime(31, 10 * 3600);
  expect([goalOf(DUSK), play.tips.at(-1)]).toEqual([null, '17:00以后再来']);

  const { x, y } = role!;
  mgrGarbage.addGarbage(x + 60, y, 101, 1);
  expect(goalOf(LITTER)).toMatchObject({ x: x + 60, y });
  // A task for three trees does not lead to the same tree again.
  const trees = Object.keys(play.table('tree_db')).map(Number);
  // A goal is the spot in front of a tree and not the tree itself, so the two can be compared only
  // after mgrGame.before.
  const isBy = (id: number) => {
    const { x, y } = mgrGame.before(mgrGame.getNpcPos('InteractiveTree', id))!;
    const goal = goalOf(TREES)!;
    return goal.x === x && goal.y === y;
  };
  const first = trees.find(isBy)!;
  mgrTrees.tryShake(first);
  // `first > 0` fails if no tree was found at all; otherwise the second check would pass without
  // having tested anything.
  expect([first > 0, isBy(first)]).toEqual([true, false]);

  goalOf(RIDER);
  expect(play.dialogs()).toContain('vPhoneDialog');
});

it('the task list shows what can be done now, the nearest first, and the rest on another tab', async () => {
  const [COACH, CLINIC, RANCH, DONE] = [218_001_010, 1080, 219_001_010, 1061];
  const play = await newGame({ slot: 1, day: 40, hour: 9 });
  const { mgrPlot, mgrTask } = play.game;
  const tasks = play.table('plot_main_task_db');
  await play.live({ seconds: 2 });
  play.closeAll();
  for (const id of [COACH, CLINIC, RANCH, DONE]) mgrPlot.unlockNewTaskId(id);
  mgrTask.finishBaseTask(tasks[DONE]!.baseTaskId!);
  await play.open('vTaskDialog');
  const shown = () => {
    const list = play.view('vTaskDialog').nodeListTasks.getDatas() as { curTaskId: number }[];
    // The life has tasks of its own in the list; only the four of this test are compared.
    return list.map(({ curTaskId }) => curTaskId).filter((id) => [COACH, CLINIC, RANCH, DONE].includes(id));
  };
  // The finished task comes first, as in ranksOf. COACH is absent because its place is still
  // closed at 9:00.
  expect(shown()).toEqual([DONE, CLINIC, RANCH]);
  // Tab 1 is the second one, with the tasks that sortTasks puts aside for a later hour.
  play.view('vTaskDialog').tabsWhen.choose(1);
  expect(shown()).toEqual([COACH]);
  await play.tap('vTaskDialog/buttonGo');
  await play.live({ seconds: 1 });
  expect([play.dialogs(), play.world.role!.target !== null]).toEqual([[], true]);
});

it('the task card names the main story first, then what is urgent, and closed places last', async () => {
  const play = await newGame({ slot: 1, day: 39, hour: 9, gold: 100 });
  const { mgrPlot, mgrGameTimer } = play.game;
  const tasks = play.table('plot_main_task_db');
  play.closeAll();
  const [OWN, HUNGRY, BANK, CUT, SHELLS, MORE_WORK, COACH] = [20_500, 206_004_020, 212_012_010, 224_101_020, 226_002_020, 206_004_920, 218_001_010];
  // Listed in the order expected on day 40, so the same array serves as filter and as result.
  const wanted = [OWN, HUNGRY, BANK, CUT, SHELLS, MORE_WORK, COACH];
  const order = () => mgrPlot.getAllNeedShowTaskIds().flatMap(({ curTaskId }) => (wanted.includes(curTaskId) ? curTaskId : []));
  for (const id of wanted) if (id !== HUNGRY) mgrPlot.unlockNewTaskId(id);
  mgrGameTimer.tryOpenNewDay();
  mgrGameTimer.setDayAndTime(40, 9 * 3600);
  // Unlocked only after the day has changed, which makes it a task of day 40, while the others
  // date from the day before.
  mgrPlot.unlockNewTaskId(HUNGRY);
  expect(order()).toEqual(wanted);
  // Yesterday's task of the day is an ordinary one now, and the driving school has opened.
  mgrGameTimer.tryOpenNewDay();
  mgrGameTimer.setDayAndTime(41, 11 * 3600);
  // One day later HUNGRY drops from second to fifth place, and COACH rises from last to second.
  expect(order()).toEqual([OWN, COACH, BANK, CUT, HUNGRY, SHELLS, MORE_WORK]);
  // After the haircut its next step stands first.
  const next = tasks[CUT]!.nextId!;
  mgrPlot.unlockNewTaskId(next);
  // Index 1, because index 0 belongs to the main story.
  expect(mgrPlot.getAllNeedShowTaskIds()[1]!.curTaskId).toBe(next);
});

it('each new life gets a main task, even if the host asks for the older line, which has no steps', async () => {
  const { mgrCop, mgrOpening, mgrTask } = (await newGame({ slot: 1 })).game;
  // Starts a life anew with the given remote value and returns the story task at which its main
  // line stands.
  const begins = (newLine: number) => {
    mgrCop.setRemoteValue('b_open_new_main_task', newLine);
    mgrOpening.beginLife();
    return mgrTask.getMainTaskPoltTaskId();
  };
  const first = begins(1);
  // The value 0 must give the same task as 1, and that task must be a real one, not the 0 that
  // stands for none.
  expect([first > 0, begins(0)]).toEqual([true, first]);
});

it('the task list says who the person is to whom a step leads', async () => {
  const NOBODY_HAS_ASKED = 214_030_100;
  const play = await newGame({ slot: 2, day: 60, hour: 9 });
  play.game.mgrPlot.unlockNewTaskId(NOBODY_HAS_ASKED);
  await play.open('vTaskDialog', { curTaskId: NOBODY_HAS_ASKED });
  expect(play.texts().join()).toContain('婷儿，松松按摩的按摩师。点“前往”');
});
