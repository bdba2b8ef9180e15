import { budget } from '#content/goods/producer';
import { rows } from '@/cfg';

// More time makes the game better in quality and in the hidden score, but the team less efficient.
export default rows('producer_dev_time_db', 'common', [
  budget(1, 20_000, '两周，不睡', [-2, 14, -2]),
  budget(2, 55_000, '一个月', [4, 8, 3]),
  budget(3, 110_000, '三个月', [9, 3, 8]),
  budget(4, 320_000, '半年', [13, -2, 13]),
  budget(5, 700_000, '好了再说', [17, -6, 17]),
]);
