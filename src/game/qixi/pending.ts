/** Until the night of 七夕 is held: nobody looks for a partner. */
export const mgrQiXi = {
  isInActivityTime: (): boolean => false,
  /** Whom the player has chosen for it. */
  getVegaId: (): number => 0,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrQiXi: typeof mgrQiXi;
  }
}
