import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Effort of an hour in a workshop, beside the passing of time. */
const HEAVY = { feel: -1, full: -4, healthy: -2 } as const;
const LIGHT = { feel: -1, full: -2, healthy: -0.8 } as const;

/** Applies the effort of some hours of work. */
export function tire(hours: number, bHeavy: boolean): void {
  const { feel, full, healthy } = bHeavy ? HEAVY : LIGHT;
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, feel * hours);
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, full * hours);
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, healthy * hours);
  game.mgrTask.commitData('MSG_WORKING_ACCUMULATED_TIME', 3600 * hours);
}
