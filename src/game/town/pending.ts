/** Until the first hour has its guide: nobody is led. */
export const mgrGuide = { isGuiding: (): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrGuide: typeof mgrGuide;
  }
}
