/** Until cars are rebuilt: parts are just parts. */
export const mgrCarModification = {
  tryUnlockPart: (_itemId: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrCarModification: typeof mgrCarModification;
  }
}
