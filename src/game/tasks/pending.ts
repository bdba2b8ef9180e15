/** Until there are tasks: nobody notices what was done. */
export const mgrTask = { commitData: (_event: string, _value: number, _param?: string): void => {}, tryResetRunningState: (): void => {} };
declare module '@/zvframework/game' {
  interface Game {
    mgrTask: typeof mgrTask;
  }
}
