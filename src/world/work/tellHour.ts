import { E_JOB_ID, type JobId } from '@/zvframework/Const';
import type { BuffType } from '@/zvframework/E_BUFF_TYPE';
import { formatNumToStr } from '@/zvframework/tools/texts';

/** Hours that a shift has to last for its bill to show the pay per hour. */
export const ENOUGH = 0.25;

/** The part of the usual pay that an unskilled player gets. It is less where only complete work is paid, such as full baskets of bricks. */
export const CLUMSY = 0.6;
const clumsyAt: Partial<Record<JobId, number>> = { [E_JOB_ID.moveBrick]: 1 / 3, [E_JOB_ID.delivery]: 0.55 };
/** Returns the hourly pay in 元 of an unskilled and of a skilled player, for a job that usually pays `usual`. */
export const handsOf = (usual: number, jobId?: JobId | 0): readonly [clumsy: number, clever: number] => [
  ((jobId && clumsyAt[jobId]) || CLUMSY) * usual,
  1.4 * usual,
];

/** The buff and the privilege that raise the pay of one kind of work. A notice on the agency's board names them. */
export interface Raised {
  /** The buff that raises this pay; 'none' if no buff does. */
  buff?: BuffType | 'none';
  /** The VIP privilege that raises this pay, if it isn't the usual one for work; 'none' if no privilege does. */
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
