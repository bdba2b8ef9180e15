/*
 * Draws many tickets and counts what comes out, to check the odds against the tables. The three
 * simulations get their draw as a callback, so they share only the counting helpers, log their
 * tables and return those that a caller can show. The one for the large ticket also logs a
 * separate estimate of the star, which skips the callback and draws from the configured weights
 * directly.
 */
import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { RoundTableProbability } from '@/zvframework/tools/random';
import type { Ticket1, Ticket2, Ticket3 } from './draws';

export type Counts = Record<string | number, number>;
/**
 * The first occurrence creates the entry, so a result that never came up is missing from the table
 * and not listed as 0.
 */
const count = (into: Counts, what: string | number): void => {
  into[what] = (into[what] ?? 0) + 1;
};
/**
 * For each winning id: how often it was drawn, and how often it came with a given number of
 * winners.
 */
type ByPattern = Record<number, { count: number; winCountInfo: Counts }>;
const countPattern = (into: ByPattern, id: number, winners: number): void => {
  into[id] ??= { count: 0, winCountInfo: {} };
  into[id].count++;
  count(into[id].winCountInfo, winners);
};

export function simulate1(times: number, draw: () => Ticket1) {
  const winPatternIdShowInfo: ByPattern = {};
  const magnificationShowInfo: Counts = {};
  const bonusInfo: Counts = {};
  for (let i = 0; i < times; i++) {
    const { winPatternId, showPatternIds, magnification, bonus } = draw();
    // If the winning pattern is 3 and the cells show 3, 5, 3, 1, the ticket counts once for
    // pattern 3 with 2 winners.
    countPattern(winPatternIdShowInfo, winPatternId, showPatternIds.filter((id) => id === winPatternId).length);
    count(magnificationShowInfo, magnification);
    count(bonusInfo, bonus);
  }
  console.log('查看一万次彩票相关信息', winPatternIdShowInfo, magnificationShowInfo, bonusInfo);
  return { winPatternIdShowInfo, magnificationShowInfo, bonusInfo };
}

export function simulate3(times: number, draw: () => Ticket3) {
  const winPatternIdShowInfo: ByPattern = {};
  const bonusInfo: Counts = {};
  const winCounts: Counts = {};
  for (let i = 0; i < times; i++) {
    const { winNum, winCount, allReward } = draw();
    countPattern(winPatternIdShowInfo, winNum, winCount);
    count(bonusInfo, allReward);
    count(winCounts, winCount);
  }
  console.log(`查看${times}次彩票相关信息`, winPatternIdShowInfo, bonusInfo, winCounts);
  return { winPatternIdShowInfo, bonusInfo };
}

export function simulate2(times: number, draw: () => { winCount: number; ticket: Ticket2 }) {
  const showNum3Info: Counts = {};
  const notShowNum3Info: Counts = {};
  const amounts: Record<number, Counts> = {};
  for (let i = 0; i < times; i++) {
    const { winCount, ticket } = draw();
    count(ticket.bShowNum3 ? showNum3Info : notShowNum3Info, ticket.realAmount);
    amounts[winCount] ??= {};
    // Losing cards are left out, so these tables hold only the amounts of winning cards, grouped
    // by how many the ticket had.
    for (const { bWin, amount } of ticket.lottery2Infos) if (bWin) count(amounts[winCount], amount);
  }
  const shares = Object.fromEntries(
    Object.entries(amounts).map(([winCount, counts]) => {
      // Shares are taken within one number of winners. Counts of 3 and 1 give 0.750000 and
      // 0.250000.
      const all = Object.values(counts).reduce((sum, one) => sum + one, 0);
      return [winCount, Object.fromEntries(Object.entries(counts).map(([amount, one]) => [amount, (one / all).toFixed(6)]))];
    }),
  );
  console.log(`查看${times}次彩票2.0相关信息`, showNum3Info, notShowNum3Info, amounts, shares, simulateStars(times));
  return { showNum3Info, notShowNum3Info };
}

/** Simulated frequency of the star, by the number of winning cards and by the range of their sum. */
function simulateStars(times: number): Record<number, { stars: number; ranges: Record<string, { count: number; stars: number }> }> {
  const winNums = Object.values(cfg.get_lottery2_win_num_db_map());
  const all = winNums.reduce((sum, { winWeight }) => sum + winWeight, 0);
  const amounts = Object.values(cfg.get_lottery2_win_amount_db_map());
  const ranges = Object.values(cfg.get_lottery2_show_num3_db_map());
  const stars: ReturnType<typeof simulateStars> = {};
  for (const { id: winCount, winWeight } of winNums) {
    // Ids count from 1 and the lists of weights from 0, hence the subtraction.
    const weighted = (which: 'winCountWeights' | 'notWinCountWeights') =>
      amounts.map((row) => ({ amount: row.winAmount, weight: row[which][winCount - 1]! }));
    const [wins, losses] = [weighted('winCountWeights'), weighted('notWinCountWeights')];
    // Trials are divided by weight instead of drawn: a weight of 1 out of 4 gets 2500 of 10,000.
    // Rounding down can make the total slightly smaller than `times`.
    for (let trial = Math.floor((winWeight / all) * times); trial > 0; trial--) {
      let sum = 0;
      // The first `winCount` of the ten cards draw from the winning weights, the others from the
      // losing ones. Their order doesn't matter, since only the sum is used.
      for (let i = 0; i < 10; i++) sum += RoundTableProbability(i < winCount ? wins : losses, 'weight')!.amount;
      // Both ends belong to a range, and where two ranges touch, the later row wins. A sum outside
      // all ranges has a ratio of 0 and gets no star.
      const row = ranges.findLast(({ amountRange: [low, high] }) => low <= sum && sum <= high);
      const bStar = platform.random() < (row?.ratio ?? 0);
      const mine = (stars[winCount] ??= { stars: 0, ranges: {} });
      const range = (mine.ranges[row?.amountRange.join() ?? ''] ??= { count: 0, stars: 0 });
      range.count++;
      range.stars += Number(bStar);
      mine.stars += Number(bStar);
    }
  }
  return stars;
}
