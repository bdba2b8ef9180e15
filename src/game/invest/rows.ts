export interface InvestmentBaseConfigRow {
  id: number;
  /** What an own business costs to begin with, and its rent a day. */
  setUpPrincipal: number;
  dailyRent: number;
  /** What 老七 says to his first benefactor, and to who closes the purse again; 0: nothing. */
  unlockedStoryId: number;
  cancelGiveStoryId: number;
  /** 元 that one may put into an industry. */
  investRange: [least: number, most: number];
}
/** A trade of the town that takes money, or what one's own shop can live from. */
export interface InvestmentIndustryRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** The paper that lies in the bag meanwhile; 0 for one's own. */
  contractId: number;
  bSetUp: boolean;
}
/** What happens in a trade today, and what one could do about it. */
export interface IndustryNewRow {
  id: number;
  industryId: number;
  desc: string;
  strategyIds: number[];
  /** What is done when nobody decides. */
  defaultStrategyId: number;
}
export interface InvestmentStrategyRow {
  id: number;
  icon: string;
  desc: string;
  /** 元 */
  cost: number;
  /** 0–1 */
  winRatio: number;
  /** 元 on top of a share of what was put in. */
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
  /** Share by which a good day gets better, and a bad one less bad. */
  winValue: number;
  loseValue: number;
}
export interface AlmsRangeRow {
  id: number;
  /** 元, both included. */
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
