/** Until the phone has a wallet: money stays in the bag. */
export const mgrPhone = {
  addMoneyToZhiFuBao: (_amount: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrPhone: typeof mgrPhone;
  }
}
