import { isSistersLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';

/** Texts for falling asleep, used in turn: id of the first one, and their number. */
const CLOSES_HER_EYES = { first: 101, texts: 11 } as const;

/** Plays a dream in the sister's life, if one is due tonight. */
export function dreamTonight(next: () => void): void {
  const bDreams = isSistersLife() && !game.mgrWorkingRoad.hasDreamtTonight();
  const dreamId = bDreams ? game.mgrDream.getNextPlayDream() : 0;
  if (!dreamId) {
    next();
    return;
  }
  const dream = () => game.mgrDirector.openDialog('v2DreamDialog', { dreamId, fOnFinished: next });
  const { first, texts } = CLOSES_HER_EYES;
  const blackId = first + ((game.mgrGameTimer.getCurDayIndex() - 1) % texts);
  game.mgrDirector.openDialog('vBlackDescDialog', { blackId, fOnDialogClose: dream });
}
