/** Until houses have a daily statement: nobody writes it down. */
export const mgrHouseBuy = {
  addDailyIncome: (_amount: number): void => {},
  addDailyExpend: (_amount: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrHouseBuy: typeof mgrHouseBuy;
  }
}
