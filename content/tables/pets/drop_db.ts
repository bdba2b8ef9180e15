import { pool } from '#content/goods/drops';
import { DRIED_FISH } from '#content/goods/pets';
import { rows } from '@/cfg';
import type { DropItem } from '@/game/bag/rows';
import { ItemConst } from '@/zvframework/ItemConst';

const [GOLD, FACTOR] = [ItemConst.ITEM_ID_GOLD, ItemConst.ITEM_ID_PET_GENE];
const BOX = 725_003_000;
const BAIT = 126_001_011;
/** The item 猫的见面礼, which a cat puts before the player's feet. */
const GIFT = 6100;

/** Items that the player's own cat finds in a day. With each level fewer of them are string. */
const found = (level: number): DropItem[] => [
  [103, 1, 2, 40 - 7 * level],
  [DRIED_FISH, 1, level, 24],
  [BAIT, 1, 2, 16],
  [GOLD, 4 + 3 * level, 10 + 8 * level, 20 + 4 * level],
  [FACTOR, 1, 1, 2 + 3 * level],
  [GIFT, 1, 1, 4],
];
export default rows(
  'drop_db',
  'common',
  [1, 2, 3, 4, 5].map((level) => pool(BOX + level, BOX + level, found(level), { dropAmount: level > 3 ? 2 : 1 })),
);
