/** Until good and bad days have effects: pay stays as it is. */
export const mgrBuff = {
  getSalaryAfaterBuff: (_type: number, value: number): number => value,
  addBuff: (_id: number): void => {},
  removeBuff: (_id: number): void => {},
  /** What the videos for a faster walk and for an umbrella bring. */
  adSpeedBuffId: 704_002_011,
  umbrellaBuffId: 704_002_013,
  /** Nobody is offered an umbrella that would not help. */
  isHaveUmbrellaBuff: (): boolean => true,
  doMarkLookAdAddSpeed: (): void => {},
  doMarkLookAdAddTrial: (): void => {},
};
/** Until there is a VIP: nobody is one. */
export const mgrGameVip = {
  calcValue: (_effect: string, value: number): number => value,
  settlement: (_effect: string, value: number): number => value,
  isBycycleVip: (): boolean => false,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrBuff: typeof mgrBuff;
    mgrGameVip: typeof mgrGameVip;
  }
}
