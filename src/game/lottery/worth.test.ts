import { beforeAll, expect, it, vi } from 'vitest';
import cellRows from '#content/tables/lottery/lottery_base_config_db';
import ballRows from '#content/tables/lottery/lottery3_base_config_db';
import { newGame, type Play } from '@/headless';
import { PRICES } from './mgrLottery';
import type { Lottery3BaseConfigRow, LotteryBaseConfigRow } from './rows';

const TICKETS = 100_000;
let play: Play;
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  play = await newGame({ slot: 1, day: 20 });
});

/**
 * 元 that a ticket brings on average, with golden cells. Jackpots are left out, because a single jackpot in a million tickets would decide the result.
 */
const mean = (draw: () => number): number => {
  let sum = 0;
  for (let i = 0; i < TICKETS; i++) sum += Math.min(2000, draw());
  return sum / TICKETS;
};
/** The worth of golden cells: only the first of eight counts. */
const golden = (ratio: number, money: number): number => (1 - (1 - ratio) ** 8) * money;

it('a ticket brings back a good part of its price on average, but never more than it costs', () => {
  const lottery = play.game.mgrLottery;
  const cells = (cellRows.rows as LotteryBaseConfigRow[])[0]!;
  const balls = (ballRows.rows as Lottery3BaseConfigRow[])[0]!;
  const large = mean(() => lottery.tryStartLottery2().realAmount);
  const points = (large * lottery.perAddScore) / lottery.lottery2NeedScore;
  const withCells = mean(() => lottery.tryStartLottery().bonus) + golden(cells.goldRatio, cells.goldMoney * 1.3);
  const withBalls = mean(() => lottery.startLottery3(true).allReward) + golden(balls.goldRatio, balls.goldMoney);
  console.warn({ large, points, withCells, withBalls });
  for (const [worth, price] of [
    [withCells, PRICES[1]],
    [withBalls, PRICES[3]],
  ] as const) {
    expect(worth / price).toBeGreaterThan(0.42);
    expect(worth + points).toBeLessThan(price);
  }
});
