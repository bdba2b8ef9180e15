/*
 * Derives a food row from each zongzi; a full of 5 gives 2 + 3 = 5 minutes.
 */
import { zongzi } from '#content/goods/dragonboat/zongzi';
import { rows } from '@/cfg';

export default rows(
  'food_db',
  'common',
  zongzi.map(({ id, full, health }) => ({ id, fullNum: full, healthNum: health, needMins: 2 + Math.round(full / 2) })),
);
