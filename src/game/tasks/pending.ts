/** Until there are tasks: nobody notices what was done. */
export const mgrTask = {
  commitData: (_event: string, _value: number, _param?: string): void => {},
  tryResetRunningState: (): void => {},
  isMainTaskFinished: (_taskId: number): boolean => false,
  finishBaseTask: (_taskId: number): void => {},
  delayReplayment: (): void => {},
  /** What has been done, and what is wanted. */
  getBaseTaskProgress: (_taskId: number): [done: number, wanted: number] => [0, 1],

  // The main line. There are two: the later one follows the stories of the town.
  isSpikOldMainTask: (): boolean => true,
  /** 1 it goes on, 2 it waits for a debt that was put off. */
  getMainTaskRuningState: (): number => 1,
  isTodayReplayment: (): boolean => false,
  getMainTaskPoltTaskId: (): number => 0,
  /** Of a step, those that were not received yet. */
  getForceTasks: (_line: number, _progress: number): number[] => [],
  unlockNewMainTask: (_taskId: number): void => {},
  getMainTaskProgress: (): number => 0,
  unlockMainTaskId: (_taskId: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrTask: typeof mgrTask;
  }
}
