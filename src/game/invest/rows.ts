export interface InvestmentBaseConfigRow {
  id: number;
  /** 元 to open a shop, and its daily rent. */
  setUpPrincipal: number;
  dailyRent: number;
  /** 老七's stories for the first alms, and for a player who gives nothing after all; 0: none. */
  unlockedStoryId: number;
  cancelGiveStoryId: number;
  /** Least and most 元 for a share. */
  investRange: [least: number, most: number];
}
/** A trade for shares, or one for the player's own shop. */
export interface InvestmentIndustryRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** The contract in the bag; 0 for the player's own shop. */
  contractId: number;
  bSetUp: boolean;
}
/** A day's news in a trade, with the plans for it. */
export interface IndustryNewRow {
  id: number;
  industryId: number;
  desc: string;
  strategyIds: number[];
  /** The plan when the player chooses none. */
  defaultStrategyId: number;
}
export interface InvestmentStrategyRow {
  id: number;
  icon: string;
  desc: string;
  /** 元 for carrying out the plan. */
  cost: number;
  /** Chance that the plan succeeds, 0 to 1. */
  winRatio: number;
  /**
   * A success brings 元 from `winMoneyRange`, plus the share `winMoneyRatio` (0 to 1) of the money put in. A failure costs `loseMoneyRatio` of that
   * money, less 元 from `loseMoneyRange`.
   */
  winMoneyRange: [number, number];
  winMoneyRatio: number;
  loseMoneyRange: [number, number];
  loseMoneyRatio: number;
  winDesc: string;
  loseDesc: string;
}
export interface SetUpStaffRow {
  id: number;
  name: string;
  /** 元 a day. */
  wage: number;
  /** The part (0 to 1) by which a profit grows, and by which a loss shrinks. */
  winValue: number;
  loseValue: number;
}
export interface AlmsRangeRow {
  id: number;
  /** Least and most 元 given to 老七 for this story. */
  range: [number, number];
  storyId: number;
}

declare module '@/cfg' {
  interface Tables {
    investment_base_config_db: InvestmentBaseConfigRow;
    investment_industry_db: InvestmentIndustryRow;
    industry_new_db: IndustryNewRow;
    investment_strategy_db: InvestmentStrategyRow;
    set_up_staff_db: SetUpStaffRow;
    alms_range_db: AlmsRangeRow;
  }
}
