import { cfg } from '@/cfg';
import type { ForceTaskRow, MainTaskRow } from '@/game/tasks/rows';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { inShape } from '@/zvframework/tools/shape';

/** Key of this evening's debt in the saved data of the day. It is saved because the page may be closed before the evening account is shown. */
const KEY = 'lastCall';
const noCall = { day: 0, baseTaskId: 0, who: '', name: '', amount: 0, bFirst: false, bPaid: false };
const isPaid = (baseTaskId: number): boolean => game.mgrTask.getBaseTaskState(baseTaskId) >= E_TASK_STATE.Finished;

/** Stores that somebody collects a debt this evening. `bOver`: the phone call has ended, so also store whether the player paid. */
export function rememberCall(call: MainTaskRow, bOver: boolean): void {
  const { baseTaskId, storyId, called = '', bill, bFirst = false } = call as ForceTaskRow;
  const { repaymentNum: amount, talkName: who = '' } = cfg.get_chat_db(storyId ?? 0) ?? {};
  if (!amount) return;
  const day = game.mgrGameTimer.getCurDayIndex();
  game.mgrGameTimer.setData(KEY, { day, baseTaskId, who, name: bill?.title ?? called, amount, bFirst, bPaid: bOver && isPaid(baseTaskId) });
}
/** Returns the debt that was collected on the evening of this day, if any. */
export function calledIn(day: number): Readonly<typeof noCall> | undefined {
  const last = inShape(game.mgrGameTimer.getData(KEY), noCall);
  // If the page was closed right after the payment, only the task knows that the sum was paid.
  return last.day === day && last.amount > 0 ? { ...last, bPaid: last.bPaid || isPaid(last.baseTaskId) } : undefined;
}
/** Returns the first line of the evening account, such as "还老乡900块，付清了，一分不少。", or '' if no debt was collected. */
export function tellCall(day: number): string {
  const { name, amount, bPaid } = calledIn(day) ?? {};
  if (!amount) return '';
  const bLacking = game.mgrGameTimer.getTotalAssets() < amount;
  return `${name}${amount}块，${bPaid ? '付清了，一分不少' : `${bLacking ? '没凑齐，' : ''}晚七天给`}。`;
}
