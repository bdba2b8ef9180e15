/** Until there are videos: none plays. */
export const mgrAd = {
  bInVideo: false,
  // Answering false for every event keeps `getAdInfoByViewName` from choosing OPEN, so a view
  // brings no banner with it.
  preCheckCanTriggerAdEvent: (_adEventId: string): boolean => false,
  preCheckAdNoCd: (_adEventId: string): boolean => false,
  triggerAdEvent: (_adEventId: string, _userData?: object, _force?: boolean): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrAd: typeof mgrAd;
  }
}
