import { E_JOB_ID, type JobId } from '@/zvframework/Const';
import type { BuffType } from '@/zvframework/E_BUFF_TYPE';
import { formatNumToStr } from '@/zvframework/tools/texts';

/** Hours of work from which the pay of an hour is told. */
export const ENOUGH = 0.25;

/** The part of the usual pay that an unskilled player gets. It is less where only complete work is paid, such as full baskets of bricks. */
export const CLUMSY = 0.6;
const clumsyAt: Partial<Record<JobId, number>> = { [E_JOB_ID.moveBrick]: 1 / 3, [E_JOB_ID.delivery]: 0.55 };
/** Returns the 元 an hour of an unskilled and of a skilled player, for a job that usually brings `usual`. */
export const handsOf = (usual: number, jobId?: JobId | 0): readonly [clumsy: number, clever: number] => [
  ((jobId && clumsyAt[jobId]) || CLUMSY) * usual,
  1.4 * usual,
];

/** What raises the pay of a kind of work, beside what raises all pay. A notice on the agency's board tells it. */
export interface Raised {
  /** 'none': no buff raises it. */
  buff?: BuffType | 'none';
  /** The privilege that raises it, if it isn't that of other work. */
  vip?: 'SALE_GOODS' | 'none';
}
/**
 * Returns the pay of a job, the same on every board, dialog, list and bill. Examples: 每小时80到160元, 每小时约60元.
 * @piece work
 */
export function hourText(least: number, most = least): string {
  const [from, to] = [Math.round(least), Math.round(most)];
  return `每小时${from === to ? '约' : `${from}到`}${to}元`;
}

/**
 * Returns the last line of a bill: what an hour has brought, and what would bring more.
 * @piece work
 */
export function tellHour(pay: number, hours: number, more = ''): string {
  if (hours < ENOUGH) return more;
  const anHour = Math.round(pay / hours);
  return `每小时${anHour < 0 ? `亏${formatNumToStr(-anHour)}` : formatNumToStr(anHour)}元。${more}`;
}
