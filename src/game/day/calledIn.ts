import { cfg } from '@/cfg';
import type { ForceTaskRow, MainTaskRow } from '@/game/tasks/rows';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { inShape } from '@/zvframework/tools/shape';

/** Kept with the day: the page may close before the evening is told. */
const KEY = 'lastCall';
const noCall = { day: 0, baseTaskId: 0, who: '', name: '', amount: 0, bFirst: false, bPaid: false };
const isPaid = (baseTaskId: number): boolean => game.mgrTask.getBaseTaskState(baseTaskId) >= E_TASK_STATE.Finished;

/** The last sum that somebody has called for: who it was, and what it is called on the card. `bOver`: also whether he has got it. */
export function rememberCall(call: MainTaskRow, bOver: boolean): void {
  const { baseTaskId, storyId, called = '', bill, bFirst = false } = call as ForceTaskRow;
  const { repaymentNum: amount, talkName: who = '' } = cfg.get_chat_db(storyId ?? 0) ?? {};
  if (!amount) return;
  const day = game.mgrGameTimer.getCurDayIndex();
  game.mgrGameTimer.setData(KEY, { day, baseTaskId, who, name: bill?.title ?? called, amount, bFirst, bPaid: bOver && isPaid(baseTaskId) });
}
/** What was called for on the evening of this day. */
export function calledIn(day: number): Readonly<typeof noCall> | undefined {
  const last = inShape(game.mgrGameTimer.getData(KEY), noCall);
  // Whoever has paid may have closed the page before the last word.
  return last.day === day && last.amount > 0 ? { ...last, bPaid: last.bPaid || isPaid(last.baseTaskId) } : undefined;
}
/** With this the page of the evening begins: "还老乡900块，付清了，一分不少。" */
export function tellCall(day: number): string {
  const { name, amount, bPaid } = calledIn(day) ?? {};
  if (!amount) return '';
  const bLacking = game.mgrGameTimer.getTotalAssets() < amount;
  return `${name}${amount}块，${bPaid ? '付清了，一分不少' : `${bLacking ? '没凑齐，' : ''}晚七天给`}。`;
}
