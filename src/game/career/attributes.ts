/** The five scores that measure a life, drawn as lanes; `total` is their average. */
export const ATTR = { total: 0, income: 1, expend: 2, connections: 3, workload: 4, life: 5 } as const;
export const LANES = [ATTR.income, ATTR.expend, ATTR.connections, ATTR.workload, ATTR.life] as const;

/** Totals that fill half of a lane: 元 earned, 元 spent, hours worked. Players reach them about when they have paid for their first home. */
export const attrScoreParam_a = 60_000;
export const attrScoreParam_b = 50_000;
export const attrScoreParam_d = 400;

/** Returns how far `total` fills a lane, from 0 to nearly 1: `half` fills half of it, and each further step needs more. */
export const shareOf = (total: number, half: number): number => 1 - 1 / (Math.max(0, total) / half + 1);

export const working_deed_state = { locked: 1, executing: 2, finished: 3, getedReward: 4 } as const;
export type DeedState = (typeof working_deed_state)[keyof typeof working_deed_state];
/** Order in which deeds are listed, the highest number first: a reward to collect, then under way, then ready to begin. */
export const DEED_SHOW_STATE = { getedReward: 1, notUnlcok: 2, canUnlcok: 3, executing: 4, finished: 5 } as const;
export type DeedShowState = (typeof DEED_SHOW_STATE)[keyof typeof DEED_SHOW_STATE];
