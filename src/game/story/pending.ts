/** Until there are performances: nothing is performed. */
export const mgrPerform = { bClickedSkip: false, isPerforming: (_name?: string): boolean => false, updatePerforming: (_dt: number): void => {} };

/** Until there are dreams: deep sleep. */
export const mgrDream = { getNextPlayDream: (): number => 0 };
declare module '@/zvframework/game' {
  interface Game {
    mgrPerform: typeof mgrPerform;
    mgrDream: typeof mgrDream;
  }
}
