/** Until animals are kept: nobody tends them. */
export const mgrRanch = { useToolId: 0, isStayInRanch: (): boolean => false, isUnlocked: (): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrRanch: typeof mgrRanch;
  }
}
