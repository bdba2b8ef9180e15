import { rows } from '@/cfg';

const BLOCKS = 36;
/**
 * 元 for the first block, about a morning's pay. Each further block costs this much more than the one before, and every eighth block one shovel more.
 */
const FIRST = 300;

export default rows(
  'manor_foundation_price_db',
  'common',
  Array.from({ length: BLOCKS }, (_, i) => ({ id: i + 1, moneyCost: FIRST * (i + 1), shovelCost: 1 + Math.floor((i + 1) / 8) })),
);
