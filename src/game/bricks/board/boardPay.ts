import { handsOf, hourText } from '@/world/work/tellHour';
import { game } from '@/zvframework/game';
import { hourWithTea } from '../brickWage';
import type { JobAgentJobsRow } from '../rows';

/** Trades with titles: at which one the player is, and how many there are. */
const titles = {
  mgrMoveBrick: () => [game.mgrMoveBrick.level, 10],
  mgrPlate: () => [game.mgrPlate.level, 10],
  mgrDiversion: () => [game.mgrDiversion.level, 10],
  mgrExpress: () => [game.mgrExpress.getCurLv(), 10],
  mgrDelivery: () => [game.mgrDelivery.calcLevel(), 6],
  mgrHouseMoving: () => [game.mgrHouseMoving.curLevel, game.mgrHouseMoving.maxLevel],
} satisfies Partial<Record<keyof typeof game, () => [title: number, last: number]>>;
export type TitledTrade = keyof typeof titles;

type Paid = Pick<JobAgentJobsRow, 'jobId' | 'hour' | 'bSkilled' | 'titledBy' | 'buff' | 'vip'>;
type Hour = NonNullable<Paid['hour']>;
/** 元 of an hour that the player can expect, from a clumsy to a clever one. */
function foresee([first, later]: Hour, { jobId, bSkilled, titledBy }: Paid): readonly [least: number, most: number] {
  if (!titledBy) return [bSkilled ? handsOf(first)[0] : first, later];
  const [title, last] = titles[titledBy]() as [number, number];
  const usual = first * (later / first) ** ((title - 1) / (last - 1));
  return handsOf(usual, jobId);
}
/** What he can take home for an hour of today, with all that the day and his friends add and without what the agency `keeps`; '' for work without pay. */
export function tellBoardPay(work: Paid, keeps: number): string {
  if (!work.hour) return '';
  const hour = foresee(work.hour, work);
  const [least, most] = work.titledBy === 'mgrMoveBrick' ? hourWithTea(hour) : hour;
  return hourText(game.mgrOptions.ofToday(least * (1 - keeps), work), game.mgrOptions.ofToday(most * (1 - keeps), work));
}
