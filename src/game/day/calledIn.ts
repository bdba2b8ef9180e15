import { cfg } from '@/cfg';
import type { ForceTaskRow, MainTaskRow } from '@/game/tasks/rows';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';

/** The last sum that somebody has called for: who it was, and what it is called on the card. */
const last = slot.memory(() => ({ day: 0, who: '', name: '', amount: 0, bFirst: false, bPaid: false }));

export function rememberCall(call: MainTaskRow): void {
  const { baseTaskId, storyId, called = '', bill, bFirst = false } = call as ForceTaskRow;
  const { repaymentNum: amount, talkName: who } = cfg.get_chat_db(storyId ?? 0) ?? {};
  if (!amount) return;
  const bPaid = game.mgrTask.getBaseTaskState(baseTaskId) >= E_TASK_STATE.Finished;
  Object.assign(last, { day: game.mgrGameTimer.getCurDayIndex(), who, name: bill?.title ?? called, amount, bFirst, bPaid });
}
/** What was called for on the evening of this day. */
export const calledIn = (day: number): Readonly<typeof last> | undefined => (last.day === day ? last : undefined);
/** With this the page of the evening begins: "还老乡900块，付清了，一分不少。" */
export function tellCall(day: number): string {
  const { name, amount, bPaid } = calledIn(day) ?? {};
  if (!amount) return '';
  const bLacking = game.mgrGameTimer.getTotalAssets() < amount;
  return `${name}${amount}块，${bPaid ? '付清了，一分不少' : `${bLacking ? '没凑齐，' : ''}晚七天给`}。`;
}
