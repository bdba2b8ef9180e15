/*
 * Makes one row per museum pool, with `dropId` passed twice to `pool`.
 */
import { pool } from '#content/goods/drops';
import { museumPools } from '#content/goods/museumShop';
import { rows } from '@/cfg';

export default rows(
  'drop2_db',
  'common',
  museumPools.map(({ dropId, gives }) => pool(dropId, dropId, gives)),
);
