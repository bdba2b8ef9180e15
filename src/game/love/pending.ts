/** Until somebody can be loved: nobody is. */
export const mgrLove = {
  getLoverNpcId: (): number => 0,
  isLover: (_npcId: number): boolean => false,
  getLoveStage: (_npcId: number): number => 0,
  getLoveProgress: (_npcId: number): number => 0,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrLove: typeof mgrLove;
  }
}
