import { cfg } from '@/cfg';
import { Wage } from '@/world/work/Wage';
import type { JobId } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';

/** 元 for the hour, and for each guest helped. With two of three that makes the usual eighteen. */
export const HOUR_PAY = 14;
export const TIP = 2;
export const GUESTS = 3;
/** Effort of an hour of simple work, beside the passing of time. */
const EFFORT = { full: -2, health: -1 } as const;

export interface OddHour {
  jobId: JobId | 0;
  /** 元 */
  tips: number;
}
export function oddJobWage({ jobId, tips }: OddHour): Wage {
  const { reason, workId } = cfg.get_odd_job_db(jobId) ?? {};
  return new Wage({ jobId: jobId || undefined, keptBy: 'mgrJob', workId, earned: HOUR_PAY + tips, reason, hours: 1, ...EFFORT });
}

/** Pays an hour of simple work, with the words of the person in charge. */
export function countOut(hour: OddHour, pay: (wage: Wage) => void): void {
  const wage = oddJobWage(hour);
  const { overStoryId, noTips } = cfg.get_odd_job_db(hour.jobId)!;
  const says = `工钱${HOUR_PAY}块${hour.tips ? `，小费${hour.tips}块。` : `。${noTips}`}`;
  const good = wage.bonus > 0 ? `今天顺，再添${formatNumToStr(wage.bonus)}块。` : '';
  game.mgrStory.playStory(overStoryId, says + good, [{ content: `收下${formatNumToStr(wage.amount)}块` }], () => pay(wage));
}
export function takePay(wage: Wage): void {
  wage.pay();
  game.mgrTip.showMsgTip(`到手${formatNumToStr(wage.amount)}块`);
}
