/** Until there are videos: none plays. */
export const mgrAd = { bInVideo: false };
declare module '@/zvframework/game' {
  interface Game {
    mgrAd: typeof mgrAd;
  }
}
