/** Until days have an end: the sun never sets on the town. */
export const mgrDay = {
  /** At the begin of each frame of the world: starts the evening when it is time. */
  tryEndDay: (): void => {},
  /** Whoever comes into the world begins a day there. */
  startMorning: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrDay: typeof mgrDay;
  }
}
