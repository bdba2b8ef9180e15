/** Until the tide goes out: nobody is on the mud. */
export const mgrGoSea = {
  /** Under a shell, while the wave goes over it. */
  bRoleInHide: false,
  isStartedGoSea: (): boolean => false,
  getCurAbnormalState: (): 'poison' | 'electriced' | 'caught' | null => null,
  getCurCatchCreatureUID: (): number => 0,
  getCreatureInfo: (_uid: number): { creatureId: number } | null => null,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrGoSea: typeof mgrGoSea;
  }
}
