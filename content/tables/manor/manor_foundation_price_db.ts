import { rows } from '@/cfg';

const BLOCKS = 36;
/** The first is a morning's pay and one shovel; each of the others costs as much more, and every eighth takes one shovel more. */
const FIRST = 300;

export default rows(
  'manor_foundation_price_db',
  'common',
  Array.from({ length: BLOCKS }, (_, i) => ({ id: i + 1, moneyCost: FIRST * (i + 1), shovelCost: 1 + Math.floor((i + 1) / 8) })),
);
