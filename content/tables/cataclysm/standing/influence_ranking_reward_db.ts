import { GIFT } from '#content/goods/standing';
import { rows } from '@/cfg';
import type { InfluenceRankingRewardRow } from '@/game/cataclysm/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Ranges of ranks, in percent of all players, with the coins for each. The lowest ranks come first. */
const bands: readonly (readonly [above: number, upTo: number, coins: number])[] = [
  [60, 100, 18],
  [35, 60, 28],
  [20, 35, 40],
  [10, 20, 55],
  [5, 10, 70],
  [2, 5, 90],
  [0, 2, 120],
];
const LAST = 3;
/** A player whose rank is among this first percent of all players is the star of the town. */
const STARS = 10;

export default rows(
  'influence_ranking_reward_db',
  'slot1',
  [1, 2, LAST].flatMap((phase, i) =>
    bands.map(([above, upTo, coins], n): InfluenceRankingRewardRow => {
      const row = { id: bands.length * i + n + 1, phase, rankingRate: [above, upTo] as [number, number] };
      if (phase < LAST) return { ...row, rewards: [[Item.ITEM_ID_FENGYU_COIN, coins]] };
      return {
        ...row,
        rewards: [
          [Item.ITEM_ID_FENGYU_COIN, 2 * coins],
          [upTo <= STARS ? GIFT.cup : GIFT.paper, 1],
        ],
      };
    }),
  ),
);
