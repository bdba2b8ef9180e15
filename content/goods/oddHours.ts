import type { OddHourTerms } from '@/game/jobs/rows';
import { E_JOB_ID } from '@/zvframework/Const';

/** Hours of simple work, once a day each: sure money, one that does the body good, and one for who can talk. Two helped guests of three make some 18 元. */
export const oddHours = {
  [E_JOB_ID.netManager]: { pay: 14, tip: 3, feel: -3, full: -1, health: -1 },
  [E_JOB_ID.bathReception]: { pay: 11, tip: 3, feel: 2, full: -2, health: 4 },
  [E_JOB_ID.disFlyer]: { pay: 9, tip: 5, feel: -1, full: -3, health: -1 },
} as const satisfies Record<number, OddHourTerms>;
export type OddHourId = keyof typeof oddHours;
