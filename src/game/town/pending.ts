/** Until the first hour has its guide: nobody is led, and everything counts as shown. */
export const mgrGuide = { isGuiding: (): boolean => false, isGuideCompleted: (_id: number): boolean => true };
declare module '@/zvframework/game' {
  interface Game {
    mgrGuide: typeof mgrGuide;
  }
}
