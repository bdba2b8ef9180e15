/** Until there are tasks: nobody notices what was done. */
export const mgrTask = {
  commitData: (_event: string, _value: number, _param?: string): void => {},
  tryResetRunningState: (): void => {},
  isMainTaskFinished: (_taskId: number): boolean => false,
  finishBaseTask: (_taskId: number): void => {},
  delayReplayment: (): void => {},
  /** What has been done, and what is wanted. */
  getBaseTaskProgress: (_taskId: number): [done: number, wanted: number] => [0, 1],
};
declare module '@/zvframework/game' {
  interface Game {
    mgrTask: typeof mgrTask;
  }
}
