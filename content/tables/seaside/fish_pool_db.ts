/*
 * Numbers the pool entries by position, so a new entry in the middle shifts the later ids.
 */
import { poolRows } from '#content/goods/fish';
import { rows } from '@/cfg';

export default rows(
  'fish_pool_db',
  'common',
  poolRows.map((row, i) => ({ id: i + 1, ...row })),
);
