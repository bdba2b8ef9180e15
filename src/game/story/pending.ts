import type { StoryStage } from './mgrStory';

/** Until there are performances: nothing is performed. */
export const mgrPerform = { bClickedSkip: false, isPerforming: (_name?: string): boolean => false, updatePerforming: (_dt: number): void => {} };

/** Until the neighbours have feelings. */
export const mgrPlot = {
  addFavorability: (_npcId: number, _amount: number): void => {},
  addRely: (_npcId: number, _amount: number): void => {},
  addTrust: (_npcId: number, _amount: number): void => {},
  addContact: (_npcId: number): void => {},
  unlockNewTaskId: (_taskId: number): void => {},
  resetTask: (_taskId: number): void => {},
  addNewChat: (_npcId: number, _chatId: number): void => {},
  /** What somebody gives, takes or wants to see done for a story. */
  getTaskOptions: (_npcTag: string): { content: string; bTask: true; callback(stage: StoryStage | null): void }[] => [],
  /** The stories that have something to do now, as the player wants to see them. */
  getAllNeedShowTaskIds: (): { curTaskId: number }[] => [],
  getTaskState: (_taskId: number): number => 0,
  isTaskFinished: (_taskId: number): boolean => false,
  /** Who on the map can begin which stories. */
  npcTag2SeriesTaskIds: {} as Record<string, number[]>,
  isSeriesTaskCanStart: (_startTaskId: number, _byTrigger = false): boolean => false,
  /** Answers the next task of the story, or 0. */
  obtainTaskReward: (_taskId: number): number => 0,
};
/** Until there are dreams: deep sleep. */
export const mgrDream = { getNextPlayDream: (): number => 0 };
declare module '@/zvframework/game' {
  interface Game {
    mgrPerform: typeof mgrPerform;
    mgrPlot: typeof mgrPlot;
    mgrDream: typeof mgrDream;
  }
}
