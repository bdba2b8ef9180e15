/** Until there are guards: the player is on no patrol. */
export const mgrSecurityGuard = {
  isWorking: (): boolean => false,
  finishWarnTanfan: (): void => {},
  finishWarnGarbageRoleFirst: (): void => {},
  finishWarnGarbageRoleSecond: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrSecurityGuard: typeof mgrSecurityGuard;
  }
}
