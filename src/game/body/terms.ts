import type { Terms } from '@/world/condition/EXPRESSION';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** From 0, nothing left, to 100; and the skill points. */
export const terms: Terms = {
  FEEL: () => game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.feel),
  FULL: () => game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.full),
  SKILL: () => game.mgrPlayerAttribute.getAttri(game.mgrPlayerAttribute.PLAYER_ATTRI.skill),
  HEALTH: () => game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.healthy),
};
