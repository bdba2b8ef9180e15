import { game } from '@/zvframework/game';

/** Whole hours between which work can begin. */
export interface OpeningHours {
  from: number;
  to: number;
}

/** The door of every job: no other work under way, within the hours, and fit for it. Who is turned away is told why. */
export function mayWork({ from, to }: OpeningHours): boolean {
  const hour = game.mgrGameTimer.getHour();
  const { bCanJob, jobTip } = game.mgrPlayerState.getStateAnimationData();
  const refusals: [refused: boolean, tip: string][] = [
    [game.mgrDelivery.isWorking(), '你正在送外卖!'],
    [game.mgrSecurityGuard.isWorking(), '你正在当保安!'],
    [hour < from, '现在的时间太早了!'],
    [hour > to, '已经过了工作时间, 请明天再来吧!'],
    [!bCanJob, jobTip],
  ];
  const refusal = refusals.find(([refused]) => refused);
  if (refusal) game.mgrTip.showMsgTip(refusal[1]);
  return !refusal;
}
