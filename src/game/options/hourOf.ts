import { cfg, madeOf } from '@/cfg';
import type { JobAgentJobsRow } from '@/game/bricks/rows';
import { handsOf, type Raised } from '@/world/work/tellHour';
import type { TradeTitle } from '@/world/work/titles';
import { E_JOB_ID, type JobId } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { OptionRow } from './rows';
import type { Paid } from './workByPlace';

/** 元 of an hour, from clumsy hands to clever ones. */
export type Hour = readonly [least: number, most: number];

/** Trades with titles: at which one the player is, and how many there are. */
const titles = {
  mgrMoveBrick: () => [game.mgrMoveBrick.level, 10],
  mgrPlate: () => [game.mgrPlate.level, 10],
  mgrDiversion: () => [game.mgrDiversion.level, 10],
  mgrExpress: () => [game.mgrExpress.getCurLv(), 10],
  mgrDelivery: () => [game.mgrDelivery.calcLevel(), 6],
  mgrHouseMoving: () => [game.mgrHouseMoving.curLevel, game.mgrHouseMoving.maxLevel],
  mgrDiDi: () => [game.mgrDiDi.getDriverLevel(), Object.keys(cfg.get_didi_level_db_map()).length],
  // Three recipes come with the stall, and each that a regular teaches counts as a title.
  mgrBreakfast: () => [Math.max(1, game.mgrBreakfast.getMenuCount() - 2), 10],
} satisfies Partial<Record<keyof typeof game, () => [title: number, last: number]>>;
export type TitledTrade = keyof typeof titles;

const notices = madeOf('job_agent_jobs_db', (rows) => new Map(rows.map((row) => [row.optionId ?? 0, row])));
/** The same work on the board of the agency, if it hangs there. */
export const noticeOf = ({ id }: Paid): JobAgentJobsRow | undefined => notices().get(id);

/** What raises the pay of that work, as the agency's board counts it. Its other jobs hang nowhere, and are paid like most; elsewhere nothing does. */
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

/** What an hour of a work brings this player, before anything is added or kept: door, board, card and bill ask here. */
export function hourOf(door: Paid | undefined, notice = door && noticeOf(door)): Hour {
  const { method, clumsy, hour = 0 } = door?.work ?? {};
  if (method) return game.mgrCataclysm2.raisePay(method, [clumsy ?? hour, hour]);
  if (clumsy) return [clumsy, hour];
  return notice?.hour ? byTitle(notice.hour, notice, door) : [hour, hour];
}

/** Trades whose shifts grow shorter with the title. */
const shifts: Partial<Record<number, () => TradeTitle | undefined>> = {
  [E_JOB_ID.moveBrick]: () => cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level),
  [E_JOB_ID.waiter]: () => cfg.get_plate_titlte_db(game.mgrPlate.level),
  [E_JOB_ID.diversion]: () => cfg.get_diversion_title_db(game.mgrDiversion.level),
};
/** Hours of a shift, as its own start says them; undefined for work that has none. */
export function hoursOfShift(door: Pick<OptionRow, 'toll' | 'work'> | undefined, jobId: JobId | 0 = door?.work?.jobId ?? 0): number | undefined {
  const { usual, workUseTime } = cfg.get_play_method_db(door?.work?.method ?? 0) ?? {};
  return door?.toll?.hours ?? usual?.hours ?? workUseTime ?? shifts[jobId]?.()?.workUseTime;
}
