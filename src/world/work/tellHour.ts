import { formatNumToStr } from '@/zvframework/tools/texts';

/** Hours of which one can say what an hour of them brings. */
const ENOUGH = 0.25;

/**
 * The last words of a bill: what an hour has brought, and what would bring more.
 * @piece work
 */
export function tellHour(pay: number, hours: number, more = ''): string {
  if (hours < ENOUGH) return more;
  const anHour = Math.round(pay / hours);
  return `一小时${anHour < 0 ? `亏${formatNumToStr(-anHour)}` : formatNumToStr(anHour)}元。${more}`;
}
