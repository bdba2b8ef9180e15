import type { Terms } from '@/world/condition/EXPRESSION';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** From 0, nothing left, to 100. */
export const terms: Terms = {
  FEEL: () => game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.feel),
  FULL: () => game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.full),
  HEALTH: () => game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.healthy),
};
