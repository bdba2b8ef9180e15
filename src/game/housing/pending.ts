/** A loan on a house that is paid back in parts. */
interface HouseLoan {
  restRepaymentPeriods: number;
  periodPrice: number;
  nextRepayDayIndex: number;
  /** The day on which the bank sells the house; 0 as long as nobody has taken it away. */
  sellDayIndex: number;
}

/** Until there are houses and the family comes: nobody writes the day's money down, and nobody owes rent. */
export const mgrHouseBuy = {
  addDailyIncome: (_amount: number): void => {},
  addDailyExpend: (_amount: number): void => {},
  getDailyBill: (): { income: number; expend: number } => ({ income: 0, expend: 0 }),

  /** Where the family sleeps tonight: 0 far away, at home in the village. */
  getParentsLiveType: (): number => 0,
  /** One of `parents_phase`. */
  getParentsPhase: (): number => 0,
  getLastFinishBillDay: (): number => 0,
  finishBill: (): void => {},
  generateTodaySalary: (): void => {},
  isHaveCanUseHouse: (): boolean => false,
  getRentHousePrice: (): number => 0,
  noAffordRent: (): void => {},
  getInInstallmentHouseInfo: (): HouseLoan | undefined => undefined,
  repayLoan: (): void => {},
  /** Whoever does not keep up with his loan may not ride on the subway. */
  isBreakPromise: (): boolean => false,
  confiscateHouse: (done: () => void): void => done(),

  isMaWorkToday: (): boolean => false,
  isFaWorkToday: (): boolean => false,
  getMaTodaySalary: (): { salary: number; extra: number } => ({ salary: 0, extra: 0 }),
  getFaTodaySalary: (): { salary: number; extra: number } => ({ salary: 0, extra: 0 }),
  getMaWorkInfo: (): { workId: number; bOvertime: boolean } => ({ workId: 0, bOvertime: false }),
  getFaWorkInfo: (): { workId: number; bOvertime: boolean } => ({ workId: 0, bOvertime: false }),
  useMaPower: (): void => {},
  useFaPower: (): void => {},
  getParentsEnterPassDay: (): number => 0,
  getMaFoodPay: (): number => 0,
  getFaFoodPay: (): number => 0,
  getSisterFoodPay: (): number => 0,
  isSisterComed: (): boolean => false,

  /** A house of that type (`house_type`) in which one can sleep tonight, also while it is being paid off. */
  isHaveHouseType: (_type: number, _bCountInstalment: boolean): boolean => false,
  getHaveHouseIdByType: (_type: number): number | undefined => undefined,
  /** What kind of night it is: 0 nothing happens, 1 something small, 2 something big. Asked once a night. */
  getTriggerEventType: (): 0 | 1 | 2 => 0,
  parentsFall: (_fallType: number | undefined): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrHouseBuy: typeof mgrHouseBuy;
  }
}
