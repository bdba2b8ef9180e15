/*
 * Numbers the entries of geneBuffs from 1 by position, so reordering them changes the gene ids.
 */
import { rows } from '@/cfg';
import { geneBuffs } from './buff_db';

export default rows(
  'pet_gene_db',
  'common',
  geneBuffs.map(({ buffIds, says }, i) => ({ id: i + 1, buffIds, skillDesc: says })),
);
