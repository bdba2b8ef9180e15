import { rows } from '@/cfg';
import type { LotteryChanceRow } from '@/game/lottery/rows';

const USUAL = 7;
/** Weights for 0 to 8 winning cells. The cat comes in all eight cells or in none. */
const winners = [46, 36, 13, 4, 1, 0, 0, 0, 0] as const;

export default rows(
  'lottery_chance_db',
  'common',
  winners.map((weight, winCount) => ({
    id: winCount + 1,
    winCount,
    weight: [...Array<number>(USUAL).fill(weight), winCount === 8 ? 1 : 0] as unknown as LotteryChanceRow['weight'],
  })),
);
