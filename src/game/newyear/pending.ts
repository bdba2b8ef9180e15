/** Until the New Year is celebrated: money is just money. */
export const mgrNewYear2024 = {
  getRebateDragonCloud: (_amount: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrNewYear2024: typeof mgrNewYear2024;
  }
}
