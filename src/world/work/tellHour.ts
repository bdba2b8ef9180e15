import { E_JOB_ID, type JobId } from '@/zvframework/Const';
import type { BuffType } from '@/zvframework/E_BUFF_TYPE';
import { formatNumToStr } from '@/zvframework/tools/texts';

/** Hours of which one can say what an hour of them brings. */
export const ENOUGH = 0.25;

/** The part of the usual pay that clumsy hands earn. Bricks are paid by the full basket, and nobody thanks for half a soup. */
export const CLUMSY = 0.6;
const clumsyAt: Partial<Record<JobId, number>> = { [E_JOB_ID.moveBrick]: 1 / 3, [E_JOB_ID.delivery]: 0.55 };
/** 元 of an hour of skilled work that usually brings so much: from a clumsy hand to a clever one. */
export const handsOf = (usual: number, jobId?: JobId | 0): readonly [clumsy: number, clever: number] => [
  ((jobId && clumsyAt[jobId]) || CLUMSY) * usual,
  1.4 * usual,
];

/** What raises the pay of a kind of work, beside what raises all: a notice on the agency's board says it. */
export interface Raised {
  /** For 'none' nothing does. */
  buff?: BuffType | 'none';
  /** The privilege that raises it, where it is not that of other work. */
  vip?: 'SALE_GOODS' | 'none';
}
/**
 * What work pays, the same on every board, door, list and bill: 每小时80到160元, 每小时约60元.
 * @piece work
 */
export function hourText(least: number, most = least): string {
  const [from, to] = [Math.round(least), Math.round(most)];
  return `每小时${from === to ? '约' : `${from}到`}${to}元`;
}

/**
 * The last words of a bill: what an hour has brought, and what would bring more.
 * @piece work
 */
export function tellHour(pay: number, hours: number, more = ''): string {
  if (hours < ENOUGH) return more;
  const anHour = Math.round(pay / hours);
  return `每小时${anHour < 0 ? `亏${formatNumToStr(-anHour)}` : formatNumToStr(anHour)}元。${more}`;
}
