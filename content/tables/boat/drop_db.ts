import { pool } from '#content/goods/drops';
import { rows } from '@/cfg';
import type { DropItem } from '@/game/bag/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const [BOTTLE, BOOT] = [101, 126002031];
/** The six planks of the old ship. */
const PLANKS = [10_002_525, 10_002_526, 10_002_527, 10_002_528, 10_002_529, 10_002_530] as const;
/** A fishing hook, as swallowed by fish that got away before. */
const HOOK = 10_002_519;
const [PERCH, MACKEREL, HAIRTAIL, SALMON, TUNA, GOLDEN] = [126002008, 126002015, 126002016, 126002017, 126002018, 126002019];

export default rows('drop_db', 'common', [
  // Ordinary fish; now and then a bottle or a boot
  pool(716_222_001, 716_222_001, [
    [MACKEREL, 1, 1, 48],
    [HAIRTAIL, 1, 1, 24],
    [BOTTLE, 1, 1, 14],
    [BOOT, 1, 1, 14],
  ]),
  // Better fish
  pool(716_222_002, 716_222_002, [
    [PERCH, 1, 1, 44],
    [HAIRTAIL, 1, 1, 30],
    [SALMON, 1, 1, 10],
    [BOOT, 1, 1, 16],
  ]),
  // Fish that fight
  pool(716_222_003, 716_222_003, [
    [TUNA, 1, 1, 90],
    [GOLDEN, 1, 1, 10],
  ]),
  // Treasure boxes: lost things, and props for the next trip
  pool(716_222_004, 716_222_004, [
    [Item.ITEM_ID_FROZEN_BOMB, 1, 1, 32],
    [Item.ITEM_ID_SUPER_ULTRASOUND, 1, 1, 32],
    [104_003_013, 1, 3, 12],
    [104_002_207, 1, 1, 8],
    [104_003_114, 1, 1, 8],
    [Item.ITEM_ID_FLASH_SALE_TICKET, 1, 1, 8],
    ...PLANKS.map((id): DropItem => [id, 1, 1, 8]),
    [HOOK, 1, 3, 16],
  ]),
]);
