import { rows } from '@/cfg';

// The star wins the amounts of all cards, so it comes more rarely the larger their sum is.
export default rows('lottery2_show_num3_db', 'common', [
  { id: 1, amountRange: [0, 200], ratio: 0.01 },
  { id: 2, amountRange: [201, 800], ratio: 0.003 },
  { id: 3, amountRange: [801, 5000], ratio: 0.0005 },
]);
