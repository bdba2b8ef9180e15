import { looks, runs, soul } from '#content/goods/producer';
import { rows } from '@/cfg';

const row = (id: number, put: number, desc: string, points: readonly [number, number, number]) => ({
  id,
  put,
  desc,
  weight: 100,
  param: [looks(points[0]), runs(points[1]), soul(points[2])],
});

// Whoever has time draws better and thinks better, and is never done.
export default rows('producer_dev_time_db', 'common', [
  row(1, 20_000, '两周，不睡', [-2, 14, -2]),
  row(2, 55_000, '一个月', [4, 8, 3]),
  row(3, 110_000, '三个月', [9, 3, 8]),
  row(4, 320_000, '半年', [13, -2, 13]),
  row(5, 700_000, '好了再说', [17, -6, 17]),
]);
