/*
 * Draws the festival's daily tasks and pays their rewards. `startDay` compares the stored date
 * with the present one; on a new day it pays what is finished, resets the daily counters and has
 * `generateDailyTask` draw and save a new list. `getTaskIds` goes through it first, so a reader
 * gets the list of the current day while the festival is open.
 */
import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { feastTime } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { extractOne } from '@/zvframework/tools/random';
import { isOneDay } from '@/zvframework/tools/texts';
import { NewYear } from './NewYear';

const TASKS_A_DAY = 3;

/** The three festival tasks, drawn anew each real day. */
export class DayTasks extends NewYear {
  /** Draws new tasks if the date has changed. Called before every use of the tasks. */
  static startDay(): void {
    const { record } = game.mgrNewYear2024;
    const now = feastTime();
    if (!game.mgrNewYear2024.isOpen() || isOneDay(record.lastRefreshLimitTime / 1000, now / 1000)) return;
    // Gives the rewards of yesterday's finished tasks first.
    for (const id of record.dailyTaskIds ?? []) game.mgrNewYear2024.tryReceiveTaskReward(id);
    // Saved by `generateDailyTask`, which stores the whole record at its end.
    Object.assign(record, { lastRefreshLimitTime: now, lookedAdCount: 0, rebateDragonCloudNum: 0 });
    game.mgrNewYear2024.generateDailyTask();
  }

  static generateDailyTask(): void {
    const { mgrTask, mgrNewYear2024: feast } = game;
    const possible = Object.values(cfg.get_year2024_task_db_map()).filter(({ id, condition }) =>
      Condition.holds(condition, `year2024_task_db ${id}`),
    );
    // If several required tasks are possible, the last one is taken and the rest are dropped, as
    // `others` leaves them out.
    const first = possible.findLast(({ bMust }) => bMust);
    const others = possible.filter(({ bMust }) => !bMust);
    const drawn = first ? [first] : [];
    // Stops early when the possible tasks run out: a required one and a single other make two
    // tasks.
    while (drawn.length < TASKS_A_DAY && others.length > 0) drawn.push(extractOne(others)!);
    for (const { baseTaskId } of drawn) {
      // Clears the progress of an earlier day, which is why finished tasks have to be paid before
      // the draw.
      mgrTask.resetBaseTaskId(baseTaskId);
      mgrTask.unlockBaskTaskId(baseTaskId);
    }
    feast.record.dailyTaskIds = drawn.map(({ id }) => id);
    feast.saveRecord();
  }
  static getTaskIds(): number[] {
    game.mgrNewYear2024.startDay();
    return game.mgrNewYear2024.record.dailyTaskIds ?? [];
  }
  static tryReceiveTaskReward(taskId: number): boolean {
    const { mgrTask, mgrBag, mgrTip } = game;
    const row = cfg.get_year2024_task_db(taskId);
    if (!row?.baseTaskId || mgrTask.getBaseTaskState(row.baseTaskId) !== E_TASK_STATE.Finished) return false;
    // Marked as taken before the goods are handed out, so a further call finds the task no longer
    // `Finished` and gives nothing.
    mgrTask.setBaseTaskState(row.baseTaskId, E_TASK_STATE.GetedReward);
    for (const [itemId, amount] of row.rewards) {
      mgrBag.addItemAmount(itemId, amount, '');
      mgrTip.addGotItemTip(itemId, amount);
    }
    return true;
  }
}
