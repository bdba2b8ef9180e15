/** Until the radio is on: no news changes anything. */
export const mgrRadioStation = {
  isNewsHaveCurEffect: (_effect: string): boolean => false,
  settlement: (_effect: string, value: number): number => value,
  isCanRainMoney: (): boolean => false,
  /** Lets a coin fall near the player, at the rain's own pace. */
  randomGenerateMoney: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrRadioStation: typeof mgrRadioStation;
  }
}
