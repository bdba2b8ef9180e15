import { game } from '@/zvframework/game';

/** Whole hours between which work can begin. */
export interface OpeningHours {
  from: number;
  to: number;
}

/** Reasons why not, in their order, and what would help. */
export type Refusals = readonly (readonly [refused: boolean, tip: string, help?: string])[];
/** Whether nothing speaks against it. Who is turned away is told the first reason. */
export function isLetIn(refusals: Refusals): boolean {
  const refusal = refusals.find(([refused]) => refused);
  if (refusal) {
    const [, tip, help] = refusal;
    if (help) game.mgrTip.showMsgTip(help);
    game.mgrTip.showMsgTip(tip);
  }
  return !refusal;
}
/** Within the hours, and fit for it. */
export function fitFor({ from, to }: OpeningHours, hour = game.mgrGameTimer.getHour()): Refusals {
  const { bCanJob, jobTip } = game.mgrPlayerState.getStateAnimationData();
  return [
    [hour < from, '现在的时间太早了!', `${from}点开始, 到时候再来`],
    [hour > to, '已经过了工作时间, 请明天再来吧!'],
    [!bCanJob, jobTip],
  ];
}

/** The door of every job: no other work under way, within the hours, and fit for it. */
export const mayWork = (hours: OpeningHours): boolean =>
  isLetIn([[game.mgrDelivery.isWorking(), '你正在送外卖!'], [game.mgrSecurityGuard.isWorking(), '你正在当保安!'], ...fitFor(hours)]);
