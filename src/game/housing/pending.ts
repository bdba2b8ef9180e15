/** Until houses have a daily statement: nobody writes it down, and the family stays at home. */
export const mgrHouseBuy = {
  addDailyIncome: (_amount: number): void => {},
  addDailyExpend: (_amount: number): void => {},
  /** Where the family sleeps tonight: 0 far away, at home in the village. */
  getParentsLiveType: (): number => 0,
  isSisterComed: (): boolean => false,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrHouseBuy: typeof mgrHouseBuy;
  }
}
