/** The five lanes in which a life is measured; 0 stands for all of them. */
export const ATTR = { total: 0, income: 1, expend: 2, connections: 3, workload: 4, life: 5 } as const;
export const LANES = [ATTR.income, ATTR.expend, ATTR.connections, ATTR.workload, ATTR.life] as const;

/** 元 earned, 元 spent and hours worked at which a lane is half run: about the day on which the first own home is paid. */
export const attrScoreParam_a = 60_000;
export const attrScoreParam_b = 50_000;
export const attrScoreParam_d = 400;

/** From 0 to nearly 1: each step costs more than the one before. */
export const shareOf = (total: number, half: number): number => 1 - 1 / (Math.max(0, total) / half + 1);

export const working_deed_state = { locked: 1, executing: 2, finished: 3, getedReward: 4 } as const;
export type DeedState = (typeof working_deed_state)[keyof typeof working_deed_state];
/** The highest stand first in the strip: what can be taken, what is under way, what can begin. */
export const DEED_SHOW_STATE = { getedReward: 1, notUnlcok: 2, canUnlcok: 3, executing: 4, finished: 5 } as const;
export type DeedShowState = (typeof DEED_SHOW_STATE)[keyof typeof DEED_SHOW_STATE];
