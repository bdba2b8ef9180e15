/*
 * Draws the results of three kinds of scratch ticket from weighted config tables. Each draw
 * settles a whole ticket at once: how many cells win, what lies in every cell, and the prize that
 * follows from it. Nothing is stored here; the caller passes wishes, pattern ids or the choice of
 * weights, and gets a plain object back. Wishes reach tickets 1 and 2 only, where they replace a
 * draw or outweigh the other rows.
 */
import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { drawByWeight, RoundTableProbability, random, randomGotArrayDatas, randomOne, shuffle } from '@/zvframework/tools/random';

/** Results chosen by a tester; 0 and false leave them to chance. */
export interface Wishes {
  winPatternId: number;
  winNum: number;
  magnification: number;
  winCount: number;
  bShowNum3: boolean;
  bMaxReward: boolean;
}
export const noWishes: Wishes = { winPatternId: 0, winNum: 0, magnification: 0, winCount: 0, bShowNum3: false, bMaxReward: false };
/**
 * Outweighs the other rows without removing them: against ordinary weights that add up to 1000,
 * the wished row misses about once in a million draws.
 */
const FORCED_WEIGHT = 1_000_000_000;
const chance = (ratio: number): boolean => platform.random() < ratio;

// ——— ticket 1: eight cells, and one winning pattern

const CELLS = 8;
const PATTERNS = 8;
export interface Ticket1 {
  winPatternId: number;
  showPatternIds: number[];
  magnification: number;
  /** The prize without golden cells. */
  bonus: number;
}
export function calcShowPatternIds(winPatternId: number, { winNum }: Wishes = noWishes): number[] {
  // Weight columns start at pattern 1, so pattern 3 reads weight[2]. A wished winNum only raises
  // its row; if no row has that winCount, the usual weights decide.
  const counts = Object.values(cfg.get_lottery_chance_db_map()).map(({ winCount, weight }) => ({
    winCount,
    weight: winNum > 0 && winCount === winNum ? FORCED_WEIGHT : weight[winPatternId - 1]!,
  }));
  const winners = RoundTableProbability(counts, 'weight')?.winCount ?? 0;
  // The winning pattern must not turn up in a losing cell, because tryStartLottery counts the
  // winners by their id.
  const others = Object.values(cfg.get_lottery_db_map()).filter(({ id }) => id !== winPatternId);
  const shown = Array.from({ length: CELLS }, (_, i) => (i < winners ? winPatternId : RoundTableProbability(others, 'weightNoGold')!.id));
  return randomGotArrayDatas(shown, CELLS);
}
export function tryStartLottery(wishes: Wishes = noWishes): Ticket1 {
  const patterns = Object.values(cfg.get_lottery_db_map()).filter(({ id }) => id <= PATTERNS);
  const winPatternId = wishes.winPatternId || RoundTableProbability(patterns, 'weight')!.id;
  const showPatternIds = calcShowPatternIds(winPatternId, wishes);
  const magnification = wishes.magnification || drawByWeight(cfg.get_lottery_base_config_db(1)!.magnifications)!;
  const winners = showPatternIds.filter((id) => id === winPatternId).length;
  // Each further winning cell adds its own step of the money list. With steps of 5, 10 and 20,
  // three winners and a magnification of 2 give (5 + 10 + 20) * 2 = 70.
  const sum = cfg
    .get_lottery_db(winPatternId)!
    .money.slice(0, winners)
    .reduce((all, money) => all + money, 0);
  return { winPatternId, showPatternIds, magnification, bonus: sum * magnification };
}

// ——— ticket 2: ten cards, and a star that collects all amounts

export const STAR = 9999;
const CARDS = 10;
const SLOTS = 3;
/**
 * Limit for golden cards in ticket 2. It equals ten cards of TOP_AMOUNT, so the plain amounts of a
 * ticket full of those just reach it.
 */
const MOST = 300_000;
const TOP_AMOUNT = 30_000;
export interface Card {
  amount: number;
  bWin: boolean;
  /**
   * A golden card counts its amount twice in realAmount; amount itself stays single.
   */
  bGold: boolean;
  patternIds: number[];
}
export interface Ticket2 {
  lottery2Infos: Card[];
  realAmount: number;
  bShowNum3: boolean;
}
export const calcLottery2WinCount = ({ winCount }: Wishes = noWishes): number =>
  winCount || RoundTableProbability(Object.values(cfg.get_lottery2_win_num_db_map()), 'winWeight')!.id;
/** Returns a card. Three equal pictures win; losing cards never have them. */
export function generateLottery2Info(amount: number, bWin: boolean, allPatternIds: readonly number[]): Card {
  const patternIds = bWin ? Array<number>(SLOTS).fill(randomOne(allPatternIds)!) : randomGotArrayDatas(allPatternIds, SLOTS);
  return { amount, bWin, bGold: false, patternIds };
}
export const checkIfShowNum3 = (sum: number): boolean =>
  chance(Object.values(cfg.get_lottery2_show_num3_db_map()).find(({ amountRange: [low, high] }) => low <= sum && sum <= high)?.ratio ?? 0);

/**
 * winCount must be from 1 to 10, as it picks the weight column at winCount - 1. Winning and losing
 * cards draw their amounts from separate columns, while bMaxReward raises the top amount for both.
 */
export function generateLottery2InfoArr(winCount: number, allPatternIds: readonly number[], wishes: Wishes = noWishes): Ticket2 {
  const amounts = Object.values(cfg.get_lottery2_win_amount_db_map());
  const entries = (which: 'winCountWeights' | 'notWinCountWeights') =>
    amounts.map((row) => ({ ...row, weight: wishes.bMaxReward && row.winAmount === TOP_AMOUNT ? FORCED_WEIGHT / 10 : row[which][winCount - 1]! }));
  const [wins, losses] = [entries('winCountWeights'), entries('notWinCountWeights')];
  const cards = Array.from({ length: CARDS }, (_, i) =>
    generateLottery2Info(RoundTableProbability(i < winCount ? wins : losses, 'weight')!.winAmount, i < winCount, allPatternIds),
  );
  const sum = cards.reduce((all, { amount }) => all + amount, 0);
  shuffle(cards);
  // The star pays the sum of all ten cards, losing ones included. This branch returns before the
  // golden step, so no card is golden on such a ticket.
  if (wishes.bShowNum3 || checkIfShowNum3(sum)) {
    randomOne(cards)!.patternIds[random(0, SLOTS - 1)] = STAR;
    return { lottery2Infos: cards, realAmount: sum, bShowNum3: true };
  }
  let realAmount = cards.reduce((all, { amount, bWin }) => all + (bWin ? amount : 0), 0);
  for (const card of cards) {
    const ratio = amounts.find(({ winAmount }) => winAmount === card.amount)?.goldRatio ?? 0;
    // The limit is tested with the second amount included. Nine winners of 30,000 make 270,000, so
    // one golden card still fits at exactly 300,000 and the next is passed over. The loop goes on,
    // since a smaller card may still fit.
    if (!card.bWin || !chance(ratio) || realAmount + card.amount > MOST) continue;
    card.bGold = true;
    realAmount += card.amount;
  }
  return { lottery2Infos: cards, realAmount, bShowNum3: false };
}

// ——— ticket 3: eight balls, and one winning number

/** Names of the medals, by id. */
export const medals = ['', '冠军', '亚军', '季军'] as const;

export interface Ball {
  num: number;
  reward: number;
}
export interface Ticket3 {
  winNum: number;
  winCount: number;
  showInfos: Ball[];
  allReward: number;
}
/** Draws a ticket. `bSecond`: with the second set of weights, after many draws on the same day. */
export function startLottery3(bSecond: boolean): Ticket3 {
  const { minBallNum, maxBallNum } = cfg.get_lottery3_base_config_db(1)!;
  const winNum = random(minBallNum, maxBallNum);
  const chances = Object.values(cfg.get_lottery3_chance_db_map());
  const count = (): number => RoundTableProbability(chances, bSecond ? 'weight2' : 'weight')!.winCount;
  const winCount = count();
  // A second, independent count picks the weight column for the losing balls' amounts. It is at
  // least 1 because amountFor reads index winners - 1, and a count of 0 would point before the
  // first column.
  const decoys = Math.max(1, count());
  const amountFor = (winners: number): number =>
    drawByWeight(
      Object.values(cfg.get_lottery3_amount_db_map()).map(
        ({ amount, weights, weights2 }) => [amount, (bSecond ? weights2 : weights)[winners - 1]!] as const,
      ),
    )!;
  // Without winNum in this list, a losing ball can't be added to allReward below. Losing numbers
  // may repeat, as each ball picks from the full list.
  const others = Array.from({ length: maxBallNum - minBallNum + 1 }, (_, i) => minBallNum + i).filter((num) => num !== winNum);
  const showInfos = Array.from(
    { length: CELLS },
    (_, i): Ball => (i < winCount ? { num: winNum, reward: amountFor(winCount) } : { num: randomOne(others)!, reward: amountFor(decoys) }),
  );
  const allReward = showInfos.reduce((all, { num, reward }) => all + (num === winNum ? reward : 0), 0);
  shuffle(showInfos);
  return { winNum, winCount, showInfos, allReward };
}
