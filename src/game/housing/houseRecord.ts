import { mapOf } from '@/zvframework/tools/shape';

/** A house that is paid in instalments. */
export interface HouseLoan {
  houseId: number;
  restRepaymentPeriods: number;
  periodPrice: number;
  nextRepayDayIndex: number;
  /** The day on which the bank sells the house; 0 while it is not confiscated. */
  sellDayIndex: number;
}
interface Work {
  workId: number;
  /** Whether the parent works until nine instead of five. */
  bOvertime: boolean;
}
interface Salary {
  salary: number;
  extra: number;
  foodPay: number;
}
export interface WaterFlow {
  income: number;
  /** The part of the income that came as rent in the morning. */
  rent: number;
  /** Money from the family in the evening; negative if the player paid for them. */
  family: number;
  expend: number;
  /** The part of `expend` that was lost with the crew, because it cost more than it brought. */
  lost: number;
  /** The part of `expend` that was put into the bank or a savings jar. */
  putBy: number;
  /** The part of `expend` that was put into a trade or shop of the player's own. */
  staked: number;
  /** The income by reason. */
  from: Record<string, number>;
}
export interface HouseRecord {
  parentsPhase: number;
  enterFirstPhaseDayIndex: number;
  stayRentingHouseDay: number;
  buyedHouseIds: number[];
  /** Days on which the keys are ready, by id of a house that is bought but not taken over yet. */
  buyingHouseInfo: Record<number, number>;
  inInstallmentHouseInfo: HouseLoan | null;
  maWorkInfo: Work;
  faWorkInfo: Work;
  maPower: number;
  faPower: number;
  bBreakPromise: boolean;
  /** Day on which a house of the player's was auctioned, and the 元 left after the loan; 0 for none. */
  auctionDayIndex: number;
  auctionProceeds: number;
  /** Income and expenses by day. */
  recentWaterFlow: Record<number, WaterFlow>;
  lotteryBatch: number;
  lotteryInfo: { lotteryNumber: number; bTake: boolean; dayIndex: number } | null;
  lastFinishedBillDay: number;
  bSisterComed: boolean;
  noAffordDay: number;
  smallEventCount: number;
  smallEventRatio: number;
  roleSalaryInfo: { dayIndex: number; fa: Salary; ma: Salary; sister: { foodPay: number } } | null;
  bCommitToSdk: boolean;
}

export const noFlow = (): WaterFlow => ({ income: 0, rent: 0, family: 0, expend: 0, lost: 0, putBy: 0, staked: 0, from: mapOf(0) });
export const noLoan: HouseLoan = { houseId: 0, restRepaymentPeriods: 0, periodPrice: 0, nextRepayDayIndex: 0, sellDayIndex: 0 };
const noSalary: Salary = { salary: 0, extra: 0, foodPay: 0 };
export const noSalaries = { dayIndex: 0, fa: noSalary, ma: noSalary, sister: { foodPay: 0 } };
export const noDraw = { lotteryNumber: 0, bTake: false, dayIndex: 0 };

export const newHouseRecord = (smallEventRatio: number): HouseRecord => ({
  parentsPhase: 0,
  enterFirstPhaseDayIndex: 0,
  stayRentingHouseDay: 0,
  buyedHouseIds: [],
  buyingHouseInfo: mapOf(0),
  inInstallmentHouseInfo: null,
  maWorkInfo: { workId: 1, bOvertime: false },
  faWorkInfo: { workId: 1, bOvertime: false },
  maPower: 0,
  faPower: 0,
  bBreakPromise: false,
  auctionDayIndex: 0,
  auctionProceeds: 0,
  recentWaterFlow: mapOf(noFlow()),
  lotteryBatch: 1,
  lotteryInfo: null,
  lastFinishedBillDay: 0,
  bSisterComed: false,
  noAffordDay: 0,
  smallEventCount: 0,
  smallEventRatio,
  roleSalaryInfo: null,
  bCommitToSdk: false,
});
