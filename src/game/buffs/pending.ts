/** Until there is a VIP: nobody is one. */
export const mgrGameVip = {
  calcValue: (_effect: string, value: number): number => value,
  settlement: (_effect: string, value: number): number => value,
  isBycycleVip: (): boolean => false,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrGameVip: typeof mgrGameVip;
  }
}
