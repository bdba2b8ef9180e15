/*
 * Generates thirty rows that each add 10, so 300 over all of them.
 */
import { rows } from '@/cfg';

export default rows(
  'lottery3_pool_db',
  'common',
  Array.from({ length: 30 }, (_, i) => ({ id: i + 1, addNum: 10 })),
);
