import { cfg, madeOf } from '@/cfg';
import type { JobAgentJobsRow } from '@/game/bricks/rows';
import { handsOf, type Raised } from '@/world/work/tellHour';
import type { TradeTitle } from '@/world/work/titles';
import { E_JOB_ID, type JobId } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { OptionRow } from './rows';
import type { Paid } from './workByPlace';

/** 元 an hour: for a clumsy player, and for a skilled one. */
export type Hour = readonly [least: number, most: number];

/** Jobs with titles: the player's title, and the number of titles. */
const titles = {
  mgrMoveBrick: () => [game.mgrMoveBrick.level, 10],
  mgrPlate: () => [game.mgrPlate.level, 10],
  mgrDiversion: () => [game.mgrDiversion.level, 10],
  mgrExpress: () => [game.mgrExpress.getCurLv(), 10],
  mgrDelivery: () => [game.mgrDelivery.calcLevel(), 6],
  mgrHouseMoving: () => [game.mgrHouseMoving.curLevel, game.mgrHouseMoving.maxLevel],
  mgrDiDi: () => [game.mgrDiDi.getDriverLevel(), Object.keys(cfg.get_didi_level_db_map()).length],
  // Three recipes come with the stall, and each one that a regular customer teaches counts as a title.
  mgrBreakfast: () => [Math.max(1, game.mgrBreakfast.getMenuCount() - 2), 10],
} satisfies Partial<Record<keyof typeof game, () => [title: number, last: number]>>;
export type TitledTrade = keyof typeof titles;

const notices = madeOf('job_agent_jobs_db', (rows) => new Map(rows.map((row) => [row.optionId ?? 0, row])));
/** Returns the notice for this work on the agency's board, if there is one. */
export const noticeOf = ({ id }: Paid): JobAgentJobsRow | undefined => notices().get(id);

/** Returns which buff and which privilege raise the pay. Jobs without a notice get the usual ones, and work that isn't a job gets none. */
export const raisedAt = (door: Paid | undefined, notice = door && noticeOf(door)): Raised =>
  notice ?? (door?.work?.jobId ? {} : { buff: 'none', vip: 'none' });

function byTitle([first, later]: Hour, { jobId, bSkilled, clumsy, titledBy }: JobAgentJobsRow, door: Paid | undefined): Hour {
  if (!titledBy) return [clumsy ?? (bSkilled ? handsOf(first)[0] : first), later];
  const [title, last] = titles[titledBy]() as [number, number];
  const usual = first * (later / first) ** ((title - 1) / (last - 1));
  if (titledBy === 'mgrDiDi') return game.mgrDiDi.hourOfShift([clumsy ?? first, usual], door !== undefined && game.mgrOptions.isOverToday(door));
  const hour = handsOf(usual, jobId);
  if (titledBy === 'mgrDelivery') return game.mgrDelivery.hourOnWheels(hour);
  return titledBy === 'mgrMoveBrick' ? game.mgrMoveBrick.hourWithTea(hour) : hour;
}

/**
 * Returns what an hour of this work brings the player, before any bonus or deduction. Doors, the agency's board, the task card and the bill all use
 * it.
 */
export function hourOf(door: Paid | undefined, notice = door && noticeOf(door)): Hour {
  const { method, clumsy, hour = 0 } = door?.work ?? {};
  if (method) return game.mgrCataclysm2.raisePay(method, [clumsy ?? hour, hour]);
  if (clumsy) return [clumsy, hour];
  return notice?.hour ? byTitle(notice.hour, notice, door) : [hour, hour];
}

/** Jobs whose shifts get shorter with the player's title. */
const shifts: Partial<Record<number, () => TradeTitle | undefined>> = {
  [E_JOB_ID.moveBrick]: () => cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level),
  [E_JOB_ID.waiter]: () => cfg.get_plate_titlte_db(game.mgrPlate.level),
  [E_JOB_ID.diversion]: () => cfg.get_diversion_title_db(game.mgrDiversion.level),
};
/** Returns the hours of a shift; undefined for work without shifts. */
export function hoursOfShift(door: Pick<OptionRow, 'toll' | 'work'> | undefined, jobId: JobId | 0 = door?.work?.jobId ?? 0): number | undefined {
  const { usual, workUseTime } = cfg.get_play_method_db(door?.work?.method ?? 0) ?? {};
  return door?.toll?.hours ?? usual?.hours ?? workUseTime ?? shifts[jobId]?.()?.workUseTime;
}
