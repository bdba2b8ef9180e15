/*
 * Makes a bottle for each gene, tied to its crop through the seed.
 */
import { genes } from '#content/goods/crops';
import { rows } from '@/cfg';

export default rows(
  'farm_gene_db',
  'common',
  genes.map(({ itemId, crop }) => ({ id: itemId, seedItemId: crop.seedId, icon: `icon/bottle-${crop.icon}`, nameIcon: `icon/${crop.icon}` })),
);
