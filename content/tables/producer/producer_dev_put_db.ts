import { looks, runs, soul } from '#content/goods/producer';
import { rows } from '@/cfg';

const row = (id: number, put: number, desc: string, points: readonly [number, number, number]) => ({
  id,
  put,
  desc,
  weight: 100,
  param: [looks(points[0]), runs(points[1]), soul(points[2])],
});

export default rows('producer_dev_put_db', 'common', [
  row(1, 50_000, '省着花', [4, 4, 8]),
  row(2, 130_000, '刚刚够', [9, 8, 9]),
  row(3, 280_000, '像个样子', [13, 12, 11]),
  row(4, 650_000, '电脑全换新的', [17, 17, 12]),
  row(5, 1_400_000, '江总卖了车', [21, 20, 13]),
]);
