import { game } from '@/zvframework/game';

/** Texts for falling asleep, one each night. */
const CLOSES_HER_EYES = [101, 102, 103, 104, 105] as const;

/** Plays a dream in her life, if one is due tonight. */
export function dreamTonight(next: () => void): void {
  const bDreams = game.mgrGameRole.gameRoleId === 2 && !game.mgrWorkingRoad.hasDreamtTonight();
  const dreamId = bDreams ? game.mgrDream.getNextPlayDream() : 0;
  if (!dreamId) {
    next();
    return;
  }
  const dream = () => game.mgrDirector.openDialog('v2DreamDialog', { dreamId, fOnFinished: next });
  const blackId = CLOSES_HER_EYES[(game.mgrGameTimer.getCurDayIndex() - 1) % CLOSES_HER_EYES.length]!;
  game.mgrDirector.openDialog('vBlackDescDialog', { blackId, fOnDialogClose: dream });
}
