import { rows } from '@/cfg';
import type { LotteryRow } from '@/game/lottery/rows';

const pattern = (id: number, name: string, weight: number, weightNoGold: number, money: LotteryRow['money']): LotteryRow => ({
  id,
  icon: `game/scratch/${name}`,
  iconGlod: `game/scratch/${name}Gold`,
  weight,
  weightNoGold,
  money,
});
const ALL = 11_111;

// Patterns that come more often pay less. The cat hardly ever comes: eight of her are the first prize.
export default rows('lottery_db', 'common', [
  pattern(1, 'baozi', 24, 14, [2, 2, 3, 5, 8, 15, 30, 60]),
  pattern(2, 'radish', 22, 14, [2, 3, 4, 6, 10, 20, 40, 80]),
  pattern(3, 'pumpkin', 18, 14, [2, 3, 5, 8, 12, 25, 50, 100]),
  pattern(4, 'carp', 14, 13, [3, 4, 6, 10, 15, 30, 60, 120]),
  pattern(5, 'lantern', 11, 13, [3, 5, 8, 12, 20, 40, 80, 160]),
  pattern(6, 'teapot', 7, 12, [5, 8, 12, 20, 30, 60, 120, 200]),
  pattern(7, 'moon', 4, 10, [10, 15, 25, 40, 60, 100, 200, 400]),
  pattern(8, 'cat', 0.0001, 6, [ALL, ALL, ALL, ALL, ALL, ALL, ALL, ALL]),
  // The blank, which never wins.
  pattern(9, 'mantou', 0, 22, [0, 0, 0, 0, 0, 0, 0, 0]),
]);
