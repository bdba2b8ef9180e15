import { GUESTS } from '#content/goods/oddHours';
import { cfg } from '@/cfg';
import { Wage } from '@/world/work/Wage';
import type { JobId } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';

export interface OddHour {
  jobId: JobId | 0;
  /** 元 from the guests who were helped. */
  tips: number;
}
export function oddJobWage({ jobId, tips }: OddHour): Wage {
  const { reason, workId, pay, feel, full, health } = cfg.get_odd_job_db(jobId)!;
  return new Wage({ jobId: jobId || undefined, keptBy: 'mgrJob', workId, earned: pay + tips, reason, hours: 1, feel, full, health });
}

/** Shows the pay for an hour of simple work, with words of the person in charge. `pay` is called when the player takes it. */
export function countOut(hour: OddHour, pay: (wage: Wage) => void): void {
  const wage = oddJobWage(hour);
  const { mgrOptions, mgrStory } = game;
  const { overStoryIds, noTips, pay: hourly, tip } = cfg.get_odd_job_db(hour.jobId)!;
  const paid = `工钱${hourly}块${hour.tips ? `，小费${hour.tips}块。` : `。${noTips}`}`;
  const best = GUESTS * tip;
  const says = `${paid}${hour.tips < best ? `三个都帮上是${hourly + best}块，明天换一拨人。` : '三个都帮上了，明天还有别人。'}`;
  const good = wage.bonus > 0 ? `今天顺，再添${formatNumToStr(wage.bonus)}块。` : '';
  const ends = `oddJob${hour.jobId}`;
  const over = mgrOptions.turnOf(
    ends,
    overStoryIds.map((id) => ({ id })),
  )!.id;
  mgrOptions.hear(ends, over);
  mgrStory.playStory(over, says + good, [{ content: `收下${formatNumToStr(wage.amount)}块` }], () => pay(wage));
}
export function takePay(wage: Wage): void {
  wage.pay();
  game.mgrTip.showMsgTip(`到手${formatNumToStr(wage.amount)}块`);
}
