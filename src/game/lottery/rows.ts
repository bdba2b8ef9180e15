type Eight = readonly [number, number, number, number, number, number, number, number];
type Ten = readonly [number, number, number, number, number, number, number, number, number, number];

/** A pattern below the silver. 1 to 8 can win, 9 is a blank. */
export interface LotteryRow {
  id: number;
  icon: string;
  /** The picture on a golden cell. */
  iconGlod: string;
  /** 元 for the first winning cell, the second and so on. */
  money: Eight;
  /** Weight as the winning pattern. */
  weight: number;
  /** Weight in a losing cell. */
  weightNoGold: number;
}
export interface LotteryChanceRow {
  id: number;
  /** Number of winning cells. */
  winCount: number;
  /** Weights by the winning pattern, from 1 on. */
  weight: Eight;
}
export interface LotteryBaseConfigRow {
  id: number;
  /** Chance of a golden cell, and its extra 元. */
  goldRatio: number;
  goldMoney: number;
  magnifications: readonly [times: number, weight: number][];
}

export interface Lottery2PatternRow {
  id: number;
  icon: string;
  goldIcon: string;
  /** 1: the star that collects all amounts, row 9999. */
  bGetAll?: 0 | 1;
}
export interface Lottery2WinAmountRow {
  id: number;
  winAmount: number;
  goldRatio: number;
  /** Weights by the number of winning cards, from 1 on. */
  winCountWeights: Ten;
  notWinCountWeights: Ten;
}
/** The id is the number of winning cards. */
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
  /** Points that a large ticket costs, and that each other ticket brings. */
  lottery2NeedScore: number;
  perAddScore: number;
}

export interface Lottery3BaseConfigRow {
  id: number;
  minBallNum: number;
  maxBallNum: number;
  /** Draws in a day with the first set of weights. */
  dailyNum: number;
  /** The jackpot at the start, and its shares for the medals. */
  basePool: number;
  shareRatio: readonly [medalId: number, ratio: number, multiple: number][];
  goldRatio: number;
  goldMoney: number;
  /** Id 0: no medal. */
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
  /** Weights by the number of winning balls, from 1 on. */
  weights: Eight;
  weights2: Eight;
}
/** 元 added to the jackpot on a day of the month. */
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
