import { rows } from '@/cfg';
import type { BarterGoodsRow } from '@/game/cataclysm/rows';

type Thing = [itemId: number, amount: number];
/** Items with which the player can pay at the barter stall: most players have them in the bag after the flood. */
const [BOTTLE, IRON, APPLIANCE, NOODLES, CABBAGE, MILK, WOOL, LOG] = [101, 103, 104, 104_001_103, 111_002_001, 119_004_001, 119_004_002, 10_200];
const [BRICK, GOOD_BRICK, FINE_BRICK, STEEL, GOOD_STEEL, FINE_STEEL, WOOD, FINE_WOOD] = [
  10_002_115, 10_002_116, 10_002_117, 10_002_118, 10_002_119, 10_002_120, 10_002_121, 10_002_122,
];

// Each price is worth 0.9 to 1.2 times what the good sells for. Rare goods are worth more; material for houses comes often.
const goods: readonly (readonly [level: BarterGoodsRow['level'], item: Thing, ...changeItems: Thing[]])[] = [
  [1, [BRICK, 40], [IRON, 34], [BOTTLE, 80], [NOODLES, 27]],
  [1, [STEEL, 15], [IRON, 25], [APPLIANCE, 15], [CABBAGE, 22]],
  [1, [WOOD, 20], [LOG, 5], [BOTTLE, 60], [MILK, 4]],
  [1, [104_003_308, 3], [IRON, 30], [BRICK, 36], [WOOL, 3]],
  [1, [104_001_106, 8], [CABBAGE, 17], [MILK, 3], [BRICK, 24]],
  [1, [112_001_009, 2], [NOODLES, 16], [APPLIANCE, 12], [WOOD, 16]],
  [1, [104_003_128, 1], [WOOL, 4], [IRON, 38], [BRICK, 45], [LOG, 8]],
  [1, [104_004_042, 1], [APPLIANCE, 12], [BRICK, 24], [NOODLES, 16]],
  [2, [GOOD_BRICK, 60], [BRICK, 90], [LOG, 15], [MILK, 11]],
  [2, [GOOD_STEEL, 30], [STEEL, 45], [WOOL, 8], [IRON, 75]],
  [2, [104_004_038, 1], [104_004_045, 4], [LOG, 28], [GOOD_BRICK, 112]],
  [2, [104_004_034, 1], [LOG, 16], [WOOD, 64], [MILK, 12]],
  [2, [112_001_007, 3], [MILK, 12], [WOOL, 9], [STEEL, 50]],
  [3, [FINE_BRICK, 80], [GOOD_BRICK, 133], [104_004_006, 1], [MILK, 25]],
  [3, [FINE_WOOD, 70], [WOOD, 117], [LOG, 29], [WOOL, 16]],
  [3, [104_004_018, 1], [WOOL, 14], [GOOD_STEEL, 51], [104_004_045, 4]],
  [3, [104_002_114, 2], [APPLIANCE, 90], [104_003_117, 7], [FINE_BRICK, 72]],
  [4, [FINE_STEEL, 80], [GOOD_STEEL, 120], [104_004_039, 1], [WOOL, 33]],
  [4, [104_004_039, 1], [104_004_006, 2], [FINE_STEEL, 80], [MILK, 45]],
  [4, [104_003_126, 1], [104_003_117, 9], [FINE_BRICK, 96], [LOG, 40]],
];

export default rows(
  'barter_goods_db',
  'slot1',
  goods.map(([level, item, ...changeItems], i) => ({ id: i + 1, shopId: i + 1, level, item, changeItems })),
);
