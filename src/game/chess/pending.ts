/** Until chess is played for money: the player has no sparring job. */
export const mgrChessCommunicationPart = {
  getJobState: (): 'LOCK' | 'EXECUTING' | 'FINISHED' => 'LOCK',
  /** Of each game that was played: 1 won, 0 lost. */
  joinGameResults: [] as number[],
};
declare module '@/zvframework/game' {
  interface Game {
    mgrChessCommunicationPart: typeof mgrChessCommunicationPart;
  }
}
