/** Until there are phones: they play no music, and money stays in the bag. */
export const mgrPhone = {
  addMoneyToZhiFuBao: (_amount: number): void => {},
  playCurMusic: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrPhone: typeof mgrPhone;
  }
}
