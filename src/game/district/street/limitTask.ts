import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { DAY, HOUR, MINUTE } from '@/zvframework/tools/time';
import { config, now, street } from './street';

const isExecuting = (baseTaskId: number): boolean => game.mgrTask.getBaseTaskState(baseTaskId) === E_TASK_STATE.Executing;

/** Whether the task with a time limit is running: earn a sum within some days. */
export const isLimitTaskExeing = (): boolean => isExecuting(config().limitTaskId);
/** Whether the same task without a limit is running, which follows if the time was too short. */
export const isOutTimeTaskExeing = (): boolean => isExecuting(config().outTimeTaskId);
export const getStartLimitTaskTime = (): number => street.record.startLimitTaskTime;
export const getLimitIncome = (): number => street.record.limitIncome;
export const isLimitTaskLimitFinish = (): boolean => street.record.bLimitFinishLimitTask;

function endLimitTask(bInTime: boolean): void {
  street.record.bLimitFinishLimitTask = bInTime;
  game.mgrMapBuild.saveRecord();
  game.mgrTask.commitData('MSG_MAP_BUILD_LIMIT_TASK', 1);
}
/** Starts the time of the task when it is first seen running, and ends it when the time is up. */
export function checkLimitTask(): void {
  if (!isLimitTaskExeing()) return;
  const { record } = street;
  if (!record.startLimitTaskTime) {
    record.startLimitTaskTime = now();
    game.mgrMapBuild.saveRecord();
  }
  if (record.startLimitTaskTime + config().limitDay * DAY <= now()) endLimitTask(false);
}
/** Called when shops have earned money. */
export function countIncome(earned: number): void {
  const { record } = street;
  const bLimited = isLimitTaskExeing();
  if (bLimited || isOutTimeTaskExeing()) {
    record.limitIncome += earned;
    if (record.limitIncome >= config().taskNeedCount) {
      if (bLimited) endLimitTask(true);
      else game.mgrTask.commitData('MSG_MAP_BUILD_LIMIT_TASK_OUT', 1);
    }
  }
  game.mgrTask.commitData('MSG_MAP_BUILD_SELL_INCOME', earned);
}

/** Returns the text on the task card for one of the two tasks. */
export function limitTaskText(baseTaskId: number): string {
  const { limitTaskId, limitDay, taskNeedCount } = config();
  const earned = `${Math.min(getLimitIncome(), taskNeedCount)}/${taskNeedCount}`;
  if (baseTaskId !== limitTaskId) return `目标营业额${earned}`;
  if (!isLimitTaskExeing()) return isLimitTaskLimitFinish() ? '完成限时任务' : '超时';
  const left = Math.max(0, (getStartLimitTaskTime() || now()) + limitDay * DAY - now());
  const [days, hours, minutes] = [left / DAY, (left % DAY) / HOUR, (left % HOUR) / MINUTE].map(Math.floor);
  // The first row of the task card has room only for the first half of this text.
  return `剩余${days}天${hours}时${minutes}分，目标${earned}`;
}
