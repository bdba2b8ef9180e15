/*
 * Checks how mgrPlot leads a player through series of steps, on a table of five small rows in
 * place of the real content. One game is started for all tests, and before each of them the date,
 * both tables and the saved progress are set back and the managers reloaded, so no test depends on
 * another. The helpers `state` and `finish` read and advance steps by their id, which is also the
 * id of the base task.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { PlotMainTaskRow } from './rows';

/**
 * These are compared directly with the numbers that getTaskState returns, so they must agree with
 * its states.
 */
const [LOCKED, EXECUTING, FINISHED, REWARDED] = [1, 2, 3, 4];

let play: Play;
/** Two series of three steps and of one, and a branch. Each step has the base task with its own number. */
const steps: Partial<PlotMainTaskRow>[] = [
  { id: 10, nextId: 11, brachStartIds: [30], brachCondition: ['DAY>=4'] },
  { id: 11, nextId: 12, condition: 'DAY>=5' },
  { id: 12 },
  { id: 20 },
  { id: 30 },
];
const state = (...ids: number[]) => ids.map((id) => play.game.mgrPlot.getTaskState(id));
/**
 * The base task has to be finished before the reward can be taken. The result is the id of the
 * next step, even if that step is still locked.
 */
const finish = (id: number) => {
  play.game.mgrTask.finishBaseTask(id);
  return play.game.mgrPlot.obtainTaskReward(id);
};

beforeAll(async () => {
  play = await newGame({ slot: 1, day: 3 });
});
beforeEach(() => {
  const { mgrGameRole, mgrGameTimer } = play.game;
  mgrGameTimer.setDayAndTime(3, 30_000);
  const table = <Row extends { id?: number }>(rows: Row[]) => Object.fromEntries(rows.map((row) => [row.id, row]));
  mgrGameRole.allCfg!.plot_main_task_db = table(steps.map((step) => ({ title: 'x', baseTaskId: step.id, rewardItems: [[2, 5]], ...step })));
  mgrGameRole.allCfg!.base_task_db = table(steps.map(({ id }) => ({ id, exeMsg: 'MSG_CHESS', param: '', symbol: 'NONE', exeValue: 1 })));
  // The saved progress must be gone before the managers load, because they take up their state
  // from it.
  for (const key of ['mgrTask', 'mgrPlot']) mgrGameTimer.setData(key, undefined);
  mgrGameRole.loadRoleManagers();
});

it('a series waits for the day of its next step and of a branch, also after a restart', () => {
  // Managers complain about steps that this small table lacks.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { mgrPlot, mgrGameTimer, mgrGameRole } = play.game;
  mgrPlot.unlockNewTaskId(10);
  expect(state(10, 11, 30)).toEqual([EXECUTING, LOCKED, LOCKED]);
  expect(finish(10)).toBe(11);
  expect(state(10, 11, 30)).toEqual([REWARDED, LOCKED, LOCKED]);
  mgrGameTimer.setDayAndTime(4, 30_000);
  mgrPlot.tryUpdate(1);
  // On day 4 the branch with DAY>=4 opens, while step 11 waits for day 5.
  expect(state(11, 30)).toEqual([LOCKED, EXECUTING]);
  // Reloads while step 11 is still waiting, so the wait itself has to survive in the saved data.
  mgrGameRole.loadRoleManagers();
  mgrGameTimer.setDayAndTime(5, 30_000);
  mgrPlot.tryUpdate(1);
  expect(state(10, 11, 30)).toEqual([REWARDED, EXECUTING, EXECUTING]);
});

it('after an update, a saved series goes on in its changed story, or is forgotten if the story is gone', () => {
  const { mgrPlot, mgrGameTimer, mgrGameRole } = play.game;
  for (const start of [10, 20, 30]) mgrPlot.unlockNewTaskId(start);
  const saved = mgrGameTimer.getData<{ taskInfos: Record<number, { curTaskId: number }> }>('mgrPlot')!;
  // The current step has moved to another series, and row 30 is gone.
  saved.taskInfos[10]!.curTaskId = 20;
  Reflect.deleteProperty(mgrGameRole.allCfg!.plot_main_task_db!, 30);
  mgrGameRole.loadRoleManagers();
  // Step 20 is not part of series 10, so that series is expected to go on at 12, its last step.
  // Series 20 keeps running on its own.
  expect({ step: mgrPlot.getTaskInfo(10)?.curTaskId, gone: mgrPlot.getTaskInfo(30), states: state(12, 20) }).toEqual({
    step: 12,
    gone: undefined,
    states: [EXECUTING, EXECUTING],
  });
});

it('the list shows pinned steps first, then finished ones, then the newest', () => {
  const { mgrPlot, mgrTask, mgrGameTimer } = play.game;
  for (const [i, start] of [10, 20, 30].entries()) {
    // Each start is one second later than the one before, which makes 30 the newest.
    mgrGameTimer.setDayAndTime(3, 30_000 + i);
    mgrPlot.unlockNewTaskId(start);
  }
  const order = () => [...mgrPlot.getAllNeedShowTaskIds(), ...mgrPlot.getDone()].map(({ curTaskId }) => curTaskId);
  expect(order()).toEqual([30, 20, 10]);
  mgrTask.finishBaseTask(10);
  expect([order(), state(10)]).toEqual([[10, 30, 20], [FINISHED]]);
  // Pinning 30 twice must neither release it nor list it twice. The latest pinned step stands
  // first, even before the finished 10.
  for (const start of [20, 30, 30]) mgrPlot.topTask(start);
  expect(order()).toEqual([30, 20, 10]);
  finish(30);
  // Once its reward is taken, 30 moves to the end although it was pinned.
  expect(order()).toEqual([20, 10, 30]);
});

it('a series can be played again, or skipped without its rewards', () => {
  const { mgrPlot, mgrBag } = play.game;
  const before = mgrBag.getItemAmount(2);
  const earned = () => mgrBag.getItemAmount(2) - before;
  mgrPlot.unlockNewTaskId(20);
  finish(20);
  mgrPlot.resetTask(20);
  mgrPlot.unlockNewTaskId(20);
  finish(20);
  // Two runs with 5 pieces each give 10. The skipped series below must leave this sum unchanged.
  expect(earned()).toBe(10);
  mgrPlot.finishSeriesTask(10);
  expect([earned(), ...state(10, 11, 12)]).toEqual([10, REWARDED, REWARDED, REWARDED]);
});

it('a step can be carried out only near its place', () => {
  const { mgrPlot, mgrGame, mgrGameRole } = play.game;
  Object.assign(mgrGameRole.allCfg!.plot_main_task_db![20]!, { executeTaskNpcTag: 'NPCTony', finishTaskPathPoint: 'NPCHotel', fishTaskRange: 100 });
  mgrPlot.unlockNewTaskId(20);
  const { x, y } = mgrGame.getPathPointData('NPCHotel')!;
  // The distance is measured to the hotel, not to the person who offers the step. Exactly 100 away
  // still counts, 101 doesn't.
  const offers = [100, 101].map((away) => {
    mgrGame.setRolePos({ x: x - away, y });
    return mgrPlot.getTaskOptions('NPCTony').length;
  });
  expect(offers).toEqual([1, 0]);
});

it('a step that waits for a talk makes that talk possible again, and no other', () => {
  const { mgrPlot, mgrGameRole } = play.game;
  const talk = { npcId: 7, bFirst: true, content: '!' };
  mgrGameRole.allCfg!.plot_chat_db = { 2: { ...talk, id: 2, mutexGroup: 1 }, 3: { ...talk, id: 3 } };
  Object.assign(mgrGameRole.allCfg!.base_task_db![20]!, { exeMsg: 'MSG_CHAT_WITH_PLOT_NPC', exeValue: 2 });
  // Both talks are entered as already held. Unlocking the step that waits for talk 2 must strike
  // out that one and leave 3.
  for (const chatId of [2, 3]) mgrPlot.addNewChat(7, chatId);
  mgrPlot.unlockNewTaskId(20);
  expect(mgrPlot.getNpcInfo(7)!.historyChat.map(({ chatId }) => chatId)).toEqual([3]);
});
