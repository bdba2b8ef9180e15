/** Experience from each title of a trade to the next. Each takes a week of work longer than the one before. */
export const titleNeeds = [100, 280, 520, 800, 1120, 1470, 1850, 2260, 2700, 3200] as const;

/** Titles for carrying bricks. */
export const brickTitles = ['搬砖新手', '搬砖小工', '搬砖熟手', '搬砖快手', '砖头知己', '工地老手', '码垛师傅', '工地红人', '搬砖宗师', '永兴第一砖'];
