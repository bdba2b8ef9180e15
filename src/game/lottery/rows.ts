type Eight = readonly [number, number, number, number, number, number, number, number];
type Ten = readonly [number, number, number, number, number, number, number, number, number, number];

/** What may lie asleep below the silver. 1 to 8 can win, 9 brings nothing. */
export interface LotteryRow {
  id: number;
  icon: string;
  /** The same, in gold. */
  iconGlod: string;
  /** 元 of the first cell that wins, of the second … */
  money: Eight;
  /** How often it is the one that wins. */
  weight: number;
  /** How often it lies there and does not. */
  weightNoGold: number;
}
export interface LotteryChanceRow {
  id: number;
  /** Cells that win. */
  winCount: number;
  /** By the pattern that wins, from 1. */
  weight: Eight;
}
export interface LotteryBaseConfigRow {
  id: number;
  /** A cell is golden, and what it is worth more. */
  goldRatio: number;
  goldMoney: number;
  magnifications: readonly [times: number, weight: number][];
}

export interface Lottery2PatternRow {
  id: number;
  icon: string;
  goldIcon: string;
  /** The star, which gathers everybody's money: row 9999. */
  bGetAll?: 0 | 1;
}
export interface Lottery2WinAmountRow {
  id: number;
  winAmount: number;
  goldRatio: number;
  /** By the number of cards that win, from 1. */
  winCountWeights: Ten;
  notWinCountWeights: Ten;
}
/** Its id is how many cards win. */
export interface Lottery2WinNumRow {
  id: number;
  winWeight: number;
}
export interface Lottery2ShowNum3Row {
  id: number;
  /** The sum of all cards, both ends included. */
  amountRange: readonly [low: number, high: number];
  ratio: number;
}
export interface Lottery2BaseConfigRow {
  id: number;
  /** Points for a large ticket, and for each of the others. */
  lottery2NeedScore: number;
  perAddScore: number;
}

export interface Lottery3BaseConfigRow {
  id: number;
  minBallNum: number;
  maxBallNum: number;
  /** So many draws a day go by the first weights. */
  dailyNum: number;
  /** The pot, and who gets which share of it. */
  basePool: number;
  shareRatio: readonly [medalId: number, ratio: number, multiple: number][];
  goldRatio: number;
  goldMoney: number;
  /** For each medal, and for none of them: id 0. */
  medalWeights: readonly [medalId: number, weight: number][];
}
export interface Lottery3ChanceRow {
  id: number;
  winCount: number;
  weight: number;
  weight2: number;
}
export interface Lottery3AmountRow {
  id: number;
  amount: number;
  /** By the number of balls that win, from 1. */
  weights: Eight;
  weights2: Eight;
}
/** What the pot grows by on its first day, its second … */
export interface Lottery3PoolRow {
  id: number;
  addNum: number;
}

declare module '@/cfg' {
  interface Tables {
    lottery_db: LotteryRow;
    lottery_chance_db: LotteryChanceRow;
    lottery_base_config_db: LotteryBaseConfigRow;
    lottery2_pattern_db: Lottery2PatternRow;
    lottery2_win_amount_db: Lottery2WinAmountRow;
    lottery2_win_num_db: Lottery2WinNumRow;
    lottery2_show_num3_db: Lottery2ShowNum3Row;
    lottery2_base_config_db: Lottery2BaseConfigRow;
    lottery3_base_config_db: Lottery3BaseConfigRow;
    lottery3_chance_db: Lottery3ChanceRow;
    lottery3_amount_db: Lottery3AmountRow;
    lottery3_pool_db: Lottery3PoolRow;
  }
}
