import { inYard } from '#content/goods/buildersYard';
import items from '#content/tables/cataclysm/items';
import { rows } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';

/** Material for the town's houses, for players who would rather buy it than work for it. */
const forTown = (id: number, itemId: number, limitAmount: number, pieces = 1) =>
  inYard({
    id,
    item: (items.rows as ItemTemplateRow[]).find((item) => item.id === itemId)!,
    sways: 10,
    limitAmount,
    pieces,
    dearer: 2,
    use: '修镇上的房子用，\n谢礼抵不了料钱',
    bForTown: true,
    since: 'SINCEFLOOD>=1',
  });

// The yard's stock for a day is about one load for a house. It costs three times the reward for that load, so that buying makes no player rich.
export default rows('building_materials_shop_db', 'slot1', [
  forTown(11, 10_002_115, 10, 4),
  forTown(12, 10_002_118, 10),
  forTown(13, 10_002_121, 12),
  forTown(14, 10_002_119, 10),
  forTown(15, 10_002_122, 10),
]);
