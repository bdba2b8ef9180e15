import type { OddHourTerms } from '@/game/jobs/rows';
import { E_JOB_ID } from '@/zvframework/Const';

/** Guests in an hour of simple work. */
export const GUESTS = 3;
/**
 * Hours of simple work, once a day each: sure money, one that does the body good, and one for who can talk. About half of it is for the guests whom
 * one has helped. Whoever helps all three has no more of it than of an hour with bricks, which are heavier.
 */
export const oddHours = {
  [E_JOB_ID.netManager]: { pay: 12, tip: 4, feel: -3, full: -1, health: -1 },
  [E_JOB_ID.bathReception]: { pay: 10, tip: 4, feel: 2, full: -2, health: 4 },
  [E_JOB_ID.disFlyer]: { pay: 9, tip: 5, feel: -1, full: -3, health: -1 },
} as const satisfies Record<number, OddHourTerms>;
export type OddHourId = keyof typeof oddHours;
/** As tasks name them. */
export const oddJobIds: readonly string[] = Object.keys(oddHours);

/** What it brings whoever helps every guest. */
export const bestHour = (jobId: OddHourId): number => oddHours[jobId].pay + GUESTS * oddHours[jobId].tip;
/** 元 that one of these hours brings whoever helps two of three, to the next five. */
export const usualOddHour = 5 * Math.round(Object.values(oddHours).reduce((all, { pay, tip }) => all + pay + 2 * tip, 0) / 15);
