/*
 * Flattens a programme written as groups of lines into one row for each line. The last line of a
 * group carries the number of the group that follows, so that 1 runs through 2 to 3, and 4 through
 * 5 to 6. Groups 3 and 6 have no successor and end their run.
 */
import { rows } from '@/cfg';
import type { AnniversaryTvRow } from '@/game/anniversary/rows';

const [CONG, YE, MAN] = [1, 2, 99] as const;
type Line = readonly [roleId: 1 | 2 | 99, word: string, wait?: number];

/** The television programme in groups of lines: 1 opens the festival, 4 the chests. `next`: the group that follows. */
const programme: Record<number, { lines: readonly Line[]; next?: number }> = {
  1: {
    lines: [
      [YE, '各位街坊晚上好，这里是永兴节特别节目。'],
      [CONG, '现在是早上。'],
      [YE, '……各位街坊早上好。今年的永兴节，只感谢一种人。'],
      [CONG, '稿子上写的是：提着一个包来的。'],
    ],
    next: 2,
  },
  2: {
    lines: [
      [MAN, '……喂？喂？这里是天气预报吗？', 1.2],
      [MAN, '明天，有人会掷出一个五。'],
      [MAN, '带伞。'],
    ],
    next: 3,
  },
  3: {
    lines: [
      [CONG, '他又走错棚了。'],
      [YE, '下面是正事：干活有打工券，玩得好有永兴节券。'],
      [CONG, '我两样都没有。我在上班。'],
      [YE, '最后，提着包来的那位，你的座位在第一排。'],
      [CONG, '就是现在站着看电视的那位。', 1.4],
    ],
  },
  4: {
    lines: [
      [YE, '永兴节过了一半，宝箱今天开锁。'],
      [CONG, '钥匙找了两个礼拜，在锁上。'],
    ],
    next: 5,
  },
  5: {
    lines: [
      [MAN, '各位乘客，本次列车的终点是……宝箱。', 1.2],
      [MAN, '第二个箱子里，有我的伞。'],
    ],
    next: 6,
  },
  6: {
    lines: [
      [YE, '那不是列车，是天气预报的棚。'],
      [CONG, '天气预报在列车上。'],
      [YE, '月底晚上八点，公园摆长桌，人人有座。'],
      [CONG, '有一道菜是我做的。请大家先吃别的。', 1.4],
    ],
  },
};

/**
 * The ids count on across the groups: 1 has four lines and 2 has three, so 3 begins with id 8, and
 * a line put in earlier moves all later ids. Object keys come back as strings, hence
 * Number(group). A wait that is missing or 0 adds no column.
 */
export default rows(
  'anniversary_tv_db',
  'common',
  Object.entries(programme)
    .flatMap(([group, { lines, next }]) =>
      lines.map(
        ([roleId, word, afterWordWait], i): Omit<AnniversaryTvRow, 'id'> => ({
          group: Number(group),
          roleId,
          word,
          ...(afterWordWait && { afterWordWait }),
          ...(next && i === lines.length - 1 && { jumpGroup: next }),
        }),
      ),
    )
    .map((row, i) => ({ id: i + 1, ...row })),
);
