/** Tells which day a life has reached. */
export const tellDays = (count: number): string => (count ? `第${count}天` : '还没开始');

/** Names of the two lives, by slot. */
export const names = { 1: '哥哥', 2: '姐姐' } as const;
export const tellLives = ([his, hers]: readonly [number, number]): string => `${names[1]}${tellDays(his)}，${names[2]}${tellDays(hers)}`;
