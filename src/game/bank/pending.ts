/** Until the bank opens: nobody has anything there. */
export const mgrBank = { getBalance: (): number => 0, withdraw: (_amount: number): void => {} };
declare module '@/zvframework/game' {
  interface Game {
    mgrBank: typeof mgrBank;
  }
}
