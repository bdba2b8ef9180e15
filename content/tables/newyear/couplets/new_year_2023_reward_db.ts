import { MELON_BOARD } from '#content/goods/newyear/wishes';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const [LANTERN, PICTURE, PAPER_CUT, CARPET] = [104_004_015, 104_004_022, 104_004_059, 104_004_052];
const [FESTIVE, CLOAK] = [104_005_012, 104_005_101];
const [FIREWORK, STARS, SPARKLER, GREAT] = [10_000_260, 10_000_261, 10_000_268, 10_000_267];

// A player gets about 50 red packets a day from the dragon lantern, and 350 with all videos. Decorations for the home come first, and one expensive
// thing of each kind is meant for those who save.
const things: readonly (readonly [itemId: number, amount: number, cost: number, bLimit?: true])[] = [
  [PAPER_CUT, 1, 60, true],
  [SPARKLER, 3, 30],
  [FIREWORK, 2, 40],
  [Item.ITEM_ID_YEAR2024_FU_JIE, 10, 80],
  [LANTERN, 1, 90, true],
  [PICTURE, 1, 90, true],
  [STARS, 2, 80],
  [Item.ITEM_ID_BLESS_FLOWER, 1, 150],
  [GREAT, 1, 100],
  [CARPET, 1, 400, true],
  [CLOAK, 1, 500, true],
  [FESTIVE, 1, 1200, true],
  [MELON_BOARD, 1, 3000, true],
];

export default rows(
  'new_year_2023_reward_db',
  'common',
  things.map(([rewardItemId, rewardCount, costCount, bLimit = false], i) => ({
    id: i + 1,
    rewardItemId,
    rewardCount,
    costItemId: Item.ITEM_ID_NEW_YEAR_RED_BAG,
    costCount,
    bLimit,
  })),
);
