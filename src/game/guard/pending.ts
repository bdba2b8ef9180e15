/** Until there are guards: the player is on no patrol. */
export const mgrSecurityGuard = {
  isWorking: (): boolean => false,
  finishWarnTanfan: (): void => {},
  finishWarnGarbageRoleFirst: (): void => {},
  finishWarnGarbageRoleSecond: (): void => {},
  /** On this patrol. */
  getPatrolNormalTaskFinishCount: (): number => 0,
  getPatrolSpecialTaskFinishCount: (): number => 0,
  isHavePatrolSpecialTask: (): boolean => false,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrSecurityGuard: typeof mgrSecurityGuard;
  }
}
