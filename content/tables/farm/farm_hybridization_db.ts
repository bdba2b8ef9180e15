/*
 * Turns each hybrid into a recipe: the harvested crop, not its seed, plus a gene gives the hybrid.
 */
import { hybrids } from '#content/goods/crops';
import { rows } from '@/cfg';

export default rows(
  'farm_hybridization_db',
  'common',
  hybrids.map(({ no, crop, geneId, itemId }) => ({
    id: no,
    addItemA: crop.itemId,
    addItemB: geneId,
    ItemId: itemId,
    successRatio: [30, 60] as [number, number],
    ripeNumRange: [1, 1, 2, 3],
  })),
);
