/** Until ore is dug: nobody has any. */
export const mgrPeachGarden = {
  transformToMgrItems: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrPeachGarden: typeof mgrPeachGarden;
  }
}
