import { game } from '@/zvframework/game';

const CLOSES_HER_EYES = 101;

/** Once she lies in bed the sister dreams, if there is a dream for tonight. */
export function dreamTonight(next: () => void): void {
  const bDreams = game.mgrGameRole.gameRoleId === 2 && !game.mgrWorkingRoad.hasDreamtTonight();
  const dreamId = bDreams ? game.mgrDream.getNextPlayDream() : 0;
  if (!dreamId) {
    next();
    return;
  }
  const dream = () => game.mgrDirector.openDialog('v2DreamDialog', { dreamId, fOnFinished: next } as object);
  game.mgrDirector.openDialog('vBlackDescDialog', { blackId: CLOSES_HER_EYES, fOnDialogClose: dream } as object);
}
