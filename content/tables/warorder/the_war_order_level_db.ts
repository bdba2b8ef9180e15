import { rows } from '@/cfg';
import type { PassReward, TheWarOrderLevelRow } from '@/game/warorder/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const { ITEM_ID_GOLD: GOLD, ITEM_ID_ITEM_FRAGMENT: PIECE, ITEM_ID_SKIN_FRAGMENT: PATCH } = Item;
const LAST = 30;
const EXP = 60;
const [BUN, ROLL, NOODLES, CAKE] = [104001002, 104001004, 104001014, 104001011] as const;

/**
 * Each level is a wagon of a train with two decks. The rewards on the upper deck are for every player: food, some money, and pieces for the shop on
 * the train.
 */
const upper = (level: number): PassReward =>
  (
    [
      [BUN, 4 + Math.floor(level / 5)],
      [GOLD, 10 + level],
      [PIECE, 2],
      [ROLL, 5],
      [GOLD, 15 + level],
    ] as const
  )[level % 5] as unknown as PassReward;
/** Rewards on the lower deck, for players who watch a video. */
const lower = (level: number): PassReward =>
  (
    [
      [PIECE, 3],
      [NOODLES, 2],
      [PATCH, 2],
      [GOLD, 20 + level],
      [CAKE, 4],
    ] as const
  )[level % 5] as unknown as PassReward;
/** Stations with special rewards. */
const stations: Record<number, Partial<TheWarOrderLevelRow>> = {
  10: { normalRewards: [[104002113, 1]], bNormalShowInPreview: 1 },
  15: { adRewards: [[104002208, 1]], bAdShowInPreview: 1 },
  20: { normalRewards: [[104002213, 1]], bNormalShowInPreview: 1 },
  25: { adRewards: [[104002217, 1]], bAdShowInPreview: 1 },
  [LAST]: { normalRewards: [[Item.ITEM_ID_DPC, 1]], bNormalShowInPreview: 1, bsuperReward: 1 },
};

export default rows(
  'the_war_order_level_db',
  'common',
  Array.from({ length: LAST + 1 }, (_, level) => ({
    id: level,
    level,
    needExp: EXP,
    normalRewards: level > 0 ? [upper(level)] : [],
    adRewards: level > 0 ? [lower(level)] : [],
    extraAdReward: [],
    ...(level > 0 && level < 7 && { bNormalShowInPreview: 1 as const }),
    ...stations[level],
  })),
);
