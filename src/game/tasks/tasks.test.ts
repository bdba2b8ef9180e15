import { beforeAll, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { workTime } from '../../../test/workTime';
import type { E_TASK_MESSEGE } from './E_TASK_MESSEGE';
import type { BaseTaskRow, TaskSymbol } from './rows';

const EVENT: E_TASK_MESSEGE = 'MSG_GOBANG_WIN';
const [EXECUTING, FINISHED] = [2, 3];

let play: Play;
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 5 });
});
/** A life that has only these tasks. */
function withTasks(...rows: Partial<BaseTaskRow>[]): void {
  const { allCfg } = play.game.mgrGameRole;
  const list = rows.map((row, i) => ({ id: i + 1, exeMsg: EVENT, param: '', symbol: 'NONE', exeValue: 1, bDefaultUnlcok: 1, ...row }));
  allCfg!.base_task_db = Object.fromEntries(list.map((row) => [row.id, row]));
  play.game.mgrGameTimer.setData('mgrTask', undefined);
  play.game.mgrGameRole.loadRoleManagers();
}

it.each<{ symbol: TaskSymbol; wanted: number; told: number[]; days?: number[]; at: number; before: [number, number] }>([
  { symbol: 'LESS', wanted: 3, told: [3, 2], at: 2, before: [0, 1] },
  { symbol: 'LESSEQUAL', wanted: 3, told: [4, 3], at: 2, before: [0, 1] },
  { symbol: 'GREATOR', wanted: 3, told: [3, 4], at: 2, before: [0, 1] },
  { symbol: 'EQUAL', wanted: 3, told: [4, 2, 3], at: 3, before: [0, 1] },
  { symbol: 'GREATOREQUAL', wanted: 100, told: [60, 40, 120], at: 3, before: [40, 100] },
  { symbol: 'ACCUMULATE', wanted: 10, told: [4, 5, 1], at: 3, before: [9, 10] },
  { symbol: 'CONTINUE_ACCUMULATE', wanted: 3, told: [1, 1, 0, 1, 1, 1], at: 6, before: [2, 3] },
  { symbol: 'DAY_CONTINUE', wanted: 3, told: [1, 1, 1, 1, 1, 1], days: [5, 5, 6, 8, 9, 10], at: 6, before: [2, 3] },
])('$symbol $wanted is done by report $at', ({ symbol, wanted, told, days, at, before }) => {
  withTasks({ symbol, exeValue: wanted });
  const { mgrTask, mgrGameTimer } = play.game;
  for (const [i, value] of told.entries()) {
    if (i === at - 1) expect([mgrTask.getBaseTaskState(1), mgrTask.getBaseTaskProgress(1)]).toEqual([EXECUTING, before]);
    if (days) mgrGameTimer.setDayAndTime(days[i]!, 30_000);
    mgrTask.commitData(EVENT, value);
  }
  expect(mgrTask.getBaseTaskState(1)).toBe(FINISHED);
  mgrTask.commitData(EVENT, told.at(-1)!);
  expect(mgrTask.getBaseTaskProgress(1)[0]).toBe(mgrTask.getBaseTaskProgress(1)[1]);
});

it('counts what it is about, and nothing else', () => {
  withTasks(
    { symbol: 'ACCUMULATE', exeValue: 9 },
    { symbol: 'ACCUMULATE', exeValue: 9, param: '2001' },
    { symbol: 'ACCUMULATE', exeValue: 9, param: 2001 },
  );
  const { mgrTask } = play.game;
  mgrTask.commitData(EVENT, 5, '2001');
  mgrTask.commitData(EVENT, 3);
  expect([1, 2, 3].map((id) => mgrTask.getBaseTaskProgress(id)[0])).toEqual([3, 5, 5]);
});

it('thousands of tasks do not slow down what happens all the time', () => {
  withTasks(
    ...Array.from({ length: 5000 }, (_, i): Partial<BaseTaskRow> => (i % 500 ? { exeMsg: 'MSG_CHESS' } : { symbol: 'ACCUMULATE', exeValue: 1e9 })),
  );
  const batch = () => {
    const begin = workTime();
    for (let i = 0; i < 500; i++) play.game.mgrTask.commitData(EVENT, 1);
    return workTime() - begin;
  };
  // The quickest of many: others may be using the machine.
  expect(Math.min(...Array.from({ length: 40 }, batch)) / 500, 'ms for a report that ten tasks count').toBeLessThan(0.02);
});
