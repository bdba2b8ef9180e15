/** Until the stories are built: nothing is performed. */
export const mgrPerform = { isPerforming: (_name?: string): boolean => false, updatePerforming: (_dt: number): void => {} };
declare module '@/zvframework/game' {
  interface Game {
    mgrPerform: typeof mgrPerform;
  }
}
