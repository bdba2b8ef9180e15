import type { OddHourTerms } from '@/game/jobs/rows';
import { E_JOB_ID } from '@/zvframework/Const';

/** Guests in one hour of simple work. */
export const GUESTS = 3;
/**
 * Wages in 元 for an hour of simple work, once a day for each job. `pay` is sure, `tip` comes from each guest whom the player has helped. Even with
 * all tips an hour brings no more than an hour of carrying bricks, because that is harder.
 */
export const oddHours = {
  [E_JOB_ID.netManager]: { pay: 12, tip: 4, feel: -3, full: -1, health: -1 },
  [E_JOB_ID.bathReception]: { pay: 10, tip: 4, feel: 2, full: -2, health: 4 },
  [E_JOB_ID.disFlyer]: { pay: 9, tip: 5, feel: -1, full: -3, health: -1 },
} as const satisfies Record<number, OddHourTerms>;
export type OddHourId = keyof typeof oddHours;
/** The job ids as strings, because tasks compare them as text. */
export const oddJobIds: readonly string[] = Object.keys(oddHours);

/** Returns the 元 for an hour in which the player helps every guest. */
export const bestHour = (jobId: OddHourId): number => oddHours[jobId].pay + GUESTS * oddHours[jobId].tip;
/** 元 for an average hour in which the player helps two of three guests, rounded to 5. */
export const usualOddHour = 5 * Math.round(Object.values(oddHours).reduce((all, { pay, tip }) => all + pay + 2 * tip, 0) / 15);
