/** Until streams are built: the player is not on air. */
export const mgrOutdoorLive = { isInOutdoorLive: (): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrOutdoorLive: typeof mgrOutdoorLive;
  }
}
