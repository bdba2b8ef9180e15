/*
 * Builds seven rows, one for each day, from two parallel lists. The map over pieces sets the day
 * number, and the same index picks that day's pair of gifts under 4, 11 and 18. The pieces found
 * are the same whichever of the three is chosen, so only the two gifts differ.
 */
import { rows } from '@/cfg';
import type { ItemAmount } from '@/game/bag/rows';
import type { QixiDailyRewardRow } from '@/game/qixi/rows';

/**
 * Names and ids are matched by position, so a new item has to go into the same place in both
 * lists.
 */
const [ROSE, SUNFLOWER, CHOCOLATE, BUN, CANDY, POP, POTATO, MELON, NOVEL, POEMS, PLASTER] = [
  104002001, 104002002, 104001302, 104001002, 104001201, 104001503, 104001008, 104001709, 104002401, 104002403, 104001802,
];
/** Pieces of the picture that each day brings. The piece on which the hands meet comes last. */
const pieces: readonly (readonly number[])[] = [[1], [3], [2], [7], [9], [4, 6], [8, 5]];

type Two = readonly [first: ItemAmount, second: ItemAmount];
/** Two small gifts for each day, by the woman with whom the player spends it. */
const gifts: Record<4 | 11 | 18, readonly Two[]> = {
  4: [
    [
      [CANDY, 2],
      [CHOCOLATE, 2],
    ],
    [
      [BUN, 3],
      [NOVEL, 1],
    ],
    [
      [POP, 2],
      [CHOCOLATE, 2],
    ],
    [
      [CANDY, 2],
      [POEMS, 1],
    ],
    [
      [POTATO, 2],
      [ROSE, 1],
    ],
    [
      [CHOCOLATE, 1],
      [NOVEL, 1],
    ],
    [
      [CANDY, 3],
      [ROSE, 1],
    ],
  ],
  11: [
    [
      [PLASTER, 1],
      [SUNFLOWER, 1],
    ],
    [
      [BUN, 3],
      [SUNFLOWER, 1],
    ],
    [
      [PLASTER, 1],
      [CHOCOLATE, 2],
    ],
    [
      [MELON, 1],
      [SUNFLOWER, 1],
    ],
    [
      [POTATO, 2],
      [PLASTER, 1],
    ],
    [
      [PLASTER, 1],
      [CHOCOLATE, 2],
    ],
    [
      [MELON, 1],
      [ROSE, 1],
    ],
  ],
  18: [
    [
      [BUN, 3],
      [CHOCOLATE, 2],
    ],
    [
      [POTATO, 2],
      [ROSE, 1],
    ],
    [
      [POP, 2],
      [POEMS, 1],
    ],
    [
      [CANDY, 2],
      [CHOCOLATE, 2],
    ],
    [
      [BUN, 3],
      [SUNFLOWER, 1],
    ],
    [
      [CHOCOLATE, 1],
      [POEMS, 1],
    ],
    [
      [POTATO, 3],
      [ROSE, 1],
    ],
  ],
};

/**
 * Index 5 becomes id 6: its pieces are 4 and 6, and under 4 its gifts are one CHOCOLATE and one
 * NOVEL. Over seven days the pieces 1 to 9 each come once.
 */
export default rows(
  'qixi_daily_reward_db',
  'common',
  pieces.map((found, i): QixiDailyRewardRow => {
    // The three gift lists must be as long as pieces. The `!` hides a missing day from the
    // compiler, and reading `[0]` of it would then throw.
    const [qiyue, tinger, yuyan] = [gifts[4][i]!, gifts[11][i]!, gifts[18][i]!];
    return {
      id: i + 1,
      rewards1_4: qiyue[0],
      rewards2_4: qiyue[1],
      rewards3_4: found,
      rewards1_11: tinger[0],
      rewards2_11: tinger[1],
      rewards3_11: found,
      rewards1_18: yuyan[0],
      rewards2_18: yuyan[1],
      rewards3_18: found,
    };
  }),
);
