/*
 * Builds the table of buff levels: each entry of `kinds` becomes five rows, one for each level
 * from 1 to 5. `row` picks the percent of that level for each effect and uses the same numbers for
 * `params` and for the text.
 */
import { rows } from '@/cfg';
import type { GameVipRow } from '@/game/buffs/rows';

/** Effect, the words before the number, and percent at the levels 1 to 5. */
type Effect = [effect: string, words: string, percents: number[]];

/**
 * The place in this list, counted from 1, becomes the vipId, so a kind put in the middle would
 * change the ids of those after it.
 */
const kinds: Effect[][] = [
  [['INCOME', '打工收入', [2, 4, 6, 8, 10]]],
  [['SALE_GOODS', '卖货收入', [2, 4, 6, 8, 10]]],
  [
    ['BUY_GOODS', '进货价格', [-2, -4, -6, -8, -10]],
    ['RESTAURANT', '吃饭花费', [-4, -8, -12, -16, -20]],
  ],
  [
    ['MOVE_SPEED', '走路速度', [3, 6, 9, 12, 15]],
    ['VEHICLE_SPEED', '骑车速度', [2, 4, 6, 8, 10]],
  ],
  [
    ['HOTEL_FULL', '睡觉恢复', [5, 10, 15, 20, 25]],
    ['HOTEL_DISCOUNT', '住店价格', [-4, -8, -12, -16, -20]],
  ],
];

/**
 * Kind 3 at level 2 gets the id 32, the params [-4, -8] and the lines 进货价格-4% and 吃饭花费-8%.
 * Negative numbers bring their own sign, so only a plus is added.
 */
const row = (vipId: number, level: number, effects: Effect[]): GameVipRow => {
  const params = effects.map(([, , percents]) => percents[level - 1]!);
  return {
    id: vipId * 10 + level,
    vipId,
    level,
    effects: effects.map(([effect]) => effect),
    types: effects.map(() => 'PERCENT'),
    params,
    descs: effects.map(([, words], i) => `${words}${params[i]! > 0 ? '+' : ''}${params[i]}%`).join('\n'),
  };
};

export default rows(
  'game_vip_db',
  'common',
  kinds.flatMap((effects, i) => [1, 2, 3, 4, 5].map((level) => row(i + 1, level, effects))),
);
