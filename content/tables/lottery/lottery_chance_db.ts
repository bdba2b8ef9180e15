import { rows } from '@/cfg';
import type { LotteryChanceRow } from '@/game/lottery/rows';

const USUAL = 7;
/** How often so many cells win; the cat comes with all her kittens or not at all. */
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
