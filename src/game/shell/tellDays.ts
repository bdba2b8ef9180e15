/** How far the life in a slot has come. */
export const tellDays = (count: number): string => (count ? `第${count}天` : '还没开始');
