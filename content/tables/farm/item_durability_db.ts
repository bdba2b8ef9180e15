/*
 * Lists each farm tool's durability, 0 where none is given.
 */
import { toolRows } from '#content/goods/farmTools';
import { rows } from '@/cfg';

export default rows(
  'item_durability_db',
  'common',
  toolRows.map(({ id, durability = 0 }) => ({ id, durability })),
);
