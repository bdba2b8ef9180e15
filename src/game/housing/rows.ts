/** A parent's job. */
export interface ParentsWorkRow {
  id: number;
  name: string;
  /** 元 a day, and for overtime until nine. */
  salaryRange: [number, number];
  extraSalaryRange: [number, number];
}
/** Settings for all houses. There is only row 1. */
export interface HouseBuyBaseConfigRow {
  id: number;
  /** Days between two instalments. */
  housingLoanDuration: number;
  /** Days until the keys are ready: of a house paid at once, and of one in instalments. */
  buyHouseWaitDayNum1: number;
  buyHouseWaitDayNum2: number;
  /** 元 that each of the last five, or ten, days must leave over for a loan. */
  flowingWater5: number;
  flowingWater10: number;
  /** Numbers up to this one win a flat. */
  lotteryQualificationNum: number;
  /** Chance of an event in a night at home: at first, and added for each quiet night. */
  eventInitRatio: number;
  eventAddRatio: number;
  /** Small events before a big one. */
  bigEventNeedCount: number;
}
/** Prices of a `house_type`; the second set is for the last stage of the town's growth. */
export interface HouseTypeRow {
  id: number;
  propertyName: string;
  /** Square metres. */
  size: number;
  totalPrice: number;
  downPayments: number;
  periodPrice: number;
  totalPeriod: number;
  sellPrice: number;
  totalPrice2: number;
  downPayments2: number;
  periodPrice2: number;
  totalPeriod2: number;
  sellPrice2: number;
}
export interface HouseBuyLotteryBatchRow {
  id: number;
  /** Lowest and highest number of the draw. */
  numRange: [number, number];
}
declare module '@/cfg' {
  interface Tables {
    parents_work_db: ParentsWorkRow;
    house_buy_base_config_db: HouseBuyBaseConfigRow;
    house_type_db: HouseTypeRow;
    house_buy_lottery_batch_db: HouseBuyLotteryBatchRow;
  }
}
