/** How far the life in a slot has come. */
export const tellDays = (count: number): string => (count ? `第${count}天` : '还没开始');

/** Whose life lies in which slot. */
export const names = { 1: '哥哥', 2: '姐姐' } as const;
export const tellLives = ([his, hers]: readonly [number, number]): string => `${names[1]}${tellDays(his)}，${names[2]}${tellDays(hers)}`;
