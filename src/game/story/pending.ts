/** Until there are performances: nothing is performed. */
export const mgrPerform = { bClickedSkip: false, isPerforming: (_name?: string): boolean => false, updatePerforming: (_dt: number): void => {} };

/** Until the neighbours have feelings. */
export const mgrPlot = {
  addFavorability: (_npcId: number, _amount: number): void => {},
  addRely: (_npcId: number, _amount: number): void => {},
  addTrust: (_npcId: number, _amount: number): void => {},
  addNewChat: (_npcId: number, _chatId: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrPerform: typeof mgrPerform;
    mgrPlot: typeof mgrPlot;
  }
}
