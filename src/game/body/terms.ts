import type { Terms } from '@/world/condition/EXPRESSION';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Mood, fullness and health go from 0 (empty) to 100. `SKILL` counts skill points. */
export const terms: Terms = {
  FEEL: () => game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.feel),
  FULL: () => game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.full),
  SKILL: () => game.mgrPlayerAttribute.getAttri(game.mgrPlayerAttribute.PLAYER_ATTRI.skill),
  HEALTH: () => game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.healthy),
};
